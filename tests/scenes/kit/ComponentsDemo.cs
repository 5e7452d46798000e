/*
 * Lays out the kit's parts by hand on two pages, at fixed places where a larger y is higher up.
 * NewPage sets the shared _page, and the methods that draw a group of parts add to it, so it has
 * to run first. The first page holds buttons and choices, and the next two steps work on that same
 * page by finding nodes by name. The last step opens a new page for slots, gauges and key
 * pictures.
 */
using Kit;
using Scenes.Widgets;

namespace Scenes.Kit;

/// <summary>The ready-made parts side by side, in each of their states.</summary>
public sealed class ComponentsDemo : Demo
{
    private static readonly Colour s_ground = Colour.Hex("4A5698");
    /// <summary>
    /// Null until the first step has run. The focus and open choice steps read the page that step
    /// left here, so they must come before the next NewPage.
    /// </summary>
    private Node _page = null!;

    public override void Build()
    {
        Step("controls", () =>
        {
            NewPage();
            Buttons();
            Choices();
        });
        Step("focus", () =>
        {
            EventCamera.Scheme = Scheme.Controller;
            // Normal0 is the first button made by the loop in Buttons, so renaming it there would
            // leave nothing to hover.
            EventCamera.Hovered = _page.Child("Normal0");
        });
        // Order is the drop-down made in Choices.
        Step("a choice is open", () => Hand.Click(Hand.On(_page.FindBelow("Order")!)));
        Step("things", () =>
        {
            NewPage();
            Slots();
            Gauges();
            Keys();
        });
    }

    /// <summary>
    /// Serves as the handler for samples that must be given one but have nothing to do.
    /// </summary>
    private static void Nothing()
    {
    }

    private void NewPage()
    {
        _page = Sample.Open().Add("Page");
        _page.Panel(1);
        _page.Add("Ground").Add(new Box { Colour = s_ground, Depth = -20 }).Fill();
        _page.Add<FocusRing>();
    }

    private void Title(string text, float x, float y) => _page.Text("Title", text, TextStyle.Strong, Tones.OnInk.Title, x, y, Pivot.Left);

    private void Buttons()
    {
        Title("Buttons", -612, 331);
        (ButtonKind Kind, string Text)[] kinds = [(ButtonKind.Yes, "はい"), (ButtonKind.Danger, "すてる"), (ButtonKind.Reward, "受けとる"),
            (ButtonKind.Plain, "もどる"), (ButtonKind.Paper, "えらぶ")];
        // One row for each kind, 77 apart, from y 260 down to -48. The enabled button and its
        // disabled twin are 172 apart and 150 wide, which leaves a gap of 22 between them.
        for (int i = 0; i < kinds.Length; i++)
        {
            float y = 260 - 77 * i;
            _page.TextButton($"Normal{i}", kinds[i].Text, kinds[i].Kind, -537, y, 150, Nothing);
            _page.TextButton($"Off{i}", kinds[i].Text, kinds[i].Kind, -365, y, 150, Nothing).IsEnabled = false;
        }
        // Parts added to this node are placed relative to it, so the message at 0, 40 lies at -40,
        // 240 on the page.
        Node paper = _page.Add("Paper", -40, 200);
        paper.PaperPanel(372, 180);
        paper.Text("Message", "朝やけの剣を すてますか？", TextStyle.Button, Tones.OnPaper.Main, 0, 40);
        paper.Answer("No", "やめる", ButtonKind.Plain, 0, 2, Nothing);
        paper.Answer("Yes", "すてる", ButtonKind.Danger, 1, 2, Nothing).IsEnabled = false;

        Title("Small", 260, 331);
        _page.TextButton("Small", "まとめる", ButtonKind.Plain, 315, 290, 110, Nothing, height: Sizes.SmallButton);
        _page.TextButton("Search", "さがす", ButtonKind.Paper, 432, 290, 100, Nothing, "glyph_magnify", Sizes.SmallButton);
        _page.TextButton("SmallOff", "やめる", ButtonKind.Plain, 549, 290, 110, Nothing, height: Sizes.SmallButton).IsEnabled = false;
        Title("Icons", 260, 239);
        _page.IconButton("Close", "glyph_close", ButtonKind.Plain, 284, 194, Nothing);
        _page.IconButton("Menu", "glyph_menu", ButtonKind.Plain, 348, 194, Nothing, 56);
        // The badge hangs on the button's node, so its 22, 26 counts from the button and moves
        // along with it.
        _page.IconButton("Mail", "glyph_email", ButtonKind.Plain, 416, 194, Nothing, 56).Node.Badge("Badge", "3", Tones.Danger, 22, 26);
        _page.IconButton("Star", "glyph_star", ButtonKind.Reward, 484, 194, Nothing, 56);
        _page.IconButton("Heart", "glyph_heart", ButtonKind.Plain, 552, 194, Nothing, 56).IsEnabled = false;
        Title("Badge", 260, -53);
        // Badges differ in width with their text, so each has its own x instead of a fixed step.
        // The text also serves as the node's name.
        foreach ((string text, int x) in ((string, int)[])[("3", 271), ("12", 309), ("99+", 357), ("NEW", 414)])
        {
            _page.Badge(text, text, Tones.Danger, x, -81);
        }
        _page.Badge("Rare", "SR", Rarity.SR.Tone(), 471, -81);
        _page.Dot("Dot", Tones.Danger, 513, -81);
    }

    private void Choices()
    {
        Title("Toggle", 260, 135);
        _page.Switch("Off", false, 296, 96, Nothing);
        _page.Switch("On", true, 384, 96, Nothing);
        // A switch is turned off through its node, as is the slider below, while the buttons use
        // IsEnabled.
        _page.Switch("Fixed", false, 472, 96, Nothing).Node.SetUsable(false);
        Title("Slider", 260, 29);
        _page.Slider("Slider", 0.6f, 362, -8, 200, Nothing);
        _page.Slider("FixedSlider", 0.3f, 544, -8, 104, Nothing).Node.SetUsable(false);

        Title("Tabs", -612, -123);
        Node tabs = _page.Add("Tabs", -400, -170);
        tabs.InkPanel(424, 62);
        // The index counts from zero, so the news mark appears on the third tab.
        tabs.Tabs("Bar", -198, 0, ["すべて", "武器", "防具", "素材"])[2].News.Active = true;

        Node order = _page.Add("Choice", 436, -152);
        order.InkPanel(350, 76);
        order.DropDown("Order", ["新しい順", "レア度の高い順", "名前順 A-Z"], "レア度の高い順", 0, 0, 316, Nothing, "glyph_sort-reverse-variant");

        Title("Text field", -612, -229);
        Node fields = _page.Add("Fields", -188, -293);
        fields.InkPanel(848, 98);
        fields.TextField("Empty", "なまえ", -307, 0, 190, 12);
        fields.TextField("Filled", "なまえ", -97, 0, 190, 12).Value = "リネア";
        TextInput wrong = fields.TextField("Wrong", "なまえ", 113, 0, 190, 12);
        wrong.Value = "あ！";
    }

    private void Slots()
    {
        Title("Item slot", -612, 331);
        // Eight slots, 84 apart, run from x -580 to 8. The lines below give them different states,
        // such as a count of 24 beside a count of 0, or a lock on a slot that was given no icon.
        ItemSlot[] slots = [.. Enumerable.Range(0, 8).Select(i => _page.Slot($"Slot{i}", -580 + 84 * i, 276))];
        slots[0].Show("");
        slots[1].Show("ITEM_ICON_22", count: 24);
        slots[2].Show("ITEM_ICON_WEAPON_SWORD");
        slots[2].IsChosen = true;
        slots[3].Show("JOB_ICON_GUARDIAN", Rarity.R);
        slots[3].Worn.Active = true;
        slots[4].Show("ITEM_ICON_32", Rarity.M);
        slots[4].New.Active = true;
        slots[5].Show("sign_quests", count: 0);
        slots[6].Lock.Active = true;
        slots[7].Show("JOB_ICON_WARLOCK");

        Title("Rarity", -612, 187);
        foreach (Rarity rarity in Enum.GetValues<Rarity>())
        {
            // The column comes from the enum's number, not from a counter: value 0 lies at x -580
            // and value 2 at -412. A gap in the numbers would show as a gap in the row.
            _page.Slot($"{rarity}", -580 + 84 * (int)rarity, 134).Show("ITEM_ICON_41", rarity);
        }
    }

    private void Gauges()
    {
        Title("Gauges", 260, 331);
        (Colour Colour, int Height, float Value)[] gauges = [(Tones.Gauges.Hp, 24, 0.82f), (Tones.Gauges.HpLow, 24, 0.22f),
            (Tones.Gauges.Mp, 18, 0.58f), (Tones.Gauges.Exp, 14, 0.41f), (Tones.Gauges.Cast, 10, 0.7f)];
        for (int i = 0; i < gauges.Length; i++)
        {
            // Rows go down by 30 from y 300 to 180, and the value is the filled share, so 0.22
            // fills about a fifth.
            _page.Gauge($"Gauge{i}", gauges[i].Colour, 260, 300 - 30 * i, 240, gauges[i].Height).Set(gauges[i].Value);
        }
    }

    private void Keys()
    {
        Title("Keys", -612, 50);
        string[][] devices =
        [
            ["xbox_icon_A", "xbox_icon_B", "xbox_icon_X", "xbox_icon_Y", "xbox_icon_LB", "xbox_icon_RB", "xbox_icon_start"],
            ["ps4_icon_cross", "ps4_icon_circle", "ps4_icon_square", "ps4_icon_triangle", "ps4_icon_L1", "ps4_icon_R1", "ps4_icon_share"],
            ["keyboard_Esc", "keyboard_Enter", "keyboard_Space", "keyboard_Tab", "keyboard_F", "xbox_icon_up", "xbox_icon_down"],
        ];
        for (int i = 0; i < devices.Length; i++)
        {
            float x = -612;
            foreach (string glyph in devices[i])
            {
                // KeyHint returns how far the hint reaches, and the next one starts there plus a
                // small gap. The pictures differ in width, so a fixed step wouldn't fit. A result
                // of 30, for example, moves x from -612 to -582 plus the gap.
                x += _page.KeyHint(glyph, glyph, "", x, 10 - 40 * i, false) + Sizes.Small;
            }
        }
    }
}
