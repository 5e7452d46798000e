namespace Server;

/// <summary>The state of an item that the smith has worked on.</summary>
public sealed class Forging
{
    /// <summary>Each full 25 levels add this much to attack and defence.</summary>
    private const int BigStep = 25, BigGain = 10;

    /// <summary>Each fifth level adds an extra value.</summary>
    private const int LevelsForExtra = 5;

    /// <summary>An item's record has 24 bits for it.</summary>
    private const int MostExp = 0xFFFFFF;

    public int Level { get; private set; }

    /// <summary>Worlds of earlier versions can hold more than <see cref="MostExp"/>.</summary>
    public int Exp { get => Math.Min(field, MostExp); private set; }

    /// <summary>Limits that are broken.</summary>
    public int Breaks { get; set; }

    public List<(ExtraValue Kind, int Value)> Extras { get; private set; } = [];

    /// <summary>The highest level at present.</summary>
    public int CapOf(ForgeRule rule) => rule.MostLevel - rule.Chances.Length + Breaks;

    /// <param name="value">As the kind of item has it.</param>
    /// <param name="isPlain">Attack or defence.</param>
    public int Worth(ForgeRule? rule, int value, bool isPlain) =>
        rule is null || Level == 0 ? value : value * rule.PercentAt(Level) / 100 + (isPlain ? Level / BigStep * BigGain : 0);

    public int Extra(string key) => Extras.Find(one => one.Kind.Key == key).Value;

    /// <returns>The extra values that came with the new levels.</returns>
    public (ExtraValue Kind, int Value)[] Learn(ForgeRule rule, int exp, Random dice)
    {
        int before = Level;
        Exp += exp;
        while (Level < CapOf(rule) && Exp >= rule.ExpFor(Level + 1))
        {
            Level++;
        }
        int held = Extras.Count;
        for (int wanted = Level / LevelsForExtra - before / LevelsForExtra; wanted > 0; wanted--)
        {
            AddExtra(rule, dice);
        }
        return [.. Extras.Skip(held)];
    }

    /// <summary>Rolls all extra values anew; an item without any gets its first.</summary>
    /// <returns>Those of before.</returns>
    public List<(ExtraValue Kind, int Value)> Refine(ForgeRule rule, Random dice)
    {
        List<(ExtraValue Kind, int Value)> before = Extras;
        Extras = [];
        for (int wanted = Math.Max(1, before.Count); wanted > 0; wanted--)
        {
            AddExtra(rule, dice);
        }
        return before;
    }

    private void AddExtra(ForgeRule rule, Random dice)
    {
        ExtraValue[] free = [.. ExtraValue.All.Where(kind => Extras.TrueForAll(one => one.Kind != kind))];
        if (free.Length > 0)
        {
            ExtraValue kind = free[dice.Next(free.Length)];
            Extras.Add((kind, dice.Next(kind.LeastOf(rule), kind.MostOf(rule) + 1)));
        }
    }
}
