namespace yxMobile;

/// <summary>Scales its node with the screen. It works once each time it is enabled, and when the screen changes.</summary>
public sealed class ZQUISetScale : Behaviour
{
    public ZQResolutionSettings.ScaleType m_scaleType = ZQResolutionSettings.ScaleType.MAIN_SCALE;
    public float m_localScale = 1;

    private ZQResolutionSettings? m_zqResoSettings;
    private bool m_started;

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
        ZQResolutionSettings.m_changedScreenOrientation += ScreenSizeChanged; // the scales are new only then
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
        m_zqResoSettings = m_zqResoSettings.Live() ? m_zqResoSettings : ZQUITools.FindResolutionSettings();
        if (m_zqResoSettings is not null)
        {
            Node.LocalScale = new(m_zqResoSettings.GetScale(m_scaleType) * m_localScale);
            Enabled = false;
        }
    }
}
