namespace Widgets;

/// <summary>One side held: the area moves. Both sides held: it is resized.</summary>
public abstract partial class Area
{
    public Edge Left { get; set; }
    public Edge Right { get; set; }
    public Edge Bottom { get; set; }
    public Edge Top { get; set; }

    /// <summary>Holds all four sides at those of the target, moved by some units; (-100, -100, 100, 100) reaches 100 beyond each. Null lets go.</summary>
    public void AnchorTo(Node? target, int left = 0, int bottom = 0, int right = 0, int top = 0)
    {
        Left = new(target, 0, left);
        Bottom = new(target, 0, bottom);
        Right = new(target, target is null ? 0 : 1, right);
        Top = new(target, target is null ? 0 : 1, top);
    }

    /// <summary>Works the sides out now. It happens by itself when the area is turned on and when a target has changed.</summary>
    public void UpdateAnchors() => NotBuilt.Yet();
}
