namespace yxMobile;

/// <summary>What the two lists ask of their window, and the counts and the fee that follow their selection.</summary>
public sealed partial class PaidStorageWindowController
{
    private bool PaysWithPaidKorb => StorageType == CStorageWindow.STORAGE_TYPE_POSTAL && IsDeposit && Layer.useMiniKorbPaid;

    /// <summary>What the player can pay the fee with.</summary>
    private long Balance => PaysWithPaidKorb ? Game.m_myStatus.miniKorb.m_paid : Game.m_myStatus.miniKorb.total;

    public StorageItemList? GetStorageItemListByItemDataSet(ItemDataSet item) =>
        Array.Find(m_storageItemList, list => list.GetItemListData(item) is not null);

    public StorageItemList GetStorage(StorageItemList.StorageOperationType type) =>
        type == StorageItemList.StorageOperationType.ItemBox ? Bag : Stored;

    public SyncItemManager.ItemListType GetStorageItemListType() => Layer.m_storageItemListType;

    public void FinishOpenItemDetailDialog() => ChangeState(StorageState.Detail);

    public void ChangeCurrentStorage(StorageItemList.StorageOperationType type)
    {
        if (type == CurrentStorageType)
        {
            return;
        }

        ControlSounds.Play(CSEManager.JoyConSE.Cursor);
        float height = Active.GetDummyPosition();
        Active.SetActiveFrame(active: false, height);
        CurrentStorageType = type;
        Active.SetActiveFrame(active: true, height);
    }

    public void UpdateInformation()
    {
        _currency.currencyType = PaysWithPaidKorb ? UIUtility.CurrencyType.MKORB_PAID : UIUtility.CurrencyType.MKORB_TOTAL;
        _korb.Text = UIUtility.GetNumberInsertCommma(Balance);
        m_feeMiniKorb = IsDeposit ? Bag.GetTotalFee() : 0;
        _feeTop.SetShown(IsDeposit);
        _fee.Text = UIUtility.GetNumberInsertCommma(m_feeMiniKorb);
        _fee.Toned(Balance < m_feeMiniKorb ? Tone.Bad : Tone.Main);
        _operation.IsEnabled = !IsDeposit || (Balance >= m_feeMiniKorb && Bag.GetTotalNum() > 0);
        CountSlots(Source, Source.GetOtherStorage());
    }

    /// <summary>Equipment takes a slot for each piece. A stack frees its slot when all of it goes, and takes one where there is none of its kind.</summary>
    private static void CountSlots(StorageItemList from, StorageItemList to)
    {
        int leaving = 0, arriving = 0;
        foreach (StorageItemList.ListData entry in from.ListDataList)
        {
            if (entry.m_checkBoxNum < 1 || from.GetItemDataSetFromItemId(entry.m_itemId) is not { } item)
            {
                continue;
            }

            if (item.isCategoryEquip())
            {
                leaving += entry.m_checkBoxNum;
                arriving += entry.m_checkBoxNum;
            }
            else
            {
                leaving += entry.m_checkBoxNum >= item.nStackCnt ? 1 : 0;
                arriving += to.GetItemDataSetFromItemSrcId(entry.m_itemSrcId) is null ? 1 : 0;
            }
        }

        from.NumberOfItemCurrent = from.NumberOfItem - leaving;
        to.NumberOfItemCurrent = to.NumberOfItem + arriving;
        from.UpdateItemNumLabel();
        to.UpdateItemNumLabel();
    }
}
