using static yxMobile.ExtendSlotWindowController;
using static yxMobile.StorageItemList;

namespace yxMobile;

/// <summary>Prices and purchases. What is about the bag goes to the item window when that has asked.</summary>
public sealed partial class CBuySharedStorageSlotWindow
{
    private const int Bought = 1, Processing = 2, TooFewKx = -2, TooFewKorb = -3;

    /// <summary>Null when the player has closed its dialog about room.</summary>
    private static ItemWindowControl_New? BagWindow =>
        ItemWindowControl_New.Instance is { GetSendResult: not ItemWindowControl_New.SendResult.OVER } bag ? bag : null;

    /// <summary>The view that waits for an answer. One that shows a result already wants no other.</summary>
    private ExtendSlotWindowController? Waiting => m_extendController is { CurrentState: not ExtendSlotState.Result } view ? view : null;

    // A body is null or empty when the server has failed.

    public void recvBuySharedStorageSlotDataResult(BinaryAdapter? body) => TakeOffer(body, StorageOperationType.Storage);

    public void recvBuyPostalStorageSlotDataResult(BinaryAdapter? body) => TakeOffer(body, StorageOperationType.PostalStorage);

    public void recvBuyItemBoxSlotDataResult(BinaryAdapter? body)
    {
        if (m_extendController is not null)
        {
            TakeOffer(body, StorageOperationType.ItemBox);
        }
        else if (IsFailed(body))
        {
            BagWindow?.RecvOtherError();
        }
        else
        {
            var offer = SlotOffer.Read(body!);
            BagWindow?.RecvItemBoxSlotDataResult(offer.IsPossible, offer.Slots, offer.MostSlots, offer.KxPrice, offer.KorbPrice, offer.Added);
        }
    }

    public void recvBuySharedStorageSlotCommandResult(BinaryAdapter? body) => TakePurchase(body);

    public void recvBuyPostalStorageSlotCommandResult(BinaryAdapter? body) => TakePurchase(body);

    public void recvBuyItemBoxSlotCommandResult(BinaryAdapter? body)
    {
        if (m_extendController is not null)
        {
            TakePurchase(body);
            return;
        }

        if (IsFailed(body))
        {
            BagWindow?.RecvOtherError();
            return;
        }

        switch (ReadPurchase(body!, out _))
        {
            case Processing:
                break;
            case Bought:
                BagWindow?.recvBuyItemBoxSlotResult_OK();
                break;
            case TooFewKx or TooFewKorb:
                BagWindow?.recvBuyItemBoxSlotResult_NotEnoughMoney();
                break;
            default:
                BagWindow?.RecvOtherError();
                break;
        }
    }

    private static bool IsFailed(BinaryAdapter? body) => body is null || body.leftSize() == 0;

    /// <summary>Also brings the purse up to date.</summary>
    private static int ReadPurchase(BinaryAdapter body, out int slots)
    {
        slots = 0;
        int result = body.readInt32();
        if (result != Processing)
        {
            PlayerDataSet status = Game.m_myStatus;
            status.m_miniKxPoint = new(body.readInt64(), body.readInt64());
            status.m_miniKorb = new(body.readInt64(), body.readInt64());
            slots = body.readInt16();
        }

        return result;
    }

    private void TakeOffer(BinaryAdapter? body, StorageOperationType type)
    {
        if (Waiting is not { CurrentState: ExtendSlotState.CommGetInfo } view || view.ExtendStorageType != type)
        {
            return; // too late: the player has gone back, and may ask for another price now
        }

        if (IsFailed(body))
        {
            view.ShowResult(Result.OtherError);
            return;
        }

        (m_networkTimeOut, m_infinityWaiting) = (0, false);
        _offer = SlotOffer.Read(body!);
        if (_offer.IsPossible)
        {
            view.OpenConfirmDialog(type, _offer.Slots, _offer.KxPrice, _offer.KorbPrice, _offer.Added);
        }
        else
        {
            view.ShowResult(Result.OverTheLimit);
        }
    }

    private void TakePurchase(BinaryAdapter? body)
    {
        if (IsFailed(body))
        {
            Waiting?.ShowResult(Result.OtherError);
            return;
        }

        int result = ReadPurchase(body!, out int slots);
        m_infinityWaiting = result == Processing;
        if (m_infinityWaiting)
        {
            return;
        }

        m_networkTimeOut = 0;
        Waiting?.ShowResult(result switch
        {
            Bought => Result.OK,
            TooFewKx or TooFewKorb => Result.NotEnoughMoney,
            _ => Result.OtherError,
        }, _offer.Slots, slots);
    }
}
