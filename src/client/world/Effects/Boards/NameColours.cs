using static yxMobile.DrawNameColorUtility;
using static yxMobile.GameDataSet;

namespace gameMainParts;

/// <summary>Which entry of <see cref="DrawNameColorUtility"/> a name gets, and its outline on a board.</summary>
public static class NameColours
{
    /// <summary>Monsters and people have three entries in a row: far, targeted, near.</summary>
    public static int ByDistance(int farIndex, bool isTargeted, bool isNear) => farIndex + (isTargeted ? 1 : isNear ? 2 : 0);

    public static int OfPlayer(bool isInOwnParty, bool isInParty, bool isTargeted) =>
        (isInOwnParty ? INDEX_COLOR_PC_PARTY : isInParty ? INDEX_COLOR_PC_PARTY_OTHER : INDEX_COLOR_PC_NORMAL)
        + (isTargeted ? INDEX_COLOR_PC_TARGET_NORMAL : 0);

    public static Colour OutlineOf(int index) =>
        Graphics.getFloatColorOfColor(getShadowColor(index)) is var outline && outline == Colour.Black ? outline : Tones.NameOutline;

    /// <param name="hatesUs">The player or a member of the party.</param>
    public static int OfMonster(int lockState, bool hates, bool hatesUs, bool isTargeted, bool isNear) => lockState switch
    {
        MONSTER_LOCK_STATE_OTHER_LOCKED or MONSTER_LOCK_STATE_RELEASED or MONSTER_LOCK_STATE_OVER_LOCKED => INDEX_COLOR_MONSTER_OTHER_LOCKED,
        MONSTER_LOCK_STATE_OPENED => hatesUs ? INDEX_COLOR_MONSTER_OPENED_HATE : ByDistance(INDEX_COLOR_MONSTER_OPENED, isTargeted, isNear),
        MONSTER_LOCK_STATE_FULL_OPENED => hatesUs ? INDEX_COLOR_MONSTER_FULL_OPENED_HATE : ByDistance(INDEX_COLOR_MONSTER_FULL_OPENED, isTargeted, isNear),
        MONSTER_LOCK_STATE_OTHER_LOCKED_FOR_RAID => INDEX_COLOR_MONSTER_NO_ATTACK,
        _ => hatesUs ? INDEX_COLOR_MONSTER_HATE : hates ? INDEX_COLOR_MONSTER_HATE_OTHER : ByDistance(INDEX_COLOR_MONSTER_NORMAL, isTargeted, isNear),
    };
}
