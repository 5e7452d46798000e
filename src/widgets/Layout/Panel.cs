namespace Widgets;

/// <summary>Draws all widgets below it, up to the next panel. Panels are ordered over the whole interface, not inside each other.</summary>
public sealed class Panel : Area
{
    /// <summary>Comes before <see cref="Area.Depth"/>; null counts as 0.</summary>
    public int? SortingOrder { get; set; }

    /// <summary>Cuts everything below at <see cref="ClipRegion"/>. Clipping panels above cut too.</summary>
    public bool Clips { get; set; }

    /// <summary>Centre x, y and size x, y in the panel's own space.</summary>
    public Vector4 BaseClip { get; set; }

    /// <summary>A scrolled panel moves one way and this the other, so that the window stands still.</summary>
    public Vector2 ClipOffset { get; set; }

    /// <summary><see cref="BaseClip"/> moved by <see cref="ClipOffset"/>; without clipping, the screen.</summary>
    public Vector4 ClipRegion => BaseClip + new Vector4(ClipOffset, 0, 0);

    /// <summary>How many units the inside edges fade.</summary>
    public Vector2 Softness { get; set; }

    public Vector2 ViewSize => new(ClipRegion.Z, ClipRegion.W);

    /// <summary>Runs whenever <see cref="ClipOffset"/> was changed.</summary>
    public Action? ClipMoved { get; set; }

    /// <summary>One above the highest panel there is.</summary>
    public static int NextDepth => NotBuilt.Yet<int>();

    public override float Alpha { get; set; } = 1;

    public override Vector3[] Corners => NotBuilt.Yet<Vector3[]>() ?? new Vector3[4];

    /// <summary>How far a rectangle of the panel's space must move to lie inside the clip region less its softness.</summary>
    public Vector3 ConstrainOffset(Vector2 min, Vector2 max) => NotBuilt.Yet<Vector3>();

    /// <summary>True for a point of the world that this panel and all above show.</summary>
    public bool Shows(Vector3 point) => NotBuilt.Yet<bool>();

    private protected override void OrderChanged() => NotBuilt.Yet();
}
