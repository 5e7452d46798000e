namespace yxMobile;

/// <summary>Background, lens flares and single layers of the cameras.</summary>
public static partial class MainCameraUtil
{
    public const uint CULLING_LAYER_MAPWALLCOLLISION = 1 << 23;
    private const uint TouchCollisionLayer = 1 << 11;

    /// <summary>The world's camera was last told to show flares.</summary>
    public static bool ms_flareEnable;

    public static bool flareEnable => ms_flareEnable;

    public static void SetSkyCameraClearFlags(ClearMode clearFlags) => setCameraClearFlags(getSkyCameraObject(), clearFlags);

    public static ClearMode GetSkyCameraClearFlags() => getSkyCameraObject()?.Get<Camera>()?.Clear ?? ClearMode.Nothing;

    public static void SetSkyCameraBackgroundColor(Colour colour) => setCameraBackgroundColor(getSkyCameraObject(), colour);

    public static void setCameraClearFlags(Node? node, ClearMode flags)
    {
        if (node?.Get<Camera>() is { } camera)
        {
            camera.Clear = flags;
        }
    }

    public static void setCameraBackgroundColor(Node? node, Colour colour)
    {
        if (node?.Get<Camera>() is { } camera)
        {
            camera.Background = colour;
        }
    }

    /// <param name="add">Adds the layer when it is missing.</param>
    public static void SetEnableFlareLayerForMainCamera(bool enable, bool add)
    {
        ms_flareEnable = enable;
        SetFlares(Scene.Find(WorldCameraName), enable, add);
    }

    /// <param name="add">Adds the layer when it is missing.</param>
    public static void SetEnableFlareLayerForSkyCamera(bool enable, bool add) => SetFlares(Scene.Find(SkyCameraName), enable, add);

    /// <param name="mask">A bit for each layer.</param>
    public static void setCameraMask(Node? node, uint mask, bool on)
    {
        if (node?.Get<Camera>() is { } camera)
        {
            camera.Mask = on ? camera.Mask | mask : camera.Mask & ~mask;
        }
    }

    /// <summary>Shows the walls that nobody can pass.</summary>
    public static void setCameraMaskForMapWallCollision(bool on) => setCameraMask(getNormalCameraObject(), CULLING_LAYER_MAPWALLCOLLISION, on);

    /// <summary>Shows the shapes that take touches.</summary>
    public static void setCameraMaskForTouchCollision(bool on) => setCameraMask(getNormalCameraObject(), TouchCollisionLayer, on);

    private static void SetFlares(Node? node, bool enable, bool add)
    {
        if (node?.Get<Camera>() is null)
        {
            return;
        }
        FlareLayer? flares = node.Get<FlareLayer>() ?? (add ? node.Add<FlareLayer>() : null);
        if (flares is not null)
        {
            flares.Enabled = enable;
        }
    }
}
