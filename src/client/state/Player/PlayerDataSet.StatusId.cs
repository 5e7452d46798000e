namespace yxMobile;

public sealed partial class PlayerDataSet
{
    /// <summary>Values of a character, as windows, items and effects name them.</summary>
    public enum StatusId
    {
        NONE = -1, STR = 0, VIT, INT, MND, AGI, DEX,

        /// <summary>Those before it are what the player can raise.</summary>
        SA_BASE_STATUS_MAX = 6, GUARD = 6,
        RST_PHYSICAL = 8, RST_MAGIC, RST_EARTH, RST_WATER, RST_FIRE, RST_WIND, RST_HOLY, RST_DARK, RST_CRITICAL, RST_SLEEP, RST_STUN, RST_ROOT, RST_POISON, RST_SILENCE, RST_SNARE,
        ATK_PHYSICAL = 23, ATK_MAGIC, ATK_EARTH, ATK_WATER, ATK_FIRE, ATK_WIND, ATK_HOLY, ATK_DARK,
        EXP_GET_RATE = 36, ITEM_GET_RATE = 38,
        CRITICAL_HIT_RATE = 44, CRITICAL_MAGIC_RATE, CRITICAL_HIT_DMG_RATE, CRITICAL_MAGIC_DMG_RATE,
        ATK_R_SPD = 50, CASTING_SPD = 52, GUARD_DMG_RATE = 67, DEF_DMG_RATE = 68,
        MAXHP = 73, MAXMP, ATK, DEF, MATK, MDEF, AVOID_RATE, RST_STONE
    }
}
