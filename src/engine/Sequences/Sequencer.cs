namespace Engine;

/// <summary>Plays a cut-scene: the tracks and events on its node and below.</summary>
public sealed class Sequencer : Behaviour
{
    private readonly List<SequenceTrack> _tracks = [];
    private readonly List<SequenceEvent> _events = [];
    private float _time;

    /// <summary>Grows with each stop: an event may end the sequence that is just firing it.</summary>
    private int _stops;

    public bool Playing { get; private set; }

    /// <summary>Seconds from the start. Setting an earlier time undoes the events after it; a later one fires what lies between.</summary>
    public float Time
    {
        get => _time;
        set
        {
            Collect();
            MoveTo(Math.Clamp(value, 0, Duration));
        }
    }

    /// <summary>Seconds. Until it is set, the end of the last track or event.</summary>
    public float Duration
    {
        get => field > 0 ? field : End();
        set;
    }

    /// <summary>Goes on from the current time, or from the start when it has ended.</summary>
    public void Play()
    {
        Collect();
        if (_time >= Duration)
        {
            MoveTo(0);
        }
        Playing = true;
    }

    public void Pause() => Playing = false;

    /// <summary>Ends it and goes back to the start. Every event that has fired is stopped.</summary>
    public void Stop()
    {
        Playing = false;
        _time = 0;
        _stops++;
        for (int i = _events.Count - 1; i >= 0; i--)
        {
            if (_events[i].Stage != SequenceStage.Waiting)
            {
                _events[i].Stage = SequenceStage.Waiting;
                Guard.Run(_events[i], nameof(SequenceEvent.Stop), static e => e.Stop());
            }
        }
    }

    protected internal override void Frame()
    {
        if (!Playing)
        {
            return;
        }
        MoveTo(Math.Min(_time + FrameTime.Delta, Duration));
        if (_time >= Duration)
        {
            Playing = false;
        }
    }

    protected override void Destroyed() => Playing = false;

    protected internal override void Copied()
    {
        _tracks.Clear();
        _events.Clear();
        Playing = false;
        _time = 0;
    }

    /// <summary>In order of time; equal ones in the order of the tree.</summary>
    private void Collect()
    {
        _tracks.Clear();
        _events.Clear();
        Node.CollectBelow(_tracks, inactiveToo: true);
        Node.CollectBelow(_events, inactiveToo: true);
        for (int i = 1; i < _events.Count; i++)
        {
            SequenceEvent e = _events[i];
            int at = i;
            for (; at > 0 && _events[at - 1].FireTime > e.FireTime; at--)
            {
                _events[at] = _events[at - 1];
            }
            _events[at] = e;
        }
    }

    private void MoveTo(float time)
    {
        if (time < _time)
        {
            Undo(time);
        }
        bool played = Playing;
        int stops = _stops;
        for (int i = 0; i < _events.Count && _events[i].FireTime <= time; i++)
        {
            SequenceEvent e = _events[i];
            if (e.Stage == SequenceStage.Waiting && e.IsOn)
            {
                _time = e.FireTime;
                e.Stage = SequenceStage.Running;
                Guard.Run(e, nameof(SequenceEvent.Fire), static e => e.Fire());
                if (_stops != stops || !this.Live())
                {
                    return;
                }
                if (played != Playing)
                {
                    time = e.FireTime; // it paused the sequence: what comes later must wait
                }
            }
        }
        _time = time;
        foreach (SequenceTrack track in _tracks)
        {
            if (track.IsOn)
            {
                Guard.Run((track, time), nameof(SequenceTrack.Show), static at => at.track.Show(at.time));
            }
        }
        for (int i = 0; i < _events.Count; i++)
        {
            Go(_events[i], time);
        }
    }

    private static void Go(SequenceEvent e, float time)
    {
        if (e.Stage != SequenceStage.Running || !e.Live())
        {
            return;
        }
        float since = time - e.FireTime;
        if (e.Length > 0)
        {
            Guard.Run((e, since: Math.Min(since, e.Length)), nameof(SequenceEvent.Process), static at => at.e.Process(at.since));
        }
        if (since >= e.Length && e.Stage == SequenceStage.Running)
        {
            e.Stage = SequenceStage.Over;
            Guard.Run(e, nameof(SequenceEvent.End), static e => e.End());
        }
    }

    private void Undo(float time)
    {
        for (int i = _events.Count - 1; i >= 0 && _events[i].FireTime > time; i--)
        {
            if (_events[i].Stage != SequenceStage.Waiting)
            {
                _events[i].Stage = SequenceStage.Waiting;
                Guard.Run(_events[i], nameof(SequenceEvent.Undo), static e => e.Undo());
            }
        }
    }

    private float End()
    {
        if (_tracks.Count + _events.Count == 0)
        {
            Collect();
        }
        float end = 0;
        foreach (SequenceTrack track in _tracks)
        {
            end = Math.Max(end, track.Length);
        }
        foreach (SequenceEvent e in _events)
        {
            end = Math.Max(end, e.FireTime + e.Length);
        }
        return end;
    }
}
