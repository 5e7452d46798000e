namespace Kit;

/// <summary>The game's name, on the first screen and in the opening film.</summary>
public static class Logo
{
    /// <param name="node">In the middle of the emblem. The name stands at its right.</param>
    public static void Show(Node node)
    {
        node.Add("Emblem").Sprite("emblem", 2).SetSize(114, 114);
        Label name = node.Text("Name", "Fernhollow", TextStyle.Logo, Tones.AsDrawn, 66, 16, Pivot.Left).Outlined(5);
        name.Gradient = (Tones.PaperLight, Tones.LogoFoot);
        node.Text("Online", "Online", TextStyle.Number, Tones.OnInk.Title, 70 + name.PrintedSize.X + Sizes.Small, -2, Pivot.Left).Outlined(3);
    }
}
