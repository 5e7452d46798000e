/*
 * Chooses the program for a pass; SurfaceProgram.Of packs it into a key with room for just three
 * kinds.
 */
namespace Engine;

internal enum SurfaceKind
{
    Colour, Shadow, Outline
}
