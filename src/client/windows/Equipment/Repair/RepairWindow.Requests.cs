/*
 * Sends the requests for a repair, a purchase and the list of kits, and handles what comes back. A
 * request starts the wait in _answer and its reply ends it; when the reply is late,
 * ErrorProcessing shows a message and leads back to the menu. Repairs and purchases also open
 * _waitDialog, which CloseWait takes away, while the list of kits uses _loading. The piece of the
 * last repair request stays in m_repairItem for the reply.
 */
namespace yxMobile;

/// <summary>What the window asks of the server. A repair and a purchase wait in a dialog, the list of kits in the window itself.</summary>
public sealed partial class RepairWindow
{
    public const int RESULT_CODE_SUCCESS = 0, RESULT_CODE_ERROR_DIFF_COST = -90, NET_RESULT_BUSY = -101;

    private readonly AnswerWait _answer = new();
    private ItemDataSet? m_repairItem;
    private Dialog_Wait? _waitDialog;
    private CommonMessageDialog? _messageDialog;

    /// <summary>Opens the list of kits once the server has sent it.</summary>
    public void OnClickedBuyRepairItem()
    {
        _subTitle.Text = Texts.MES_INDEX_REPAIR_SUB_TITLE_BUY_REPAIR_ITEM;
        // Comes before _loading is shown, because ChangeMenu hides it.
        ChangeMenu(eRepairWindowType.BUY_REPAIR_ITEM);
        Requests.clientRepairItemLeftKitRequest();
        _loading.SetShown(true);
        BeginWait();
    }

    public void SendRepairRequest(ItemDataSet item)
    {
        m_repairItem = item;
        var request = new RepairItemDataSet();
        // Allocate clears the set, kit ids included, so it comes before they are filled in;
        // AddRepairItemDataSet ignores a piece for which no room was made.
        request.Allocate(1);
        // Read once, since Kit searches the items at each access; the count and the two ids then
        // describe the same kit.
        ItemDataSet? kit = Kit;
        request.AddRepairItemDataSet(item, dressUpItemSrcId: 0, kitCount: kit is null ? 0 : 1);
        (request.m_repairKitItemId, request.m_repairKitItemSrcId) = (kit?.lItemId ?? 0, kit?.nItemSrcId ?? 0);
        Requests.clientRepairItemRequest2(_layer?.m_npcId ?? 0, [request]);
        ShowWait();
    }

    public void SendBuyKitRequest(ItemDataSet kit, int count)
    {
        Requests.clientRepairItemBuyKitRequest(kit.nItemSrcId, count);
        ShowWait();
    }

    /// <param name="kits">The last of each sort is offered.</param>
    public void recvRepairItemLeftKit(List<ItemDataSet> kits)
    {
        if (m_currentWindowType != eRepairWindowType.BUY_REPAIR_ITEM)
        {
            return; // the player has gone back meanwhile
        }

        _answer.End();
        _loading.SetShown(false);
        m_buyRepairItemMenu.SetShown(true);
        // A kit that answers to both tests counts as one for equipment, because the first search
        // rejects it. Either argument is null when the server sent no such kit.
        m_buyRepairItemMenu.Init(
            kits.FindLast(static kit => !kit.isRepairItemKit() && kit.isRepairDressUpItemKit()),
            kits.FindLast(static kit => kit.isRepairItemKit()));
        Window.Focus.First = m_buyRepairItemMenu.First;
    }

    public void RecvRepairItemCommandResult(byte[] bytes, int length)
    {
        CloseWait();
        var body = new BinaryAdapter(bytes, start: 0, length);
        // Stands in only when the reply has no entries; otherwise the id of the last entry read
        // replaces it.
        long itemId = m_repairItem?.lItemId ?? 0;
        int code = RESULT_CODE_SUCCESS;
        // A 16-bit count is followed by entries of a 64-bit id and a 32-bit code. Reading stops at
        // the first code that is not success, so with the codes 0, -90, 0 the second entry decides
        // and the third is not read. It also stops when no bytes are left, whatever the count
        // says.
        for (int left = body.readInt16(); left > 0 && code == RESULT_CODE_SUCCESS && body.leftSize() > 0; left--)
        {
            itemId = body.readInt64();
            code = body.readInt32();
        }

        if (code != RESULT_CODE_SUCCESS)
        {
            OpenRepairItemErrorDialog(code);
            return;
        }

        RepairResultDialog dialog = Popups.Open<RepairResultDialog>(m_popupRoot, RepairResultDialog.Path, Sizes.WindowDepth);
        // The row and the details change only when the player closes the dialog.
        dialog.closeEvent = () => m_repairMenu.UpdateBaseItem(itemId);
    }

    public void RecvBuyKitResult(int code)
    {
        CloseWait();
        if (code == RESULT_CODE_SUCCESS)
        {
            m_buyRepairItemMenu.Bought();
            ShowMessage(Texts.REPAIR_KIT_BOUGHT);
        }
        else
        {
            ShowMessage(Texts.REPAIR_KIT_REFUSED);
        }
    }

    /// <summary>Says the same for every code.</summary>
    public void OpenRepairItemErrorDialog(int resultCode)
    {
        Log.Info($"The repair was refused: {resultCode}");
        ErrorProcessing(Texts.MES_INDEX_REPAIR_FAILED_MESSAGE);
    }

    /// <summary>Leads back to the menu.</summary>
    public void ErrorProcessing(string message)
    {
        CloseWait();
        ShowMessage(message);
        _messageDialog!.AddFinishAction(() =>
        {
            // The message can be closed after the window itself has gone, and then there is no
            // menu to lead back to.
            if (this.Live())
            {
                ChangeMenu(eRepairWindowType.TOP_MENU);
            }
        });
    }

    public void CloseDialog()
    {
        CloseWait();
        ZQUITools.DestroyGameObject(_messageDialog);
        _messageDialog = null;
    }

    /// <summary>
    /// Without this the late action could still run and open a message for a window that has been
    /// destroyed.
    /// </summary>
    protected override void Destroyed() => _answer.End();

    private void ShowMessage(string message)
    {
        _messageDialog = CommonMessageDialog.CreateWindow(Sizes.WindowDepth, m_popupRoot);
        _messageDialog.AddMaskClickedAction(_messageDialog.Close);
        _messageDialog.SetMessage(message);
    }

    private void ShowWait()
    {
        _waitDialog = Dialog_Wait.CreateWindow(m_popupRoot);
        _waitDialog.SetMessageText(Texts.MES_INDEX_SP_30506);
        BeginWait();
    }

    private void CloseWait()
    {
        _answer.End();
        // Also reached when no dialog was opened, as after a late list of kits, or when it has
        // already been destroyed.
        if (_waitDialog.Live())
        {
            _waitDialog!.Close();
        }

        _waitDialog = null;
    }

    private void BeginWait() => _answer.Begin(late: () => ErrorProcessing(Texts.MES_INDEX_SP_02715));
}
