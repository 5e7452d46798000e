namespace yxMobile;

/// <summary>
/// The sound engine of the game: two voices for music, which take turns, and eight channels of sound effects. One for the whole program.
/// Times are seconds of game time, volumes go from 0 to 1. Main thread.
/// </summary>
public sealed partial class SoundManager : Behaviour
{
    private const int BgmPriority = 50;

    // Music steps back quickly for a jingle, and comes back softly.
    private const float Ducked = 0.2f, DuckTime = 0.1f, ReturnTime = 0.5f;

    private static SoundManager? s_instance;

    public SoundGroup m_bgmGroup = SoundGroup.Music;
    public SoundGroup m_seGroup = SoundGroup.Effects;

    public SoundGroup m_jingleGroup = SoundGroup.Jingles;

    /// <summary>How effects fade with the distance; null for the usual way.</summary>
    public SoundSource? m_custom3DSoundSettings;

    /// <summary>Hold the sources; null to have them made.</summary>
    public Node? m_bgmRoot, m_seRoot;

    private bool m_nowBgmDucking;

    /// <summary>Made at the first call.</summary>
    public static SoundManager Instance
    {
        get
        {
            if (!s_instance.Live())
            {
                new Node(nameof(SoundManager)).Add<SoundManager>();
            }
            return s_instance!;
        }
    }

    public static SoundManager GetInstance() => Instance;

    /// <summary>Before a change of the scene. The engine lives on and so does what plays; it is only made if it was not there.</summary>
    public static void ClearInstance() => _ = Instance;

    protected override void Created()
    {
        if (s_instance.Live())
        {
            Scene.Destroy(Node);
            return;
        }
        s_instance = this;
        Scene.Keep(Node);
        CreateAudioSource();
        (m_SoundList, m_nameSoundList) = SoundListElement.ReadAll();
    }

    protected override void Frame()
    {
        bool ducks = false;
        foreach (ChannelInfo channel in m_chInfo)
        {
            channel.Run();
            ducks |= channel.IsDucking;
        }
        if (m_nowBgmDucking != ducks)
        {
            m_nowBgmDucking = ducks;
            SetBgmDuckVolume(ducks ? Ducked : 1, ducks ? DuckTime : ReturnTime);
        }
        foreach (SoundElement voice in cBgm)
        {
            voice.Run();
        }
        if (nNowPlayingBgmNo >= 0 && !cBgm[0].IsPlaying)
        {
            nNowPlayingBgmNo = NoBgm;
        }
    }

    private void CreateAudioSource()
    {
        m_bgmRoot ??= new Node("BGM", Node);
        cBgm = [MakeBgm(0), MakeBgm(1)];
        m_seRoot ??= new Node("SE", Node);
        m_chInfo = new ChannelInfo[ms_channleSeNumTbl.Length];
        for (int c = 0; c < m_chInfo.Length; c++)
        {
            var root = new Node($"CH_{c}", m_seRoot);
            var voices = new SoundElement[ms_channleSeNumTbl[c]];
            for (int j = 0; j < voices.Length; j++)
            {
                voices[j] = new(MakeSe(new($"CH_{c}_{j}", root), c), 1, 1, 1);
            }
            m_chInfo[c] = new(voices, duckSend: c == JingleChannel);
        }
    }

    private SoundElement MakeBgm(int number) =>
        new(new Node($"BGM_{number}", m_bgmRoot).Add(new SoundSource { Group = m_bgmGroup, Volume = 0, Priority = BgmPriority }), 0, 1, 1);

    private SoundSource MakeSe(Node node, int channel)
    {
        SoundSource? way = m_custom3DSoundSettings;
        return node.Add(new SoundSource
        {
            Group = channel == JingleChannel ? m_jingleGroup : m_seGroup,
            Priority = channel switch { 1 => 140, 3 => 160, _ => 128 },
            Volume = 0,
            RollOff = way?.RollOff ?? RollOff.Linear,
            MaxDistance = way?.MaxDistance ?? 1000,
            RollOffCurve = way?.RollOffCurve,
            Doppler = way?.Doppler ?? 0,
        });
    }
}
