/*
 * Reads the answers about bag slots and passes them to the item window: the offer with its limits
 * and prices, or the result of a purchase. New balances go to the player's own data even when that
 * window is gone.
 */
namespace yxMobile;

/// <summary>The answers about more room in the bag, which go to the item window.</summary>
public sealed partial class CBuySharedStorageSlotWindow
{
    private const int Bought = 1, Processing = 2, TooFewKx = -2, TooFewKorb = -3;

    /// <summary>
    /// Null when there is no item window or its result is already OVER; the answers then reach no
    /// window.
    /// </summary>
    private static ItemWindowControl_New? Bag =>
        ItemWindowControl_New.Instance is { GetSendResult: not ItemWindowControl_New.SendResult.OVER } bag ? bag : null;

    /// <param name="body">Null for a failed answer.</param>
    public void recvBuyItemBoxSlotDataResult(BinaryAdapter? body)
    {
        if (body is null || body.leftSize() == 0)
        {
            Bag?.RecvOtherError();
            return;
        }

        // The reads follow the layout of the message, so their order and widths must stay.
        int current = body.readInt16();
        int most = body.readInt16();
        long kxPrice = body.readInt64();
        long korbPrice = body.readInt64();
        int added = body.readInt16();
        // The first argument is true only if slots are added and the limit is not reached: with
        // current 100 and most 100 it is false.
        Bag?.RecvItemBoxSlotDataResult(added > 0 && current < most, current, most, kxPrice, korbPrice, added);
    }

    /// <param name="body">Null for a failed answer.</param>
    public void recvBuyItemBoxSlotCommandResult(BinaryAdapter? body)
    {
        if (body is null || body.leftSize() == 0)
        {
            Bag?.RecvOtherError();
            return;
        }

        int result = body.readInt32();
        if (result == Processing)
        {
            return;
        }

        // Stored before the window is told, and for failures too, but not for Processing, which
        // has left above.
        PlayerDataSet status = Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET).m_myStatus;
        status.m_miniKxPoint = new(body.readInt64(), body.readInt64());
        status.m_miniKorb = new(body.readInt64(), body.readInt64());
        switch (result)
        {
            case Bought:
                Bag?.recvBuyItemBoxSlotResult_OK();
                break;
            case TooFewKx or TooFewKorb:
                Bag?.recvBuyItemBoxSlotResult_NotEnoughMoney();
                break;
            default:
                Bag?.RecvOtherError();
                break;
        }
    }
}
