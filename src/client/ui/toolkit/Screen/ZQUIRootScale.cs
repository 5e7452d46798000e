namespace yxMobile;

/// <summary>
/// On the root of an interface: its height in units, so that the width of the reference size always fits.
/// It works once each time it is enabled, and when the screen changes.
/// </summary>
public sealed class ZQUIRootScale : Behaviour
{
    public int portraitManualWidth = 480, portraitManualHeight = 800, landscapeManualWidth = 800, landscapeManualHeight = 480;

    private ZQResolutionSettings? m_zqResoSettings;
    private bool m_started;

    /// <summary>Pixels for each unit.</summary>
    public float ratio => Node.Get<UiRoot>() is { } root ? (float)Screen.Height / root.ActiveHeight : 1;

    public void CalcScale()
    {
        m_zqResoSettings = m_zqResoSettings.Live() ? m_zqResoSettings : ZQUITools.FindResolutionSettings();
        if (m_zqResoSettings is not null && Node.Get<UiRoot>() is { } root
            && Math.Min(Math.Min(portraitManualWidth, portraitManualHeight), Math.Min(landscapeManualWidth, landscapeManualHeight)) > 0)
        {
            (int width, int height) = m_zqResoSettings.IsPortrait ? (portraitManualWidth, portraitManualHeight) : (landscapeManualWidth, landscapeManualHeight);
            root.ReferenceHeight = HeightFor(width, height, m_zqResoSettings.NowScreenWidth, m_zqResoSettings.NowScreenHeight);
        }
    }

    /// <returns>The height of the root, more than usual on narrow screens.</returns>
    internal static int HeightFor(int width, int height, int screenWidth, int screenHeight)
    {
        float narrow = (float)((long)width * screenHeight) / Math.Max(1, (long)height * screenWidth);
        return narrow > 1 ? (int)(narrow * height) : height;
    }

    public void ScreenSizeChanged()
    {
        if (m_started)
        {
            Work();
        }
    }

    protected override void Created()
    {
        Screen.Resized += ScreenSizeChanged;
        ZQResolutionSettings.m_changedScreenOrientation += ScreenSizeChanged;
    }

    protected override void Started()
    {
        m_started = true;
        Work();
    }

    protected override void TurnedOn() => ScreenSizeChanged();

    protected override void Destroyed()
    {
        Screen.Resized -= ScreenSizeChanged;
        ZQResolutionSettings.m_changedScreenOrientation -= ScreenSizeChanged;
    }

    private void Work()
    {
        CalcScale();
        Enabled = false;
    }
}
