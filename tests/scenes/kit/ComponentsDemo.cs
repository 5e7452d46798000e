using Kit;

namespace Scenes.Kit;

/// <summary>The ready-made parts side by side, in each of their states.</summary>
public sealed class ComponentsDemo : Demo
{
    private static readonly Colour s_ground = Colour.Hex("4A5698");

    private Node _page = null!;

    public override void Build()
    {
        Skin.Wear("ja");
        _page = UiRoot.Open().Node.Child("SafeArea")!.Add("Page");
        _page.Panel(1);
        _page.Add("Ground").Add(new Box { Colour = s_ground, Depth = -20 }).Fill();
        _page.Add<FocusRing>();
        Buttons();
        Step("buttons", static () => { });
        Choices();
        Step("choices", static () => { });
        Things();
        Step("things", static () => { });
        Step("focus", () =>
        {
            EventCamera.Scheme = Scheme.Controller;
            EventCamera.Hovered = _page.Child("Normal0");
        });
    }

    private void Title(string text, float x, float y) => _page.Text("Title", text, TextStyle.Strong, Tones.OnInk.Title, x, y, Pivot.Left);

    private void Buttons()
    {
        Title("Buttons", -612, 331);
        (ButtonKind Kind, string Text)[] kinds = [(ButtonKind.Yes, "はい"), (ButtonKind.Danger, "すてる"), (ButtonKind.Reward, "受けとる"), (ButtonKind.Plain, "もどる"), (ButtonKind.Paper, "えらぶ")];
        for (int i = 0; i < kinds.Length; i++)
        {
            float y = 260 - 77 * i;
            _page.TextButton($"Normal{i}", kinds[i].Text, kinds[i].Kind, -537, y, 150, static () => { });
            _page.TextButton($"Off{i}", kinds[i].Text, kinds[i].Kind, -365, y, 150, static () => { }).IsEnabled = false;
        }
        _page.TextButton("Small", "まとめる", ButtonKind.Plain, 315, 290, 110, static () => { }, height: Sizes.SmallButton);
        _page.TextButton("Search", "さがす", ButtonKind.Paper, 432, 290, 100, static () => { }, "glyph_magnify", Sizes.SmallButton);
        _page.IconButton("Close", "glyph_close", ButtonKind.Plain, 284, 194, static () => { });
        _page.IconButton("Menu", "glyph_menu", ButtonKind.Plain, 348, 194, static () => { }, 56);
        _page.IconButton("Mail", "glyph_email", ButtonKind.Plain, 416, 194, static () => { }, 56).Node.Badge("Badge", "3", Tones.Danger, 22, 26);
        _page.IconButton("Star", "glyph_star", ButtonKind.Reward, 484, 194, static () => { }, 56);
    }

    private void Choices()
    {
        Node tabs = _page.Add("Tabs", -400, -170);
        tabs.InkPanel(424, 62);
        tabs.Tabs("Bar", -198, 0, ["すべて", "武器", "防具", "素材"]);
        _page.Switch("Off", false, 296, 96, static () => { });
        _page.Switch("On", true, 384, 96, static () => { });
        _page.Slider("Slider", 0.6f, 362, -8, 200, static () => { });
        Node fields = _page.Add("Fields", -188, -293);
        fields.InkPanel(848, 98);
        fields.TextField("Empty", "なまえ", -307, 7, 190, 12);
        fields.TextField("Filled", "なまえ", 114, 7, 190, 12).Value = "リネア";
    }

    private void Things()
    {
        (string Icon, Rarity Rarity, int Count)[] things = [("", Rarity.N, -1), ("ITEM_ICON_22", Rarity.N, 24), ("ITEM_ICON_WEAPON_SWORD", Rarity.R, -1), ("ITEM_ICON_32", Rarity.SR, -1), ("ITEM_ICON_41", Rarity.E, 3), ("ITEM_ICON_48", Rarity.EX, 0)];
        for (int i = 0; i < things.Length; i++)
        {
            ItemSlot slot = _page.Slot($"Slot{i}", -200 + 72 * i, 290);
            slot.Show(things[i].Icon, things[i].Rarity, things[i].Count);
            slot.IsChosen = i == 2;
            slot.Cool(i == 3 ? 0.6f : 0, 8);
        }
        _page.Gauge("Hp", Tones.Gauges.Hp, -240, 200, 240, 24).Set(0.8f);
        _page.Gauge("Mp", Tones.Gauges.Mp, -240, 170, 240, 18).Set(0.6f);
        _page.Gauge("Exp", Tones.Gauges.Exp, -240, 144, 240, 14).Set(0.4f);
        _page.Gauge("Cast", Tones.Gauges.Cast, -240, 122, 240, 10).Set(0.7f);
        Node dialog = _page.Add("Dialog", -80, -10);
        dialog.PaperPanel(372, 180);
        dialog.Text("Message", "朝やけの剣を すてますか？", TextStyle.Button, Tones.OnPaper.Main, 0, 50);
        dialog.TextButton("No", "やめる", ButtonKind.Plain, -84, -40, 152, static () => { });
        dialog.TextButton("Yes", "すてる", ButtonKind.Danger, 84, -40, 152, static () => { });
        _page.KeyHint("Hint", "xbox_icon_A", "決定", 200, -120, true);
    }
}
