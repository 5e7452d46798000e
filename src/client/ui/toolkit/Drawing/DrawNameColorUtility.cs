/*
 * Turns a colour number into the text or outline colour of a name. Every lookup goes through Of,
 * which reads a pair from Tones.Names and catches numbers outside it. The public methods then add
 * full opacity, and getFloatColor also converts the result to a Colour.
 */
namespace yxMobile;

/// <summary>The colours of names in the world: of players, townsfolk and monsters.</summary>
public static class DrawNameColorUtility
{
    /// <summary>
    /// These are positions in Tones.Names, so a change of order here needs the same change there.
    /// </summary>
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

    /// <summary>
    /// The literal is too large for an int, hence unchecked; combined by OR, it turns 0x00123456
    /// into 0xFF123456.
    /// </summary>
    private const int Opaque = unchecked((int)0xFF000000);

    /// <returns>0xAARRGGBB. An unknown number gives the colour of a plain player.</returns>
    public static int getColor(int colorIdx) => Opaque | Of(colorIdx).Text;

    /// <summary>The colour of the outline, in the same form.</summary>
    public static int getShadowColor(int colorIdx) => Opaque | Of(colorIdx).Outline;

    public static Colour getFloatColor(int colorIdx) => Graphics.getFloatColorOfColor(getColor(colorIdx));

    /// <summary>
    /// Negative numbers and those from Names.Length upwards fall back to entry 0, so the table must
    /// never be empty.
    /// </summary>
    private static (int Text, int Outline) Of(int colorIdx) => Tones.Names[colorIdx >= 0 && colorIdx < Tones.Names.Length ? colorIdx : INDEX_COLOR_PC_NORMAL];
}
