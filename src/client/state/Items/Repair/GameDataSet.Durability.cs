namespace yxMobile;

/// <summary>Equipment wears and breaks; the game counts what is broken and how much of it the player has been shown.</summary>
public sealed partial class GameDataSet
{
    // What has just broken: equipment, or the garment on it
    public const int BROKEN_FLAG_NONE = 0, BROKEN_FLAG_NORMAL = 1, BROKEN_FLAG_DRESS_UP = 2;

    // ItemDataSet.nEquipBreakFlag
    public const int EQUIP_BREAK_NULL = 0, EQUIP_BREAK_ON = 1, EQUIP_BREAK_CHARGE = 2, EQUIP_BREAK_CHECK = 3;

    /// <summary>Worn items that are broken, and how many of them the player has been shown. DU counts the garments on them.</summary>
    private int m_brokenItemCount, m_alreadyBrokenItemCount;
    private int m_brokenItemCountDU, m_alreadyBrokenItemCountDU;

    public bool isUnbreakableEquipItem() =>
        !isTokken() || (m_myGMStatusFlags & GMFLAG_SET_UNBREAKABLE_EQUIPITEM) == 0 || (m_myGMStatusFlags & GMFLAG_UNBREAKABLE_EQUIPITEM) != 0;

    public void recvItemDurabilityFromByte(byte[] bytes, int length)
    {
        const int recordSize = 13, brokenNotice = 29, noIcon = -1;
        if (length < 1)
        {
            return;
        }
        var body = new BinaryAdapter(bytes, start: 0, length);
        int newBrokenFlag = body.readInt8();
        for (int left = body.readInt16(); left > 0 && body.leftSize() >= recordSize; left--)
        {
            long itemId = body.readInt64();
            int durability = body.readInt32(), type = body.readInt8();
            setItemDurability(itemId, durability, type);
        }
        updateBrokenItemCount(newBrokenFlag);
        if ((newBrokenFlag & BROKEN_FLAG_NORMAL) != 0)
        {
            CMainUI.addOneLineLogNotify(Texts.ITEM_BROKE, brokenNotice, noIcon);
        }
        if ((newBrokenFlag & BROKEN_FLAG_DRESS_UP) != 0)
        {
            CMainUI.addOneLineLogNotify(Texts.ITEM_DRESS_UP_BROKE, brokenNotice, noIcon);
        }
    }

    /// <param name="type">0 for the equipment, else for the garment on it.</param>
    public void setItemDurability(long itemId, int durability, int type)
    {
        ItemDataSet? item = findItemDataSet(itemId);
        if (type == 0)
        {
            item?.nDurability = durability;
        }
        else
        {
            item?.nDurability2 = durability;
        }
    }

    public void recvItemForgeExpProgressFromByte(byte[] bytes, int length)
    {
        if (length >= sizeof(long) + sizeof(ushort))
        {
            var body = new BinaryAdapter(bytes, start: 0, length);
            setItemForgeExpProgress(itemId: body.readInt64(), forgeExpProgress: body.readInt16());
        }
    }

    public void setItemForgeExpProgress(long itemId, int forgeExpProgress) => findItemDataSet(itemId)?.nForgeExpProgress = forgeExpProgress;

    /// <param name="newBrokenFlag">BROKEN_FLAG bits.</param>
    public void updateBrokenItemCount(int newBrokenFlag)
    {
        int broken = 0, brokenGarments = 0;
        foreach (ItemDataSet item in BoxItems)
        {
            if (!item.isCategoryEquip() || item.nEquipPoint == 0)
            {
                continue;
            }
            if (item.nDurability == 0)
            {
                broken++;
                equipBreakCheck(item, mainDurability: true);
            }
            if (item.nDurability2 == 0)
            {
                brokenGarments++;
                equipBreakCheck(item, mainDurability: false);
            }
        }
        bool hasNew = isEquipItemBroken() || broken > m_brokenItemCount || (newBrokenFlag & BROKEN_FLAG_NORMAL) != 0;
        m_brokenItemCount = broken;
        m_alreadyBrokenItemCount = hasNew ? 0 : broken;
        bool hasNewGarment = isEquipItemBrokenDU() || brokenGarments > m_brokenItemCountDU || (newBrokenFlag & BROKEN_FLAG_DRESS_UP) != 0;
        m_brokenItemCountDU = brokenGarments;
        m_alreadyBrokenItemCountDU = hasNewGarment ? 0 : brokenGarments;
    }

    /// <summary>Something has broken that the player has not been shown.</summary>
    public bool isEquipItemBroken() => m_alreadyBrokenItemCount < m_brokenItemCount;

    public bool isEquipItemBrokenDU() => m_alreadyBrokenItemCountDU < m_brokenItemCountDU;

    /// <summary>Gives a broken item its break state, unless it has one.</summary>
    public void equipBreakCheck(ItemDataSet item, bool mainDurability)
    {
        if (item.nEquipBreakFlag == EQUIP_BREAK_NULL)
        {
            item.nEquipBreakFlag = mainDurability && (!item.isDressUpFlag() || item.isDressUpFlagTarget()) ? EQUIP_BREAK_ON : EQUIP_BREAK_CHARGE;
        }
    }

    /// <returns>Whether some item is in that break state.</returns>
    [Spare]
    public bool equipBreakCheck(int checkType) => SumOverItems(checkType, static (item, state) => item.nEquipBreakFlag == state ? 1 : 0) > 0;

    /// <summary>The player has been told of all items in that break state.</summary>
    [Spare]
    public void equipBreakCheckOK(int checkType)
    {
        foreach (ItemDataSet item in ItemsWhere(item => item.nEquipBreakFlag == checkType))
        {
            item.nEquipBreakFlag = EQUIP_BREAK_CHECK;
        }
    }

    /// <returns>One for each slot but the ring's at most.</returns>
    [Spare]
    public ItemDataSet[] makeBrokenEquipItemList() =>
        [.. ItemsWhere(static item => item.nEquipPoint != 0 && item.isBroken()).Take(ITEM_EQUIP_SLOT_TBL.Length - 1)];
}
