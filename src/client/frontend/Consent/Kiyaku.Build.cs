using System.Runtime.CompilerServices;

namespace yxMobile;

public sealed partial class Kiyaku
{
    private const int Width = 760, Height = 600, Inside = Width - 2 * Sizes.WindowInside;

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
        (Label message, ScrollView scroll, ScrollBar bar) = main.LongText("Message", -8, 40, Inside - 40, 366, onPaper: true, depth: 5);
        Node terms = Link(main, "TermsLink", Text("CONSENT_TERMS"), -170, () => view!.TapTerms());
        Node policy = Link(main, "PolicyLink", Text("CONSENT_POLICY"), 170, () => view!.TapPolicy());
        int low = 24 + Sizes.Button / 2 - Height / 2;
        Button no = main.TextButton("BtnNo", Text("CONSENT_NO"), ButtonKind.Plain, -246, low, 200, () => view!.TapNoButton());
        Toggle agree = CheckBox(main, "Agree", Text("CONSENT_AGREE"), 0, low, () => view!.ToggleChange());
        Button yes = main.TextButton("BtnYes", Text("CONSENT_YES"), ButtonKind.Yes, 246, low, 200, () => view!.TapYesButton());

        Node needed = root.Add("Needed");
        needed.PaperPanel(520, 250);
        needed.Paragraph("Message", Text("CONSENT_NEEDED").Replace("@n", "\n"), TextStyle.Button, Tones.OnPaper.Main, 0, 70, 460);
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
            m_cursor = [.. new[] { no.Node, agree.Node, yes.Node, terms, policy }.Select(Mark)],
        });
    }

    private static string Text(string label) => Util.getGameMessageFromLabel(label);

    private static Node Link(Node parent, string name, string text, float x, Action click)
    {
        Label label = parent.Text(name, text, TextStyle.Strong, Tones.OnPaper.Link, x, -186);
        label.Click(click);
        label.Node.Add<ControlSound>();
        return label.Node;
    }

    private static Toggle CheckBox(Node parent, string name, string text, float x, float y, Action change)
    {
        const int Box = 28;
        Node node = parent.Add(name, x, y);
        Label label = node.Text("Label", text, TextStyle.Strong, Tones.OnPaper.Main, Box / 2 + Sizes.Hair, 0);
        int width = (int)MathF.Ceiling(label.PrintedSize.X) + Box + Sizes.Small;
        node.Widget().SetSize(width, Sizes.TouchLeast);
        node.Get<Widget>()!.Touch();
        Sprite box = node.Add("Box", (Box - width) / 2f).Sprite("glyph_checkbox-blank-outline", 3);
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

    private static Node Mark(Node control)
    {
        Widget widget = control.Get<Widget>()!;
        Node mark = control.Add("Cursor");
        mark.Sprite("focus", Sizes.FocusDepth).SetSize(widget.Width, widget.Height);
        mark.Active = false;
        return mark;
    }
}
