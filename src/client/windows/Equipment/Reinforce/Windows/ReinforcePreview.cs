namespace yxMobile;

/// <summary>What experience makes of an item. The server works it out anew.</summary>
/// <param name="Share">How far it is to the level after that.</param>
public readonly record struct ReinforcePreview(int Level, float Share)
{
    /// <summary>Each full 25 levels add 10 to attack and to defence.</summary>
    private const int BigStep = 25, BigGain = 10;

    /// <param name="table">For each level from 1 the experience at which it is reached. One that is too short ends the climb.</param>
    /// <param name="exp">All that the item will have.</param>
    public static ReinforcePreview Of(int[] table, int level, int cap, int exp)
    {
        int last = Math.Min(cap, table.Length);
        int before = level > 0 && level <= table.Length ? table[level - 1] : 0;
        if (level >= cap)
        {
            return new(level, level == cap && before != 0 ? 1 : 0);
        }

        while (level < last && exp >= table[level])
        {
            before = table[level++];
        }

        return new(level, level >= last ? 0 : (float)(exp - before) / (table[level] - before));
    }

    /// <returns>What a value gains by the new levels; null for one that they do not touch.</returns>
    /// <param name="own">Of the item as it is.</param>
    /// <param name="ofKind">Before any reinforcement; null when the server does not tell.</param>
    /// <param name="isPlain">Attack or defence of equipment.</param>
    /// <param name="rates">Percent for each level from 1; levels beyond them count as the last.</param>
    public static int? GainOf(int own, int? ofKind, int level, int next, bool isPlain, int[] rates)
    {
        if (next <= level || rates.Length == 0)
        {
            return null;
        }

        int bigStep = isPlain ? next / BigStep - level / BigStep : 0, grown = own - (isPlain ? BigGain * (level / BigStep) : 0);
        if (grown <= 0 && bigStep == 0)
        {
            return null;
        }

        int now = RateAt(level);
        int start = ofKind ?? (level > 0 && now != 0 ? (int)MathF.Ceiling(100f / now * grown) : grown);
        return start * RateAt(next) / 100 + BigGain * bigStep - grown;

        int RateAt(int at) => rates[Math.Clamp(at, 1, rates.Length) - 1];
    }
}
