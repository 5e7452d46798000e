namespace yxMobile;

/// <summary>A box to draw from, which grows empty. Times are Unix seconds.</summary>
public sealed class Gacha2Info
{
    public string gachaId = "", gachaName = "";

    /// <summary>There is something left in it.</summary>
    public bool leftGachaFlag;
    public long startDate, endDate;

    /// <summary>Until then the prizes can be taken.</summary>
    public long receiveExpireDate;

    /// <summary>A draw that the server has not finished; empty for none.</summary>
    public string transactionId = "";

    /// <summary>What follows here is known too.</summary>
    public bool isLoadedDetail;
    public bool isNotExchange;

    // Notes that the player has to confirm: of the draw, and of the box where prizes wait
    public string gachaAttention = "", boxGachaAttention = "";
    public bool gachaAttentionConfirmed, boxGachaAttentionConfirmed;

    /// <summary>Draws and prizes left, and draws made.</summary>
    public int leftGachaNum, leftPrizeNum, playNum;

    /// <summary>What so many draws cost.</summary>
    public Dictionary<int, int> priceList = [];

    /// <summary>1 for kx points, 2 for korb points.</summary>
    public int priceType { get; private set; }

    public UIUtility.CurrencyInfo? currencyInfo { get; private set; }

    public void SetCurrencyInfo(int type)
    {
        priceType = type;
        currencyInfo = UIUtility.GetCurrencyInfo(type switch { 1 => UIUtility.CurrencyType.MKX_POINT_PAID, 2 => UIUtility.CurrencyType.MKORB_POINT_PAID, _ => UIUtility.CurrencyType.NONE });
    }

    public string GetSuffix() => currencyInfo is { suffix: > 0 } currency ? Util.getGameMessage(currency.suffix) : "";

    [Spare]
    public string GetPriceTypeSpriteName() => currencyInfo?.spriteName ?? "";
}
