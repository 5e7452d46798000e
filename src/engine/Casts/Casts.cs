namespace Engine;

/// <summary>Questions to the colliders of the scene. Masks have a bit for each layer. Main thread.</summary>
/// <remarks>
/// A collider is hit from outside, and only once. The forms that fill a buffer give the hits unsorted and drop what does not fit.
/// </remarks>
public static class Casts
{
    public static bool Ray(Vector3 origin, Vector3 direction, out Hit hit, float max = float.PositiveInfinity, uint mask = uint.MaxValue,
        bool triggers = true) =>
        Ball(origin, 0, direction, out hit, max, mask, triggers);

    public static bool Ray(Ray ray, out Hit hit, float max = float.PositiveInfinity, uint mask = uint.MaxValue, bool triggers = true) =>
        Ball(ray.Origin, 0, ray.Direction, out hit, max, mask, triggers);

    /// <returns>How many hits were written.</returns>
    public static int RayAll(Vector3 origin, Vector3 direction, Hit[] into, float max = float.PositiveInfinity, uint mask = uint.MaxValue,
        bool triggers = true) =>
        BallAll(origin, 0, direction, into, max, mask, triggers);

    /// <summary>For rare questions: it makes a new array.</summary>
    public static Hit[] RayAll(Ray ray, float max = float.PositiveInfinity, uint mask = uint.MaxValue, bool triggers = true)
    {
        for (var hits = new Hit[8]; ; hits = new Hit[hits.Length * 2])
        {
            int count = RayAll(ray.Origin, ray.Direction, hits, max, mask, triggers);
            if (count < hits.Length)
            {
                return hits[..count];
            }
        }
    }

    /// <summary>A ball that flies along. It misses what it already touches at the start.</summary>
    public static bool Ball(Vector3 origin, float radius, Vector3 direction, out Hit hit, float max = float.PositiveInfinity,
        uint mask = uint.MaxValue, bool triggers = true)
    {
        CastSearch search = Search(origin, radius, direction, null, max, mask, triggers);
        hit = search.Nearest;
        return search.Found > 0;
    }

    public static int BallAll(Vector3 origin, float radius, Vector3 direction, Hit[] into, float max = float.PositiveInfinity,
        uint mask = uint.MaxValue, bool triggers = true) =>
        Search(origin, radius, direction, into, max, mask, triggers).Found;

    /// <summary>What a resting ball touches.</summary>
    public static int Overlap(Vector3 centre, float radius, Collider[] into, uint mask = uint.MaxValue, bool triggers = true)
    {
        var search = new OverlapSearch(centre, radius, mask, triggers, into);
        ColliderTree.Visit(centre, Vector3.Zero, new(radius), ref search);
        return search.Found;
    }

    private static CastSearch Search(Vector3 origin, float radius, Vector3 direction, Hit[]? into, float max, uint mask, bool triggers)
    {
        float length = direction.Length();
        bool possible = length > 0 && float.IsFinite(length + origin.LengthSquared()) && max >= 0;
        var search = new CastSearch(new(origin, possible ? direction / length : default, radius), max, mask, triggers, into);
        if (possible)
        {
            ColliderTree.Visit(origin, direction / length, new(radius), ref search);
        }
        return search;
    }
}
