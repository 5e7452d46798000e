namespace Widgets;

public enum Align
{
    /// <summary>As the label's pivot lies.</summary>
    Automatic,
    Left, Centre, Right,
}
