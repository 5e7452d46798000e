/*
 * Picks one of several fixed button guides and an icon number from the pad buttons held at the
 * moment, and hands them to the pad display and the main screen. The guides are built once and
 * shared, so a frame just chooses among them. SetJoyconInfoCtrlModeNormal first checks whether the
 * field is what the player is using; if not, it hides the guide and stops. Otherwise GuideForKeys
 * decides.
 */
namespace mainMode;

/// <summary>Tells what the buttons of a pad do in the field.</summary>
public sealed partial class ModeGameMain
{
    private const string JOYCON_GROUP_ID_CTRL_MODE_NORMAL = "ModeGameMain_CtrlModeNormal";

    private static readonly JoyConInformationDataSet m_joyconInfoCtrlModeNormal =
        Guide((NICON_TYPE.BTN_L1, 3430), (NICON_TYPE.BTN_MENU, 3431), (NICON_TYPE.BTN_ARROW, 3440), (NICON_TYPE.BTN_MENU_GROUP, 3426),
            (NICON_TYPE.BTN_CHAT_OPEN, 3445));
    private static readonly JoyConInformationDataSet m_joyconInfoCtrlModeNormal_HUD_L1 = Guide((NICON_TYPE.BTN_STICK_R, 3427),
        (NICON_TYPE.BTN_MENU_GROUP, 3426));
    /// <summary>
    /// R2 without a cast gives a guide with no lines. It still carries the group id, so it is
    /// handed over like the others.
    /// </summary>
    private static readonly JoyConInformationDataSet m_joyconInfoCtrlModeNormal_R2 = Guide();
    private static readonly JoyConInformationDataSet m_joyconInfoCtrlModeNormal_R2_Casting = Guide((NICON_TYPE.BTN_L2, 2334));
    private static readonly JoyConInformationDataSet m_joyconInfoCtrlModeNormal_L1 =
        Guide((NICON_TYPE.BTN_R1, 3430), (NICON_TYPE.BTN_Y, 3432), (NICON_TYPE.BTN_STICK_R, 3427), (NICON_TYPE.BTN_R3, 3428), (NICON_TYPE.BTN_L3, 3447));
    private static readonly JoyConInformationDataSet m_joyconInfoCtrlModeNormal_L1_R1 =
        Guide((NICON_TYPE.BTN_LEFTRIGHTUP, 3439), (NICON_TYPE.BTN_SCREEN_SHOT, 3438), (NICON_TYPE.BTN_R3, 3429));

    /// <summary>Every frame of normal play.</summary>
    public void SetJoyconInfoCtrlModeNormal()
    {
        // One of these conditions is enough to hide the guide, for example a menu level of 0 or 1.
        // The icon controller is not called on this path.
        if (Game.m_nowGameMode != GameDataSet.GAMEMODE.MAIN || Game.m_gameMenu.m_flagTutorialEnable
            || Game.m_gameMenu.m_menuNavi.enable
            || Game.isOpen_ExclusiveWindow() || Game.m_myStatus.GetMenuLevel() <= 1 || (m_lastDCFlagsForJoyconInfoShow & HideUI) != 0)
        {
            HideJoyconInfoCtrlModeNormal();
            return;
        }
        (JoyConInformationDataSet guide, int icons) = GuideForKeys(Game);
        MainScreen.Instance?.showPadIconController.SetShowPadIcon(icons);
        Game.joyconInfo?.SetJoyConInformation(guide, true);
    }

    /// <summary>
    /// The guides share one group id, so hiding needs no knowledge of which was shown last.
    /// </summary>
    public void HideJoyconInfoCtrlModeNormal() => Game.joyconInfo?.Hide(JOYCON_GROUP_ID_CTRL_MODE_NORMAL);

    private static JoyConInformationDataSet Guide(params (NICON_TYPE Button, int Text)[] lines) =>
        new(JOYCON_GROUP_ID_CTRL_MODE_NORMAL, [.. lines.Select(static l => new JoyConInformationContents(l.Button, l.Text))]);

    /// <returns>The guide, and how the main screen shows the buttons.</returns>
    private (JoyConInformationDataSet Guide, int Icons) GuideForKeys(GameDataSet game)
    {
        bool l1 = m_multiKeyInput.checkKey(DisplayKeyCode.PAD_L1), r1 = m_multiKeyInput.checkKey(DisplayKeyCode.PAD_R1);
        // L1 wins over R2: with both held this is skipped and the L1 guides below apply.
        if (!l1 && m_multiKeyInput.checkKey(DisplayKeyCode.PAD_R2))
        {
            return (game.m_skillCastFlag ? m_joyconInfoCtrlModeNormal_R2_Casting : m_joyconInfoCtrlModeNormal_R2, 1);
        }
        // While the HUD has the focus, R1 makes no difference.
        if (game.m_MainUI.m_mainScreenHUDFocus)
        {
            return l1 ? (m_joyconInfoCtrlModeNormal_HUD_L1, 3) : (m_joyconInfoCtrlModeNormal, 4);
        }
        // R1 alone keeps the normal guide and changes just the icons, from 0 to 6. L1 alone gives
        // 3, L1 with R1 gives 5.
        return (l1, r1) switch
        {
            (false, _) => (m_joyconInfoCtrlModeNormal, r1 ? 6 : 0),
            (true, true) => (m_joyconInfoCtrlModeNormal_L1_R1, 5),
            _ => (m_joyconInfoCtrlModeNormal_L1, 3),
        };
    }
}
