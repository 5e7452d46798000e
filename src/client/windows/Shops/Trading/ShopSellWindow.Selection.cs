using static yxMobile.ShopDialog_SellConfirm;

namespace yxMobile;

/// <summary>What is in the sale, and what cannot come into it.</summary>
public sealed partial class ShopSellWindow
{
    /// <summary>So many entries can be ticked by hand.</summary>
    public const int SELECT_ITEM_MAX = 10;

    private const int TooManyMessage = 3687, DressUpMessage = 981, WornMessage = 982, LockedMessage = 995, LookMessage = 1007, UnsellableMessage = 1008;

    /// <param name="isTotalNum">Counts pieces, not entries.</param>
    public int GetTotalSelectNum(bool isTotalNum) => GetSelectedItem().Sum(sold => isTotalNum ? sold.Count : 1);

    public long GetTotalPrice() => GetSelectedItem().Aggregate(0L, static (sum, sold) => MoneyMath.Sum(sum, MoneyMath.Times(sold.Item.nSellPrice, sold.Count)));

    /// <summary>In the order of the bag. What has left the bag meanwhile is left out.</summary>
    public List<Sold> GetSelectedItem() =>
    [
        .. from data in ListDataList
           where data.m_checkBoxNum > 0
           let item = Game.findItemDataSet(data.m_itemId)
           where item is not null
           select new Sold(item, data.m_checkBoxNum),
    ];

    /// <summary>The player ticks an item, or takes it out of the sale again.</summary>
    internal void Toggle(ItemDataSet item)
    {
        if (!Focus)
        {
            return;
        }

        if (m_currentSelectItem?.lItemId != item.lItemId)
        {
            ItemClick(item);
            m_ItemList.Mark(item);
        }

        bool isTicked = ListDataList.Exists(data => data.m_itemId == item.lItemId && data.m_checkBoxNum > 0);
        bool isFull = GetTotalSelectNum(isTotalNum: false) >= SELECT_ITEM_MAX;
        int refusal = WhyNotSold(item);
        if (refusal != 0 || isFull && !isTicked)
        {
            Hold(true);
            Run(Refuse(isFull ? TooManyMessage : refusal));
            return;
        }

        Sounds.PlaySE(isTicked ? PlaySE_ID.Cancel : PlaySE_ID.Select);
        if (!isTicked && FullQuantity(item) > 1)
        {
            AskHowMany(item);
        }
        else
        {
            Choose(item, isTicked ? 0 : FullQuantity(item));
        }
    }

    /// <summary>All pieces of one entry.</summary>
    private static int FullQuantity(ItemDataSet item) =>
        item.isCategoryEquip() ? Game.GetHaveItemNum(item.lItemId) : item.isStackable() ? item.nStackCnt : item.nItemNum;

    /// <returns>The number of a text; 0 when it can be sold.</returns>
    private static int WhyNotSold(ItemDataSet item) =>
        item.isDressUpFlagTarget() ? DressUpMessage
        : item.getEquipPoint() != 0 || item.isOtherClassEquiped() ? WornMessage
        : item.IsItemLock() ? LockedMessage
        : item.nDrAppearanceEquipped != 0 ? LookMessage
        : item.isNoSell() ? UnsellableMessage
        : 0;

    private System.Collections.IEnumerator Refuse(int message)
    {
        yield return Tell(Util.getGameMessage(message), Texts.MES_INDEX_COMMON_CLOSE_STR);
        Hold(false);
    }

    private void AskHowMany(ItemDataSet item)
    {
        Hold(true);
        NumSelectWindow number = Popups.Open<NumSelectWindow>(m_popupRoot, NumSelectWindow.Path, AboveNumber);
        number.init(null, FullQuantity(item), min: 1, count =>
        {
            Scene.Destroy(number.Node);
            Hold(false);
            if (count > 0)
            {
                Choose(item, count);
            }
        });
    }

    private void Choose(ItemDataSet item, int count)
    {
        if (ListDataList.Find(data => data.m_itemId == item.lItemId) is { } chosen)
        {
            chosen.m_checkBoxNum = count;
            UpdateInformation();
        }
    }
}
