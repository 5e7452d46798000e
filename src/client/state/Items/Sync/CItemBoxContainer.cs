using static yxMobile.SyncItemManager;

namespace yxMobile;

/// <summary>Brings each new state of the item box into the game state, the own character's look and the windows that show it.</summary>
public sealed class CItemBoxContainer : ISyncItemManagerObserver
{
    /// <summary>Within one sync session the whole list is requested no more often.</summary>
    private const int ReloadIntervalMs = 30000;

    // An item that is tried on, and the look that it makes with what is worn
    private ItemDataSet? m_tempEquipItem;
    private ORVPlayerCharacter.EquipInfo? m_tempEquipInfo;

    private long m_lastSyncDataReloadTime;
    private int m_lastSyncDataReloadSessionId;

    private static SyncItemDataList ItemBox => Game.m_syncItemManager.getSyncItemDataList(ItemListType.ITEM_LIST_ITEMBOX)!;

    public void cleanup()
    {
        ForgetReload();
        clearTempEquipInfoList();
    }

    public void onSyncItemListUpdate(ItemListType itemListType, int reqNo)
    {
        if (itemListType == ItemListType.ITEM_LIST_STORAGEBOXDRESSUPLINK)
        {
            Game.renewMyCharacter(force: false); // on arrival in a zone the clothes come after all else
        }
        if (itemListType != ItemListType.ITEM_LIST_ITEMBOX)
        {
            return;
        }
        ORVPlayerCharacter.EquipInfo? shownInStatus = Game.m_PlayerStatusWindow.isOpenLayer() ? m_tempEquipInfo ?? WornLook() : null;
        TakeItems(Game, ItemBox);
        Game.renewMyCharacter(force: false);
        if (shownInStatus is not null)
        {
            makeTempEquipInfoList(m_tempEquipItem);
            if (!LooksAlike(shownInStatus, m_tempEquipInfo ?? WornLook()))
            {
                Game.m_PlayerStatusWindow.renewCharaModelEquip();
            }
        }
        if (Game.m_EquipWindow.isOpenLayer())
        {
            Game.m_EquipWindow.syncItemListNotify();
        }
        if (Game.m_DressUpEquipWindow.isOpenLayer())
        {
            Game.m_DressUpEquipWindow.syncItemListNotify();
        }
        Game.updateBrokenItemCount(GameDataSet.BROKEN_FLAG_NONE);
        ForgetReload();
    }

    public void onSyncItemListReload(ItemListType itemListType)
    {
        long now = JavaSystem.currentTimeMillisStatic();
        bool justAsked = ItemBox.m_syncSessionId == m_lastSyncDataReloadSessionId && now - m_lastSyncDataReloadTime < ReloadIntervalMs;
        if (itemListType == ItemListType.ITEM_LIST_ITEMBOX && !justAsked)
        {
            Requests.clientItemListRequest();
            m_lastSyncDataReloadTime = now;
            m_lastSyncDataReloadSessionId = ItemBox.m_syncSessionId;
        }
    }

    /// <summary>The item box always arrives with its details.</summary>
    public void onSyncItemListDetailLoad(ItemListType itemListType, long[] loadIds)
    {
    }

    /// <summary>Tries an item on; anything but equipment takes the tried one off.</summary>
    /// <returns>False when nothing was tried on before or is now.</returns>
    public bool makeTempEquipInfoList(ItemDataSet? item)
    {
        bool held = clearTempEquipInfoList();
        if (item?.isCategoryEquip() != true)
        {
            return held;
        }
        m_tempEquipItem = item;
        m_tempEquipInfo = LookOf(Game.makeDispEquipInfoItemList(Game.m_itemList, item, checkDisableAttachId: false), useEquipBit: true);
        return true;
    }

    /// <returns>Whether an item was tried on.</returns>
    public bool clearTempEquipInfoList()
    {
        bool held = m_tempEquipInfo is not null;
        m_tempEquipItem = null;
        m_tempEquipInfo = null;
        return held;
    }

    private static void TakeItems(GameDataSet game, SyncItemDataList list)
    {
        var items = new ItemDataSet?[list.getItemListNum()];
        int usedSlots = 0, compKits = 0, sepKits = 0;
        for (int i = 0; i < items.Length; i++)
        {
            if ((items[i] = list.getItemDataSet(i)) is { } item)
            {
                usedSlots += item.nItemNum;
                compKits += item.isDressUpCompKit() ? item.nStackCnt : 0;
                sepKits += item.isDressUpSepKit() ? item.nStackCnt : 0;
            }
        }
        game.setItemDressUpCompKitCount(compKits);
        game.setItemDressUpSepKitCount(sepKits);
        game.setItemList(items, list.m_itemListMaxNum, usedSlots);
        game.m_itemListIndexCache_RightHand = -1; // the search must not go by the index in the old list
        game.m_itemListIndexCache_RightHand = game.findItemEquipIndexFromSlot(GameDataSet.ITEM_EQUIP_SLOT_RIGHTHAND);
    }

    private static ORVPlayerCharacter.EquipInfo WornLook() => LookOf(Game.mergeDressUpLinkItemDataSet(Game.m_itemList), useEquipBit: false);

    private static ORVPlayerCharacter.EquipInfo LookOf(ItemDataSet?[]? items, bool useEquipBit)
    {
        var look = new ORVPlayerCharacter.EquipInfo();
        Game.makeAttachEquipInfo(look, items, Game.m_myStatus, checkDisableAttachId: false, useEquipBit, checkCategory: true);
        return look;
    }

    private static bool LooksAlike(ORVPlayerCharacter.EquipInfo before, ORVPlayerCharacter.EquipInfo now) =>
        before.m_itemInfoCount == now.m_itemInfoCount
        && now.m_itemInfoTable.Take(now.m_itemInfoCount).All(part =>
            before.m_itemInfoTable.Take(before.m_itemInfoCount).FirstOrDefault(old => old.m_attachId == part.m_attachId) is { } old
            && old.m_modelId == part.m_modelId
            && old.m_texId == part.m_texId);

    private void ForgetReload() => (m_lastSyncDataReloadTime, m_lastSyncDataReloadSessionId) = (0, 0);
}
