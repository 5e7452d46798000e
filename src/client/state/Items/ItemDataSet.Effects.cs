namespace yxMobile;

/// <summary>The lines of effects that the details of an item list.</summary>
public sealed partial class ItemDataSet
{
    /// <summary>One effect of equipment, of its skill or of its potential.</summary>
    public sealed class DispEquipEffectParam(int tp, string name, int val, int rate)
    {
        /// <summary>The server's id: see <see cref="PlayerDataSet.StatusIdMap"/>.</summary>
        public int m_statusId;
        public int m_type = tp;
        public string m_effName = name;
        public int m_value = val, m_rate = rate;
    }

    /// <summary>An extra value that reinforcement has added.</summary>
    public sealed class DispEquipReinforceExtParam
    {
        public int m_statusId;

        /// <summary>A key such as "STR", and the text shown for it.</summary>
        public string m_type = "", m_typeName = "";
        public int m_value;

        /// <param name="excludeStatus">The six attributes get no name.</param>
        /// <returns>Empty for an unknown key.</returns>
        public static string GetExtParamName(string typeName, bool excludeStatus) => typeName switch
        {
            "STR" or "VIT" or "INT" or "MND" or "AGI" or "DEX" when excludeStatus => "",
            "MAXHP" or "MAXMP" => typeName,
            "ATK" => Util.getGameMessage(3330),
            "DEF" => Util.getGameMessage(3331),
            "GUARD" => Util.getGameMessage(3335),
            "STR" => Util.getGameMessage(3336),
            "VIT" => Util.getGameMessage(3337),
            "AGI" => Util.getGameMessage(3338),
            "INT" => Util.getGameMessage(3339),
            "DEX" => Util.getGameMessage(3340),
            "MND" => Util.getGameMessage(3341),
            "ATK_R_SPD" => Util.getGameMessage(3342),
            "ATK_L_SPD" => Util.getGameMessage(3343),
            "CRITICAL_HIT_RATE" => Util.getGameMessage(3344),
            "CRITICAL_MAGIC_RATE" => Util.getGameMessage(3345),
            "CRITICAL_HIT_DMG_RATE" => Util.getGameMessage(3346),
            "CRITICAL_MAGIC_DMG_RATE" => Util.getGameMessage(3347),
            "DEF_DMG_RATE" => Util.getGameMessage(3348),
            "CASTING_SPD" => Util.getGameMessage(3349),
            "GUARD_DMG_RATE" => Util.getGameMessage(3350),
            "RST_PHYSICAL" => Util.getGameMessage(3351),
            "RST_MAGIC" => Util.getGameMessage(3352),
            "RST_FIRE" => Util.getGameMessage(3353),
            "RST_WATER" => Util.getGameMessage(3354),
            "RST_WIND" => Util.getGameMessage(3355),
            "RST_EARTH" => Util.getGameMessage(3356),
            "RST_HOLY" => Util.getGameMessage(3357),
            "RST_DARK" => Util.getGameMessage(3358),
            "RST_CRITICAL" => Util.getGameMessage(3359),
            "RST_SLEEP" => Util.getGameMessage(3360),
            "RST_STUN" => Util.getGameMessage(3361),
            "RST_POISON" => Util.getGameMessage(3362),
            "RST_SILENCE" => Util.getGameMessage(3363),
            "RST_ROOT" => Util.getGameMessage(3364),
            "RST_SNARE" => Util.getGameMessage(3365),
            "ITEM_GET_RATE" => Util.getGameMessage(3366),
            "EXP_GET_RATE" => Util.getGameMessage(3367),
            _ => "",
        };
    }
}
