namespace Widgets;

/// <summary>Where the x-y plane of a node lies on a screen, in pixels from the lower left.</summary>
/// <param name="origin">The node itself; z is w, which is 1 unless a camera with perspective looks.</param>
/// <param name="right">One unit to the node's right.</param>
/// <param name="up">One unit up.</param>
internal readonly struct SeenPlane(Vector3 origin, Vector3 right, Vector3 up)
{
    public readonly Vector3 Origin = origin, Right = right, Up = up;

    /// <summary>The node in pixels, and a unit to the right and up there.</summary>
    public readonly Vector2 Middle = new Vector2(origin.X, origin.Y) / origin.Z, X = new Vector2(right.X, right.Y) / origin.Z,
        Y = new Vector2(up.X, up.Y) / origin.Z;

    /// <summary>False for a plane that is tilted away from a camera with perspective.</summary>
    public readonly bool IsFlat = Math.Abs(right.Z) + Math.Abs(up.Z) < 1e-5f * Math.Abs(origin.Z);

    /// <summary>For flat planes.</summary>
    public Vector2 At(Vector2 place) => Middle + X * place.X + Y * place.Y;
}
