namespace yxMobile;

/// <summary>The length of the last frame, for passes that wait between two runs. It goes on while the game's time stands still.</summary>
internal static class PassTime
{
    /// <summary>After a stall not everything is due at once.</summary>
    public static float Seconds => Math.Min(FrameTime.RealDelta, 1);

    /// <summary>At least one: the shortest frame brings the next pass nearer.</summary>
    public static int Milliseconds => Math.Max(1, (int)(Seconds * 1000));
}
