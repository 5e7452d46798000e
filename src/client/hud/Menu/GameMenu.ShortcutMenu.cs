/*
 * Ties the shortcut icons of the main screen to the menu. Each shortcut id is translated to a menu
 * id, so that a limit on the menu entry also locks its icon, and IsEnabledShortcutMenu adds the
 * conditions of the moment. OnClickShortcutMenu asks it again before acting. The quest text takes
 * a separate path, from updateTrackingQuestInfo straight to the control.
 */
namespace drawLib;

/// <summary>The icons of the shortcut menu on the main screen.</summary>
public sealed partial class GameMenu
{
    public const int SHORTCUT_ID_GACHA = 0, SHORTCUT_ID_ITEMSHOP = 1, SHORTCUT_ID_ADVNOTE = 2, SHORTCUT_ID_BOOK = 3, SHORTCUT_ID_FORGE = 4;
    public const int SHORTCUT_ID_CHARGE = 5, SHORTCUT_ID_AUTOPARTY = 6, SHORTCUT_ID_RAIDBOSS = 7, SHORTCUT_ID_RAIDBOSS_RELIEF = 8;
    public const int SHORTCUT_ID_DEFENSIVE_WAR01 = 9, SHORTCUT_ID_DEFENSIVE_WAR02 = 10, SHORTCUT_ID_DELIVERYBOX = 11, SHORTCUT_ID_CONFIRMSUPPORT = 12;
    public const int SHORTCUT_ID_TRACKING_QUEST = 13, SHORTCUT_ID_DEGREE = 14, SHORTCUT_ID_ICONOPEN = 15, SHORTCUT_ID_ICONCLOSE = 16;
    public const int SHORTCUT_ID_FINDER = 17, SHORTCUT_ID_FINDER_MATCHING = 18, SHORTCUT_ID_QUEST_WARP = 19, SHORTCUT_ID_PARTY_WANTED = 20;
    public const int SHORTCUT_ID_PARTY_DETAIL = 21, SHORTCUT_ID_PARTY_MATCHING = 22, SHORTCUT_ID_PARTY_WARP_OK = 23, SHORTCUT_ID_OPERATION_NAVI = 24;
    /// <summary>
    /// The ids run from 0 without gaps, so SHORTCUT_ID_END is also their count. A new id takes its
    /// value, and both it and GUISHORTCUT_ID_MAX then move up by one.
    /// </summary>
    public const int SHORTCUT_ID_ACHIEVEMENT = 25, SHORTCUT_ID_SALE_SHOP = 26, SHORTCUT_ID_EVENT_JOIN = 27, SHORTCUT_ID_END = 28;
    public const int GUISHORTCUT_ID_MAX = 28, GUISHORTCUT_DISP_MAX = 4;

    /// <summary>The class level from which the adventure note is the full one.</summary>
    private const int FullNoteLevel = 7;

    /// <summary>The step of the shortcut menu's animation, 0 at rest, and whether it is spread out.</summary>
    public int m_GuiShortCutControlProc_Mode;
    /// <summary>
    /// While this is set or the step above is not 0, the map on the main screen can neither be
    /// enlarged nor open the world map. This flag also hides the free chat icon.
    /// </summary>
    public bool m_GuiShortCutCtlWiedView;

    /// <returns>-1 for a shortcut that no menu level locks.</returns>
    public static int GuiShorcutIdToMenuId(int id) => id switch
    {
        SHORTCUT_ID_ADVNOTE => 0x30B00,
        SHORTCUT_ID_BOOK => 0x30600,
        SHORTCUT_ID_FORGE => 0x140001,
        SHORTCUT_ID_CHARGE => 0x140002,
        SHORTCUT_ID_AUTOPARTY => 0x30300,
        SHORTCUT_ID_RAIDBOSS or SHORTCUT_ID_RAIDBOSS_RELIEF => MID_RAIDBOSS,
        SHORTCUT_ID_DEFENSIVE_WAR01 or SHORTCUT_ID_DEFENSIVE_WAR02 => MID_DEFENSIVE_WAR,
        SHORTCUT_ID_DELIVERYBOX => MID_DELIVERYBOX,
        SHORTCUT_ID_CONFIRMSUPPORT => MID_CONFIRMSUPPORT,
        SHORTCUT_ID_TRACKING_QUEST => MID_TRACKING_QUEST,
        SHORTCUT_ID_DEGREE => MID_DEGREE,
        SHORTCUT_ID_QUEST_WARP => MID_QUEST_WARP,
        SHORTCUT_ID_PARTY_WANTED => MID_PARTY_WANTED,
        SHORTCUT_ID_PARTY_DETAIL => MID_PARTY_DETAIL,
        SHORTCUT_ID_PARTY_MATCHING => MID_PARTY_MATCHING,
        SHORTCUT_ID_PARTY_WARP_OK => MID_PARTY_WARP_OK,
        SHORTCUT_ID_OPERATION_NAVI => MID_OPERATION_NAVI,
        SHORTCUT_ID_ACHIEVEMENT => MID_ACHIEVEMENT,
        SHORTCUT_ID_SALE_SHOP => MID_SALE_SHOP,
        SHORTCUT_ID_EVENT_JOIN => MID_EVENT_JOIN,
        _ => -1,
    };

    /// <summary>
    /// The last condition binds only the operation navigation, which also needs no menu navigation,
    /// no running tutorial and the action flag. A shortcut without a menu id passes -1 to the limit
    /// check.
    /// </summary>
    public bool IsEnabledShortcutMenu(int id) => !ModeGameMain.IsFallenMode(Game.m_controlMode)
        && !Game.isMenuLimit(GuiShorcutIdToMenuId(id))
        && (id != SHORTCUT_ID_OPERATION_NAVI || m_menuNavi.m_mode == MenuNavi.Mode.None && !m_flagTutorialEnable && m_flagTutorialActionEnable);

    public void OnClickShortcutMenu(int id)
    {
        if (!IsEnabledShortcutMenu(id))
        {
            return;
        }
        // Two ids have an action here; a press on another enabled icon ends without effect.
        switch (id)
        {
            case SHORTCUT_ID_OPERATION_NAVI:
                Game.setShortcutMoveFlag(true);
                Game.resetInputMyCharacterControl();
                Game.changeControlMode(GameDataSet.CTRLMODE_MENU);
                // The character's input is reset and the control mode changed before the window
                // opens. Only a window that did open is written to the action log.
                if (Game.openOperationNaviWindow())
                {
                    Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.OPERATION_NAVI, 0, 0, 0, "OperationNaviOpen");
                }
                break;
            case SHORTCUT_ID_ADVNOTE:
                OpenQuests();
                break;
        }
    }

    public static void OpenQuests()
    {
        // Level 7 opens the full note, level 6 still the tutorial one. The own status must exist
        // when this is called.
        if (Game.m_myStatus.GetMaxJobLevel() >= FullNoteLevel)
        {
            Game.openAdventureNoteWindow();
        }
        else
        {
            Game.openTutorialAdventureNoteWindow();
        }
    }

    /// <param name="infoList">Null when there is nothing to tell.</param>
    public void updateTrackingQuestInfo(string[]? infoList, string infoMapName)
    {
        // At most two lines are shown: a map name with the lines a, b and c gives the marked name,
        // a and b. A null list counts as empty, but the map name must not be null; an empty one
        // drops the title line.
        string text = string.Join('\n', infoList?.Take(2) ?? []);
        // Without a loaded main screen the text is dropped, not kept for later.
        m_shortcutMenuControl?.updateQuestInfo(infoMapName.Length > 0 ? $"{Tone.Title.Mark(infoMapName)}\n{text}" : text);
    }
}
