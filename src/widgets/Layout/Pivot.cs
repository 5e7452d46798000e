namespace Widgets;

/// <summary>The point of a widget that lies on its node.</summary>
public enum Pivot
{
    TopLeft, Top, TopRight, Left, Centre, Right, BottomLeft, Bottom, BottomRight
}
