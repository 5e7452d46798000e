namespace Widgets;

/// <summary>Where the x-y plane of a node lies on a screen, in pixels from the lower left.</summary>
/// <param name="Origin">The node itself; z is w, which is 1 unless a camera with perspective looks.</param>
/// <param name="Right">One unit to the node's right.</param>
/// <param name="Up">One unit up.</param>
internal readonly record struct SeenPlane(Vector3 Origin, Vector3 Right, Vector3 Up)
{
    /// <summary>False for a plane that is tilted away from a camera with perspective.</summary>
    public bool IsFlat => Math.Abs(Right.Z) + Math.Abs(Up.Z) < 1e-5f * Math.Abs(Origin.Z);

    /// <summary>A unit to the right, in pixels at the node.</summary>
    public Vector2 X => new Vector2(Right.X, Right.Y) / Origin.Z;

    public Vector2 Y => new Vector2(Up.X, Up.Y) / Origin.Z;

    public Vector2 At(Vector2 place)
    {
        Vector3 point = Origin + Right * place.X + Up * place.Y;
        return new(point.X / point.Z, point.Y / point.Z);
    }
}
