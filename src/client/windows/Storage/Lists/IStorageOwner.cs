namespace yxMobile;

/// <summary>A window with two lists of items between which the player moves things: the bag, and a storage or the prizes that wait.</summary>
public interface IStorageOwner
{
    enum StorageOperation
    {
        /// <summary>From the storage into the bag.</summary>
        TakeOut,

        /// <summary>From the bag into the storage.</summary>
        Deposit
    }

    /// <summary>Pop-ups of the details open below it.</summary>
    Node PopupRoot { get; }

    /// <summary>One of the STORAGE_TYPE constants of <see cref="CStorageWindow"/>.</summary>
    int StorageType { get; }

    PaidStorageWindowController.StorageState CurrentStorageState { get; }

    StorageOperation CurrentStorageOperation => StorageOperation.Deposit;

    /// <summary>What the other list holds, and how many slots it has.</summary>
    ItemDataSet[] StoredItems { get; }

    int StoredItemsMax { get; }

    /// <summary>Gives the input to that list.</summary>
    void ChangeCurrentStorage(StorageItemList.StorageOperationType type);

    /// <returns>The list that has the item; null when it has gone.</returns>
    StorageItemList? GetStorageItemListByItemDataSet(ItemDataSet item);

    /// <param name="type">ItemBox for the bag, anything else for the other list.</param>
    StorageItemList GetStorage(StorageItemList.StorageOperationType type);

    SyncItemManager.ItemListType GetStorageItemListType();

    void FinishOpenItemDetailDialog();

    /// <summary>The selection has changed: counts, fee and buttons follow.</summary>
    void UpdateInformation();

    void ChangeState(PaidStorageWindowController.StorageState state);
}
