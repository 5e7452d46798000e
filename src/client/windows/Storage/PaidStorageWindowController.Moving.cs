/*
 * Carries a move from the tap to the reloaded lists. `TapOperation` checks the selection and opens
 * the question, `ConfirmResult` sends the request, `ShowResult` tells the outcome, and closing
 * that message reloads the storage. `OnFinishReload` then gives the lists back to the player.
 * `CurrentStorageState` goes through SelectItem, Confirm, Communicate and Result, and the checks
 * on it drop taps and answers that come at another time.
 */
using static yxMobile.CStorageWindow;

namespace yxMobile;

/// <summary>The move of the chosen items: the question, the wait, and what came of it.</summary>
public sealed partial class PaidStorageWindowController
{
    public void TapOperation()
    {
        // Keys and the button both lead here, so a second tap while the question is open ends at
        // this check.
        if (CurrentStorageState != StorageState.SelectItem)
        {
            return;
        }

        StorageItemList to = Source.GetOtherStorage();
        // A list that ends up exactly full is allowed: 30 of 30 passes, 31 of 30 does not. The
        // counts and the fee are those of the last `UpdateInformation`.
        if (Source.GetTotalNum() < 1 || to.NumberOfItemCurrent > to.NumberOfItemMax || Balance < m_feeMiniKorb)
        {
            ControlSounds.Play(CSEManager.JoyConSE.CursorNG);
            return;
        }

        ControlSounds.Play(CSEManager.JoyConSE.Select);
        m_confirmDialog.Open(CurrentStorageOperation, m_feeMiniKorb);
        ChangeState(StorageState.Confirm);
    }

    public void ShowResult(SharedStorageCommandResult result)
    {
        // The wait dialog goes first; the result then opens in a dialog of its own, whose closing
        // runs `CallbackResult`.
        m_communicating.Close();
        m_message.OpenDialog(FormatTextCodeToUICode.ConvertToUICode(TextOf(result)), Texts.MES_INDEX_COMMON_CLOSE_STR, isCommunicate: false, CallbackResult);
        ChangeState(StorageState.Result);
    }

    /// <summary>The lists are those of the server again.</summary>
    public void OnFinishReload()
    {
        m_communicating.Close();
        ChangeState(StorageState.SelectItem);
    }

    private string TextOf(SharedStorageCommandResult result) => result switch
    {
        SharedStorageCommandResult.Ok => IsDeposit ? Texts.MES_INDEX_STORAGE_DONE_DEPOSIT : Texts.MES_INDEX_STORAGE_DONE_TAKEOUT,
        SharedStorageCommandResult.Err_NotEnoughMoney => Texts.MES_INDEX_STORAGE_ERR_NOTENOUGH,
        SharedStorageCommandResult.Err_DontImport => Texts.MES_INDEX_STORAGE_ERR_DONTIMPORT,
        SharedStorageCommandResult.Err_DontExport => Texts.MES_INDEX_STORAGE_ERR_DONTEXPORT,
        SharedStorageCommandResult.Err_MaintenanceImport => Texts.MES_INDEX_STORAGE_ERR_MAINTEIMPORT,
        SharedStorageCommandResult.Err_MaintenanceExport => Texts.MES_INDEX_STORAGE_ERR_MAINTEEXPORT,
        SharedStorageCommandResult.Err_StatusIs2 => Texts.MES_INDEX_STORAGE_ERR_STATUS_IS_2,
        SharedStorageCommandResult.Err_KorbOreExportNotAvailable => Texts.MES_INDEX_STORAGE_ERR_KORB_ORE_EXPORT_NOT_AVAILABLE,
        SharedStorageCommandResult.Err_Maintenance => Texts.MES_INDEX_STORAGE_ERR_MAINTENANCE,
        SharedStorageCommandResult.Err_Busy => Texts.MES_INDEX_SHOP_BUSY,
        SharedStorageCommandResult.Err_OtherRequest => Texts.MES_INDEX_STORAGE_ERR_OTHERREQUEST,
        SharedStorageCommandResult.Err_UnregisteredNftItemId => Texts.MES_INDEX_STORAGE_ERR_UNREGISTEREDNFTITEMID,
        SharedStorageCommandResult.Err_TimeOut => Texts.MES_INDEX_STORAGE_ERR_TIMEOUT,
        _ => Texts.MES_INDEX_STORAGE_ERR_ERROR,
    };

    private void ConfirmResult(StorageQuestion.ConfirmResultId answer)
    {
        if (CurrentStorageState != StorageState.Confirm)
        {
            return; // the window was closed meanwhile
        }

        if (answer == StorageQuestion.ConfirmResultId.OK)
        {
            // Entering this state opens the wait dialog, before the request goes out, so
            // `ShowResult` finds it open and can close it.
            ChangeState(StorageState.Communicate);
            Layer.DoMoveStorageItem(CurrentStorageOperation, Source.ListDataList);
        }
        else
        {
            // The ticks are left as they were, so the player can change them and tap again.
            ChangeState(StorageState.SelectItem);
        }
    }

    /// <summary>Whatever came of the move, only the server knows what lies where now.</summary>
    private void CallbackResult()
    {
        if (IsOpen)
        {
            // Opened directly, for the state stays Result during the reload. `ChangeState` would
            // open it only on entering Communicate.
            ShowCommunicating();
            Layer.ReloadStorage();
        }
    }

    private void ShowCommunicating() => m_communicating.OpenDialog(Texts.MES_INDEX_SP_30506, "", isCommunicate: true, callback: null);

    private void OpenKorbOreMessageDialog()
    {
        // No question is open here. The state only keeps `TapOperation`, the list keys and the
        // refill in `Frame` from acting until the message is closed.
        ChangeState(StorageState.Confirm);
        string notice = Texts.MES_INDEX_SP_02733.Replace("<RANK>", $"{Layer.minUserRankNoEkyc}");
        m_message.OpenDialog(FormatTextCodeToUICode.ConvertToUICode(notice), Texts.MES_INDEX_SP_00404, isCommunicate: false, () => ChangeState(StorageState.SelectItem));
    }
}
