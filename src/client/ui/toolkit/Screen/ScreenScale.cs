namespace yxMobile;

/// <summary>Fits something to the screen: once each time it is enabled, and when the screen changes.</summary>
public abstract class ScreenScale : Behaviour
{
    private bool m_started;

    protected ZQResolutionSettings? m_zqResoSettings => field = field.Live() ? field : ZQUITools.FindResolutionSettings();

    public void ScreenSizeChanged()
    {
        if (m_started)
        {
            Work();
        }
    }

    protected abstract void Work();

    protected override void Created()
    {
        Screen.Resized += ScreenSizeChanged;
        ZQResolutionSettings.m_changedScreenOrientation += ScreenSizeChanged; // the scales are new only then
    }

    [Spare]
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
}
