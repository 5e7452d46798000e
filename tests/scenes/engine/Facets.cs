/*
 * Collects triangles as loose corners with a normal and a colour each, and turns them into a mesh
 * or a node that draws it. Box, Quad and Blob all end in Triangle, the one place that adds to the
 * three lists, which therefore stay equally long. The shape methods return the builder, so calls
 * can be chained before ToMesh or ToNode closes the chain.
 */
namespace Scenes.Drawing;

/// <summary>Builds meshes of flat facets in one colour each, for the scenes that need some shape to draw.</summary>
public sealed class Facets
{
    private readonly List<Vector3> _places = [], _normals = [];
    private readonly List<uint> _colours = [];

    /// <summary>Corners so far.</summary>
    public int Count => _places.Count;

    /// <summary>Faces the side to which (b - a) x (c - a) points, unless a normal is given.</summary>
    public Facets Triangle(Vector3 a, Vector3 b, Vector3 c, Colour colour, Vector3? normal = null)
    {
        // Without a given normal the corners must span an area; on one line their cross product is
        // zero and the normal becomes NaN.
        Vector3 n = normal ?? Vector3.Normalize(Vector3.Cross(b - a, c - a));
        // Neighbours don't share corners, since a shared one could hold only one normal and colour
        // and the edge would not look sharp.
        foreach (Vector3 p in (ReadOnlySpan<Vector3>)[a, b, c])
        {
            _places.Add(p);
            _normals.Add(n);
            _colours.Add(colour.ToRgba32());
        }
        return this;
    }

    /// <summary>
    /// Splits along a to c, so the corners must go round the edge in order; a given normal serves
    /// both halves.
    /// </summary>
    public Facets Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Colour colour, Vector3? normal = null) =>
        Triangle(a, b, c, colour, normal).Triangle(a, c, d, colour, normal);

    public Facets Box(Vector3 centre, Vector3 size, Colour colour)
    {
        Vector3 e = size / 2;
        foreach ((Vector3 n, Vector3 u, Vector3 v) in new[]
        {
            (Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ), (-Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY),
            (Vector3.UnitY, Vector3.UnitZ, Vector3.UnitX), (-Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ),
            (Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY), (-Vector3.UnitZ, Vector3.UnitY, Vector3.UnitX),
        })
        {
            // In each row of the table u x v equals n, for example Y x Z = X, which makes the side
            // face outward. Swapping u and v in a row would turn that side inward.
            Quad(At(n - u - v), At(n + u - v), At(n + u + v), At(n - u + v), colour);
        }
        return this;

        Vector3 At(Vector3 corner) => centre + corner * e;
    }

    /// <summary>An uneven ball.</summary>
    public Facets Blob(Vector3 centre, Vector3 radius, Colour colour, int seed = 1, float uneven = 0.14f, int rings = 6)
    {
        // The seed makes the ball come out the same on each run. Shape and shades draw from this
        // one sequence, so an extra draw changes what follows.
        var random = new Random(seed);
        int around = rings + 2;
        var points = new Vector3[rings + 1, around];
        for (int r = 0; r <= rings; r++)
        {
            // Goes from the top pole to the bottom one. Odd rings are turned by half a step, so
            // their corners lie between those of their neighbours. It takes at least 2 rings; with
            // 1 there are only poles and no facet is left.
            float up = MathF.PI * r / rings, turn = r % 2 * MathF.PI / around;
            for (int i = 0; i < around; i++)
            {
                // Moves a corner in or out by up to the uneven share, so 0.14 gives factors from
                // 0.86 to 1.14. The poles keep 1, or the points that meet there would come apart.
                float a = MathF.Tau * i / around + turn, k = 1 + (r is 0 || r == rings ? 0 : (random.NextSingle() - 0.5f) * uneven * 2);
                points[r, i] = centre + new Vector3(MathF.Sin(up) * MathF.Sin(a), MathF.Cos(up), MathF.Sin(up) * MathF.Cos(a)) * radius * k;
            }
        }
        for (int r = 0; r < rings; r++)
        {
            for (int i = 0; i < around; i++)
            {
                int j = (i + 1) % around, shift = r % 2;
                Vector3 a = points[r, i], b = points[r, j], c = points[r + 1, i], d = points[r + 1, j];
                // The diagonal follows the turn: below an even ring, corner c lies between a and
                // b; below an odd one, d does.
                Outward(a, b, shift == 0 ? c : d);
                Outward(shift == 0 ? b : a, d, c);
            }
        }
        return this;

        void Outward(Vector3 a, Vector3 b, Vector3 c)
        {
            Vector3 n = Vector3.Cross(b - a, c - a);
            // At the poles two corners coincide and the triangle has no area. The limit is
            // absolute, so very small balls lose facets too.
            if (n.LengthSquared() < 1e-6f)
            {
                return;
            }
            Colour shade = Colour.Mix(colour, Colour.White, (random.NextSingle() - 0.5f) * 0.08f);
            // Swaps two corners if the facet would face the centre, so the calls above needn't
            // care about winding.
            _ = Vector3.Dot(n, (a + b + c) / 3 - centre) >= 0 ? Triangle(a, b, c, shade) : Triangle(a, c, b, shade);
        }
    }

    /// <summary>
    /// Copies the lists, so the builder can go on growing without touching this mesh. The indices
    /// simply count up, as no corner is shared.
    /// </summary>
    public Mesh ToMesh(string name = "facets")
    {
        var mesh = new Mesh
        {
            Name = name,
            Positions = [.. _places],
            Normals = [.. _normals],
            Colours = [.. _colours],
            Parts = [[.. Enumerable.Range(0, _places.Count)]],
        };
        mesh.RecalculateBounds();
        return mesh;
    }

    /// <summary>A node that shows the mesh.</summary>
    public Node ToNode(string name, string shader = "MapNormal", Node? parent = null)
    {
        var node = new Node(name, parent);
        MeshRenderer renderer = node.Add<MeshRenderer>();
        renderer.Mesh = ToMesh(name);
        renderer.Shared = [new Material(Shader.Find(shader)!, name)];
        return node;
    }
}
