namespace Server;

/// <summary>A beaten beast falls when the last blow is seen to land. That also ends the fight for the clients, who let go of their target.</summary>
public sealed class Falling : IFeature
{
    private const int DyingMotion = 3;

    /// <summary>As long as clients hold back the damage.</summary>
    private const float Seconds = 0.5f;

    private readonly Queue<(Being Beast, float At)> _due = [];
    private float _now;

    /// <summary>Its fall is still to come: an image that showed it lying would leave it the target of those who fight it.</summary>
    public bool IsDue(Being being) => _due.Any(one => one.Beast == being);

    public void Killed(Being by, Being victim)
    {
        if (victim is Monster)
        {
            _due.Enqueue((victim, _now + Seconds));
        }
    }

    public void Step(LocalWorld world, float seconds)
    {
        _now = _due.Count == 0 ? 0 : _now + seconds;
        while (_due.TryPeek(out (Being Beast, float At) next) && next.At <= _now)
        {
            _due.Dequeue().Beast.Show(DyingMotion);
        }
    }
}
