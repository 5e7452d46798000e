namespace Widgets;

/// <summary>Plays all tweens of a node together and tells when the last has ended.</summary>
public sealed class TweenStarter : Behaviour
{
    private readonly List<Tween> _tweens = [];
    private int _running;

    /// <summary>Null for the own node.</summary>
    public Node? Target { get; set; }

    /// <summary>Also the tweens of all nodes below.</summary>
    public bool WithChildren { get; set; }

    public Callbacks OnFinished { get; } = new();

    /// <summary>An inactive target is activated first.</summary>
    public void Play(bool forward)
    {
        Node target = Target.Live() ? Target : Node;
        target.Active = true;
        _tweens.Clear();
        if (WithChildren)
        {
            target.CollectBelow(_tweens);
        }
        else
        {
            target.Collect(_tweens);
        }
        _running = _tweens.Count;
        foreach (Tween tween in _tweens)
        {
            tween.OnFinished.Remove(OneEnded);
            tween.OnFinished.Add(OneEnded, once: true);
            tween.Play(forward);
        }
        if (_running == 0)
        {
            OnFinished.Run();
        }
    }

    private void OneEnded()
    {
        if (--_running == 0)
        {
            OnFinished.Run();
        }
    }
}
