/*
 * Takes the server's answers about prices and purchases and leads each to the window that waits
 * for it. A price answer passes through TakeOffer, which keeps the offer in _offer and opens the
 * confirm dialog; a purchase answer passes through TakePurchase, which shows the old and the new
 * slot count. Both ask WaitingIn first, so the state and the storage type of the extend window
 * decide whether an answer still counts. Bag answers go to BagWindow instead when no extend window
 * is open.
 */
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

    // A body is null or empty when the server has failed.

    public void recvBuySharedStorageSlotDataResult(BinaryAdapter? body) => TakeOffer(body, StorageOperationType.Storage);

    public void recvBuyPostalStorageSlotDataResult(BinaryAdapter? body) => TakeOffer(body, StorageOperationType.PostalStorage);

    public void recvBuyItemBoxSlotDataResult(BinaryAdapter? body)
    {
        // Both windows send the same bag request, and the answer does not say which one asked. An
        // open extend window therefore takes it, and the item window gets it only without one.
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
            // The offer is passed on without being stored: _offer belongs to purchases made in the
            // extend window.
            var offer = SlotOffer.Read(body!);
            BagWindow?.RecvItemBoxSlotDataResult(offer.IsPossible, offer.Slots, offer.MostSlots, offer.KxPrice, offer.KorbPrice, offer.Added);
        }
    }

    public void recvBuySharedStorageSlotCommandResult(BinaryAdapter? body) => TakePurchase(body, StorageOperationType.Storage);

    public void recvBuyPostalStorageSlotCommandResult(BinaryAdapter? body) => TakePurchase(body, StorageOperationType.PostalStorage);

    public void recvBuyItemBoxSlotCommandResult(BinaryAdapter? body)
    {
        if (m_extendController is not null)
        {
            TakePurchase(body, StorageOperationType.ItemBox);
            return;
        }

        if (IsFailed(body))
        {
            BagWindow?.RecvOtherError();
            return;
        }

        switch (ReadPurchase(body!, out _))
        {
            // Not a final answer, so the item window is told nothing yet.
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
        // A Processing answer is read no further than its code, so purse and slots stay as they
        // were. Other codes, refusals included, are followed by two Kx numbers, two Korb numbers
        // and the slot count, which must be read in this order.
        if (result != Processing)
        {
            PlayerDataSet status = Game.m_myStatus;
            status.m_miniKxPoint = new(body.readInt64(), body.readInt64());
            status.m_miniKorb = new(body.readInt64(), body.readInt64());
            slots = body.readInt16();
        }

        return result;
    }

    /// <summary>An answer that comes too late finds the player with something else, perhaps with the room of another place.</summary>
    /// <returns>Null when nobody waits for the answer.</returns>
    private ExtendSlotWindowController? WaitingIn(ExtendSlotState state, StorageOperationType type) =>
        m_extendController is { } view && view.CurrentState == state && view.ExtendStorageType == type ? view : null;

    private void TakeOffer(BinaryAdapter? body, StorageOperationType type)
    {
        if (WaitingIn(ExtendSlotState.CommGetInfo, type) is not { } view)
        {
            return;
        }

        _answer.End();

        if (IsFailed(body))
        {
            view.ShowResult(Result.OtherError);
            return;
        }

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

    private void TakePurchase(BinaryAdapter? body, StorageOperationType type)
    {
        int slots = 0;
        // Read before the check for a waiting view, since a purchase that is answered after the
        // time-out has still changed the balances. A failed body gives null, which ends as
        // OtherError below.
        int? result = IsFailed(body) ? null : ReadPurchase(body!, out slots); // the purse is new in any case
        if (WaitingIn(ExtendSlotState.CommExtendSlot, type) is not { } view)
        {
            return;
        }

        if (result == Processing)
        {
            // The state stays CommExtendSlot, so the final answer still passes WaitingIn when it
            // comes.
            _answer.Extend();
            return;
        }

        _answer.End();
        // The old count comes from the stored offer, the new one from the answer: with 40 slots
        // offered and 45 read, a success shows 40 → 45.
        view.ShowResult(result switch
        {
            Bought => Result.OK,
            TooFewKx or TooFewKorb => Result.NotEnoughMoney,
            _ => Result.OtherError,
        }, _offer.Slots, slots);
    }
}
