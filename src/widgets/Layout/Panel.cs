namespace Widgets;

/// <summary>Draws all widgets below it, up to the next panel. Panels are ordered over the whole interface, not inside each other.</summary>
public sealed partial class Panel : Area
{
    private float _alpha = 1;

    /// <summary>Comes before <see cref="Area.Depth"/>; null counts as 0.</summary>
    public int? SortingOrder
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

    public override float Alpha
    {
        get => _alpha;
        set
        {
            if (_alpha != value)
            {
                _alpha = value;
                AlphaChanged();
            }
        }
    }

    /// <summary>Cuts everything below at <see cref="ClipRegion"/>. Clipping panels above cut too.</summary>
    public bool Clips
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Shape++;
            }
        }
    }

    /// <summary>Centre x, y and size x, y in the panel's own space.</summary>
    public Vector4 BaseClip
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Shape++;
            }
        }
    }

    /// <summary>A scrolled panel moves one way and this the other, so that the window stands still.</summary>
    public Vector2 ClipOffset
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Shape++;
                ClipMoved?.Invoke();
            }
        }
    }

    /// <summary><see cref="BaseClip"/> moved by <see cref="ClipOffset"/>; without clipping, the screen.</summary>
    public Vector4 ClipRegion => Clips ? BaseClip + new Vector4(ClipOffset, 0, 0) : new(0, 0, UiRoot.ScreenSize.X, UiRoot.ScreenSize.Y);

    /// <summary>How many units the inside edges fade.</summary>
    public Vector2 Softness { get; set; }

    public Vector2 ViewSize => new(ClipRegion.Z, ClipRegion.W);

    /// <summary>Runs whenever <see cref="ClipOffset"/> was changed.</summary>
    public Action? ClipMoved { get; set; }

    /// <summary>The nearest panel that clips, this one included.</summary>
    internal Panel? Clipper => Clips ? this : Panel?.Clipper;

    /// <summary>How far a rectangle of the panel's space must move to lie inside the clip region less its softness. One that is larger must cover it.</summary>
    public Vector3 ConstrainOffset(Vector2 min, Vector2 max)
    {
        Vector4 clip = ClipRegion;
        Vector2 centre = new(clip.X, clip.Y), half = new Vector2(clip.Z, clip.W) * 0.5f - (Clips ? Softness : Vector2.Zero);
        return new(Constrain(min.X, max.X, centre.X - half.X, centre.X + half.X), Constrain(min.Y, max.Y, centre.Y - half.Y, centre.Y + half.Y), 0);
    }

    /// <summary>True for a point of the world that this panel and all clipping ones above show.</summary>
    public bool Shows(Vector3 point)
    {
        for (Panel? panel = Clipper; panel is not null; panel = panel.Panel?.Clipper)
        {
            Vector3 local = Vector3.Transform(point, panel.Node.WorldToLocal);
            Vector4 clip = panel.ClipRegion;
            if (Math.Abs(local.X - clip.X) > clip.Z * 0.5f || Math.Abs(local.Y - clip.Y) > clip.W * 0.5f)
            {
                return false;
            }
        }
        return true;
    }

    private protected override void FillCorners(Vector3[] corners)
    {
        Vector4 clip = ClipRegion;
        float left = clip.X - clip.Z * 0.5f, bottom = clip.Y - clip.W * 0.5f;
        Matrix4x4 world = Clips ? Node.LocalToWorld : UiRoot.Current?.Node.LocalToWorld ?? Matrix4x4.Identity;
        corners[0] = Vector3.Transform(new Vector3(left, bottom, 0), world);
        corners[1] = Vector3.Transform(new Vector3(left, bottom + clip.W, 0), world);
        corners[2] = Vector3.Transform(new Vector3(left + clip.Z, bottom + clip.W, 0), world);
        corners[3] = Vector3.Transform(new Vector3(left + clip.Z, bottom, 0), world);
    }

    private protected override void Stretch(float? left, float? right, float? bottom, float? top)
    {
        Vector3 place = Node.LocalPosition;
        Vector4 old = BaseClip;
        (float x, float width) = Span(old.X + ClipOffset.X + place.X, old.Z, left, right);
        (float y, float height) = Span(old.Y + ClipOffset.Y + place.Y, old.W, bottom, top);
        BaseClip = new(x - place.X - ClipOffset.X, y - place.Y - ClipOffset.Y, width, height);
    }

    private static (float Centre, float Size) Span(float centre, float size, float? low, float? high) => (low, high) switch
    {
        ({ } l, { } h) => ((l + h) * 0.5f, Math.Max(h - l, 0)),
        ({ } l, null) => (l + size * 0.5f, size),
        (null, { } h) => (h - size * 0.5f, size),
        _ => (centre, size),
    };

    private static float Constrain(float min, float max, float low, float high)
    {
        float more = Math.Max(max - min - (high - low), 0);
        float offset = Math.Max(low - more - min, 0);
        return offset - Math.Max(max - (high + more), 0);
    }
}
