using System.Runtime.InteropServices;

namespace Engine;

public static partial class RawInput
{
    /// <summary>The finger that the mouse plays on a phone.</summary>
    private const int MouseFinger = 100;

    private const int MostTouches = 10;
    private static readonly List<Touch> s_touches = [];
    private static bool s_touchSeen;

    /// <summary>In the order in which they came down. A finger that was lifted is there for one more frame, as ended.</summary>
    public static ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(s_touches);

    private static void AgeTouches()
    {
        s_touches.RemoveAll(static t => t.Phase is TouchPhase.Ended or TouchPhase.Cancelled);
        for (int i = 0; i < s_touches.Count; i++)
        {
            s_touches[i] = s_touches[i] with { Phase = TouchPhase.Stationary, Move = Vector2.Zero };
        }
    }

    private static void ApplyTouch(in InputEvent e)
    {
        int at = 0;
        while (at < s_touches.Count && s_touches[at].Id != e.Code)
        {
            at++;
        }
        Vector2 place = new(e.X, e.Y);
        if (at == s_touches.Count)
        {
            if (e.Phase == TouchPhase.Began && at < MostTouches)
            {
                s_touches.Add(new(e.Code, place, Vector2.Zero, TouchPhase.Began));
            }
            return;
        }
        Touch touch = s_touches[at];
        bool over = touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled;
        bool ends = e.Phase is TouchPhase.Ended or TouchPhase.Cancelled;
        if (over || ends && touch.Phase == TouchPhase.Began || WaitsForNextFrame(e.Code))
        {
            // A quick tap shows for two frames: nobody would see it else.
            s_later.Add(e);
            return;
        }
        TouchPhase phase = touch.Phase == TouchPhase.Began ? TouchPhase.Began : ends ? e.Phase : TouchPhase.Moved;
        s_touches[at] = new(touch.Id, place, touch.Move + place - touch.Position, phase);
    }

    private static bool WaitsForNextFrame(int finger)
    {
        foreach (InputEvent e in s_later)
        {
            if (e.Code == finger)
            {
                return true;
            }
        }
        return false;
    }
}
