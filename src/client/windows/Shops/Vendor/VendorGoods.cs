/*
 * Turns the bytes of a vendor's message into ItemDataSet objects. Read takes the present form,
 * while ReadPlain and ReadPayItem take the two older ones, whose looks ReadMore adds from a block
 * behind the list. Fields have no labels, so each read or skip must keep its place and width, or
 * all later values shift. The category has to be set before ReadDetails or ReadLimits runs,
 * because it decides which fields they expect.
 */
namespace yxMobile;

/// <summary>Reads what a vendor sells, one kind of item at a time.</summary>
internal static class VendorGoods
{
    private const int Equipment = 1;

    /// <summary>The present form: each part says how long it is.</summary>
    public static ItemDataSet Read(BinaryAdapter body)
    {
        var item = new ItemDataSet();
        BinaryAdapter.ChunkBlock record = body.chunkBlockStart();
        item.nItemSrcId = body.readInt32();
        item.setName(body.readSz2());
        item.setComment(body.readSz2());
        item.nFlag = body.readInt32();
        item.nCategory = body.readInt8();
        item.nBuyPrice = body.readInt64();
        item.nSellPrice = body.readInt64();
        item.nMaxStackCnt = body.readInt32();
        body.skipInt8();
        body.skipInt64();
        body.skipInt32();

        ReadDetails(item, body);
        // The parts behind the details are optional and told apart only by what is left of the
        // record, so the display texts must be tried before the wider category.
        if (record.leftDataSize > 0)
        {
            ReadDisplay(item, body);
        }

        if (record.leftDataSize > 0)
        {
            // Replaces the one-byte category read above. The details were already read by that
            // first value, so this one cannot change how they are parsed.
            item.nCategory = body.readInt32();
        }

        record.end();
        return item;
    }

    /// <summary>Something that may be found, and in words how often. It has no price.</summary>
    /// <param name="record">What is read.</param>
    public static (ItemDataSet Item, string DropRate) ReadFind(BinaryAdapter body, in BinaryAdapter.ChunkBlock record)
    {
        // The caller opens the record and ends it; here it only serves to tell whether optional
        // parts remain.
        var item = new ItemDataSet();
        item.nItemSrcId = body.readInt32();
        item.setName(body.readSz2());
        item.setComment(body.readSz2());
        item.nFlag = body.readInt32();
        item.nCategory = body.readInt8();
        item.nMaxStackCnt = body.readInt32();
        body.skipInt8();
        ReadDetails(item, body, isSold: false);
        // Read without a check, unlike in Read: a find always carries its display texts.
        ReadDisplay(item, body);
        string dropRate = record.leftDataSize > 0 ? body.readSz2() : "";
        if (record.leftDataSize > 0)
        {
            item.nCategory = body.readInt32();
        }

        return (item, dropRate);
    }

    /// <summary>The first form.</summary>
    public static ItemDataSet ReadPlain(BinaryAdapter body)
    {
        var item = new ItemDataSet();
        item.nItemSrcId = body.readInt32();
        item.setName(body.readString8S());
        item.setComment(body.readString8S());
        item.nCategory = body.readInt8();
        item.nBuyPrice = body.readInt64();
        item.nSellPrice = body.readInt64();
        item.nMaxStackCnt = body.readInt16();
        ReadLimits(item, body);
        return item;
    }

    /// <summary>For account points.</summary>
    public static ItemDataSet ReadPayItem(BinaryAdapter body)
    {
        var item = new ItemDataSet();
        // Two ids are kept: this one belongs to the pay list, while nItemSrcId is the kind of
        // item, by which the shop looks for the one to show first.
        item.nPayItemId = body.readInt32();
        item.nItemSrcId = body.readInt32();
        item.setName(body.readString8S());
        item.setComment(body.readString8S());
        item.nBuyPrice = body.readInt64();
        item.nMaxStackCnt = body.readInt16();
        item.nStackCnt = body.readInt16();
        item.nCategory = body.readInt8();
        ReadLimits(item, body);
        // The flags lie behind the limits here. In the plain form they come later, with the look.
        if (item.isCategoryUse())
        {
            item.nUseFlagBit = body.readInt32();
        }

        return item;
    }

    /// <summary>The two older forms tell the looks of the goods behind the whole list, in the same order.</summary>
    public static void ReadMore(BinaryAdapter body, ItemDataSet[] goods, Action<ItemDataSet, BinaryAdapter> readLook)
    {
        // The smaller count wins: 5 looks for 3 goods read 3, and 2 looks for 3 goods leave the
        // last without one. The loop also stops once the message is used up.
        int count = Math.Min(body.readInt8(), goods.Length);
        for (int i = 0; i < count && body.leftSize() > 0; i++)
        {
            readLook(goods[i], body);
        }
    }

    public static void ReadPlainLook(ItemDataSet item, BinaryAdapter body)
    {
        body.skipInt32();
        item.nFlag = body.readInt32();
        // The layout of the rest follows this kind from the message, not the item's own nCategory.
        int kind = body.readInt8();
        if (kind == Equipment)
        {
            item.nWeaponType = body.readInt16();
        }
        else if (kind == GameDataSet.ITEM_CATEGORY_USE)
        {
            item.nUseFlagBit = body.readInt32();
        }

        ReadModel(item, body, kind);
    }

    public static void ReadPayItemLook(ItemDataSet item, BinaryAdapter body)
    {
        body.skipInt32();
        body.skipInt32();
        item.nFlag = body.readInt32();
        // Goods for use need no branch here, since ReadPayItem has already read their flags.
        int kind = body.readInt8();
        if (kind == Equipment)
        {
            item.nWeaponType = body.readInt16();
        }

        ReadModel(item, body, kind);
    }

    private static void ReadDetails(ItemDataSet item, BinaryAdapter body, bool isSold = true)
    {
        // Goods that are neither for use nor equipment read nothing from this chunk, but it is
        // still opened and ended. The buff icon lies behind it, so it is read only after the end.
        BinaryAdapter.ChunkBlock details = body.chunkBlockStart();
        if (item.isCategoryUse())
        {
            ItemDataSetUtil.ReadUse(item, body);
        }
        else if (item.isCategoryEquip())
        {
            ItemDataSetUtil.ReadEquipment(item, body, details, isSold);
        }

        details.end();
        item.nUseBuffIcon = body.readInt32();
    }

    private static void ReadDisplay(ItemDataSet item, BinaryAdapter body)
    {
        item.stDispCategory = body.readSz2();
        item.stDispCategoryName = body.readSz2();
        item.setRaraNameId((ItemDataSet.RareNameId)body.readInt8());
    }

    /// <summary>
    /// Both branches take eight bytes: 4 + 2 + 1 + 1 for equipment, one skipped long for the rest.
    /// The closing skip thus starts at the same place for either kind.
    /// </summary>
    private static void ReadModel(ItemDataSet item, BinaryAdapter body, int kind)
    {
        item.nUseBuffIcon = body.readInt32();
        body.skipString16();
        if (kind == Equipment)
        {
            item.nEquipDispModelId = body.readInt32();
            item.nEquipDispModelHeadFlag = ORVPlayerCharacter.HEADFLAG_MODELINFO; // the message has none
            item.nEquipDispTextureId = body.readInt16();
            item.nAttachId = body.readInt8();
            body.skipInt8();
        }
        else
        {
            body.skipInt64();
        }

        body.skipInt64();
    }

    /// <summary>
    /// Other categories have no limits in the message, so nothing is read for them.
    /// </summary>
    private static void ReadLimits(ItemDataSet item, BinaryAdapter body)
    {
        if (item.isCategoryUse())
        {
            item.nUseLimitClassBit = body.readInt16();
            item.nUseLimitLevel = body.readInt8();
            item.nUseLimitSexBit = body.readInt8();
        }
        else if (item.isCategoryEquip())
        {
            item.nSrcEquipPointBit = body.readInt32();
            item.nEquipLimitClassBit = body.readInt16();
            item.nEquipLimitLevel = body.readInt8();
            item.nEquipLimitSexBit = body.readInt8();
            item.nEquipWeaponDmg = body.readInt16();
            item.nEquipWeaponDelay = body.readInt16s();
            item.nEquipArmorDef = body.readInt16();
            // One number fills both fields, so goods on sale have full durability.
            item.nDurability = item.nDurabilityMax = body.readInt32();
            item.setEquipEffectStr(body.readString8S());
        }
    }
}
