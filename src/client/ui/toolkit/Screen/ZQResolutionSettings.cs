namespace yxMobile;

/// <summary>
/// Follows the screen: for which orientation and size everything is laid out, and how large. It also keeps the picture from turning
/// against the player's choice.
/// </summary>
public sealed partial class ZQResolutionSettings : Behaviour
{
    /// <summary>Reference values for the scales.</summary>
    public readonly Config m_config = new();

    private float m_mainScale = 1;
    private int m_virtualScreenWidth, m_virtualScreenHeight;

    /// <summary>For which everything is laid out.</summary>
    private ScreenRecord m_nowScreen;

    /// <summary>What was seen last, to notice changes.</summary>
    private ScreenRecord m_checkScreen;

    // Desktops have no orientation of their own.
    private ScreenOrientation m_screenOrientation = ScreenOrientation.LandscapeLeft;
    private ScreenOrientation m_deviceOrientation = ScreenOrientation.LandscapeLeft;

    public static ScreenOrientation StartOrientation => ScreenOrientation.LandscapeLeft;

    public float MainScale => m_mainScale;

    /// <summary>How much the screen is larger than the reference size.</summary>
    public float m_resoScale { get; private set; } = 1;

    public float ResoScale => m_resoScale;

    public ScreenOrientation NowOrientation => m_nowScreen.Orientation;

    /// <summary>Pixels.</summary>
    public int NowScreenWidth => m_nowScreen.Width;

    public int NowScreenHeight => m_nowScreen.Height;

    public int NowVirtualScreenWidth => m_virtualScreenWidth;

    public int NowVirtualScreenHeight => m_virtualScreenHeight;

    /// <summary>Windows are laid out for landscape only, however the screen is held.</summary>
    public bool IsPortrait => false;

    public ScreenOrientation screenOrientation
    {
        get => Device.IsPhone ? Screen.Orientation : m_screenOrientation;
        set
        {
            if (!Device.IsPhone)
            {
                m_screenOrientation = value == ScreenOrientation.AutoRotation ? OfShape() : value;
            }
            else if (value != ScreenOrientation.AutoRotation) // which ones are allowed then is told by the rotation setting
            {
                Screen.AllowOrientations(value);
            }
        }
    }

    public float GetScale(ScaleType type) => type switch
    {
        ScaleType.RESO_SCALE => ResoScale,
        ScaleType.MAIN_SCALE => m_mainScale,
        _ => 1,
    };

    public ScreenOrientation getDeviceOrientation() => Device.IsPhone ? Screen.Orientation : OfShape();

    private static ScreenOrientation OfShape() => Screen.Width > Screen.Height ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;

    private static bool IsPortraitOrientation(ScreenOrientation o) => o is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown;

    private static bool IsLandscapeOrientation(ScreenOrientation o) => o is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight;

    /// <summary>Lays everything out anew.</summary>
    private void OnChangedOrientaion(ScreenOrientation orientation, int width, int height)
    {
        m_nowScreen = new(orientation, width, height);
        SetScales(orientation, width, height);
        m_changedScreenOrientation?.Invoke();
    }

    private void SetScales(ScreenOrientation orientation, int width, int height)
    {
        if (IsPortraitOrientation(orientation))
        {
            m_virtualScreenWidth = m_config.m_portaiteResoWidth;
            m_virtualScreenHeight = m_config.m_portaiteResoHeight;
            m_mainScale = m_config.m_portraitMainScale;
        }
        else if (IsLandscapeOrientation(orientation))
        {
            m_virtualScreenWidth = m_config.m_landscapeResoWidth;
            m_virtualScreenHeight = m_config.m_landscapeResoHeight;
            m_mainScale = m_config.m_landscapeMainScale;
        }
        else
        {
            return;
        }
        m_resoScale = Math.Min((float)width / NowVirtualScreenWidth, (float)height / m_virtualScreenHeight);
    }

    public enum ScaleType
    {
        LOCAL, MAIN_SCALE, RESO_SCALE
    }

    public sealed class Config
    {
        public float m_portraitMainScale = 1;
        public float m_landscapeMainScale = 0.85f;
        public int m_portaiteResoWidth = 480;
        public int m_portaiteResoHeight = 800;
        public int m_landscapeResoWidth = 800;
        public int m_landscapeResoHeight = 480;
    }

    private record struct ScreenRecord(ScreenOrientation Orientation, int Width, int Height)
    {
        public void SetFromScreen(ZQResolutionSettings settings) => this = new(settings.screenOrientation, Screen.Width, Screen.Height);

        public readonly bool IsChangedOrientation(ScreenOrientation o) => o != Orientation;

        public readonly bool IsChangedSize() => Width != Screen.Width || Height != Screen.Height;
    }
}
