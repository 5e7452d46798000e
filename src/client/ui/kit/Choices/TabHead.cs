namespace Kit;

/// <summary>One word in a row of tabs.</summary>
/// <param name="News">The dot that says that something waits there; hidden at first.</param>
public sealed record TabHead(Sprite Ground, Label Text, Node News)
{
    /// <summary>The chosen one turns to paper.</summary>
    public void Show(bool chosen)
    {
        Ground.SpriteName = chosen ? "row_chosen" : "";
        Text.Colour = chosen ? Tones.OnPaper.Main : Tone.Second.On(Frames.IsOnPaper(Ground.Node));
    }
}
