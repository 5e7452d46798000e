/*
 * Reads the item fields that hold lists or groups of values. Nested cuts such a field out of the
 * message as a reader of its own, and ReadField hands that to the method for the id. Most lines
 * sit in a chunk block whose remaining size tells whether an optional value was sent, and whose
 * end skips values not known here. ThrowIfCut turns reading past the field into an
 * InvalidDataException, which stops the message.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The fields of an item that hold several values. Newer servers add values at the end of each line.</summary>
public sealed partial class SyncItemManager
{
    /// <returns>A reader of the bytes behind a count of 16 bits.</returns>
    private static BinaryAdapter Nested(BinaryAdapter body)
    {
        int size = body.readInt16();
        // Shares the message's buffer, starting behind the count that was just read. Its end is
        // the field's end, so an overrun shows even when the message has more bytes.
        var nested = new BinaryAdapter(body.m_buff, body.m_start + body.m_ofs, size);
        return body.skipData(size) ? nested : throw new InvalidDataException("A field is longer than its message.");
    }

    private static void ThrowIfCut(BinaryAdapter reader)
    {
        // Exactly 0 is fine: all was read. Readers go below 0 when a value needed more bytes than
        // were left.
        if (reader.leftSize() < 0)
        {
            throw new InvalidDataException("A value is cut short.");
        }
    }

    /// <summary>
    /// All three flags are set each time, so a bit that is missing turns its flag off.
    /// </summary>
    private static void TakeEquipFlags(ItemDataSet item, int flags)
    {
        item.bOtherClassEquiped = (flags & ITEM_EQUIP_FLAG_BIT_OTHER_EQUIP) != 0;
        item.bDispBrandNew = (flags & ITEM_EQUIP_FLAG_BIT_DISP_BRAND_NEW) != 0;
        item.bDispUniqueChanged = (flags & ITEM_EQUIP_FLAG_BIT_DISP_UNIQUE_CHANGED) != 0;
    }

    private static void ReadEffectLines(ItemDataSet item, BinaryAdapter field)
    {
        for (int left = field.readInt8(); left > 0; left--)
        {
            BinaryAdapter.ChunkBlock line = field.chunkBlockStart();
            ItemDataSet.DispEquipEffectParam effect = ItemDataSetUtil.ReadEffect(field);
            // Lines without this value get 0. The test must come after ReadEffect, which uses up
            // the part before it.
            effect.m_statusId = line.leftDataSize > 0 ? field.readInt32() : 0;
            line.end();
            // Checked for each line, so a damaged count stops at the first line beyond the field.
            ThrowIfCut(field);
            item.m_dispEquipEffectParam.Add(effect);
        }
        ThrowIfCut(field);
    }

    private static void ReadSkillLines(ItemDataSet item, BinaryAdapter field)
    {
        var skillIds = new List<int>();
        for (int left = field.readInt8(); left > 0; left--)
        {
            BinaryAdapter.ChunkBlock line = field.chunkBlockStart();
            item.m_dispEquipSkillParam.Add(ItemDataSetUtil.ReadEffect(field));
            if (line.leftDataSize > 0)
            {
                skillIds.Add(field.readInt32());
            }
            line.end();
            ThrowIfCut(field);
        }
        ThrowIfCut(field);
        // Ids 7, 7, 9 are added as 7, 9, and lines may have no id, so positions here do not match
        // those of the skill lines.
        item.m_dispSkillId.AddRange(skillIds.Distinct());
    }

    private static void ReadPotential(ItemDataSet item, BinaryAdapter field)
    {
        ItemDataSetUtil.ReadPotentialLines(item, field);
        ThrowIfCut(field);
    }

    private static int[]? ReadLinkSets(BinaryAdapter field)
    {
        int count = field.readInt32();
        // Each set takes one byte, so a count of 3 with 2 bytes left must be wrong. Testing first
        // also keeps a damaged count from allocating a huge array.
        if (count > field.leftSize() || field.leftSize() < 0)
        {
            throw new InvalidDataException("An item belongs to more sets than its field holds.");
        }
        int[]? sets = count < 1 ? null : new int[count];
        for (int i = 0; i < count; i++)
        {
            sets![i] = field.readInt8();
        }
        return sets;
    }

    private static void ReadReinforceExtras(ItemDataSet item, BinaryAdapter field)
    {
        // Emptied first, so that the field replaces the lines of a known item.
        item.m_dispEquipReinforceExtParam.Clear();
        for (int left = field.readInt8(); left > 0; left--)
        {
            BinaryAdapter.ChunkBlock line = field.chunkBlockStart();
            // The initializers run in the order written, which is the order on the wire; the test
            // for the last value needs the three reads before it.
            item.m_dispEquipReinforceExtParam.Add(new()
            {
                m_type = field.readSz2(),
                m_typeName = field.readSz2(),
                m_value = field.readInt32(),
                m_statusId = line.leftDataSize > 0 ? field.readInt32() : 0,
            });
            line.end();
            ThrowIfCut(field);
        }
        ThrowIfCut(field);
    }

    private static void ReadEquipSetup(ItemDataSet item, BinaryAdapter field)
    {
        item.m_equipSetupDispInfo = new EquipSetupDispInfo();
        item.m_equipSetupDispInfo.ReadData(field);
        ThrowIfCut(field);
    }

    private static void ReadEquipValues(ItemDataSet item, BinaryAdapter field)
    {
        BinaryAdapter.ChunkBlock block = field.chunkBlockStart();
        ItemDataSetUtil.ReadBonuses(item, field);
        // The eleven base values come together or not at all. existsEquipBaseParam records that
        // they were sent, which tells a sent 0 from a missing value.
        if (block.leftDataSize > 0)
        {
            item.nEquipBaseWeaponDmg = field.readInt32();
            item.nEquipBaseArmorDef = field.readInt32();
            item.nEquipBaseMagicAtk = field.readInt32();
            item.nEquipBaseMaxHp = field.readInt32();
            item.nEquipBaseMaxMp = field.readInt32();
            item.nEquipBaseSTR = field.readInt32();
            item.nEquipBaseVIT = field.readInt32();
            item.nEquipBaseAGI = field.readInt32();
            item.nEquipBaseINT = field.readInt32();
            item.nEquipBaseMND = field.readInt32();
            item.nEquipBaseDEX = field.readInt32();
            item.existsEquipBaseParam = 1;
        }
        ThrowIfCut(field);
    }
}
