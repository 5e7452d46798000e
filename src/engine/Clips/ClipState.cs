namespace Engine;

/// <summary>How a player plays one of its clips.</summary>
public sealed class ClipState
{
    private const float LongestTime = 3600;

    private readonly ClipPlayer _player;
    private WrapMode? _wrap;

    /// <summary>The events at the very start have not been fired yet.</summary>
    private bool _fresh;

    internal ClipState(ClipPlayer player, string name, Clip clip) => (_player, Name, Clip) = (player, name, clip);

    internal ClipState(ClipPlayer player, ClipState other) : this(player, other.Name, other.Clip) => (Speed, _wrap) = (other.Speed, other._wrap);

    public string Name { get; }
    public Clip Clip { get; }

    /// <summary>Seconds since the clip began. With a loop it grows beyond the length; at most an hour, then it loses whole rounds.</summary>
    public float Time { get; set; }

    public float Length => Clip.Length;

    /// <summary>0 pauses, below 0 plays backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The share of the pose that is this clip's, beside the weights of the others that play.</summary>
    public float Weight { get; set; }

    /// <summary>The player's, else the clip's own, until it is set.</summary>
    public WrapMode Wrap
    {
        get => _wrap ?? _player.Wrap ?? Clip.Wrap;
        set => _wrap = value;
    }

    public bool Playing { get; private set; }

    /// <summary>The time within the clip.</summary>
    internal float Phase => Wrap == WrapMode.Loop && Length > 0 ? Time - MathF.Floor(Time / Length) * Length : Time;

    /// <summary>The weight that it moves to, and by how much a second.</summary>
    internal float Goal { get; set; }

    internal float FadeSpeed { get; set; }

    internal ClipBinding? Binding { get; set; }

    /// <summary>A clip that plays once has ended: its last pose is shown, then it stops.</summary>
    internal bool IsOver { get; private set; }

    internal void Start(float weight, float goal, float fadeSpeed)
    {
        if (!Playing)
        {
            (Playing, _fresh, Weight, IsOver) = (true, true, weight, false);
            Time = Speed < 0 ? Length : 0;
        }
        (Goal, FadeSpeed) = (goal, fadeSpeed);
    }

    internal void Rewind() => (Time, _fresh, IsOver) = (0, true, false);

    internal void Stop() => (Playing, Time, Weight, Goal, IsOver) = (false, 0, 0, 0, false);

    /// <summary>Moves weight and time on, and fires the events that it passes. Those may start and stop clips.</summary>
    internal void Advance(float seconds)
    {
        if (Weight != Goal)
        {
            float step = FadeSpeed * seconds;
            Weight = Weight < Goal ? Math.Min(Goal, Weight + step) : Math.Max(Goal, Weight - step);
            if (Weight <= 0 && Goal <= 0)
            {
                Stop();
                return;
            }
        }
        float now = Time + seconds * Speed, length = Length;
        bool fresh = _fresh, loops = Wrap == WrapMode.Loop && length > 0;
        _fresh = false;
        if (Speed == 0 || !loops && now >= 0 && now < length)
        {
            (float before, Time) = (Time, now);
            Fire(before, now, fresh);
        }
        else if (loops)
        {
            Loop(now, length, fresh);
        }
        else
        {
            (float before, Time) = (Time, now < 0 ? 0 : length);
            IsOver = Wrap != WrapMode.ClampForever;
            Fire(before, Time, fresh);
        }
    }

    private void Loop(float now, float length, bool fresh)
    {
        float before = Phase, round = MathF.Floor(Time / length);
        Time = now > LongestTime ? now % length + MathF.Ceiling(1 / length) * length : now;
        if (MathF.Floor(now / length) == round)
        {
            Fire(before, Phase, fresh);
            return;
        }
        bool forward = Speed > 0;
        Fire(before, forward ? length : 0, fresh);
        Fire(forward ? 0 : length, Phase, true);
    }

    private void Fire(float from, float to, bool withStart)
    {
        List<ClipEvent> events = Clip.Events;
        for (int i = 0; i < events.Count && Playing; i++)
        {
            ClipEvent e = events[i];
            bool passed = from <= to ? e.Time > from && e.Time <= to : e.Time < from && e.Time >= to;
            if (passed || withStart && e.Time == from)
            {
                _player.Node.Tell(e.Operation, e);
            }
        }
    }
}
