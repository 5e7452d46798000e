/*
 * Fills one row of the repair list from an item and holds the rules for condition that other views
 * share: PercentOf turns durability into whole percent, and ConditionColour turns that into a
 * colour. The price comes from RepairCost, and the owning window tells whether it is shown at all.
 */
namespace yxMobile;

/// <summary>A row of the repair list: the piece, its values, how good it still is, and the price.</summary>
public sealed class RepairBaseItem
{
    public static readonly Colour CND_COLOR_GREEN = Tones.Yes, CND_COLOR_YELLOW = Tones.Reward, CND_COLOR_RED = Tones.Danger;

    private const int IconSize = 56, GlyphSize = 18, CostWidth = 110;

    private readonly EquipThumbnail m_thumbnail;
    private readonly Label _name, _attack, _defence, _delay, _condition;
    private readonly RepairWindow _window;
    private readonly Flow _price;
    private readonly RepairMoney _cost;

    public RepairBaseItem(Flow row, RepairWindow window)
    {
        _window = window;
        row.Padded(Sizes.Small, 0);
        m_thumbnail = new(row, IconSize);
        Flow lines = row.Column("Lines", Sizes.Hair).Grow();
        _name = lines.Text("Name");
        Flow values = lines.Row("Values", Sizes.Small);
        _attack = AddValue(values, "glyph_sword");
        _defence = AddValue(values, "glyph_shield");
        _delay = AddValue(values, "glyph_clock-outline");
        // Text and colour here are placeholders until Init sets both.
        _condition = row.Badge("Condition", "", CND_COLOR_GREEN);
        _price = row.Row("Price", Sizes.Hair).Holding(Pivot.Right).Wide(CostWidth);
        _cost = new(_price);
    }

    /// <returns>Whole percent; 100 for what never wears.</returns>
    public static int PercentOf(ItemDataSet item) =>
        item.nDurability < 0 || item.nDurabilityMax <= 0 ? 100 : (int)((float)item.nDurability / item.nDurabilityMax * 100);

    /// <summary>
    /// The upper bounds belong to the worse colour: 31 is green, 30 and 11 are yellow, 10 is red.
    /// </summary>
    public static Colour ConditionColour(int percent) => percent switch { > 30 => CND_COLOR_GREEN, > 10 => CND_COLOR_YELLOW, _ => CND_COLOR_RED };

    /// <summary>
    /// Sets each label anew, so the same row can be filled again for another item.
    /// </summary>
    public void Init(ItemDataSet item)
    {
        // PercentOf cuts off the fraction, so 305 of 1000 becomes 30 and the badge turns yellow
        // although 30.5 is above the bound.
        int percent = PercentOf(item);
        m_thumbnail.setIcon(item, item.isDressUpFlag(), thumbnailDownload: false);
        _name.Text = item.getName();
        _attack.Text = $"{item.GetEquipWeaponDmg()}";
        _defence.Text = $"{item.GetEquipArmorDef()}";
        _delay.Text = $"{item.getEquipWeaponDelay()}";
        _condition.Text = $"{percent}%";
        // The colour belongs to the badge around the label, hence the step to the parent. This
        // relies on the label being a direct child of the node that has the widget.
        _condition.Node.Parent!.Get<Widget>()!.Colour = ConditionColour(percent);
        // When a kit is used it pays for the repair, so the price has no place in the row.
        _price.SetShown(_window.Kit is null);
        // Dress-up items are priced in Kx, others in Korb, and the flag must match the item for
        // the sign to fit the number.
        _cost.Show(RepairCost.Of(item), item.isDressUpFlag());
    }

    private static Label AddValue(Flow values, string glyph)
    {
        Flow pair = values.Row(glyph, Sizes.Hair);
        pair.Glyph("Sign", glyph, Tone.Second, GlyphSize);
        return pair.Text("Value", style: TextStyle.Small);
    }
}
