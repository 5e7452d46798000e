namespace Widgets;

/// <summary>A cubic Bézier curve from (0, 0) to (1, 1), by its two handles, as the look's tokens name them. The default is a straight line.</summary>
public readonly record struct Bezier(float X1, float Y1, float X2, float Y2)
{
    /// <param name="x">How far in time, 0 to 1.</param>
    /// <returns>How far on the way; overshooting curves leave 0 to 1.</returns>
    public float At(float x)
    {
        if (x <= 0 || x >= 1 || (X1 == Y1 && X2 == Y2))
        {
            return Math.Clamp(x, 0, 1);
        }
        // x grows all along the curve, so halving finds the place; 16 halvings are finer than a pixel on any screen.
        float low = 0, high = 1, t = x;
        for (int i = 0; i < 16; i++)
        {
            if (Place(X1, X2, t) < x)
            {
                low = t;
            }
            else
            {
                high = t;
            }
            t = (low + high) * 0.5f;
        }
        return Place(Y1, Y2, t);
    }

    private static float Place(float a, float b, float t) => ((1 + 3 * (a - b)) * t + 3 * (b - 2 * a)) * t * t + 3 * a * t;
}
