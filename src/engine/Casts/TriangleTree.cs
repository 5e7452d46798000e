using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>The triangles of a mesh, sorted into boxes. Built once on any thread, then only read.</summary>
internal sealed partial class TriangleTree
{
    /// <summary>Rays straight down often meet the edge that two triangles share, and must not slip through.</summary>
    private const float Tolerance = 1e-5f;

    private readonly Quad[] _quads;
    private readonly Face[] _faces;

    /// <summary>The nearest triangle whose front the ray meets.</summary>
    /// <param name="direction">Any length: distances are counted in it.</param>
    /// <param name="max">Only nearer ones count.</param>
    /// <returns>The place of the triangle, or -1.</returns>
    public int Ray(Vector3 origin, Vector3 direction, float max, out Meeting meeting)
    {
        var search = new RaySearch(_faces, origin, direction, max);
        Search(new Lanes(origin, direction, Vector3.Zero), ref search);
        meeting = search.Meeting;
        return search.Place;
    }

    /// <summary>The first touch of a ball that flies along, in world units.</summary>
    /// <returns>The place of the triangle, or -1; also -1 when the ball touches one at the start.</returns>
    public int Ball(in BallPath path, in Placement placement, float max, out float distance, out Vector3 point)
    {
        var search = new BallSearch(_faces, path, placement, max);
        var lanes = new Lanes(Vector3.Transform(path.Origin, placement.ToLocal), Vector3.TransformNormal(path.Direction, placement.ToLocal),
            placement.LocalReach(path.Radius));
        Search(lanes, ref search);
        (distance, point) = (search.Max, search.Point);
        return search.Place;
    }

    /// <summary>Whether the test is true for any triangle near a box in the mesh's space. The test gets the corners in the world.</summary>
    public bool Any<T>(in Bounds near, in Placement placement, in T test) where T : struct, ITriangleTest
    {
        var search = new AnySearch<T>(_faces, placement, test);
        Search(new Lanes(near.Centre, Vector3.Zero, near.Extents), ref search);
        return search.IsTrue;
    }

    /// <summary>Not normalised.</summary>
    public Vector3 Normal(int place) => Vector3.Cross(_faces[place].AB, _faces[place].AC);

    /// <summary>The numbers of the corners in the mesh.</summary>
    public (int A, int B, int C) Vertices(int place) => (_faces[place].First, _faces[place].Second, _faces[place].Third);

    /// <summary>The shares of the second and third corner at a point of the triangle.</summary>
    public void Shares(int place, Vector3 point, out float u, out float v)
    {
        ref readonly Face f = ref _faces[place];
        Vector3 n = Vector3.Cross(f.AB, f.AC), fromA = point - f.A;
        float over = 1 / n.LengthSquared();
        u = Vector3.Dot(Vector3.Cross(fromA, f.AC), n) * over;
        v = Vector3.Dot(Vector3.Cross(f.AB, fromA), n) * over;
    }

    /// <summary>Shows the search all triangles whose boxes it may meet, the nearer boxes first.</summary>
    [SkipLocalsInit]
    private void Search<T>(in Lanes lanes, ref T search) where T : struct, IFaceSearch
    {
        if (_faces.Length == 0)
        {
            return;
        }
        // Each level leaves three boxes waiting at most.
        Span<(int Box, float Enter)> stack = stackalloc (int, float)[3 * MostDepth + 4];
        int waiting = 0, box = 0;
        while (true)
        {
            if (box < 0)
            {
                int leaf = ~box;
                if (!search.Look(leaf >> LeafBits, leaf & (1 << LeafBits) - 1))
                {
                    return;
                }
            }
            else
            {
                ref readonly Quad quad = ref _quads[box];
                uint met = lanes.Meet(quad, search.Max, out Vector128<float> enter);
                int first = waiting;
                for (; met != 0; met &= met - 1)
                {
                    int i = BitOperations.TrailingZeroCount(met), at = waiting++;
                    float distance = enter[i];
                    for (; at > first && stack[at - 1].Enter < distance; at--)
                    {
                        stack[at] = stack[at - 1];
                    }
                    stack[at] = (quad.Boxes[i], distance);
                }
            }
            do
            {
                if (--waiting < 0)
                {
                    return;
                }
            }
            while (stack[waiting].Enter > search.Max);
            box = stack[waiting].Box;
        }
    }

    /// <summary>Where in a triangle a ray met it: shares of the second and third corner.</summary>
    internal readonly record struct Meeting(float Distance, float U, float V);

    private interface IFaceSearch
    {
        /// <summary>Nothing farther away is of interest.</summary>
        float Max { get; }

        /// <returns>False ends the search.</returns>
        bool Look(int first, int count);
    }

    private struct Face
    {
        public Vector3 A, AB, AC;
        public int First, Second, Third;
    }

    private struct RaySearch(Face[] faces, Vector3 origin, Vector3 direction, float max) : IFaceSearch
    {
        public Meeting Meeting;
        public int Place = -1;

        public float Max { get; private set; } = max;

        public bool Look(int first, int count)
        {
            for (int i = first; i < first + count; i++)
            {
                ref readonly Face face = ref faces[i];
                Vector3 p = Vector3.Cross(direction, face.AC);
                float facing = Vector3.Dot(face.AB, p);
                if (facing <= 0)
                {
                    continue; // it shows its back, or its edge
                }
                Vector3 fromA = origin - face.A;
                float over = 1 / facing, u = Vector3.Dot(fromA, p) * over;
                if (!(u >= -Tolerance && u <= 1 + Tolerance))
                {
                    continue;
                }
                Vector3 q = Vector3.Cross(fromA, face.AB);
                float v = Vector3.Dot(direction, q) * over, distance = Vector3.Dot(face.AC, q) * over;
                if (v >= -Tolerance && u + v <= 1 + Tolerance && distance >= 0 && distance < Max)
                {
                    (Meeting, Place, Max) = (new(distance, u, v), i, distance);
                }
            }
            return true;
        }
    }

    private struct BallSearch(Face[] faces, BallPath path, Placement placement, float max) : IFaceSearch
    {
        public Vector3 Point;
        public int Place = -1;

        public float Max { get; private set; } = max;

        public bool Look(int first, int count)
        {
            for (int i = first; i < first + count; i++)
            {
                ref readonly Face face = ref faces[i];
                placement.Corners(face.A, face.AB, face.AC, out Vector3 a, out Vector3 b, out Vector3 c);
                float met = path.Meet(a, b, c, Max, out Vector3 point);
                if (met < 0)
                {
                    Place = -1;
                    return false;
                }
                if (met < Max)
                {
                    (Point, Place, Max) = (point, i, met);
                }
            }
            return true;
        }
    }

    private struct AnySearch<T>(Face[] faces, Placement placement, T test) : IFaceSearch where T : struct, ITriangleTest
    {
        public bool IsTrue;

        public readonly float Max => 0;

        public bool Look(int first, int count)
        {
            for (int i = first; i < first + count && !IsTrue; i++)
            {
                ref readonly Face face = ref faces[i];
                placement.Corners(face.A, face.AB, face.AC, out Vector3 a, out Vector3 b, out Vector3 c);
                IsTrue = test.Holds(a, b, c);
            }
            return !IsTrue;
        }
    }
}
