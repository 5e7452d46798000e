namespace zq3d;

public static partial class Utility
{
    [Spare]
    public static int getBitCount(int v) => BitOperations.PopCount((uint)v);

    /// <summary>A cheap number that differs from moment to moment.</summary>
    public static long getRandomFromTimeLCGs() => unchecked(JavaSystem.currentTimeMillisStatic() * 3771 + 1197);
}
