/*
 * Remembers a requested orientation and four permissions, and passes them on only when something
 * changes. The orientation goes to the ZQResolutionSettings that the caller hands in, the
 * permissions go straight to the Screen as one list. Both paths end in TellPermissions, which
 * sends only on a phone and only while auto-rotation is requested. Under a forced orientation the
 * permissions are therefore just stored, and go out with the next change to auto-rotation.
 */
namespace yxMobile;

/// <summary>What was last asked of the device: one orientation, or all of some.</summary>
public sealed class ScreenRotationSetting
{
    private ScreenOrientation m_requestOrientation;
    private bool m_autorotateToPortrait, m_autorotateToPortraitUpsideDown, m_autorotateToLandscapeRight = true, m_autorotateToLandscapeLeft = true;

    /// <summary>
    /// Changes only what is remembered: neither the settings nor the device hear of it. Later
    /// setters compare with the copied values, so asking for an equal permission again sends
    /// nothing.
    /// </summary>
    public void CopyFrom(ScreenRotationSetting other)
    {
        m_requestOrientation = other.m_requestOrientation;
        (m_autorotateToPortrait, m_autorotateToPortraitUpsideDown) = (other.m_autorotateToPortrait, other.m_autorotateToPortraitUpsideDown);
        m_autorotateToLandscapeRight = other.m_autorotateToLandscapeRight;
        m_autorotateToLandscapeLeft = other.m_autorotateToLandscapeLeft;
    }

    public bool IsAutoRotate() => m_requestOrientation == ScreenOrientation.AutoRotation;

    public void SetRequestOrientation(ZQResolutionSettings settings, ScreenOrientation o)
    {
        // The settings are compared as well, because they may hold another orientation than the
        // one remembered here; the request is then applied again.
        if (o != m_requestOrientation || o != settings.screenOrientation)
        {
            // The field is assigned before the setter of the settings runs, so IsAutoRotate
            // already answers for the new orientation there.
            settings.screenOrientation = m_requestOrientation = o;
            TellPermissions();
        }
    }

    public void SetAutoRotateToPortrait(bool allowed) => Permit(ref m_autorotateToPortrait, allowed);

    public void SetAutoRotateToPortraitUpsideDown(bool allowed) => Permit(ref m_autorotateToPortraitUpsideDown, allowed);

    public void SetAutoRotateToLandscapeRight(bool allowed) => Permit(ref m_autorotateToLandscapeRight, allowed);

    public void SetAutoRotateToLandscapeLeft(bool allowed) => Permit(ref m_autorotateToLandscapeLeft, allowed);

    [Spare]
    public void ForcePortrait(ZQResolutionSettings settings) => SetRequestOrientation(settings, ScreenOrientation.Portrait);

    [Spare]
    public void ForcePortraitUpsideDown(ZQResolutionSettings settings) => SetRequestOrientation(settings, ScreenOrientation.PortraitUpsideDown);

    [Spare]
    public void ForceLandscapeLeft(ZQResolutionSettings settings) => SetRequestOrientation(settings, ScreenOrientation.LandscapeLeft);

    [Spare]
    public void ForceLandscapeRight(ZQResolutionSettings settings) => SetRequestOrientation(settings, ScreenOrientation.LandscapeRight);

    public void AutoRotatePortrait(ZQResolutionSettings settings) => AutoRotate(settings, portrait: true, landscape: false);

    public void AutoRotateLandscape(ZQResolutionSettings settings) => AutoRotate(settings, portrait: false, landscape: true);

    [Spare]
    public void AutoRotateAll(ZQResolutionSettings settings) => AutoRotate(settings, portrait: true, landscape: true);

    internal void AutoRotate(ZQResolutionSettings settings, bool portrait, bool landscape)
    {
        // Comes first, since permissions are sent only under auto-rotation. On a phone each
        // changed flag then sends its own list: from landscape only, a call for portrait adds the
        // two portrait ways one by one, then takes the two landscape ways out.
        SetRequestOrientation(settings, ScreenOrientation.AutoRotation);
        SetAutoRotateToPortrait(portrait);
        SetAutoRotateToPortraitUpsideDown(portrait);
        SetAutoRotateToLandscapeRight(landscape);
        SetAutoRotateToLandscapeLeft(landscape);
    }

    private void Permit(ref bool permission, bool allowed)
    {
        if (permission != allowed)
        {
            permission = allowed;
            TellPermissions();
        }
    }

    /// <summary>The device knows only one list: the orientation that is forced, or all that are permitted.</summary>
    private void TellPermissions()
    {
        if (Device.IsPhone && IsAutoRotate())
        {
            (ScreenOrientation Way, bool Allowed)[] all =
            [
                (ScreenOrientation.Portrait, m_autorotateToPortrait), (ScreenOrientation.PortraitUpsideDown, m_autorotateToPortraitUpsideDown),
                (ScreenOrientation.LandscapeLeft, m_autorotateToLandscapeLeft), (ScreenOrientation.LandscapeRight, m_autorotateToLandscapeRight),
            ];
            Screen.AllowOrientations([.. all.Where(static o => o.Allowed).Select(static o => o.Way)]);
        }
    }
}
