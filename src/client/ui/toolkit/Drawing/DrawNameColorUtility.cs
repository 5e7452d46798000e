using static Kit.Tones;

namespace yxMobile;

/// <summary>The colours of names in the world: of players, townsfolk and monsters.</summary>
public static class DrawNameColorUtility
{
    public const int
        INDEX_COLOR_PC_NORMAL = 0,
        INDEX_COLOR_PC_PARTY = 1,
        INDEX_COLOR_PC_PARTY_OTHER = 2,
        INDEX_COLOR_PC_TARGET_NORMAL = 3,
        INDEX_COLOR_PC_TARGET_PARTY = 4,
        INDEX_COLOR_PC_TARGET_PARTY_OTHER = 5,
        INDEX_COLOR_PC_GUILD = 6,
        INDEX_COLOR_NPC_NORMAL = 7,
        INDEX_COLOR_NPC_TARGET = 8,
        INDEX_COLOR_NPC_FAR = 9,
        INDEX_COLOR_MONSTER_NORMAL = 10,
        INDEX_COLOR_MONSTER_TARGET = 11,
        INDEX_COLOR_MONSTER_FAR = 12,
        INDEX_COLOR_MONSTER_OTHER_LOCKED = 13,
        INDEX_COLOR_MONSTER_OPENED = 14,
        INDEX_COLOR_MONSTER_OPENED_TARGET = 15,
        INDEX_COLOR_MONSTER_OPENED_FAR = 16,
        INDEX_COLOR_MONSTER_OPENED_HATE = 17,
        INDEX_COLOR_MONSTER_FULL_OPENED = 18,
        INDEX_COLOR_MONSTER_FULL_OPENED_TARGET = 19,
        INDEX_COLOR_MONSTER_FULL_OPENED_FAR = 20,
        INDEX_COLOR_MONSTER_FULL_OPENED_HATE = 21,
        INDEX_COLOR_MONSTER_HATE = 22,
        INDEX_COLOR_MONSTER_HATE_OTHER = 23,
        INDEX_COLOR_BALLOON_GROUP_NAME = 24,
        INDEX_COLOR_MONSTER_NO_ATTACK = 25;

    /// <summary>In the order of the numbers above.</summary>
    private static readonly Colour[] m_colorTbl =
    [
        Names.Player, Names.Party, Names.Player, // players: plain, of the own party, of another one
        Names.Player, Names.Party, Names.Player, // the same as a target
        Chat.Guild,
        Names.Townsfolk, Names.Townsfolk, Names.Townsfolk, // near, target, far
        Names.Monster, Names.Monster, Names.Monster,
        Names.Untouchable,
        Names.Monster, Names.Monster, Names.Monster, Names.MonsterAngry, // opened
        Names.Monster, Names.Monster, Names.Monster, Names.MonsterAngry, // opened for all
        Names.MonsterAngry, Names.Monster, // hates us, hates others
        Chat.Guild,
        Names.Untouchable,
    ];

    /// <returns>0xAARRGGBB. An unknown number gives the colour of a plain player.</returns>
    [Spare]
    public static int getColor(int colorIdx) => Graphics.getColorOfColor(getFloatColor(colorIdx));

    [Spare]
    public static int getShadowColor(int colorIdx) => Graphics.getColorOfColor(Tones.InkEdge);

    public static Colour getFloatColor(int colorIdx) => m_colorTbl[colorIdx >= 0 && colorIdx < m_colorTbl.Length ? colorIdx : INDEX_COLOR_PC_NORMAL];
}
