namespace yxMobile;

/// <summary>What the player owns. Times are milliseconds of the client's clock.</summary>
public sealed partial class GameDataSet
{
    /// <returns>0 potions, 1 other things, 2 dress-up, 3 useful things, 4 equipment; -1 without an item.</returns>
    /// <param name="isCallShortcut">The automatic entries of a shortcut are 5 to 7.</param>
    public int getItemCategory(ItemDataSet? item, bool isCallShortcut = false) => NotBuilt.Yet<int>();

    public readonly SyncItemManager m_syncItemManager = new();
    public ItemDataSet[]? m_itemList;

    /// <summary>-1 when it must be looked for.</summary>
    public int m_itemListIndexCache_RightHand = -1;
    public int m_itemCommandReqNo = 1, m_sendedItemCommandReqNo;
    public int m_itemDressUpCompKitCount, m_itemDressUpSepKitCount;
    public int m_updateCollectCount_Item;

    /// <summary>Worn items that are broken, and how many of them the player has been told of.</summary>
    public int m_brokenItemCount, m_brokenItemCountDU, m_alreadyBrokenItemCount, m_alreadyBrokenItemCountDU;

    /// <summary>What the item window shows.</summary>
    public ItemCategory.eCategoryType ItemFilterType { get; set; } = ItemCategory.eCategoryType.ALL;

    /// <summary>How many effects from items can last at a time.</summary>
    public int PARAM_ACCOUNT_BUFF_LIMIT_SIZE = 9;

    /// <summary>The pool that the search for ore draws from.</summary>
    public string m_itemPoolInfoGroupId_KorbOre = "m_korb_ore_var1";

    /// <summary>The server changes a set; its window waits.</summary>
    public bool m_dressupApiCommunication;
    public int m_dressupApiResult;

    /// <summary>What the player calls each set.</summary>
    public readonly Dictionary<int, string> m_dressupSlotNameList = [];
    public readonly BoostItemInfo m_boostItemInfo = new();

    public bool m_ItemConnectFlg;
    public long m_useItemTimer, m_useItemResultRetryTimer;
    public int m_useItemClientTime, m_useItemResultRetryCnt;
    public int hpHealItemSrcId, mpHealItemSrcId;

    public bool checkUseItemResultTimeout() => m_useItemResultRetryTimer != 0 && JavaSystem.currentTimeMillisStatic() - m_useItemResultRetryTimer > 20000;

    public bool checkUseItemResultRetry() => m_useItemResultRetryCnt < 4;

    public bool checkUseItemTimeout() => m_useItemTimer != 0 && JavaSystem.currentTimeMillisStatic() - m_useItemTimer > 120000;

    public void incUseItemResultRetry()
    {
        m_useItemResultRetryCnt++;
        m_useItemResultRetryTimer = JavaSystem.currentTimeMillisStatic();
    }

    public void clearUseItemTime() => m_useItemTimer = 0;

    /// <summary>An item was used; the answer follows.</summary>
    /// <param name="clientTime">As the request told it.</param>
    public void noticeUseItem(int clientTime) => (m_useItemTimer, m_useItemClientTime) = (JavaSystem.currentTimeMillisStatic(), clientTime);

    /// <summary>The server works on an item: no other command until the list is back.</summary>
    public void itemConnectFlgOn() => m_ItemConnectFlg = true;

    /// <summary>Chooses the item that the quick button takes.</summary>
    public void setHealItem(bool isHp, bool fromItemShortcut) => NotBuilt.Yet();

    public string getAccountPointName() => NotBuilt.Yet<string>();

    /// <returns>The vendor who takes real money.</returns>
    public int getPayItemVendorId() => NotBuilt.Yet<int>();

    public void ItemShortcutDataInit()
    {
        GameOptionDataSet? options = Services.Find<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET);
        options?.ItemShortcutDataInit();
        options?.ItemShortcutDataInitEx();
    }

    private void ForgetUsedItem() => (m_useItemTimer, m_useItemClientTime, m_useItemResultRetryTimer, m_useItemResultRetryCnt) = (0, 0, 0, 0);
}
