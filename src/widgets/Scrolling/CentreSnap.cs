namespace Widgets;

/// <summary>On the node whose children are the pages: after a drag the nearest child springs to the middle of the scroll view.</summary>
public class CentreSnap : Behaviour
{
    private const float Strength = 12;
    private const float Thrown = 250; // units a second: faster than this the hand means the next page
    private const double WheelPause = 0.15; // seconds: a wheel that runs on turns one page, not ten

    private ScrollView? _view;
    private double _turnedAt;

    /// <summary>The child in the middle.</summary>
    public Node? Centred { get; private set; }

    /// <summary>A child was chosen and begins to move to the middle.</summary>
    public Action<Node>? OnCentre { get; set; }

    /// <summary>It has arrived.</summary>
    public Callbacks OnFinished { get; } = new();

    /// <param name="child">A child, or anything that stands in one.</param>
    public void CentreOn(Node? child)
    {
        while (child is not null && child.Parent != Node)
        {
            child = child.Parent;
        }
        if (!child.Live() || View is not { } view)
        {
            return;
        }
        Centred = child;
        Vector2 way = view.Along(-PlaceOf(child, view));
        view.StopSpring();
        SpringScroll spring = SpringScroll.Begin(view.Node, view.Node.LocalPosition + new Vector3(way, 0), Strength);
        spring.OnFinished.Remove(TellFinished);
        spring.OnFinished.Add(TellFinished, once: true);
        OnCentre?.Invoke(child);
    }

    /// <summary>Chooses the nearest child again.</summary>
    public void Recentre() => CentreOn(Nearest(Vector2.Zero));

    /// <summary>The wheel turns pages.</summary>
    internal void Turn(int by)
    {
        if (FrameTime.RealNow - _turnedAt < WheelPause || !Centred.Live())
        {
            return;
        }
        _turnedAt = FrameTime.RealNow;
        for (int i = Centred.Index + by; i >= 0 && i < Node.Children.Count; i += by)
        {
            if (Node.Children[i].Active)
            {
                CentreOn(Node.Children[i]);
                return;
            }
        }
    }

    protected override void Started()
    {
        if (View is { } view)
        {
            view.Pages = this;
            view.OnDragEnd.Add(LetGo);
        }
        if (!Centred.Live())
        {
            Recentre();
        }
    }

    private ScrollView? View => _view.Live() ? _view : _view = Node.GetAbove<ScrollView>();

    private void LetGo()
    {
        if (IsOn && View is { } view)
        {
            Vector2 speed = view.Along(view.Speed);
            CentreOn(speed.Length() > Thrown ? Nearest(Vector2.Normalize(speed)) : Nearest(Vector2.Zero));
        }
    }

    /// <param name="thrown">Where the content was thrown to; then only pages from the other side count.</param>
    private Node? Nearest(Vector2 thrown)
    {
        if (View is not { } view)
        {
            return null;
        }
        Node? best = null, any = null;
        float nearest = float.MaxValue, nearestOfAll = float.MaxValue;
        foreach (Node child in Node.Children)
        {
            if (!child.Active || child.IsDoomed)
            {
                continue;
            }
            Vector2 place = view.Along(PlaceOf(child, view));
            float away = place.Length();
            if (away < nearestOfAll)
            {
                (any, nearestOfAll) = (child, away);
            }
            if (Vector2.Dot(place, thrown) <= 0 && away < nearest)
            {
                (best, nearest) = (child, away);
            }
        }
        return best ?? any;
    }

    /// <summary>From the middle of the view, in units of the panel's parent.</summary>
    private static Vector2 PlaceOf(Node child, ScrollView view)
    {
        Vector3 place = Vector3.Transform(child.Position, view.Node.WorldToLocal);
        Vector4 clip = view.Panel.ClipRegion;
        return new Vector2(place.X - clip.X, place.Y - clip.Y) * new Vector2(view.Node.LocalScale.X, view.Node.LocalScale.Y);
    }

    private void TellFinished() => OnFinished.Run();
}
