/*
 * Brings the game up as a routine that Started runs across several frames. Launcher.IsFirst picks
 * the path: a first start makes the phone info and waits for the launcher, while a later scene
 * goes through TakeOver and keeps the static phone info. Both paths meet at the locale resources.
 * m_started is set last, because Frame drives nothing before it.
 */
using System.Collections;
using System.Globalization;

namespace yxMobile;

public sealed partial class GameLoop
{
    private const int TargetRate = 30;

    /// <summary>A first start, or one after a restart, makes the whole game. Otherwise only the scene is new.</summary>
    private IEnumerator Start()
    {
        UpdateMouseUse();
        SceneLook.Fog = false;
        yield return CacheLib.isInitialized ? CacheLib.reInitialize() : CacheLib.initialize();

        m_isFocus = App.HasFocus;
        if (m_mouseCursor.Live())
        {
            App.CursorVisible = false;
        }
        InputPoller.disableStickLArrowKey = true;
        InputPoller.RegisterToolkitCameraEvent();
        m_launcher = Launcher.getInstance();
        // The event outlives the scene; Destroyed unsubscribes, else each new scene would make a
        // link run the handler once more.
        App.DeepLink += OnDeeplinkActivated;
        GameMain.firstInitialize();
        SetUpScreen();
        // The short circuit boots the config only on a first start; later the result is simply
        // true.
        bool configured = !Launcher.IsFirst() || AppInfo.bootAppConfig();
        if (AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_CONNECT_REAL)
        {
            ZQResources.logEnable = DownloadResourceInfo.logEnable = false;
        }
        if (Launcher.IsFirst())
        {
            GameDataSet.m_nullGWDocomoId = "0" + (Util.DEBUG_TEST_SERVER_UID + Util.DEBUG_EMU_UID).ToString(CultureInfo.InvariantCulture);
            Util.endSceneChange();
            m_phoneInfo = new();
            // A config that failed to boot clears the flag, and start() below is skipped.
            m_phoneInfo.m_jniUseFlag &= configured;
            if (m_phoneInfo.m_jniUseFlag)
            {
                m_phoneInfo.start();
            }
            m_launcher.m_phoneInfo = m_phoneInfo;
            yield return m_launcher.started(0);

            // Waits for started(0) to end. From now on a new scene takes the other branch, until
            // Reboot calls SetFirst again.
            Launcher.ClearFirst();
            m_bInit = true;
        }
        else
        {
            TakeOver();
        }
        ChangeLocaleResource();
        FirstAssets.LetGo();
        FrameTime.TargetRate = TargetRate;
        m_started = true;
    }

    private static void SetUpScreen()
    {
        ResolutionSetting.RotateScreenSetting();
        ResolutionSetting.freezeRotateFirst = false;
        // With setting 1, freezeRotate keeps the value it has.
        if (Options.getScreenSetting() != 1)
        {
            ResolutionSetting.freezeRotate = false;
        }
        ResolutionSetting.RotateScreenCheck();
    }

    /// <summary>The game goes on in a new scene.</summary>
    private void TakeOver()
    {
        if (m_startBackground is { Active: true })
        {
            m_startBackground.Active = false;
        }
        Util.endSceneChange();
        Launcher.SetupCamera();
        SoundManager.ClearInstance();
        if (m_phoneInfo is not null)
        {
            Game.setPhoneInfo(m_phoneInfo);
        }
        Options.applySound();
        Sounds.LoadAudioClip();
        GameMain.getInstance().resetFrameTime();
        Game.updateLastKeyTouch();
    }
}
