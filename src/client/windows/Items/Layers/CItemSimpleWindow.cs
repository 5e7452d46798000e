namespace yxMobile;

/// <summary>The bag's logic: it owns the view, and on closing sends the changed locks and stores the shortcuts.</summary>
public sealed partial class CItemSimpleWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ITEM_SIMPLE_WINDOW, "ItemSimpleWindow")
{
    /// <summary>Milliseconds to wait for the answer to a change of locks.</summary>
    private const int TIMEOUT = 30000;
    private const int NotWaiting = -1, Sold = 1;

    private ItemWindowControl_New? m_itemWindowControl;
    private bool m_openLayerFlag;

    /// <summary>The help on locks has not been shown in this opening.</summary>
    private bool m_lockHelpFlag = true;
    private long m_netWaitTime = NotWaiting;

    public ItemWindowControl_New? itemWindow => m_itemWindowControl.Live() ? m_itemWindowControl : null;

    private bool m_netWaitFlag => m_netWaitTime != NotWaiting;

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
        m_netWaitTime = NotWaiting;
        m_openLayerFlag = true;
        return true;
    }

    public override void closeLayer()
    {
        sendLockStatus();
        ReleaseView();
        Game.m_MainUI.m_shortcutManager2.save(true);
        Game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);
        m_openLayerFlag = false;
    }

    public override bool proceed(float oneFrameSpeed)
    {
        if (m_openLayerFlag && m_netWaitFlag && JavaSystem.currentTimeMillisStatic() - m_netWaitTime > TIMEOUT)
        {
            closeLayer();
        }

        return true;
    }

    public void recvItemCommandResult(int itemCommand, int result) =>
        itemWindow?.recvItemCommandResult(itemCommand, (CItemWindow.ItemCommandResult)result);

    public void recvBulkItemCommandResult(int result)
    {
        if (m_selCategory == ITEM_CATEGORY_SELL && result == Sold)
        {
            Sounds.PlaySE(PlaySE_ID.ShopPayment);
        }

        m_netWaitTime = NotWaiting;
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
        m_netWaitTime = JavaSystem.currentTimeMillisStatic();
    }

    private void ReleaseView()
    {
        itemWindow?.release();
        m_itemWindowControl = null;
    }
}
