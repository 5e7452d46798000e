using debugTools;
using Timer = debugTools.Timer;

namespace yxMobile;

/// <summary>
/// The one component of the game scene that drives the game. It brings the client up across several frames, then passes every frame on.
/// Main thread.
/// </summary>
public sealed partial class GameLoop : Behaviour
{
    public const string SceneName = "Game";
    public const string ObjectName = "GameLoop";

    /// <summary>Static, because they outlive the scene: a new scene goes on with them until the game restarts.</summary>
    private static Launcher? m_launcher;
    private static PhoneInfo? m_phoneInfo;

    /// <summary><see cref="GameMain"/> is initialised.</summary>
    private static bool m_bInit;

    /// <summary>The interface listens to the mouse as long as one is connected.</summary>
    public static bool m_autoMouseConnectCheck;

    /// <summary>Whether it listens to the mouse while <see cref="m_autoMouseConnectCheck"/> is off.</summary>
    public static bool m_manualUICameraUseMouse = true;

    /// <summary>Lies behind the start screens of a first start.</summary>
    public Node? m_startBackground;

    /// <summary>A pointer of the game's own; the system's one hides then.</summary>
    public Node? m_mouseCursor;

    /// <summary>Shows touches and the knob of the floating pad.</summary>
    public TouchEffectController? m_touchEffect;

    private bool m_isFocus = true;
    private EventCamera? m_uiRootCamera;

    public enum LANGUAGE
    {
        ENGLISH = 0, JAPANESE = 1, TAIWAN = 2, KOREAN = 3, CHINESE = 4, None = -1
    }

    public enum Log
    {
        ALL = 0, DEBUG = 1, INFO = 2, WARN = 3, ERROR = 4, NONE = 255
    }

    /// <summary>Bits that choose whose lines are logged.</summary>
    [Flags]
    public enum LogUser
    {
        USER_NONE = 0, NORMAL = 1, USER_ALL = -1
    }

    /// <summary>The game runs: every frame reaches it.</summary>
    public bool m_started { get; private set; }

    public static PhoneInfo? getPhoneInfo() => m_phoneInfo;

    protected override void Created()
    {
        Engine.Log.Debug($"System language: {Device.Language}");
        _ = OrvMainThreadDispatcher.Instance;
        if (Device.IsPhone)
        {
            App.FullScreen = false; // on a desktop this is the player's own choice
        }
        App.FocusChanged += OnFocus;
        App.PauseChanged += OnPause;
        App.Quitting += OnQuit;
    }

    protected override void Started() => Run(Start());

    protected override void Destroyed()
    {
        App.FocusChanged -= OnFocus;
        App.PauseChanged -= OnPause;
        App.Quitting -= OnQuit;
        App.DeepLink -= OnDeeplinkActivated;
    }

    protected override void Frame()
    {
        UpdateMouseUse();
        if (!m_started)
        {
            return;
        }
        try
        {
            if (m_bInit && m_launcher is { } launcher)
            {
                Drive(launcher);
            }
        }
        finally
        {
            MemReport.reset();
            Mem.Recycle(); // also when each frame fails: else its lists pile up
        }
    }

    private void Drive(Launcher launcher)
    {
        const string drawing = "Launcher.draw()";
        Timer? timer = Util.DEBUG_MENU ? Timer.Global : null;
        timer?.Start();
        launcher.postProcessEvent();
        if (!m_isFocus)
        {
            InputPoller.DisableTouchOnce();
        }
        launcher.processEvent();
        launcher.run();
        timer?.Start(drawing);
        launcher.draw();
        timer?.Stop(drawing);
        timer?.Stop();
    }

    /// <summary>The interface listens to a mouse when there is one, or when it was told to.</summary>
    private void UpdateMouseUse()
    {
        if (!m_uiRootCamera.Live())
        {
            m_uiRootCamera = ZQUITools.FindUIRoot(false)?.GetBelow<EventCamera>();
        }
        bool wanted = m_autoMouseConnectCheck ? InputPoller.IsMouseConnected : m_manualUICameraUseMouse;
        if (m_uiRootCamera.Live() && m_uiRootCamera.UseMouse != wanted)
        {
            m_uiRootCamera.UseMouse = wanted;
            if (!wanted)
            {
                EventCamera.Hovered = null;
            }
        }
    }
}
