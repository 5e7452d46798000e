namespace yxMobile;

/// <summary>How the player looks at the world.</summary>
public sealed partial class GameDataSet
{
    /// <summary>From the character to the camera, without the heights.</summary>
    public readonly Vector3D m_cameraMount = new();

    /// <summary>Degrees by which the small map is turned.</summary>
    public float m_myMinimapRotate { get; private set; }

    public const int VIEWMODE_LOCK = 0, VIEWMODE_BEHIND = 1, VIEWMODE_FPV = 2, VIEWMODE_FREE = 3, VIEWMODE_EVENT = 4;

    /// <summary>From this height of the screen on the camera stands higher. Pixels.</summary>
    private const int TallScreen = 241;

    public int m_viewMode { get; private set; } = VIEWMODE_BEHIND;

    public readonly CameraParam m_myCamera = new();
    public readonly Transform m_cameraWorld = new();

    public readonly CameraConfig m_myCameraCfgFpv = new(true, Tall(35, 45), 0, -20, 30, false, false, true, true);
    public readonly CameraConfig m_myCameraCfgBack = new(false, 35, 0, -40, 30, false, true, true, true) { m_baseOfsY_affectedByDefaultDistance = true };
    public readonly CameraConfig m_myCameraCfgLock = new(false, Tall(40, 50), 15, -40, 30, true, true, true, true);
    public readonly CameraConfig m_myCameraCfgFree = new(false, Tall(30, 40), 15, -40, 30, false, true, true, true);
    public readonly CameraConfig m_myCameraCfgBtl = new(true, Tall(50, 70), 15, -70, 30, false, true, true, true);
    public readonly CameraConfig m_myCameraCfgEvent = new(true, 30, 5, -40, 30, true, false, false, true);

    /// <summary>Up and down, and around; whole degrees.</summary>
    internal (int X, int Y) CameraAngles =>
        ((int)Walker.m_controlData.FollowCamera.GetRotateXCamera(), (int)Walker.m_controlData.FollowCamera.GetRotateYCamera());

    public void setMyMinimapRotate(float angle) => m_myMinimapRotate = angle;

    /// <param name="mode">One of the VIEWMODE constants.</param>
    public void setViewMode(int mode) => m_viewMode = mode;

    public static bool IsRange(Vector3D pos, Vector3D target, float range) => pos.getDistanceSq(target) < range * range;

    /// <summary>Looks through the character's eyes, or from behind it in the same direction. Each view keeps its own pitch.</summary>
    public void setFpvViewMode(bool isFpvMode)
    {
        bool inWorld = m_nowGameMode == GAMEMODE.MAIN;
        if (inWorld && isFpvMode != (m_viewMode == VIEWMODE_FPV))
        {
            Controls.ToggleViewMode();
        }
        m_viewMode = isFpvMode ? VIEWMODE_FPV : VIEWMODE_BEHIND;
        if (!isFpvMode && inWorld && Walker.m_controlData.FollowCamera is { } camera)
        {
            m_myCameraCfgBack.m_ang[0] = camera.GetRotateXCamera();
            m_myCameraCfgBack.m_ang[1] = camera.GetRotateYCamera();
            m_myCameraCfgBack.m_complement = true;
        }
    }

    /// <summary>After the screen changed: the usual heights.</summary>
    public void changedDisplayStyle()
    {
        m_myCameraCfgFpv.setDefaultBaseOfsY(35);
        m_myCameraCfgBack.setDefaultBaseOfsY(35);
        m_myCameraCfgLock.setDefaultBaseOfsY(40);
        m_myCameraCfgFree.setDefaultBaseOfsY(30);
        m_myCameraCfgBtl.setDefaultBaseOfsY(50);
        m_myCameraCfgEvent.setDefaultBaseOfsY(30);
    }

    /// <summary>Which way the camera looks, in whole degrees.</summary>
    public float getCameraRotate() => ORVPlayerCharacter.calcRotate(m_myCamera.m_currentView);

    /// <summary>How far it is tilted, in degrees.</summary>
    public float getCameraRotateX()
    {
        m_myCamera.m_currentView.getRotationZXY(_direction);
        return float.RadiansToDegrees(_direction.getX());
    }

    /// <summary>In the engine's space, which mirrors the game's x.</summary>
    public Vector3 GetCameraPos() => m_myCamera.m_cameraPos.m_value with { X = -m_myCamera.m_cameraPos.getX() };

    private static int Tall(int usual, int tall) => Utilzq3d.DISPLAY_H >= TallScreen ? tall : usual;
}
