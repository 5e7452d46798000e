namespace yxMobile;

/// <summary>What the shop shows: a wait, the menu, or the window to buy or to sell.</summary>
public sealed partial class CVendorWindow
{
    private const int TradeMessage = 1631, CancelMessage = 1632, BuyMessage = 1633, SellMessage = 1634;

    private const int VENDOR_MENU_SELECT_BUY = 0, VENDOR_MENU_SELECT_SELL = 1, VENDOR_MENU_SELECT_CANCEL = 2, VENDOR_MEDAL_MENU_SELECT_CANCEL = 1;
    private const int NotChosen = -1;

    /// <summary>The wait for an answer, or the notice that it did not come.</summary>
    private Dialog_Base? m_dialogWait;
    private int m_DialogSelectId = NotChosen;

    private int CancelId => isMedalTrader() ? VENDOR_MEDAL_MENU_SELECT_CANCEL : VENDOR_MENU_SELECT_CANCEL;

    /// <summary>The one place where the step changes, but for <see cref="Step.Left"/>. The screen follows.</summary>
    private void Go(Step step)
    {
        _wait.End();
        CloseView();
        CloseNotice();
        _step = step;
        switch (step)
        {
            case Step.Asking or Step.Away:
                openWaitingDialog(Texts.MES_INDEX_SP_03114);
                AwaitAnswer();
                break;
            case Step.Refused:
                openErrDialog(Texts.SHOP_FAILED); // nothing was bought or sold yet
                break;
            case Step.Menu:
                openTopMenu();
                break;
        }
    }

    private void openWaitingDialog(string text)
    {
        Dialog_Wait dialog = Dialog_Wait.CreateWindow();
        dialog.SetLoopText(text);
        m_dialogWait = dialog;
    }

    private void openErrDialog(string text)
    {
        if (Dialog_confirm.CreateWindow() is not { } dialog)
        {
            return;
        }

        m_dialogWait = dialog;
        dialog.SetMessageText(text);
        dialog.SetButtonText(0, Texts.SHOP_NOTICE_OK);
        dialog.SetButtonAction(0, CloseNotice);
    }

    private void CloseNotice()
    {
        m_dialogWait?.Close();
        m_dialogWait = null;
    }

    private void openTopMenu()
    {
        int[] entries = isMedalTrader() ? [TradeMessage, CancelMessage] : [BuyMessage, SellMessage, CancelMessage];
        m_DialogSelectId = NotChosen;
        if (Dialog_NPC_Shop_Top.CreateWindow() is not { } menu)
        {
            return;
        }

        m_DialogWindow = menu;
        menu.SetTitle(isMedalTrader());
        foreach ((int index, int message) in entries.Index())
        {
            menu.AddItemData(Util.getGameMessage(message), () => m_DialogSelectId = index);
        }

        menu.SetupItem();
        menu.SetFinishAction(() => m_DialogSelectId = CancelId);
    }

    /// <summary>Follows the player's choice.</summary>
    /// <returns>True when the player wants to go.</returns>
    private bool LeavesTopMenu(MultiKeyInput keys)
    {
        if (m_DialogWindow is null || m_DialogSelectId == CancelId || GameDataSet.checkAndSet_SoftKey1())
        {
            return true;
        }

        if (m_DialogSelectId == VENDOR_MENU_SELECT_BUY)
        {
            OpenBuyWindow();
        }
        else if (m_DialogSelectId == VENDOR_MENU_SELECT_SELL)
        {
            Go(Step.Trading);
            ShopSellWindow? view = Place<ShopSellWindow>(ShopSellWindow.CreateWindow());
            view?.Init();
        }

        return false;
    }

    private ShopBuyWindow? OpenBuyWindow()
    {
        Go(Step.Trading);
        ShopBuyWindow? view = Place<ShopBuyWindow>(ShopBuyWindow.CreateWindow());
        view?.SetVendorItemList(m_vendorItemList);
        view?.Init(m_vendorType);
        return view;
    }

    /// <summary>The account's goods have no menu: there is nothing to sell.</summary>
    private void OpenPayItemList()
    {
        if (OpenBuyWindow() is { } view && FirstToShow(m_vendorItemList ?? []) is { } first)
        {
            view.ItemClick(first);
        }
    }

    private T? Place<T>(WindowBase_1? frame) where T : ShopWindow_Base
    {
        m_DialogWindow = frame;
        T? view = frame?.Node.Get<T>();
        frame?.FinishAction = LeaveList;
        return view;
    }

    private void LeaveList()
    {
        if (isPayItemVendor())
        {
            _step = Step.Left; // there is no menu: the next frame leaves the shop
        }
        else
        {
            Go(Step.Menu);
        }
    }

    /// <summary>What its opener wanted the player to see: that very kind, or the first kit of a sort, rather one that the player has run out of.</summary>
    private ItemDataSet? FirstToShow(ItemDataSet[] goods)
    {
        Func<ItemDataSet, bool> wanted = _wish.SelectMode switch
        {
            1 => static item => item.isDressUpKit(),
            2 => static item => item.isDressUpCompKit(),
            3 => static item => item.isDressUpSepKit(),
            4 => static item => item.isRepairItemKit(),
            5 => static item => item.isRepairDressUpItemKit(),
            _ => static _ => false,
        };
        return Array.Find(goods, item => _wish.ItemId != 0 && item.nItemSrcId == _wish.ItemId)
            ?? Array.Find(goods, item => wanted(item) && Game.getHaveItemNum(item) == 0)
            ?? Array.Find(goods, item => wanted(item));
    }

    private void CloseView()
    {
        if (m_DialogWindow is not { } frame)
        {
            return;
        }

        m_DialogWindow = null;
        frame.FinishAction = null; // it reports what the player does, not what the shop does
        if (frame.Live())
        {
            frame.Close();
        }
    }
}
