using static mainMode.ModeCharaSel2.CharaAddSlotData;

namespace mainMode;

/// <summary>Buying one more slot for characters.</summary>
public sealed partial class ModeCharaSel2
{
    /// <summary>Null until the player has agreed to buy.</summary>
    private CharaAddSlotData? m_addSlot;

    private bool IsBuying => m_addSlot?.m_resultCode == CHARACTER_SLOT_BUY_RESULT_PROCESSING;

    /// <returns>The number of the slot that is for sale, from 1; -1 for none.</returns>
    public int getAddSlotId() => m_charaSelData?.m_slotMax + 1 is <= MostSlots and { } slot && Game.getCharacterSlotCost(slot) != -1 ? slot : -1;

    public void clientCharacterSlotPurchaseRequest()
    {
        if (IsBuying)
        {
            return;
        }
        m_addSlot = new();
        int slot = getAddSlotId();
        if (slot == -1)
        {
            EndPurchase(CHARACTER_SLOT_BUY_RESULT_ERROR);
        }
        else if (Game.m_myStatus.m_miniKxPoint.total < Game.getCharacterSlotCost(slot))
        {
            EndPurchase(CHARACTER_SLOT_BUY_RESULT_KX_NOT_ENOUGH);
        }
        else
        {
            _answer.Begin(EndWithoutAnswer);
            Requests.clientCharacterSlotPurchaseRequest(slot);
        }
    }

    public void recvCharacterSlotMaxResult(int result)
    {
        if (IsBuying)
        {
            EndPurchase(result);
        }
    }

    /// <summary>The window has closed. After a purchase the list comes anew, also when the answer to it is late.</summary>
    public void OnAddCharaSlotResult()
    {
        if (m_addSlot?.m_resultCode is CHARACTER_SLOT_BUY_RESULT_OK or CHARACTER_SLOT_BUY_RESULT_ERROR || !AutoSignIn.isConnected())
        {
            Connect();
        }
        else
        {
            ChangeMode(CHRSEL_MODE.SELECT);
        }
        m_addSlot = null;
    }

    private void OfferSlot()
    {
        m_addSlot = null;
        ChangeMode(CHRSEL_MODE.ADD_SLOT);
        ScreenKeys.HideGuide(CharacterSelectControl.JOYCON_GROUP_ID);
        m_screen?.OpenAddSlotWindow();
    }

    private void EndPurchase(int result)
    {
        _answer.End();
        m_addSlot!.m_resultCode = result;
        bool isBought = result == CHARACTER_SLOT_BUY_RESULT_OK, isShort = result == CHARACTER_SLOT_BUY_RESULT_KX_NOT_ENOUGH;
        m_addSlot.m_message = isBought ? Texts.SELECT_SLOT_BOUGHT
            : isShort ? Texts.SELECT_SLOT_TOO_DEAR
            : result == CHARACTER_SLOT_BUY_RESULT_ERROR ? Texts.MES_INDEX_SP_02715 // it may have been bought
            : Texts.SELECT_SLOT_FAILED.Replace("{0}", $"{result}");
        m_screen?.OpenAddSlotResultDialog(m_addSlot.m_message, showKx: isBought || isShort, showPrice: isShort);
    }
}
