namespace Kit;

/// <summary>Long texts.</summary>
public static class LongTexts
{
    /// <summary>A text that scrolls, with its bar at the right. Tell the view by <see cref="ScrollView.Reset"/> when the text has changed.</summary>
    public static (Label Text, ScrollView View, ScrollBar Bar) LongText(this Node parent, string name, float x, float y, int width,
        int height, bool onPaper = false, int depth = 1)
    {
        ScrollView view = parent.ScrollArea<ScrollView>(name, x, y, width, height, onPaper, depth);
        Label text = view.Node.Text("Text", "", TextStyle.Body, onPaper ? Tones.OnPaper.Main : Tones.OnInk.Main, -width / 2f, height / 2f, Pivot.TopLeft);
        text.Overflow = Overflow.FreeHeight;
        text.SetSize(width, TextStyle.Body.Line);
        view.Node.Parent!.Add(new ReadingKeys { View = view });
        return (text, view, (ScrollBar)view.Vertical!);
    }
}
