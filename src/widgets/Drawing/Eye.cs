using System.Runtime.CompilerServices;

namespace Widgets;

/// <summary>A camera as the interface needs it: from the world to pixels, without depth.</summary>
internal readonly struct Eye
{
    private readonly Vector3 _x, _y, _z, _w; // where the axes and the origin of the world go

    public Eye(Camera camera)
    {
        Size = new(camera.PixelWidth, camera.PixelHeight);
        Vector2 half = Size * 0.5f;
        Matrix4x4 m = camera.View * camera.Projection;
        _x = Pixels(m.M11, m.M12, m.M14);
        _y = Pixels(m.M21, m.M22, m.M24);
        _z = Pixels(m.M31, m.M32, m.M34);
        _w = Pixels(m.M41, m.M42, m.M44);

        Vector3 Pixels(float x, float y, float w) => new((x + w) * half.X, (y + w) * half.Y, w);
    }

    /// <summary>The viewport in pixels.</summary>
    public Vector2 Size { get; }

    public SeenPlane Look(Node node)
    {
        Matrix4x4 m = node.LocalToWorld;
        return new(Seen(m.M41, m.M42, m.M43) + _w, Seen(m.M11, m.M12, m.M13), Seen(m.M21, m.M22, m.M23));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector3 Seen(float x, float y, float z) => _x * x + _y * y + _z * z;
}
