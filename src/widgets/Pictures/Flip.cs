/*
 * Tells Sprite which opposite sides of its picture to swap.
 */
namespace Widgets;

public enum Flip
{
    None, Horizontal, Vertical, Both
}
