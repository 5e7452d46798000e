namespace Kit;

/// <summary>Dialogs: one question on paper, with a sign on its upper edge and the answers below.</summary>
public static class Questions
{
    private const int Sign = 58, SignGlyph = 34, Edge = 24;

    /// <summary>How far the middle of the sign lies below the upper edge.</summary>
    internal const int SignSink = 2;

    /// <summary>Darkens what lies behind. What stands in the dialog goes below the node that is returned.</summary>
    /// <param name="kind">The colour of the sign: what the question is about.</param>
    public static Node Dialog(this Node root, string sign, ButtonKind kind, int width, int height)
    {
        root.GetOrAdd<Panel>();
        root.Dimmer();
        return root.Sheet(sign, kind, width, height);
    }

    internal static Node AddSign(this Node window, string sign, ButtonKind kind, int depth)
    {
        Node mark = window.Add("Sign");
        mark.Add("Shadow").Sprite("shadow_small", depth - 1).SetSize(Sign, Sign);
        mark.Sprite("button", depth).SetSize(Sign, Sign);
        mark.Add("Glyph", 0, Sizes.ButtonLip).Sprite("", depth + 1).SetSize(SignGlyph, SignGlyph);
        window.SetSign(sign, kind);
        return mark;
    }

    private static Node Sheet(this Node root, string sign, ButtonKind kind, int width, int height)
    {
        Node window = root.Add("Window");
        window.PaperPanel(width, height);
        window.AddSign(sign, kind, depth: 3).LocalPosition = new(0, height / 2 - SignSink, 0);
        window.Add<WindowMotion>();
        root.Add(new FocusScope { IsQuestion = true });
        root.GetOrAdd<FocusRing>().MarksAnswer = true;
        root.Add<RefusalSound>();
        return window;
    }

    /// <summary>A dialog that follows the size of its message.</summary>
    /// <param name="answers">The way on first; it stands at the right. They are hidden until they get their texts.</param>
    public static DialogFrame Question(this Node root, string sign, ButtonKind kind, params ReadOnlySpan<ButtonKind> answers)
    {
        root.GetOrAdd<Panel>();
        root.Dimmer();
        return root.LooseQuestion(sign, kind, answers);
    }

    /// <summary>The same without a shade behind it.</summary>
    public static DialogFrame LooseQuestion(this Node root, string sign, ButtonKind kind, params ReadOnlySpan<ButtonKind> answers)
    {
        root.GetOrAdd<Panel>();
        Node window = root.Sheet(sign, kind, 376, 200);
        List<Button> buttons = [];
        foreach (ButtonKind answer in answers)
        {
            Button button = window.TextButton($"Btn{buttons.Count}", "", answer, 0, 0, 152);
            button.Node.Active = false;
            buttons.Add(button);
        }
        if (buttons.Count > 1)
        {
            buttons[^1].Node.Sounds(CSEManager.JoyConSE.Cancel);
        }
        FocusScope focus = root.Get<FocusScope>()!;
        focus.First = buttons.Count > 0 ? buttons[0].Node : null;
        return window.Add(new DialogFrame
        {
            Message = window.Text("Message", "", TextStyle.Button, Tones.OnPaper.Main, pivot: Pivot.Top),
            Detail = window.Text("Detail", "", TextStyle.Strong with { Line = TextStyle.Body.Line }, Tones.OnPaper.Main, pivot: Pivot.Top),
            Answers = buttons,
            Focus = focus,
        });
    }

    /// <summary>What a dialog is about.</summary>
    public static void SetSign(this Node window, string sign, ButtonKind kind)
    {
        Node mark = window.Child("Sign")!;
        mark.Get<Sprite>()!.Colour = kind switch
        {
            ButtonKind.Yes => Tones.Yes,
            ButtonKind.Danger => Tones.Danger,
            ButtonKind.Reward => Tones.Reward,
            ButtonKind.Paper => Tones.PaperButton,
            _ => Tones.Plain,
        };
        Sprite glyph = mark.Child("Glyph")!.Get<Sprite>()!;
        glyph.SpriteName = sign;
        glyph.Colour = kind == ButtonKind.Plain ? Tones.OnButton.Plain : Tones.OnButton.Bright;
    }

    /// <summary>Asks for patience. Whoever opened it closes it.</summary>
    /// <param name="dims">Nothing else can be used meanwhile.</param>
    public static WaitingPaper Waiting(this Node root, bool dims)
    {
        root.GetOrAdd<Panel>();
        if (dims)
        {
            root.Dimmer();
            root.Add<FocusScope>();
        }
        return WaitingPaper.Build(root);
    }

    /// <summary>A button in the dialog's lowest line. The way on stands at the right, the way back left of it.</summary>
    /// <param name="place">From the left, of <paramref name="count"/>.</param>
    public static Button Answer(this Node window, string name, string text, ButtonKind kind, int place, int count, Action click)
    {
        Widget ground = window.Get<Widget>()!;
        int width = Math.Min((ground.Width - 2 * Edge - (count - 1) * Sizes.BetweenButtons) / count, 190);
        float x = (place - (count - 1) / 2f) * (width + Sizes.BetweenButtons);
        return window.TextButton(name, text, kind, x, Edge + Sizes.Button / 2 - ground.Height / 2, width, click);
    }
}
