/*
 * Turns input into calls on the rig. Frame polls ReadStick and ReadPinch while the task is Main;
 * presses, drags and the wheel arrive from the listener on the ground. The three flags keep
 * gestures apart: a pinch cancels a swipe, and a swipe that has scrolled is no tap.
 */
namespace yxMobile;

/// <summary>Moving the camera by drag, pinch, wheel and stick.</summary>
public sealed partial class WorldMapControl
{
    /// <summary>Pixels between two fingers for a whole step of the zoom rate.</summary>
    public const float ZOOM_SPEED = 800;

    private const float StickDeadZone = 0.1f, StickZoomStep = 0.05f, WheelZoomStep = 0.15f;
    /// <summary>
    /// ScrollsFrom is measured on the model's ground, not in pixels.
    /// </summary>
    private const float ScrollsFrom = 20, AlphaWhileScrolling = 0.2f;

    private readonly MultiKeyInput m_multiKeyInput = new();

    /// <summary>Units of the model in a second.</summary>
    private readonly float m_scrollSpeed = 400;

    private bool m_isPinched, m_isSwipe, m_isScroll;
    private float m_pinchDistanceInterval;

    /// <summary>On the ground of the model.</summary>
    private Vector3 m_swipePosition, m_swipeStartPosition;

    private void Zoom(float by)
    {
        if (m_task == Task.Main)
        {
            m_bgScale = Math.Clamp(m_bgScale + by, NearestRate, FarthestRate);
            _rig!.SetCameraZ(m_bgScale);
        }
    }

    private void ReadStick()
    {
        var stick = new Vector2(InputPoller.getAnalogRX(), InputPoller.getAnalogRY());
        if (stick.Length() < StickDeadZone)
        {
            return;
        }
        if (m_multiKeyInput.checkKey(DisplayKeyCode.PAD_R2))
        {
            Zoom(-StickZoomStep * stick.Y);
        }
        else
        {
            _rig!.AddCameraPos(new Vector3(stick.X, 0, stick.Y) * m_scrollSpeed * FrameTime.Delta);
        }
    }

    private void ReadPinch()
    {
        if (RawInput.Touches is not [Touch first, Touch second])
        {
            // Stays set until the last finger lifts, so a finger left over from a pinch cannot
            // start a drag.
            m_isPinched &= RawInput.Touches.Length > 0;
            return;
        }
        float distance = Vector2.Distance(first.Position, second.Position);
        // A new finger only sets the base distance; otherwise the zoom would jump. Later, 300
        // growing to 380 pixels changes the rate by -0.1, which is nearer.
        if (first.Phase == TouchPhase.Began || second.Phase == TouchPhase.Began || !m_isPinched)
        {
            (m_isPinched, m_isSwipe, m_isScroll) = (true, false, false);
        }
        else
        {
            Zoom((m_pinchDistanceInterval - distance) / ZOOM_SPEED);
        }
        m_pinchDistanceInterval = distance;
    }

    /// <summary>A press on the ground that ends without having scrolled is a tap.</summary>
    private void PressGround(bool down)
    {
        // Judged before the flags are reset below.
        if (!down && m_isSwipe && !m_isScroll)
        {
            TapWindowFrame();
        }
        Vector3? hit = down && m_task == Task.Main && !m_isPinched ? _rig?.GroundAt(EventCamera.TouchPosition) : null;
        (m_isSwipe, m_isScroll) = (hit is not null, false);
        m_swipePosition = m_swipeStartPosition = hit ?? default;
    }

    private void DragGround(Vector2 pixels)
    {
        Vector2 now = EventCamera.TouchPosition;
        if (m_isSwipe && _rig?.GroundAt(now) is { } hit && _rig.GroundAt(now - pixels) is { } before)
        {
            // The camera goes against the finger, so the ground seems to stick to it.
            _rig.AddCameraPos(before - hit);
            m_swipePosition += hit - before;
            // Once set it stays, so dragging back to the start is still no tap.
            m_isScroll |= Vector3.Distance(m_swipePosition, m_swipeStartPosition) > ScrollsFrom;
        }
    }
}
