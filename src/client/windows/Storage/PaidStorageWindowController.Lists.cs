/*
 * Answers the lists' questions about each other and passes the input from one to the other.
 * `UpdateInformation` turns the ticks into a fee, a balance and slot counts after the move. It
 * stores them in `m_feeMiniKorb` and in `NumberOfItemCurrent` of both lists, where `TapOperation`
 * reads them, so it has to run after a change of the selection.
 */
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
        // Read while `Active` is still the list being left, so that the focus lands on the row
        // nearest to this height in the other one.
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
        // Taking out leaves the button enabled even with nothing ticked; `TapOperation` checks
        // that case itself.
        _operation.IsEnabled = !IsDeposit || (Balance >= m_feeMiniKorb && Bag.GetTotalNum() > 0);
        CountSlots(Source, Source.GetOtherStorage());
    }

    private static void CountSlots(StorageItemList from, StorageItemList to)
    {
        (int leaving, int arriving) = from.CountSlots();
        // With 20 slots in use, 2 leaving gives 18 here, and 3 arriving beside 10 gives 13 there.
        from.NumberOfItemCurrent = from.NumberOfItem - leaving;
        to.NumberOfItemCurrent = to.NumberOfItem + arriving;
        // This also recounts `SelectedCount` from the ticks.
        from.UpdateItemNumLabel();
        to.UpdateItemNumLabel();
    }
}
