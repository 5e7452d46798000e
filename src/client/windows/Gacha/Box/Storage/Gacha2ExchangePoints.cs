namespace yxMobile;

/// <summary>What prizes are worth when they are exchanged.</summary>
public static class Gacha2ExchangePoints
{
    public const int EXCHANGE_NORMAL = 1, EXCHANGE_RARE = 3, EXCHANGE_SR = 11;

    /// <summary>For one piece.</summary>
    public static int Of(ItemDataSet.RareNameId rarity) => rarity switch
    {
        ItemDataSet.RareNameId.SuperRare => EXCHANGE_SR,
        ItemDataSet.RareNameId.Rare => EXCHANGE_RARE,
        _ => EXCHANGE_NORMAL,
    };
}
