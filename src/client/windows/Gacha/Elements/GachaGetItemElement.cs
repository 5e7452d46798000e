namespace yxMobile;

/// <summary>A prize that was just won.</summary>
public sealed class GachaGetItemElement : GachaItemElement
{
    private readonly Label _text;

    private GachaGetItemElement(Flow row)
    {
        m_downloadItemIcon = DownloadItemIcon.On(row.Slot("Icon"));
        _text = row.Paragraph("Description", style: TextStyle.Small).Grow();
        ListenTo(row, OnClick_GetItem);
    }

    /// <summary>For the window about the item; the row has a shorter text.</summary>
    public string m_infoDescription { get; private set; } = "";

    public static GachaGetItemElement Create(GachaGetItemList list, string name)
    {
        Flow row = list.Rows.Row(name).On(Ground.Row).Padded(Sizes.Small, Sizes.Small).Grow();
        return row.Node.Add(new GachaGetItemElement(row) { m_owner = list.m_owner });
    }

    public void Init(string itemName, string description, string infoDescription, int id, int itemSrcId, int sexBit, int sexLimitBit, int iconNo,
        bool isCategoryEquip)
    {
        Keep(itemName, description, id, itemSrcId, sexBit, sexLimitBit, iconNo, isCategoryEquip);
        m_infoDescription = infoDescription;
        _text.Text = description;
    }

    public void OnClick_GetItem() => m_owner?.Tell("OnClick_GetItem", this);
}
