namespace yxMobile;

/// <summary>A prize that was just won. It grows into its place; a click tells more about it.</summary>
public sealed class GachaGetItemElement : GachaItemElement
{
    private const int LargeSlot = 176, SmallSlot = 88, Light = 260;
    private const float FromSize = 0.2f;

    private readonly Label _text;
    private readonly bool _isAlone;

    private GachaGetItemElement(Flow tile, ItemSlot slot, bool isAlone, DressUpGachaControl window) : base(DownloadItemIcon.On(slot))
    {
        _isAlone = isAlone;
        _text = tile.Paragraph("Description", style: isAlone ? TextStyle.Title : TextStyle.Small);
        ListenTo(tile, () => window.OnClick_GetItem(this));
    }

    /// <summary>For the window about the item.</summary>
    public string m_infoDescription { get; private set; } = "";

    /// <param name="place">From 0: each comes a moment after the one before.</param>
    internal static GachaGetItemElement Create(GachaGetItemList list, int place, bool isAlone, DressUpGachaControl window)
    {
        Flow tile = list.AddTile($"Item {place + 1:D3}", isAlone), stage = tile.Pile("Stage").Holding(Pivot.Centre);
        if (isAlone)
        {
            stage.Icon("Light", "glow", Light).Colour = Tones.Reward;
        }
        ItemSlot slot = stage.Slot("Icon", isAlone ? LargeSlot : SmallSlot);
        if (Times.Moves)
        {
            ScaleTween growth = ScaleTween.Begin(slot.Node, Times.Reward, Vector3.One);
            (growth.From, growth.Curve, growth.Delay) = (new(FromSize), Times.Overshoot, place * Times.BetweenSteps);
            growth.Sample(0, finished: false);
        }
        return tile.Node.Add(new GachaGetItemElement(tile, slot, isAlone, window));
    }

    /// <param name="description">What a prize that was won alone says of itself; among others there is only room for its name.</param>
    public void Init(string itemName, string description, string infoDescription, int id, GachaItemLook look)
    {
        Keep(itemName, description, id, look);
        m_infoDescription = infoDescription;
        _text.Text = _isAlone ? description : itemName;
    }
}
