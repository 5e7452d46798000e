/*
 * Turns touches, the mouse and the two tilt buttons into changes of the rig: roll, distance,
 * rotation and pivot. While the camera lives, Proceed calls DragPivot once a frame, and
 * ReadTwoFingers too when the cross is not held, and then fits the result to the walls. Tilting
 * enters through TiltHold2 and TiltUp2. The flags m_canTiltL, m_canTiltR and
 * m_canDragCenterPosition lock tilting and dragging against each other, so the gesture that began
 * first wins.
 */
namespace ScreenShot;

/// <summary>What fingers do: two turn the camera or bring it nearer, the cross moves the pivot, two buttons tilt.</summary>
public sealed partial class ScreenShotCamera
{
    private const float PinchRate = 15, PinchLeast = 2, TurnLeast = 1;

    private bool m_canTiltL, m_canTiltR, m_canDragCenterPosition;
    private Vector2 m_nowTouchPositon;

    private static Vector2 Pointer => Device.IsPhone && InputPoller.CountPoint > 0 ? InputPoller.Points[0].position : RawInput.Mouse;

    /// <summary>Each frame while a tilt button is held.</summary>
    public void TiltHold2(bool isLeft)
    {
        if (m_canDragCenterPosition)
        {
            return;
        }
        // The other button tilts already, so this one goes dark and waits until TiltUp2 clears
        // that flag.
        if (isLeft ? m_canTiltR : m_canTiltL)
        {
            ShowTilt(isLeft, on: false);
            return;
        }
        ShowTilt(isLeft, on: true);
        (m_canTiltL, m_canTiltR) = (isLeft, !isLeft);
        float step = Seconds * CAMERA_SPEED_TILT;
        m_totalRotation = Math.Clamp(m_totalRotation + (isLeft ? -step : step), -MAX_ROTATION_ANGLE, MAX_ROTATION_ANGLE);
        if (m_newCamera.Live())
        {
            m_newCamera.Euler = m_newCamera.Euler with { Z = -m_totalRotation };
        }
    }

    public void TiltUp2(bool isLeft)
    {
        ShowTilt(isLeft, on: false);
        // Clears just its own side, so letting go of a button that was locked out does not stop
        // the one that tilts.
        _ = isLeft ? m_canTiltL = false : m_canTiltR = false;
    }

    /// <param name="first">Pixels that the first finger moved in this frame.</param>
    internal static bool IsPinch(Vector2 first, Vector2 second) =>
        Vector2.Dot(first, second) <= 0 && first.Length() > PinchLeast && second.Length() > PinchLeast;

    private void ShowTilt(bool isLeft, bool on) =>
        (isLeft ? m_tiltL : m_tiltR).SpriteName = (isLeft ? "ss_katamuki_l" : "ss_katamuki_r") + (on ? "_on" : "");

    private void ReadTwoFingers()
    {
        if (InputPoller.CountPoint < 2)
        {
            return;
        }
        ref readonly PointInfo first = ref InputPoller.Points[0], second = ref InputPoller.Points[1];
        Vector2 a = first.deltaPositionNative, b = second.deltaPositionNative;
        if (IsPinch(a, b))
        {
            // The gap between the fingers now, minus the gap before, which the deltas lead back
            // to. A spread of 20 pixels in 0.02 s brings the camera 0.02 * 20 * 15 * 0.35 = 2.1
            // units nearer.
            float spread = Vector2.Distance(first.position, second.position) - Vector2.Distance(first.position - a, second.position - b);
            m_cameraDistance = Math.Clamp(m_cameraDistance - Seconds * spread * PinchRate * CAMERA_SPEED_DISTANCE, MIN_DISTANCE, MAX_DISTANCE);
            return;
        }
        Vector2 move = a.Length() > b.Length() ? a : b;
        if (move.Length() >= TurnLeast)
        {
            Vector3 turn = m_transCameraRot.LocalEuler;
            float pitch = (turn.X - Seconds * CAMERA_SPEED_ROTATE_Y * move.Y + 360) % 360;
            m_transCameraRot.LocalEuler = new(PhotoView.LimitPitch(pitch), turn.Y - Seconds * CAMERA_SPEED_ROTATE_X * move.X, turn.Z);
        }
    }

    private void DragPivot()
    {
        if (!IsDragCenter)
        {
            m_canDragCenterPosition = false;
            return;
        }
        Vector2 now = Pointer;
        if (!m_canDragCenterPosition)
        {
            // The first frame just notes where the pointer is, so the pivot does not jump. While a
            // tilt button holds its flag this repeats, and the drag starts later from a fresh
            // point.
            m_canDragCenterPosition = !m_canTiltL && !m_canTiltR;
            m_nowTouchPositon = now;
            return;
        }
        Vector2 step = (now - m_nowTouchPositon) * CAMERA_SPEED_CENTER_POSITION * Seconds;
        step = Vector2.Clamp(step, new(-MAX_CENTER_POSITION_CAMERA_SPEED), new(MAX_CENTER_POSITION_CAMERA_SPEED));
        m_transCameraMove.Position += m_newCamera!.Right * step.X + m_newCamera.Up * step.Y;
        // The limits apply along the root's axes, though the step followed the camera's.
        Vector3 reach = new(MAX_HORIZONTAL_ANGLE, MAX_VARTICAL_ANGLE, MAX_HORIZONTAL_ANGLE);
        m_transCameraMove.LocalPosition = Vector3.Clamp(m_transCameraMove.LocalPosition, -reach, reach);
        m_nowTouchPositon = now;
    }
}
