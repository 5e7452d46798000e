namespace Kit;

/// <summary>What the game says without being asked.</summary>
public static class Notices
{
    private const int NoticeHeight = 44, NoticeInside = 20, NoticeIcon = 22;

    /// <summary>A tip on paper. Its place is set by <see cref="Tip.PointAt"/>.</summary>
    public static Tip Tip(this Node parent, string name, string title, string text, int depth = 0)
    {
        Node node = parent.Add(name);
        node.PaperPanel(200, 60, depth);
        Node arrow = node.Add("Arrow");
        Sprite sign = arrow.Sprite("tip_arrow", depth + 1);
        sign.Pivot = Pivot.Top;
        sign.SetSize(24, 14);
        Tip tip = node.Add(new Tip
        {
            Arrow = arrow,
            Title = node.Text("Title", "", TextStyle.Strong, Tones.OnPaper.Title, 0, 0, Pivot.TopLeft, depth + 2),
            Text = node.Text("Text", "", TextStyle.Strong, Tones.OnPaper.Main, 0, 0, Pivot.TopLeft, depth + 2),
        });
        tip.Say(title, text);
        return tip;
    }

    /// <summary>A line at the top of the screen, as wide as it needs. The place is its middle.</summary>
    public static Node Notice(this Node parent, string name, string icon, string text, float x, float y, int depth = 0)
    {
        Node node = parent.Add(name, x, y);
        Label label = node.Text("Text", text, TextStyle.Strong, Tones.OnInk.Main, 0, 0, Pivot.Left, depth + 2);
        int width = (int)MathF.Ceiling(label.PrintedSize.X) + 2 * NoticeInside + NoticeIcon + Sizes.Base;
        node.Plate(width, NoticeHeight, depth);
        Sprite sign = node.Add("Icon", NoticeInside + NoticeIcon / 2f - width / 2f).Sprite(icon, depth + 2);
        sign.Colour = Tones.OnInk.Title;
        sign.SetSize(NoticeIcon, NoticeIcon);
        label.Node.LocalPosition = new(NoticeInside + NoticeIcon + Sizes.Base - width / 2f, 0, 0);
        return node;
    }
}
