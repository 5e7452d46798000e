namespace yxMobile;

/// <summary>Decides which parts a character's model wears: a whole outfit, else dress-up items over the equipment.</summary>
public sealed partial class GameDataSet
{
    /// <param name="checkDisableAttachId">Leaves out items that name no point of the model.</param>
    /// <param name="useEquipBit">An item that is not worn counts as worn where it fits.</param>
    /// <param name="checkCategory">Leaves out what is not equipment.</param>
    /// <returns>How many parts there are.</returns>
    public int makeAttachEquipInfo(ORVPlayerCharacter.EquipInfo result, ItemDataSet?[]? itemDataSetList, PlayerDataSet playerDataSet,
        bool checkDisableAttachId, bool useEquipBit, bool checkCategory)
    {
        var parts = new AttachList(result, checkDisableAttachId, isPreview: false);
        if (itemDataSetList is not null)
        {
            bool mine = IsMine(playerDataSet);
            List<ItemDataSet> items = Candidates(itemDataSetList, checkCategory);
            AppearanceOffMode setupOff = mine ? getAppearanceOffMode(playerDataSet.GetLinkSetId(), ITEM_EQUIP_SLOT_SETUP) : AppearanceOffMode.NONE;
            EquipSetupDispInfo? outfit = playerDataSet.equipSetupDispInfo
                ?? (mine ? MyOutfit(items, playerDataSet.GetLinkSetId()) : OutfitAt(items, static item => item.getEquipPoint()));
            bool wearsOutfit = outfit is not null && setupOff == AppearanceOffMode.NONE;
            if (wearsOutfit)
            {
                parts.AddOutfit(outfit!);
            }
            else
            {
                parts.AddSlots(FillSlots(items, checkDisableAttachId, item => ShownPointOf(item, playerDataSet, setupOff, useEquipBit)));
            }
            if (!mine)
            {
                parts.LayAppearanceOver(playerDataSet);
            }
            if (wearsOutfit)
            {
                return result.m_itemInfoCount = parts.Count;
            }
        }
        parts.LayAdditionalDressUpOver(playerDataSet);
        return result.m_itemInfoCount = parts.Count;
    }

    /// <summary>The same for a preview, which shows also slots that are switched off. The count is returned, not stored.</summary>
    /// <param name="currentItemData">What is being tried on; null for nothing.</param>
    public int makeEquipInfo(ORVPlayerCharacter.EquipInfo result, ItemDataSet?[]? itemDataSetList, ItemDataSet? currentItemData,
        PlayerDataSet playerDataSet, bool checkDisableAttachId, bool useEquipBit, bool checkCategory)
    {
        var parts = new AttachList(result, checkDisableAttachId, isPreview: true);
        bool mine = IsMine(playerDataSet);
        List<ItemDataSet> items = Candidates(itemDataSetList ?? [], checkCategory);
        bool mayWearOutfit = !mine
            || (currentItemData is null ? !hasNonSetupAppearanceItems(playerDataSet.GetLinkSetId()) : SlotFitting(currentItemData) == ITEM_EQUIP_SLOT_SETUP);
        if (mayWearOutfit && OutfitAt(items, item => PreviewPointOf(item, useEquipBit)) is { } outfit)
        {
            parts.AddOutfit(outfit);
            return parts.Count;
        }
        parts.AddSlots(FillSlots(items, checkDisableAttachId,
            item => mine && item.isDressUpFlagComp() && item.findMainLinkSetId(MyLinkSetId) ? SlotFitting(item) : EquipPointOf(item, useEquipBit)));
        parts.LayAdditionalDressUpOver(playerDataSet);
        return parts.Count;
    }

    private bool IsMine(PlayerDataSet player) => player.GetCharacterID() == m_myStatus.GetCharacterID();

    private static List<ItemDataSet> Candidates(ItemDataSet?[] items, bool equipmentOnly) =>
        [.. items.OfType<ItemDataSet>().Where(item => !equipmentOnly || item.isCategoryEquip())];

    private static EquipSetupDispInfo? OutfitAt(List<ItemDataSet> items, Func<ItemDataSet, int> pointOf) =>
        items.Find(item => item.m_equipSetupDispInfo is not null && pointOf(item) == ITEM_EQUIP_SLOT_DR_SETUP)?.m_equipSetupDispInfo;

    /// <summary>The outfit that was chosen for its look wins over the one that was chosen for its values.</summary>
    internal EquipSetupDispInfo? MyOutfit(List<ItemDataSet> items, int linkSetId)
    {
        EquipSetupDispInfo? LinkedAs(LinkSetItemType type) => items.Find(item =>
            item.m_equipSetupDispInfo is not null && SlotFitting(item) == ITEM_EQUIP_SLOT_SETUP && getLinkSetItemType(item, linkSetId) == type)
            ?.m_equipSetupDispInfo;

        return hasNonSetupAppearanceItems(linkSetId) ? null : LinkedAs(LinkSetItemType.Appearance) ?? LinkedAs(LinkSetItemType.Main);
    }

    /// <returns>0 when the item does not show.</returns>
    private int ShownPointOf(ItemDataSet item, PlayerDataSet player, AppearanceOffMode setupOff, bool useEquipBit)
    {
        bool mine = IsMine(player);
        int point = mine && item.isDressUpFlagComp() ? ShownSlotOfMyDressUp(item) : EquipPointOf(item, useEquipBit);
        AppearanceOffMode slotOff = mine ? getAppearanceOffMode(MyLinkSetId, point) : (AppearanceOffMode)player.getAppearanceOffAttachMode(point);
        bool Hides(AppearanceOffMode mode) => mode == AppearanceOffMode.ALL_OFF || mode == AppearanceOffMode.DR_OFF && item.isDressUpFlagComp();
        return Hides(setupOff) || Hides(slotOff) ? 0 : point;
    }

    private static int PreviewPointOf(ItemDataSet item, bool useEquipBit)
    {
        int point = EquipPointOf(item, useEquipBit);
        bool onlyFits = item.getEquipPoint() == 0 && point > 0;
        return onlyFits && item.isDressUpFlag() ? point + ITEM_EQUIP_SLOT_DR_OFFSET : point;
    }

    /// <summary>In each slot the first dress-up item, else the last other one.</summary>
    private static ItemDataSet?[] FillSlots(List<ItemDataSet> items, bool checkDisableAttachId, Func<ItemDataSet, int> pointOf)
    {
        var slots = new ItemDataSet?[ITEM_EQUIP_SLOT_MAX];
        foreach (ItemDataSet item in items)
        {
            int slot = SlotOf(pointOf(item));
            if (FitsSlots(item, slot, slots, checkDisableAttachId) && slots[slot]?.isDressUpFlagComp() != true)
            {
                slots[slot] = item;
            }
        }
        return slots;
    }
}
