/*
 * Fills an ItemDataSet from a binary message, reading the fields strictly in the order in which
 * they were sent. readItemSrcDataSetBase takes the common fields, lets ReadUse or ReadEquipment
 * read the part that depends on the category, and ends with the display fields behind it.
 * ReadEquipment goes on to the bonuses and the potential lines, which lie in byte blocks and get
 * readers of their own. A damaged block is passed up as false; by then the record is half filled
 * and the reader stands inside it.
 */
namespace yxMobile;

/// <summary>Reads what all items of a kind have in common, as shops send it.</summary>
public static class ItemDataSetUtil
{
    /// <param name="itemDataSet">A fresh record.</param>
    /// <returns>False when it cannot be read.</returns>
    public static bool readItemSrcDataSetBase(ItemDataSet itemDataSet, BinaryAdapter ba, bool isUnbreakableEquipItem)
    {
        ItemDataSet item = itemDataSet;
        BinaryAdapter.ChunkBlock record = ba.chunkBlockStart();
        item.nItemSrcId = ba.readInt32();
        item.setName(ba.readSz2());
        item.setComment(ba.readSz2());
        item.nFlag = ba.readInt32();
        // Only selects how the next part is read; the record's nCategory comes from the 32-bit
        // number near the end.
        int category = ba.readInt8();
        item.nBuyPrice = ba.readInt64();
        item.nSellPrice = ba.readInt64();
        item.nMaxStackCnt = ba.readInt32();
        ba.skipInt8();

        BinaryAdapter.ChunkBlock ofCategory = ba.chunkBlockStart();
        if (category == GameDataSet.ITEM_CATEGORY_USE)
        {
            ReadUse(item, ba);
        }
        else if (category == GameDataSet.ITEM_CATEGORY_EQUIP)
        {
            if (!ReadEquipment(item, ba, ofCategory))
            {
                return false;
            }
            // Without the unbreakable mode the progress is marked invalid; with it, the field
            // keeps the value that the record came with.
            if (!isUnbreakableEquipItem)
            {
                item.nForgeExpProgress = GameDataSet.FORGE_EXP_PROGRESS_INVALID;
            }
        }
        // Categories other than the two above read nothing of their part, so the block has to be
        // closed before the common fields go on.
        ofCategory.end();

        item.nUseBuffIcon = ba.readInt32();
        item.stDispCategory = ba.readSz2();
        item.stDispCategoryName = ba.readSz2();
        item.setRaraNameId((ItemDataSet.RareNameId)ba.readInt8());
        item.nCategory = ba.readInt32();
        record.end();
        return true;
    }

    internal static void ReadBonuses(ItemDataSet item, BinaryAdapter ba)
    {
        item.nEquipMagicAtk = ba.readInt32();
        item.nEquipMaxHp = ba.readInt32();
        item.nEquipMaxMp = ba.readInt32();
        item.nEquipSTR = ba.readInt32();
        item.nEquipVIT = ba.readInt32();
        item.nEquipAGI = ba.readInt32();
        item.nEquipINT = ba.readInt32();
        item.nEquipMND = ba.readInt32();
        item.nEquipDEX = ba.readInt32();
    }

    /// <summary>
    /// Named arguments are evaluated as written, so their order here is the order in the message
    /// and must stay.
    /// </summary>
    internal static ItemDataSet.DispEquipEffectParam ReadEffect(BinaryAdapter ba) => new(
        tp: ba.readInt32(),
        name: ba.readSz2(),
        val: ba.readInt32(),
        rate: ba.readInt32());

    internal static void ReadPotentialLines(ItemDataSet item, BinaryAdapter ba)
    {
        // The count is one byte, and the loop also ends once the reader has run past its data.
        for (int left = ba.readInt8(); left > 0 && ba.leftSize() >= 0; left--)
        {
            BinaryAdapter.ChunkBlock line = ba.chunkBlockStart();
            int statusId = ba.readInt32();
            ItemDataSet.DispEquipEffectParam effect = ReadEffect(ba);
            effect.m_statusId = statusId;
            line.end();
            item.m_dispPotentialParam.Add(effect);
        }
        // The icon is optional: when nothing is left behind the lines, the field keeps its value.
        if (ba.leftSize() > 0)
        {
            item.m_potentialIcon = ba.readInt32();
        }
    }

    internal static void ReadUse(ItemDataSet item, BinaryAdapter ba)
    {
        item.nUseLimitClassBit = ba.readInt32();
        item.nUseLimitLevel = ba.readInt16();
        item.nUseLimitSexBit = ba.readInt8();
        item.nUseFlagBit = ba.readInt32();
    }

    /// <param name="part">What is read. Older servers end it after any of the groups behind the bonuses.</param>
    /// <param name="isSold">Shops and pools send one byte more than those who only tell of an item.</param>
    /// <returns>False when a block of it is damaged.</returns>
    internal static bool ReadEquipment(ItemDataSet item, BinaryAdapter ba, in BinaryAdapter.ChunkBlock part, bool isSold = true)
    {
        item.nSrcEquipPointBit = ba.readInt32();
        item.nEquipLimitClassBit = ba.readInt32();
        item.nEquipLimitLevel = ba.readInt16();
        item.nEquipLimitSexBit = ba.readInt8();
        item.nWeaponType = ba.readInt16();
        item.nEquipWeaponDmg = ba.readInt32();
        item.nEquipWeaponDelay = ba.readInt32();
        item.nEquipArmorDef = ba.readInt32();
        // One number sets both, so an item sent with 50 has 50 of 50 and does not count as worn.
        item.nDurability = item.nDurabilityMax = ba.readInt32();
        item.setEquipEffectStr(ba.readSz2());
        item.nEquipDispModelId = ba.readInt32();
        item.nEquipDispModelHeadFlag = ORVPlayerCharacter.HEADFLAG_MODELINFO; // the message has none
        item.nEquipDispTextureId = ba.readInt32();
        item.nAttachId = ba.readInt8();
        item.nEquipGuard = ba.readInt16();
        if (isSold)
        {
            ba.skipInt8();
        }
        // Ends at the count or at the end of the data: a count of 3 with 8 bytes left adds two
        // ids. The ids are appended, which is why the record must be fresh.
        for (int left = ba.readInt16(); left > 0 && ba.leftSize() > 0; left--)
        {
            item.m_dispSkillId.Add(ba.readInt32());
        }
        // Bonuses are required, the potential is not: a part that ends here skips ReadPotential
        // and is still valid.
        if (!ReadBonusBytes(item, ba) || part.leftDataSize > 0 && !ReadPotential(item, ba))
        {
            return false;
        }
        // Tested again before each later group, because the part may stop between any two; fields
        // of absent groups stay as they were.
        if (part.leftDataSize > 0)
        {
            item.nDressUpFlag = ba.readInt8();
            item.nRareId = ba.readInt32();
            item.nReinforceLvMax = ba.readInt16();
            item.nDressUpRank = ba.readInt32();
            item.nDressUpReinforceLvMax = ba.readInt16();
        }
        if (part.leftDataSize > 0)
        {
            if (ba.readBin16() is not { } setup)
            {
                return false;
            }
            item.m_equipSetupDispInfo = EquipSetupDispInfo.ValidFrom(setup);
        }
        if (part.leftDataSize > 0)
        {
            item.nDurabilityDecFlag = ba.readInt32();
        }
        return true;
    }

    private static bool ReadBonusBytes(ItemDataSet item, BinaryAdapter ba)
    {
        // Null means damage and gives false, while an empty block is valid and leaves the bonuses
        // alone.
        byte[]? bytes = ba.readBin16();
        if (bytes is { Length: > 0 })
        {
            ReadBonuses(item, new BinaryAdapter(bytes, start: 0, bytes.Length, ofs: sizeof(int))); // behind the count of their block
        }
        return bytes is not null;
    }

    private static bool ReadPotential(ItemDataSet item, BinaryAdapter ba)
    {
        BinaryAdapter.ChunkBlock block = ba.chunkBlockStart();
        item.nPotentialSkillId = ba.readInt32();
        // Texts and lines follow only a positive id; for 0 the block ends here and the result is
        // still true.
        if (item.nPotentialSkillId > 0)
        {
            item.stPotentialInfo = ba.readSz2();
            item.stPotentialExposition = ba.readSz2();
            if (ba.readBin16() is not { } lines)
            {
                return false;
            }
            ReadPotentialLines(item, new BinaryAdapter(lines, start: 0, lines.Length));
        }
        block.end();
        return true;
    }
}
