/*
 * Walks the game's logo round the corners of the safe area, one step a click, and then hides it. A
 * click reaches the public SettingLogoPosition, which works out the next place and hands it to the
 * private overload; that one stores it, sets both logo buttons and moves the anchors. Most steps
 * change just what differs from the step before, so the places must be taken in order, starting
 * from BottomRight, as Init does.
 */
namespace ScreenShot;

/// <summary>The game's name in a corner of the picture.</summary>
public sealed partial class ScreenShotControl
{
    private const float Pale = 0.25f;

    private LogoPosition m_logoPos = LogoPosition.BottomRight;

    /// <summary>
    /// The order here is the order of the clicks. With five values, None (4) steps to (4 + 1) % 5 =
    /// 0, BottomRight again.
    /// </summary>
    public enum LogoPosition
    {
        BottomRight, TopRight, TopLeft, BottomLeft, None
    }

    public void OnClickLogo() => SettingLogoPosition();

    /// <summary>The next corner, and after the last one nowhere.</summary>
    public void SettingLogoPosition() => SettingLogoPosition((LogoPosition)(((int)m_logoPos + 1) % Enum.GetValues<LogoPosition>().Length));

    private void SettingLogoPosition(LogoPosition pos)
    {
        m_logoPos = pos;
        SwitchButton(Button.ButtonID.Logo, pos != LogoPosition.None);
        SwitchButton(m_arWidgetView.LogoPositionButton, pos != LogoPosition.None);
        Node? area = m_safeArea;
        switch (pos)
        {
            // Sets all four edges and shows the logo, because it follows None and is also the
            // start. The cases below move one pair of edges and rely on the other pair being left
            // from here.
            case LogoPosition.BottomRight:
                (m_logo.Left, m_logo.Right, m_logo.Bottom, m_logo.Top) = (new(area, 1, -192), new(area, 1, 0), new(area, 0, -584), new(area, 0, 776));
                m_logo.Node.Active = true;
                break;
            case LogoPosition.TopRight:
                (m_logo.Bottom, m_logo.Top) = (new(area, 1, -801), new(area, 1, 609));
                break;
            case LogoPosition.TopLeft:
                (m_logo.Left, m_logo.Right) = (new(area, 0, 0), new(area, 0, 192));
                break;
            case LogoPosition.BottomLeft:
                (m_logo.Bottom, m_logo.Top) = (new(area, 0, -584), new(area, 0, 776));
                break;
            // The anchors stay as they were; the step after this one sets them all anew.
            case LogoPosition.None:
                m_logo.Node.Active = false;
                break;
        }
        m_logo.UpdateAnchors();
    }

    /// <summary>It lies pale over the picture until that is taken.</summary>
    private void ChangeLogoAlpha(bool shouldTranslucent) => m_logo.Alpha = shouldTranslucent ? Pale : 1;
}
