/*
 * Prepares the cameras of a scene and adjusts them later. SetupCamera comes first: it gives each
 * camera its layers, depth and clipping range and remembers the interface camera that EnableUI3D
 * switches. The picture is built up by depth: the sky clears the colour, the world draws over it,
 * and the 3D interface clears only depth to lie on top. SetUp always begins with the portrait
 * view, so SetResolutionMode has to follow for a landscape screen.
 */
namespace yxMobile;

public static partial class MainCameraUtil
{
    // Cameras draw in this order.
    public const int CAMERA_DEPTH_SKY_CAMERA = -1;
    public const int CAMERA_DEPTH_MODEL2D_CAMERA = 0;
    public const int CAMERA_DEPTH_MAIN_CAMERA = 1;
    public const int CAMERA_DEPTH_UI3D_CAMERA = 10;
    public const int CAMERA_DEPTH_DISPLAY_CAMERA = 20;
    public const int CAMERA_DEPTH_UI_CAMERA = 30;

    /// <summary>The guide character.</summary>
    public const int CAMERA_DEPTH_ZOZAVUR_CAMERA = 40;

    public const int CAMERA_DEPTH_TOUCH_EFFECT_CAMERA = 100;
    public const int CAMERA_DEPTH_OCULUS_RIFT_CAMERA_L = 0;
    public const int CAMERA_DEPTH_OCULUS_RIFT_CAMERA_R = 1;
    public const int CAMERA_DEPTH_OCULUS_RIFT_CAMERA = 0;

    /// <summary>Sky and interface: the world's cameras leave them out.</summary>
    public const uint CULLING_MASK_3D_INV = SkyLayer | CULLING_MASK_3D_OVR_INV;

    /// <summary>The interface alone.</summary>
    public const uint CULLING_MASK_3D_OVR_INV = 1 << 15 | Ui3dLayer;

    /// <summary>
    /// Each layer is one bit. Bit 9 is 512; together with bits 15 and 17 it makes
    /// CULLING_MASK_3D_INV 164352.
    /// </summary>
    private const uint SkyLayer = 1 << 9;
    private const uint Ui3dLayer = 1 << 17;
    private const float PortraitFov = 60;
    private const float LandscapeFov = 45;

    private static Camera? m_ui3DCamera;

    /// <summary>Once for each scene.</summary>
    public static void SetupCamera(float farClip)
    {
        if (getMainCameraObject() is not { } rig)
        {
            return;
        }
        Reset(rig);
        foreach (Camera camera in getMainCameraList())
        {
            Reset(camera.Node);
            // Clearing here would wipe out the sky, which is drawn before. The camera keeps its
            // other layers and loses only those of sky and interface.
            SetUp(camera, ClearMode.Nothing, camera.Mask & ~CULLING_MASK_3D_INV, CAMERA_DEPTH_MAIN_CAMERA, 10, farClip);
        }
        // Every call adds another collider, which is why one call for each scene is the rule.
        rig.Add(new Collider { Kind = ColliderKind.Ball, Radius = 5, Trigger = true, Centre = new(0, 2, 0) });
        Node? parent = Scene.Find(WorldCameraName)?.Parent;
        if (Attach(SkyCameraName, parent) is { } sky)
        {
            // The sky has a far plane of its own, which neither farClip nor setFarClip changes.
            SetUp(sky, ClearMode.Colour, SkyLayer, CAMERA_DEPTH_SKY_CAMERA, 10, 500000);
        }
        // Assigned even when null, so that no camera of an earlier scene is kept once the rig is
        // found.
        m_ui3DCamera = Attach(Ui3dCameraName, parent);
        if (m_ui3DCamera is not null)
        {
            SetUp(m_ui3DCamera, ClearMode.DepthOnly, Ui3dLayer, CAMERA_DEPTH_UI3D_CAMERA, 1, 100000);
        }
    }

    /// <summary>A screen that is higher than wide needs a wider view.</summary>
    public static void SetResolutionMode(ScreenOrientation orientation)
    {
        if (m_enableOculusRiftVR)
        {
            return;
        }
        // Both portrait positions give 60 degrees, any other orientation 45.
        float fov = orientation is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown ? PortraitFov : LandscapeFov;
        foreach (Camera camera in getMainCameraList())
        {
            // The null also takes away a render target that was set before.
            Show(camera, null, fov);
        }
        Show(getSkyCameraObject()?.Get<Camera>(), null, fov);
        Show(getUi3dCameraObject()?.Get<Camera>(), null, fov);
    }

    public static void setFarClip(float far)
    {
        foreach (Camera camera in getMainCameraList())
        {
            camera.Far = far;
        }
    }

    /// <summary>Name boards, balloons and the like in the world. Full-screen windows turn them off while they are open.</summary>
    public static void EnableUI3D(bool on)
    {
        // The field may still hold a camera whose scene is gone.
        if (m_ui3DCamera.Live())
        {
            m_ui3DCamera.Enabled = on;
        }
    }

    private static void Reset(Node node) => node.SetLocalPose(Vector3.Zero, Quaternion.Identity, Vector3.One);

    private static Camera? Attach(string name, Node? parent)
    {
        if (Scene.Find(name) is not { } node)
        {
            return null;
        }
        // The parent comes first, because the pose that Reset sets is relative to it. A node
        // without a camera is moved too, although the result is null.
        node.SetParent(parent);
        Reset(node);
        return node.Get<Camera>();
    }

    private static void SetUp(Camera camera, ClearMode clear, uint mask, int depth, float near, float far)
    {
        (camera.Clear, camera.Mask, camera.Depth) = (clear, mask, depth);
        (camera.Ortho, camera.Fov, camera.Near, camera.Far) = (false, PortraitFov, near, far);
    }

    private static void Show(Camera? camera, Texture? target, float fov)
    {
        if (camera is not null)
        {
            (camera.Target, camera.Fov) = (target, fov);
            camera.ResetAspect();
        }
    }
}
