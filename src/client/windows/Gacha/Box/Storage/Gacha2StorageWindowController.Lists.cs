/*
 * Fills the two item lists, bag and prizes, and works out what the current choice allows.
 * ReceiveGachaSyncItemList sets up both lists and lets the player choose, RefillLists brings them
 * up to date later, and both call UpdateInformation, which sets the counts, the two buttons and
 * the caution. Points are counted from the chosen prizes; the item given for them is the one
 * marked as default in the list that was received.
 */
namespace yxMobile;

/// <summary>Both lists, and what the player's choice comes to.</summary>
public sealed partial class Gacha2StorageWindowController
{
    private const string DefaultExchange = "default";

    /// <summary>What the chosen prizes are worth in exchange.</summary>
    private int m_exchangeAmount;

    /// <summary>What prizes can be exchanged for; null before the server has told.</summary>
    public IReadOnlyList<Gacha2ExchangeItemInfo>? GachaExchangeItemList { get; private set; }

    /// <summary>
    /// Null until the list has come, or when it has no default entry; exchanging is then not
    /// possible.
    /// </summary>
    private Gacha2ExchangeItemInfo? Exchange => GachaExchangeItemList?.FirstOrDefault(static item => item.rare == DefaultExchange);

    public void ReceiveGachaItemList(List<Gacha2ExchangeItemInfo> list) => GachaExchangeItemList = list;

    public StorageItemList? GetStorageItemListByItemDataSet(ItemDataSet item) => Array.Find(m_storageItemList, list => list.GetItemListData(item) is not null);

    public StorageItemList GetStorage(StorageItemList.StorageOperationType type) => type == StorageItemList.StorageOperationType.ItemBox ? Bag : Prizes;

    public SyncItemManager.ItemListType GetStorageItemListType() => Layer.storageItemListType;

    public void FinishOpenItemDetailDialog() => ChangeState(StorageState.Detail);

    public void ChangeCurrentStorage(StorageItemList.StorageOperationType type)
    {
        bool toBag = type == StorageItemList.StorageOperationType.ItemBox;
        if (toBag == (Active == Bag))
        {
            return;
        }

        ControlSounds.Play(CSEManager.JoyConSE.Cursor);
        // Taken from the list being left and handed to both calls, so that the frame appears at
        // the same height in the other one.
        float height = Active.GetDummyPosition();
        Active.SetActiveFrame(active: false, height);
        CurrentStorageType = toBag ? type : StorageItemList.StorageOperationType.Storage;
        Active.SetActiveFrame(active: true, height);
    }

    public void UpdateInformation()
    {
        (int leaving, int arriving) = Prizes.CountSlots();
        (bool isChosen, m_exchangeAmount) = (Prizes.GetTotalNum() > 0, CountPoints());
        Prizes.NumberOfItemCurrent = Prizes.NumberOfItem - leaving;
        Bag.NumberOfItemCurrent = Bag.NumberOfItem + arriving;
        Array.ForEach(m_storageItemList, static list => list.UpdateItemNumLabel());

        // The bag may become exactly full: 58 of 60 with 2 new slots passes, with 3 it does not.
        m_receiveButton.IsEnabled = isChosen && Bag.NumberOfItemCurrent <= Bag.NumberOfItemMax;
        m_exchangeButton.SetShown(!m_gachaInfo.isNotExchange);
        m_exchangeButton.IsEnabled = !m_gachaInfo.isNotExchange && Exchange is { } exchange && m_exchangeAmount >= 1 && HasRoomFor(exchange);

        // Matters only while receiving is disabled: prizes chosen so that slots come free, or a
        // bag with no slot left, put it down to the bag; otherwise the player is asked to choose.
        bool isBagFull = leaving > 0 || Bag.NumberOfItem >= Bag.NumberOfItemMax;
        string caution = m_receiveButton.IsEnabled ? "" : isBagFull ? Texts.MES_INDEX_GACHA2_CAUTION_BAG_FULL : Texts.MES_INDEX_GACHA2_CAUTION_SELECT_ITEM;
        if (m_exchangeAmount > 0 && !m_exchangeButton.IsEnabled)
        {
            caution += (caution.Length > 0 ? "\n" : "")
                + (m_gachaInfo.isNotExchange ? Texts.MES_INDEX_BOXGACHA_RESULT_ERR_ITEM_EXCHANGE : Texts.MES_INDEX_GACHA2_CAUTION_MATERIAL_FULL);
        }

        m_cautionLabel.Text = caution;
    }

    private bool HasRoomFor(Gacha2ExchangeItemInfo exchange)
    {
        ItemDataSet? held = Bag.GetItemDataSetFromItemSrcId(exchange.itemSrcId);
        // A stack already held sets the limit: 95 of 100 takes 5 points but not 6. Without one,
        // the item's own stack size counts, and the bag needs a free slot.
        int stack = held?.nMaxStackCnt ?? exchange.nMaxStackCnt;
        return m_exchangeAmount + (held?.nStackCnt ?? 0) <= stack && (held is not null || Bag.NumberOfItem < Bag.NumberOfItemMax);
    }

    /// <summary>
    /// Two rare pieces and a super rare one make 2 * 3 + 11 = 17. An entry whose item is not found
    /// among the prizes counts nothing.
    /// </summary>
    private int CountPoints() => Prizes.ListDataList.Sum(entry =>
        Prizes.GetItemDataSetFromItemId(entry.m_itemId) is { } item ? entry.m_checkBoxNum * Gacha2ExchangePoints.Of(item.rareNameId) : 0);

    private void ReceiveGachaSyncItemList()
    {
        Bag.SetType(StorageItemList.StorageOperationType.ItemBox);
        Prizes.SetType(StorageItemList.StorageOperationType.GachaStorage);
        foreach (StorageItemList list in m_storageItemList)
        {
            // Uses the type set just above, so SetType has to come first.
            list.UpdateNumberOfItems(list.Type);
        }

        Bag.SetItemList(Active == Bag);
        Prizes.SetItemList(Active == Prizes);
        UpdateInformation();
        EndWaiting();
        Active.SetActiveFrame(active: true, float.MaxValue);
        ChangeState(StorageState.SelectItem);
    }

    /// <summary>The bag changes by itself too.</summary>
    private void RefillLists()
    {
        foreach (StorageItemList list in m_storageItemList)
        {
            list.UpdateNumberOfItems(list.Type);
            list.Refill();
        }

        // Comes after the loop, since it reckons with the new numbers of both lists.
        UpdateInformation();
        Array.ForEach(m_storageItemList, static list => list.UpdateSelectedItem());
    }

    /// <summary>An item that prizes can be exchanged for.</summary>
    /// <param name="rare">"default" for the one that is in use.</param>
    public sealed record Gacha2ExchangeItemInfo(int itemSrcId, string itemName, int nMaxStackCnt, int amount, string rare, int exItemRareId,
        bool isNoUseSexBit);
}
