namespace yxMobile;

/// <summary>The bag's logic: it owns the view, and on closing sends the changed locks and stores the shortcuts.</summary>
public sealed partial class CItemSimpleWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ITEM_SIMPLE_WINDOW, "ItemSimpleWindow")
{
    private const int Sold = 1;

    /// <summary>For a change of locks.</summary>
    private readonly AnswerWait _answer = new();

    private ItemWindowControl_New? m_itemWindowControl;
    private bool m_openLayerFlag;

    /// <summary>The help on locks has not been shown in this opening.</summary>
    private bool m_lockHelpFlag = true;

    public ItemWindowControl_New? itemWindow => m_itemWindowControl.Live() ? m_itemWindowControl : null;

    public void cleanup()
    {
        ReleaseView(); // one that was open when the world was left shows another visit's items
        m_openLayerFlag = false;
        resetReturnWork();
    }

    public override bool isOpenLayer() => m_openLayerFlag;

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => true;

    public override bool openLayer(int param)
    {
        if (m_openLayerFlag)
        {
            return false;
        }

        if (itemWindow is null)
        {
            m_itemWindowControl = ItemWindowControl_New.CreateWindow();
            if (m_itemWindowControl is null)
            {
                return false;
            }

            m_itemWindowControl.Init();
            m_itemWindowControl.listener = this;
        }

        RestoreFromReturnWork();
        m_openLayerFlag = true;
        return true;
    }

    public override void closeLayer()
    {
        sendLockStatus();
        _answer.End(); // the locks are the server's matter now
        ReleaseView();
        Game.m_MainUI.m_shortcutManager2.save(true);
        Game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);
        m_openLayerFlag = false;
    }

    public override bool proceed(float oneFrameSpeed) => true;

    public void recvItemCommandResult(int itemCommand, int result) =>
        itemWindow?.recvItemCommandResult(itemCommand, (CItemWindow.ItemCommandResult)result);

    public void recvBulkItemCommandResult(int result)
    {
        if (m_selCategory == ITEM_CATEGORY_SELL && result == Sold)
        {
            Sounds.PlaySE(PlaySE_ID.ShopPayment);
        }

        _answer.End();
        if (m_mode != Mode.Detail)
        {
            makeReturnWorkList();
        }
    }

    /// <summary>The server gets for each item the state that it had before the change.</summary>
    private void sendLockStatus()
    {
        if (itemWindow?.getLockList() is not { Count: > 0 } changed)
        {
            return;
        }

        Requests.clientBulkItemCommandNotify(SendMessage.BULK_ITEM_COMMAND_ID_CHANGE_LOCK_STATE,
            [.. changed.Select(static item => item.lItemId)], [.. changed.Select(static item => item.nLockState ^ 1)]);
        _answer.Begin(late: closeLayer);
    }

    private void ReleaseView()
    {
        itemWindow?.release();
        m_itemWindowControl = null;
    }
}
