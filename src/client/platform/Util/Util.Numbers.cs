namespace util;

public static partial class Util
{
    private static readonly Random m_rand = new();

    /// <returns>The place of the one bit that is set; -1 for none or several.</returns>
    [Spare]
    public static int getBitIndex(int v) => BitOperations.IsPow2((uint)v) ? BitOperations.TrailingZeroCount(v) : -1;

    /// <returns>0 to <paramref name="n"/>, both included.</returns>
    /// <param name="bZero">Never 0, as long as another number is possible.</param>
    /// <param name="bNeg">Makes a negative number positive.</param>
    public static int nextRnd(int n, bool bZero, bool bNeg)
    {
        int value;
        do
        {
            value = (int)m_rand.NextInt64(Math.Max(n, 0) + 1L);
        }
        while (bZero && value == 0 && n > 0);
        return bNeg ? Math.Abs(value) : value;
    }
}
