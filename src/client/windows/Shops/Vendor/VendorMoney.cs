using static yxMobile.CVendorWindow;

namespace yxMobile;

/// <summary>The money that a kind of vendor takes.</summary>
/// <param name="WordLabel">Of the word before a price.</param>
/// <param name="ShortageLabel">Of the text for a player who has too little.</param>
/// <param name="Held">How much the player has.</param>
public sealed record VendorMoney(UIUtility.CurrencyType Currency, string WordLabel, string ShortageLabel, Func<GameDataSet, long> Held)
{
    private const string Price = nameof(Texts.MES_INDEX_REPAIR_FOOTER_COST);

    private static readonly VendorMoney
        s_korb = new(UIUtility.CurrencyType.MKORB_TOTAL, Price, nameof(Texts.SHOP_FEW_KORB), static game => game.m_myStatus.m_miniKorb.total),
        s_medals = new(UIUtility.CurrencyType.TRADE_MEDAL, nameof(Texts.SHOP_TRADE), nameof(Texts.SHOP_FEW_MEDALS), static game => game.getMedalTradeCoinNum()),
        s_freeKorb = new(UIUtility.CurrencyType.MKORB_FREE, Price, nameof(Texts.SHOP_FEW_EARNED_KORB), static game => game.m_myStatus.m_miniKorb.m_free),
        s_paidKorb = new(UIUtility.CurrencyType.MKORB_PAID, Price, nameof(Texts.SHOP_FEW_BOUGHT_KORB), static game => game.m_myStatus.m_miniKorb.m_paid),
        s_paidKx = new(UIUtility.CurrencyType.MKX_POINT_PAID, Price, nameof(Texts.SHOP_FEW_KX), static game => game.m_myStatus.m_miniKxPoint.m_paid);

    public string Word => Util.getGameMessageFromLabel(WordLabel);

    public string Shortage => Util.getGameMessageFromLabel(ShortageLabel);

    public static VendorMoney Of(VendorType vendor) => vendor switch
    {
        VendorType.TradeMedal => s_medals,
        VendorType.FreeMKVendor => s_freeKorb,
        VendorType.PaidMKVendor => s_paidKorb,
        VendorType.PaidMXVendor => s_paidKx,
        _ => s_korb,
    };
}
