namespace Widgets;

/// <summary>What grids and tables have in common: which children take a cell, and when they are laid out.</summary>
public abstract class Arranger : Behaviour
{
    private readonly List<Node> _children = [];

    public SortBy Sort { get; set; }

    /// <summary>Which point of the whole arrangement lies on the node.</summary>
    public Pivot Pivot { get; set; }

    /// <summary>Inactive children take no cell.</summary>
    public bool HideInactive { get; set; } = true;

    /// <summary>Lays out once in the next frame, however often it is set before.</summary>
    public bool RepositionSoon { get; set; }

    public Callbacks OnReposition { get; } = new();

    /// <summary>Children that are already marked for destruction are left out: views replace their rows within one frame.</summary>
    public void Reposition()
    {
        RepositionSoon = false;
        _children.Clear();
        foreach (Node child in Node.Children)
        {
            if (!child.IsDoomed && (child.Active || !HideInactive))
            {
                _children.Add(child);
            }
        }
        if (Sort != SortBy.Tree)
        {
            SortChildren();
        }
        Place(_children);
        OnReposition.Run();
    }

    /// <summary>A first layout is not animated.</summary>
    protected bool HasBeenSeen { get; private set; }

    /// <param name="children">In their order; only these take part.</param>
    protected abstract void Place(List<Node> children);

    protected override void Started() => Reposition();

    protected override void TurnedOff() => HasBeenSeen = false;

    protected override void LateFrame()
    {
        if (RepositionSoon)
        {
            Reposition();
        }
        HasBeenSeen = true;
    }

    /// <summary>Keeps the order of those that compare equal.</summary>
    private void SortChildren()
    {
        Node[] sorted = [.. Sort switch
        {
            SortBy.Name => _children.OrderBy(static c => c.Name, StringComparer.Ordinal),
            SortBy.Horizontal => _children.OrderBy(static c => c.LocalPosition.X),
            _ => _children.OrderByDescending(static c => c.LocalPosition.Y),
        }];
        _children.Clear();
        _children.AddRange(sorted);
    }
}
