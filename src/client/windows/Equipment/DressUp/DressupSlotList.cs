/*
 * Shows the sets of clothes as rows in a dialog that Create builds hidden and Open shows. Open
 * adds the missing rows, then Mark writes names and the check on the worn set, and Focus moves the
 * keys there. A press on a row goes to EquipTopControl, so a new choice shows here only after
 * another call of Mark.
 */
namespace yxMobile;

/// <summary>The player's sets of clothes: a press on one puts it on, and each can get a name.</summary>
public sealed class DressupSlotList : WindowView
{
    private const int Width = 560, Height = 380;

    private readonly EquipTopControl m_equipTopControl;
    private readonly ScrollColumn _sets;
    private readonly Dictionary<int, EquipDressupSlotItem> _rows = [];

    private DressupSlotList(Node root, EquipTopControl top) : base(root.Dialog("glyph_tshirt-crew", ButtonKind.Plain, Width))
    {
        m_equipTopControl = top;
        Window.Header.Text("Title", Texts.EQUIP_SETS, TextStyle.Button);
        _sets = Window.Body.ScrollColumn("Sets", Sizes.Small).High(Height);
        Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels().OnClick.Add(Close);
    }

    public bool IsOpen => Node.Active;

    private static Dictionary<int, string> Names => Game.m_dressupSlotNameList;

    /// <summary>
    /// A missing or empty name falls back to the numbered text: set 3 puts "3" in place of
    /// &lt;NUMBER&gt;.
    /// </summary>
    public static string NameOf(int set) => Names.GetValueOrDefault(set) is { Length: > 0 } name ? name
        : Texts.EQUIP_SET_NUMBER.Replace("<NUMBER>", $"{set}");

    /// <summary>Hidden, below the window that owns it.</summary>
    public static DressupSlotList Create(Node parent, EquipTopControl top)
    {
        Node root = parent.Add(nameof(DressupSlotList));
        root.Active = false;
        return root.Add(new DressupSlotList(root, top));
    }

    /// <param name="worn">The set of the chosen class.</param>
    public void Open(int worn)
    {
        Node.Active = true;
        // Worked out at each opening from the panel above the parent, so the list lies over its
        // owner even if that depth has changed.
        Node.Get<Panel>()!.Depth = Node.Parent!.GetAbove<Panel>()!.Depth + Sizes.WindowDepth;
        foreach (int set in Names.Keys)
        {
            // Rows are kept between openings; only a set without one gets a new row.
            if (!_rows.ContainsKey(set))
            {
                _rows[set] = EquipDressupSlotItem.AddTo(_sets.Content, set, m_equipTopControl);
            }
        }

        Mark(worn);
        Focus(worn);
        _sets.ToTop();
    }

    public void Close() => Node.Active = false;

    public void Mark(int worn)
    {
        foreach ((int set, EquipDressupSlotItem row) in _rows)
        {
            row.SetParam(NameOf(set), set == worn);
        }
    }

    public void Focus(int set) => ZQUIKeyNavigation.SetFocus(_rows.GetValueOrDefault(set));
}
