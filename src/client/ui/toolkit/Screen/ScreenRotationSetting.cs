namespace yxMobile;

/// <summary>What was last asked of the device: one orientation, or all of some.</summary>
public sealed class ScreenRotationSetting
{
    private static readonly ScreenOrientation[] s_portrait = [ScreenOrientation.Portrait, ScreenOrientation.PortraitUpsideDown];
    private static readonly ScreenOrientation[] s_landscape = [ScreenOrientation.LandscapeLeft, ScreenOrientation.LandscapeRight];

    private ScreenOrientation m_requestOrientation;
    private ScreenOrientation[] _allowed = s_landscape;

    public void CopyFrom(ScreenRotationSetting other) => (m_requestOrientation, _allowed) = (other.m_requestOrientation, other._allowed);

    public bool IsAutoRotate() => m_requestOrientation == ScreenOrientation.AutoRotation;

    public ScreenOrientation GetRequestOrientation() => m_requestOrientation;

    public void SetRequestOrientation(ZQResolutionSettings settings, ScreenOrientation o)
    {
        if (o != m_requestOrientation || o != settings.screenOrientation)
        {
            settings.screenOrientation = m_requestOrientation = o;
        }
    }

    public void AutoRotatePortrait(ZQResolutionSettings settings) => Allow(settings, s_portrait);

    public void AutoRotateLandscape(ZQResolutionSettings settings) => Allow(settings, s_landscape);

    public void AutoRotateAll(ZQResolutionSettings settings) => Allow(settings, [.. s_portrait, .. s_landscape]);

    public void AutoRotate(ZQResolutionSettings settings, ZQResolutionSettings.RotateOption option)
    {
        switch (option)
        {
            case ZQResolutionSettings.RotateOption.Portrait:
                AutoRotatePortrait(settings);
                break;
            case ZQResolutionSettings.RotateOption.Landscape:
                AutoRotateLandscape(settings);
                break;
            case ZQResolutionSettings.RotateOption.AutoRotate:
                AutoRotateAll(settings);
                break;
        }
    }

    private void Allow(ZQResolutionSettings settings, ScreenOrientation[] allowed)
    {
        bool isNew = !IsAutoRotate() || !_allowed.AsSpan().SequenceEqual(allowed);
        _allowed = allowed;
        if (Device.IsPhone && isNew)
        {
            m_requestOrientation = ScreenOrientation.AutoRotation;
            Screen.AllowOrientations(allowed);
        }
        else
        {
            SetRequestOrientation(settings, ScreenOrientation.AutoRotation);
        }
    }
}
