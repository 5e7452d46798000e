/*
 * Lays up to eight pictures along the edges of the screen and passes the clicks of both lists to
 * whoever adds handlers. FrameControl calls Init first, sets Loading and adds its handlers; from
 * then on Frame drives its load. When the pictures are there, SetTexture hands them to the eight
 * FrameTextures, and UpdatePosition places those that show. The sides are measured from the
 * corners, so a change to any corner calls for a new UpdatePosition.
 */
namespace ScreenShot;

/// <summary>The frame around the picture, and the two lists to choose it from: one beside the world, one beside the device's own camera.</summary>
public sealed class FrameView : Behaviour
{
    /// <summary>
    /// Corners lie at EDGE_DEPTH, over the sides at NORMAL_DEPTH, and so cover the strip by which a
    /// side reaches under them.
    /// </summary>
    public const int ITEM_SIZE = ScreenShotListButton.ITEM_SIZE, NORMAL_DEPTH = 1, EDGE_DEPTH = 2;

    /// <summary>A side reaches that many units under its corners, so that no gap shows.</summary>
    public const int ADJUST_W = 1, ADJUST_H = 1;

    public required ScreenShotListButton m_list { get; init; }

    public required ScreenShotListButton m_listAR { get; init; }

    /// <summary>They hide while a frame loads.</summary>
    public required Node[] m_hideDispObj { get; init; }

    public required SSWidget m_loadingWidget { get; init; }

    public required Node m_loadingIndicator { get; init; }

    public required Label m_logLabel { get; init; }

    public required FrameTexture m_upRight { get; init; }

    public required FrameTexture m_downRight { get; init; }

    public required FrameTexture m_upLeft { get; init; }

    public required FrameTexture m_downLeft { get; init; }

    public required FrameTexture m_top { get; init; }

    public required FrameTexture m_down { get; init; }

    public required FrameTexture m_left { get; init; }

    public required FrameTexture m_right { get; init; }

    /// <summary>Runs once a frame.</summary>
    public Action? Loading { get; set; }

    /// <summary>The whole screen: frames reach its very edge.</summary>
    private Node? m_safeArea;

    private FrameTexture[] All => [m_upLeft, m_upRight, m_downLeft, m_downRight, m_top, m_down, m_left, m_right];

    public void Init()
    {
        m_safeArea = ZQUITools.FindUIRoot(false);
        if (m_safeArea is not null)
        {
            // Init without a node would take the root that FindUIRoot(true) finds; this way the
            // loading widget hangs on the same root as the frame.
            m_loadingWidget.Init(m_safeArea);
        }
        m_loadingWidget.Node.Active = false;
        Cleanup();
        UpdatePosition();
    }

    public void Cleanup()
    {
        foreach (FrameTexture picture in All)
        {
            // With a null texture the depth is not used.
            picture.SetTexture(null, 0);
        }
    }

    /// <summary>
    /// The order is that of FrameData.ImagePosition. All eight have the same type, so the compiler
    /// would not notice a swap. Null hides the place.
    /// </summary>
    public void SetTexture(Texture? topRight, Texture? bottomRight, Texture? topLeft, Texture? bottomLeft,
        Texture? top, Texture? bottom, Texture? left, Texture? right)
    {
        m_upRight.SetTexture(topRight, EDGE_DEPTH);
        m_downRight.SetTexture(bottomRight, EDGE_DEPTH);
        m_upLeft.SetTexture(topLeft, EDGE_DEPTH);
        m_downLeft.SetTexture(bottomLeft, EDGE_DEPTH);
        m_top.SetTexture(top, NORMAL_DEPTH);
        m_down.SetTexture(bottom, NORMAL_DEPTH);
        m_left.SetTexture(left, NORMAL_DEPTH);
        m_right.SetTexture(right, NORMAL_DEPTH);
        // Only after all eight are set, because the sides need the sizes of their corners.
        UpdatePosition();
    }

    /// <summary>Corners keep their size; each side fills what its corners leave.</summary>
    public void UpdatePosition()
    {
        // Left and right both hang on the screen's left edge, bottom and top both on its upper
        // edge, and the offsets span the size: 200 by 150 pixels give 0, 200, -150, 0.
        Place(m_upLeft, new(0, 0, 1, 1), static (w, h) => new(0, w, -h, 0));
        Place(m_upRight, new(1, 1, 1, 1), static (w, h) => new(-w, 0, -h, 0));
        Place(m_downLeft, new(0, 0, 0, 0), static (w, h) => new(0, w, 0, h));
        Place(m_downRight, new(1, 1, 0, 0), static (w, h) => new(-w, 0, 0, h));
        // With corners 200 and 180 wide, the side starts at 200 - 1 = 199 from the left edge and
        // ends at 1 - 180 = -179 from the right one. Without corners the offsets are -1 and 1, one
        // unit past the screen on either side.
        Place(m_top, new(0, 1, 1, 1), (_, h) => new(Width(m_upLeft) - ADJUST_W, ADJUST_W - Width(m_upRight), -h, 0));
        Place(m_down, new(0, 1, 0, 0), (_, h) => new(Width(m_downLeft) - ADJUST_W, ADJUST_W - Width(m_downRight), 0, h));
        // Here the corners' heights count: 150 below and 120 above give the offsets 149 and -119.
        Place(m_left, new(0, 0, 0, 1), (w, _) => new(0, w, Height(m_downLeft) - ADJUST_H, ADJUST_H - Height(m_upLeft)));
        Place(m_right, new(1, 1, 0, 1), (w, _) => new(-w, 0, Height(m_downRight) - ADJUST_H, ADJUST_H - Height(m_upRight)));
    }

    public void CreateList(int count, ScreenShotListButton.ItemCallback? onClick, ScreenShotListButton.ItemCallback? onUpdate) =>
        m_list.CreateList(count, onClick, onUpdate, "frame_");

    public void CreateListAR(int count, ScreenShotListButton.ItemCallback? onClick, ScreenShotListButton.ItemCallback? onUpdate) =>
        m_listAR.CreateList(count, onClick, onUpdate, "frame_");

    public static void UpdateItem(string name, Node row) => row.Get<SSVrItem>()?.SetLabel(name);

    /// <summary>
    /// The open buttons take their handlers separately, as each opens its own list; close and
    /// delete share theirs.
    /// </summary>
    public void AddOpenButtonCallBack(Action handler) => m_list.OnClickOpen.Add(handler);

    public void AddOpenARButtonCallBack(Action handler) => m_listAR.OnClickOpen.Add(handler);

    public void AddCloseButtonCallBack(Action handler)
    {
        m_list.OnClickClose.Add(handler);
        m_listAR.OnClickClose.Add(handler);
    }

    public void AddDeleteButtonCallBack(Action handler)
    {
        m_list.OnClickDelete.Add(handler);
        m_listAR.OnClickDelete.Add(handler);
    }

    /// <summary>
    /// Touches only the list that isAR picks; the other stays as it is. That is why FrameControl
    /// closes the AR list with a call of its own after a choice.
    /// </summary>
    public void IsActiveViewWindow(bool active, bool isAR)
    {
        ScreenShotListButton list = isAR ? m_listAR : m_list;
        if (active)
        {
            list.Open();
        }
        else
        {
            list.Close();
        }
    }

    public void IsActiveViewWindowAR(bool active) => IsActiveViewWindow(active, isAR: true);

    public void ChangeActiveLoading(bool active, bool isAR)
    {
        // In AR mode these nodes are left alone, at the start of a load and at its end. Both calls
        // for one load need the same isAR, or the nodes would stay hidden.
        if (!isAR)
        {
            foreach (Node hidden in m_hideDispObj)
            {
                hidden.Active = !active;
            }
        }
        m_loadingWidget.Node.Active = m_loadingIndicator.Active = active;
    }

    public void DrawLog(string text) => PhotoButtons.ShowAndFade(m_logLabel, text);

    /// <summary>
    /// Each of the three setters replaces one value per side and keeps the other two, so their
    /// order is free. None of them calls UpdateAnchors; that is left to the caller, as in Place.
    /// </summary>
    public static void SetAnchor(Widget widget, Node target) => (widget.Left, widget.Right, widget.Bottom, widget.Top) =
        (widget.Left with { Target = target }, widget.Right with { Target = target }, widget.Bottom with { Target = target }, widget.Top with { Target = target });

    /// <param name="at">Left, right, bottom, top.</param>
    public static void SetRelative(Widget widget, Vector4 at) => (widget.Left, widget.Right, widget.Bottom, widget.Top) =
        (widget.Left with { At = at.X }, widget.Right with { At = at.Y }, widget.Bottom with { At = at.Z }, widget.Top with { At = at.W });

    /// <param name="offset">Left, right, bottom, top.</param>
    public static void SetAbsolute(Widget widget, Vector4 offset) => (widget.Left, widget.Right, widget.Bottom, widget.Top) =
        (widget.Left with { Offset = offset.X }, widget.Right with { Offset = offset.Y }, widget.Bottom with { Offset = offset.Z }, widget.Top with { Offset = offset.W });

    /// <summary>
    /// Loading is null until FrameControl.Init sets it, and until then a frame does nothing here.
    /// </summary>
    protected override void Frame() => Loading?.Invoke();

    /// <summary>
    /// A hidden corner counts as 0, so the side next to it runs on to the screen's edge.
    /// </summary>
    private static int Width(FrameTexture corner) => corner.IsActive() ? corner.GetTextureWidth() : 0;

    private static int Height(FrameTexture corner) => corner.IsActive() ? corner.GetTextureHeight() : 0;

    /// <param name="offset">From the picture's width and height.</param>
    private void Place(FrameTexture picture, Vector4 at, Func<int, int, Vector4> offset)
    {
        // A place without a picture is skipped, and so are all of them when Init has found no
        // root.
        if (m_safeArea is not null && picture.IsActive())
        {
            SetAnchor(picture.Picture, m_safeArea);
            SetRelative(picture.Picture, at);
            SetAbsolute(picture.Picture, offset(picture.GetTextureWidth(), picture.GetTextureHeight()));
            picture.Picture.UpdateAnchors();
        }
    }
}
