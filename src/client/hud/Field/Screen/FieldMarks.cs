namespace yxMobile;

/// <summary>Marks that draw the eye to a control of the main screen.</summary>
internal static class FieldMarks
{
    private const int CursorSize = 36;
    private const float PulseSeconds = 0.5f, Faint = 0.25f;

    /// <summary>Lets the widget fade and come back for as long as the tween is enabled.</summary>
    public static FadeTween Pulse(this Widget widget, float seconds = PulseSeconds) =>
        widget.Node.Add(new FadeTween { From = 1, To = Faint, Duration = seconds, Loop = Loop.ThereAndBack });

    /// <summary>The guidance's arrow over a control, hidden at first.</summary>
    /// <returns>The arrow's column, whose node shows or hides it, and the text over the arrow.</returns>
    public static (Node Cursor, Label Text) GuideCursor(this Component control)
    {
        Flow cursor = control.Pinned(Pivot.Top).Column("GuideCursor", 0).Holding(Pivot.Bottom);
        Label text = cursor.Text("Text", style: TextStyle.Small, tone: Tone.Title);
        cursor.Glyph("Arrow", "glyph_arrow-down-bold", Tone.Title, CursorSize).Pulse();
        cursor.Row("Below").High(CursorSize + TextStyle.Small.Line); // the column is centred on the control's edge
        cursor.Node.Active = false;
        return (cursor.Node, text);
    }
}
