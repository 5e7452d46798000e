/*
 * Moves its node to a point of a rectangle and then turns itself off. Place picks the layout point
 * and gets a world position from OnContainer, or from OnPicture when there is no live container;
 * both let At find the point in their rectangle. Started places the node for the first time, and
 * LateFrame does so after each later enabling. ScreenSizeChanged brings that about when the screen
 * is resized.
 */
namespace yxMobile;

/// <summary>
/// Holds its node at a side or corner of something: a widget, a panel, a group of widgets, or the camera's picture.
/// It works once each time it is enabled, and when the screen changes.
/// </summary>
[Spare]
public sealed class ZQUILayoutPosition : Behaviour
{
    /// <summary>
    /// m_landscape is also taken when no settings are found.
    /// </summary>
    public LayoutPoint m_portrait = new(), m_landscape = new();

    /// <summary>Null for the one that draws the node's layer.</summary>
    public Camera? m_uiCamera;

    /// <summary>The container that it stands in; null for the camera's picture.</summary>
    public Node? m_containor;

    /// <summary>
    /// Refilled for each group that OnContainer measures; what it holds between calls has no
    /// meaning.
    /// </summary>
    private readonly List<Widget> _inside = [];
    private ZQResolutionSettings? m_zqResoSettings;
    private bool m_started;

    /// <summary>The place is found in the next frame, when the interface has its new size.</summary>
    public void ScreenSizeChanged() => Enabled |= m_started;

    /// <summary>
    /// Bound to the component's life and not to its being enabled, because Place turns it off and
    /// it must still hear of a new size.
    /// </summary>
    protected override void Created() => Screen.Resized += ScreenSizeChanged;

    protected override void Started()
    {
        Place();
        m_started = true;
    }

    protected override void LateFrame() => Place();

    protected override void Destroyed() => Screen.Resized -= ScreenSizeChanged;

    private void Place()
    {
        m_zqResoSettings = m_zqResoSettings.Live() ? m_zqResoSettings : ZQUITools.FindResolutionSettings();
        // The camera found here stays in m_uiCamera and is looked up again only when it is no
        // longer live.
        m_uiCamera = m_uiCamera.Live() ? m_uiCamera : EventCamera.Find(Node.Layer)?.Node.Get<Camera>();
        LayoutPoint point = m_zqResoSettings is { IsPortrait: true } ? m_portrait : m_landscape;
        if ((m_containor.Live() ? OnContainer(m_containor, point) : OnPicture(m_uiCamera, point)) is { } target
            && Vector3.DistanceSquared(target, Node.Position) >= Vector3D.SamePlace)
        {
            Node.Position = target;
        }
        // Also reached without a target; the next attempt then comes with the next enabling or
        // resize.
        Enabled = false;
    }

    private Vector3? OnPicture(Camera? camera, LayoutPoint point)
    {
        if (!camera.Live())
        {
            return null;
        }
        Vector2 at = At(new(camera.Viewport.X * Screen.Width, camera.Viewport.Y * Screen.Height, camera.PixelWidth, camera.PixelHeight), point);
        at = camera.Ortho ? Whole(at) : at;
        // The node's own depth is passed back in, so it moves across the picture but neither
        // nearer nor farther.
        return camera.ScreenToWorld(new(at, camera.WorldToScreen(Node.Position).Z));
    }

    /// <summary>
    /// The rectangle is measured in the space of the container's parent, or for a panel in its own.
    /// The point is rounded there and then taken to world coordinates, where the node keeps its Z.
    /// </summary>
    private Vector3 OnContainer(Node container, LayoutPoint point)
    {
        Node? space = container.Parent;
        RectF rect;
        if (container.Get<Widget>() is { } widget)
        {
            // Must come before the bounds are read, or they could be those of an older layout.
            widget.UpdateAnchors();
            rect = Flat(widget.BoundsIn(space));
        }
        else if (container.Get<Panel>() is { } panel)
        {
            space = container;
            rect = panel.Clips ? Around(panel.ClipRegion) : WholeScreen();
        }
        else
        {
            space ??= container;
            _inside.Clear();
            container.CollectBelow(_inside);
            Bounds bounds = Bounds.Empty;
            foreach (Widget inside in _inside)
            {
                Bounds one = inside.BoundsIn(space);
                bounds = bounds.With(one.Min).With(one.Max);
            }
            // A group without widgets gives an empty rectangle at 0, 0, so the node goes to the
            // origin of the space plus the offset.
            rect = _inside.Count > 0 ? Flat(bounds) : default;
        }
        var at = new Vector3(Whole(At(rect, point)), 0);
        return (space is null ? at : Vector3.Transform(at, space.LocalToWorld)) with { Z = Node.Position.Z };
    }

    /// <summary>Around the middle of a panel that does not clip, in units.</summary>
    private RectF WholeScreen()
    {
        // Half the units per pixel. With an ActiveHeight of 480 on a screen of 1600 x 960 it is
        // 0.25, and the rectangle runs from -400, -240 with a size of 800 x 480. Without a root,
        // one pixel is one unit.
        float half = 0.5f * (Node.GetAbove<UiRoot>() is { } root ? (float)root.ActiveHeight / Screen.Height : 1);
        return new(-Screen.Width * half, -Screen.Height * half, 2 * Screen.Width * half, 2 * Screen.Height * half);
    }

    /// <summary>
    /// The region holds its centre in X and Y and its size in Z and W: 0, 0, 200, 100 becomes a
    /// corner at -100, -50 with the same size.
    /// </summary>
    private static RectF Around(Vector4 region) => new(region.X - region.Z / 2, region.Y - region.W / 2, region.Z, region.W);

    private static RectF Flat(Bounds bounds) => new(bounds.Min.X, bounds.Min.Y, bounds.Size.X, bounds.Size.Y);

    private static Vector2 Whole(Vector2 at) => new(MathF.Round(at.X), MathF.Round(at.Y));

    /// <summary>
    /// The sides not named in a switch are the left ones for x and the bottom ones for y. Center in
    /// 800 x 480 at 0, 0 with an offset of 10, -5 gives 410, 235.
    /// </summary>
    private static Vector2 At(RectF rect, LayoutPoint point)
    {
        float x = point.m_side switch
        {
            Side.Top or Side.Bottom or Side.Center => rect.X + rect.Width / 2,
            Side.TopRight or Side.Right or Side.BottomRight => rect.Right,
            _ => rect.X,
        };
        float y = point.m_side switch
        {
            Side.TopLeft or Side.Top or Side.TopRight => rect.Top,
            Side.Left or Side.Center or Side.Right => rect.Y + rect.Height / 2,
            _ => rect.Y,
        };
        return new Vector2(x, y) + point.m_pixelOffset;
    }

    public enum Side
    {
        BottomLeft, Left, TopLeft, Top, TopRight, Right, BottomRight, Bottom, Center
    }

    public sealed class LayoutPoint
    {
        public Side m_side = Side.Center;
        /// <summary>
        /// Pixels on the camera's picture, but units of the measured space when there is a
        /// container.
        /// </summary>
        public Vector2 m_pixelOffset;
    }
}
