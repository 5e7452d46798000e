namespace yxMobile;

/// <summary>The shops of people. It asks for the goods, shows the menu, opens the window to buy or to sell, and hands that the server's answers.</summary>
public sealed partial class CVendorWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_VENDOR_WINDOW, "VendorWindow")
{
    /// <summary>What <see cref="requestVendor"/> and <see cref="openLayer"/> are told about where the player comes from.</summary>
    public const int OPEN_PARAM_VENDOR_WINDOW = 0, OPEN_PARAM_FROM_REPAIR_WINDOW = 1, OPEN_PARAM_FROM_DISCIPLINE_WINDOW = 2, OPEN_PARAM_FROM_ITEM_WINDOW = 3,
        OPEN_PARAM_FROM_COMBINE = 4, OPEN_PARAM_FROM_AUTO_EQUIP = 5, OPEN_PARAM_FROM_NPC = 6, OPEN_PARAM_FROM_GACHA = 7;

    /// <summary>Fetches the goods for later and opens nothing.</summary>
    public const int OPEN_PARAM_SILENT_LOAD = 99;

    private VendorType m_vendorType;

    /// <summary>Null when the last list was empty.</summary>
    private ItemDataSet[]? m_vendorItemList;

    private Wish _wish = new();
    private Step _step;

    public enum VendorType
    {
        NormalVendor, TradeMedal, PayItemVendor, FreeMKVendor, PaidMKVendor, PaidMXVendor
    }

    /// <summary>
    /// How far a visit is.
    /// <code>
    /// Closed    nothing shows             to Asking, or to Trading when the goods are at hand
    /// Asking    a wait for the goods      to Menu, to Trading (the account's goods have no menu), to Refused
    /// Refused   why there are no goods    to Left, when the player has read it
    /// Menu      buy or sell?              to Trading, to Left
    /// Trading   the window for one        to Menu, to Left (the account's goods)
    /// Away      a wait for a web page     to Menu or Trading, to Refused
    /// Left      what was last             to Closed, in the same frame
    /// </code>
    /// Away can follow each step of an open shop, and Closed all of them.
    /// </summary>
    private enum Step
    {
        Closed, Asking, Refused, Menu, Trading, Away, Left
    }

    /// <summary>The menu or the shop's window, whichever is open.</summary>
    public WindowBase_1? m_DialogWindow { get; private set; }

    public bool isMedalTrader() => m_vendorType == VendorType.TradeMedal;

    public bool isPayItemVendor() => m_vendorType == VendorType.PayItemVendor;

    public void cleanup()
    {
        closeLayer();
        _wish = _wish with { ItemId = 0 };
    }

    /// <summary>Another character plays.</summary>
    public void startCharacterCleanUp()
    {
        (_wish, m_vendorType) = (new(), VendorType.NormalVendor);
        m_cacheList.Clear();
    }

    /// <summary>Opens a shop, and asks for its goods. Those of a vendor who takes account points come without being asked for.</summary>
    /// <param name="itemSelectMode">Which of the account's goods is shown first: see <see cref="FirstToShow"/>.</param>
    /// <param name="mode">An OPEN_PARAM constant.</param>
    /// <param name="openItemId">The kind of item to show first; 0 for none.</param>
    public void requestVendor(bool isPayVendor, int vendorId, int characterId, int itemSelectMode, int mode, int openItemId)
    {
        bool isSilent = mode == OPEN_PARAM_SILENT_LOAD;
        if (!isSilent)
        {
            Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.SHOP_OPEN, vendorId, mode, _wish.ItemId, "ShopOpen");
        }

        _wish = new(vendorId, characterId, isPayVendor, itemSelectMode, openItemId);
        _wish = _wish with { IsForLater = isSilent && GoodsAtHand is null };
        if (!isPayVendor)
        {
            Requests.clientVendorCommandNotify2(characterId, vendorId, VENDOR_COMMAND_ID_DATA_REQUEST2,
                [new() { m_intParams = [vendorId, characterId, isSilent ? 1 : 0] }]);
        }

        if (!isSilent)
        {
            OpenFrom(mode);
        }
    }

    public override bool isOpenLayer() => _step != Step.Closed;

    public override bool openLayer(int param)
    {
        if (GoodsAtHand is { } kept)
        {
            (m_vendorType, m_vendorItemList) = (kept.m_vendorType, kept.m_vendorItemList);
            OpenPayItemList();
        }
        else
        {
            Go(Step.Asking);
        }

        return true;
    }

    public override void closeLayer()
    {
        if (_step != Step.Closed)
        {
            Go(Step.Closed);
            Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NPC_TALK);
        }
    }

    public override void exitLayer() => closeLayer();

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        if (_step == Step.Refused && !m_dialogWait.Live() || _step == Step.Menu && LeavesTopMenu(mkeyInput))
        {
            _step = Step.Left;
        }

        return _step is not (Step.Closed or Step.Left);
    }

    public override bool proceed(float oneFrameSpeed)
    {
        FollowResume();
        return isOpenLayer();
    }

    private static void OpenFrom(int mode)
    {
        const int bag = 2;
        switch (mode)
        {
            case OPEN_PARAM_FROM_REPAIR_WINDOW:
                Game.openVendorWindowFromRepairWindow();
                break;
            case OPEN_PARAM_FROM_DISCIPLINE_WINDOW:
                Game.openVendorWindowFromDisciplineWindow();
                break;
            case OPEN_PARAM_FROM_ITEM_WINDOW:
                Game.OpenFrom(Game.openVendorWindowFromItemWindow, back: static () => Game.openItemWindow(bag), onlyByBack: false);
                break;
            case OPEN_PARAM_FROM_COMBINE:
                Game.openVendorWindowFromCombine();
                break;
            case OPEN_PARAM_FROM_GACHA:
                Game.openVendorWindow(OPEN_PARAM_FROM_GACHA);
                break;
            default:
                Game.openVendorWindow(OPEN_PARAM_VENDOR_WINDOW);
                break;
        }
    }

    /// <summary>Coming back from a page begins with the menu again: what the player has may have changed.</summary>
    private void FollowResume()
    {
        GameDataSet.ResumePhase phase = Game.getResumePhase();
        if (phase is GameDataSet.ResumePhase.BEGIN or GameDataSet.ResumePhase.ESHOP_BEGIN && _step is not (Step.Closed or Step.Left or Step.Away))
        {
            Go(Step.Away);
        }
        else if (phase == GameDataSet.ResumePhase.FINISH && _step == Step.Away) // every notice of account points ends in this phase too
        {
            setNetResult(NET_RESULT_OK, null);
        }
    }

    /// <summary>What was asked for last.</summary>
    /// <param name="PersonId">Who sells; 0 for the account's goods.</param>
    /// <param name="TakesPoints">They are paid for with the account's points.</param>
    /// <param name="SelectMode">See <see cref="FirstToShow"/>.</param>
    /// <param name="ItemId">The kind of item to show first; 0 for none.</param>
    private sealed record Wish(int VendorId = 0, int PersonId = 0, bool TakesPoints = false, int SelectMode = 0, int ItemId = 0)
    {
        /// <summary>The goods are only kept when they come.</summary>
        public bool IsForLater { get; init; }
    }
}
