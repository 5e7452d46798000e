namespace yxMobile;

/// <summary>Gifts and other things that wait for the player.</summary>
public sealed partial class SendMessage
{
    public const int DELIVERY_ITEM_TAKE_DUKIT_REQ_FLAG_NONE = 0, DELIVERY_ITEM_TAKE_DUKIT_REQ_FLAG_COMP = 1, DELIVERY_ITEM_TAKE_DUKIT_REQ_FLAG_SEP = 2;

    /// <summary>Asks whether something new has arrived.</summary>
    public void clientDeliveryItemNewInfoRequest() => Begin(CL_DELIVERY_ITEM_NEWINFO_REQUEST).Text(Game.getLastCheckDeliveryItemNewInfoDate()).Send();

    [Spare]
    public void clientDeliveryItemListRequest3(int reqNo, int mask, bool needAllList, bool openMode, long[]? idList) =>
        ItemListRequest(CL_DELIVERY_ITEMLIST_REQUEST3, reqNo, mask, needAllList, openMode, idList).Send();

    /// <returns>False also when the character cannot use its hands now.</returns>
    [Spare]
    public bool clientDeliveryItemCommandRequest3(int reqNo, int syncSessionId, List<DeliveryCommandIndexData> commandIndexList,
        int itemCommand, int param1, int param2)
    {
        if (itemCommand is not (ITEM_COMMAND_ID_EQUIP or ITEM_COMMAND_ID_CLEAR_NEW_BADGE) && !CanHandle(Texts.ITEM_NO_DELIVERY_BOX))
        {
            return false;
        }
        GameRequest request = Begin(CL_DELIVERY_ITEM_COMMAND_REQUEST3).Int32(reqNo).Int32(syncSessionId).Int32(itemCommand).Int32(param1)
            .Int32(param2).Int32(commandIndexList.Count);
        foreach (DeliveryCommandIndexData range in commandIndexList)
        {
            request.Int32(range.m_startPayIndex).Int16(range.m_reqItemNum).Int16(0);
        }
        return request.Send();
    }

    [Spare]
    public void clientDeliveryItemTakeDUKitRequest(int flags) => Begin(CL_DELIVERY_ITEM_TAKE_DUKIT_REQUEST).Byte(flags).Send();

    /// <summary>Things that stand one after the other in the box.</summary>
    public readonly record struct DeliveryCommandIndexData(int m_startPayIndex, int m_reqItemNum);
}
