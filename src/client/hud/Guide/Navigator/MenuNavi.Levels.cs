namespace drawLib;

/// <summary>Queues guidance when the character's menu level crosses the limit of a feature during play.</summary>
public sealed partial class MenuNavi
{
    private const int NoLevelSeen = int.MaxValue, BeginnerSubLevel = 100;

    /// <summary>The pair that was seen last. It outlives the zone, and is forgotten at the choice of characters.</summary>
    public static int Level { get; set; } = NoLevelSeen;

    public static int SubLevel { get; set; }

    /// <summary>Initializes the pair: no level has been seen.</summary>
    public static void initalize() => (Level, SubLevel) = (NoLevelSeen, 0);

    /// <returns>1 when A is above B, -1 when below, else 0.</returns>
    public static int compareMenuLevel(int levelA, int subLevelA, int levelB, int subLevelB) => (levelA, subLevelA).CompareTo((levelB, subLevelB));

    /// <summary>The limit of this menu lies above A, and not above B.</summary>
    private static bool checkMenuNavi(int menuId, int levelA, int subLevelA, int levelB, int subLevelB) =>
        Menu.m_menuLimitInfo?[menuId] is { } limit
        && compareMenuLevel(levelA, subLevelA, limit.limitLv, limit.limitSubLv) < 0
        && compareMenuLevel(limit.limitLv, limit.limitSubLv, levelB, subLevelB) <= 0;

    private void updateMenuLevel()
    {
        (int level, int subLevel) = (Game.m_myStatus.GetMenuLevel(), Game.m_myStatus.GetMenuSubLevel());
        if (Level == NoLevelSeen && level >= 0)
        {
            (Level, SubLevel) = (level, subLevel);
        }
        if (compareMenuLevel(level, subLevel, Level, SubLevel) <= 0)
        {
            return;
        }
        (int before, int subBefore) = (Level, SubLevel);
        (Level, SubLevel) = (level, subLevel);
        bool Crossed(int menuId) => checkMenuNavi(menuId, before, subBefore, level, subLevel);

        if ((before, subBefore, level, subLevel) == (0, 0, 0, BeginnerSubLevel))
        {
            registerBeginnerOperationSlide();
        }
        if (Crossed(MenuIds.StatAllocation) && Game.isEnableStatAllocation()) // else the menu's button would be locked for nothing
        {
            registerStatAllocationNavi();
        }
        if (Crossed(GameMenu.MID_VIRTUALPAD))
        {
            ShortcutManager2 shortcuts = Game.m_MainUI.m_shortcutManager2;
            shortcuts.navigationFlag = true;
            shortcuts.setDefaultShortcut();
            shortcuts.save(saveServerMode: true);
        }
        if (Crossed(GameMenu.MID_MENU_NAVI))
        {
            Acknowledge(Seen.Menu);
        }
        if (Crossed(GameMenu.MID_MINIMAP))
        {
            registerEasyMoveOperation(EasyMoveNaviControl.Type.Quest, "");
        }
        if (Crossed(MenuIds.Book))
        {
            registerBookMenuNavi();
        }
        if (Crossed(MenuIds.NoteGuidance))
        {
            registerAdvNoteNavi();
        }
    }
}
