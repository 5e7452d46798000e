using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A list of icons with their texts: the potentials of the equipment, or the clothes in the box.</summary>
public sealed class EquipWindowIconInfoDialogBase : Dialog_Base
{
    public const string Path = "Equip/EquipIconInfoDialog";

    private const int Width = 760, Columns = 2, EntryWidth = 336, EntryHeight = 72, ListHeight = 380;

    private readonly ScrollColumn _list;
    private readonly Flow m_grid;
    private readonly Label _none;

    private EquipWindowIconInfoDialogBase(Node root)
    {
        WindowFrame paper = root.Dialog("glyph_format-list-bulleted", ButtonKind.Plain, Width);
        m_messageLabel = paper.Header.Text("Message", style: TextStyle.Button);
        _none = paper.Body.Paragraph("Nothing", Texts.EQUIP_NOTHING_HERE, tone: Tone.Second);
        _list = paper.Body.ScrollColumn("List").High(ListHeight);
        m_grid = _list.Content.Grid(Columns, "Grid", Sizes.Small);
        m_buttons = [paper.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels()];
    }

    public void MakeList(IReadOnlyList<EquipTopStatusIconInfoBase.Data> dataList)
    {
        m_grid.Clear();
        foreach ((int index, EquipTopStatusIconInfoBase.Data data) in dataList.Index())
        {
            Flow cell = m_grid.Row($"Entry{index}", Sizes.Small).On(Ground.Well).Padded(Sizes.Small, 0).Wide(EntryWidth).High(EntryHeight);
            new EquipTopStatusIconInfoBase(cell).SetData(data);
        }

        _none.SetShown(dataList.Count == 0);
        _list.SetShown(dataList.Count > 0);
        _list.ToTop();
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new EquipWindowIconInfoDialogBase(root)));
}
