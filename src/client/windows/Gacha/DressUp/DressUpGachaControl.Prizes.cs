/*
 * Fills the pop-up lists with the prizes of the current gacha and keeps their check marks in step
 * with what the player's characters wear. OnEnablePopupPrizeList builds the rows through
 * ListPrizes and keeps them in m_lineupItemStatusList; OnPopupPrizeClick searches that array
 * through Uncheck, so the line-up has to be filled before a click can clear other rows. Equipment
 * goes through the gacha manager, which answers with what came off. The release and sync methods
 * pass the change on to the first page while it is shown.
 */
using static yxMobile.ItemGachaDataSet;
using static yxMobile.ItemGachaDataSet.PrizeItemType;
using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>The line-up, on which the player tries prizes on, and the prizes that stars buy.</summary>
public sealed partial class DressUpGachaControl
{
    /// <summary>The rows of the line-up.</summary>
    private LineupItemStatus[] m_lineupItemStatusList = [];

    /// <summary>
    /// Without data for the gacha, the list and the kept rows stay as they were.
    /// </summary>
    public void OnEnablePopupPrizeList(GachaPopupPrizeList list)
    {
        if (Gacha?.m_lineupItemList is not { } lineup)
        {
            return;
        }
        // The types are filtered before ListPrizes numbers the rows, so the indices have no gaps.
        m_lineupItemStatusList = ListPrizes(list, static index => $"item {index}", lineup.Where(static prize => prize.m_type is NORMAL or COMPLETE or STAR_REL));
        list.ClearCheckedElementAll();
        foreach (int worn in Gachas.getViewModelMineEquipPayItemIdList(MineModelType.Prize, m_type) ?? [])
        {
            // What is worn is known by pay item id, so the mark is set by that number here, while
            // Uncheck addresses a row by its gacha item id.
            list.CheckedElement(worn, isChecked: true);
        }
        if (m_lineupItemStatusList.Length > 0)
        {
            list.SetCheckFirstItem();
        }
    }

    /// <summary>The bonus selection has opened.</summary>
    public void OnEnableBonusSelectPrizeItemList(GachaPopupPrizeList list)
    {
        if (Gacha?.m_lineupItemList is { } lineup)
        {
            // The returned rows are dropped, so m_lineupItemStatusList still describes the
            // line-up. Names count from 1 with three digits: index 0 becomes "Prize 001".
            ListPrizes(list, static index => $"Prize {index + 1:D3}", lineup.Where(static prize => prize.m_type == STAR_REL));
            ZQUIKeyNavigation.SetFocusFindChild(list.Rows.Node);
        }
    }

    /// <returns>Null when the list has no such row.</returns>
    [Spare]
    public LineupItemStatus? GetLineupItemStatus(int index) => m_lineupItemStatusList.ElementAtOrDefault(index);

    /// <summary>The player has checked a prize, or taken the check away.</summary>
    public void OnPopupPrizeClick(GachaPrizeElement element)
    {
        if (Gacha is not { } gacha || element.GetPopupPrizeList() is not { } list)
        {
            return;
        }
        bool isChecked = element.Checked;
        Log(ItemGachaActionLog.ActionType.LINEUP_PRIZE_CLICK, (int)m_type, element.m_id, $"{gacha.m_gachaId} {gacha.m_gachaName} checked={isChecked}");
        if (m_type == GachaType.SPECIAL)
        {
            // For a special gacha the list sees to the marks itself, and nothing is put on the
            // characters from here.
            list.SingelCheckedElement(element.m_gachaItemId, isChecked);
        }
        else if (gacha.findPrizeDataFromPayItemId(element.m_id)?.m_item is { } item)
        {
            if (item.isCategoryEquip())
            {
                int takenOff = Gachas.changeViewModelMineEquip(element.m_id, isChecked, m_type);
                // 0 means that nothing came off, and the clicked prize's own id is left out so
                // that its row keeps its new state. If 501 is put on and 480 comes off, the rows
                // with pay item id 480 lose their check.
                Uncheck(list, status => takenOff != 0 && takenOff != element.m_id && status.m_payItemId == takenOff); // it may have been worn already
            }
            else
            {
                // A click on a prize that is no equipment unchecks the other rows of that sort,
                // also when the click took a check away. Comparing with false passes over rows
                // whose m_item is null.
                Uncheck(list, status => status.m_payItemId != element.m_id && status.m_prizeData.m_item?.isCategoryEquip() == false);
            }
        }
    }

    /// <summary>The own characters wear their own things again.</summary>
    [Spare]
    public void OnReleaseAllPrizeEquip(GachaPopupPrizeList list)
    {
        list.ClearCheckedElementAll();
        Gachas.releaseAllEquipViewModelMine();
    }

    /// <summary>From the window about one prize.</summary>
    public void OnReleaseAllEquip()
    {
        if (ShowsTop)
        {
            m_topView.OnReleaseAllEquipFromControl();
        }
        // The characters are released whichever page is shown; the first page only hears of it
        // beforehand.
        Gachas.releaseAllEquipViewModelMine();
    }

    /// <param name="pair">The prize that was put on, and the one that was taken off; 0 for none.</param>
    public void SyncPrizeListChecked(KeyValuePair<int, int> pair)
    {
        if (ShowsTop)
        {
            m_topView.SyncPrizeListCheckedFromControl(pair);
        }
    }

    /// <summary>Keys have come to a prize: the page turns to the line-up.</summary>
    public void OnPrizeItemListItemFocusNavigate(GachaPopupPrizeList.PrizeItemFocusInfo info)
    {
        if (info.focus && ShowsTop)
        {
            m_topView.ChangeViewMode(DressUpGachaTopControl.ViewMode.LineupView);
        }
    }

    /// <summary>Builds the characters anew, in what the player wears now.</summary>
    [Spare]
    public void OnReload()
    {
        if (ShowsTop)
        {
            Gachas.reloadViewModel();
        }
    }

    private LineupItemStatus[] ListPrizes(GachaPopupPrizeList list, Func<int, string> name, IEnumerable<PrizeData> prizes)
    {
        // A prize without a gacha item id gets no row, since Uncheck could not address it.
        // Numbering comes after this filter: if the second of three prizes has no id, the others
        // get 0 and 1.
        LineupItemStatus[] rows =
            [.. prizes.Where(static prize => prize.m_gachaItemId.Length > 0).Select(static (prize, index) => new LineupItemStatus(index, prize))];
        list.Rows.Clear();
        foreach (LineupItemStatus status in rows)
        {
            PrizeData prize = status.m_prizeData;
            GachaPrizeElement.Create(list, name(status.m_index)).Init(prize.m_gachaItemId, prize.m_name, prize.m_description, prize.m_payItemId, LookOf(prize));
        }
        return rows;
    }

    private void Uncheck(GachaPopupPrizeList list, Predicate<LineupItemStatus> isIt)
    {
        foreach (LineupItemStatus status in Array.FindAll(m_lineupItemStatusList, isIt))
        {
            list.CheckedElement(status.m_gachaItemId, isChecked: false);
        }
    }

    /// <summary>
    /// A prize whose m_item is null counts as fit for both sexes, as no equipment and as having no
    /// rarity, so callers need not check for it.
    /// </summary>
    private GachaItemLook LookOf(PrizeData? prize) => prize is null
        ? new(0, Me.GetSexBit(), ItemDataSet.BothSexes, (int)GuiImageIndex.IMAGE_NO.IMAGE_NONE, IsEquipment: false, ItemDataSet.RareNameId.None)
        : new(prize.getItemSrcId(), Me.GetSexBit(), prize.m_item?.nEquipLimitSexBit ?? ItemDataSet.BothSexes, prize.getIconNo(Game),
            prize.m_item?.isCategoryEquip() == true, prize.m_item?.rareNameId ?? ItemDataSet.RareNameId.None);

    /// <summary>A row of the line-up.</summary>
    public sealed class LineupItemStatus(int index, PrizeData prize)
    {
        /// <summary>
        /// The index is also the row's place in the array that ListPrizes returns, which is what
        /// lets GetLineupItemStatus look a row up directly.
        /// </summary>
        public readonly int m_index = index, m_payItemId = prize.m_payItemId;
        public readonly string m_gachaItemId = prize.m_gachaItemId;
        public readonly PrizeData m_prizeData = prize;
    }
}
