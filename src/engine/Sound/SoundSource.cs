namespace Engine;

/// <summary>A place in the scene that can play one clip. Sources are cheap: only the most important ones that play get a real voice.</summary>
public sealed class SoundSource : Component
{
    private double _time;
    private double _wait;
    private float? _lastDistance;
    private bool _begins;

    public SoundClip? Clip { get; set; }
    public SoundGroup Group { get; set; } = SoundGroup.Effects;
    public bool Loop { get; set; }

    /// <summary>0 to 1.</summary>
    public float Volume { get; set; } = 1;
    public bool Mute { get; set; }

    /// <summary>1 plays at the clip's own speed and height.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>0 is everywhere, 1 comes fully from the node's place, as heard at <see cref="Camera.Main"/>.</summary>
    public float Spatial { get; set; }

    /// <summary>Within this distance the sound is at its full volume.</summary>
    public float MinDistance { get; set; } = 1;

    /// <summary>Beyond it nothing is heard of a spatial source.</summary>
    public float MaxDistance { get; set; } = 500;
    public RollOff RollOff { get; set; }

    /// <summary>For <see cref="RollOff.Curve"/>: volume by the share of <see cref="MaxDistance"/>.</summary>
    public Curve? RollOffCurve { get; set; }

    /// <summary>How much movement bends the pitch; 0 for not at all.</summary>
    public float Doppler { get; set; }

    /// <summary>0 to 256; lower ones keep their voice when there are too many.</summary>
    public int Priority { get; set; } = 128;

    /// <summary>Holds the sound at its place.</summary>
    public bool Paused { get; set; }

    /// <summary>Plays whenever it is turned on.</summary>
    public bool PlayOnStart { get; set; }

    /// <summary>Seconds into the clip.</summary>
    public float Time
    {
        get => (float)(Voice?.Seconds ?? _time);
        set
        {
            _time = Math.Clamp(value, 0, Clip?.Length ?? 0);
            LoseVoice(keepTime: false);
        }
    }

    /// <summary>True from <see cref="Play"/> to the end of the clip, the wait of <see cref="PlayAfter"/> included.</summary>
    public bool Playing { get; private set; }

    internal Voice? Voice { get; private set; }

    /// <summary>The director moves it on.</summary>
    internal bool IsListed { get; set; }

    /// <summary>What the ears get of it; 0 while it waits.</summary>
    internal float Loudness { get; private set; }

    /// <summary>From the beginning.</summary>
    public void Play() => PlayAfter(0);

    public void PlayAfter(float seconds)
    {
        if (!IsOn || !Clip.Live())
        {
            Stop();
            return;
        }
        Time = 0;
        _wait = Math.Max(seconds, 0);
        _lastDistance = null;
        _begins = true;
        if (!Playing)
        {
            Playing = true;
            SoundDirector.Add(this);
        }
    }

    public void Stop()
    {
        LoseVoice(keepTime: false);
        Playing = false;
        _time = 0;
    }

    protected override void TurnedOn()
    {
        if (PlayOnStart)
        {
            Play();
        }
    }

    protected override void TurnedOff() => Stop();

    protected internal override void Copied()
    {
        Voice = null;
        Playing = IsListed = false;
        _time = 0;
    }

    /// <summary>Moves on by a frame and works out what is heard.</summary>
    /// <returns>False when it no longer plays.</returns>
    internal bool Advance(Node? listener, float seconds)
    {
        if (!Playing)
        {
            return false;
        }
        if (!Clip.Live() || Voice is { Ended: true } || Voice is not null && Voice.Clip != Clip)
        {
            Stop();
            return false;
        }
        if (_wait > 0)
        {
            _wait -= seconds;
            Loudness = 0;
            return true;
        }
        SoundPlace place = Place(listener, seconds);
        Loudness = Math.Max(place.Left, place.Right);
        if (Voice is not null)
        {
            Voice.Set(place, Loop);
            return true;
        }
        _time += _begins ? 0 : seconds * place.Pitch; // the first sound of a clip must be heard
        _begins = false;
        if (_time >= Clip.Length)
        {
            if (!Loop)
            {
                Stop();
                return false;
            }
            _time = Clip.Length > 0 ? _time % Clip.Length : 0;
        }
        return true;
    }

    internal bool WantsVoice => Playing && _wait <= 0;

    internal void TakeVoice(Node? listener)
    {
        Voice = Mixer.Start(Clip!, _time, Loop, Place(listener, 0));
    }

    internal void LoseVoice(bool keepTime = true)
    {
        if (Voice is { } voice)
        {
            _time = keepTime ? voice.Seconds : _time;
            voice.FadeOut();
            Voice = null;
        }
    }

    private SoundPlace Place(Node? listener, float seconds)
    {
        if (Paused)
        {
            return new(0, 0, 0, 1);
        }
        float volume = Mute ? 0 : Math.Clamp(Volume, 0, 1) * Math.Clamp(Group.Volume, 0, 1);
        float pitch = Math.Clamp(Pitch, 0.05f, Mixer.HighestPitch);
        if (Spatial <= 0 || listener is null)
        {
            return new(volume, volume, pitch, 1);
        }
        Vector3 way = Node.Position - listener.Position;
        float distance = way.Length();
        float far = RollOff == RollOff.Curve && RollOffCurve is { } curve
            ? Math.Clamp(curve.At(distance / Math.Max(MaxDistance, 1e-3f)), 0, 1)
            : 1 - Math.Clamp((distance - MinDistance) / Math.Max(MaxDistance - MinDistance, 1e-3f), 0, 1);
        // Never fully on one side: the other ear hears it too.
        float side = distance > 1e-3f ? 0.7f * Vector3.Dot(way / distance, listener.Right) : 0;
        float angle = (side + 1) * MathF.PI / 4;
        float spatial = Math.Min(Spatial, 1);
        if (Doppler > 0 && seconds > 0)
        {
            if (_lastDistance is { } last)
            {
                float away = (distance - last) / seconds * Doppler * spatial;
                pitch = Math.Min(pitch * Math.Clamp(SoundDirector.SpeedOfSound / Math.Max(SoundDirector.SpeedOfSound + away, 1), 0.5f, 2), Mixer.HighestPitch);
            }
            _lastDistance = distance;
        }
        float near = 1 + (far - 1) * spatial;
        return new(volume * near * (1 + (MathF.Sqrt(2) * MathF.Cos(angle) - 1) * spatial),
            volume * near * (1 + (MathF.Sqrt(2) * MathF.Sin(angle) - 1) * spatial), pitch, 1 - spatial);
    }
}
