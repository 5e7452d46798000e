namespace Kit;

/// <summary>Windows and dialogs whose content stands in flows.</summary>
public static class WindowFrames
{
    private const int TitleIcon = 36, DialogWidth = 440;

    /// <summary>An ink window with a title and a close button.</summary>
    /// <param name="icon">A coloured sign, as in content/atlases/sprites/signs.csv. The white glyphs are for buttons.</param>
    /// <param name="dims">Darkens what lies behind, and takes its touches.</param>
    public static WindowFrame Window(this Node root, string title, WindowSize size, string icon = "", bool dims = true)
    {
        Flow window = Open(root, Ground.Ink, size, dims).Padded(Sizes.WindowInside, 0);
        window.Gap = Vector2.Zero;
        Flow head = window.Row("Head").Holding(Pivot.Left).High(Sizes.WindowHead);
        if (icon.Length > 0)
        {
            head.Icon("Icon", icon, TitleIcon);
        }
        Label name = head.Text("Title", title, TextStyle.Title).Grow();
        Flow header = head.Row("Header");
        Button back = Leaving(head, Frames.BackButton, "glyph_arrow-left"), close = Leaving(head, Frames.CloseButton, "glyph_close");
        window.Divider();
        Flow inside = window.Column("Inside", Sizes.Wide).Padded(0, Sizes.Wide).Grow();
        var frame = new WindowFrame
        {
            Root = root,
            Title = name,
            Header = header,
            BackButton = back,
            CloseButton = close,
            Body = inside.Column("Body").Grow(),
            Footer = inside.Row("Footer", Sizes.BetweenButtons).Holding(Pivot.Right),
            HasBack = false,
        };
        window.Row("Foot").High(Sizes.Hair);
        back.OnClick.Add(() => frame.OnBack.Run());
        close.OnClick.Add(() => frame.OnClose.Run());
        return frame;
    }

    /// <summary>Paper with a sign on its upper edge, as high as its content. For a plain question there are ready dialogs.</summary>
    /// <param name="kind">The colour of the sign: what the question is about.</param>
    public static WindowFrame Dialog(this Node root, string sign, ButtonKind kind, int width = DialogWidth)
    {
        Flow paper = Open(root, Ground.Paper, new(width, 0), dims: true);
        paper.Gap = new(Sizes.Wide);
        paper.Row("BelowSign").High(Sizes.Hair);
        Node mark = paper.Node.AddSign(sign, kind, Flow.ContentDepth + 1);
        paper.Resized = size => mark.LocalPosition = new(0, size.Y / 2 - Questions.SignSink, 0);
        root.GetOrAdd<FocusRing>().MarksAnswer = true;
        Flow header = paper.Row("Header").Holding(Pivot.Centre), body = paper.Column("Body").Holding(Pivot.Top);
        paper.Row("AboveFooter").High(Sizes.Small); // the focus flame stands out of the first answer
        return new() { Root = root, Header = header, Body = body, Footer = paper.Row("Footer", Sizes.BetweenButtons).Holding(Pivot.Centre) };
    }

    /// <summary>In a window's header: which of its pages shows.</summary>
    public static (Flow Row, Label Text) SubTitle(this Flow header)
    {
        Flow row = header.Row("SubTitle", Sizes.Small).Aligned(Pivot.Centre);
        row.Glyph("Arrow", "glyph_chevron-right", Tone.Second);
        return (row, row.Text("Text", tone: Tone.Title));
    }

    private static Flow Open(Node root, Ground ground, WindowSize size, bool dims)
    {
        root.GetOrAdd<Panel>();
        if (dims)
        {
            root.Dimmer();
        }
        Flow window = Flow.ColumnOn(root, "Window").On(ground).Wide(size.Width).High(size.Height);
        window.Widget.Depth = 0; // below the shadows of what stands on it
        window.Node.Child("Shadow")!.Get<Widget>()!.Depth = -1;
        window.Node.Add<WindowMotion>();
        root.Add<FocusScope>();
        root.Add<RefusalSound>();
        return window;
    }

    /// <summary>No arrow leads to it: it has a key of its own.</summary>
    private static Button Leaving(Flow head, string name, string icon)
    {
        Button button = head.IconButton(name, icon).Cancels();
        button.Node.Get<ZQUIKeyNavigation>()!.constraint = ZQUIKeyNavigation.Constraint.Explicit;
        return button;
    }
}
