/*
 * Builds the tree of settings from which the main menu makes its icons. Each read of a property
 * creates new objects, so a reader that changes them, as the menu does with the parents, must keep
 * the result. Alive and Group set the flags for entries that depend on the character's condition;
 * the flags are not handed down, so each child states its own.
 */
namespace drawLib;

/// <summary>Which icons the main menu has, in their order and nesting. A level holds at most twelve. The ids are those of menudata.csv.</summary>
public static class MainMenuLayout
{
    /// <summary>
    /// Stands in neither array, because the menu shows or hides this icon by itself in each frame.
    /// </summary>
    public static MainMenuIconSetting GameMaster => new("0x00020000", "GM");

    /// <summary>
    /// The top level already holds twelve entries, which fill the menu's three rows of four. A
    /// further icon has to go into a group, such as the first one with its nine.
    /// </summary>
    public static MainMenuIconSetting[] Grid =>
    [
        Group("0x00030400", "STATUS",
            new("0x00030401", "MYPAGE"),
            Alive("0x00030407", "SKILL"),
            Alive("0x00030405", "POINT"),
            Alive("0x00030e80", "TREE"),
            Alive("0x00061004", "PASSIVE"),
            new("0x00030406", "TITLE"),
            new("0x00030402", "BUFF"),
            Alive("0x00030403", "JOB"),
            Alive("0x00030e00", "SUCCESSION")),
        Alive("0x00030500", "ITEM"),
        Alive("0x00030501", "EQUIP"),
        Alive("0x00050500", "DRESSUP"),
        Alive("0x00030b00", "NOTE"),
        new("0x00030600", "BOOK"),
        new("0x00170000", "ACHIEVEMENT"),
        new("0x00040500", "COLLECTION"),
        Alive("0x00140000", "FORGE",
            Alive("0x00140001", "REINFORCE"),
            Alive("0x00140004", "LIMIT"),
            Alive("0x00140005", "REFINE"),
            Alive("0x00140008", "REPAIR"),
            Alive("0x00140006", "DUREINFORCE"),
            Alive("0x00140007", "DUREFINE"),
            Alive("0x00140009", "ORE")),
        Group("0x00030d00", "PARTY",
            new("0x00030103", "MEMBERS"),
            Alive("0x00030300", "AUTOPARTY"),
            Alive("0x00100000", "RECRUIT"),
            Alive("0x00010100", "FINDER"),
            new("0x00100200", "PARTYCHAT"),
            new("0x00030102", "REMOVE"),
            new("0x00030101", "LEAVE")),
        Group("0x00030800", "PEOPLE",
            new("0x00030801", "FRND"),
            new("0x00030802", "APPLY"),
            new("0x00130000", "GUILD"),
            new("0x00030803", "SEARCH"),
            new("0x00120000", "CHAT"),
            new("0x00030804", "SPEAKERS"),
            new("0x00030805", "BLOCK")),
        Group("0x00040000", "MORE",
            Alive("0x00070000", "PHOTO"),
            Alive("0x00040600", "BANK"),
            new("0x00060200", "SHOP"),
            Alive("0x00160011", "GACHA")),
    ];

    /// <summary>They stand below every level.</summary>
    public static MainMenuIconSetting[] Fixed =>
    [
        new("0x00060100", "SET"),
        new("0x00061000", "HELP"),
        Alive("0x00030900", "ESCAPE"),
        new("0x00050100", "LOGOUT"),
    ];

    /// <summary>
    /// Cannot be used once the character has fallen, which may happen while the menu is open, hence
    /// the constant refresh.
    /// </summary>
    private static MainMenuIconSetting Alive(string id, string key, params MainMenuIconSetting[] children) =>
        new(id, key, children) { inDeadMenu = false, alwaysCheckForUpdates = true };

    /// <summary>
    /// Leaves inDeadMenu true, so the level can still be opened after a fall, although some icons
    /// in it are then shut.
    /// </summary>
    private static MainMenuIconSetting Group(string id, string key, params MainMenuIconSetting[] children) =>
        new(id, key, children) { alwaysCheckForUpdates = true };
}
