/*
 * Shows one prize as a slot of the collection grid. Create adds the slot to the grid and this
 * element to the slot's node; Init then stores the prize's data and tints it. A click hands the
 * element itself to the window.
 */
namespace yxMobile;

/// <summary>A prize of the line-up among all that can be collected; grey until the player has it.</summary>
public sealed class GachaCollectionElement : GachaItemElement
{
    private readonly ItemSlot _slot;

    private GachaCollectionElement(ItemSlot slot, DressUpGachaControl window) : base(DownloadItemIcon.On(slot))
    {
        _slot = slot;
        ListenTo(slot, () => window.OnClick_Collection(this));
    }

    public bool m_isCollected { get; private set; }

    public static GachaCollectionElement Create(GachaCollectionControl collection, string name, DressUpGachaControl window)
    {
        ItemSlot slot = collection.Cells.Slot(name);
        return slot.Node.Add(new GachaCollectionElement(slot, window));
    }

    public void Init(string itemName, string description, int id, GachaItemLook look, bool isCollected)
    {
        Keep(itemName, description, id, look);
        m_isCollected = isCollected;
        Colour colour = isCollected ? Tones.AsDrawn : Tones.Greyed;
        _slot.Icon.Colour = colour;
        // The thumbnail is a separate child that may be absent, so it needs the same tint.
        _slot.Node.Child("Thumbnail")?.Get<Widget>()?.Colour = colour;
    }
}
