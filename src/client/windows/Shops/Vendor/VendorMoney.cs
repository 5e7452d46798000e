using static yxMobile.CVendorWindow;

namespace yxMobile;

/// <summary>The money that a kind of vendor takes.</summary>
/// <param name="WordMessage">Number of the word before a price.</param>
/// <param name="ShortageMessage">Number of the text for a player who has too little.</param>
/// <param name="Held">How much the player has.</param>
public sealed record VendorMoney(UIUtility.CurrencyType Currency, int WordMessage, int ShortageMessage, Func<GameDataSet, long> Held)
{
    private const int Price = 402;

    private static readonly VendorMoney
        s_korb = new(UIUtility.CurrencyType.MKORB_TOTAL, Price, 517, static game => game.m_myStatus.m_miniKorb.total),
        s_medals = new(UIUtility.CurrencyType.TRADE_MEDAL, 1621, 3685, static game => game.getMedalTradeCoinNum()),
        s_freeKorb = new(UIUtility.CurrencyType.MKORB_FREE, Price, 518, static game => game.m_myStatus.m_miniKorb.m_free),
        s_paidKorb = new(UIUtility.CurrencyType.MKORB_PAID, Price, 519, static game => game.m_myStatus.m_miniKorb.m_paid),
        s_paidKx = new(UIUtility.CurrencyType.MKX_POINT_PAID, Price, 520, static game => game.m_myStatus.m_miniKxPoint.m_paid);

    public static VendorMoney Of(VendorType vendor) => vendor switch
    {
        VendorType.TradeMedal => s_medals,
        VendorType.FreeMKVendor => s_freeKorb,
        VendorType.PaidMKVendor => s_paidKorb,
        VendorType.PaidMXVendor => s_paidKx,
        _ => s_korb,
    };
}
