namespace yxMobile;

/// <summary>What the rules for equipment and for garments share. Rates are in 1/10000.</summary>
internal static class ReinforceRules
{
    public const int WholeRate = 10000;

    /// <summary>Of its own experience, a material passes on this share.</summary>
    private const int PassedOnRate = 3000;

    /// <param name="fixedExp">What the material gives in any case.</param>
    /// <param name="baseRate">The weight of the base item's rarity; the other one is the material's.</param>
    /// <param name="gathered">The experience that the material has itself.</param>
    /// <param name="gainRate">How much arrives when the two are worn in different places.</param>
    public static int MaterialExp(int fixedExp, int baseRate, int materialRate, int gathered, bool sameEquipPoint, int gainRate)
    {
        int share = baseRate + materialRate == 0 ? 0 : baseRate / (baseRate + materialRate);
        long exp = fixedExp + (long)(share + PassedOnRate) * gathered / WholeRate;
        return int.CreateSaturating(sameEquipPoint ? exp : exp * gainRate / WholeRate);
    }

    /// <summary>Percentages by the id of a bonus, one for each level from 1.</summary>
    /// <returns>Null when the message is damaged.</returns>
    public static Dictionary<int, int[]>? ReadEffectRates(BinaryAdapter body)
    {
        (int Id, int[] Rates)[]? rows = body.ReadList(body.readInt32(), static all => all.ReadBlock(static row =>
            (row.readInt32(), row.ReadList(row.readInt32(), static rates => rates.ReadBlock(static rate => rate.readInt32())) ?? [])));
        return rows is null ? null : ToTable(rows, static row => row.Id, static row => row.Rates);
    }

    /// <summary>One number for each level, from 1.</summary>
    /// <returns>The old table when the message brings none.</returns>
    public static int[]? ReadLevels(BinaryAdapter body, int[]? old) =>
        body.ReadList(body.readInt32(), static levels => levels.readInt32()) is { Length: > 0 } table ? table : old;

    /// <summary>Of rows with the same key, the last one counts.</summary>
    public static Dictionary<int, TValue> ToTable<TRow, TValue>(TRow[] rows, Func<TRow, int> key, Func<TRow, TValue> value)
    {
        Dictionary<int, TValue> table = [];
        foreach (TRow row in rows)
        {
            table[key(row)] = value(row);
        }

        return table;
    }

    /// <summary>Replaces a table by the rows of a message; a damaged message leaves it as it was.</summary>
    public static void Replace<TRow>(ref Dictionary<int, TRow> table, TRow[]? rows, Func<TRow, int> key)
    {
        if (rows is not null)
        {
            table = ToTable(rows, key, static row => row);
        }
    }
}
