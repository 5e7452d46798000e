/*
 * Builds, moves and removes the pad mode's rig: the root at the character, then rotation, then
 * pivot, then the copied camera. As the pivot lies below the rotation, it moves in the plane that
 * the camera faces. Frame changes distance, pivot, roll and rotation through the methods here and
 * calls StayBeforeWalls at the end, which needs the results of them all. They use MakeRig's nodes
 * without checking, so Frame tests m_newCamera first.
 */
namespace ScreenShot;

/// <summary>The camera on its rig. Distances are world units, angles degrees.</summary>
public sealed partial class ScreenShotControlSW
{
    private const float PivotHeight = 35, Nearest = 30, NearestAtWall = 20, Farthest = 300;
    private const float ZoomSpeed = 120, MoveSpeed = 45, RollSpeed = 50, YawSpeed = 100, PitchSpeed = 70, GrowSpeed = 10;
    private const float SideReach = 50, HeightReach = 10, MostRoll = 90, MouseRate = 0.01f;

    private Node? m_transCameraRoot, m_transCameraRot, m_transCameraMove, m_newCamera, m_mainCamera, m_skyCamera, m_transTarget;
    private DepthOfField? m_dof;
    /// <summary>
    /// The distance outlives the rig: MakeRig places a new camera at the last one. Zoom keeps it
    /// from 30 to 300, and a wall may bring it down to 20.
    /// </summary>
    private float m_cameraDistance = 110, m_tilt, m_tmpTilt;
    private bool m_isMouseDrag;
    private Vector2 m_tmpMousePosition;

    private void MakeRig()
    {
        m_mainCamera = MainCameraUtil.getNormalCameraObject();
        m_skyCamera = MainCameraUtil.getSkyCameraObject();
        m_transTarget = Game.m_myCharacter?.getEngineObject();
        if (m_mainCamera is null || m_skyCamera is null || m_transTarget is null)
        {
            return; // the game's own camera goes on
        }
        m_transCameraRoot = new("SSCameraRoot") { Position = m_transTarget.Position + new Vector3(0, PivotHeight, 0), Rotation = m_transTarget.Rotation };
        m_transCameraRot = new("SSCameraRot", m_transCameraRoot);
        m_transCameraMove = new("SSCameraMove", m_transCameraRot);
        m_newCamera = CameraClones.LookingBack(m_mainCamera, m_transCameraMove, m_cameraDistance);
        m_dof = m_newCamera.GetOrAdd<DepthOfField>();
        (m_dof.Focus, m_dof.Enabled) = (m_transTarget, false);
        CameraClones.Riding(m_skyCamera, m_newCamera);
        m_mainCamera.Active = m_skyCamera.Active = false;
        m_newCamera.LookAt(m_transCameraMove.Position);
    }

    private void RemoveRig()
    {
        Scene.Destroy(m_newCamera);
        Scene.Destroy(m_transCameraRoot);
        (m_newCamera, m_transCameraRoot) = (null, null);
        ZQUITools.SetObjActive(m_mainCamera, true);
        ZQUITools.SetObjActive(m_skyCamera, true);
    }

    private void Zoom()
    {
        m_cameraDistance = Math.Clamp(m_cameraDistance - InputPoller.getAnalogRY() * ZoomSpeed * FrameTime.Delta, Nearest, Farthest);
        m_newCamera!.LocalPosition = new(0, 0, m_cameraDistance);
    }

    private void MovePivot()
    {
        Vector2 stick = new(InputPoller.getAnalogLX(), InputPoller.getAnalogLY());
        if (stick != Vector2.Zero)
        {
            Vector3 place = m_transCameraMove!.LocalPosition;
            float step = MoveSpeed * FrameTime.Delta;
            // The camera is turned by 180 degrees to look back, so its right is the rig's -X;
            // hence the minus for X.
            m_transCameraMove.LocalPosition = new(Math.Clamp(place.X - stick.X * step, -SideReach, SideReach),
                Math.Clamp(place.Y + stick.Y * step, -HeightReach, HeightReach), 0);
        }
    }

    private void Roll(MultiKeyInput keys)
    {
        float step = RollSpeed * FrameTime.Delta;
        if (keys.checkKey(DisplayKeyCode.KEY_RIGHT))
        {
            // The limits stop the tilt at exactly -90 and 90, the values that TurnLogo waits for.
            m_tilt = Math.Max(m_tilt - step, -MostRoll);
        }
        else if (keys.checkKey(DisplayKeyCode.KEY_LEFT))
        {
            m_tilt = Math.Min(m_tilt + step, MostRoll);
        }
        else if (keys.oneCheckKey(DisplayKeyCode.KEY_DOWN))
        {
            m_tilt = 0;
        }
    }

    private void Turn()
    {
        if (InputPoller.GetMouseButtonDown(0))
        {
            (m_isMouseDrag, m_tmpMousePosition) = (true, RawInput.Mouse);
        }
        m_isMouseDrag &= InputPoller.GetMouseButton(0);
        Vector2 turn = new(InputPoller.getAnalogRX(), InputPoller.getAnalogRY());
        // The offset counts from where the button went down, not from the last frame, so the mouse
        // acts like a stick: held 100 pixels aside it adds 1, which is 100 degrees of yaw a
        // second.
        turn += m_isMouseDrag ? (RawInput.Mouse - m_tmpMousePosition) * MouseRate : Vector2.Zero;
        Vector3 angles = m_transCameraRot!.LocalEuler;
        // Adding 360 before the remainder brings a slightly negative pitch into the range that
        // LimitPitch expects: -5 becomes 355.
        float pitch = (angles.X + turn.Y * FrameTime.Delta * PitchSpeed + 360) % 360;
        m_transCameraRot.LocalEuler = new(PhotoView.LimitPitch(pitch), angles.Y + turn.X * FrameTime.Delta * YawSpeed, 0);
    }

    private void StayBeforeWalls(Vector3 pivotBefore)
    {
        if (PhotoView.RoomBeforeWall(m_transCameraMove!.Position, m_newCamera!.Position, m_cameraDistance) is { } room)
        {
            // The wall undoes this frame's move of the pivot, and the shorter distance is stored,
            // so the camera does not spring back. Once free, it grows by 10 units a second up to
            // 30: from 20 that takes one second.
            m_transCameraMove.Position = pivotBefore;
            m_cameraDistance = Math.Clamp(room, NearestAtWall, Farthest);
        }
        else if (m_cameraDistance < Nearest)
        {
            m_cameraDistance += GrowSpeed * FrameTime.Delta;
        }
        m_newCamera.LocalPosition = new(0, 0, m_cameraDistance);
    }
}
