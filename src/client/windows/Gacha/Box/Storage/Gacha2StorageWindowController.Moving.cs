/*
 * Moves the ticked prizes in one round trip to the server. The buttons and the key shortcuts meet
 * in Ask, which opens the question; ConfirmResult sends the command through DoTakeOut, and
 * ShowResult turns the answer code into a message. Closing that message reloads the lists after a
 * success or leaves the page after an error. Each step first checks m_state, so an answer that
 * comes after the page has closed does nothing.
 */
namespace yxMobile;

/// <summary>Taking prizes out and exchanging them: the question, the wait, and what came of it.</summary>
public sealed partial class Gacha2StorageWindowController
{
    /// <summary>
    /// Kept from the question until the answer, because both the command and the success text
    /// depend on it.
    /// </summary>
    private Gacha2StorageConfirmDialog.Operation StorageConfirmOperation { get; set; }

    /// <summary>The server's answer to a move.</summary>
    public void ShowResult(int code)
    {
        if (m_state != StorageState.Communicate)
        {
            return;
        }

        EndWaiting();
        bool isDone = code == Gacha2WindowController.BOXGACHA_RESULT_OK;
        Gacha2WindowController.State next = default;
        m_owner.GetErrorTitleAndMessage(code, out _, out string message, ref next);
        if (isDone)
        {
            message = StorageConfirmOperation == Gacha2StorageConfirmDialog.Operation.TakeOut
                ? Texts.MES_INDEX_GACHA2_SUCCESS_TAKEOUT : Texts.MES_INDEX_GACHA2_SUCCESS_EXCHANGE;
        }

        m_state = isDone ? StorageState.Result : StorageState.Error;
        m_messageDialog.OpenDialog(FormatTextCodeToUICode.ConvertToUICode(message), Texts.MES_INDEX_COMMON_CLOSE_STR, isCommunicate: false, CallbackResult);
    }

    private void TapTakeOut() => Ask(Gacha2StorageConfirmDialog.Operation.TakeOut, m_receiveButton);

    private void TapExchange() => Ask(Gacha2StorageConfirmDialog.Operation.Exchange, m_exchangeButton);

    private void Ask(Gacha2StorageConfirmDialog.Operation operation, Button button)
    {
        if (m_state != StorageState.SelectItem)
        {
            return;
        }

        // The key shortcuts get here without a click on the button, so its state has to be checked
        // again.
        if (!button.IsEnabled || !button.IsOn)
        {
            ControlSounds.Play(CSEManager.JoyConSE.CursorNG);
            return;
        }

        StorageConfirmOperation = operation;
        m_confirmDialog.Open(operation, Exchange, Exchange is { } item ? Bag.GetHaveItemNum(item.itemSrcId) : 0, m_exchangeAmount, Game.m_myStatus.GetSexBit());
        ChangeState(StorageState.Confirm);
    }

    private void ConfirmResult(StorageQuestion.ConfirmResultId answer)
    {
        if (m_state != StorageState.Confirm)
        {
            return; // the page was closed meanwhile
        }

        if (answer == StorageQuestion.ConfirmResultId.OK)
        {
            // The state changes before the command goes out, since ShowResult drops an answer that
            // finds any state but Communicate.
            ChangeState(StorageState.Communicate);
            DoTakeOut();
        }
        else
        {
            ChangeState(StorageState.SelectItem);
            Active.ResumeFocusKeyNavigation();
        }
    }

    private void DoTakeOut()
    {
        Dictionary<int, int> chosen = [];
        foreach (StorageItemList.ListData entry in Prizes.ListDataList.Where(static entry => entry.m_checkBoxNum > 0))
        {
            // Rows of 2 and 3 pieces with the same m_itemSrcId are sent as one entry of 5.
            chosen[entry.m_itemSrcId] = chosen.GetValueOrDefault(entry.m_itemSrcId) + entry.m_checkBoxNum; // two rows may hold the same kind
        }

        Requests.clientBoxGachaItemCommand(m_gachaInfo.gachaId, StorageConfirmOperation == Gacha2StorageConfirmDialog.Operation.Exchange, chosen);
    }

    private void CallbackResult()
    {
        if (m_state == StorageState.Error)
        {
            m_owner.TapTopMenuBack();
        }
        else if (m_state == StorageState.Result)
        {
            ChangeState(StorageState.Loading);
        }
    }
}
