using Kit;

namespace Scenes.Checks;

/// <summary>A widget that a player can see. Rectangles are in units from the middle of the screen.</summary>
/// <param name="Whole">For a label: its letters.</param>
/// <param name="Shown">What scroll views leave of it.</param>
internal sealed record Seen(Widget Widget, RectF Whole, RectF Shown)
{
    private const float Faint = 0.2f;

    public Node Node => Widget.Node;

    public FocusScope? Window => Node.GetAbove<FocusScope>();

    /// <summary>The window or open drop-down in which it stands; else the view, which is the topmost panel below the interface's root.</summary>
    public Node? Layer => Node.GetAbove<FocusRing>()?.Node ?? Above(Node).LastOrDefault(static n => n.Get<Panel>() is not null && n.Get<UiRoot>() is null);

    /// <summary>The nearest ground that it stands on.</summary>
    public Widget? Ground => Above(Node).Skip(1).FirstOrDefault(IsGround)?.Get<Widget>();

    /// <summary>A tag, the frame of a sub-target, or something pinned on a control: it stands over an edge on purpose.</summary>
    public bool IsMark => Node.Name is "SubTargetMarker" or "OwnMarker"
        || Node.Parent?.Get<Sprite>()?.SpriteName == "tag" || Above(Node).Any(static n => IsPinned(n) && n.Parent!.Get<FlowItem>() is not null);

    public bool IsAtCorner => Above(Node).Any(IsPinned);

    public bool IsMoving => Above(Node).Any(static n =>
        n.Get<MoveTween>() is { IsOn: true } || n.Get<ScaleTween>() is { IsOn: true } || n.Get<WaitingFlame>() is not null);

    /// <returns>Null for one that is faded out, empty or scrolled away.</returns>
    public static Seen? Of(Widget widget)
    {
        if (widget.DrawnAlpha < Faint || widget is Label { Text.Length: 0 })
        {
            return null;
        }
        RectF whole = widget is Label label ? RectOf(label.Node, label.PrintedRect) : RectOf(widget), shown = whole;
        for (Panel? panel = widget.Panel; panel is not null; panel = panel.Panel)
        {
            if (panel.Clips)
            {
                Vector4 clip = panel.ClipRegion;
                Vector2 half = new Vector2(clip.Z, clip.W) / 2 - panel.Softness;
                RectF cut = Shared(shown, RectOf(panel.Node, new(clip.X - half.X, clip.Y - half.Y, 2 * half.X, 2 * half.Y)));
                // What a list cuts off at its sides can never be scrolled into view.
                shown = panel.Node.Get<ScrollView>() is { Moves: Axes.Vertical } ? new(shown.X, cut.Y, shown.Width, cut.Height) : cut;
            }
        }
        return shown.Width > 0 && shown.Height > 0 ? new(widget, whole, shown) : null;
    }

    public static bool IsGround(Node node) => node.Get<Sprite>()?.SpriteName is "panel_ink" or "panel_paper" or "plate" or "row" or "row_chosen";

    public static RectF RectOf(Widget widget) => RectOf(widget.Node, widget.Rect);

    /// <summary>Its size is below 0 where the two are apart.</summary>
    public static RectF Shared(RectF a, RectF b)
    {
        float left = Math.Max(a.X, b.X), bottom = Math.Max(a.Y, b.Y);
        return new(left, bottom, Math.Min(a.Right, b.Right) - left, Math.Min(a.Top, b.Top) - bottom);
    }

    public static string PathOf(Node node) => string.Join('/', Above(node).Take(4).Reverse().Select(static n => n.Name));

    public override string ToString() => Widget is Label label ? $"{PathOf(Node)} \"{label.Text.ReplaceLineEndings(" ")}\"" : PathOf(Node);

    private static bool IsPinned(Node node) => node.Get<Flow>() is { IsPinned: true };

    /// <summary>The node itself first.</summary>
    private static IEnumerable<Node> Above(Node? node)
    {
        for (; node is not null; node = node.Parent)
        {
            yield return node;
        }
    }

    private static RectF RectOf(Node node, RectF own)
    {
        Bounds bounds = new Bounds(new(own.X, own.Y, 0), new(own.Right, own.Top, 0)).Moved(node.LocalToWorld * UiRoot.Current!.Node.WorldToLocal);
        return new(bounds.Min.X, bounds.Min.Y, bounds.Size.X, bounds.Size.Y);
    }
}
