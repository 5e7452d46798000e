/*
 * Builds the row of action buttons for the bag and decides which of them show. UpdateFooter stores
 * the item and sets the lock and equip labels from it, but leaves visibility alone; that is the
 * work of showMode, which reads the stored item. The clicks are wired by whoever owns the footer.
 */
namespace yxMobile;

/// <summary>The buttons for the chosen item.</summary>
public sealed class ItemWindowActionFooter
{
    private const string LOCK_ON_ICON_NAME = "ICO_LOCK_LIST_ON", LOCK_OFF_ICON_NAME = "ICO_LOCK_LIST_OFF";

    public ItemWindowActionFooter(Flow footer)
    {
        widget = footer.Row("Actions", Sizes.BetweenButtons);
        gmDelButton = widget.IconButton("Delete", "glyph_trash-can", ButtonKind.Danger, Sizes.Button);
        lockButton = widget.Button("Lock", Texts.BAG_LOCK_OFF, icon: LOCK_OFF_ICON_NAME);
        additionalButton = widget.Button("Extras", Texts.BAG_EXTRAS, icon: "glyph_anvil");
        equipButton = widget.Button("Equip", Texts.MES_INDEX_SP_00765, ButtonKind.Yes);
        useButton = widget.Button("Use", Texts.ITEM_USE, ButtonKind.Yes);
    }

    public enum ShowMode
    {
        ITEM_INFO, EQUIP
    }

    public Flow widget { get; }

    public Button lockButton { get; }

    public Button equipButton { get; }

    public Button useButton { get; }

    public Button additionalButton { get; }

    public Button gmDelButton { get; }

    public ItemDataSet? selectedItemData { private get; set; }

    /// <summary>
    /// Set it after the item: the use button depends on selectedItemData at this moment and isn't
    /// looked at again when the item changes. Without an item it stays hidden.
    /// </summary>
    public ShowMode showMode
    {
        set
        {
            // An enum variable can hold a number without a name; such a value leaves the buttons
            // as they are.
            if (value is not (ShowMode.ITEM_INFO or ShowMode.EQUIP))
            {
                return;
            }

            lockButton.SetShown(value == ShowMode.EQUIP);
            additionalButton.SetShown(value == ShowMode.EQUIP);
            equipButton.SetShown(false);
            useButton.SetShown(value == ShowMode.ITEM_INFO && selectedItemData is { } item && ItemUse.IsUsable(item));
            // The delete button doesn't depend on the mode; it needs both the developer permission
            // and the setting.
            gmDelButton.SetShown(Game is { isMyPermissionDev: true, m_gmItemDeleteButton: true });
        }
    }

    /// <summary>
    /// Changes the look of the button and nothing else; the lock itself is kept in the item.
    /// </summary>
    public bool lockState
    {
        set
        {
            lockButton.SetText(value ? Texts.BAG_LOCK_ON : Texts.BAG_LOCK_OFF);
            lockButton.SetIcon(value ? LOCK_ON_ICON_NAME : LOCK_OFF_ICON_NAME);
        }
    }

    /// <summary>True for an item that is worn.</summary>
    public bool updateEquipLabel
    {
        set => equipButton.SetText(value ? Texts.MES_INDEX_ITEM_WINDOW_EQUIP_DETACH : Texts.MES_INDEX_SP_00765);
    }

    public void UpdateFooter(ItemDataSet item)
    {
        selectedItemData = item;
        lockState = item.IsItemLock();
        // An item counts as worn when its source equip point equals its current one. OnClickEquip
        // uses the same test to choose between wearing and taking off, so the two must change
        // together.
        updateEquipLabel = item.getSrcEquipPoint() == item.nEquipPoint;
    }
}
