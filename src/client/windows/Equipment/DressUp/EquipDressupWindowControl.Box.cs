/*
 * Finds the garments for the dress-up window and opens the list of the box. The lookups read the
 * merged link items afresh from Game at each call, while PiecesOf also depends on
 * m_selectedMainItem and m_dressupSlotId being set for the set in view.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The box that holds all clothes that belong to a set.</summary>
public sealed partial class EquipDressupWindowControl
{
    public List<ItemDataSet> GetDressupBoxItemList() => [.. Game.mergeDressUpLinkItemDataSet(null).OfType<ItemDataSet>()];

    public ItemDataSet? GetDressupItemFromAll(long itemId) =>
        Array.Find(Game.mergeDressUpLinkItemDataSet(Game.m_itemList), item => item?.lItemId == itemId);

    /// <returns>The garment that counts in the slot, then those beside it.</returns>
    public List<ItemDataSet> PiecesOf(int slot) => m_selectedMainItem is null ? [] :
    [
        m_selectedMainItem,
        .. GetDressupBoxItemList().Where(item => item.getSrcEquipPoint() == slot && item.findSubLinkSetId(m_dressupSlotId)),
    ];

    /// <summary>A whole outfit is equipped, or switched off: no other slot counts then.</summary>
    public bool IsEquipedSetupItem(bool isAppearanceMode)
    {
        // For looks, an appearance item or any off mode is enough. Otherwise the main item must
        // still be found, as the entry can exist without one.
        LinkSetItem? outfit = Game.getLinkSetItem(JobSet, ITEM_EQUIP_SLOT_SETUP);
        return isAppearanceMode
            ? outfit is not null && (outfit.m_appearanceOffMode != AppearanceOffMode.NONE || outfit.m_appearanceItemId != 0)
            : outfit is not null && Game.findLinkItemDataSetOnly(outfit.m_mainItemId) is not null;
    }

    public void OnClickDBox()
    {
        if (!CheckFocus())
        {
            return;
        }

        // Kept for the button below, which puts the mode back directly and so skips the reset that
        // setMode is asked for here.
        Mode before = m_mode;
        m_dressupSlotId = JobSet;
        setMode(Mode.DBox, isReset: true);
        EquipWindowIconInfoDialogBase dialog = OpenIconInfoDialog(Texts.MES_INDEX_EQUIP_DECORUNE);
        dialog.SetButtonAction(0, () =>
        {
            CloseIconInfoDialog();
            m_mode = before;
            UpdateSubtitle();
        });
        // Pieces flagged as dress-up targets are left out, so the list is narrower than
        // GetDressupBoxItemList.
        dialog.MakeList([.. GetDressupBoxItemList()
            .Where(static item => item.isDressUpFlag() && !item.isDressUpFlagTarget())
            .Select(static item => new EquipTopStatusIconInfoBase.Data(item.getName(), item.getEquipedDressUpSlotName()) { m_itemDataSet = item })]);
    }
}
