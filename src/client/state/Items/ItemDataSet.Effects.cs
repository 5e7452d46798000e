/*
 * Holds the entries behind the effect lines of an item: one class for effects of equipment, skill
 * and potential, and one for the extras of reinforcement. An extra is identified by its text key,
 * which serves twice. GetExtParamName turns it into the text to show, and ItemDataSet.Extra looks
 * it up to add the value to the item's own. An empty name does not mean that a key is without
 * effect: MATK and AVOID_RATE are looked up there but get no name here.
 */
namespace yxMobile;

/// <summary>The lines of effects that the details of an item list.</summary>
public sealed partial class ItemDataSet
{
    /// <summary>One effect of equipment, of its skill or of its potential.</summary>
    public sealed class DispEquipEffectParam(int tp, string name, int val, int rate)
    {
        /// <summary>The server's id: see <see cref="PlayerDataSet.StatusIdMap"/>.</summary>
        public int m_statusId;
        /// <summary>
        /// The constructor sets this, the name, the value and the rate, but not m_statusId, which
        /// stays 0 until it is assigned separately.
        /// </summary>
        public int m_type = tp;
        public string m_effName = name;
        public int m_value = val, m_rate = rate;
    }

    /// <summary>An extra value that reinforcement has added.</summary>
    public sealed class DispEquipReinforceExtParam
    {
        /// <summary>
        /// Neither GetExtParamName nor ItemDataSet.Extra reads this number; both go by m_type,
        /// compared exactly and with regard to case.
        /// </summary>
        public int m_statusId;

        /// <summary>A key such as "STR", and the text shown for it.</summary>
        public string m_type = "", m_typeName = "";
        /// <summary>
        /// Added to the plain value of the equipment by methods such as GetEquipSTR. When two
        /// entries share a key, only the first one in the list counts there.
        /// </summary>
        public int m_value;

        /// <param name="excludeStatus">The six attributes get no name.</param>
        /// <returns>Empty for an unknown key.</returns>
        public static string GetExtParamName(string typeName, bool excludeStatus) => typeName switch
        {
            "STR" or "VIT" or "INT" or "MND" or "AGI" or "DEX" when excludeStatus => "",
            "MAXHP" or "MAXMP" => typeName,
            "ATK" => Texts.MES_INDEX_REINFORCE_PARAM_ATK,
            "DEF" => Texts.MES_INDEX_REINFORCE_PARAM_DEF,
            "GUARD" => Texts.MES_INDEX_REINFORCE_PARAM_GUARD,
            "STR" => Texts.EFFECT_STR,
            "VIT" => Texts.EFFECT_VIT,
            "AGI" => Texts.EFFECT_AGI,
            "INT" => Texts.EFFECT_INT,
            "DEX" => Texts.EFFECT_DEX,
            "MND" => Texts.EFFECT_MND,
            "ATK_R_SPD" => Texts.EFFECT_SPEED_RIGHT,
            "ATK_L_SPD" => Texts.EFFECT_SPEED_LEFT,
            "CRITICAL_HIT_RATE" => Texts.EFFECT_CRITICAL_RATE,
            "CRITICAL_MAGIC_RATE" => Texts.EFFECT_MAGIC_CRITICAL_RATE,
            "CRITICAL_HIT_DMG_RATE" => Texts.EFFECT_CRITICAL_DAMAGE,
            "CRITICAL_MAGIC_DMG_RATE" => Texts.EFFECT_MAGIC_CRITICAL_DAMAGE,
            "DEF_DMG_RATE" => Texts.EFFECT_DAMAGE_REDUCTION,
            "CASTING_SPD" => Texts.EFFECT_CASTING_SPEED,
            "GUARD_DMG_RATE" => Texts.EFFECT_GUARD_REDUCTION,
            "RST_PHYSICAL" => Texts.EFFECT_PHYSICAL_RESISTANCE,
            "RST_MAGIC" => Texts.EFFECT_MAGIC_RESISTANCE,
            "RST_FIRE" => Texts.EFFECT_FIRE_RESISTANCE,
            "RST_WATER" => Texts.EFFECT_WATER_RESISTANCE,
            "RST_WIND" => Texts.EFFECT_WIND_RESISTANCE,
            "RST_EARTH" => Texts.EFFECT_EARTH_RESISTANCE,
            "RST_HOLY" => Texts.EFFECT_HOLY_RESISTANCE,
            "RST_DARK" => Texts.EFFECT_DARK_RESISTANCE,
            "RST_CRITICAL" => Texts.EFFECT_CRITICAL_RESISTANCE,
            "RST_SLEEP" => Texts.EFFECT_SLEEP_RESISTANCE,
            "RST_STUN" => Texts.EFFECT_STUN_RESISTANCE,
            "RST_POISON" => Texts.EFFECT_POISON_RESISTANCE,
            "RST_SILENCE" => Texts.EFFECT_SILENCE_RESISTANCE,
            "RST_ROOT" => Texts.EFFECT_ROOT_RESISTANCE,
            "RST_SNARE" => Texts.EFFECT_SNARE_RESISTANCE,
            "ITEM_GET_RATE" => Texts.EFFECT_ITEM_DROPS,
            "EXP_GET_RATE" => Texts.EFFECT_EXPERIENCE,
            _ => "",
        };
    }
}
