/*
 * Reads the equipment chunk of a status and builds from it the look that the character shows.
 * ReadEquipment takes the parts in stream order: equipment, garments, switched-off slots and
 * appearance items. The item arrays are indexed by equip point and share one slot count, which
 * lets Combine pair equipment with the garment over it. The layout version decides which fields
 * are in the stream, and a bad equip point or too many appearance items end the reading with an
 * InvalidDataException.
 */
namespace yxMobile;

/// <summary>The status chunk with all that a character wears: equipment, garments over it, and items worn for their look.</summary>
public sealed partial class PlayerDataSet
{
    private void ReadEquipment(BinaryAdapter body, StatusLayout layout)
    {
        int slots = NotNegative(Int8(body));
        ItemDataSet?[] equipment = ReadWornItems(body, layout, slots, areGarments: false);
        ItemDataSet?[] garments = ReadWornItems(body, layout, slots, areGarments: true);
        BinaryAdapter.ChunkBlock appearance = body.chunkBlockStart();
        Dictionary<int, AppearanceOffAttachData> switchedOff = ReadSwitchedOffSlots(body);
        ItemDataSet?[] looks = ReadAppearanceItems(body, layout, slots);
        appearance.end();

        // The fields change only after the whole chunk has been read, so a failed read leaves the
        // former values in place.
        itemBaseEquip = equipment;
        itemDressupEquip = garments;
        m_appearanceItemEquip = looks;
        m_appearanceOffAttachMap = switchedOff;
        // Comes last because Combine asks for the switch-off mode of a slot, which must be that of
        // the new map.
        itemEquip = [.. equipment.Zip(garments, Combine)];
    }

    /// <returns>By equip point.</returns>
    private static ItemDataSet?[] ReadWornItems(BinaryAdapter body, StatusLayout layout, int slots, bool areGarments)
    {
        // Slots without an entry stay null, and a second entry for the same point replaces the
        // first.
        var items = new ItemDataSet?[slots];
        BinaryAdapter.ChunkBlock list = body.chunkBlockStart();
        for (int left = Int8(body); left > 0; left--)
        {
            BinaryAdapter.ChunkBlock entry = body.chunkBlockStart();
            int point = ReadEquipPoint(body, slots);
            // The point also becomes a bit mask: point 3 gives 8.
            var item = new ItemDataSet { nEquipPoint = point, nSrcEquipPointBit = 1 << point };
            item.nItemSrcId = body.readInt32();
            ReadDisplayFields(body, layout, item);
            if (areGarments)
            {
                ReadGarmentFields(body, layout, item, entry);
            }
            else if (layout >= StatusLayout.Layout12 && entry.leftDataSize > 0)
            {
                item.nCategory = body.readInt32();
                item.nUseBuffIcon = body.readInt32();
            }
            entry.end();
            items[point] = item;
        }
        list.end();
        return items;
    }

    private static Dictionary<int, AppearanceOffAttachData> ReadSwitchedOffSlots(BinaryAdapter body)
    {
        var slots = new Dictionary<int, AppearanceOffAttachData>();
        for (int left = Int8(body); left > 0; left--)
        {
            BinaryAdapter.ChunkBlock entry = body.chunkBlockStart();
            int point = Int8(body);
            int attachId = Int8(body);
            // An entry without a mode byte counts as switched off entirely.
            int mode = entry.leftDataSize > 0 ? Int8(body) : (int)GameDataSet.AppearanceOffMode.ALL_OFF;
            entry.end();
            // A negative attach id leaves the slot out of the map, though its bytes have been
            // read.
            if (attachId >= 0)
            {
                slots[point] = new(mode);
            }
        }
        return slots;
    }

    private static ItemDataSet?[] ReadAppearanceItems(BinaryAdapter body, StatusLayout layout, int slots)
    {
        var items = new ItemDataSet?[slots];
        int count = Int8(body);
        // A count above the slot number is refused; zero or less leaves all slots null.
        if (count > slots)
        {
            throw new InvalidDataException($"A status tells of {count} appearance items for {slots} slots.");
        }
        for (int i = 0; i < count; i++)
        {
            BinaryAdapter.ChunkBlock entry = body.chunkBlockStart();
            int point = ReadEquipPoint(body, slots);
            body.skipInt8();
            var item = new ItemDataSet { nSrcEquipPointBit = 1 << point };
            item.nItemSrcId = body.readInt32();
            // An id of 0 ends the entry's fields here. The slot then holds an item with only its
            // source bit set, which differs from the null of a slot without an entry.
            if (item.nItemSrcId != 0)
            {
                item.nEquipPoint = point;
                ReadDisplayFields(body, layout, item);
                ReadGarmentFields(body, layout, item, entry);
            }
            entry.end();
            items[point] = item;
        }
        return items;
    }

    private static int ReadEquipPoint(BinaryAdapter body, int slots)
    {
        int point = Int8(body);
        // The cast turns a negative point into a huge number, so one comparison covers both ends:
        // -1 becomes 4294967295.
        return (uint)point < slots ? point : throw new InvalidDataException($"The equip point {point} is not among the {slots} slots of a status.");
    }

    private static void ReadDisplayFields(BinaryAdapter body, StatusLayout layout, ItemDataSet item)
    {
        // Before Layout11 the stream has neither the head flag nor the resource name; reading them
        // anyway would shift the fields that follow.
        bool knowsUserModels = layout >= StatusLayout.Layout11;
        item.setName(body.readSz2());
        item.nFlag = body.readInt32();
        item.nAttachId = Int8(body);
        item.nEquipDispModelId = body.readInt32();
        item.nEquipDispModelHeadFlag = knowsUserModels ? Int8(body) : 0;
        item.nEquipDispTextureId = body.readInt32();
        item.stUgcResourceName = knowsUserModels ? body.readSz2() : "";
        item.nWeaponType = body.readInt16();
    }

    private static void ReadGarmentFields(BinaryAdapter body, StatusLayout layout, ItemDataSet item, BinaryAdapter.ChunkBlock entry)
    {
        item.nDressUpFlag = Int8(body);
        // The colours need both the layout and bytes left in the entry; otherwise they keep their
        // defaults.
        if (layout >= StatusLayout.Layout12 && entry.leftDataSize > 0)
        {
            item.nUgcSkinBaseColor = Graphics.getFloatColorOfColorABGR(body.readInt32());
            item.nUgcSkinShadowColor = Graphics.getFloatColorOfColorABGR(body.readInt32());
        }
    }

    /// <returns>The equipment of a slot with the look of the garment over it, unless that look is switched off.</returns>
    private ItemDataSet? Combine(ItemDataSet? equipment, ItemDataSet? garment)
    {
        // A garment with a negative attach id shows even in a switched-off slot.
        bool garmentShows = garment is not null && (garment.nAttachId < 0 || getAppearanceOffAttachMode(garment.getSrcEquipPoint()) == 0);
        if ((garmentShows ? garment : equipment) is not { } shown)
        {
            return null;
        }
        // The look comes from the shown item, the identity from the equipment. With equipment 10
        // under garment 20, nItemSrcId is 10 and nDressUpItemSrcId is 20, even when the garment's
        // look is off and the model is that of 10. A garment alone gives an nItemSrcId of 0 and an
        // empty stName.
        return new ItemDataSet
        {
            nEquipPoint = shown.nEquipPoint,
            nItemSrcId = equipment?.nItemSrcId ?? 0,
            stName = equipment?.stName ?? "",
            nFlag = (equipment ?? shown).nFlag,
            nDressUpFlag = garment is null ? 0 : ItemDataSet.DressUpTarget,
            nDressUpItemSrcId = garment?.nItemSrcId ?? 0,
            stDressUpItemName = garment?.stName ?? "",
            nAttachId = shown.nAttachId,
            nEquipDispModelId = shown.nEquipDispModelId,
            nEquipDispModelHeadFlag = shown.nEquipDispModelHeadFlag,
            nEquipDispTextureId = shown.nEquipDispTextureId,
            nWeaponType = shown.nWeaponType,
            stUgcResourceName = shown.stUgcResourceName,
            nUgcSkinBaseColor = shown.nUgcSkinBaseColor,
            nUgcSkinShadowColor = shown.nUgcSkinShadowColor,
        };
    }
}
