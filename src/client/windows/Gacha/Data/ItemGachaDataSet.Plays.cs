/*
 * Works out from the loaded gacha data which plays can be offered and at what price. Without
 * m_userData the free, half-price and ticket questions answer false and the lottery count is 0.
 * Offers with an end date are compared with Now at each call.
 */
namespace yxMobile;

/// <summary>Which plays are on offer, and what they cost.</summary>
public sealed partial class ItemGachaDataSet
{
    private const int UsualBulk = 10, MostLotteryPlays = 10;

    /// <summary>Above 0 plays; null when there is none.</summary>
    private BulkBuyData? Bulk => Array.Find(m_bulkBuyDataList ?? [], static offer => offer.m_amount > 0);

    /// <summary>Who is learning to draw keeps the first free play after its period.</summary>
    private bool IsFirstPlayOffered =>
        m_canFreePlayFlag && (Now <= m_canFreePlayDateTo || Game.getGachaTutorialState() != GachaTutorialStatus.State.NONE);

    public bool isFreePlay() => m_userData?.isFreePlay(IsFirstPlayOffered) == true;

    public bool isFirstFreePlay() => m_userData?.m_freePlayStatus == FreePlayStatus.FIRST_FREE && IsFirstPlayOffered;

    public bool isSecondHalfPlay() => m_userData?.isSecondHalfPlay(m_canSecondHalfFlag) == true && Now <= m_canSecondHalfDateTo;

    public bool isGeneralFreeTicket() => m_userData?.isGeneralFreeTicket() == true;

    /// <summary>
    /// Lottery gachas, known by this part of their id, have no bulk play.
    /// </summary>
    public bool isEnablePlayModeBulk() => !m_gachaId.Contains("free_ticket_", StringComparison.Ordinal);

    public int getBulkCount() => Bulk?.m_amount ?? UsualBulk;

    /// <summary>
    /// The discount comes off the whole bulk: 11 plays at 100 less 100 cost 1000. Without an offer
    /// it is 10 times the price.
    /// </summary>
    public long getBulkPrice() => Bulk is { } offer ? offer.m_amount * m_price - offer.m_discountPrice : m_price * UsualBulk;

    public bool isBulk10Mode() => m_price == 100;

    public bool isEnableGachaPoint() => m_ticketRatePoint > 0;

    public int getGachaPointPrice() => m_ticketRatePoint;

    /// <summary>
    /// Capped for one go: a total of 25 gives 10, a total of 4 gives 4.
    /// </summary>
    public int getLotteryPlayCount() => Math.Min(getLotteryPlayCountMax(), MostLotteryPlays);

    public int getLotteryPlayCountMax() => m_userData?.m_grandTotal ?? 0;

    public bool isRareLottery() => m_gachaId == "free_ticket_1";
}
