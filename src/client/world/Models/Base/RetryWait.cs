namespace zq3d;

/// <summary>The pause between two attempts at a download. Chance keeps many failed models from asking in the same moment.</summary>
internal static class RetryWait
{
    // Milliseconds
    private const int Least = 5000, PerRetry = 2000, PerChance = 100;
    private const int Chances = 100;

    /// <param name="since">The last attempt, in milliseconds of the system clock.</param>
    public static bool IsOver(long since, int retries) =>
        JavaSystem.currentTimeMillisStatic() - since >= Least + (long)PerRetry * retries + PerChance * System.Random.Shared.Next(Chances);
}
