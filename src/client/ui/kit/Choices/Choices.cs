namespace Kit;

/// <summary>Tabs, rows and switches.</summary>
public static class Choices
{
    private const int TabInside = 21;

    /// <summary>Tabs from left to right, each as wide as its word. The place is the left end.</summary>
    public static TabBar Tabs(this Node parent, string name, float x, float y, IReadOnlyList<string> names, int depth = 3)
    {
        Node node = parent.Add(name, x, y);
        TabBar bar = node.Add<TabBar>();
        for (int i = 0; i < names.Count; i++)
        {
            int number = i;
            TabHead tab = node.TabHead(names[i], depth);
            tab.Ground.Click(() => bar.Chosen = number);
            bar.Add(tab);
        }
        return bar;
    }

    /// <summary>One more tab at the right end of those that hang below the node. Its owner gives it a click.</summary>
    public static TabHead TabHead(this Node bar, string text, int depth = 3)
    {
        float left = bar.Children is [.., var last] ? last.LocalPosition.X + last.Get<Widget>()!.Width / 2f + Sizes.TabGap : 0;
        Node node = bar.Add($"Tab{bar.Children.Count}");
        Label label = node.Text("Label", text, TextStyle.Strong, Tones.OnInk.Second, depth: depth + 1);
        int width = (int)MathF.Ceiling(label.PrintedSize.X) + 2 * TabInside;
        Sprite ground = node.Sprite("", depth).At(left + width / 2f, 0, width, Sizes.Tab).Touch();
        node.Reachable();
        node.Sounds(CSEManager.JoyConSE.Change);
        Node news = node.Dot("News", Tones.Danger, width / 2f - 10, 10, depth + 2).Node;
        news.Active = false;
        return new(ground, label, news);
    }

    /// <summary>A page that was just chosen comes a little from the side on which its tab lies.</summary>
    /// <param name="side">1 from the right, -1 from the left.</param>
    public static void SlideIn(this Node page, int side)
    {
        if (Times.Moves && side != 0)
        {
            Vector3 home = page.LocalPosition;
            page.LocalPosition = home + new Vector3(side * Times.PageSlide, 0, 0);
            MoveTween.Begin(page, Times.Page, home).Curve = Times.EaseOut;
        }
    }

    /// <summary>The ground of a list's row.</summary>
    [Spare]
    public static Sprite Row(this Node parent, string name, float x, float y, int width, int height = Sizes.Row, int depth = 2)
    {
        Node node = parent.Add(name);
        node.Steered();
        return node.Sprite("row", depth).At(x, y, width, height);
    }

    /// <summary>On or off.</summary>
    public static Toggle Switch(this Node parent, string name, bool on, float x, float y, Action? change = null, int depth = 3)
    {
        Node node = parent.Add(name);
        Sprite track = node.Sprite("track", depth).At(x, y, 72, 36).Touch();
        Sprite knob = node.Add("Knob").Sprite("knob", depth + 1);
        knob.SetSize(36, 36);
        Toggle toggle = node.Add(new Toggle { StartsOn = on, CanBeNone = true });
        void Show()
        {
            track.Colour = (toggle.Value ? Tones.Yes : Tones.InkLight).WithAlpha(track.Alpha);
            MoveTween.Begin(knob.Node, Times.Press, new(toggle.Value ? 18 : -18, 0, 0));
        }
        track.Colour = on ? Tones.Yes : Tones.InkLight;
        knob.Node.LocalPosition = new(on ? 18 : -18, 0, 0);
        toggle.OnChange.Add(node, Show);
        node.Reachable();
        node.Sounds(CSEManager.JoyConSE.Change);
        if (change is not null)
        {
            toggle.OnChange.Add(node, change);
        }
        return toggle;
    }
}
