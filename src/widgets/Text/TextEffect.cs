/*
 * Lists three text effects; a value left at its default is None.
 */
namespace Widgets;

public enum TextEffect
{
    None, Shadow, Outline
}
