/*
 * Opens the drop-down: Show checks that it can open, adds a node under the nearest panel, finds
 * the anchor and calls Build. Build chooses between plain and scrolling by comparing the content's
 * height with the limit, picks the side, and has BuildPlain or BuildScrolling make the rows. These
 * size the background, so Animate and Place can only run after them. Place then keeps the list on
 * the screen and may move it to a root node. For a list with a scroll bar,
 * OnFinishedBackgroupScale completes the opening later, by scrolling to mStartSelectedIndex.
 */
using System.Collections;

namespace yxMobile;

/// <summary>How the open list is built and placed. Its node stands at its upper left corner.</summary>
public partial class ZQUIPopupList
{
    private const int PanelDepth = 1000000; // over every window
    /// <summary>
    /// The first is a time scale, the second is in seconds.
    /// </summary>
    private const float SlowestAnimated = 0.1f, AlmostAtOnce = 0.001f;

    /// <summary>
    /// From the top of one text to the top of the next: 20 + 4 = 24 with the default font size and
    /// padding.
    /// </summary>
    private float RowStep => FontSize + Padding.Y;

    /// <summary>
    /// The step in whole units, by which Build reckons the height. Rows of a plain list are laid
    /// out by the unrounded RowStep.
    /// </summary>
    private int LineHeight => Nearest(RowStep);

    /// <summary>
    /// Does nothing but deselect while a list is open. An empty list must stop here too, as
    /// BuildPlain takes a label by index and would find none.
    /// </summary>
    public override void Show()
    {
        if (!IsOn || Open is not null || (Font ?? Font.Default) is null || Items.Count == 0)
        {
            OnSelect(false);
            return;
        }
        // Starts the span in which scrolling counts as the list's own; OnFinishedBackgroupScale
        // ends it by setting 0.
        m_ignoreScrollValueChangeTime = (float)FrameTime.RealNow;
        EventCamera.Selected = EventCamera.Hovered ?? Node;
        if (EventCamera.Selected is not { } source)
        {
            Log.Error("Popup list needs a source object...");
            return;
        }
        if (Node.GetAbove<Panel>() is not { } panel)
        {
            return;
        }
        Node list = panel.Node.Add("Drop-down List");
        list.Layer = Node.Layer;
        if (SeparatePanel)
        {
            list.Panel(PanelDepth).SortingOrder = panel.SortingOrder;
        }
        Opens(list, source);
        Bounds anchor = AnchorIn(panel.Node);
        // Must come before Build, which reads the node's place on the screen to choose a side.
        list.LocalPosition = anchor.Min;
        if ((Atlas ?? Atlas.Default) is not null)
        {
            Build(list, panel, anchor);
        }
    }

    /// <summary>
    /// Halves go to the even neighbour: 12.5 gives 12, 13.5 gives 14.
    /// </summary>
    private static int Nearest(float value) => (int)MathF.Round(value);

    /// <summary>The widget that it opens from, or the pointer.</summary>
    private Bounds AnchorIn(Node space)
    {
        Vector3 point = Node.Position;
        if (OpenOn == DropOpening.Manual && Source != Node && CameraOf(space) is { } camera)
        {
            point = camera.ScreenRay(EventCamera.TouchPosition.X, EventCamera.TouchPosition.Y).Origin with { Z = space.Position.Z };
        }
        else if (Node.Get<Widget>() is { } widget)
        {
            return widget.BoundsIn(space);
        }
        // Neither the pointer nor a widget gave bounds in the panel's space, so the world point is
        // converted and becomes a box without size. The texts alone then decide the list's width.
        point = Vector3.Transform(point, space.WorldToLocal);
        return new(point, point);
    }

    private static Camera? CameraOf(Node node) => EventCamera.Find(node.Layer)?.Node.Get<Camera>();

    private void Build(Node list, Panel panel, Bounds anchor)
    {
        // A panel of its own starts from 0. In a shared panel the list starts one above the last
        // widget, or it would be drawn among the window's own.
        int depth = SeparatePanel || panel.Widgets.Count == 0 ? 0 : panel.Widgets[^1].Depth + 1;
        Sprite background = AddSprite(list, "Background", BackgroundSpriteName, BackgroundColour, depth).Touch();
        Vector4 picture = (background.Entry?.Border ?? default) * background.PixelSize;
        Vector2 border = BackgroundBorder ?? new(picture.X, picture.Y);

        int limit = limitHeight < 1 ? Nearest(panel.ViewSize.Y) : limitHeight;
        // With rows of 24, a border of 6 and padding of 4, 16 items need 12 + 384 + 4 = 400 and
        // still fit a limit of 400. With 17 items it is 424, so the list scrolls and is 400 - 12 =
        // 388 high.
        int content = Nearest(2 * border.Y) + Items.Count * LineHeight + Nearest(Padding.Y);
        bool scrolls = content > limit;
        int height = scrolls ? limit - Nearest(LineHeight * 0.5f) : content;
        list.LocalScale = new(scrolls ? 1 : FitScale(content));

        // Automatic opens upwards when the anchor is in the lower half of the screen, and
        // downwards when no camera is found.
        bool placeAbove = Side == DropSide.Above
            || (Side == DropSide.Automatic && CameraOf(Source!) is { } camera && camera.WorldToScreen(list.Position).Y < Screen.Height / 2f);
        background.Node.LocalPosition = new(0, placeAbove ? 2 * border.Y - Overlap : Overlap, 0);
        // Made before the rows: BuildPlain highlights the starting row, and BuildScrolling moves
        // this sprite into its window.
        HighlightSprite = AddSprite(list, "Highlight", HighlightSpriteName, HighlightColour, depth + 1);
        if (SelectedIndex < 0)
        {
            Set("", notify: false); // its item is gone
        }
        // With nothing selected the list starts at its first item; -1 would be no valid index for
        // Labels.
        mStartSelectedIndex = Math.Max(SelectedIndex, 0);

        // The least width leaves out what the background adds again: a widget of 200 with border 6
        // and padding 4 gives 180, and the background comes to 200.
        var shape = new Shape(background, border, height, anchor.Size.X - 2 * (border.X + Padding.X), placeAbove);
        (float width, float end) = scrolls ? BuildScrolling(list, shape) : BuildPlain(list, shape);
        Vector4 around = (HighlightSprite.Entry?.Border ?? default) * 2 * HighlightSprite.PixelSize;
        HighlightSprite.SetSize(Nearest(width + around.X), Nearest(FontSize + around.W));
        Animate(list, shape, end + FontSize);
        Place(list, panel, anchor, shape);
    }

    /// <returns>The width of the texts, and the height at which they end.</returns>
    private (float Width, float End) BuildPlain(Node list, Shape shape)
    {
        // Either way the first text begins one border and one padding below the background's top
        // edge, which Build has set.
        float y = shape.PlaceAbove ? shape.Border.Y - Padding.Y - Overlap : -Padding.Y - shape.Border.Y + Overlap;
        float width = shape.LeastWidth;
        foreach (string item in Items)
        {
            // The count before the label is added serves as the row's index, so items with equal
            // texts stay distinct.
            Label label = AddLabel(list, $"{Labels.Count}", Pivot.TopLeft, shape.Border.X, y, shape.Background.Depth + 2);
            Node node = label.Node;
            label.Text = Shown(item);
            width = Math.Max(width, label.PrintedSize.X);
            node.Add(new Listener
            {
                Parameter = Labels.Count,
                OnHover = over => OnItemHover(node, over),
                OnPress = pressed => OnItemPress(node, pressed),
                OnClick = () => OnItemClick(node),
            });
            Labels.Add(label);
            y -= RowStep;
        }
        // A second pass, because the common width is known only once the last text has been
        // measured.
        foreach (Label label in Labels)
        {
            // As high as the step, not the text, so that neighbouring areas meet without a gap: 2
            // above to 22 below, where the next begins.
            label.Node.Add(new TouchArea { Centre = new(width / 2, -FontSize / 2f), Size = new(width, RowStep) });
            Narrow(label, width);
        }
        Highlight(Labels[mStartSelectedIndex], instant: true);
        shape.Background.SetSize(Nearest(width + 2 * (shape.Border.X + Padding.X)), Nearest(2 * shape.Border.Y + Padding.Y + Items.Count * RowStep));
        return (width, y - shape.Border.Y);
    }

    private Sprite AddSprite(Node list, string name, string picture, Colour colour, int depth) =>
        list.Add(name).Add(new Sprite { Atlas = Atlas, SpriteName = picture, Colour = colour, Depth = depth, Pivot = Pivot.TopLeft });

    private Label AddLabel(Node parent, string name, Pivot pivot, float border, float y, int depth)
    {
        Label label = parent.Add(name, border + Padding.X, y).Label(FontSize, depth, pivot: pivot);
        (label.Font, label.Colour, label.Align) = (Font, TextColour, Alignment);
        return label;
    }

    /// <summary>The width is rounded up: a text that lacks a fraction of a unit would be made smaller.</summary>
    private void Narrow(Label label, float width)
    {
        label.Overflow = Overflow.Shrink;
        label.SetSize((int)MathF.Ceiling(width), FontSize);
    }

    private void Animate(Node list, Shape shape, float bottom)
    {
        if (!IsAnimated)
        {
            if (mScrollBar is not null)
            {
                mScrollBar.Run(FinishSoon());
            }
            return;
        }
        AnimateColour(shape.Background);
        if (FrameTime.Scale is > 0 and < SlowestAnimated)
        {
            return;
        }
        AnimatePosition(HighlightSprite!, shape.PlaceAbove, bottom);
        List<Label> labels = [];
        // Searched for in the tree, as BuildScrolling does not enter its labels in Labels.
        list.CollectBelow(labels);
        foreach (Label label in labels)
        {
            AnimatePosition(label, shape.PlaceAbove, bottom);
        }
        ScaleTween unrolling = AnimateScale(shape.Background, shape.PlaceAbove, FontSize + 2 * shape.Border.Y);
        if (mScrollBar is not null)
        {
            unrolling.OnFinished.Add(mScrollBar, OnFinishedBackgroupScale);
        }
    }

    /// <summary>
    /// The wait lets Build finish placing the list first. If it is closed meanwhile, Close has
    /// cleared the scroll fields and the call returns at once.
    /// </summary>
    private IEnumerator FinishSoon()
    {
        yield return Wait.Seconds(AlmostAtOnce);
        OnFinishedBackgroupScale();
    }

    /// <summary>Beside the widget, and wholly on the screen.</summary>
    private void Place(Node list, Panel panel, Bounds anchor, Shape shape)
    {
        float scale = list.LocalScale.X, border = shape.Border.Y;
        Vector3 min = anchor.Min, max = anchor.Max with { X = anchor.Min.X + shape.Background.Width * scale };
        if (shape.PlaceAbove)
        {
            // With the widget's top at 100, border 6, height 256 and scale 1, the box runs from 94
            // to 338 and the node stands at 332.
            min.Y = max.Y - border * scale;
            max.Y = min.Y + (shape.Height - 2 * border) * scale;
            list.LocalPosition = min with { Y = max.Y - border * scale };
        }
        else
        {
            max.Y = min.Y + border * scale;
            min.Y = max.Y - shape.Height * scale;
        }
        Panel outermost = panel;
        while (outermost.Panel is { } above)
        {
            outermost = above;
        }
        // ConstrainOffset is asked of the outermost panel, so the box, reckoned in the nearest
        // panel's space, is first brought into that one's.
        Matrix4x4 toOutermost = panel.Node.LocalToWorld * outermost.Node.WorldToLocal;
        Vector3 offset = outermost.ConstrainOffset(Vector3.Transform(min, toOutermost).AsVector2(), Vector3.Transform(max, toOutermost).AsVector2());

        // Before the limits below, which count from the middle of the screen: the panel of a scrolled list stands anywhere.
        Node? root = (useSafeAreaRoot ? ZQUITools.FindUIRoot(true) : null) ?? (panel.Node.GetAbove<UiRoot>() ?? UiRoot.Current)?.Node;
        if (SeparatePanel && root is not null)
        {
            list.SetParent(root, keepWorld: true);
        }
        // Read only now, since a move to the root changes the local position. Rounding comes after
        // the offset, which may be a fraction.
        Vector3 place = list.LocalPosition + offset;
        (place.X, place.Y) = (Nearest(place.X), Nearest(place.Y));
        // Skipped without resolution settings or a positive half height. For a list above its
        // widget, a virtual height of 720 caps the node at 360.
        if (ZQUITools.FindResolutionSettings()?.NowVirtualScreenHeight / 2 is > 0 and int half)
        {
            place.Y = shape.PlaceAbove ? Math.Min(place.Y, half) : place.Y - shape.Height - border < -half ? shape.Height - half - border : place.Y;
        }
        list.LocalPosition = place;
    }

    /// <param name="Height">Of the background.</param>
    /// <param name="LeastWidth">Of the texts, for the list to be as wide as its widget.</param>
    private sealed record Shape(Sprite Background, Vector2 Border, int Height, float LeastWidth, bool PlaceAbove);
}
