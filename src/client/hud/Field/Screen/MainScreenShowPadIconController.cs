/*
 * Switches the pad's button badges on and off from a single mode number. SetShowPadIcon turns the
 * number into a PadIconShowMode and hands each group of badges to Show, together with the
 * condition under which that group is visible. The mode is not stored, so the caller has to call
 * again whenever it changes.
 */
namespace yxMobile;

/// <summary>Shows the pad's buttons beside the controls that they work now, with the shoulder buttons that are held.</summary>
public sealed class MainScreenShowPadIconController : Behaviour
{
    /// <summary>Each is set by whoever builds the control.</summary>
    public GPadBtnBadge? m_mainMenuIcon, m_autoRunIcon, m_jumpIcon, m_mainActionIcon, m_targetChangeIcon, m_shortCutActiveIcon, m_shortCutSwitchIcon;
    public readonly List<GPadBtnBadge> m_showBuffDetailIcon = [];

    private GPadBtnBadge? miniMapIcon;

    public enum PadIconShowMode
    {
        SHOW_ALL, R2, L2, L1, HUD_FOCUS, L1_R1, R1
    }

    public void SetShowPadIcon(int showMode)
    {
        // The lookup is repeated while the cached badge is not live, so a minimap control that is
        // created later is still picked up.
        if (!miniMapIcon.Live())
        {
            miniMapIcon = Stage.m_minimapNewControl?.switchButtonPadIcon;
        }
        // Outside pad mode the badges keep the state they had; nothing is hidden here.
        if (!InputPoller.IsPadMode)
        {
            return;
        }
        var mode = (PadIconShowMode)showMode;
        bool all = mode == PadIconShowMode.SHOW_ALL;
        Show(all || mode == PadIconShowMode.L2, m_mainMenuIcon);
        Show(all || mode is PadIconShowMode.L2 or PadIconShowMode.HUD_FOCUS, m_autoRunIcon, m_jumpIcon);
        Show(all, m_mainActionIcon);
        Show(all || mode == PadIconShowMode.R1, m_targetChangeIcon, miniMapIcon);
        Show(all || mode == PadIconShowMode.R2, m_shortCutActiveIcon, m_shortCutSwitchIcon);
        // SHOW_ALL leaves these out: they appear for L1_R1 only, and that mode hides all the
        // groups above.
        foreach (GPadBtnBadge badge in m_showBuffDetailIcon)
        {
            Show(mode == PadIconShowMode.L1_R1, badge);
        }
    }

    private static void Show(bool shown, params ReadOnlySpan<GPadBtnBadge?> badges)
    {
        foreach (GPadBtnBadge? badge in badges)
        {
            if (badge.Live())
            {
                badge.Node.Active = shown;
            }
        }
    }
}
