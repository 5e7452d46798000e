/*
 * Keeps the menu level and sublevel from which each menu entry or display part opens. The table
 * s_limits is shared and fixed; load spreads it into m_hash, one record per id, and the lookups
 * read only m_hash. Until load or add has run, each id therefore counts as having no limit.
 * LevelThatOpens turns the pair into the single character level that the icons show.
 */
using static drawLib.GameMenu;

namespace drawLib;

/// <summary>From which menu level on an entry of the menu, or a part of the field display, is open.</summary>
public sealed class MenuLimitInfo
{
    public const int MAX_LEVEL = 9;

    /// <summary>
    /// Each group gives one level pair to all its ids. An id listed in two groups would get the
    /// later pair, as add overwrites.
    /// </summary>
    private static readonly (int Level, int SubLevel, int[] Ids)[] s_limits =
    [
        (0, 0, [0, 0x60100, 0x61000, .. Run(0x40011, 0x40019), .. Run(0x40020, 0x40028), MID_ATTACKBUTTON, MID_QUEST_WARP]),
        (1, 0, [MID_VIRTUALPAD]),
        (1, 100, [0x30400, 0x30405]),
        (2, 0, [0x30401, 0x30402, 0x30501, 0x50500, 0x30000, 0x30B00, 0x50002, MID_MINIMAP]),
        (3, 0, [0x11000, 0x30E80, 0x30406, 0x30500, 0x30510, 0x170000, MID_SKILLPALETTE, MID_ITEMPALETTE]),
        (4, 0, [
            0x50000, 0x40200, 0x40210, 0x40220, 0x40230, 0x40240, 0x40250, 0x60101, 0x60102, .. Run(0x60110, 0x60115), 0x61002, 0x70000, 0x60000,
            MID_DELIVERYBOX,
        ]),
        (5, 0, [MID_AUTORUNBUTTON]),
        (6, 0, [MID_CAMERA_NAVI]),
        (7, 0, [MID_MENU_NAVI]),
        (8, 0, [0x30600]),
        (MAX_LEVEL, 0, [
            0x30D00, 0x30C00, 0x30403, .. Run(0x40002, 0x40004), 0x10100, 0x100200, .. Run(0x30100, 0x30102), 0x30200, 0x30300, 0x30301,
            .. Run(0x31400, 0x31403), 0x100000, .. Run(0x90000, 0x90003), 0x90100, 0x130000, 0x130001, .. Run(0x140000, 0x140002),
            .. Run(0x140004, 0x140007), .. Run(0x150000, 0x150002), 0x150004, 0x62100, 0x80000, 0x80001, 0x80003, .. Run(0x80010, 0x80015),
            .. Run(0x30503, 0x30507), 0x51000, 0x160001, 0x160011, 0x160021,
            MID_SHORTCUT, MID_TARGETBUTTON, MID_CONFIRMSUPPORT, MID_RAIDBOSS, MID_RAIDBOSS_RELIEF, MID_TRADE,
        ]),
    ];

    private readonly Dictionary<int, MenuLimitData> m_hash = [];

    /// <summary>Null for a menu without a limit.</summary>
    public MenuLimitData? this[int id] => m_hash.GetValueOrDefault(id);

    /// <summary>
    /// Starts from an empty map, so limits put in through add are lost. The locale is read here,
    /// and a change of it takes effect only at the next load.
    /// </summary>
    public void load()
    {
        clear();
        bool isKorean = Game.m_stLocale == "kr";
        foreach ((int level, int subLevel, int[] ids) in s_limits)
        {
            foreach (int id in ids)
            {
                // For the "kr" locale these two ids get level 0 instead of 2 and 4.
                add(new(id, isKorean && id is 0x50002 or MenuIds.Store ? 0 : level, subLevel));
            }
        }
    }

    public void add(MenuLimitData data) => m_hash[data.id] = data;

    public void clear() => m_hash.Clear();

    [Spare]
    public bool contains(int id) => m_hash.ContainsKey(id);

    /// <summary>
    /// -1 means no limit, which differs from a limit at level 0.
    /// </summary>
    public int getLimitLevel(int id) => this[id]?.limitLv ?? -1;

    /// <summary>
    /// A sublevel above 0 means partway through the level, so LevelThatOpens rounds up: (1, 100)
    /// gives 2, (1, 0) gives 1, and no limit gives -1 + 0 = -1.
    /// </summary>
    public int getLimitSubLevel(int id) => this[id]?.limitSubLv ?? 0;

    /// <summary>The first level of the character at which it is open; -1 without a limit.</summary>
    public int LevelThatOpens(int id) => getLimitLevel(id) + Math.Sign(getLimitSubLevel(id));

    /// <summary>
    /// Both ends are included: Run(0x30100, 0x30102) yields three ids.
    /// </summary>
    private static IEnumerable<int> Run(int first, int last) => Enumerable.Range(first, last - first + 1);
}
