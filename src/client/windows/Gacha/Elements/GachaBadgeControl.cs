/*
 * Recomputes the mark in each frame from the game's badge info, so a change of the fields or of
 * the info shows without a further call. Frame handles OTHER and the two lotteries directly and
 * sends the remaining rules to Choose. Choose tries a free first play, then tickets through
 * HasTickets, then half price, and the first that applies wins.
 */
using static yxMobile.GachaMenuIconBadge;

namespace yxMobile;

/// <summary>Puts a mark on a control of the gacha while something can be drawn for nothing, for half the price, or by lottery.</summary>
public sealed class GachaBadgeControl : Behaviour
{
    public GachaMenuIconBadge? m_badge;

    /// <summary>Which rule chooses the mark.</summary>
    public GachaType m_gachaType;

    /// <summary>-1 while it is not known.</summary>
    public ItemGachaManager.GachaType m_itemGachaType = ItemGachaManager.GachaType.NONE;
    /// <summary>
    /// Empty means no particular gacha: half price then goes by m_itemGachaType, and the match for
    /// a free first play is skipped.
    /// </summary>
    public string m_gachaId = "";

    /// <summary>Only offers of the newest gacha count.</summary>
    public bool m_isNewest;

    /// <summary>
    /// An empty array is not null: it does not fall back to the tickets of the gacha's kind.
    /// </summary>
    private int[]? m_gachaTicketIdList;

    /// <summary>
    /// Names rules for the mark, and is a different enum from ItemGachaManager.GachaType, which
    /// m_itemGachaType holds.
    /// </summary>
    public enum GachaType
    {
        OTHER, ITEM_GACHA_WITH_FREE_ONE, ITEM_GACHA_PREMIUM_WO_FREE_ONE, ITEM_GACHA_NORMAL_WO_FREE_ONE, SPECIAL, LOTTERY, RARE_LOTTERY
    }

    /// <summary>
    /// Without a badge it reads false, and setting it does nothing.
    /// </summary>
    public bool isEnabled
    {
        get => m_badge?.isEnabled == true;
        set => m_badge?.isEnabled = value;
    }

    public static GachaBadgeControl Create(Flow row) => row.Node.Add(new GachaBadgeControl { m_badge = GachaMenuIconBadge.Create(row) });

    /// <param name="list">The tickets that count; null for all of the gacha's kind.</param>
    public void SetGachaTicketIdList(int[]? list) => m_gachaTicketIdList = list;

    public static bool isLanguageJP() => BootOption.IsJapanese;

    protected override void Frame()
    {
        // Until the badge info is there, the mark stays as it is.
        if (m_badge is not { } badge || Game.m_gachaBadgeInfo is not { } info)
        {
            return;
        }
        switch (m_gachaType)
        {
            case GachaType.OTHER:
                badge.SetBadge(Badge.OFF);
                break;
            case GachaType.LOTTERY:
                badge.SetBadge(info.m_lotteryPlayCount);
                break;
            case GachaType.RARE_LOTTERY:
                badge.SetBadge(info.m_rareLotteryPlayCount);
                break;
            default:
                badge.SetBadge(Choose(info));
                break;
        }
    }

    private Badge Choose(ItemGachaBadgeInfo info)
    {
        // The rule ITEM_GACHA_NORMAL_WO_FREE_ONE never gets the free-first-play mark, even when
        // the id matches.
        bool isFirstFree = m_gachaType != GachaType.ITEM_GACHA_NORMAL_WO_FREE_ONE && m_gachaId.Length > 0 && info.isMatchFirstFreeGacha(m_gachaId);
        if (m_gachaType == GachaType.ITEM_GACHA_WITH_FREE_ONE)
        {
            // Under this rule a free play elsewhere in the kind counts too, not just one for
            // m_gachaId.
            isFirstFree |= info.isFreePlayFlag() || info.isFirstFreeGacha(m_itemGachaType, m_isNewest);
        }
        if (isFirstFree)
        {
            return isLanguageJP() ? Badge.FREE_ONE_JP : Badge.FREE_ONE;
        }
        if (HasTickets(info))
        {
            return isLanguageJP() ? Badge.FREE_JP : Badge.FREE;
        }
        bool isHalf = m_gachaId.Length > 0 ? info.isMatchSecondHalfGacha(m_gachaId) : info.isSecondHalfGacha(m_itemGachaType, isNewest: false);
        return isHalf ? Badge.HALF_SALE : Badge.OFF;
    }

    private bool HasTickets(ItemGachaBadgeInfo info)
    {
        (int own, bool general) = m_gachaType switch
        {
            GachaType.SPECIAL => (info.getSpecialFreeTicketNum(), info.isGeneralSpecialTicket()),
            GachaType.ITEM_GACHA_NORMAL_WO_FREE_ONE => (0, info.isGeneralNormalTicket()),
            _ => (info.getPremiumFreeTicketNum(), info.isGeneralPremiumTicket()),
        };
        // Free tickets are added to those of the kind: 0 and 2 make 2, which is enough. Only when
        // the sum is 0 do the general tickets decide, by the given list if there is one.
        return info.getFreeTicketNum() + own > 0 || (m_gachaTicketIdList is { } list ? info.isGeneralTicket(list) : general);
    }
}
