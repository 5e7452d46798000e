/*
 * Builds the pane for the chosen piece once and refills it through Init on each choice. Two rows
 * show the change a repair brings, one for condition and one for repairs left, and each has a
 * warning that takes its place when that change is impossible. RepairConfirmWindow builds its rows
 * with AddChange as well, so altering that method alters both places.
 */
namespace yxMobile;

/// <summary>The chosen piece: how good it is and would be, and how often it can still be mended.</summary>
public sealed class BaseItemRepairInfo
{
    private const int IconSize = 88, BarHeight = 16;

    private readonly EquipThumbnail m_thumbnail;
    private readonly Label _name, _level, _repairsLeft, _percent, _before, _repairsBefore, _repairsAfter;
    private readonly Label _conditionWarning, _repairWarning;
    private readonly Gauge _condition;
    private readonly Flow _conditionInfo, _repairInfo;

    public BaseItemRepairInfo(Flow pane)
    {
        Flow head = pane.Row("Head", Sizes.Wide);
        m_thumbnail = new(head, IconSize);
        Flow names = head.Column("Names", Sizes.Small).Grow();
        _name = names.Paragraph("ItemName", style: TextStyle.Title);
        _level = names.Value("Level", Texts.BAG_REINFORCED);
        pane.Line();
        _repairsLeft = pane.Value("RepairsLeft", Texts.MES_INDEX_SP_REPAIR_LEFT);
        Flow bar = pane.Row("Bar");
        bar.Text("Caption", Texts.MES_INDEX_SP_00717, tone: Tone.Second);
        _condition = bar.Gauge("Condition", Tones.Gauges.Hp, BarHeight).Grow();
        _percent = bar.Text("Percent");
        // The right-hand label of the condition row is dropped because a repair ends at 100%
        // whatever the piece; the one for repairs left is kept and filled by Init.
        Flow well = pane.Column("Change", Sizes.Small).On(Ground.Well);
        (_conditionInfo, _before, _) = AddChange(well, Texts.MES_INDEX_SP_00717, after: "100%");
        _conditionWarning = well.Paragraph("Whole", Texts.REPAIR_WHOLE, tone: Tone.Second);
        (_repairInfo, _repairsBefore, _repairsAfter) = AddChange(well, Texts.MES_INDEX_SP_REPAIR_LEFT, after: "");
        _repairWarning = well.Paragraph("Never", Texts.REPAIR_NO_MORE, tone: Tone.Bad);
    }

    /// <summary>
    /// Null until the first Init.
    /// </summary>
    public ItemDataSet? baseItem { get; private set; }

    /// <summary>
    /// With durability 30 of 120 and 2 repairs left, the gauge stands at 0.25, the texts read 25%
    /// and 2 to 1, and both change rows show.
    /// </summary>
    public void Init(ItemDataSet item)
    {
        baseItem = item;
        int percent = RepairBaseItem.PercentOf(item), left = item.nReapirLeftCount;
        // Compares the raw values, not the percentage, so even a single missing point counts as
        // damage.
        bool isDamaged = item.nDurability < item.nDurabilityMax, canBeMended = left >= 1;
        m_thumbnail.setIcon(item, item.isDressUpFlag(), thumbnailDownload: false);
        _name.Text = item.getName();
        _level.Text = $"{(item.isDressUpFlag() ? item.nDressUpReinforceLv : item.nReinforceLv)}";
        _repairsLeft.Text = $"{left}";
        _condition.Set(percent / 100f);
        _percent.Text = _before.Text = $"{percent}%";
        _conditionInfo.SetShown(isDamaged);
        _conditionWarning.SetShown(!isDamaged);
        _repairsBefore.Text = $"{left}";
        // Would read -1 when no repair is left, but the row is hidden in that case by the next
        // line.
        _repairsAfter.Text = $"{left - 1}";
        _repairInfo.SetShown(canBeMended);
        _repairWarning.SetShown(!canBeMended);
        // A whole piece keeps its repair row, paled, since there is nothing to spend a repair on.
        _repairInfo.Widget.Alpha = isDamaged ? 1 : Tones.Pale;
    }

    /// <summary>
    /// Hands back the row along with its labels, so that a caller can hide caption, arrow and
    /// values together.
    /// </summary>
    internal static (Flow Row, Label Before, Label After) AddChange(Flow column, string caption, string after)
    {
        Flow row = column.Row("Change", Sizes.Small);
        row.Text("Caption", caption, tone: Tone.Second).Grow();
        Label before = row.Text("Before", tone: Tone.Second);
        row.Glyph("Arrow", "glyph_arrow-right", Tone.Second);
        return (row, before, row.Text("After", after, TextStyle.Number));
    }
}
