namespace zq3d;

/// <summary>Angles are radians.</summary>
public static class FloatMath
{
    public const float PI = 3.1415927f;
    public const float PI_DIV2 = 1.5707964f;
    public const float PI_DIV180 = 0.017453292f;
    public const float PI_180DIV = 57.295776f;

    [Spare]
    public static float abs(float f) => Math.Abs(f);

    [Spare]
    public static float sin(float a) => (float)Math.Sin(a);

    [Spare]
    public static float cos(float a) => (float)Math.Cos(a);

    [Spare]
    public static float tan(float a) => (float)Math.Tan(a);

    public static float asin(float a) => (float)Math.Asin(a);

    [Spare]
    public static float acos(float a) => (float)Math.Acos(a);

    [Spare]
    public static float atan(float a) => (float)Math.Atan(a);

    /// <summary>The angle of a point. Mind the order: x comes first.</summary>
    public static float atan2(float x, float y) => (float)Math.Atan2(y, x);

    [Spare]
    public static float sqrtFastMath(float x) => MathF.Sqrt(x);

    [Spare]
    public static float sqrt(float x) => MathF.Sqrt(x);

    [Spare]
    public static int numofbits(int n) => BitOperations.PopCount((uint)n);

    /// <returns>Zero bits below the lowest one that is set.</returns>
    [Spare]
    public static int nlz(int n) => BitOperations.TrailingZeroCount(n);

    /// <returns>The place of the lowest bit that is set, counted from 1; 0 for none.</returns>
    [Spare]
    public static int nextBitCount(int n) => n == 0 ? 0 : nlz(n) + 1;

    [Spare]
    public static float getScr(Vector3D p, Vector3D q) => p.getDistance(q);

    [Spare]
    public static int min(int a, int b) => Math.Min(a, b);

    [Spare]
    public static int max(int a, int b) => Math.Max(a, b);
}
