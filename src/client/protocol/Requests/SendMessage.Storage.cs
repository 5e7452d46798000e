/*
 * Lists and moves items in the storages, buys more slots, and books the inn. Two private helpers
 * write the parts that the storages share: ItemListRequest for lists and Move for transfers. They
 * return the request unsent, so that a caller can add the NPC where the message has one, and the
 * caller must then call Send. Nothing is checked against the contents of a storage here.
 */
namespace yxMobile;

/// <summary>Things in storages, how much these hold, and the inn. The request number and the session are those of the item lists that are kept in step.</summary>
public sealed partial class SendMessage
{
    /// <param name="mask">Which kinds of items.</param>
    public void clientStorageItemListRequest2(int reqNo, int mask, bool needAllList, bool openMode, long[]? idList) =>
        ItemListRequest(CL_STORAGE_ITEMLIST_REQUEST2, reqNo, mask, needAllList, openMode, idList).Send();

    /// <summary>
    /// The NPC is the first parameter but the last field, after the ids that the helper has
    /// written.
    /// </summary>
    public void clientSharedStorageItemListRequest(int npcId, int reqNo, int mask, bool needAllList, bool openMode, long[]? idList) =>
        ItemListRequest(CL_SHARED_STORAGE_ITEMLIST_REQUEST, reqNo, mask, needAllList, openMode, idList).Int32(npcId).Send();

    public void clientPostalStorageItemListRequest(int npcId, int reqNo, int mask, bool needAllList, bool openMode, long[]? idList) =>
        ItemListRequest(CL_POSTAL_STORAGE_ITEMLIST_REQUEST, reqNo, mask, needAllList, openMode, idList).Int32(npcId).Send();

    /// <summary>
    /// Needs no NPC, so the helper's request is sent as it is.
    /// </summary>
    public void clientStorageForDressUpItemListRequest(int reqNo, int mask, bool needAllList, bool openMode, long[]? idList) =>
        ItemListRequest(CL_STORAGE_FOR_DRESSUP_ITEMLIST_REQUEST, reqNo, mask, needAllList, openMode, idList).Send();

    /// <param name="itemNum">Not used: all items of the list move.</param>
    [Spare]
    public void clientStorageItemCommandRequest2(int reqNo, int syncSessionId, MoveStorageItemData[]? itemList, int itemNum, int moveDir) =>
        Move(CL_STORAGE_ITEM_COMMAND_REQUEST2, reqNo, syncSessionId, itemList, moveDir).Send();

    /// <param name="itemNum">How many of the list move.</param>
    public void clientSharedStorageItemCommandRequest(int npcId, int reqNo, int syncSessionId, MoveStorageItemData[] itemList, int itemNum, int moveDir) =>
        Move(CL_SHARED_STORAGE_ITEM_COMMAND_REQUEST, reqNo, syncSessionId, itemList.AsSpan(0, itemNum), moveDir).Int32(npcId).Send();

    /// <summary>
    /// The array may be longer than what moves: with 10 entries and itemNum 3, the first 3 are sent
    /// and the count is 3. An itemNum below 0 or above the length throws in AsSpan, before a
    /// request is begun.
    /// </summary>
    public void clientPostalStorageItemCommandRequest(int npcId, int reqNo, int syncSessionId, MoveStorageItemData[] itemList, int itemNum, int moveDir) =>
        Move(CL_POSTAL_STORAGE_ITEM_COMMAND_REQUEST, reqNo, syncSessionId, itemList.AsSpan(0, itemNum), moveDir).Int32(npcId).Send();

    /// <summary>
    /// Also takes the first itemNum entries, but adds no NPC.
    /// </summary>
    [Spare]
    public void clientStorageForDressUpItemCommandRequest(int reqNo, int syncSessionId, MoveStorageItemData[] itemList, int itemNum, int moveDir) =>
        Move(CL_STORAGE_FOR_DRESSUP_ITEM_COMMAND_REQUEST, reqNo, syncSessionId, itemList.AsSpan(0, itemNum), moveDir).Send();

    // More room

    public void clientBuySharedStorageSlotDataRequest(int npcId) => Begin(CL_BUY_SHARED_STORAGE_SLOT_DATA_REQUEST).Int32(npcId).Send();

    /// <summary>
    /// The flag is written as an Int32, and the NPC goes last although it is the first parameter.
    /// </summary>
    public void clientBuySharedStorageSlotCommandRequest(int npcId, int num, bool useMiniKorb) =>
        Begin(CL_BUY_SHARED_STORAGE_SLOT_COMMAND_REQUEST).Int32(num).Int32(useMiniKorb).Int32(npcId).Send();

    public void clientBuyPostalStorageSlotDataRequest(int npcId) => Begin(CL_BUY_POSTAL_STORAGE_SLOT_DATA_REQUEST).Int32(npcId).Send();

    public void clientBuyPostalStorageSlotCommandRequest(int npcId, int num, bool useMiniKorb) =>
        Begin(CL_BUY_POSTAL_STORAGE_SLOT_COMMAND_REQUEST).Int32(num).Int32(useMiniKorb).Int32(npcId).Send();

    public void clientBuyItemBoxSlotDataRequest() => Begin(CL_BUY_ITEM_BOX_SLOT_DATA_REQUEST).Send();

    /// <summary>
    /// Like the purchases for the storages, but without an NPC at the end.
    /// </summary>
    public void clientBuyItemBoxSlotCommandRequest(int num, bool useMiniKorb) =>
        Begin(CL_BUY_ITEM_BOX_SLOT_COMMAND_REQUEST).Int32(num).Int32(useMiniKorb).Send();

    /// <summary>
    /// Here the NPC is the first field, unlike in the storage requests.
    /// </summary>
    public bool clientInnReserveRequest(int npcId, int innType) => Begin(CL_INN_RESERVE_REQUEST).Int32(npcId).Int32(innType).Send();

    public bool clientInnStayRequest(long transactionId) => Begin(CL_INN_STAY_REQUEST).Int64(transactionId).Send();

    /// <summary>
    /// A null idList is written as a count of 0. The count is an Int16 while the ids are Int64, and
    /// both flags take a Byte each.
    /// </summary>
    private GameRequest ItemListRequest(int id, int reqNo, int mask, bool needAllList, bool openMode, long[]? idList) =>
        Begin(id).Int32(reqNo).Int32(mask).Byte(needAllList).Byte(openMode).Int16(idList?.Length ?? 0).Int64s(idList);

    /// <summary>
    /// Takes a span, so callers can pass a whole array or its beginning without copying. A null
    /// array becomes an empty span and gives a count of 0.
    /// </summary>
    private GameRequest Move(int id, int reqNo, int syncSessionId, ReadOnlySpan<MoveStorageItemData> items, int moveDir)
    {
        // The direction stands once in the header and holds for all items, so a single request
        // cannot move things both ways.
        GameRequest request = Begin(id).Int32(reqNo).Int32(syncSessionId).Int16(items.Length).Byte(moveDir);
        foreach (MoveStorageItemData item in items)
        {
            // Id and amount go in pairs, and the amount has to fit in 16 bits.
            request.Int64(item.m_itemId).Int16(item.m_stackCnt);
        }
        return request;
    }

    /// <summary>So many of an item.</summary>
    public readonly record struct MoveStorageItemData(long m_itemId, int m_stackCnt);
}
