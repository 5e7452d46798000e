namespace yxMobile;

/// <summary>The virtual screen of the older interface: 800 x 480, or 480 x 800 on a screen that is higher than wide. Main thread.</summary>
public static partial class LayoutObject
{
    private const int cVirtualScreenPortraitWidth = 480;
    private const int cVirtualScreenPortraitHeight = 800;
    private const int cVirtualScreenLandscapeWidth = 1280;
    private const int cVirtualScreenLandscapeHeight = 720;

    /// <summary>Pixels.</summary>
    public static int m_DeviceScreenWidth = Screen.Width;
    public static int m_DeviceScreenHeight = Screen.Height;

    /// <summary>Before the first layout this is the size for which windows are drawn.</summary>
    public static int m_VirtualScreenWidth = cVirtualScreenLandscapeWidth;
    public static int m_VirtualScreenHeight = cVirtualScreenLandscapeHeight;

    /// <summary>Pixels per virtual unit on the side that has fewer of them.</summary>
    private static float m_ScreenScaleMin = 1;

    /// <summary>How much more the other side has; one of the two is 1.</summary>
    private static float m_ScreenScaleX = 1;
    private static float m_ScreenScaleY = 1;

    public static int ScreenWidth => m_DeviceScreenWidth;
    public static int ScreenHeight => m_DeviceScreenHeight;
    public static int VirtualScrWidth => m_VirtualScreenWidth;
    public static int VirtualScrHeight => m_VirtualScreenHeight;
    public static float ScreenScaleX => m_ScreenScaleX;

    /// <summary>Pixels per virtual unit.</summary>
    public static float AdjustBaseScale => m_ScreenScaleMin;
    public static float AdjustScaleX => m_ScreenScaleMin * ScreenScaleX;
    public static float AdjustScaleY => m_ScreenScaleMin * m_ScreenScaleY;

    [Spare]
    public static void setScreenScale(ScreenOrientation orientation) => setScreenScale(orientation, Screen.Width, Screen.Height);

    /// <param name="screenX">Pixels. A phone may tell them turned, so there only the longer and the shorter side count.</param>
    public static void setScreenScale(ScreenOrientation orientation, int screenX, int screenY)
    {
        bool portrait = orientation is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown;
        if (Device.IsPhone && screenX > screenY == portrait)
        {
            (screenX, screenY) = (screenY, screenX);
        }
        (m_DeviceScreenWidth, m_DeviceScreenHeight) = (screenX, screenY);
        (m_VirtualScreenWidth, m_VirtualScreenHeight) = portrait
            ? (cVirtualScreenPortraitWidth, cVirtualScreenPortraitHeight)
            : (cVirtualScreenPortraitHeight, cVirtualScreenPortraitWidth);
        float across = (float)m_DeviceScreenWidth / m_VirtualScreenWidth;
        float down = (float)m_DeviceScreenHeight / m_VirtualScreenHeight;
        m_ScreenScaleMin = Math.Min(across, down);
        (m_ScreenScaleX, m_ScreenScaleY) = (across / m_ScreenScaleMin, down / m_ScreenScaleMin);
    }
}
