namespace yxMobile;

/// <summary>Lengths of routes and places on them, as seen from above.</summary>
public sealed partial class AStar
{
    [Spare]
    public static float calcDistance(Vector3D[] route)
    {
        float sum = 0;
        for (int i = 1; i < route.Length; i++)
        {
            sum += (Flat(route[i]) - Flat(route[i - 1])).Length();
        }
        return sum;
    }

    /// <summary>The place so far from the route's first point, with height 0; its last point itself beyond the end.</summary>
    /// <param name="safe">The answer for a route of fewer than two points.</param>
    /// <param name="into">Takes a place between two points instead of a new vector: for callers in every frame.</param>
    public static Vector3D calcPos(Vector3D[] route, float distance, Vector3D safe, Vector3D? into = null) =>
        Along(route, backwards: false, distance, safe, into);

    /// <summary>As <see cref="calcPos"/>, from the last point.</summary>
    [Spare]
    public static Vector3D calcPosReverse(Vector3D[] route, float distance, Vector3D safe, Vector3D? into = null) =>
        Along(route, backwards: true, distance, safe, into);

    private static Vector3D Along(Vector3D[] route, bool backwards, float distance, Vector3D safe, Vector3D? into)
    {
        if (route.Length <= 1)
        {
            return safe;
        }
        if (route.Length == 2 && Flat(route[0]) == Flat(route[1]))
        {
            return route[0];
        }
        for (int i = 1; i < route.Length; i++)
        {
            Vector3 from = Flat(Point(i - 1)), leg = Flat(Point(i)) - from;
            float length = leg.Length();
            if (distance <= length)
            {
                into ??= new();
                into.m_value = length > 0 ? from + leg * (distance / length) : from;
                return into;
            }
            distance -= length;
        }
        return Point(route.Length - 1);

        Vector3D Point(int i) => route[backwards ? route.Length - 1 - i : i];
    }

    private static Vector3 Flat(Vector3D point) => point.m_value with { Y = 0 };
}
