namespace wrap;

/// <summary>Random numbers that are the same for the same low 32 bits of the seed.</summary>
public sealed class Random : System.Random
{
    public Random()
    {
    }

    public Random(long seed) : base(unchecked((int)seed))
    {
    }

    /// <returns>0 to n - 1.</returns>
    public int nextInt(int n) => Next(n);

    /// <returns>0 to 65535.</returns>
    public int nextInt() => Next(65536);

    /// <returns>0 to just below 1.</returns>
    public float nextFloat() => Math.Min((float)NextDouble(), MathF.BitDecrement(1)); // the rounding to single precision may reach 1
}
