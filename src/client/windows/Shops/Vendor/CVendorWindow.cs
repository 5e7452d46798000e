namespace yxMobile;

/// <summary>The shops of people. It asks for the goods, shows the menu, opens the window to buy or to sell, and hands that the server's answers.</summary>
public sealed partial class CVendorWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_VENDOR_WINDOW, "VendorWindow")
{
    /// <summary>What <see cref="requestVendor"/> and <see cref="openLayer"/> are told about where the player comes from.</summary>
    public const int OPEN_PARAM_VENDOR_WINDOW = 0, OPEN_PARAM_FROM_REPAIR_WINDOW = 1, OPEN_PARAM_FROM_DISCIPLINE_WINDOW = 2, OPEN_PARAM_FROM_ITEM_WINDOW = 3,
        OPEN_PARAM_FROM_COMBINE = 4, OPEN_PARAM_FROM_AUTO_EQUIP = 5, OPEN_PARAM_FROM_NPC = 6, OPEN_PARAM_FROM_GACHA = 7;

    /// <summary>Fetches the goods for later and opens nothing.</summary>
    public const int OPEN_PARAM_SILENT_LOAD = 99;

    private const int BagMenu = 2, CombineMenu = 4;

    /// <summary>A developer's switch between two looks. There is one look now.</summary>
    public static bool ms_useNewWindow = true;

    private VendorType m_vendorType;

    /// <summary>Null when the last list was empty.</summary>
    private ItemDataSet[]? m_vendorItemList;
    private int m_nVendorId, m_npcId, m_itemSelectMode, m_openItemId;
    private bool m_bOpenFlag, m_isFromItemWIndow, m_isFromCombine, m_isSilentLoad;

    /// <summary>The player leaves the shop; it does not go because something else takes its place.</summary>
    private bool _isLeft;

    /// <summary>A web page or another shop has the player; the answers to what was sent before are lost.</summary>
    private bool _isAway;

    public enum VendorType
    {
        NormalVendor, TradeMedal, PayItemVendor, FreeMKVendor, PaidMKVendor, PaidMXVendor
    }

    /// <summary>The menu or the shop's window, whichever is open.</summary>
    public WindowBase_1? m_DialogWindow { get; private set; }

    public bool isMedalTrader() => m_vendorType == VendorType.TradeMedal;

    public bool isPayItemVendor() => m_vendorType == VendorType.PayItemVendor;

    public void cleanup()
    {
        m_openItemId = 0;
        ClearRequest();
    }

    /// <summary>Another character plays.</summary>
    public void startCharacterCleanUp()
    {
        (m_npcId, m_nVendorId, m_vendorType) = (0, 0, VendorType.NormalVendor);
        m_cacheList.Clear();
        m_usePayVendorCache = false;
    }

    /// <summary>Opens a shop, and asks for its goods. Those of a vendor who takes account points come without being asked for.</summary>
    /// <param name="itemSelectMode">Which of the account's goods is shown first: see <see cref="FirstToShow"/>.</param>
    /// <param name="mode">An OPEN_PARAM constant.</param>
    /// <param name="openItemId">The kind of item to show first; 0 for none.</param>
    public void requestVendor(bool isPayVendor, int vendorId, int characterId, int itemSelectMode, int mode, int openItemId)
    {
        m_usePayVendorCache = isPayVendor && m_cacheList.TryGetValue(vendorId, out CacheData? kept) && kept.isValid;
        (m_nVendorId, m_npcId, m_isSilentLoad) = (vendorId, characterId, mode == OPEN_PARAM_SILENT_LOAD);
        if (!isPayVendor)
        {
            Requests.clientVendorCommandNotify2(characterId, vendorId, VENDOR_COMMAND_ID_DATA_REQUEST2,
                [new() { m_intParams = [vendorId, characterId, m_isSilentLoad ? 1 : 0] }]);
        }

        if (mode == OPEN_PARAM_SILENT_LOAD)
        {
            m_isSilentLoad = !m_usePayVendorCache;
            (m_openItemId, m_itemSelectMode) = m_usePayVendorCache ? (m_openItemId, m_itemSelectMode) : (openItemId, itemSelectMode);
            return;
        }

        Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.SHOP_OPEN, vendorId, mode, m_openItemId, "ShopOpen");
        setOpenItemSelect(openItemId);
        OpenFrom(mode);
        m_itemSelectMode = itemSelectMode;
        if (m_usePayVendorCache)
        {
            usePayItemListCache(vendorId);
            m_usePayVendorCache = false;
        }
    }

    public void setOpenItemSelect(int openItemId) => m_openItemId = openItemId;

    public override bool isOpenLayer() => m_bOpenFlag;

    public override bool openLayer(int param)
    {
        (m_isFromItemWIndow, m_isFromCombine) = (param == OPEN_PARAM_FROM_ITEM_WINDOW, param == OPEN_PARAM_FROM_COMBINE);
        m_isSilentLoad = _isLeft = _isAway = false;
        ClearRequest();
        m_bOpenFlag = true;
        if (!m_usePayVendorCache)
        {
            changeDispMode(DISP_MODE.WAIT);
        }

        return m_bOpenFlag;
    }

    public override void closeLayer()
    {
        bool goesBack = _isLeft && m_bOpenFlag;
        Dispose();
        if (goesBack && m_isFromItemWIndow)
        {
            Game.openItemWindow(BagMenu);
        }
        else if (goesBack && m_isFromCombine)
        {
            Game.openItemWindow(CombineMenu);
        }
    }

    public override void exitLayer() => Dispose();

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        _isLeft |= m_bOpenFlag && (m_nDispMode == DISP_MODE.WAIT ? m_netCheck && !m_dialogWait.Live() : m_nDispMode == DISP_MODE.TOP_MENU && LeavesTopMenu(mkeyInput));
        return m_bOpenFlag && !_isLeft;
    }

    public override bool proceed(float oneFrameSpeed)
    {
        FollowResume();
        return m_bOpenFlag;
    }

    private void OpenFrom(int mode)
    {
        switch (mode)
        {
            case OPEN_PARAM_FROM_REPAIR_WINDOW:
                Game.openVendorWindowFromRepairWindow();
                break;
            case OPEN_PARAM_FROM_DISCIPLINE_WINDOW:
                Game.openVendorWindowFromDisciplineWindow();
                break;
            case OPEN_PARAM_FROM_ITEM_WINDOW:
                Game.openVendorWindowFromItemWindow();
                break;
            case OPEN_PARAM_FROM_COMBINE:
                Game.openVendorWindowFromCombine();
                break;
            default:
                Game.openVendorWindow(mode == OPEN_PARAM_FROM_GACHA ? mode : OPEN_PARAM_VENDOR_WINDOW);
                break;
        }
    }

    /// <summary>Coming back from a page begins with the menu again: what the player has may have changed.</summary>
    private void FollowResume()
    {
        GameDataSet.ResumePhase phase = Game.getResumePhase();
        if (!m_bOpenFlag)
        {
            return;
        }

        if (phase is GameDataSet.ResumePhase.BEGIN or GameDataSet.ResumePhase.ESHOP_BEGIN && !_isAway)
        {
            _isAway = true;
            changeDispMode(DISP_MODE.WAIT);
        }
        else if (phase == GameDataSet.ResumePhase.FINISH && _isAway) // every notice of account points ends in this phase too
        {
            _isAway = false;
            setNetResult(NET_RESULT_OK, null);
        }
    }

    private void Dispose()
    {
        if (!m_bOpenFlag)
        {
            return;
        }

        m_bOpenFlag = false;
        _wait.End();
        CloseView();
        CloseNotice();
        m_itemSelectMode = 0;
        Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NPC_TALK);
    }
}
