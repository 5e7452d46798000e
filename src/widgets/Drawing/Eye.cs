namespace Widgets;

/// <summary>A camera as the interface needs it: from the world to pixels, without depth.</summary>
internal readonly struct Eye
{
    private readonly Matrix4x4 _toPixels;

    public Eye(Camera camera)
    {
        Size = new(camera.PixelWidth, camera.PixelHeight);
        Vector2 half = Size * 0.5f;
        // x' = (x + w) * half width; the same for y.
        _toPixels = camera.View * camera.Projection * new Matrix4x4(half.X, 0, 0, 0, 0, half.Y, 0, 0, 0, 0, 1, 0, half.X, half.Y, 0, 1);
    }

    /// <summary>The viewport in pixels.</summary>
    public Vector2 Size { get; }

    public SeenPlane Look(Node node)
    {
        Matrix4x4 m = node.LocalToWorld;
        return new(Flat(new(m.M41, m.M42, m.M43, 1)), Flat(new(m.M11, m.M12, m.M13, 0)), Flat(new(m.M21, m.M22, m.M23, 0)));
    }

    private Vector3 Flat(Vector4 world)
    {
        Vector4 seen = Vector4.Transform(world, _toPixels);
        return new(seen.X, seen.Y, seen.W);
    }
}
