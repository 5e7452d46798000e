namespace yxMobile;

/// <summary>Virtual reality. It stays off: the rig switches it off in every scene.</summary>
public static partial class MainCameraUtil
{
    public const string OVR_LEFT_CAMERA_NAME = "LeftEyeAnchor";
    public const string OVR_RIGHT_CAMERA_NAME = "RightEyeAnchor";

    private static bool m_enableOculusRiftVR;

    public static void setupOculusRigtVR(bool on) => m_enableOculusRiftVR = on;

    public static bool isEnableOculusRift() => m_enableOculusRiftVR;

    /// <summary>Sky and interface draw where the world's camera draws.</summary>
    [Spare]
    public static void setOculusRenderTarget()
    {
        Camera? world = getNormalCameraObject()?.Get<Camera>();
        if (world is not null)
        {
            world.Mask &= ~CULLING_MASK_3D_OVR_INV;
            world.Clear = ClearMode.Nothing;
        }
        Show(getSkyCameraObject()?.Get<Camera>(), world?.Target, world?.Fov ?? PortraitFov);
        Show(getUi3dCameraObject()?.Get<Camera>(), world?.Target, world?.Fov ?? PortraitFov);
    }

    public static void resetOVRCamera()
    {
    }
}
