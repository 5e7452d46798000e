namespace Engine;

/// <summary>Plays clips on the nodes below its own. Clips that play together are mixed by their weights.</summary>
public sealed partial class ClipPlayer : Behaviour
{
    private List<ClipState> _states = [];

    /// <summary>Those that were started and not yet seen stopped. A body has many clips and plays one or two, so a frame walks only these.</summary>
    private List<ClipState> _started = [];

    /// <summary>What plays by itself when the node becomes active, and what <see cref="Play"/> without a name plays. Setting adds it.</summary>
    public Clip? Default
    {
        get;
        set
        {
            field = value;
            if (value is not null && Find(null) is null)
            {
                Add(value, value.Name);
            }
        }
    }

    /// <summary>All clips that it has, under their own names; setting adds to them.</summary>
    public Clip[] Clips
    {
        get => [.. _states.Select(static s => s.Clip)];
        set
        {
            foreach (Clip clip in value.Where(static c => c.Live()))
            {
                Add(clip, clip.Name);
            }
        }
    }

    public int Count => _states.Count;

    public bool PlaysByItself { get; set; } = true;

    /// <summary>Poses the bones also while no camera sees any of them.</summary>
    public bool AlwaysRun { get; set; }

    /// <summary>For all its clips; null leaves it to each clip.</summary>
    public WrapMode? Wrap { get; set; }

    public bool Playing => _started.Exists(static state => state.Playing);

    /// <summary>A clip plays that does more than hold its last pose.</summary>
    public bool Moving => _started.Exists(static state => state.Playing && (state.Wrap != WrapMode.ClampForever || state.Time < state.Length));

    public ClipState? this[string clip]
    {
        get
        {
            foreach (ClipState state in _states)
            {
                if (state.Name == clip)
                {
                    return state;
                }
            }
            return null;
        }
    }

    public ClipState this[int index] => _states[index];

    public bool Has(string name) => this[name] is not null;

    /// <summary>Does nothing when it already has one of that name.</summary>
    public void Add(Clip clip, string name)
    {
        if (!Has(name))
        {
            _states.Add(new ClipState(this, name, clip));
        }
    }

    public void Remove(string name)
    {
        if (this[name] is { } state)
        {
            _states.Remove(state);
            _started.Remove(state);
        }
    }

    /// <summary>Cuts to the clip. One that already plays goes on from where it is; rewind it to start anew.</summary>
    public void Play(string? name = null)
    {
        if (Find(name) is not { } wanted)
        {
            return;
        }
        foreach (ClipState state in _states)
        {
            if (state != wanted)
            {
                state.Stop();
            }
        }
        wanted.Start(1, 1, 0);
        wanted.Weight = 1;
        Prepare(wanted);
    }

    /// <summary>Fades the clip in and all others out.</summary>
    public void CrossFade(string name, float seconds = 0.3f)
    {
        if (seconds <= 0 || !Playing)
        {
            Play(name);
            return;
        }
        if (Find(name) is not { } wanted)
        {
            return;
        }
        foreach (ClipState state in _started)
        {
            if (state != wanted)
            {
                (state.Goal, state.FadeSpeed) = (0, Math.Max(state.Weight, 0.01f) / seconds);
            }
        }
        wanted.Start(0, 1, 1 / seconds);
        Prepare(wanted);
    }

    /// <summary>Back to the start: one clip or all.</summary>
    public void Rewind(string? name = null)
    {
        foreach (ClipState state in _states)
        {
            if (name is null || state.Name == name)
            {
                state.Rewind();
            }
        }
    }

    /// <summary>One clip or all. The bones keep their pose.</summary>
    public void Stop(string? name = null)
    {
        foreach (ClipState state in _states)
        {
            if (name is null || state.Name == name)
            {
                state.Stop();
            }
        }
    }

    protected override void TurnedOn()
    {
        s_on.Add(this);
        _mustPose = true;
        if (PlaysByItself && !Playing)
        {
            Play();
        }
    }

    protected override void TurnedOff() => s_on.Remove(this);

    protected internal override void Copied()
    {
        _states = _states.ConvertAll(state => new ClipState(this, state));
        _started = [];
        _pose = new();
        _renderers = [];
    }

    private ClipState? Find(string? name)
    {
        if (name is not null)
        {
            return this[name];
        }
        foreach (ClipState state in _states)
        {
            if (state.Clip == Default)
            {
                return state;
            }
        }
        return null;
    }
}
