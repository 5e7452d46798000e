namespace ContentBuilder.Models.Motions;

/// <summary>Shapes of movement over a time from 0 to 1.</summary>
public static class Timing
{
    /// <param name="cycles">How often it swings; whole numbers make a loop without a jump.</param>
    /// <param name="lag">Share of a cycle that it comes later.</param>
    public static double Wave(double t, double cycles = 1, double lag = 0) => Math.Sin((t * cycles - lag) * Math.Tau);

    /// <summary>Eased between the keys, level before the first and after the last.</summary>
    public static double Keys(double t, params (double At, double Value)[] keys)
    {
        int i = 0;
        while (i < keys.Length && keys[i].At < t)
        {
            i++;
        }
        if (i == 0 || i == keys.Length)
        {
            return keys[Math.Min(i, keys.Length - 1)].Value;
        }
        return keys[i - 1].Value + (keys[i].Value - keys[i - 1].Value) * Noise.Step(keys[i - 1].At, keys[i].At, t);
    }
}
