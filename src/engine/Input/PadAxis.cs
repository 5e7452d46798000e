/*
 * Numbers pad axes in SDL's order, which WindowInput's cast relies on.
 */
namespace Engine;

internal enum PadAxis
{
    LeftX, LeftY, RightX, RightY, LeftTrigger, RightTrigger
}
