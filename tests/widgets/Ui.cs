/*
 * Base for tests that use the interface by hand: it opens a fresh root, and its helpers inject
 * mouse and key input and run the frames in which that input is handled. Scene, input, log and
 * EventCamera are static, so the constructor and Dispose both reset them. Derived tests add lines
 * to Said, errors from the log join them, and Heard hands them out and empties the list.
 */
using Engine;
using Widgets;

namespace WidgetTests;

/// <summary>An interface without a window, and hands to use it. Places are units from the middle of the screen, as widgets have them.</summary>
public abstract class Ui : IDisposable
{
    protected Ui()
    {
        Scene.Clear();
        Screen.SetSize(1280, 720);
        RawInput.Reset();
        EventCamera.Scheme = Scheme.Mouse;
        // Attached before the root opens, so an error logged while opening is heard too.
        Log.Written += Note;
        Root = UiRoot.Open().Node;
        FrameLoop.Run(0.02);
    }

    protected Node Root { get; }

    /// <summary>What happened, in order.</summary>
    protected List<string> Said { get; } = [];

    public void Dispose()
    {
        // The event is static: left attached, it would keep this test object alive and go on
        // filling its list during later tests.
        Log.Written -= Note;
        EventCamera.Hovered = EventCamera.Selected = EventCamera.NavTarget = EventCamera.FallThrough = null;
        EventCamera.Scheme = Scheme.Mouse;
        Scene.Clear();
        RawInput.Reset();
        GC.SuppressFinalize(this);
    }

    protected static void Frames(int count = 1, double seconds = 0.02)
    {
        for (int i = 0; i < count; i++)
        {
            FrameLoop.Run(seconds);
        }
    }

    protected static void MoveMouse(float x, float y)
    {
        // Half of 1280 by 720 is added, so (0, 0) is the middle of the screen. This holds as long
        // as a test leaves the screen's size alone.
        RawInput.InjectMouse(640 + x, 360 + y);
        Frames();
    }

    protected static void Button(bool down, KeyCode button = KeyCode.Mouse0)
    {
        RawInput.InjectKey(button, down);
        Frames();
    }

    /// <summary>
    /// Moving, pressing and releasing take a frame each, so that the interface meets them one after
    /// the other.
    /// </summary>
    protected static void Click(float x, float y)
    {
        MoveMouse(x, y);
        Button(true);
        Button(false);
    }

    protected static void Drag(float x, float y, float toX, float toY, int steps = 8)
    {
        MoveMouse(x, y);
        Button(true);
        // Counting from 1 to steps leaves out the start, where the mouse is already, and ends on
        // the target itself: 0 to 80 goes through 10, 20 and so on to 80.
        for (int i = 1; i <= steps; i++)
        {
            MoveMouse(x + (toX - x) * i / steps, y + (toY - y) * i / steps);
        }
        Button(false);
    }

    protected static void Press(KeyCode key, KeyModifiers modifiers = KeyModifiers.None)
    {
        RawInput.InjectPress(key, modifiers);
        Frames();
    }

    protected Widget Box(string name, float x, float y, int width, int height, int depth = 0, Node? parent = null)
    {
        Widget box = (parent ?? Root).Add(name).Widget(depth).At(x, y, width, height);
        return box;
    }

    /// <returns>What was said since the last call.</returns>
    protected string Heard()
    {
        string all = string.Join(',', Said);
        Said.Clear();
        return all;
    }

    private void Note(LogLevel level, string line)
    {
        // An unexpected error thus breaks the next comparison with Heard, even in a test that does
        // not look at the log.
        if (level == LogLevel.Error)
        {
            Said.Add(line);
        }
    }
}
