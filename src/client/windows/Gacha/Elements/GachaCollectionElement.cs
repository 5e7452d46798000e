namespace yxMobile;

/// <summary>A prize of the line-up among all that can be collected; grey until the player has it.</summary>
public sealed class GachaCollectionElement : GachaItemElement
{
    private readonly ItemSlot _slot;

    private GachaCollectionElement(ItemSlot slot)
    {
        _slot = slot;
        m_downloadItemIcon = DownloadItemIcon.On(slot);
        ListenTo(slot, OnClick_Collection);
    }

    public bool m_isCollected { get; private set; }

    public static GachaCollectionElement Create(GachaCollectionControl collection, string name, Node? owner)
    {
        ItemSlot slot = collection.Cells.Slot(name);
        return slot.Node.Add(new GachaCollectionElement(slot) { m_owner = owner });
    }

    public void Init(string itemName, string description, int id, int itemSrcId, int sexBit, int sexLimitBit, int iconNo, bool isCategoryEquip,
        bool isCollected)
    {
        Keep(itemName, description, id, itemSrcId, sexBit, sexLimitBit, iconNo, isCategoryEquip);
        m_isCollected = isCollected;
        Colour colour = isCollected ? Tones.AsDrawn : Tones.Greyed;
        _slot.Icon.Colour = colour;
        _slot.Node.Child("Thumbnail")?.Get<Widget>()?.Colour = colour;
    }

    public void OnClick_Collection() => m_owner?.Tell("OnClick_Collection", this);
}
