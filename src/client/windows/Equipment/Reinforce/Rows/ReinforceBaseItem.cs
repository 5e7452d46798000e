/*
 * Shows one item of the first list, with its fighting values at the left and up to three level
 * columns at the right. The constructor builds the labels once; Init writes an item into them and
 * can run again with another one, so it sets each state both ways instead of relying on a fresh
 * row. IsActiveView is static because the window asks it as well, to refuse a click on an item
 * that is drawn as disabled.
 */
using static yxMobile.ReinforceWindowControl;

namespace yxMobile;

/// <summary>A row of the items to work on: its values, its level, and how high that can go.</summary>
public sealed class ReinforceBaseItem : Behaviour
{
    private const int IconSize = 56, GlyphSize = 18, NumberWidth = 40;

    private readonly Flow _row;
    private readonly EquipThumbnail m_itemIcon;
    private readonly EquipMark m_equipMark;
    private readonly Sprite m_background;
    private readonly Label m_name, m_statusAttack, m_statusDefence, m_statusDelay, m_reinforceNowLevel, m_reinforceLimitLevel, m_reinforceMaxLevel;

    internal ReinforceBaseItem(Flow row)
    {
        _row = row.Padded(Sizes.Small, 0);
        // Marks an item that is worn. It takes the row's own depth, and Init switches its node on
        // and off.
        m_background = row.Node.Add("Worn").Sprite("PL_CMN_THUMBMASK_2", row.Depth).Fill(Sizes.Hair / 2);
        m_background.Colour = Tones.Worn;
        m_itemIcon = new(row, IconSize);
        Flow lines = row.Column("Lines", Sizes.Hair / 2).Grow();
        Flow title = lines.Row("Title", Sizes.Small);
        m_equipMark = new(title);
        m_name = title.Text("Name");
        Flow values = lines.Row("Values", Sizes.Small);
        m_statusAttack = AddValue(values, "glyph_sword");
        m_statusDefence = AddValue(values, "glyph_shield");
        m_statusDelay = AddValue(values, "glyph_clock-outline");
        // The three columns are the present level, the level the item can reach now, and the level
        // it can reach once its limits are broken.
        m_reinforceNowLevel = AddLevel(Texts.FORGE_LEVEL);
        m_reinforceLimitLevel = AddLevel(Texts.FORGE_LIMIT);
        m_reinforceMaxLevel = AddLevel(Texts.FORGE_MOST);
    }

    /// <summary>Null before the row is filled.</summary>
    public RepairData? Data { get; private set; }

    /// <summary>An item whose limits are all broken cannot break another one.</summary>
    public static bool IsActiveView(Mode mode, ItemDataSet item) => mode != Mode.BREAK_LIMIT
        || Game.m_reinforceWindow.getLimitBreakSettingMaxLv(item) != Game.m_reinforceWindow.getReinforceSettingMaxLv(item);

    /// <summary>
    /// The mode decides which levels are read and shown, so a row has to be filled again after the
    /// mode changes.
    /// </summary>
    public void Init(Mode mode, RepairData itemData)
    {
        Data = itemData;
        ItemDataSet item = itemData.m_itemDataSet;
        m_itemIcon.setIcon(item, isDressUp: false, thumbnailDownload: false);
        m_equipMark.SetItemData(item);
        m_name.Text = item.getName();
        // For a limit break, an item that can reach 10 now and 15 at most has the main tone; one
        // with 15 and 15 is disabled. In other modes the tone is always the main one.
        m_name.Toned(IsActiveView(mode, item) ? Tone.Main : Tone.Disabled);
        // The mark needs both: a row that is not on paper, and an item worn by the player's
        // present class.
        m_background.Node.Active = !_row.IsOnPaper && item.isEquipedClass(Game.m_myStatus.GetClassBit());
        m_statusAttack.Text = $"{item.GetEquipWeaponDmg()}";
        m_statusDefence.Text = $"{item.GetEquipArmorDef()}";
        m_statusDelay.Text = $"{item.getEquipWeaponDelay()}";
        // Garments keep their level in a field of their own and take their highest level from the
        // garment window's settings.
        bool isForGarments = mode is Mode.REINFORCE_DRESS_UP or Mode.REFINE_DRESS_UP;
        m_reinforceNowLevel.Text = $"{(isForGarments ? item.nDressUpReinforceLv : item.nReinforceLv)}";
        m_reinforceLimitLevel.Text = $"{Game.m_reinforceWindow.getReinforceSettingMaxLv(item)}";
        // The parent of the number is the column that AddLevel made, so the caption disappears
        // together with the number. Garments have no limit to break and show two columns only.
        m_reinforceLimitLevel.Node.Parent!.Active = !isForGarments;
        m_reinforceMaxLevel.Text =
            $"{(isForGarments ? Game.m_dressUpReinforceWindow.getReinforceSettingMaxLv(item) : Game.m_reinforceWindow.getLimitBreakSettingMaxLv(item))}";
    }

    private static Label AddValue(Flow values, string glyph)
    {
        Flow pair = values.Row(glyph, Sizes.Hair);
        pair.Glyph("Sign", glyph, Tone.Second, GlyphSize);
        return pair.Text("Value", style: TextStyle.Small);
    }

    /// <summary>
    /// Returns just the number, since the caption stays the same for the life of the row. The
    /// caption also serves as the name of the column's node.
    /// </summary>
    private Label AddLevel(string caption)
    {
        Flow column = _row.Column(caption, 0).Holding(Pivot.Centre).Wide(NumberWidth + Sizes.Wide);
        column.Text("Caption", caption, TextStyle.Tiny, Tone.Second).Aligned(Pivot.Centre);
        return column.Text("Number").Aligned(Pivot.Centre);
    }
}
