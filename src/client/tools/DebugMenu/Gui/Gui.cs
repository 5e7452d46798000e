namespace debugTools;

/// <summary>
/// Controls that are drawn anew in every frame, for the debug menus. Places are units of the interface from the upper left corner, inside a
/// window from its corner. A click is answered when the same control is drawn the next time. Main thread.
/// </summary>
public static class Gui
{
    private const int AboveAll = 30000;
    private const float WheelStep = 40;

    private static readonly Colour s_ground = Tones.Dimmer, s_button = Tones.Plain;

    private static GuiCanvas? s_canvas;

    /// <summary>The window that is being drawn; null outside of one.</summary>
    private static RectF? s_window;

    public static GuiSkin skin { get; set; } = new();

    /// <summary>The window that the developer works with; -1 for none.</summary>
    public static int FocusedWindow { get; private set; } = -1;

    public static void FocusWindow(int id) => FocusedWindow = id;

    public static void UnfocusWindow() => FocusedWindow = -1;

    public static void Label(RectF rect, string text, GuiStyle style) => Draw(rect, text, style, null, false);

    /// <returns>True once for each click.</returns>
    public static bool Button(RectF rect, string text, GuiStyle style) => Draw(rect, text, style, s_button, true);

    /// <summary>The wheel over the frame moves what it shows.</summary>
    /// <param name="view">The size of the whole content.</param>
    /// <returns>The new position.</returns>
    public static Vector2 ScrollView(RectF frame, Vector2 position, RectF view)
    {
        Vector2 at = EventCamera.TouchPosition / UiRoot.PixelsPerUnit;
        float wheel = frame.Contains(at.X, UiRoot.ScreenSize.Y - at.Y) ? RawInput.Wheel.Y * WheelStep : 0;
        float lowest = Math.Max(view.Height - frame.Height, 0);
        return position with { Y = Math.Clamp(position.Y - wheel, 0, lowest) };
    }

    /// <param name="content">Draws the controls of the window.</param>
    /// <returns>Where the window stands.</returns>
    public static RectF Window(int id, RectF rect, Action<int> content, string title, GuiStyle style)
    {
        Draw(rect, title, style, s_ground, false);
        s_window = rect;
        try
        {
            content(id);
        }
        finally
        {
            s_window = null;
        }
        return rect;
    }

    private static bool Draw(RectF rect, string text, GuiStyle style, Colour? ground, bool clickable)
    {
        if (s_window is { } window)
        {
            rect = rect with { X = rect.X + window.X, Y = rect.Y + window.Y };
            rect = rect with { Height = Math.Min(rect.Height, window.Top - rect.Y) }; // what stands out of a window is cut off
        }
        if (rect.Width < 1 || rect.Height < 1 || UiRoot.Current is not { } root)
        {
            return false;
        }
        if (!s_canvas.Live())
        {
            Node node = root.Node.Add("DebugGui");
            node.Panel(AboveAll);
            s_canvas = node.Add<GuiCanvas>();
        }
        return s_canvas.Next(clickable).Show(rect, text, style, ground);
    }
}
