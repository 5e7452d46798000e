/*
 * Builds a scrolling text from an area, a bar beside it and a clipping panel that holds the label,
 * tied together by the one ScrollView that the caller gets back with them.
 */
namespace Kit;

/// <summary>Long texts.</summary>
public static class Reading
{
    private const int Fade = 16;

    /// <summary>A text that scrolls, with its bar at the right. Tell the view by <see cref="ScrollView.Reset"/> when the text has changed.</summary>
    public static (Label Text, ScrollView View, ScrollBar Bar) LongText(this Node parent, string name, float x, float y, int width, int height, bool onPaper = false, int depth = 1)
    {
        Node area = parent.Add(name, x, y);
        area.Widget().SetSize(width, height);
        ScrollBar bar = area.ScrollBar("ScrollBar", width / 2f + Sizes.Wide, 0, height, onPaper);
        // Higher than the area by Fade at each end: for a height of 240 the panel reaches from 136
        // to -136, while the text starts at 120, clear of the soft edge.
        Panel window = area.Add("Scroll").Panel((parent.GetAbove<Panel>()?.Depth ?? 0) + depth).At(0, 0, width, height + 2 * Fade);
        window.Node.Add(new DepthStep { By = depth });
        window.Clips = true;
        window.Softness = new(0, Fade);
        ScrollView view = window.Node.Add(new ScrollView { Moves = Axes.Vertical, Vertical = bar });
        area.Add(new DragForward { ScrollView = view });
        area.Get<Widget>()!.Touch();
        Label text = window.Node.Text("Text", "", TextStyle.Body, onPaper ? Tones.OnPaper.Main : Tones.OnInk.Main, -width / 2f, height / 2f, Pivot.TopLeft);
        text.Overflow = Overflow.FreeHeight;
        text.SetSize(width, TextStyle.Body.Line);
        return (text, view, bar);
    }
}
