/*
 * Declares the entry points of the item manager, whose bodies all pass straight to NotBuilt.Yet(),
 * together with the numbers that name its item lists.
 */
namespace yxMobile;

/// <summary>Keeps the items as the server has them.</summary>
public sealed partial class SyncItemManager
{
    public void cleanup() => NotBuilt.Yet();

    public void cleanupGameMain() => NotBuilt.Yet();

    /// <summary>Another character plays.</summary>
    public void characterCleanup() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public void addObserver(ISyncItemManagerObserver observer) => NotBuilt.Yet();

    /// <summary>
    /// The numbers run from 1 to 9 without a gap, so a default value of 0 names no list, and a
    /// position counted from zero is the number minus one.
    /// </summary>
    public enum ItemListType
    {
        /// <summary>What the character carries.</summary>
        ITEM_LIST_ITEMBOX = 1,
        ITEM_LIST_STORAGEBOX = 2,
        ITEM_LIST_DELIVERYBOX = 3,
        ITEM_LIST_SHAREDSTORAGEBOX = 4,
        ITEM_LIST_STORAGEBOXFORDRESSUP = 5,
        ITEM_LIST_STORAGEBOXDRESSUPLINK = 6,
        ITEM_LIST_POSTALSTORAGEBOX = 7,
        ITEM_LIST_ITEMVIEWERBOX = 8,
        ITEM_LIST_BOXGACHA_RECEIVEBOX = 9
    }
}
