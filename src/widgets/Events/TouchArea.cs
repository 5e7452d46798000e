namespace Widgets;

/// <summary>Where pointers and keys can reach a node. A window needs one as large as itself behind all others, or touches fall through to the world.</summary>
public sealed class TouchArea : Behaviour
{
    private static readonly List<TouchArea> s_on = [];

    private Widget? _widget;
    private Panel? _panel;

    public Vector2 Centre { get; set; }
    public Vector2 Size { get; set; }

    /// <summary>Takes the rectangle of the node's widget instead of <see cref="Centre"/> and <see cref="Size"/>.</summary>
    public bool FollowsWidget { get; set; }

    /// <summary>Reaches beyond a small widget on all sides, so that fingers find it.</summary>
    public Vector2 Least { get; set; }

    internal static List<TouchArea> On => s_on;

    internal Widget? Widget => _widget.Live() ? _widget : _widget = Node.Get<Widget>();

    /// <summary>The one that draws what stands here.</summary>
    internal Panel? Panel => _panel.Live() ? _panel : _panel = Node.GetAbove<Panel>();

    /// <summary>Around the node.</summary>
    public RectF Place
    {
        get
        {
            RectF place = FollowsWidget && Widget is { } widget ? widget.Rect : new(Centre.X - Size.X / 2, Centre.Y - Size.Y / 2, Size.X, Size.Y);
            Vector2 more = Vector2.Max(Least - new Vector2(place.Width, place.Height), Vector2.Zero);
            return new(place.X - more.X / 2, place.Y - more.Y / 2, place.Width + more.X, place.Height + more.Y);
        }
    }

    /// <summary>The node has an area that is on: only then do pointers, keys and the focus reach it.</summary>
    public static bool IsOpen(Node? node) => node.Live() && node.Get<TouchArea>() is { IsOn: true };

    protected override void TurnedOn() => s_on.Add(this);

    protected override void TurnedOff() => s_on.Remove(this);

    protected override void MovedInTree() => _panel = null;
}
