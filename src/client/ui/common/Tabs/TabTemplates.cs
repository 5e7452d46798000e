namespace yxMobile;

/// <summary>Builds tabs for <see cref="ArrowTabWindow"/>.</summary>
public static class TabTemplates
{
    private const int Inside = 21;

    /// <summary>From left to right, each as wide as its word. The place is the left end.</summary>
    /// <param name="pages">One for each; null where the window shows the page itself.</param>
    public static ArrowTabButton[] ArrowTabs(this Node parent, string name, float x, float y, IReadOnlyList<string> texts, IReadOnlyList<Node?> pages, int depth = 3)
    {
        Node bar = parent.Add(name, x, y);
        var tabs = new ArrowTabButton[texts.Count];
        float left = 0;
        for (int i = 0; i < tabs.Length; i++)
        {
            Node node = bar.Add($"Tab{i}");
            Sprite ground = node.Sprite("", depth);
            Label label = node.Text("Label", texts[i], TextStyle.Strong, Tones.OnInk.Second, depth: depth + 1);
            int width = (int)MathF.Ceiling(label.PrintedSize.X) + 2 * Inside;
            ground.At(left + width / 2f, 0, width, Sizes.Tab).Click(static () => { });
            node.Steered();
            node.Sounds(CSEManager.JoyConSE.Change);
            Node badge = node.Add("Badge", width / 2f - 10, 12);
            Sprite dot = badge.Sprite("dot", depth + 2);
            dot.Colour = Tones.Danger;
            dot.SetSize(12, 12);
            badge.Active = false;
            tabs[i] = node.Add(new ArrowTabButton { Ground = ground, m_buttonLabel = label, Content = pages.Count > i ? pages[i] : null, SmallBadge = badge });
            left += width + Sizes.TabGap;
        }
        return tabs;
    }
}
