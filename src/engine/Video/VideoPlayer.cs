using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Plays a film into a texture. Events run on the main thread, in the frame after their cause. The game's own films play everywhere,
/// all others need ffmpeg on the player's machine.
/// </summary>
[SuppressMessage("Reliability", "CA1001", Justification = "Components are turned off, not disposed: that closes the film.")]
public sealed class VideoPlayer : Component
{
    private static readonly List<VideoPlayer> s_all = [];

    private FilmSource? _film;
    private VideoPictures? _pictures;
    private SoundSource? _sound;
    private CancellationTokenSource? _opening;
    private long _frame;
    private double _seconds;
    private bool _preparing, _playWhenReady, _tellsStart;

    static VideoPlayer() => FrameLoop.On(FrameStage.Clips, AdvanceAll);

    public event Action<VideoPlayer>? Prepared;
    public event Action<VideoPlayer>? Started;

    /// <summary>At the end of the film, also when it begins again, and after a failure.</summary>
    public event Action<VideoPlayer>? Ended;

    /// <summary>With the reason.</summary>
    public event Action<VideoPlayer, string>? Failed;

    /// <summary>A film fails when its server sends nothing for so long.</summary>
    public static TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>A web address or a file. Another one stops the film.</summary>
    public string Url
    {
        get;
        set
        {
            if (field != value)
            {
                Stop();
                field = value;
            }
        }
    } = "";

    /// <summary>For addresses that come from outside: they cannot name a file of this machine.</summary>
    public bool WebOnly { get; set; }

    public bool Loop { get; set; }
    public bool IsPrepared => _film is not null && !_preparing;
    public bool Playing { get; private set; }

    /// <summary>The picture that is shown. Setting it jumps; until the new picture is there the old one stays.</summary>
    public long Frame
    {
        get => _frame;
        set
        {
            if (_film is not null && value != _frame)
            {
                Begin(Math.Clamp(value, 0, Math.Max(FrameCount - 1, 0)));
            }
        }
    }

    public long FrameCount => _film?.Info.Frames ?? 0;
    public float FrameRate => _film?.Info.FrameRate ?? 0;

    /// <summary>Of the first sound track, 0 to 1.</summary>
    public float Volume { get; set; } = 1;
    public bool Mute { get; set; }

    /// <summary>What the film shows now; null before it is prepared.</summary>
    public Texture? Output { get; private set; }

    /// <summary>Opens the film and shows its first picture.</summary>
    public void Prepare()
    {
        if (_preparing || IsPrepared)
        {
            return;
        }
        _preparing = true;
        CancellationToken end = (_opening = new()).Token;
        (string url, bool webOnly) = (Url, WebOnly);
        Task.Run(() =>
        {
            (FilmSource? film, string reason) = FilmSource.Open(url, webOnly, end);
            MainThread.Post(() => Open(film, reason, end));
        });
    }

    /// <summary>Prepares first if need be.</summary>
    public void Play()
    {
        if (!IsPrepared)
        {
            _playWhenReady = true;
            Prepare();
        }
        else if (!Playing)
        {
            Playing = _tellsStart = true;
            if (_pictures is { Ended: true })
            {
                Begin(0);
            }
        }
    }

    public void Pause() => Playing = _playWhenReady = false;

    /// <summary>Lets go of the film. It must be prepared again.</summary>
    public void Stop()
    {
        _opening?.Cancel();
        Playing = _playWhenReady = _preparing = false;
        _film = null;
        _pictures?.Dispose();
        _pictures = null;
        if (_sound.Live())
        {
            _sound.Stop();
            Scene.Destroy(_sound.Clip);
            Scene.Destroy(_sound);
        }
        _sound = null;
        Scene.Destroy(Output);
        Output = null;
    }

    protected override void TurnedOn() => s_all.Add(this);

    protected override void TurnedOff()
    {
        s_all.Remove(this);
        Stop();
    }

    protected internal override void Copied()
    {
        (_film, _pictures, _sound, _opening, Output, Playing, _preparing) = (null, null, null, null, null, false, false);
        (Prepared, Started, Ended, Failed) = (null, null, null, null);
    }

    private static void AdvanceAll()
    {
        for (int i = 0; i < s_all.Count; i++) // handlers may turn players off
        {
            Guard.Run(s_all[i], nameof(VideoPlayer), static player => player.Advance());
        }
    }

    private void Open(FilmSource? film, string reason, CancellationToken end)
    {
        if (end.IsCancellationRequested)
        {
            return;
        }
        if (film is null)
        {
            Log.Info($"A film is skipped: {reason}.");
            Stop();
            Failed?.Invoke(this, reason);
            Ended?.Invoke(this);
            return;
        }
        _film = film;
        Output = new Texture(film.Info.Width, film.Info.Height);
        if (film.Info.HasSound)
        {
            _sound = Node.Add(new SoundSource
            {
                Clip = SoundClip.Stream("film", 2, Mixer.Rate, Math.Max((long)(film.Info.Seconds * Mixer.Rate), Mixer.Rate), () => new VideoSamples(film)),
                Group = SoundGroup.Films,
                Priority = 0,
            });
        }
        Begin(0);
    }

    /// <summary>Decodes from this picture on.</summary>
    private void Begin(long frame)
    {
        _pictures?.Dispose();
        _pictures = new VideoPictures(_film!, frame);
        _seconds = frame / (double)FrameRate;
        if (_sound is not null)
        {
            _sound.Paused = true;
            _sound.Play();
            _sound.Time = (float)_seconds;
        }
    }

    private void Advance()
    {
        if (_film is null || _pictures is null)
        {
            return;
        }
        if (_preparing && (_pictures.HasAny || _pictures.Ended))
        {
            _preparing = false;
            Prepared?.Invoke(this);
            if (_playWhenReady)
            {
                _playWhenReady = false;
                Play();
            }
        }
        bool waits = _pictures is { HasAny: false, Ended: false };
        if (Playing && !waits)
        {
            MoveOn();
        }
        if (_sound is not null)
        {
            (_sound.Paused, _sound.Volume, _sound.Mute) = (!Playing || waits, Volume, Mute);
        }
        Show();
        if (Playing && _pictures is { Ended: true })
        {
            End();
        }
    }

    /// <summary>Sound and picture run on two clocks; the picture follows the sound gently.</summary>
    private void MoveOn()
    {
        if (_tellsStart)
        {
            _tellsStart = false;
            Started?.Invoke(this);
        }
        _seconds += FrameTime.RealDelta;
        if (_sound is { Voice: not null } && Math.Abs(_sound.Time - _seconds) < 1)
        {
            _seconds += (_sound.Time - _seconds) * 0.1;
        }
    }

    private void Show()
    {
        if (_pictures?.Take((long)(_seconds * FrameRate)) is { } picture)
        {
            Output?.Write(0, 0, Output.Width, Output.Height, picture);
            _frame = _pictures.Next - 1;
            VideoPictures.GiveBack(picture);
        }
    }

    private void End()
    {
        if (Loop)
        {
            Begin(0);
        }
        else
        {
            Playing = false;
        }
        Ended?.Invoke(this);
    }
}
