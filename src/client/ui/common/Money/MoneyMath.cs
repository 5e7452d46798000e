namespace yxMobile;

internal static class MoneyMath
{
    /// <summary>One part alone can be the largest number there is.</summary>
    public static long Sum(long a, long b) => (long)Int128.Clamp((Int128)a + b, long.MinValue, long.MaxValue);

    /// <summary>What several of one price cost. Stops at the largest number.</summary>
    public static long Times(long price, int count) => (long)Int128.Clamp((Int128)price * count, long.MinValue, long.MaxValue);
}
