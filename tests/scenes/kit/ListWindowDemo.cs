/*
 * Builds a quest board from the kit's parts with fixed places, then moves through its list by
 * injected key presses. Open makes the window and hands the list two functions: MakeRow creates a
 * row's parts and ShowRow writes one item into them. The two are tied together by the names of the
 * parts. The texts come in Japanese or English, depending on the sample's language.
 */
using Kit;
using orv;
using yxMobile;

namespace Scenes.Kit;

/// <summary>A whole window out of the kit over the world: tabs, a choice, a long list with a chosen row, hints and buttons.</summary>
public sealed class ListWindowDemo : Demo
{
    /// <summary>
    /// Places count from the window's centre, so its left edge is at -468 and its bottom at -326.
    /// Foot is thus -274, which is 52 above the bottom. Left is the inner left edge, and -Left the
    /// inner right one.
    /// </summary>
    private const int Width = 936, Height = 652, RowWidth = 856, Left = Sizes.WindowInside - Width / 2, Foot = 52 - Height / 2, Chosen = 1;

    private static readonly (string Icon, string Ja, string En, int Reward)[] s_quests =
    [
        ("JOB_ICON_FIGHTER", "街道のあばれ者をしずめて、旅人と荷馬車が安心して通れるようにしてほしい。急ぎのお願いです",
            "Calm the beasts of the high road, so that travellers and their carts can pass in peace again", 1800),
        ("ITEM_ICON_22", "夕べの鐘までに 月のどんぐりを7つ集める", "Gather seven moon acorns before the evening bell rings", 640),
        ("JOB_ICON_WARLOCK", "灯術師 Beryl の研究ノートを集める", "Find the notes of Beryl, the lamp maker", 1250),
        ("ITEM_ICON_32", "霧の日にだけ釣れる「ねむり魚」をさがす", "Catch the fish that only bites in the fog", 920),
    ];

    public override void Build()
    {
        string language = Sample.Language;
        Step("open", () => Open(language));
        Step("by keys", static () =>
        {
            // Each press gets a frame of its own, so the list handles five separate moves rather
            // than one.
            for (int i = 0; i < 5; i++)
            {
                RawInput.InjectPress(KeyCode.Down);
                Host.Frame(1 / 30.0);
            }
        });
    }

    private static void Open(string language)
    {
        bool ja = language == "ja";
        Node root = Sample.OpenOverLand().Add("Board");
        root.Panel(10);
        root.Dimmer();
        Node window = root.Window(ja ? "依頼ボード" : "Quest board", Width, Height, () => Scene.Destroy(root), "sign_quests");
        window.Tabs("Tabs", Left, Height / 2 - 100, ja ? ["受けられる", "進行中", "終わった依頼"] : ["Open", "Under way", "Done"])[1].News.Active = true;
        string[] orders = ja ? ["報酬の多い順", "新しい順"] : ["Best reward", "Newest"];
        // The box is 210 wide, so a centre 105 inside the right edge makes it end exactly there.
        window.DropDown("Order", orders, orders[0], -Left - 105, Height / 2 - 100, 210, static () => { }, "glyph_sort-reverse-variant", 36);
        // Half a row's width is added so that the rows begin at Left. The list has 40 items,
        // spaced by the row's height plus a gap.
        window.List<ZQUIVrWrapContent>("Quests", Left + RowWidth / 2, -10, RowWidth, 400)
            .Fill(40, Sizes.Row + Sizes.RowGap, MakeRow, (row, item) => ShowRow(row, item, ja));
        window.Add("Hints", Left, Foot).Add(new KeyHintRow
        {
            InWindow = true,
            Hints = [(DisplayKeyCode.KEY_UP, ""), (DisplayKeyCode.KEY_DOWN, ja ? "えらぶ" : "Choose"),
                (DisplayKeyCode.KEY_SELECT, ja ? "決定" : "OK"), (DisplayKeyCode.KEY_CLEAR, ja ? "とじる" : "Close")],
        });
        // Placed from the right edge: the other button takes up 200, and this one ends at 216,
        // which leaves 16 between them.
        window.TextButton("Map", ja ? "地図で見る" : "On the map", ButtonKind.Plain, -Left - 306, Foot, 180, static () => { }, "glyph_map-marker");
        window.TextButton("Take", ja ? "依頼を受ける" : "Take it", ButtonKind.Yes, -Left - 100, Foot, 200, static () => { });
    }

    private static void MakeRow(Node row)
    {
        // A row's origin is the middle of its top edge, so Y is halfway down. TextX is 76 in from
        // the left edge, at -352.
        const int Y = -Sizes.Row / 2, TextX = 76 - RowWidth / 2;
        Sprite ground = row.Sprite("row", 2);
        ground.Pivot = Pivot.Top;
        ground.Touch().SetSize(RowWidth, Sizes.Row);
        // ShowRow finds the parts by these names, so a name changed here must change there too.
        row.Slot("Slot", 36 - RowWidth / 2, Y, 48, 3);
        row.Text("Name", "", TextStyle.Strong, Tones.OnInk.Main, TextX, Y + 11, Pivot.Left, 3).Within(560);
        row.Text("Place", "", TextStyle.Small, Tones.OnInk.Second, TextX, Y - 13, Pivot.Left, 3);
        row.Badge("New", "NEW", Tones.Danger, 240, Y);
        row.Add("Coins").Sprite("sign_money", 3).At(314, Y, 28, 28);
        row.Text("Reward", "", TextStyle.Strong, Tones.OnInk.Main, RowWidth / 2 - 18, Y, Pivot.Right, 3);
    }

    private static void ShowRow(Node row, int item, bool ja)
    {
        (string icon, string inJapanese, string inEnglish, int reward) = s_quests[item % s_quests.Length];
        // The four quests repeat by remainder, but the chosen row and the NEW badge go by the
        // item's own index. Item 5 shows the same quest as item 1 without being marked as chosen,
        // and reads Lv 23.
        bool chosen = item == Chosen;
        row.Child("Slot")!.Get<ItemSlot>()!.Show(icon);
        row.Child("New")!.Active = item == 0;
        Write("Name", ja ? inJapanese : inEnglish, chosen ? Tones.OnPaper.Main : Tones.OnInk.Main);
        Write("Place", $"{(ja ? "こもれび街道" : "Lamp Bay")}　Lv {18 + item}", chosen ? Tones.OnPaper.Second : Tones.OnInk.Second);
        Write("Reward", UIUtility.GetNumberInsertCommma(reward), chosen ? Tones.OnPaper.Main : Tones.OnInk.Main);

        void Write(string part, string text, Colour colour)
        {
            // The colour is written each time along with the text, so a row that showed the chosen
            // item before doesn't keep its paper colours.
            Label label = row.Child(part)!.Get<Label>()!;
            (label.Text, label.Colour) = (text, colour);
        }
    }
}
