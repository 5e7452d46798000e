namespace Engine;

/// <summary>Questions to the colliders of the scene. Masks have a bit for each layer. Main thread.</summary>
/// <remarks>Hits of the forms that fill a buffer come unsorted; what does not fit is dropped.</remarks>
public static class Casts
{
    public static bool Ray(Vector3 origin, Vector3 direction, out Hit hit, float max = float.PositiveInfinity, uint mask = uint.MaxValue, bool triggers = true)
    {
        hit = default;
        return NotBuilt.Yet<bool>();
    }

    public static bool Ray(Ray ray, out Hit hit, float max = float.PositiveInfinity, uint mask = uint.MaxValue, bool triggers = true) =>
        Ray(ray.Origin, ray.Direction, out hit, max, mask, triggers);

    /// <returns>How many hits were written.</returns>
    public static int RayAll(Vector3 origin, Vector3 direction, Hit[] into, float max = float.PositiveInfinity, uint mask = uint.MaxValue, bool triggers = true) => NotBuilt.Yet<int>();

    public static Hit[] RayAll(Ray ray, float max = float.PositiveInfinity, uint mask = uint.MaxValue, bool triggers = true) => NotBuilt.Yet<Hit[]>() ?? [];

    /// <summary>A ball that flies along. It misses what it already touches at the start.</summary>
    public static bool Ball(Vector3 origin, float radius, Vector3 direction, out Hit hit, float max = float.PositiveInfinity, uint mask = uint.MaxValue, bool triggers = true)
    {
        hit = default;
        return NotBuilt.Yet<bool>();
    }

    public static int BallAll(Vector3 origin, float radius, Vector3 direction, Hit[] into, float max = float.PositiveInfinity, uint mask = uint.MaxValue, bool triggers = true) => NotBuilt.Yet<int>();

    /// <summary>What a resting ball touches.</summary>
    public static int Overlap(Vector3 centre, float radius, Collider[] into, uint mask = uint.MaxValue, bool triggers = true) => NotBuilt.Yet<int>();
}
