namespace ScreenShot;

/// <summary>A button that stands elsewhere when the screen is turned or the easy pad is on, and hides while the zone changes.</summary>
[Spare]
public sealed class ScreenShotButton : Behaviour
{
    private bool m_isPortrait, m_isEasy;
    private ZQResolutionSettings? m_resolution;

    public required Widget m_icon { get; init; }

    // Each: what is added to the left, right, lower and upper side, in units.

    public required int[] m_anchorH { get; init; }

    public required int[] m_anchorV { get; init; }

    public required int[] m_anchorHEasy { get; init; }

    public required int[] m_anchorVEasy { get; init; }

    private bool IsPortrait => m_resolution.Live() && m_resolution.IsPortrait;

    public void Init()
    {
        m_resolution = ZQUITools.FindResolutionSettings();
        SetAnchor();
    }

    /// <summary>Once a frame.</summary>
    public void Proceed()
    {
        Node.Active = string.IsNullOrEmpty(Game.m_zoneChangeName);
        if (CheckRotate())
        {
            SetAnchor();
        }
    }

    public void SetAnchor()
    {
        (m_isPortrait, m_isEasy) = (IsPortrait, PlayerControlData.IsEasyPadMode);
        int[] sides = m_isPortrait ? m_isEasy ? m_anchorVEasy : m_anchorV : m_isEasy ? m_anchorHEasy : m_anchorH;
        m_icon.Left = m_icon.Left with { Offset = sides[0] };
        m_icon.Right = m_icon.Right with { Offset = sides[1] };
        m_icon.Bottom = m_icon.Bottom with { Offset = sides[2] };
        m_icon.Top = m_icon.Top with { Offset = sides[3] };
        m_icon.UpdateAnchors();
    }

    /// <returns>It stands where it no longer belongs.</returns>
    public bool CheckRotate() => m_isPortrait != IsPortrait || m_isEasy != PlayerControlData.IsEasyPadMode;
}
