/*
 * Builds a rig of nested nodes: the root at the character, below it the node that moves the pivot,
 * then the one that rotates, and at its end a copy of the main camera, which carries copies of the
 * sky and 3D UI cameras. The constructor switches the game's cameras off once the copies exist.
 * Proceed then reads gestures, fits the distance to the walls and corrects the pivot. Cleanup must
 * end it, or the game's cameras stay off. Without a main camera the rig stays empty and Proceed
 * does nothing.
 */
namespace ScreenShot;

/// <summary>The free camera of the photo mode: it circles a pivot near the own character. Main thread.</summary>
/// <remarks>The game's cameras rest from its making until <see cref="Cleanup"/>. Distances are world units, angles degrees.</remarks>
public sealed partial class ScreenShotCamera
{
    public const float MIN_DISTANCE = 30, MAX_DISTANCE = 600;
    public const float MAX_HORIZONTAL_ANGLE = 50, MAX_VARTICAL_ANGLE = 10, MAX_ROTATION_ANGLE = 90;
    public const float MAX_CENTER_POSITION_CAMERA_SPEED = 5, CAMERA_SPEED_CENTER_POSITION = 3;
    public const float CAMERA_SPEED_TILT = 40, CAMERA_SPEED_ROTATE_X = 7.5f, CAMERA_SPEED_ROTATE_Y = 3.5f, CAMERA_SPEED_DISTANCE = 0.35f;

    private const float PivotHeight = 30, NoLength = 1e-15f;

    private readonly Node? m_mainCamera, m_skyCamera, m_uiCamera;
    private readonly Node? m_newCamera, m_newSkyCamera, m_newUiCamera;
    private readonly Node m_transCameraRoot, m_transCameraMove, m_transCameraRot;
    private readonly List<ZQBillboard> m_cameraBillboards = [];
    private readonly Sprite m_tiltL, m_tiltR;
    private readonly float m_defaultDistance;
    private readonly Quaternion m_defaultRotation;

    /// <summary>
    /// The distance that the player wishes, which walls do not shorten, and the roll from -90 to
    /// 90.
    /// </summary>
    private float m_cameraDistance, m_totalRotation;

    public ScreenShotCamera(Sprite leftTiltSprite, Sprite rightTiltSprite)
    {
        (m_tiltL, m_tiltR) = (leftTiltSprite, rightTiltSprite);
        m_mainCamera = MainCameraUtil.getNormalCameraObject();
        m_skyCamera = MainCameraUtil.getSkyCameraObject();
        m_uiCamera = MainCameraUtil.getUi3dCameraObject();
        m_transCameraRoot = new("SSCameraRoot") { Position = Game.m_myPos.m_value.Mirrored() + new Vector3(0, PivotHeight, 0) };
        m_transCameraMove = new("SSCameraMove", m_transCameraRoot);
        m_transCameraRot = new("SSCameraRot", m_transCameraMove);
        if (m_mainCamera is null)
        {
            Engine.Log.Error("The photo mode finds no camera.");
            return;
        }
        Vector3 pivot = m_transCameraRoot.Position, eye = m_mainCamera.Position;
        m_cameraDistance = m_defaultDistance = Math.Clamp(Vector3.Distance(eye, pivot), MIN_DISTANCE, MAX_DISTANCE);
        m_newCamera = CameraClones.LookingBack(m_mainCamera, m_transCameraRot, m_cameraDistance);
        m_newSkyCamera = m_skyCamera is null ? null : CameraClones.Riding(m_skyCamera, m_newCamera);
        m_newUiCamera = m_uiCamera is null ? null : CameraClones.Riding(m_uiCamera, m_newCamera);
        Scene.Find($"UI Root 3D/{nameof(CharacterNameBBList)}")?.CollectBelow(m_cameraBillboards, inactiveToo: true);
        AimBillboards(m_newUiCamera);
        // Points the rotating node's Z axis from the pivot to the game's camera, so the copy,
        // which sits on that axis, starts out in the same direction.
        m_transCameraRot.LocalEuler = TurnTowards(eye - pivot);
        m_defaultRotation = m_transCameraRot.LocalRotation;
        ShowGameCameras(false);
        m_newCamera.LookAt(pivot);
    }

    /// <summary>The player holds the centre cross.</summary>
    public bool IsDragCenter { get; set; }

    /// <summary>Seconds.</summary>
    private static float Seconds => Game.m_oneFlameSpeed;

    /// <summary>Once a frame.</summary>
    public void Proceed()
    {
        if (!m_newCamera.Live())
        {
            return;
        }
        Vector3 before = m_transCameraMove.Position;
        DragPivot();
        if (!IsDragCenter)
        {
            ReadTwoFingers();
        }
        Vector3 pivot = m_transCameraMove.Position;
        // The camera node may still stand at the last frame's distance here; the cast takes just
        // its direction, with m_cameraDistance for the length.
        float distance = PhotoView.RoomBeforeWall(pivot, m_newCamera.Position, m_cameraDistance) is { } room
            ? Math.Clamp(room, MIN_DISTANCE, MAX_DISTANCE)
            : m_cameraDistance; // it springs back as soon as the wall is gone
        m_newCamera.LocalPosition = new(0, 0, distance);
        // The wish is tested along the way from where the pivot stood at the start of the frame,
        // not just at its end.
        m_transCameraMove.Position = KeepOutOfWalls(before, pivot);
    }

    public void ResetPosition()
    {
        m_transCameraRot.LocalRotation = m_defaultRotation;
        m_transCameraMove.SetLocalPose(Vector3.Zero, Quaternion.Identity, Vector3.One);
        if (m_newCamera.Live())
        {
            // PutBack also sets the rotation, which removes the tilt. m_totalRotation has to go to
            // 0 with it, or the next tilt would start from the old angle.
            CameraClones.PutBack(m_newCamera, m_defaultDistance);
        }
        (m_totalRotation, m_cameraDistance) = (0, m_defaultDistance);
    }

    /// <summary>The world gives way to the picture of the device's own camera.</summary>
    public void DisplayCamera(bool enable)
    {
        ZQUITools.SetObjActive(m_newCamera, enable);
        ZQUITools.SetObjActive(m_newSkyCamera, enable);
    }

    public void Cleanup()
    {
        Scene.Destroy(m_newCamera);
        Scene.Destroy(m_transCameraRoot);
        ShowGameCameras(true);
        // The name boards were aimed at a copy that is being destroyed, so they go back to the
        // game's UI camera.
        AimBillboards(m_uiCamera);
    }

    /// <summary>How the rig is turned for its camera to stand in that direction from the pivot.</summary>
    internal static Vector3 TurnTowards(Vector3 direction)
    {
        if (direction.LengthSquared() < NoLength)
        {
            return Vector3.Zero;
        }
        // A direction of (10, 10, 0) has a flat length of 10 and gives a pitch of -45 and a yaw of
        // 90. Straight up has no yaw of its own, so it takes 0.
        float flat = new Vector2(direction.X, direction.Z).Length();
        float yaw = flat < NoLength ? 0 : MathF.Atan2(direction.X, direction.Z);
        return new Vector3(-MathF.Atan2(direction.Y, flat), yaw, 0) * (180 / MathF.PI);
    }

    private void ShowGameCameras(bool show)
    {
        ZQUITools.SetObjActive(m_mainCamera, show);
        ZQUITools.SetObjActive(m_skyCamera, show);
        ZQUITools.SetObjActive(m_uiCamera, show);
    }

    private void AimBillboards(Node? eye)
    {
        foreach (ZQBillboard board in m_cameraBillboards)
        {
            // The list dates from the constructor, and a board may have been destroyed since.
            if (board.Live())
            {
                board.m_targetCamera = eye?.Get<Engine.Camera>();
            }
        }
    }
}
