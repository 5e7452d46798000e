namespace yxMobile;

/// <summary>Follows the screen when it turns, and lays out the virtual screen and the cameras for it. Main thread.</summary>
public static partial class ResolutionSetting
{
    private const int ciMainCameraFarClip = 6000;

    /// <summary>Frames in which the size may still follow a turn.</summary>
    private const int MostWaiting = 20;

    public static bool m_freezeRotate = true;

    /// <summary>Until the start is over.</summary>
    public static bool m_freezeRotateFirst = true;

    public static ScreenOrientation sNowOrientation = ScreenOrientation.LandscapeLeft;
    private static int m_rotatedWait;

    /// <summary>An iPhone may tell a turn before its orientation has changed.</summary>
    private static bool m_rotateChanged;
    private static bool s_hooked;

    public static bool freezeRotate
    {
        get => m_freezeRotate;
        set => m_freezeRotate = value;
    }

    public static bool freezeRotateFirst
    {
        get => m_freezeRotateFirst;
        set => m_freezeRotateFirst = value;
    }

    /// <summary>The screen stays on, and the settings of the screen ask here from now on.</summary>
    public static void RotateScreenSetting()
    {
        App.KeepAwake = true;
        if (s_hooked)
        {
            return;
        }
        s_hooked = true;
        ZQResolutionSettings.m_loadStartConfing += loadStartConfig;
        ZQResolutionSettings.m_checkRotateFreeze += checkRotateFreeze;
        ZQResolutionSettings.m_checkedOrientation += checkedOrientation;
        ZQResolutionSettings.m_changedScreenOrientation += changedScreenOrientation;
        sNowOrientation = ZQResolutionSettings.StartOrientation;
    }

    /// <summary>Every frame.</summary>
    /// <returns>True when everything must be laid out anew.</returns>
    public static bool RotateScreenCheck()
    {
        if (ZQUITools.FindResolutionSettings() is not { NowScreenWidth: > 0 } settings) // until they have measured the screen, they tell no orientation and a size of 0
        {
            return false;
        }
        ScreenOrientation now = settings.NowOrientation;
        (int width, int height) = (settings.NowScreenWidth, settings.NowScreenHeight);
        bool isTold = m_rotateChanged && Util.isIPhone();
        m_rotateChanged = false;
        if (now != sNowOrientation || isTold)
        {
            bool turned = IsPortrait(now) != IsPortrait(sNowOrientation);
            sNowOrientation = now;
            if (!turned)
            {
                return false;
            }
            bool followed = IsPortrait(now) == Screen.Width < Screen.Height;
            m_rotatedWait = followed ? 0 : MostWaiting;
            LayOut(followed ? now : ByShape(now, width, height), width, height);
            SetResolutionMode();
            return true;
        }
        if (m_rotatedWait > 0)
        {
            bool settled = IsPortrait(now) ? Screen.Height >= Screen.Width : Screen.Width >= Screen.Height;
            if (settled || --m_rotatedWait == 0)
            {
                m_rotatedWait = 0;
                LayOut(now, Screen.Width, Screen.Height);
            }
            else
            {
                LayOut(ByShape(now, width, height), width, height);
            }
            return true;
        }
        if (!Device.IsPhone && (width != LayoutObject.m_DeviceScreenWidth || height != LayoutObject.m_DeviceScreenHeight))
        {
            LayOut(now, width, height); // the player pulled at the window
            return true;
        }
        return false;
    }

    public static bool RotateONOFFCheck() => true;

    /// <summary>Once for each scene.</summary>
    public static void SetupCamera()
    {
        FrameTime.MaxDelta = 0.1f;
        MainCameraUtil.SetupCamera(ciMainCameraFarClip);
        SetResolutionMode();
        LayOut(sNowOrientation, Screen.Width, Screen.Height);
    }

    public static void SetResolutionMode(int ignored = 0) => MainCameraUtil.SetResolutionMode(sNowOrientation);

    [Spare]
    public static void OnRotatedScreen(ScreenOrientation orientation) => LayoutObject.setScreenScale(orientation);

    [Spare]
    public static void OnRotatedScreen(ScreenOrientation orientation, int width, int height) => LayoutObject.setScreenScale(orientation, width, height);

    [Spare]
    public static void OnRotatedScreenOnly(ScreenOrientation orientation, int width, int height) => LayoutObject.setScreenScale(orientation, width, height);

    /// <param name="mode">0 portrait, 1 landscape, 2 as the device is held. Any other changes nothing.</param>
    public static void SetScreenMode(int mode) => SetScreenMode(ZQUITools.FindResolutionSettings(), mode);

    public static void SetScreenMode(ZQResolutionSettings? settings, int mode)
    {
        if (settings is not null && mode is >= 0 and <= 2)
        {
            settings.rotateOption = (ZQResolutionSettings.RotateOption)mode;
        }
    }

    [Spare]
    public static void SyncScreenMode() => ZQUITools.FindResolutionSettings()?.SyncAutoRotationSetting();

    [Spare]
    public static string deviceOrientationName(int value) => value switch
    {
        0 => "Unknown",
        1 => "Portrait",
        2 => "PortraitUpsideDown",
        3 => "LandscapeLeft",
        4 => "LandscapeRight",
        5 => "FaceUp",
        6 => "FaceDown",
        _ => $"Unknown({value})",
    };

    [Spare]
    public static bool DebugChangeScreenOrientation(ScreenOrientation o)
    {
        ZQUITools.FindResolutionSettings()?.ChangeOrientation(o);
        return false;
    }

    /// <summary>Pages above the game follow the screen by themselves.</summary>
    public static void AdjustPopupBrowser()
    {
    }

    private static void loadStartConfig(ZQResolutionSettings settings)
    {
        if (Services.Find<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET) is { } options)
        {
            SetScreenMode(settings, options.getScreenSetting());
        }
    }

    private static bool checkRotateFreeze() => m_freezeRotate || m_freezeRotateFirst || Device.IsPhone && GameCenter.LeaderBoardStatus() is 1 or 2;

    private static void checkedOrientation(ScreenOrientation orientation) => AdjustPopupBrowser();

    private static void changedScreenOrientation() => m_rotateChanged = true;

    private static void LayOut(ScreenOrientation orientation, int width, int height)
    {
        LayoutObject.setScreenScale(orientation, width, height);
        RotateScaleSet();
    }

    private static bool IsPortrait(ScreenOrientation o) => o is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown;

    /// <summary>An Android phone tells its new orientation before its size is turned; until then the shape counts.</summary>
    private static ScreenOrientation ByShape(ScreenOrientation orientation, int width, int height) =>
        Device.Platform != Platform.Android ? orientation : width > height ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;
}
