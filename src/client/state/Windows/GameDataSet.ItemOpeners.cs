/*
 * Puts the windows for items, storages and shops on the exclusive layer, mostly through Open or
 * Reopen. Where a window needs an NPC, a gacha or an inn type, the opener writes that into the
 * window first and opens it afterwards. The shops for pay items go another way: requestVendor asks
 * for the goods, and the window follows with the answer.
 */
namespace yxMobile;

/// <summary>Opens windows about items: bag, equipment, storages and shops.</summary>
public sealed partial class GameDataSet
{
    /// <summary>
    /// The vendor asked for repair kits when they are not bought as pay items.
    /// </summary>
    private const int RepairKitVendor = 100276;

    // Items that a shop shows first.
    private const int RepairKit = 900003, Discipline = 990008;

    /// <param name="inParam">1 equipment, 2 bag, 8 looks.</param>
    public void openItemWindow(int inParam)
    {
        // The bag does not open while the menu is in ItemButton mode, and a number without a case
        // does nothing.
        switch (inParam)
        {
            case 1:
                openEquipWindow();
                break;
            case 8:
                openDressUpEquipWindow();
                break;
            case 2 when m_gameMenu.m_menuNavi.m_mode != MenuNavi.Mode.ItemButton:
                Open(m_itemSimpleWindow, 2);
                break;
        }
    }

    public bool openEquipWindow() => Open(m_EquipWindow);

    public bool openDressUpEquipWindow() => Open(m_DressUpEquipWindow);

    public void openReinforceWindow(int param) => Open(m_reinforceWindow, param);

    public void openDressUpReinforceWindow(int param) => Open(m_dressUpReinforceWindow, param);

    public void openRefineWindow() => Open(m_refineWindow);

    public void openDressUpRefineWindow() => Open(m_dressUpRefineWindow);

    /// <param name="modeChange">The input goes to the window too.</param>
    public void openRepairWindow(int npcId, int mode, bool modeChange)
    {
        // Takes over the current counts of broken items before the window opens, whether or not it
        // then does.
        checkRepairOpen();
        m_repairWindow.setRepairParameter(npcId);
        // Calls changeExclusiveLayer directly because Open always passes true where modeChange
        // goes.
        changeExclusiveLayer(m_repairWindow, m_repairWindow.getType(), modeChange, mode);
    }

    /// <summary>The player knows what is broken.</summary>
    public void checkRepairOpen() => (m_alreadyBrokenItemCount, m_alreadyBrokenItemCountDU) = (m_brokenItemCount, m_brokenItemCountDU);

    public void openStorageWindow(int npcId, int param)
    {
        m_storageWindow.setStorageParameter(npcId);
        Open(m_storageWindow, param);
    }

    public void openPostWindow(int npcId, int param)
    {
        // The storage window gets the NPC too, although the post window is the one that opens. It
        // keeps that id until the next setStorageParameter.
        m_postWindow.m_npcId = npcId;
        m_storageWindow.setStorageParameter(npcId);
        Open(m_postWindow, param);
    }

    public void openBankWindow(int npcId, int param)
    {
        m_bankWindow.m_npcId = npcId;
        Open(m_bankWindow, param);
    }

    public void openInnWindow(int npcId, int innType)
    {
        m_innWindow.SetInnParameter(npcId, innType);
        Open(m_innWindow);
    }

    /// <summary>
    /// The NPC is the current target, or 0 if that is no NPC. The parameter tells the two kinds of
    /// room apart in one window: 0 shared, 2 postal.
    /// </summary>
    public bool openBuySharedStorageSlotWindow() => OpenStorageRoom(TalkingNpcId, 0);

    public bool openBuyPostalStorageSlotWindow(int npcId) => OpenStorageRoom(npcId, 2);

    public bool openDressUpGachaWindow(int gachaId)
    {
        // The id must be in place before the window opens. Reopen also gets through when the
        // window is open already, for instance with a different gacha.
        m_dressUpGachaWindow.setOpenGachaId(gachaId);
        return Reopen(m_dressUpGachaWindow);
    }

    public bool openGacha2Window(bool fromBanner)
    {
        m_isGachaSelectedBanner = fromBanner;
        return Reopen(m_gacha2Window);
    }

    public void openVendorWindow(int param) => Open(m_vendorWindow, param);

    /// <summary>
    /// The numbers 1 to 4 tell the shop which window the player came from. The requests below use
    /// 1, 2 and 3 in the same way for repair kits, discipline and items.
    /// </summary>
    public void openVendorWindowFromRepairWindow() => openVendorWindow(1);

    public void openVendorWindowFromDisciplineWindow() => openVendorWindow(2);

    public void openVendorWindowFromItemWindow() => openVendorWindow(3);

    public void openVendorWindowFromCombine() => openVendorWindow(4);

    // These open when the server has sent the goods.

    public void openPayItemVendorWindow(bool fromGacha) => m_vendorWindow.requestVendor(true, getPayItemVendorId(), 0, 0, fromGacha ? 7 : 0, 0);

    [Spare]
    public void openPayItemVendorWindowEx(int characterId, int itemSelectMode, int openParam, int openItemId) =>
        m_vendorWindow.requestVendor(true, getPayItemVendorId(), characterId, itemSelectMode, openParam, openItemId);

    /// <summary>
    /// As a pay item, the kit comes from the pay item vendor with 900003 shown first; otherwise
    /// from vendor 100276 with 0, no item in front.
    /// </summary>
    [Spare]
    public void openRepairKitVendor(bool isPayItem, int itemSelectMode) =>
        m_vendorWindow.requestVendor(isPayItem, isPayItem ? getPayItemVendorId() : RepairKitVendor, 0, itemSelectMode, 1, isPayItem ? RepairKit : 0);

    [Spare]
    public void openDisciplineVendorWindow() => m_vendorWindow.requestVendor(true, getPayItemVendorId(), 0, 0, 2, Discipline);

    [Spare]
    public void openItemVendorWindow() => m_vendorWindow.requestVendor(true, getPayItemVendorId(), 0, 0, 3, 0);

    // Nothing is sold for money: menus that still name the shop come to nothing.

    /// <summary>Nothing in the game sets it. Scenes do, to show the shop.</summary>
    public bool m_sellsForMoney;

    /// <summary>
    /// False until something sets the field, as a bool field starts that way.
    /// </summary>
    public bool isEnableBillingShop() => m_sellsForMoney;

    public void openPurchaseWindow()
    {
    }

    /// <summary>
    /// Stores the NPC before opening and passes on whether the window opened, which both callers
    /// return.
    /// </summary>
    private bool OpenStorageRoom(int npcId, int param)
    {
        m_buySharedStorageSlotWindow.setBuySharedStorageSlotParameter(npcId);
        return Reopen(m_buySharedStorageSlotWindow, param);
    }
}
