namespace yxMobile;

/// <summary>Where character and camera were when a guide appeared, to tell when the player has tried what it shows.</summary>
public readonly record struct GuideStart(Vector3 Position, Vector3 CameraFront, float CameraDistance)
{
    private const float LeastStep = 0.1f, LeastTurn = 0.1f, LeastZoom = 10;

    /// <summary>All zero outside the world.</summary>
    public static GuideStart Now
    {
        get
        {
            PlayerControlData? steering = Walker.m_controlData;
            Vector3 position = Game.m_myPos.m_value;
            Vector3 front = PlayerControlData.IsFpvMode ? Vector3.UnitZ.Turned(Game.getRotate()) : steering?.cameraFront ?? default; // in first person only the character turns
            return new(position, front, steering?.FollowCamera.GetDistance() ?? 0);
        }
    }

    public bool HasMoved => Vector3.Distance(Now.Position, Position) > LeastStep;

    public bool HasTurned => Vector3.Distance(Now.CameraFront, CameraFront) > LeastTurn;

    public bool HasZoomed => Math.Abs(Now.CameraDistance - CameraDistance) > LeastZoom;
}
