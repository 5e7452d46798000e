namespace yxMobile;

/// <summary>How fine the screen is, against the one for which gestures were made. Read once.</summary>
public static partial class LayoutObject
{
    private const float SameDpi = 0.0001f;

    private static float m_screenDpi = -1;
    private static float m_screenDpiOrg = 235.3703f;
    private static float m_screenDpiRate = -1;

    public static float ScreenDpi
    {
        get
        {
            if (m_screenDpi < 0)
            {
                m_screenDpi = Screen.Dpi == 0 ? m_screenDpiOrg : Screen.Dpi;
                m_screenDpiOrg = Math.Abs(m_screenDpi - m_screenDpiOrg) < SameDpi ? m_screenDpi : m_screenDpiOrg;
            }
            return m_screenDpi;
        }
    }

    /// <summary>Exactly 1 when the screen does not tell.</summary>
    public static float ScreenDpiRate
    {
        get
        {
            if (m_screenDpiRate < 0)
            {
                float dpi = ScreenDpi;
                m_screenDpiRate = dpi == 0 || dpi == m_screenDpiOrg ? 1 : dpi / m_screenDpiOrg;
                Log.Info($"ScreenDpiRate: {m_screenDpiRate} dpi: {dpi} org: {m_screenDpiOrg}");
            }
            return m_screenDpiRate;
        }
    }
}
