using System.Globalization;

namespace yxMobile;

/// <summary>Kinds of money, and how amounts are written.</summary>
public static class UIUtility
{
    private const int KorbUnit = 472, KorbText = 2704, KxUnit = 2701, KxText = 2702, MedalUnit = 2142;

    /// <returns>Null for an unknown kind.</returns>
    public static CurrencyInfo? GetCurrencyInfo(CurrencyType type) => type switch
    {
        CurrencyType.NONE => new(type, "", -1, -1),
        CurrencyType.MKORB_POINT_PAID => new(type, "ICO_MONEY_KORB_POINT_PAID", KorbUnit, KorbText),
        CurrencyType.MKX_POINT_PAID => new(type, "ICO_MONEY_MINIKX", KxUnit, KxText),
        CurrencyType.TRADE_MEDAL => new(type, "ICO_MONEY_DRAGON", MedalUnit, -1),
        CurrencyType.MKORB_TOTAL or CurrencyType.MKORB_PAID or CurrencyType.MKORB_FREE or CurrencyType.MKORB_POINT_TOTAL or CurrencyType.MKORB_POINT_FREE
            or CurrencyType.MKORB_GUILD => new(type, "ICO_MONEY_KORB", KorbUnit, KorbText),
        _ => null,
    };

    /// <summary>With commas in every language.</summary>
    public static string GetNumberInsertCommma(long number) => number.ToString("#,0", CultureInfo.InvariantCulture);

    /// <summary>The numbers stand in the data of shops.</summary>
    public enum CurrencyType
    {
        NONE = 0,
        MKORB_TOTAL = 1,
        MKORB_PAID = 2,
        MKORB_FREE = 3,
        MKORB_POINT_TOTAL = 4,
        MKORB_POINT_PAID = 5,
        MKORB_POINT_FREE = 6,
        MKX_POINT_PAID = 8,
        TRADE_MEDAL = 10,
        MKORB_GUILD = 11,
    }

    /// <param name="suffix">Number of the text behind an amount; -1 for none.</param>
    /// <param name="descShort">Number of the text that says what it is.</param>
    public sealed record CurrencyInfo(CurrencyType currency, string spriteName, int suffix, int descShort);
}
