namespace yxMobile;

/// <summary>
/// A video board in the world. The nearest one plays while the character is near; its sound fades with the distance and lowers the music. Main
/// thread.
/// </summary>
public sealed partial class SignagePlayerController : Behaviour
{
    /// <summary>Units behind the range in which a paused video is kept ready.</summary>
    private const float KeptBeyond = 300;

    /// <summary>In the order in which they came.</summary>
    private static readonly Dictionary<SignagePlayerController, PlayerInfo> ms_scenePlayerMap = [];

    private static long ms_updateFrameCount = -1;

    /// <summary>By this number the server's records find it. Set in the map.</summary>
    public int m_displayNo;

    // Units, and shares from 0 to 1
    private float m_range = 500, m_soundVolume = 1, m_soundDistance = 200, m_soundMaxDistance = 400, m_BGMMuteVolume = 1;

    private string m_defaultImageUrl = "", m_pcMovieUrl = "", m_spMovieUrl = "";
    private string m_adTypeStr = "", m_adBtnText = "", m_adUrl = "";
    private GameDataSet.AdUrlType m_adUrlType;

    /// <summary>In use at present.</summary>
    private string m_currentMovieUrl = "";

    private float m_currentVolume;

    /// <summary>The video in use cannot be played; asking again would start a decoder in every frame.</summary>
    private bool _failed;

    /// <summary>Its video plays over the whole screen.</summary>
    private bool m_fullscreen;

    private VideoPlayer m_video = null!;

    /// <summary>Another board plays over the whole screen.</summary>
    public bool isOtherFullscreen
    {
        get
        {
            foreach ((int board, SignageAudio audio) in m_SignageAudio) // in each frame, so without a closure
            {
                if (board != Id && audio.isFullscreen)
                {
                    return true;
                }
            }
            return false;
        }
    }

    private bool HasSound => Options.isEnableSignageVideoAudio();

    /// <summary>What the player has set, 0 to 1.</summary>
    private float OptionVolume => Options.getSignageVideoAudioVolume() / 100f;

    public static SignagePlayerController? GetPlayerController(int displayNo) =>
        ms_scenePlayerMap.Keys.FirstOrDefault(board => board.m_displayNo == displayNo);

    public static PlayerInfo? GetPlayerInfo(SignagePlayerController board) => ms_scenePlayerMap.GetValueOrDefault(board);

    /// <summary>For events: whatever window is open.</summary>
    public static void PlayFullscreen(int displayNo, string from) => GetPlayerController(displayNo)?.Fullscreen(from, checkGameMode: false);

    /// <param name="from">Who asks, for the log.</param>
    /// <param name="checkGameMode">Only while nothing else is open.</param>
    public void Fullscreen(string from, bool checkGameMode)
    {
        if (m_fullscreen || m_pcMovieUrl.Length == 0
            || checkGameMode && (Game.m_controlMode != GameDataSet.CTRLMODE_NORMAL || Game.isOpen_ExclusiveWindow()))
        {
            return;
        }
        Game.openFullscreenVideo(m_pcMovieUrl, mute: !HasSound, m_displayNo, m_adUrl, (int)m_adUrlType, m_adTypeStr, m_adBtnText,
            m_soundVolume * OptionVolume, LeaveFullscreen, from);
        StopVideo(fullscreen: true); // also one that only prepares: it would begin behind the other
        MuteBGM(fullscreen: true);
        m_fullscreen = true;
        Audio?.isFullscreen = true;
    }

    public void SetParams(GameDataSet.SignageVideoDataSet sv)
    {
        (m_range, m_soundDistance, m_soundMaxDistance) = (sv.m_range, sv.m_soundDistance, sv.m_soundMaxDistance);
        (m_soundVolume, m_BGMMuteVolume) = (sv.m_soundVolume / 100f, sv.m_BGMMuteVolume / 100f);
        (m_defaultImageUrl, m_pcMovieUrl, m_spMovieUrl) = (sv.m_defaultImageUrl, sv.m_pcMovieUrl, sv.m_spMovieUrl);
        (m_adTypeStr, m_adBtnText, m_adUrl, m_adUrlType) = (sv.m_adTypeStr, sv.m_adBtnText, sv.m_adUrl, sv.m_adUrlType);
    }

    /// <summary>Prepares first if need be.</summary>
    public void PlayVideo()
    {
        if (m_currentMovieUrl.Length > 0)
        {
            m_video.Play();
        }
    }

    public void PauseVideo() => m_video.Pause();

    /// <param name="fullscreen">The board's video goes on over the whole screen.</param>
    public void StopVideo(bool fullscreen)
    {
        ShowStill();
        m_video.Stop();
        UnmuteBGM(fullscreen);
    }

    protected override void Started()
    {
        ms_scenePlayerMap[this] = new();
        m_video = Node.GetOrAdd<VideoPlayer>();
        (m_video.Loop, m_video.WebOnly, m_video.Volume) = (true, true, m_currentVolume);
        m_video.Failed += (_, _) => _failed = true;
        m_SignageAudio.TryAdd(Id, new() { BGMmuteVolume = m_BGMMuteVolume });
        Node.Tag = SceneTags.VideoBoard;
        if (Node.Get<Collider>() is null)
        {
            Node.Add(new Collider { Kind = ColliderKind.Mesh, Mesh = Node.Get<MeshHolder>()?.Mesh });
        }
        if (Game.m_signageVideoList.GetValueOrDefault(m_displayNo) is { } known)
        {
            SetParams(known); // the records may come before the map
        }
    }

    protected override void Frame()
    {
        Audio?.BGMmuteVolume = m_BGMMuteVolume;
        CheckPointer();
        UpdateDistances();
        ProceedPicture();
        ChooseVideo();
        if (MainCameraBehaviour.Find() is null || GetPlayerInfo(this) is not { } info || m_fullscreen)
        {
            return;
        }
        SetVolume(info.m_distance);
        if (m_video.Playing)
        {
            if (isOtherFullscreen)
            {
                PauseVideo();
                Audio?.isPlaying = false;
                return;
            }
            if (!info.m_nearFlag)
            {
                PauseVideo();
            }
        }
        if (isOtherFullscreen && info.m_distance <= m_range)
        {
            return;
        }
        PlayInRange(info);
        LowerMusic(info.m_distance);
        ShowFilm();
    }

    protected override void Destroyed()
    {
        ms_stayPlayer = ms_stayPlayer == this ? null : ms_stayPlayer;
        ms_scenePlayerMap.Remove(this);
        bool lowersMusic = Audio is { isPlaying: true };
        m_SignageAudio.Remove(Id);
        if (lowersMusic)
        {
            FadeMusic(GetBGMmuteVolume()); // the next zone's music would stay low
        }
        _picture?.Dispose();
        Scene.Destroy(_still);
        RemoveUI();
    }

    /// <summary>Once a frame for all boards.</summary>
    private static void UpdateDistances()
    {
        if (ms_updateFrameCount == FrameTime.Count)
        {
            return;
        }
        ms_updateFrameCount = FrameTime.Count;
        Vector3 me = Game.m_myPos.m_value.Mirrored();
        PlayerInfo? nearest = null;
        foreach ((SignagePlayerController board, PlayerInfo info) in ms_scenePlayerMap)
        {
            info.m_nearFlag = false;
            info.m_distance = Vector3.Distance(board.Node.Position, me);
            nearest = nearest is null || info.m_distance < nearest.m_distance ? info : nearest;
        }
        nearest?.m_nearFlag = true;
    }

    private void LeaveFullscreen()
    {
        m_fullscreen = false;
        Audio?.isFullscreen = false;
        UnmuteBGM(fullscreen: false);
    }

    private void ChooseVideo()
    {
        string url = m_spMovieUrl.Length > 0 ? m_spMovieUrl : m_pcMovieUrl;
        if (url != m_currentMovieUrl)
        {
            (m_currentMovieUrl, _failed) = (url, false);
            StopVideo(fullscreen: false);
            m_video.Url = url;
        }
    }

    private void PlayInRange(PlayerInfo info)
    {
        if (info.m_distance <= m_range)
        {
            if (info.m_nearFlag && !m_video.Playing && !_failed)
            {
                PlayVideo();
            }
        }
        else if (m_video.Playing)
        {
            PauseVideo();
        }
        else if (m_video.IsPrepared && info.m_distance > m_soundMaxDistance && info.m_distance > m_range + KeptBeyond)
        {
            StopVideo(fullscreen: false);
        }
    }

    /// <summary>Where a board is, as the last frame measured it.</summary>
    public sealed class PlayerInfo
    {
        /// <summary>From the own character.</summary>
        public float m_distance = float.MaxValue;

        /// <summary>No other board is nearer.</summary>
        public bool m_nearFlag;
    }
}
