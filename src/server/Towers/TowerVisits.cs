namespace Server;

/// <summary>How often a character has entered towers today. A day is as long as the world runs.</summary>
public sealed class TowerVisits
{
    public const int Most = 5;

    /// <summary>The first challenge is free; the last entry holds for all that follow.</summary>
    public static readonly (int From, int To, long Fee)[] Fees = [(1, 1, 0), (2, 3, 50), (4, -1, 150)];

    public int Count { get; set; }

    public long NextFee => Fees.Last(fee => fee.From <= Count + 1).Fee;
}
