/*
 * Runs the opening movie as a small state machine. play only requests it; proceed, called once a
 * frame, then calls Begin, waits out the fade-in and calls StartVideo. The film's end, its failure
 * and a skip all meet in doEndProc, which removes the nodes, starts the music again and sets
 * Ended. cleanup returns to Idle, ready for another play.
 */
namespace yxMobile;

/// <summary>The opening movie, which a character sees on its first way into the world. Main thread.</summary>
public sealed partial class COpening3 : IOpenning
{
    private const int Idle = -1, Requested = 0, Playing = 1, Ended = 2;
    private const int FadeIn = 0, Video = 1, FadeOut = 3;
    /// <summary>
    /// From 0 to 1 takes 1 / 2 = 0.5 seconds; Begin hands the same 0.5 to SetBgmVolume.
    /// </summary>
    private const float FadeSpeed = 2; // a second
    private const int Presenter = 0, MusicAfterwards = 1;
    private const string VideoTemplate = "prefabs/Video/VideoManager";

    /// <summary>Seconds.</summary>
    public static float MOVIE_TIME_RESET = 112, MOVIE_TIME = 112;

    /// <summary>The folder of the opening film, and the film.</summary>
    public static string OPENNING_MOVIE_BASE_PATH = CacheLib.pathWithoutSeparatorMovie;
    /// <summary>
    /// Must stand below the folder: static fields are initialised in the order of the text, and the
    /// folder would still be null above it.
    /// </summary>
    public static string OPENNING_MOVIE_PATH = OPENNING_MOVIE_BASE_PATH + "/MV000001.mp4";

    private int m_state = Idle;

    /// <summary>The step while the movie plays: fading in, the film, fading out.</summary>
    private int m_subMode;

    /// <summary>
    /// Times the wait before the film, from 0 to 1.
    /// </summary>
    private float m_alpha;

    /// <summary>Of the last step, in milliseconds of the client's clock.</summary>
    private long m_mainCounter;

    /// <summary>
    /// Seconds the film has really played, for GetMovieSecLeft.
    /// </summary>
    private float m_movieTime;
    private Node? m_videoObj;
    private VideoPlayer? m_videoPlayer;
    private bool m_skipOpening;
    private readonly MultiKeyInput m_multiKeyInput = new();

    /// <summary>
    /// Clearing m_dataLoaded makes the next loadCharacterIds read the options again; clearing
    /// m_isModify means that changes not yet saved are no longer written.
    /// </summary>
    public void initialize()
    {
        (m_isModify, m_dataLoaded) = (false, false);
        cleanup();
    }

    public void cleanup() => (m_state, m_skipOpening) = (Idle, false);

    public void play() => m_state = Requested;

    public void proceed()
    {
        // Idle and Ended match no case, so calls before play and after the end do nothing.
        switch (m_state, m_subMode)
        {
            case (Requested, _):
                Begin();
                break;
            case (Playing, FadeIn):
                // At 60 frames a second each frame adds about 0.033, so the film starts after some
                // 30 frames.
                m_alpha += FadeSpeed * FrameTime.Delta;
                if (m_alpha >= 1)
                {
                    m_alpha = 0;
                    StartVideo();
                }
                break;
            case (Playing, Video):
                m_mainCounter = JavaSystem.currentTimeMillisStatic();
                // Counts only while the player runs, so time spent preparing the film does not
                // shorten what GetMovieSecLeft reports.
                m_movieTime += m_videoPlayer is { Playing: true } ? FrameTime.Delta : 0;
                FollowSkipButton();
                break;
        }
    }

    /// <summary>
    /// Can be reached from a click, a key or the player's own events. The state is Ended before the
    /// music starts, so isPlaying is already false by then.
    /// </summary>
    public void doEndProc()
    {
        Scene.Destroy(m_skipButton);
        m_skipButton = null;
        m_mainCounter = JavaSystem.currentTimeMillisStatic();
        (m_state, m_subMode) = (Ended, FadeOut);
        Scene.Destroy(m_videoObj);
        (m_videoObj, m_videoPlayer) = (null, null);
        Music.play(MusicAfterwards, Presenter, -1, -1, 0);
        GameDataSet.sendAdjustEvent(GameDataSet.ADJUST_EVENT_MOVIE_FINISH);
    }

    /// <summary>
    /// True from play on, even before the next proceed has begun the movie.
    /// </summary>
    public bool isPlaying() => m_state is Requested or Playing;

    public bool isPlayed() => m_state == Ended;

    /// <summary>
    /// Stays true after doEndProc until the next Begin, since cleanup leaves the step as it is.
    /// </summary>
    public bool isFadeOuting() => m_subMode == FadeOut;

    [Spare]
    public bool isSkip() => m_state == Playing && m_subMode == 2 && JavaSystem.currentTimeMillisStatic() - m_mainCounter > 2999;

    [Spare]
    public bool isUserSkipEnable() => m_state <= Playing && m_subMode is 1 or 2;

    public bool isSkipOpening() => m_skipOpening;

    /// <summary>
    /// With a length of 112 and 12 seconds played, 100 are left; outside Playing it is 0.
    /// </summary>
    public float GetMovieSecLeft() => m_state == Playing ? MOVIE_TIME - m_movieTime : 0;

    public bool isEnableMovie() => true;

    public void draw(Graphics g)
    {
    }

    public void registerRecvMessage(RecvMessage rm)
    {
    }

    public void checkUserSkipOpening_Soft1OrSelect(MultiKeyInput key)
    {
    }

    public void rotateSetting()
    {
    }

    private void Begin()
    {
        (m_subMode, m_state, m_mainCounter, m_alpha) = (FadeIn, Playing, JavaSystem.currentTimeMillisStatic(), 0);
        // Without a setting, the path and the last known length stay in use.
        if (Game.getMovieSetting(GameDataSet.MovieType.OPENING) is { } setting)
        {
            // A path that is already set wins over the setting's m_resourceId.
            if (OPENNING_MOVIE_PATH.Length == 0)
            {
                OPENNING_MOVIE_PATH = $"{OPENNING_MOVIE_BASE_PATH}/{setting.m_resourceId}.mp4";
            }
            MOVIE_TIME_RESET = setting.m_playSec;
        }
        MOVIE_TIME = MOVIE_TIME_RESET;
        SoundManager.Instance.SetBgmVolume(0, 1 / FadeSpeed);
        MakeSkipButton();
    }

    private void StartVideo()
    {
        // Comes after the fade-in, during which Begin has the volume brought down; doEndProc
        // starts music for the same Presenter again.
        Music.stop(Presenter);
        m_subMode = Video;
        m_movieTime = 0;
        // Removes a player left from an earlier run before its field is overwritten.
        Scene.Destroy(m_videoObj);
        m_videoObj = ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(false), ZQResources.Load<Template>(VideoTemplate), relayDepth: false);
        m_videoPlayer = m_videoObj?.GetBelow<VideoPlayer>(true);
        if (m_videoPlayer is not { } player)
        {
            return;
        }
        player.Url = OPENNING_MOVIE_PATH;
        player.Mute = !Options.isEnableBgm();
        // The option counts in hundredths: 80 becomes 0.8.
        player.Volume = player.Mute ? 0 : Options.getBgmVolume() / 100f;
        // The handlers are attached before Play or Prepare, so that an early start or failure is
        // not missed.
        player.Started += static _ => Log.Info("video start");
        player.Ended += _ =>
        {
            Log.Info("video end");
            doEndProc();
        };
        player.Failed += (_, reason) =>
        {
            Log.Warning($"The opening movie cannot be shown: {reason}");
            doEndProc(); // the player goes on without it
        };
        if (player.Url.Length == 0)
        {
            return;
        }
        if (player.IsPrepared)
        {
            player.Play();
            return;
        }
        void Prepared(VideoPlayer p)
        {
            // Takes itself off first, so that a later Prepared event does not start the film
            // again.
            p.Prepared -= Prepared;
            p.Play();
        }
        // Attached before Prepare, in case the event is raised during that call.
        player.Prepared += Prepared;
        player.Prepare();
    }
}
