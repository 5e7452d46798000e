namespace Kit;

/// <summary>What is higher than its room.</summary>
public static class ScrollAreas
{
    private const int Fade = 16;

    /// <summary>Room for anything that is higher than it, with its bar at the right. Things hang below the view's node; its upper edge is at half the height.</summary>
    /// <remarks>Tell the view by <see cref="ScrollView.Reset"/> when they have changed.</remarks>
    public static ScrollView ScrollArea(this Node parent, string name, float x, float y, int width, int height, bool onPaper = false, int depth = 1)
    {
        Node area = parent.Add(name, x, y);
        area.Widget().SetSize(width, height);
        ScrollBar bar = area.ScrollBar("ScrollBar", width / 2f + Sizes.Wide, 0, height, onPaper);
        Panel window = area.Add("Scroll").Panel((parent.GetAbove<Panel>()?.Depth ?? 0) + depth).At(0, 0, width, height + 2 * Fade);
        window.Node.Add(new DepthStep { By = depth });
        window.Clips = true;
        window.Softness = new(0, Fade);
        ScrollView view = window.Node.Add(new ScrollView { Moves = Axes.Vertical, Vertical = bar });
        area.Add(new DragForward { ScrollView = view });
        area.Get<Widget>()!.Touch();
        return view;
    }
}
