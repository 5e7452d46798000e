/*
 * Decides whether the item in the details can be moved out of the current storage and shows the
 * outcome. FindObstacle gives the first reason against it, and ShowMovability turns that into the
 * button, the message and the chosen count. The flags it sets are the ones OnClickedCheckBox
 * tests, so it must run again whenever the selection changes.
 */
namespace yxMobile;

/// <summary>Whether the item can be moved, why not, and how many are chosen.</summary>
public sealed partial class StorageItemDetail
{
    private StorageItemList? m_currentStorage;

    public bool IsEnableCheckBox { get; private set; }

    public bool IsEnableMove { get; private set; }

    public bool IsFreeCount { get; private set; }

    public void OnClickedCheckBox()
    {
        if (m_bItemDetail && m_selectedItemDataSet is { } item && IsEnableCheckBox && IsEnableMove)
        {
            m_currentStorage?.ToggleSelection(item, IsFreeCount);
        }
    }

    /// <summary>Something was chosen or let go, here or in the list.</summary>
    public void SelectionChanged()
    {
        if (IsOn && m_selectedItemDataSet is { } item)
        {
            ShowMovability(item);
        }
    }

    /// <returns>Why the item stays where it is; null when it can be moved.</returns>
    private static string? FindObstacle(ItemDataSet item, StorageItemList storage)
    {
        // A chosen item passes the tests of room and slot limit; otherwise the button would be
        // disabled and the item could not be let go.
        bool isChosen = storage.GetItemListData(item) is { m_checkBoxNum: > 0 };
        bool hasRoom = isChosen || storage.Type == StorageItemList.StorageOperationType.GachaStorage || storage.GetRoomFor(item) > 0;
        // Equipment is left out, so a lack of room for it is reported as a full storage, not a
        // full stack.
        bool isThere = !item.isCategoryEquip() && storage.GetOtherStorage().GetHaveItemNum(item.nItemSrcId) > 0;
        // The first match wins, so the order sets which reason is shown. Without room, an item
        // that the other side holds 5 of gives STACKFULL, and one it holds 0 of gives STORAGEFULL,
        // unless a reason in between applies.
        return item.isDressUpFlagTarget() ? Texts.MES_INDEX_CANNOTMOVE_COMBINE
            : item.nEquipPoint != 0 || item.isOtherClassEquiped() ? Texts.MES_INDEX_CANNOTMOVE_EQUIP
            : item.nDrAppearanceEquipped != 0 ? Texts.MES_INDEX_CANNOTMOVE_DRAPPEAR
            : !hasRoom && isThere ? Texts.MES_INDEX_CANNOTMOVE_STACKFULL
            : storage.IsSelectedSlotMax && !isChosen ? Texts.MES_INDEX_CANNOTMOVE_COUNTOVER
            : storage.NeedsIdentityCheck(item) ? Texts.MES_INDEX_CANNOTMOVE_REQUIRE_EKYC
            : storage.IsRefused(item) || storage.IsHeldBack(item) ? Texts.MES_INDEX_CANNOTMOVE_NOMOVE
            : !hasRoom ? Texts.MES_INDEX_CANNOTMOVE_STORAGEFULL
            : null;
    }

    private void ShowMovability(ItemDataSet item)
    {
        string? obstacle = m_currentStorage is null ? null : FindObstacle(item, m_currentStorage);
        int chosen = m_currentStorage?.GetItemListData(item)?.m_checkBoxNum ?? 0;
        IsEnableCheckBox = m_currentStorage?.IsSource == true;
        // Without a storage there is no obstacle to show, yet the item still cannot be moved.
        IsEnableMove = m_currentStorage is not null && obstacle is null;
        _select.SetShown(IsEnableCheckBox);
        _select.IsEnabled = IsEnableMove;
        _select.SetText(chosen > 0 ? Texts.STORAGE_LET_GO : Texts.STORAGE_CHOOSE);
        _notMovable.SetShown(obstacle is not null);
        _notMovable.Text = obstacle ?? "";
        _selected.SetShown(IsEnableMove);
        _selected.Text = chosen > 0 ? $"×{chosen}" : "";
    }
}
