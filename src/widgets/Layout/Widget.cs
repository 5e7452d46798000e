namespace Widgets;

/// <summary>A rectangle of the interface. This class alone draws nothing; others derive from it.</summary>
public class Widget : Area
{
    private Quads? _quads;
    private bool _isStale = true;
    private int _width = 100, _height = 100;
    private Colour _colour = Colour.White;

    /// <summary>Never below <see cref="MinWidth"/>.</summary>
    public int Width
    {
        get
        {
            Settle();
            return _width;
        }
        set => SetSize(value, _height);
    }

    public int Height
    {
        get
        {
            Settle();
            return _height;
        }
        set => SetSize(_width, value);
    }

    public virtual int MinWidth => 2;

    public virtual int MinHeight => 2;

    /// <summary>The point of the widget that lies on its node. Setting it moves the rectangle, not the node.</summary>
    public Pivot Pivot
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Shape++;
                Changed();
            }
        }
    } = Pivot.Centre;

    /// <summary>What is drawn is multiplied with it.</summary>
    public Colour Colour
    {
        get => _colour;
        set
        {
            if (_colour == value)
            {
                return;
            }
            bool isFade = _colour.A != value.A;
            bool isTint = _colour.R != value.R || _colour.G != value.G || _colour.B != value.B;
            _colour = value;
            if (isFade)
            {
                AlphaChanged();
            }
            if (isTint)
            {
                Changed();
            }
        }
    }

    public override float Alpha
    {
        get => _colour.A;
        set => Colour = _colour.WithAlpha(value);
    }

    /// <summary>The rectangle in the widget's own space.</summary>
    public RectF Rect
    {
        get
        {
            Settle();
            Vector2 pivot = Pivot.Offset();
            return new(-pivot.X * _width, -pivot.Y * _height, _width, _height);
        }
    }

    /// <summary>Runs after the widget's own quads were made: the widget, the number of vertices before, and all quads.</summary>
    public Action<Widget, int, Quads>? AfterQuads { get; set; }

    /// <summary>The panel in whose list it stands; null while it is off.</summary>
    internal Panel? Home { get; private set; }

    /// <summary>The place in the tree among the widgets of its panel.</summary>
    internal int TreeOrder { get; set; }

    /// <summary>It is as large on the screen as in the last drawing; while a widget grows, whole pixels would make it tremble.</summary>
    internal bool Rests { get; private set; }

    /// <summary>Pixels for each unit in the last drawing.</summary>
    private protected float UnitOnScreen { get; private set; }

    /// <summary>The colour for quads: alpha is left to the drawing, so that fading makes no new quads.</summary>
    protected Colour Tint => _colour.WithAlpha(1);

    public void SetSize(int width, int height)
    {
        width = Math.Max(width, MinWidth);
        height = Math.Max(height, MinHeight);
        if (width != _width || height != _height)
        {
            (_width, _height) = (width, height);
            Shape++;
            Changed();
        }
    }

    /// <summary>The rectangle around it in the space of another node; null for the world.</summary>
    public Bounds BoundsIn(Node? space)
    {
        Matrix4x4 to = space?.WorldToLocal ?? Matrix4x4.Identity;
        Bounds bounds = Bounds.Empty;
        foreach (Vector3 corner in Corners)
        {
            bounds = bounds.With(Vector3.Transform(corner, to));
        }
        return bounds;
    }

    /// <summary>Something visible changed: the quads are made again before the next drawing.</summary>
    public virtual void Changed() => _isStale = true;

    /// <summary>Adds what the widget shows, in units around its node. Called only after a change.</summary>
    protected internal virtual void MakeQuads(Quads quads)
    {
    }

    /// <summary>Called before each drawing.</summary>
    private protected virtual void BeforeDrawing()
    {
    }

    /// <returns>The quads as they must be drawn now; null when there is nothing to see.</returns>
    internal Quads? Drawn(float pixelsPerUnit)
    {
        Rests = UnitOnScreen == 0 || Math.Abs(pixelsPerUnit - UnitOnScreen) <= 1e-4f * pixelsPerUnit;
        UnitOnScreen = pixelsPerUnit;
        BeforeDrawing();
        if (_isStale || _quads is { HasLostTexture: true })
        {
            _isStale = false;
            if (_quads is null && GetType() == typeof(Widget) && AfterQuads is null)
            {
                return null;
            }
            _quads ??= new Quads();
            _quads.Clear();
            Guard.Run(this, nameof(MakeQuads), static w => w.MakeAll());
        }
        return _quads is { Count: > 0 } ? _quads : null;
    }

    internal void FindHome()
    {
        Panel? home = IsOn ? Panel : null;
        if (home != Home)
        {
            Home?.Leave(this);
            Home = home;
            home?.Join(this);
        }
    }

    protected override void TurnedOn()
    {
        base.TurnedOn();
        Changed();
    }

    protected override void TurnedOff()
    {
        base.TurnedOff();
        FindHome();
    }

    protected override void Copied()
    {
        base.Copied();
        _quads = null;
        _isStale = true;
        Home = null;
    }

    private protected override void Rehang()
    {
        base.Rehang();
        FindHome();
        Home?.OrderIsOld();
    }

    private protected override void OrderChanged() => Home?.OrderIsOld();

    private protected override void FillCorners(Vector3[] corners)
    {
        RectF rect = Rect;
        Matrix4x4 world = Node.LocalToWorld;
        corners[0] = Vector3.Transform(new Vector3(rect.X, rect.Y, 0), world);
        corners[1] = Vector3.Transform(new Vector3(rect.X, rect.Top, 0), world);
        corners[2] = Vector3.Transform(new Vector3(rect.Right, rect.Top, 0), world);
        corners[3] = Vector3.Transform(new Vector3(rect.Right, rect.Y, 0), world);
    }

    private protected override void Stretch(float? left, float? right, float? bottom, float? top)
    {
        int width = left is { } l && right is { } r ? (int)MathF.Round(r - l) : _width;
        int height = bottom is { } b && top is { } t ? (int)MathF.Round(t - b) : _height;
        SetSize(width, height);
        Vector2 pivot = Pivot.Offset();
        Vector3 place = Node.LocalPosition;
        place.X = Place(place.X, left, right, pivot.X, _width);
        place.Y = Place(place.Y, bottom, top, pivot.Y, _height);
        Node.LocalPosition = place;
    }

    private static float Place(float old, float? low, float? high, float pivot, int size) => (low, high) switch
    {
        ({ } l, { } h) => l + (h - l) * pivot,
        ({ } l, null) => l + size * pivot,
        (null, { } h) => h - size * (1 - pivot),
        _ => old,
    };

    private void MakeAll()
    {
        MakeQuads(_quads!);
        AfterQuads?.Invoke(this, 0, _quads!);
    }
}
