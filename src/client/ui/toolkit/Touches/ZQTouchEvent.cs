using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Turns the touches of its node into gestures and tells them to a receiver by name, in pixels of the screen.</summary>
/// <remarks>
/// "OnTouchPress" (bool), "OnTap", "OnDoubleTap", "OnSlide" and "OnSwipe" (Vector2), "OnDoubleFingerDrag" (Vector2), "OnPinch" (float).
/// The last two must have someone who knows them.
/// </remarks>
public class ZQTouchEvent : Behaviour
{
    /// <summary>A notch of the wheel is a tenth; this makes it as much as fingers do.</summary>
    private const float PinchOfWheel = 300;

    public Node? receiveObject;

    /// <summary>In the order in which they began.</summary>
    private readonly List<TouchData> m_touchDataList = [];

    // The arguments travel in boxes that are used again: a finger that rests costs no memory.
    private readonly object _way = Vector2.Zero, _pinch = 0f;

    protected void OnPress(bool pressed)
    {
        int id = EventCamera.TouchId, at = m_touchDataList.FindIndex(t => t.touchId == id);
        Vector2 position = EventCamera.TouchPosition;
        if (at >= 0)
        {
            TouchData touch = m_touchDataList[at];
            touch.position = position;
            touch.unpressed = !pressed;
            m_touchDataList[at] = touch;
        }
        else if (pressed)
        {
            m_touchDataList.Add(new() { touchId = id, position = position, prevPosition = position });
        }
        Tell("OnTouchPress", pressed);
    }

    protected void OnDrag(Vector2 delta)
    {
        _ = delta; // in units; the receivers want pixels
        for (int i = 0; i < m_touchDataList.Count; i++)
        {
            TouchData touch = m_touchDataList[i];
            if (touch.touchId == EventCamera.TouchId)
            {
                m_touchDataList[i] = touch with { prevPosition = touch.position, position = EventCamera.TouchPosition };
            }
        }
    }

    protected void OnClick()
    {
        Tell("OnTap");
        m_touchDataList.Clear();
    }

    protected void OnDoubleClick()
    {
        Log.Debug("OnDoubleClick");
        Tell("OnDoubleTap");
        m_touchDataList.Clear();
    }

    protected void OnScroll(float delta) => Tell("OnPinch", Boxed(delta * PinchOfWheel));

    protected override void Frame()
    {
        if (m_touchDataList.Count == 1)
        {
            Slide(m_touchDataList[0]);
        }
        else if (m_touchDataList.Count == 2)
        {
            DragOrPinch(m_touchDataList[0], m_touchDataList[1]);
        }
        m_touchDataList.RemoveAll(static t => t.unpressed);
        bool lost = EventCamera.ActiveSources == 0; // their ends never came here
        for (int i = 0; i < m_touchDataList.Count; i++)
        {
            TouchData touch = m_touchDataList[i];
            m_touchDataList[i] = touch with { prevPosition = touch.position, unpressed = lost };
        }
    }

    private void Slide(TouchData touch)
    {
        Vector2 way = touch.position - touch.prevPosition;
        Tell("OnSlide", Boxed(way));
        if (touch.unpressed)
        {
            Tell("OnSwipe", Boxed(way));
        }
    }

    private void DragOrPinch(TouchData a, TouchData b)
    {
        Vector2 wayA = a.position - a.prevPosition, wayB = b.position - b.prevPosition;
        if (Vector2.Dot(wayA, wayB) > 0)
        {
            Tell("OnDoubleFingerDrag", Boxed(new Vector2(Farther(wayA.X, wayB.X), Farther(wayA.Y, wayB.Y))), mustExist: true);
        }
        else
        {
            Tell("OnPinch", Boxed((a.position - b.position).Length() - (a.prevPosition - b.prevPosition).Length()), mustExist: true);
        }
    }

    private static float Farther(float a, float b) => a > 0 ? Math.Max(a, b) : Math.Min(a, b);

    private object Boxed(Vector2 way)
    {
        Unsafe.Unbox<Vector2>(_way) = way;
        return _way;
    }

    private object Boxed(float pinch)
    {
        Unsafe.Unbox<float>(_pinch) = pinch;
        return _pinch;
    }

    private void Tell(string operation, object? argument = null, bool mustExist = false)
    {
        if (receiveObject.Live())
        {
            receiveObject.Tell(operation, argument, mustExist);
        }
    }

    private record struct TouchData
    {
        public int touchId;

        /// <summary>Pixels from the lower left corner of the screen.</summary>
        public Vector2 position;

        /// <summary>At the end of the last frame, or before the last drag.</summary>
        public Vector2 prevPosition;

        public bool unpressed;
    }
}
