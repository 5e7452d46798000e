/*
 * Times rays and balls cast at one mesh of hills in two sizes, then rays among many small
 * colliders. Land builds the mesh, Tree times the first cast at it after a change, and Cast times
 * later casts from random places, straight down and slanting. Crowd does without a mesh: it fills
 * the scene with 5000 nodes and measures them at rest and after some have moved. Each step removes
 * its own nodes at the end, because whatever stayed in the scene would be hit or searched by the
 * next one.
 */
namespace Bench;

public sealed class CastFigures : Measurement
{
    private const int Many = 2000;

    /// <summary>
    /// The sizes in the labels follow from the side: 100 * 100 * 2 is 20,000 triangles and 317 *
    /// 317 * 2 is 200,978. They are written by hand and must change with the side.
    /// </summary>
    public override void Run()
    {
        Land(100, out Mesh small);
        Tell("triangle tree, 20,000 triangles", Time(() => Tree(small)), "ms", "41");
        Cast(small, "20,000", "1.0", "2.3");
        Land(317, out Mesh large);
        Tell("triangle tree, 200,978 triangles", Time(() => Tree(large), 3), "ms", "700");
        Cast(large, "200,978", "1.25", null);
        Crowd();
    }

    /// <summary>Hills of cells 200 wide.</summary>
    private static void Land(int side, out Mesh mesh)
    {
        // A side of n cells needs n + 1 points, so 100 cells take 101 * 101 = 10,201 positions.
        var positions = new Vector3[(side + 1) * (side + 1)];
        int[] triangles = new int[side * side * 6];
        for (int z = 0, t = 0; z <= side; z++)
        {
            for (int x = 0; x <= side; x++)
            {
                int a = z * (side + 1) + x;
                positions[a] = new(x * 200, 300 * MathF.Sin(x * 0.3f) * MathF.Cos(z * 0.2f), z * 200);
                // The last row and column only supply points, since no cell begins there. Without
                // this test the corners would point past the mesh and the triangle array would
                // overflow.
                if (x < side && z < side)
                {
                    // Two triangles that share the diagonal from a to a + side + 2. Both run round
                    // in the same direction, so they face the same way.
                    foreach (int corner in (ReadOnlySpan<int>)[a, a + side + 1, a + side + 2, a, a + side + 2, a + 1])
                    {
                        triangles[t++] = corner;
                    }
                }
            }
        }
        mesh = new Mesh { Positions = positions, Parts = [triangles] };
    }

    /// <summary>The first cast at a changed mesh waits for its tree.</summary>
    private static void Tree(Mesh mesh)
    {
        // Without this a repeated round would find the tree of the round before and measure only a
        // cast.
        mesh.Changed();
        var node = new Node("land");
        node.Add(new Collider { Kind = ColliderKind.Mesh, Mesh = mesh });
        Casts.Ray(new(1000, 5000, 1000), -Vector3.UnitY, out _);
        Scene.DestroyNow(node);
    }

    private static void Cast(Mesh mesh, string size, string ray, string? ball)
    {
        var node = new Node("land");
        node.Add(new Collider { Kind = ColliderKind.Mesh, Mesh = mesh });
        // The last position is the far corner, so its X is the width, 20,000 for 100 cells. It
        // serves for Z too because the land is square.
        float width = mesh.Positions[^1].X;
        // A fixed seed gives the same places and aims in every run, which keeps the figures
        // comparable.
        var random = new Random(1);
        var places = new Vector3[Many];
        var aims = new Vector3[Many];
        for (int i = 0; i < Many; i++)
        {
            places[i] = new((float)random.NextDouble() * width, 3000, (float)random.NextDouble() * width);
            // The aims lean up to 0.5 to either side and always point down, but their length is
            // not 1.
            aims[i] = new((float)random.NextDouble() - 0.5f, -0.4f, (float)random.NextDouble() - 0.5f);
        }
        // Milliseconds for all casts, times 1000 and divided by Many, are microseconds for one: 2
        // ms for 2000 casts is 1 us.
        Tell($"ray straight down on {size} triangles", 1000 * Time(() => All(static (from, aim) => Casts.Ray(from, -Vector3.UnitY, out _))) / Many, "us", ray);
        Tell($"slanting ray on {size} triangles", 1000 * Time(() => All(static (from, aim) => Casts.Ray(from, aim, out _))) / Many, "us", ray);
        Tell($"ball straight down on {size} triangles",
            1000 * Time(() => All(static (from, aim) => Casts.Ball(from, 20, -Vector3.UnitY, out _))) / Many, "us", ball);
        Tell($"slanting ball on {size} triangles", 1000 * Time(() => All(static (from, aim) => Casts.Ball(from, 20, aim, out _))) / Many, "us");
        Scene.DestroyNow(node);

        void All(Action<Vector3, Vector3> cast)
        {
            for (int i = 0; i < Many; i++)
            {
                cast(places[i], aims[i]);
            }
        }
    }

    private static void Crowd()
    {
        var random = new Random(2);
        var nodes = new Node[5000];
        for (int i = 0; i < nodes.Length; i++)
        {
            nodes[i] = new Node("one") { Position = new((float)random.NextDouble() * 20000, 0, (float)random.NextDouble() * 20000) };
            // The kind alternates between the values 0 and 1. Size and Radius are both set, so
            // either kind finds its measure.
            nodes[i].Add(new Collider { Kind = (ColliderKind)(i % 2), Size = new(40, 120, 40), Radius = 20 });
        }
        Tell("ray among 5000 colliders at rest", 1000 * Time(Look) / Many, "us");
        // The moves add up over repeated rounds, 10 units along X each time. The cast belongs to
        // the measured work, so whatever the moves leave for the next query to update is counted.
        Tell("100 of them move, then one ray", Time(() =>
        {
            for (int i = 0; i < 100; i++)
            {
                nodes[i].LocalPosition += new Vector3(10, 0, 0);
            }
            Casts.Ray(new(0, 10, 0), new(1, 0, 1), out _);
        }), "ms");
        Scene.Clear();

        static void Look()
        {
            for (int i = 0; i < Many; i++)
            {
                Casts.Ray(new(i * 10, 10, 0), new(0.3f, 0, 1), out _);
            }
        }
    }
}
