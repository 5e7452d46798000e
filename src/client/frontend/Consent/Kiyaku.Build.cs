using System.Runtime.CompilerServices;

namespace yxMobile;

public sealed partial class Kiyaku
{
    private const int Width = 760, Height = 656, LinkWidth = 300, LinkHeight = 36, Inside = Width - 2 * Sizes.WindowInside;

    [ModuleInitializer]
    internal static void Register() => Widgets.Template.Add(Template, Build);

    private static void Build(Node root)
    {
        root.Panel().Fill();
        root.Dimmer();
        root.Add<RefusalSound>();
        Kiyaku? view = null;
        Node main = root.Add("Terms");
        main.PaperPanel(Width, Height);
        Label title = main.Text("Title", "", TextStyle.Title, Tones.OnPaper.Title, 0, Height / 2f - 44);
        (Label message, ScrollView scroll, ScrollBar bar) = main.LongText("Message", -8, 68, Inside - 40, 366, onPaper: true, depth: 5);
        Node terms = Link(main, "TermsLink", Text("CONSENT_TERMS"), -156, () => view!.TapTerms());
        Node policy = Link(main, "PolicyLink", Text("CONSENT_POLICY"), -156 - LinkHeight - Sizes.Small, () => view!.TapPolicy());
        int low = 24 + Sizes.Button / 2 - Height / 2;
        Button no = main.TextButton("BtnNo", Text("CONSENT_NO"), ButtonKind.Plain, -252, low, 200, () => view!.TapNoButton());
        Toggle agree = CheckBox(main, "Agree", Text("CONSENT_AGREE"), 0, low, () => view!.ToggleChange());
        Button yes = main.TextButton("BtnYes", Text("CONSENT_YES"), ButtonKind.Yes, 252, low, 200, () => view!.TapYesButton());

        Node needed = root.Add("Needed");
        needed.PaperPanel(520, 210);
        needed.Paragraph("Message", Text("CONSENT_NEEDED").Replace("@n", "\n"), TextStyle.Button, Tones.OnPaper.Main, 0, 66, 460);
        needed.Answer("BtnOk", Text("MES_INDEX_COMMON_CONFIRM_STR"), ButtonKind.Yes, 0, 1, () => view!.TapOKButton());

        Node loading = root.Add("Loading");
        loading.Waiting();
        view = root.Add(new Kiyaku
        {
            m_mainWindow = main,
            m_subWindow = needed,
            m_loading = loading,
            m_title = title,
            m_message = message,
            m_scrollView = scroll,
            m_scrollBar = bar,
            m_toggleAgree = agree,
            m_btnYes = yes,
            m_cursor = [.. new[] { no.Node, agree.Node, yes.Node, terms, policy }.Select(static c => FocusRing.Around(c.Get<Widget>()!))],
        });
    }

    private static string Text(string label) => Util.getGameMessageFromLabel(label);

    /// <summary>They stand one below the other, as the keys go.</summary>
    private static Node Link(Node parent, string name, string text, float y, Action click)
    {
        const int Sign = 18;
        Node link = parent.Add(name).Widget().At(0, y, LinkWidth, LinkHeight).Click(click).Node;
        Label label = link.Text("Label", text, TextStyle.Strong, Tones.OnPaper.Link, -(Sign + Sizes.Small) / 2f);
        link.Add("Sign").Sprite("glyph_open-in-new", 2).At((label.PrintedSize.X + Sizes.Small) / 2, 0, Sign, Sign).Colour = Tones.OnPaper.Link;
        link.Add<ControlSound>();
        return link;
    }

    private static Toggle CheckBox(Node parent, string name, string text, float x, float y, Action change)
    {
        const int Box = 28;
        Node node = parent.Add(name, x, y);
        Label label = node.Text("Label", text, TextStyle.Strong, Tones.OnPaper.Main, Box / 2 + Sizes.Hair, 0);
        int width = (int)MathF.Ceiling(label.PrintedSize.X) + Box + Sizes.Small + 2 * Sizes.Wide;
        node.Widget().SetSize(width, Sizes.TouchLeast);
        node.Get<Widget>()!.Touch();
        Sprite box = node.Add("Box", (Box - width) / 2f + Sizes.Wide).Sprite("glyph_checkbox-blank-outline", 3);
        box.SetSize(Box, Box);
        box.Colour = Tones.OnPaper.Second;
        Toggle toggle = node.Add(new Toggle { CanBeNone = true });
        node.Add<ControlSound>().m_onClickSE = CSEManager.JoyConSE.Change;
        toggle.OnChange.Add(node, () =>
        {
            box.SpriteName = toggle.Value ? "glyph_checkbox-marked" : "glyph_checkbox-blank-outline";
            box.Colour = toggle.Value ? Tones.OnPaper.Good : Tones.OnPaper.Second;
        });
        toggle.OnChange.Add(node, change);
        return toggle;
    }
}
