namespace Widgets;

/// <summary>One side held: the area moves. Both sides held: it is resized.</summary>
public abstract partial class Area
{
    private const int LeftSide = 0, RightSide = 1, BottomSide = 2, TopSide = 3;

    private Node?[]? _targets;
    private Vector2[]? _holds; // x: where on the target, y: offset
    private long _anchorStamp;
    private bool _isListed;

    public Edge Left
    {
        get => EdgeAt(LeftSide);
        set => Hold(LeftSide, value);
    }

    public Edge Right
    {
        get => EdgeAt(RightSide);
        set => Hold(RightSide, value);
    }

    public Edge Bottom
    {
        get => EdgeAt(BottomSide);
        set => Hold(BottomSide, value);
    }

    public Edge Top
    {
        get => EdgeAt(TopSide);
        set => Hold(TopSide, value);
    }

    /// <summary>Holds all four sides at those of the target, moved by some units; (-100, -100, 100, 100) reaches 100 beyond each. Null lets go.</summary>
    public void AnchorTo(Node? target, int left = 0, int bottom = 0, int right = 0, int top = 0)
    {
        Left = new(target, 0, left);
        Bottom = new(target, 0, bottom);
        Right = new(target, 1, right);
        Top = new(target, 1, top);
    }

    /// <summary>Works the sides out now. It happens by itself when the area is turned on and when a target has changed.</summary>
    public void UpdateAnchors()
    {
        if (_targets is null)
        {
            return;
        }
        Matrix4x4 toParent = Node.Parent?.WorldToLocal ?? Matrix4x4.Identity;
        float? left = SideOf(LeftSide, toParent), right = SideOf(RightSide, toParent), bottom = SideOf(BottomSide, toParent), top = SideOf(TopSide, toParent);
        if (left is not null || right is not null || bottom is not null || top is not null)
        {
            Stretch(left, right, bottom, top);
        }
        _anchorStamp = AnchorStamp();
    }

    /// <summary>Holds all sides at the area above as soon as there is one.</summary>
    internal int? FillMargin
    {
        get;
        set
        {
            field = value;
            if (IsOn)
            {
                Watch();
            }
        }
    }

    internal bool AnchorsAreOld => _targets is not null && _anchorStamp != AnchorStamp();

    /// <summary>Takes new sides, in the parent's space. Null leaves a side free.</summary>
    private protected abstract void Stretch(float? left, float? right, float? bottom, float? top);

    private void Watch()
    {
        if (FillMargin is { } margin && Node.Parent is { } parent)
        {
            AnchorTo(NearestOn(parent)?.Node ?? parent, margin, margin, -margin, -margin);
        }
        ListAnchors();
        UpdateAnchors();
    }

    private void Unwatch()
    {
        if (_isListed)
        {
            _isListed = false;
            Layout.Anchored.Remove(this);
        }
    }

    private void ListAnchors()
    {
        if (!_isListed && IsOn && _targets is not null)
        {
            _isListed = true;
            Layout.Anchored.Add(this);
        }
    }

    private Edge EdgeAt(int side) => _targets?[side] is { } target ? new(target, _holds![side].X, _holds[side].Y) : default;

    private void Hold(int side, Edge edge)
    {
        if (EdgeAt(side) == edge || (edge.Target is null && _targets is null))
        {
            return;
        }
        _targets ??= new Node?[4];
        _holds ??= new Vector2[4];
        _targets[side] = edge.Target;
        _holds[side] = new(edge.At, edge.Offset);
        _anchorStamp = 0;
        ListAnchors();
    }

    private float? SideOf(int side, in Matrix4x4 toParent)
    {
        Node? target = _targets![side];
        if (!target.Live())
        {
            return null;
        }
        Vector3 point = target.Position;
        if (On(target) is { } area)
        {
            Vector3[] corners = area.Corners;
            point = Vector3.Lerp(corners[0], corners[side < BottomSide ? 3 : 1], _holds![side].X);
        }
        point = Vector3.Transform(point, toParent);
        return (side < BottomSide ? point.X : point.Y) + _holds![side].Y;
    }

    /// <summary>Changes when a target or the parent has moved or has another size.</summary>
    private long AnchorStamp()
    {
        long stamp = (Screen.Width * 31L + Screen.Height) * 31 + UiRoot.ScaleCount + ShapeCount;
        if (Node.Parent is { } parent)
        {
            _ = parent.LocalToWorld;
            stamp = stamp * 31 + parent.MoveCount;
        }
        Node? last = null;
        foreach (Node? target in _targets!)
        {
            if (target.Live() && target != last)
            {
                _ = target.LocalToWorld;
                stamp = (stamp * 31 + target.MoveCount) * 31 + (On(target)?.ShapeCount ?? 0);
                last = target;
            }
        }
        return stamp;
    }
}
