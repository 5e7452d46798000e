/*
 * Button.Show picks one: disabled first, then not hovered, then pressed or hovered.
 */
namespace Widgets;

public enum ButtonState
{
    Normal, Hover, Pressed, Disabled
}
