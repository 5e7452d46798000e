namespace yxMobile;

/// <summary>A row of an item list: icon, name, count and lock, and for equipment its values against what is worn.</summary>
public sealed class ItemWindowVrItem
{
    /// <summary>By equip point.</summary>
    public static readonly IReadOnlyList<string> EQUIP_ICON_NAME_MAP =
    [
        "", "ICN_BODY_S_001_GLOVE_L", "ICN_BODY_S_002_GLOVE_R", "ICN_BODY_S_003_HELMET", "ICN_BODY_S_000_BREASTPLATE", "ICN_BODY_S_006_TASSET",
        "ICN_BODY_S_005_DORSUM", "ICN_BODY_S_008_CLOAK", "ICN_BODY_S_004_RING", "ICN_BODY_S_009_FACE", "ICN_BODY_S_007_SETUP",
    ];

    private const int PARAM_ATK = 0, PARAM_MATK = 1, PARAM_DEF = 2;
    private const int IconSize = 56, GlyphSize = 18, PointSize = 22;

    private readonly Flow _row;
    private readonly EquipThumbnail m_itemIcon;
    private readonly Label m_name;
    private readonly Sprite m_equipIcon, m_background, m_cannotEquipMark;

    /// <summary>In place of the button where locks cannot be changed. Null in other lists.</summary>
    private readonly Sprite? _lockMark;
    private readonly Label[] m_paramArray;

    /// <param name="trades">A shop's row: it also has a place for the price and a check button.</param>
    public ItemWindowVrItem(Flow row, bool trades = false)
    {
        _row = row.Padded(Sizes.Small, 0);
        m_background = row.Node.Add("Worn").Sprite("PL_CMN_THUMBMASK_2", row.Depth).Fill(Sizes.Hair / 2);
        m_background.Colour = Tones.Worn;
        m_itemIcon = new(row, IconSize);
        Flow lines = row.Column("Lines", Sizes.Hair / 2).Grow();
        Flow title = lines.Row("Title", Sizes.Small);
        m_cannotEquipMark = title.Glyph("CannotEquip", "glyph_cancel", Tone.Bad, GlyphSize);
        _lockMark = trades ? title.Glyph("Locked", "glyph_lock", Tone.Title, GlyphSize) : null;
        m_name = title.Text("Name");
        Values = lines.Row("Values", Sizes.Small);
        m_equipIcon = Values.Icon("Point", size: PointSize);
        m_paramArray = [AddValue("glyph_sword"), AddValue("glyph_auto-fix"), AddValue("glyph_shield")];
        m_itemCount = row.Text("Count", tone: Tone.Second).Aligned(Pivot.Right);
        if (trades)
        {
            Offer = row.Row("Offer", Sizes.Hair);
            m_buyOrSell = Offer.Text("BuyOrSell", style: TextStyle.Small, tone: Tone.Second);
            m_checkButton = row.IconButton("Check", "glyph_check", size: Sizes.SmallButton);
        }

        m_lockButton = row.IconButton("RowLock", "ICO_LOCK_LIST_OFF", size: Sizes.SmallButton);
        m_lockButton.OnClick.Add(() => OnClickLock?.Invoke(Item!.lItemId, !Item.IsItemLock()));
    }

    /// <summary>The values of equipment. A shop hides them where it shows something else.</summary>
    public Flow Values { get; }

    /// <summary>Begins with the word for buying or selling; a shop adds its price. Null in other lists.</summary>
    public Flow? Offer { get; }

    /// <inheritdoc cref="Offer"/>
    public Label? m_buyOrSell { get; }

    /// <summary>Chooses the item for a trade. Null in other lists.</summary>
    public Button? m_checkButton { get; }

    public Button m_lockButton { get; }

    public Label m_itemCount { get; }

    public ItemDataSet? Item { get; private set; }

    /// <summary>Gets the item's id, and whether it is to be locked.</summary>
    public Action<long, bool>? OnClickLock { get; set; }

    /// <summary>A value, and in brackets how it differs from that of the piece that is worn.</summary>
    public static string Compare(int value, int worn)
    {
        long change = (long)value - worn;
        return change == 0 ? $"{value:#,0}" : $"{value:#,0}" + (change > 0 ? Tone.Good : Tone.Bad).Mark($"({change:+#,0;-#,0})");
    }

    [Spare]
    public void ReSetData() => SetItemData(Item!);

    public void SetItemData(ItemDataSet item)
    {
        Item = item;
        m_itemIcon.setIcon(item, isDressUp: false, thumbnailDownload: false);
        m_name.Text = item.getName();
        Values.SetShown(item.isCategoryEquip());
        m_cannotEquipMark.SetShown(false);
        m_background.Node.Active = false;
        if (item.isCategoryEquip())
        {
            ShowEquipment(item);
        }

        m_itemCount.SetShown(item.lItemId != 0);
        int count = HealEntries.Is(item.lItemId) ? Game.getHaveItemNum(HealEntries.CountedFor(Game, item))
            : item.isStackable() ? item.nStackCnt : item.nItemNum;
        m_itemCount.Text = $"{count} {Texts.MES_INDEX_UI_ITEM_LIST_PLAYER_HAVE_UNIT}";
        _lockMark?.SetShown(item.IsItemLock());
        m_lockButton.SetShown(!HealEntries.Is(item.lItemId)); // the server knows no such item
        m_lockButton.Node.Get<ButtonSkin>()!.Kind = item.IsItemLock() ? ButtonKind.Reward : ButtonKind.Plain;
        m_lockButton.SetIcon(item.IsItemLock() ? "ICO_LOCK_LIST_ON" : "ICO_LOCK_LIST_OFF");
    }

    private Label AddValue(string glyph)
    {
        Flow pair = Values.Row(glyph, Sizes.Hair);
        pair.Glyph("Sign", glyph, Tone.Second, GlyphSize);
        return pair.Text("Value", style: TextStyle.Small);
    }

    private void ShowEquipment(ItemDataSet item)
    {
        PlayerDataSet me = Game.m_myStatus;
        int point = item.getSrcEquipPoint();
        ItemDataSet? worn = Game.m_PlayerStatusWindow.getMyEquipItem(point);
        m_equipIcon.SpriteName = EQUIP_ICON_NAME_MAP[point];
        m_background.Node.Active = !_row.IsOnPaper && item.isEquipedClass(me.GetClassBit());
        m_cannotEquipMark.SetShown(!item.checkEquipLimit(me.GetLevel(), me.GetSexBit(), me.GetClassBit()));
        m_paramArray[PARAM_ATK].Text = Compare(item.GetEquipWeaponDmg(), worn?.GetEquipWeaponDmg() ?? 0);
        m_paramArray[PARAM_MATK].Text = Compare(item.GetEquipMagicDmg(), worn?.GetEquipMagicDmg() ?? 0);
        m_paramArray[PARAM_DEF].Text = Compare(item.GetEquipArmorDef(), worn?.GetEquipArmorDef() ?? 0);
    }
}
