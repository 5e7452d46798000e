namespace yxMobile;

/// <summary>A prize that has jumped out of its chest.</summary>
public sealed class Gacha2ItemFromChest
{
    private const int SlotSize = 84, Width = 190, NameBelow = 62;

    private readonly Node _node;
    private readonly Label m_name;

    public Gacha2ItemFromChest(Node parent, Vector2 place, Gacha2DataItem prize, int sexBit, bool skipped)
    {
        _node = parent.Add($"Prize{parent.Children.Count}", place.X, place.Y);
        DownloadItemIcon m_icon = DownloadItemIcon.On(_node.Slot("Icon", 0, 0, SlotSize));
        m_icon.SetItemSrcId(prize.itemSrcId, prize.isNoUseSexBit ? 1 : sexBit, limitSexBit: 0, (int)GuiImageIndex.IMAGE_NO.IMAGE_USE_THUMBNAIL, "");
        m_name = _node.Text("Name", prize.name, TextStyle.Strong, prize.rareIdAfter switch
        {
            Gacha2RareId.SuperRare => Rarity.SR.Tone(),
            Gacha2RareId.Rare => Rarity.R.Tone(),
            _ => Tones.OnInk.Main,
        }, 0, -NameBelow).Outlined();
        m_name.Overflow = Overflow.Shrink;
        m_name.At(0, -NameBelow, Width, TextStyle.Strong.Line);
        if (!skipped)
        {
            ScaleTween grow = ScaleTween.Begin(_node, Times.Reward, Vector3.One);
            (grow.From, grow.Curve) = (new(0.2f), Times.Overshoot);
            grow.Restart();
        }
    }

    public void Destroy() => Scene.Destroy(_node);
}
