namespace yxMobile;

/// <summary>Who fills a list of prizes and hears what the player does there.</summary>
public interface IGachaPrizeListOwner
{
    void OnEnablePopupPrizeList(GachaPopupPrizeList list);

    /// <summary>The player has checked a prize, or taken the check away.</summary>
    void OnPopupPrizeClick(GachaPrizeElement element);

    /// <summary>Keys have come to a prize, or left it.</summary>
    void OnPrizeItemListItemFocusNavigate(GachaPopupPrizeList.PrizeItemFocusInfo info);
}
