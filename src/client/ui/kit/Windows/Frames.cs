namespace Kit;

/// <summary>Grounds on which windows, dialogs and the parts of the field display stand.</summary>
public static class Frames
{
    internal const string CloseButton = "CloseButton", BackButton = "BackButton";

    /// <summary>Where things are kept: ink with a gold line. It takes all touches that its controls leave.</summary>
    public static Sprite InkPanel(this Node node, int width, int height, int depth = 0) => Ground(node, "panel_ink", "shadow_window", width, height, depth);

    /// <summary>The one thing to look at now.</summary>
    public static Sprite PaperPanel(this Node node, int width, int height, int depth = 0) => Ground(node, "panel_paper", "shadow_window", width, height, depth);

    /// <summary>Text over the living world.</summary>
    public static Sprite Plate(this Node node, int width, int height, int depth = 0) => Ground(node, "plate", "shadow_small", width, height, depth);

    /// <summary>A sunken ground inside a window.</summary>
    public static Sprite Well(this Node parent, string name, float x, float y, int width, int height, bool onPaper = false, int depth = 1) =>
        parent.Add(name, x, y).Sprite(onPaper ? "well_paper" : "well", depth).At(x, y, width, height);

    /// <summary>A hair line between groups where a divider would be too much.</summary>
    public static Box Line(this Node parent, float x, float y, int width, int depth = 1) =>
        parent.Add("Line").Add(new Box { Depth = depth, Colour = Tones.OnInk.Line }).At(x, y, width, 1);

    public static Sprite Divider(this Node parent, float x, float y, int width, int depth = 1) =>
        parent.Add("Divider").Sprite("divider", depth).At(x, y, width, 8);

    /// <summary>Darkens everything behind the window and takes its touches.</summary>
    public static Widget Dimmer(this Node parent, Action? click = null)
    {
        Box dimmer = parent.Add("Dimmer").Add(new Box { Depth = -10, Colour = Tones.Dimmer }).Fill();
        dimmer.Touch();
        if (click is not null)
        {
            dimmer.Click(click);
        }
        dimmer.Node.Add<Shade>();
        return dimmer;
    }

    /// <summary>An ink window with title, line and close button; what stands in it goes below the node "Window".</summary>
    public static Node Window(this Node root, string title, int width, int height, Action? close = null, string icon = "")
    {
        root.GetOrAdd<Panel>();
        Node window = root.Add("Window");
        window.InkPanel(width, height);
        int left = Sizes.WindowInside - width / 2, top = height / 2 - 36;
        if (icon.Length > 0)
        {
            window.Add("Icon").Sprite(icon, 2).At(left + 18, top, 36, 36);
            left += 48;
        }
        window.Text("Title", title, TextStyle.Title, Tones.OnInk.Main, left, top, Pivot.Left);
        window.Divider(0, height / 2 - 65, width - 2 * Sizes.WindowInside);
        if (close is not null)
        {
            Node button = window.IconButton(CloseButton, "glyph_close", ButtonKind.Plain,
                width / 2 - Sizes.WindowInside - Sizes.TouchLeast / 2, top, close).Node;
            button.Add<ClosingKeys>();
            button.Get<ZQUIKeyNavigation>()!.constraint = ZQUIKeyNavigation.Constraint.Explicit; // no way leads here: it has keys of its own
        }
        window.Add<WindowMotion>();
        root.Add<FocusScope>();
        root.Add<RefusalSound>();
        return window;
    }

    /// <summary>The nearest ground below the node is paper.</summary>
    internal static bool IsOnPaper(Node node)
    {
        for (Node? ground = node.Parent; ground is not null; ground = ground.Parent)
        {
            if (ground.Get<Flow>() is { Ground: Kit.Ground.Paper })
            {
                return true; // also while its paper is away, since nothing is chosen
            }
            if (ground.Get<Sprite>()?.SpriteName is ("panel_paper" or "row_chosen" or "panel_ink" or "plate") and var picture)
            {
                return picture is "panel_paper" or "row_chosen";
            }
        }
        return false;
    }

    private static Sprite Ground(Node node, string picture, string shadow, int width, int height, int depth)
    {
        node.Add("Shadow").Sprite(shadow, depth - 1).SetSize(width, height);
        Sprite ground = node.Sprite(picture, depth);
        ground.SetSize(width, height);
        return ground.Touch();
    }
}
