using Engine;

namespace EngineTests;

/// <summary>A window that nobody sees, for a class of tests that look at small pictures.</summary>
public sealed class DrawingFixture : IDisposable
{
    public DrawingFixture() => Host.Open("Tests", 640, 360, hidden: true);

    public void Dispose() => Host.Close();
}

/// <summary>A camera at the origin that looks along z and draws into a picture of 64 x 64; at distance 10 it sees 20 units.</summary>
internal sealed class SmallCamera
{
    public const int Size = 64;

    public SmallCamera()
    {
        Camera = new Node("camera").Add<Camera>();
        Camera.Enabled = false;
        Camera.Fov = 90;
        Camera.Near = 1;
        Camera.Far = 100;
        Camera.Target = Texture.NewTarget(Size, Size);
        SceneLook.Fog = false;
    }

    public Camera Camera { get; }

    /// <summary>The colour at a place of the picture, from -1 to 1, right and up.</summary>
    public Colour At(float x, float y)
    {
        byte[] pixels = Camera.Target!.Read();
        int i = ((int)((y + 1) / 2 * Size) * Size + (int)((x + 1) / 2 * Size)) * 4;
        return Colour.FromBytes(pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]);
    }

    public SmallCamera Draw()
    {
        Camera.Draw();
        return this;
    }

    /// <summary>A square that looks at the camera.</summary>
    public static MeshRenderer Square(Vector3 centre, float size, Colour colour, string shader = "BackGround", Vector3? normal = null)
    {
        float h = size / 2;
        var node = new Node("square") { Position = centre };
        MeshRenderer renderer = node.Add<MeshRenderer>();
        renderer.Mesh = new Mesh
        {
            Positions = [new(-h, -h, 0), new(-h, h, 0), new(h, h, 0), new(h, -h, 0)],
            Normals = [.. Enumerable.Repeat(normal ?? -Vector3.UnitZ, 4)],
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Parts = [[0, 1, 2, 0, 2, 3]],
        };
        renderer.Mesh.RecalculateBounds();
        renderer.Shared = [new Material(Shader.Find(shader)!) { Colour = colour }];
        return renderer;
    }
}
