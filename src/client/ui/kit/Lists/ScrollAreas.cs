namespace Kit;

/// <summary>Room for what is higher than it.</summary>
public static class ScrollAreas
{
    /// <summary>Half the gap to what stands above.</summary>
    private const int Fade = 8;

    /// <summary>
    /// A scroll view with its bar at the right. Things hang below the view's node, from half the height downwards, and fade out beyond both
    /// ends.
    /// </summary>
    /// <remarks>Tell the view by <see cref="ScrollView.Reset"/> when they have changed.</remarks>
    public static T ScrollArea<T>(this Node parent, string name, float x, float y, int width, int height, bool onPaper = false,
        int depth = 1) where T : ScrollView, new()
    {
        Node area = parent.Add(name, x, y);
        area.Widget().SetSize(width, height);
        ScrollBar bar = area.ScrollBar("ScrollBar", width / 2f + Sizes.Small + Sizes.ScrollBar / 2f, 0, height, onPaper);
        Panel window = area.Add("Scroll").Panel((parent.GetAbove<Panel>()?.Depth ?? 0) + depth).At(0, 0, width, height + 2 * Fade);
        window.Node.Add(new DepthStep { By = depth });
        window.Clips = true;
        window.Softness = new(0, Fade);
        T view = window.Node.Add(new T { Moves = Axes.Vertical, Vertical = bar });
        area.Add(new DragForward { ScrollView = view });
        area.Get<Widget>()!.Touch();
        KeyNavigation.SteerList(area, view);
        return view;
    }

    /// <summary>Gives a scroll area another size, so that it fills a room together with its bar.</summary>
    /// <param name="contentHeight">What fits needs no room for a bar.</param>
    /// <returns>The width that is left for the content.</returns>
    internal static int FitInto(this ScrollView view, Vector2 room, float contentHeight)
    {
        int height = (int)room.Y - Sizes.Small; // rows fade out beyond both ends
        int barRoom = contentHeight > height ? Sizes.Small + Sizes.ScrollBar : 0, width = (int)room.X - barRoom;
        view.Node.Parent!.Get<Widget>()!.At(-barRoom / 2f, 0, width, height);
        view.Panel.BaseClip = new(0, 0, width, height + 2 * Fade);
        ScrollBar bar = view.Vertical!;
        bar.Background!.At(width / 2f + barRoom - Sizes.ScrollBar / 2f, 0, Sizes.ScrollBar, height);
        bar.SetFull(new(1 - Sizes.ScrollBar / 2f, 1 - height / 2f, Sizes.ScrollBar - 2, height - 2));
        return width;
    }
}
