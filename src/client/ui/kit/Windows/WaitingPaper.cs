/*
 * Build makes the paper with its emblem, two labels and five hidden dots, all still without their
 * final places. Say fills the labels, sizes the paper to them and lays everything out from its
 * left edge. Run only shows and colours dots, so the message takes account of them at the next
 * Say.
 */
namespace Kit;

/// <summary>Says what the player is waiting for, beside the flame of the game's sign.</summary>
public sealed class WaitingPaper : Behaviour
{
    internal const int LeastWidth = 376, Height = 108, Left = 116;
    private const int Right = 32, DotStep = 19, Sign = 64, DotsY = -34;

    public required Label Message { get; init; }
    public required Label Detail { get; init; }
    public required List<Sprite> Dots { get; init; }

    /// <summary>Its second line is smaller. The paper only grows, so that running dots in the text do not make it tremble.</summary>
    public void Say(string text)
    {
        // Only the first line break splits; later ones stay in the detail.
        int split = text.IndexOf('\n');
        Message.Text = split < 0 ? text : text[..split];
        Detail.Text = split < 0 ? "" : text[(split + 1)..];
        Widget ground = Node.Get<Widget>()!;
        // The present width is the lower bound: a text 250 wide gives 116 + 32 + 250 = 398, and a
        // later one of 200 leaves it at 398.
        int width = Math.Max(ground.Width, Left + Right + (int)MathF.Ceiling(Math.Max(Message.PrintedSize.X, Detail.PrintedSize.X)));
        // Height already holds one small line of detail, so only what exceeds that line is added.
        // Unlike the width, this shrinks again with a shorter text.
        int height = Math.Max(Height, Height - TextStyle.Small.Line + (int)MathF.Ceiling(Detail.PrintedSize.Y));
        ground.SetSize(width, height);
        Node.Child("Shadow")!.Get<Widget>()!.SetSize(width, height);
        // With neither detail nor dots below it, the message stands in the middle of the paper
        // instead of near the top.
        bool alone = Detail.Text.Length == 0 && !Dots[0].Node.Active;
        Message.Node.LocalPosition = new(Left - width / 2f, alone ? 0 : height / 2f - 40, 0);
        Detail.Node.LocalPosition = new(Left - width / 2f, height / 2f - 56, 0);
        Node.Child("Emblem")!.LocalPosition = new(61 - width / 2f, 2, 0);
        for (int i = 0; i < Dots.Count; i++)
        {
            Dots[i].Node.LocalPosition = new(Left + 6 + DotStep * i - width / 2f, DotsY, 0);
        }
    }

    /// <summary>Shows that it still goes on.</summary>
    /// <param name="glowing">How many of the dots are lit.</param>
    public void Run(int dots, int glowing)
    {
        for (int i = 0; i < Dots.Count; i++)
        {
            // Zero hides them all, and a number above the count shows just those there are.
            Dots[i].Node.Active = i < dots;
            Dots[i].Colour = i < glowing ? Tones.Focus : Tones.PaperLine;
        }
    }

    internal static WaitingPaper Build(Node root)
    {
        const int MostDots = 5;
        Node window = root.Add("Window");
        window.PaperPanel(LeastWidth, Height);
        Node emblem = window.Add("Emblem");
        emblem.Sprite("emblem", 2).SetSize(Sign, Sign);
        emblem.Add<WaitingFlame>();
        List<Sprite> dots = [];
        for (int i = 0; i < MostDots; i++)
        {
            Sprite dot = window.Dot($"Dot{i}", Tones.PaperLine, 0, 0);
            dot.Node.Active = false;
            dots.Add(dot);
        }
        window.Add(new WindowMotion { IsSilent = true });
        return window.Add(new WaitingPaper
        {
            Message = window.Text("Message", "", TextStyle.Button, Tones.OnPaper.Main, pivot: Pivot.Left),
            Detail = window.Text("Detail", "", TextStyle.Small, Tones.OnPaper.Second, pivot: Pivot.TopLeft),
            Dots = dots,
        });
    }
}
