namespace Widgets;

/// <summary>Where pointers and keys can reach a node. A window needs one as large as itself behind all others, or touches fall through to the world.</summary>
public sealed class TouchArea : Behaviour
{
    private static readonly List<TouchArea> s_on = [];

    private Widget? _widget;

    public Vector2 Centre { get; set; }
    public Vector2 Size { get; set; }

    /// <summary>Takes the rectangle of the node's widget instead of <see cref="Centre"/> and <see cref="Size"/>.</summary>
    public bool FollowsWidget { get; set; }

    internal static IReadOnlyList<TouchArea> On => s_on;

    internal Widget? Widget => _widget.Live() ? _widget : _widget = Node.Get<Widget>();

    /// <summary>Around the node.</summary>
    public RectF Place
    {
        get
        {
            if (FollowsWidget && Widget is { } widget)
            {
                Vector2 pivot = widget.Pivot.Offset();
                return new(-pivot.X * widget.Width, -pivot.Y * widget.Height, widget.Width, widget.Height);
            }
            return new(Centre.X - Size.X / 2, Centre.Y - Size.Y / 2, Size.X, Size.Y);
        }
    }

    /// <summary>The node has an area that is on: only then do pointers, keys and the focus reach it.</summary>
    public static bool IsOpen(Node? node) => node.Live() && node.Get<TouchArea>() is { IsOn: true };

    protected override void TurnedOn() => s_on.Add(this);

    protected override void TurnedOff() => s_on.Remove(this);
}
