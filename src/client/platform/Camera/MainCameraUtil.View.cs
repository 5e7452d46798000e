namespace yxMobile;

/// <summary>What the main camera sees, and where.</summary>
public static partial class MainCameraUtil
{
    private static readonly Plane[] s_frustum = new Plane[6];

    /// <returns>Pixels from the lower left corner, and the depth.</returns>
    public static Vector3 WorldToScreenPointFromMainCamera(Vector3 pos) => Camera.Main?.WorldToScreen(pos) ?? Vector3.Zero;

    /// <returns>The six planes, in an array that the next call fills again.</returns>
    public static Plane[] CalculateFrustumPlanesFromMainCamera()
    {
        Camera.Main?.Frustum(s_frustum);
        return s_frustum;
    }

    /// <summary>From the camera through a pixel; with a headset, along its pointer.</summary>
    public static Ray ScreenToPointRayFromMainCamera(float x, float y)
    {
        if (m_enableOculusRiftVR && getNormalCameraObject() is { } eye && eye.Get<Camera>() is not null
            && Scene.Find("MouseCursor3D")?.Get<MouseCursor3DPC>() is { } cursor)
        {
            Vector3 forward = cursor.Forward;
            forward = forward.Length() > 0.00001f ? Vector3.Normalize(forward) : Vector3.Zero;
            return new(eye.Position, forward);
        }
        return Camera.Main?.ScreenRay(x, y) ?? new(Vector3.Zero, Vector3.UnitZ);
    }

    /// <summary>The place is inside the picture of the camera for the interface in the world.</summary>
    [Spare]
    public static bool checkSeeObjectForUI3D(Node node) =>
        getUi3dCameraObject()?.Get<Camera>() is { } camera && camera.WorldToViewport(node.Position) is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };
}
