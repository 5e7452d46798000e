namespace yxMobile;

internal static class MoneyMath
{
    /// <summary>One part alone can be the largest number there is.</summary>
    public static long Sum(long a, long b) => (long)Int128.Clamp((Int128)a + b, long.MinValue, long.MaxValue);
}
