/*
 * Builds a shop window in one language and offers its controls and results to a scene. The
 * constructor makes everything; afterwards Clicked, Closed and Chosen tell what was used. The
 * list's ten thousand items repeat the five entries of s_things: MakeRow builds the nodes of a
 * row, ShowRow fills them for an item, and a click on a row sets Chosen and has the rows shown
 * again.
 */
using Kit;
using orv;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>A window with one of each control and a list of ten thousand things, made only from the kit: the way of keys and pads is its own.</summary>
internal sealed class StoreWindow
{
    private static readonly (string Icon, Rarity Rarity, string Ja, string En)[] s_things =
    [
        ("ITEM_ICON_WEAPON_SWORD", Rarity.R, "朝やけの剣", "Sword of dawn"), ("ITEM_ICON_22", Rarity.N, "いやしの水", "Healing water"),
        ("ITEM_ICON_32", Rarity.SR, "星くずのびん", "Bottle of stardust"),
        ("ITEM_ICON_41", Rarity.M, "渡り鳥の羽", "Feather of a traveller"), ("ITEM_ICON_48", Rarity.EX, "湖のしずく", "Tear of the lake"),
    ];

    private readonly bool _ja;

    public StoreWindow(string language)
    {
        // Has to come first, because Say and ShowRow choose their language by it.
        _ja = language == "ja";
        Node page = Sample.Open(language);
        page.Add("Ground").Add(new Box { Colour = Tones.Plain, Depth = -20 }).Fill();
        page.Add<LogicalKeys>();
        Root = page.Add("Store");
        Root.Panel(1);
        // Closing only sets the flag here; the handler does not remove the window.
        Node window = Root.Window(Say("よろず屋", "General store"), 1040, 600, () => Closed = true, "glyph_cart");
        Tabs = window.Tabs("Tabs", -492, 200, _ja ? ["すべて", "武器", "防具", "素材"] : ["All", "Weapons", "Armour", "Materials"]);
        List = window.List<ZQUIVrWrapContent>("List", -232, -55, 520, 430);
        List.Fill(10000, Sizes.Row + Sizes.RowGap, MakeRow, ShowRow);
        Search = window.TextField("Search", Say("さがす", "Search"), 300, 170, 340, 20);
        Order = window.DropDown("Order", _ja ? ["新しい順", "レア度の高い順", "名前順"] : ["Newest first", "Rarest first", "By name"],
            Say("新しい順", "Newest first"), 300, 106, 340, static () => { }, "glyph_sort-reverse-variant");
        Amount = window.Text("Amount", "", TextStyle.Strong, Tones.OnInk.Main, 130, 40, Pivot.Left);
        Count = window.Slider("Count", 0.1f, 330, 40, 280, ShowCount);
        window.Text("WrapLabel", Say("つつむ", "Gift wrap"), TextStyle.Strong, Tones.OnInk.Main, 130, -20, Pivot.Left);
        Wrap = window.Switch("Wrap", false, 434, -20, static () => { });
        window.TextButton("Back", Say("やめる", "Never mind"), ButtonKind.Plain, 210, -230, 164, () => Clicked.Add("Back"));
        window.TextButton("Buy", Say("買う", "Buy"), ButtonKind.Yes, 390, -230, 164, () => Clicked.Add("Buy"));
        Node hints = page.Add("Hints", 600, -330);
        hints.Add(new KeyHintRow { Hints = [(DisplayKeyCode.KEY_SELECT, Say("決定", "Choose")), (DisplayKeyCode.KEY_CLEAR, Say("とじる", "Close"))] });
        // Writes the first amount, which needs both Amount and Count to be set: 0.1 gives "1 of
        // it".
        ShowCount();
    }

    public Node Root { get; }
    public TabBar Tabs { get; }
    public ZQUIVrWrapContent List { get; }
    public TextInput Search { get; }
    public DropList Order { get; }
    public Slider Count { get; }
    public Toggle Wrap { get; }
    public List<string> Clicked { get; } = [];
    public bool Closed { get; private set; }
    /// <summary>
    /// No item has the index -1, so no row is lit at first. The initializer runs before the
    /// constructor's body, so this holds before the list is given ShowRow.
    /// </summary>
    public int Chosen { get; private set; } = -1;

    private Label Amount { get; }

    private string Say(string ja, string en) => _ja ? ja : en;

    /// <summary>
    /// Ten times the slider's value, rounded for the text alone: 0.26 reads "3 of it" while
    /// Count.Value stays 0.26.
    /// </summary>
    private void ShowCount() => Amount.Text = Say($"{Count.Value * 10:0}こ", $"{Count.Value * 10:0} of it");

    private void MakeRow(Node row)
    {
        Sprite ground = row.Sprite("row", 1);
        // The row hangs down from its node, which is why its parts are centred at minus half the
        // height.
        ground.Pivot = Pivot.Top;
        ground.SetSize(520, Sizes.Row);
        row.Slot("Slot", -222, -Sizes.Row / 2f, 52);
        row.Text("Name", "", TextStyle.Strong, Tones.OnInk.Main, -180, -Sizes.Row / 2f, Pivot.Left);
        row.Text("Price", "", TextStyle.Strong, Tones.OnInk.Title, 236, -Sizes.Row / 2f, Pivot.Right);
        ground.Click(() =>
        {
            // MakeRow is given no index, so the click asks the row which item it stands for at
            // that moment.
            Chosen = row.Get<ZQUIVrItem>()!.ItemIndex;
            // Shows the rows anew, so that the one chosen before loses its colours and the new one
            // gets them.
            List.UpdateAllItems();
        });
    }

    /// <summary>
    /// Finds the parts by the names MakeRow gave them, so both must change together. Both colours
    /// are set for chosen and unchosen items alike, so nothing remains from an earlier showing.
    /// </summary>
    private void ShowRow(Node row, int item)
    {
        (string icon, Rarity rarity, string ja, string en) = s_things[item % s_things.Length];
        bool chosen = item == Chosen;
        row.Child("Slot")!.Get<ItemSlot>()!.Show(icon, rarity);
        Label name = row.Child("Name")!.Get<Label>()!, price = row.Child("Price")!.Get<Label>()!;
        name.Text = $"{item + 1}  {Say(ja, en)}";
        name.Colour = chosen ? Tones.OnPaper.Main : Tones.OnInk.Main;
        // A made-up price that is the same each time, from 1,000 to 9,990 in tens. Item 7 gives
        // 259 + 100 = 359, so 3,590; it is numbered 8 and takes entry 2, the bottle.
        price.Text = $"{(item * 37 % 900 + 100) * 10:#,0}";
        price.Colour = chosen ? Tones.OnPaper.Title : Tones.OnInk.Title;
    }
}
