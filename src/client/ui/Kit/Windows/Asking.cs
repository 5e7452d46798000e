namespace Kit;

/// <summary>Dialogs: one question on paper, with a sign on its upper edge and the answers below.</summary>
public static class Asking
{
    private const int Sign = 58, SignGlyph = 28, Edge = 24;

    /// <summary>Darkens what lies behind. What stands in the dialog goes below the node that is returned.</summary>
    /// <param name="kind">The colour of the sign: what the question is about.</param>
    public static Node Dialog(this Node root, string sign, ButtonKind kind, int width, int height)
    {
        root.GetOrAdd<Panel>();
        root.Dimmer();
        Node window = root.Add("Window");
        window.PaperPanel(width, height);
        Node mark = window.Add("Sign", 0, height / 2 - 2);
        Sprite ground = mark.Sprite("button", 3);
        ground.Colour = kind switch
        {
            ButtonKind.Yes => Tones.Yes,
            ButtonKind.Danger => Tones.Danger,
            ButtonKind.Reward => Tones.Reward,
            ButtonKind.Paper => Tones.PaperButton,
            _ => Tones.Plain,
        };
        ground.SetSize(Sign, Sign);
        Sprite glyph = mark.Add("Glyph", 0, Sizes.ButtonLip).Sprite(sign, 4);
        glyph.Colour = kind == ButtonKind.Plain ? Tones.OnButton.Plain : Tones.OnButton.Bright;
        glyph.SetSize(SignGlyph, SignGlyph);
        window.Add<Opening>();
        root.Add<FocusRing>();
        return window;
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
