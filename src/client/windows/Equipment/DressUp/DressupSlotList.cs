namespace yxMobile;

/// <summary>The player's sets of clothes: a press on one puts it on, and each can get a name.</summary>
public sealed class DressupSlotList : WindowView
{
    private const int Width = 560, Height = 380, AboveOwner = 100;

    private readonly EquipTopControl m_equipTopControl;
    private readonly ItemList<int> _sets;
    private int _worn;

    private DressupSlotList(Node root, EquipTopControl top) : base(root.Dialog("glyph_tshirt-crew", ButtonKind.Plain, Width))
    {
        m_equipTopControl = top;
        Window.Header.Text("Title", Texts.EQUIP_SETS, TextStyle.Button);
        Flow list = Window.Body.Column("SetRoom").High(Height);
        _sets = list.List<int>("Sets", BuildRow, Sizes.Button);
        _sets.Picked += top.TapChangeDressupSlotButton;
        Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels().OnClick.Add(Close);
    }

    public bool IsOpen => Node.Active;

    private static Dictionary<int, string> Names => Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET).m_dressupSlotNameList;

    public static string NameOf(int set) => Names.GetValueOrDefault(set) is { Length: > 0 } name ? name : $"Set {set}";

    public static DressupSlotList Create(Node parent, EquipTopControl top)
    {
        Node root = parent.Add(nameof(DressupSlotList));
        root.Active = false;
        return root.Add(new DressupSlotList(root, top));
    }

    public void Open(int worn)
    {
        _worn = worn;
        Node.Active = true;
        Node.Get<Panel>()!.Depth = Node.Parent!.GetAbove<Panel>()!.Depth + AboveOwner;
        _sets.Show([.. Names.Keys]);
    }

    public void Close() => Node.Active = false;

    public void Mark(int worn)
    {
        _worn = worn;
        _sets.Refresh();
    }

    private Action<int> BuildRow(Flow row)
    {
        EquipDressupSlotItem view = EquipDressupSlotItem.On(row, m_equipTopControl);
        return set => view.SetParam(set, NameOf(set), set == _worn);
    }
}
