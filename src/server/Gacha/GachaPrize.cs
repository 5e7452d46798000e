namespace Server;

/// <summary>Something to win.</summary>
/// <param name="Stars">How rare it is said to be.</param>
/// <param name="Weight">Its share of all plays; 0 when only stars buy it.</param>
/// <param name="IsBonus">For ten silver stars the player may choose it.</param>
public sealed record GachaPrize(ItemKind Kind, int Count, int Stars, int Weight, bool IsBonus)
{
    /// <summary>Within its gacha.</summary>
    public string Id => $"{Kind.Id}";
}
