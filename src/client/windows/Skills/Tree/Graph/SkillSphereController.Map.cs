namespace yxMobile;

/// <summary>The map under the player's hand: it is dragged, zoomed, and moves to a skill by itself.</summary>
public sealed partial class SkillSphereController
{
    public const float ZOOM_SPEED = 800;

    private const float LeastScale = 0.5f, FullScale = 1, PadSpeed = 400, PadZoom = 0.05f, MoveTime = 0.3f, AboveNode = 50;

    /// <summary>A notch of the wheel, as the distance of two fingers.</summary>
    private const float WheelNotch = 60;

    /// <summary>How far the map can be moved, in units, at the least zoom and with each step of it.</summary>
    private static readonly Vector2 s_panLeast = new(128, 315), s_panForZoom = new(2 * 546, 2 * 500);

    private float m_bgScale = 0.704235f;
    private float m_pinchDistanceInterval;

    /// <summary>The place of the view at full size when the zoom began.</summary>
    private Vector3 m_pinchCenter;

    private Vector3 m_scrollViewMoveFromPos, m_scrollViewMoveToPos;

    /// <summary>Seconds left of the map's own move; 0 or less while it stands.</summary>
    private float m_timeOfMoveScrollView;

    private Node ViewNode => m_view.Node;

    /// <summary>Puts the pointer on a skill and brings it into view.</summary>
    private void MoveToNode(SkillItem item)
    {
        m_recommendFinger.SetParent(m_transPosRoot);
        m_recommendFinger.Position = item.Node.Position;
        m_recommendFinger.Active = true;
        Vector3 place = m_recommendFinger.LocalPosition;
        m_scrollViewMoveFromPos = ViewNode.LocalPosition;
        m_scrollViewMoveToPos = new Vector3(-place.X, -place.Y + AboveNode, -place.Z) * m_bgScale;
        m_timeOfMoveScrollView = MoveTime;
    }

    private void MoveMap()
    {
        if (m_timeOfMoveScrollView > 0)
        {
            m_timeOfMoveScrollView -= FrameTime.Delta;
            PlaceView(m_timeOfMoveScrollView > 0
                ? ViewNode.LocalPosition + (m_scrollViewMoveToPos - m_scrollViewMoveFromPos) * FrameTime.Delta / MoveTime
                : m_scrollViewMoveToPos);
        }
        Vector3 view = ViewNode.LocalPosition;
        m_BGBack.LocalPosition = view * 0.1f;
        m_starLayer1.LocalPosition = view * 0.2f;
        m_starLayer2.LocalPosition = view * 0.3f;
    }

    private void PlaceView(Vector3 place)
    {
        ViewNode.LocalPosition = place;
        m_viewPanel.ClipOffset = new(-place.X, -place.Y);
    }

    private void MoveByPad()
    {
        Vector2 stick = new(InputPoller.getAnalogRX(), InputPoller.getAnalogRY());
        bool tilts = stick.Length() >= CharaViewControlBase.DeadZone;
        if (m_parentWindow?.KeyInput?.checkKey(DisplayKeyCode.PAD_L1) == true)
        {
            if (tilts)
            {
                BeginZoom();
                m_pinchDistanceInterval = 0;
                Zoom(stick.Y * PadZoom);
            }
        }
        else if (tilts)
        {
            m_view.StopSpring();
            Vector2 most = s_panLeast + s_panForZoom * (m_bgScale - LeastScale);
            Vector2 place = ViewNode.LocalPosition.AsVector2() - stick * PadSpeed * FrameTime.Delta;
            PlaceView(new(Vector2.Clamp(place, -most, most), 0));
        }
        else
        {
            EndZoom();
        }
    }

    private void ProcPinch()
    {
        if (m_task is not (Task.Introduction or Task.Main))
        {
            return;
        }
        ReadOnlySpan<Touch> touches = RawInput.Touches;
        if (touches.Length == 0)
        {
            EndZoom();
        }
        else if (touches.Length == 2)
        {
            float distance = (touches[0].Position - touches[1].Position).Length();
            if (touches[0].Phase == TouchPhase.Began || touches[1].Phase == TouchPhase.Began)
            {
                BeginZoom();
            }
            else
            {
                Zoom((distance - m_pinchDistanceInterval) / ZOOM_SPEED);
            }
            m_pinchDistanceInterval = distance;
        }
    }

    /// <summary>The mouse wheel zooms, as two fingers do.</summary>
    internal void ZoomByWheel(float notches)
    {
        if (m_task is Task.Introduction or Task.Main && !IsTutorial)
        {
            BeginZoom();
            Zoom(notches * 10 * WheelNotch / ZOOM_SPEED);
            EndZoom();
        }
    }

    private void BeginZoom()
    {
        m_pinchCenter = ViewNode.LocalPosition / m_bgScale;
        m_view.Enabled = false;
    }

    private void Zoom(float by)
    {
        m_bgScale = Math.Clamp(m_bgScale + by, LeastScale, FullScale);
        m_BG.LocalScale = new(m_bgScale, m_bgScale, 1);
        PlaceView(m_pinchCenter * m_bgScale);
    }

    private void EndZoom() => m_view.Enabled = true;
}
