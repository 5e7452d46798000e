namespace ScreenShot;

/// <summary>What the cameras of both photo modes have in common. World units, degrees.</summary>
internal static class PhotoView
{
    private const float BallRadius = 10, BeforeCamera = 5, BeforeWall = 0.5f;
    private const float LowestPitch = 300, HighestPitch = 30, Between = 160;

    /// <summary>A pitch from 0 to 360, kept from looking out of the ground and from going over the top.</summary>
    public static float LimitPitch(float pitch) => pitch switch
    {
        > HighestPitch and < Between => HighestPitch,
        > Between and < LowestPitch => LowestPitch,
        _ => pitch,
    };

    /// <returns>Null when nothing stands between the pivot and the camera; else how far from the pivot there is room.</returns>
    public static float? RoomBeforeWall(Vector3 pivot, Vector3 camera, float distance) =>
        PhysicsUtil.SphereCastWrap(pivot, BallRadius, (camera - pivot).Unit(), out Hit hit, distance - BeforeCamera, MyCharacterController.WallMask)
            ? Vector3.Distance(pivot, hit.Point) - BeforeWall
            : null;
}
