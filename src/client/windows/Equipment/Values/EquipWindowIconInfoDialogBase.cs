/*
 * Shows records of icon and text in a grid of two columns, in a window that fits itself to their
 * number. The module initializer registers a template under Path, which builds the dialog on a
 * node; MakeList then sets width and height and fills the grid.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A list of icons with their texts: the potentials of the equipment, or the clothes in the box.</summary>
public sealed class EquipWindowIconInfoDialogBase : Dialog_Base
{
    public const string Path = "Equip/EquipIconInfoDialog";

    private const int Width = 760, EntryWidth = 336, EntryHeight = 72, MostHeight = 380, Columns = 2;

    /// <summary>For a single entry.</summary>
    private const int NarrowWidth = Width - EntryWidth - Sizes.SlotGap;

    private readonly Flow _room;
    private readonly ItemList<EquipTopStatusIconInfoBase.Data> m_grid;

    private EquipWindowIconInfoDialogBase(Node root)
    {
        WindowFrame paper = root.Dialog("glyph_format-list-bulleted", ButtonKind.Plain, Width);
        m_messageLabel = paper.Header.Text("Message", style: TextStyle.Button);
        _room = paper.Body.Pile("List");
        m_grid = _room.Tiles<EquipTopStatusIconInfoBase.Data>("Grid",
            static cell => new EquipTopStatusIconInfoBase(cell.On(Ground.Well).Padded(Sizes.Small, 0)).SetData, EntryWidth, EntryHeight);
        m_grid.EmptyText = Texts.EQUIP_NOTHING_HERE;
        m_buttons = [paper.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels()];
    }

    public void MakeList(IReadOnlyList<EquipTopStatusIconInfoBase.Data> dataList)
    {
        // One entry, or none, needs only one column and gets the narrow window.
        Node.Child("Window")!.Get<Flow>()!.Wide(dataList.Count > 1 ? Width : NarrowWidth);
        // Three entries make (3 + 1) / 2 = 2 lines. An empty list keeps one, which leaves room for
        // the grid's empty text.
        int lines = Math.Max((dataList.Count + Columns - 1) / Columns, 1);
        // The height grows line by line up to MostHeight: six lines of 72 alone would make 432 and
        // are held to 380.
        _room.High(Math.Min(lines * (EntryHeight + Sizes.SlotGap) + Sizes.Wide, MostHeight));
        // Hands over a new collection, so the caller can clear its own list later without touching
        // the grid.
        m_grid.Show([.. dataList]);
    }

    /// <summary>
    /// Runs when the module is loaded, so the template is in place before Path is asked for.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new EquipWindowIconInfoDialogBase(root)));
}
