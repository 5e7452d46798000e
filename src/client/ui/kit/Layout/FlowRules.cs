namespace Kit;

/// <summary>What a builder can say about the room of anything that stands in a <see cref="Flow"/>, and where outermost flows stand.</summary>
public static class FlowRules
{
    private const int PinInset = 4, PinnedDepth = 10;

    /// <summary>It takes the spare room along its row or column. The flows around it then take theirs too, up to one with a size.</summary>
    public static T Grow<T>(this T control) where T : Component
    {
        FlowItem item = ItemOf(control);
        item.Owner?.LetGrow(item);
        return control;
    }

    public static T Wide<T>(this T control, int width) where T : Component
    {
        ItemOf(control).Fixed.X = width;
        return control;
    }

    public static T High<T>(this T control, int height) where T : Component
    {
        ItemOf(control).Fixed.Y = height;
        return control;
    }

    /// <summary>Where it stands in its cell; for a text also where its lines stand.</summary>
    public static T Aligned<T>(this T control, Pivot place) where T : Component
    {
        ItemOf(control).Alignment = place;
        return control;
    }

    /// <summary>Another meaning for a text or a glyph, at any time.</summary>
    public static T Toned<T>(this T widget, Tone tone) where T : Widget
    {
        ItemOf(widget).Tone = tone;
        return widget;
    }

    /// <summary>Shows or hides a control with all its parts. Its neighbours close the gap.</summary>
    public static void SetShown(this Component control, bool shown) => ItemOf(control).Node.Active = shown;

    /// <summary>A column at a corner, an edge or the middle of the screen, which grows away from there.</summary>
    /// <param name="root">Stands in the middle of the safe area, as the root of every view does.</param>
    public static Flow Corner(this Node root, Pivot corner, int margin = Sizes.ScreenEdgeField)
    {
        root.GetOrAdd<Panel>();
        Flow flow = Flow.ColumnOn(root, $"{corner}").Holding(corner);
        flow.Widget.Pivot = corner;
        flow.Pin = () =>
        {
            Vector2 safe = new Vector2(Screen.SafeArea.Width, Screen.SafeArea.Height) / UiRoot.PixelsPerUnit;
            return Vector2.Round((corner.Offset() - new Vector2(0.5f)) * (safe - new Vector2(2 * margin)));
        };
        return flow;
    }

    /// <summary>A row whose middle lies on a corner or an edge of a control and over it: for a count, a key, a sign. It takes no room.</summary>
    public static Flow Pinned(this Component control, Pivot corner)
    {
        FlowItem item = ItemOf(control);
        Flow flow = Flow.RowOn(item.Node, $"{corner}", Sizes.Hair);
        flow.Depth = item.Widget.Depth + PinnedDepth;
        flow.Pin = () =>
        {
            RectF rect = item.Widget.Rect;
            return new Vector2(rect.X + PinInset, rect.Y + PinInset) + corner.Offset() * new Vector2(rect.Width - 2 * PinInset, rect.Height - 2 * PinInset);
        };
        return flow;
    }

    /// <summary>A column for a list and, at its right, paper for the details of what is chosen. Both are as high as the room.</summary>
    /// <param name="listWidth">0 gives the list what the details leave.</param>
    /// <param name="detailWidth">0 gives the details what the list leaves.</param>
    public static (Flow List, Flow Detail) ListAndDetail(this Flow flow, int listWidth = 0, int detailWidth = 0)
    {
        Flow both = flow.Row("ListAndDetail", Sizes.Group).Grow();
        Flow list = both.Column("List").Wide(listWidth), detail = both.Column("Detail").On(Ground.Paper).Wide(detailWidth);
        list.Grows = detail.Grows = Vector2.One;
        return (list, detail);
    }

    /// <summary>Makes a page of the details the one for when nothing is chosen: a pale sign and what to do, without paper.</summary>
    /// <param name="sign">The window's own.</param>
    public static (Sprite Sign, Label Hint) SayNothingChosen(this Flow page, string hint, string sign = "")
    {
        Sprite picture = page.On(Ground.Blank).Holding(Pivot.Centre).Icon("Sign", sign, Sizes.Slot);
        picture.Alpha = Tones.Pale;
        return (picture, page.Paragraph("Hint", hint, tone: Tone.Second).Aligned(Pivot.Centre));
    }

    private static FlowItem ItemOf(Component control) =>
        control.Node.GetAbove<FlowItem>() ?? throw new InvalidOperationException($"{control.Node.Name} stands in no flow.");
}
