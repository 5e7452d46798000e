/*
 * Builds a landscape in its constructor: the ground first, then scattered trees and stones, then a
 * camera, a focus node and the shadow settings of the static SceneLook. HeightAt gives the height
 * of ground, plants and focus alike, and PathAt places the winding path for both planting and
 * paint, so they agree. Both random generators have fixed seeds, so the scene comes out the same
 * only while the order and number of draws stay as they are.
 */
namespace Scenes.Drawing;

/// <summary>A piece of rolling ground with trees and stones, the sky above it and a camera on it: what several scenes stand on.</summary>
public sealed class Meadow
{
    private static readonly Colour s_grass = Colour.Hex("9AD466"), s_deep = Colour.Hex("6FC274"), s_tips = Colour.Hex("D6E272"), s_path = Colour.Hex("F1D9A4");

    public Meadow(int trees = 60)
    {
        Ground();
        var random = new Random(4);
        string[] leaves = ["5FC28C", "47AD90", "8ED174", "F8BF59", "FF9F93"];
        Mesh[] crowns = [.. leaves.Select(static (c, i) => new Facets().Blob(new(0, 190, 0), new(90, 80, 90), Colour.Hex(c), i + 1).Blob(new(50, 150, 20), new(60, 50, 60), Colour.Hex(c), i + 9)
            .Box(new(0, 60, 0), new(18, 130, 18), Colour.Hex("8D6257")).ToMesh("tree"))];
        Mesh stone = new Facets().Blob(default, new(40, 26, 34), Colour.Hex("B9ABCB"), 3, 0.3f).ToMesh("stone");
        var plain = new Material(Shader.Find("MapNormal")!, "plain");
        for (int i = 0; i < trees; i++)
        {
            float x = (random.NextSingle() - 0.5f) * 3600, z = random.NextSingle() * 3000 + 150;
            // Keeps plants clear of the path, whose paint fades out 90 from its middle. A refused
            // place still uses up its turn, so fewer than the asked number may stand.
            if (MathF.Abs(x - PathAt(z)) > 160)
            {
                bool isStone = i % 5 == 4;
                Put(isStone ? stone : crowns[i % crowns.Length], x, z, isStone ? 1 : 0.8f + random.NextSingle() * 0.6f);
            }
        }
        // The ground begins near z = -540, so its front edge lies behind the camera.
        Camera = new Node("camera") { Position = new(0, 250, -420), Euler = new(14, 0, 0) }.Add<Camera>();
        Camera.Clear = ClearMode.Sky;
        Camera.Fov = 45;
        Camera.Near = 10;
        Camera.Far = 4500;
        Focus = new Node("focus") { Position = new(0, HeightAt(0, 250), 250) };
        SceneLook.Reset();
        SceneLook.ShadowFocus = Focus;
        SceneLook.ShadowRange = 1500;

        void Put(Mesh mesh, float x, float z, float scale)
        {
            var node = new Node(mesh.Name) { Position = new(x, HeightAt(x, z), z), Euler = new(0, random.NextSingle() * 360, 0), LocalScale = new(scale) };
            MeshRenderer renderer = node.Add<MeshRenderer>();
            renderer.Mesh = mesh;
            renderer.Shared = [plain];
        }
    }

    public Camera Camera { get; }

    public Node Focus { get; }

    /// <summary>
    /// Stays within -76 and 76. At (0, 250) it gives sin(1) * 34 + sin(0.675) * 42, about 55, the
    /// height of Focus.
    /// </summary>
    public static float HeightAt(float x, float z) => MathF.Sin(x * 0.0031f + 1) * 34 + MathF.Sin(z * 0.0027f + x * 0.001f) * 42;

    private static float PathAt(float z) => MathF.Sin(z * 0.002f) * 160;

    private static void Ground()
    {
        const float Cell = 60;
        var random = new Random(9);
        var facets = new Facets();
        var row = new Vector3[2][];
        for (int z = 0; z < 70; z++)
        {
            // A row is made once and kept as the near edge of the next, so neighbouring cells
            // share the same shifted points and no gaps open. A point strays at most 0.35 of a
            // cell, 21 units.
            row[1] = [.. Enumerable.Range(0, 71).Select(x =>
            {
                float px = (x - 35 + (random.NextSingle() - 0.5f) * 0.7f) * Cell, pz = (z - 9 + (random.NextSingle() - 0.5f) * 0.7f) * Cell;
                return new Vector3(px, HeightAt(px, pz), pz);
            })];
            // At z = 0 there is no earlier row to join to, so that pass only makes points.
            for (int x = 0; z > 0 && x < 70; x++)
            {
                Two(row[0][x], row[0][x + 1], row[1][x + 1], row[1][x]);
            }
            row[0] = row[1];
        }
        Node node = facets.ToNode("ground");
        node.Layer = 10;
        node.Get<MeshRenderer>()!.Shadow = ShadowMode.Off;

        void Two(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
        {
            facets.Triangle(a, d, b, Paint((a + b + d) / 3)).Triangle(b, d, c, Paint((b + c + d) / 3));
        }

        Colour Paint(Vector3 p)
        {
            float wave = MathF.Sin(p.X * 0.006f) * MathF.Sin(p.Z * 0.007f + 2) * 0.5f + 0.5f;
            var colour = Colour.Mix(Colour.Mix(s_deep, s_grass, wave * 1.6f), s_tips, (wave - 0.6f) * 1.5f);
            // The weight of the path colour is 1 at 60 from its middle, 0 at 90, and negative
            // farther out.
            colour = Colour.Mix(colour, s_path, (90 - MathF.Abs(p.X - PathAt(p.Z))) / 30);
            float k = 1 + (random.NextSingle() - 0.5f) * 0.07f;
            return new(colour.R * k, colour.G * k, colour.B * k);
        }
    }
}
