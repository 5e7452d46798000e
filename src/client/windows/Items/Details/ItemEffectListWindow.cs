/*
 * Joins an item's equipment effects and reinforcement extras into one text and adds it as a
 * paragraph to a scrolling column. SetItem appends, so a caller that wants a single item shown
 * calls Clear first.
 */
namespace yxMobile;

/// <summary>The effects of equipment, as a text that scrolls.</summary>
[Spare]
public sealed class ItemEffectListWindow(Flow pane)
{
    private readonly Flow m_TextList = pane.ScrollColumn("Effects").Content;

    /// <summary>Adds to what the list holds.</summary>
    public void SetItem(ItemDataSet item)
    {
        // Each entry carries its own newline, so the later Concat needs no separator.
        IEnumerable<string> effects = item.m_dispEquipEffectParam.Select(static effect => $"{effect.m_effName} +{effect.m_value}\n");
        IEnumerable<string> extras = item.m_dispEquipReinforceExtParam.Select(static extra =>
            ItemDataSet.DispEquipReinforceExtParam.GetExtParamName(extra.m_type, excludeStatus: false) is { Length: > 0 } name
                ? $"{name} +{extra.m_value}\n" : "");
        string[] lines = [.. effects, .. extras];
        m_TextList.Paragraph("Entry", lines.Length > 0 ? string.Concat(lines) : Texts.MES_INDEX_SP_02528);
    }

    public void Clear() => m_TextList.Clear();
}
