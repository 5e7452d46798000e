namespace Engine;

/// <summary>The engine's times in seconds. The game's own wall clock is another thing.</summary>
public static class FrameTime
{
    public const int FixedRate = 50;
    private const int MostFixedFrames = 5;

    private static double s_fixedDebt;

    /// <summary>Game time of this frame: scaled, and never above <see cref="MaxDelta"/>.</summary>
    public static float Delta { get; private set; }

    public static float RealDelta { get; private set; }

    public static double Now { get; private set; }

    public static double RealNow { get; private set; }

    /// <summary>Frames since the start.</summary>
    public static long Count { get; private set; }

    /// <summary>0 stops the game's time; real time goes on.</summary>
    public static float Scale { get; set; } = 1;

    public static float MaxDelta { get; set; } = 0.1f;

    /// <summary>Frames a second that the host aims at; -1 for as many as possible.</summary>
    public static int TargetRate { get; set; } = 60;

    /// <returns>How many fixed steps are due. After a stall time is dropped, not caught up.</returns>
    internal static int Advance(double realSeconds)
    {
        Count++;
        RealDelta = (float)realSeconds;
        RealNow += realSeconds;
        Delta = Math.Min(RealDelta, MaxDelta) * Scale;
        Now += Delta;
        s_fixedDebt = Math.Min(s_fixedDebt + Delta * FixedRate, MostFixedFrames);
        int due = (int)s_fixedDebt;
        s_fixedDebt -= due;
        return due;
    }
}
