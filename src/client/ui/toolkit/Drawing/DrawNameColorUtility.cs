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

    /// <summary>In the order of the numbers above: the text, then its shadow.</summary>
    private static readonly int[] m_colorTbl =
    [
        0x0AB4BF, 0x404040, // pc normal
        0xAAAAAA, 0x404040, // pc party
        0x73E923, 0x141F20, // pc party other
        0x0DFFF2, 0x000000, // pc target normal
        0xDADADA, 0x000000, // pc target party
        0xA4FF52, 0x0E140E, // pc target party other
        0xF26651, 0x404040, // pc guild
        0xA0438E, 0x606060, // npc normal
        0xFF00FF, 0x000000, // npc target
        0xD759BD, 0x404040, // npc far
        0xA0A000, 0x606060, // monster normal
        0xFFFF00, 0x000000, // monster target
        0xC0C000, 0x404040, // monster far
        0x800000, 0x000000, // monster other locked
        0xA02D00, 0x606060, // monster opened
        0xFF8C00, 0x000000, // monster opened target
        0xC04D00, 0x404040, // monster opened far
        0xFF0000, 0x000000, // monster opened hate
        0xA02D00, 0x606060, // monster full opened
        0xFF8C00, 0x000000, // monster full opened target
        0xC04D00, 0x404040, // monster full opened far
        0xFF0000, 0x000000, // monster full opened hate
        0xFF0000, 0x800000, // monster hate
        0x800000, 0x800000, // monster hate other
        0xFF00FF, 0x000000, // balloon group name
        0xC0C0C0, 0x000000, // monster no attack
    ];

    /// <returns>0xAARRGGBB. An unknown number gives the colour of a plain player.</returns>
    public static int getColor(int colorIdx) => Find(colorIdx, 0);

    public static int getShadowColor(int colorIdx) => Find(colorIdx, 1);

    public static Colour getFloatColor(int colorIdx) => Graphics.getFloatColorOfColor(getColor(colorIdx));

    private static int Find(int colorIdx, int part) =>
        unchecked((int)0xFF000000) | m_colorTbl[(colorIdx >= 0 && colorIdx < m_colorTbl.Length / 2 ? 2 * colorIdx : 0) + part];
}
