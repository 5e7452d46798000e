namespace yxMobile;

/// <summary>Builds tabs for <see cref="ArrowTabWindow"/>.</summary>
public static class TabTemplates
{
    /// <summary>From left to right, each as wide as its word. The place is the left end.</summary>
    /// <param name="pages">One for each; null where the window shows the page itself.</param>
    public static ArrowTabButton[] ArrowTabs(this Node parent, string name, float x, float y, IReadOnlyList<string> texts,
        IReadOnlyList<Node?> pages, int depth = 3)
    {
        Node bar = parent.Add(name, x, y);
        var tabs = new ArrowTabButton[texts.Count];
        for (int i = 0; i < tabs.Length; i++)
        {
            TabHead tab = bar.TabHead(texts[i], depth);
            tabs[i] = tab.Ground.Node.Add(new ArrowTabButton { Head = tab, Content = pages.Count > i ? pages[i] : null });
        }
        return tabs;
    }

    /// <summary>The same as a row of a window.</summary>
    public static ArrowTabButton[] ArrowTabs(this Flow flow, string name, IReadOnlyList<string> texts, IReadOnlyList<Node?> pages)
    {
        ArrowTabButton[] tabs = flow.Node.ArrowTabs(name, 0, 0, texts, pages, flow.Depth);
        Widget last = tabs[^1].Head.Ground;
        flow.Put(tabs[0].Node.Parent!.Widget().At(0, 0, (int)last.Node.LocalPosition.X + last.Width / 2, Sizes.Tab)).Pivot = Pivot.Left;
        return tabs;
    }
}
