using static yxMobile.CReinforceWindow;
using static yxMobile.ItemDataSet;

namespace yxMobile;

/// <summary>One extra value after work at the forge, and how it has changed.</summary>
/// <param name="Value">0 when it is gone.</param>
/// <param name="Difference">Equal to the value when it is new.</param>
public readonly record struct ExtraValueChange(string Type, int Value, int Difference)
{
    /// <summary>In the order in which they are compared.</summary>
    private static readonly string[] m_paramMapping =
    [
        "ATK", "DEF", "ATK_R_SPD", "ATK_L_SPD", "GUARD", "STR", "DEX", "INT", "MND", "VIT", "AGI", "MAXHP", "MAXMP",
        "CRITICAL_HIT_RATE", "CRITICAL_MAGIC_RATE", "CRITICAL_HIT_DMG_RATE", "CRITICAL_MAGIC_DMG_RATE", "DEF_DMG_RATE", "CASTING_SPD", "GUARD_DMG_RATE",
        "RST_PHYSICAL", "RST_MAGIC", "RST_FIRE", "RST_WATER", "RST_WIND", "RST_EARTH", "RST_HOLY", "RST_DARK",
        "RST_CRITICAL", "RST_SLEEP", "RST_STUN", "RST_POISON", "RST_SILENCE", "RST_ROOT", "RST_SNARE", "ITEM_GET_RATE", "EXP_GET_RATE",
    ];

    private enum Kind
    {
        Added, Raised, Kept, Lowered, Removed
    }

    /// <returns>New ones first, then those that rose, stayed, fell and went.</returns>
    public static List<ExtraValueChange> Compare(IReadOnlyList<ReinforceExtPrm> after, IReadOnlyList<DispEquipReinforceExtParam> before)
    {
        List<(Kind Kind, ExtraValueChange Change)> all = [];
        foreach (string type in m_paramMapping)
        {
            int? now = after.FirstOrDefault(one => one.m_type == type)?.m_value, was = before.FirstOrDefault(one => one.m_type == type)?.m_value;
            if (now is not null || was is not null)
            {
                int difference = (now ?? 0) - (was ?? 0);
                Kind kind = was is null ? Kind.Added : now is null ? Kind.Removed : difference > 0 ? Kind.Raised : difference < 0 ? Kind.Lowered : Kind.Kept;
                all.Add((kind, new(type, now ?? 0, difference)));
            }
        }

        return [.. all.OrderBy(static one => one.Kind).Select(static one => one.Change)];
    }
}
