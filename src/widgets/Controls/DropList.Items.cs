namespace Widgets;

/// <summary>The labels of the open list, the highlight on one of them, and how they come in.</summary>
public abstract partial class DropList
{
    private const float OpenTime = 0.15f, HighlightTime = 0.1f;

    private static readonly Bezier s_easeOut = new(0, 0, 0.58f, 1);

    private bool _isTweening;

    public bool IsAnimated { get; set; } = true;

    /// <summary>One for each item, with the item's place as the parameter of its <see cref="Listener"/>. Empty for a list that recycles its rows.</summary>
    protected List<Label> Labels { get; } = [];

    protected Sprite? HighlightSprite { get; set; }

    protected Label? HighlightedLabel { get; private set; }

    /// <summary>Makes a list that would be higher than the screen small enough.</summary>
    protected static float FitScale(float height) => Math.Min(UiRoot.ScreenSize.Y / height, 1);

    protected static void AnimateColour(Widget widget)
    {
        Colour colour = widget.Colour;
        widget.Alpha = 0;
        ColourTween.Begin(widget.Node, OpenTime, colour).Curve = s_easeOut;
    }

    /// <summary>It comes out from the edge at which the list hangs.</summary>
    protected static void AnimatePosition(Widget widget, bool placeAbove, float bottom)
    {
        Vector3 target = widget.Node.LocalPosition;
        widget.Node.LocalPosition = target with { Y = placeAbove ? bottom : 0 };
        MoveTween.Begin(widget.Node, OpenTime, target).Curve = s_easeOut;
    }

    /// <summary>It unrolls from that edge. Its pivot is at its top.</summary>
    protected static ScaleTween AnimateScale(Widget widget, bool placeAbove, float leastHeight)
    {
        widget.Node.LocalScale = new(1, Math.Min(leastHeight / widget.Height, 1), 1);
        if (placeAbove)
        {
            AnimatePosition(widget, placeAbove, widget.Node.LocalPosition.Y - widget.Height + leastHeight);
        }
        ScaleTween tween = ScaleTween.Begin(widget.Node, OpenTime, Vector3.One);
        tween.Curve = s_easeOut;
        return tween;
    }

    protected virtual void Highlight(Label label, bool instant)
    {
        if (!HighlightSprite.Live())
        {
            return;
        }
        HighlightedLabel = label;
        if (instant || !IsAnimated)
        {
            HighlightSprite.Node.Get<MoveTween>()?.Enabled = false;
            HighlightSprite.Node.LocalPosition = GetHighlightPosition();
            return;
        }
        MoveTween.Begin(HighlightSprite.Node, HighlightTime, GetHighlightPosition()).Curve = s_easeOut;
        _isTweening = true;
    }

    /// <summary>Its upper left corner, so that its border lies around the label.</summary>
    protected virtual Vector3 GetHighlightPosition()
    {
        if (!HighlightedLabel.Live() || !HighlightSprite.Live())
        {
            return Vector3.Zero;
        }
        Vector4 border = (HighlightSprite.Entry?.Border ?? default) * HighlightSprite.PixelSize;
        return HighlightedLabel.Node.LocalPosition + new Vector3(-border.X, border.W, 1);
    }

    protected virtual void OnItemHover(Node go, bool isOver)
    {
        if (isOver && go.GetBelow<Label>() is { } label)
        {
            Highlight(label, instant: false);
        }
    }

    protected virtual void OnItemPress(Node go, bool isPressed)
    {
        if (isPressed && ChoosesOnPress)
        {
            OnItemClick(go);
        }
    }

    protected virtual void OnItemClick(Node go)
    {
        if (Open == this && go.Get<Listener>()?.Parameter is int index && index < Items.Count)
        {
            Highlight(go.Get<Label>()!, instant: true);
            Take(index);
        }
    }

    /// <summary>Up and down move the highlight.</summary>
    protected virtual void OnNavigate(KeyCode key)
    {
        if (IsOn && Open == this && Step(Math.Max(HighlightedLabel is null ? 0 : Labels.IndexOf(HighlightedLabel), 0), key, Labels.Count) is { } to)
        {
            Highlight(Labels[to], instant: false);
        }
    }

    /// <summary>Tells the node's sounds whether an arrow leads anywhere.</summary>
    /// <returns>The item that it leads to; null for another key, and beyond both ends.</returns>
    protected int? Step(int from, KeyCode key, int count)
    {
        int to = from + (key == KeyCode.Down ? 1 : key == KeyCode.Up ? -1 : 0);
        bool moves = to != from && to >= 0 && to < count;
        Node.Tell("OnNavigateMoveKey", moves);
        return moves ? to : null;
    }

    /// <summary>The label that the highlight goes to may still be on its own way.</summary>
    private void FollowHighlight()
    {
        MoveTween? tween = _isTweening && HighlightSprite.Live() ? HighlightSprite.Node.Get<MoveTween>() : null;
        _isTweening = tween is { Enabled: true };
        tween?.To = GetHighlightPosition();
    }
}
