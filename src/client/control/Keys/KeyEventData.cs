/*
 * Holds one unchangeable key event, which RemoveKeyEvent finds by reference.
 */
namespace yxMobile;

public sealed class KeyEventData(DisplayEventType type, DisplayKeyCode keyCode)
{
    public readonly DisplayEventType type = type;
    public readonly DisplayKeyCode keyCode = keyCode;
}
