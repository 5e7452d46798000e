namespace Widgets;

/// <summary>What widgets and panels have in common: a rectangle that can be drawn, faded and held by its sides.</summary>
public abstract partial class Area : Behaviour
{
    // Grow when an area came or went between others, and when any alpha changed. What an area remembers of those above is then old.
    private static int s_treeVersion = 1, s_alphaVersion = 1;

    private readonly Vector3[] _corners = new Vector3[4];
    private Area? _above;
    private int _aboveVersion, _alphaVersion;
    private float _drawnAlpha;

    /// <summary>Higher ones are drawn over lower ones. There is no limit.</summary>
    public int Depth
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                OrderChanged();
            }
        }
    }

    /// <summary>Its own share; see <see cref="DrawnAlpha"/>.</summary>
    public abstract float Alpha { get; set; }

    /// <summary>Its own alpha times that of all widgets and panels above.</summary>
    public float DrawnAlpha
    {
        get
        {
            if (_alphaVersion != s_alphaVersion || !Node.ActiveInScene)
            {
                _drawnAlpha = Alpha * (Above?.DrawnAlpha ?? 1);
                _alphaVersion = s_alphaVersion;
            }
            return _drawnAlpha;
        }
    }

    /// <summary>In the world: lower left, upper left, upper right, lower right. The array is used again by the next call.</summary>
    public Vector3[] Corners
    {
        get
        {
            FillCorners(_corners);
            return _corners;
        }
    }

    /// <summary>The panel that draws it; for a panel, the one above.</summary>
    public Panel? Panel => Above is { } above ? above as Panel ?? above.Panel : null;

    /// <summary>The nearest widget or panel above. On a node that has both, the panel is above the widget.</summary>
    internal Area? Above
    {
        get
        {
            if (_aboveVersion != s_treeVersion || !Node.ActiveInScene)
            {
                _above = FindAbove();
                _aboveVersion = s_treeVersion;
            }
            return _above;
        }
    }

    /// <summary>Grows with each change of size or pivot.</summary>
    internal int ShapeCount
    {
        get
        {
            Settle();
            return Shape;
        }
    }

    private protected int Shape { get; set; }

    private protected abstract void OrderChanged();

    /// <summary>Runs before the size is read: a text finds out how large it is.</summary>
    private protected virtual void Settle()
    {
    }

    private protected abstract void FillCorners(Vector3[] corners);

    private protected static void AlphaChanged() => s_alphaVersion++;

    /// <summary>Forgets who is above; the tree there is another.</summary>
    private protected virtual void Rehang()
    {
        _aboveVersion = 0;
        _alphaVersion = 0;
    }

    protected override void Created()
    {
        if (HasAreasOfItsOwn())
        {
            TreeChanged();
        }
    }

    protected override void TurnedOn()
    {
        Rehang();
        Watch();
    }

    protected override void TurnedOff() => Unwatch();

    protected override void Destroyed()
    {
        if (HasAreasOfItsOwn())
        {
            TreeChanged();
        }
    }

    protected override void MovedInTree()
    {
        Rehang();
        if (FillMargin is not null && IsOn)
        {
            Watch();
        }
    }

    protected override void Copied()
    {
        _above = null;
        _aboveVersion = 0;
        _alphaVersion = 0;
        _isListed = false;
    }

    private static void TreeChanged()
    {
        s_treeVersion++;
        s_alphaVersion++;
        Layout.HomesAreOld = true;
    }

    /// <summary>A window wakes from above and dies from below, so that only an area that is put between others finds active ones under it.</summary>
    private bool HasAreasOfItsOwn()
    {
        if (Node.Get<Panel>() is { } panel && Node.Get<Widget>() is { } widget && (panel == this ? widget.IsOn : panel.IsOn))
        {
            return true;
        }
        foreach (Node child in Node.Children)
        {
            if (child.ActiveInScene)
            {
                return true;
            }
        }
        return false;
    }

    private static Area? On(Node node) => (Area?)node.Get<Widget>() ?? node.Get<Panel>();

    private Area? FindAbove()
    {
        if (this is Widget && Node.Get<Panel>() is { } own)
        {
            return own;
        }
        return NearestOn(Node.Parent);
    }

    private static Area? NearestOn(Node? node)
    {
        for (; node is not null; node = node.Parent)
        {
            if (On(node) is { } area)
            {
                return area;
            }
        }
        return null;
    }
}
