/*
 * Weighs four control values with the cubic Bernstein polynomials, one axis at a time, with one
 * formula for both axes.
 */
namespace yxMobile;

/// <summary>Cubic Bézier curves; t runs from 0 to 1.</summary>
public static class MathfUtils
{
    public static Vector2 BezierCurve(Vector2 p1, Vector2 p2, Vector2 p3, Vector2 p4, float t) =>
        new(BezierCurveX(p1.X, p2.X, p3.X, p4.X, t), BezierCurveY(p1.Y, p2.Y, p3.Y, p4.Y, t));

    public static float BezierCurveX(float x1, float x2, float x3, float x4, float t) => At(x1, x2, x3, x4, t);

    public static float BezierCurveY(float y1, float y2, float y3, float y4, float t) => At(y1, y2, y3, y4, t);

    private static float At(float a, float b, float c, float d, float t)
    {
        // The weights sum to 1: t = 0.5 gives 0.125, 0.375, 0.375 and 0.125.
        float u = 1 - t;
        return u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d;
    }
}
