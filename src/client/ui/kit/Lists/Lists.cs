namespace Kit;

/// <summary>Lists of any length, and what moves them.</summary>
public static class Lists
{
    private const int Inside = 16, Glyph = 20;

    /// <summary>A scrolling list with its bar at the right. Rows fade out beyond both ends: leave 16 there.</summary>
    /// <param name="width">Of the rows; the bar stands right of it.</param>
    /// <remarks>Recycled rows need exactly this arrangement, so every list of the game is made here. Fill it with <see cref="Fill"/>.</remarks>
    public static T List<T>(this Node parent, string name, float x, float y, int width, int height, bool onPaper = false,
        int depth = 1) where T : ZQUIVrWrapContent, new()
    {
        Node rows = parent.ScrollArea<ZQUIVrScrollView>(name, x, y, width, height, onPaper, depth).Node.Add("Rows");
        T list = rows.Add<T>();
        rows.Add<ZQUIVrScrollBounds>();
        return list;
    }

    /// <summary>Shows that many items from the first on.</summary>
    /// <param name="size">From row to row.</param>
    /// <param name="make">Builds a row on its node, whose upper edge is the row's.</param>
    /// <param name="show">Fills a row for an item; null when the row listens to its <see cref="ZQUIVrItem"/> itself.</param>
    public static void Fill(this ZQUIVrWrapContent list, int count, int size, Action<Node> make, Action<Node, int>? show = null)
    {
        list.DestroyAllChild();
        int rows = list.SetupItemBegin(count, size, out bool scrolls);
        for (int i = 0; i < rows; i++)
        {
            Node node = list.Node.Add($"{i}", 0, -i * size);
            make(node);
            node.GetOrAdd<ZQUIVrDragScrollView>();
            node.Steered();
            ZQUIVrItem row = node.GetOrAdd<ZQUIVrItem>();
            if (show is not null)
            {
                row.onUpdateItem.Add(() => show(node, row.ItemIndex));
            }
        }
        list.SetupItemEnd(count, size, scrolls);
    }

    public static ScrollBar ScrollBar(this Node parent, string name, float x, float y, int height, bool onPaper = false, int depth = 2)
    {
        Node node = parent.Add(name, x, y);
        Sprite track = node.Sprite(onPaper ? "well_paper" : "well", depth).At(x, y, Sizes.ScrollBar, height).Touch();
        Sprite thumb = node.Add("Thumb").Sprite("scroll_thumb", depth + 1);
        thumb.Colour = onPaper ? Tones.PaperLine : Tones.Paper;
        thumb.SetSize(Sizes.ScrollBar - 2, height - 2);
        node.Get<TouchArea>()!.Least = new(2 * Sizes.ScrollBar, 0);
        return node.Add(new ScrollBar { Direction = BarDirection.TopToBottom, Background = track, Foreground = thumb });
    }

    /// <summary>Shows one of several texts and opens the others.</summary>
    public static ZQUIPopupList DropDown(this Node parent, string name, IEnumerable<string> items, string value, float x, float y,
        int width, Action? change = null, string icon = "", int height = Sizes.Field, int depth = 2)
    {
        Node node = parent.Add(name);
        node.Sprite("well", depth).At(x, y, width, height).Touch();
        if (icon.Length > 0)
        {
            node.Add("Icon").Sprite(icon, depth + 1).SetSize(Glyph, Glyph);
        }
        Label label = node.Text("Label", "", TextStyle.Strong, Tones.OnInk.Main, 0, 0, Pivot.Left, depth + 1);
        node.Add("Arrow").Sprite("glyph_chevron-down", depth + 1).SetSize(Glyph, Glyph);
        var list = new ZQUIPopupList
        {
            Label = label,
            Value = value,
            BackgroundSpriteName = "panel_ink",
            BackgroundBorder = new(Sizes.Small, Sizes.Hair),
            HighlightSpriteName = "tag",
            HighlightColour = Tones.Plain,
            Font = Fonts.Of(TextStyle.Strong.Weight),
            FontSize = TextStyle.Strong.Size,
            TextColour = Tones.OnInk.Main,
            Padding = new(Sizes.Base, Sizes.SmallButton - TextStyle.Strong.Size),
            Overlap = -Sizes.Small,
            scrollBarPrefab = s_bar,
            useSafeAreaRoot = true,
        };
        list.Items.AddRange(items);
        if (change is not null)
        {
            list.OnChange.Add(node, change);
        }
        node.Steered();
        node.Sounds(CSEManager.JoyConSE.Change);
        Fit(node.Add(list), width);
        return list;
    }

    /// <summary>The parts of a closed drop-down follow its width.</summary>
    internal static void Fit(DropList list, int width)
    {
        int left = Inside - width / 2, right = width / 2 - Inside - Glyph;
        if (list.Node.Child("Icon") is { } icon)
        {
            icon.LocalPosition = new(left + Glyph / 2, 0, 0);
            left += Glyph + Sizes.Small;
        }
        list.Label!.Within(right - left).Node.LocalPosition = new(left, 0, 0);
        list.Node.Child("Arrow")!.LocalPosition = new(right + Glyph / 2, 0, 0);
    }

    /// <summary>The right stick moves it.</summary>
    private static readonly Template s_bar = new("ScrollBar",
        static node => node.ScrollBar("Bar", 0, 0, 100).Node.Add(new GPadSlider { m_type = GPadSlider.Type.Vertical }));
}
