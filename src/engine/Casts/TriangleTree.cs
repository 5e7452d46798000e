using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The triangles of a mesh, sorted into boxes. Built once on any thread, then only read.</summary>
internal sealed partial class TriangleTree
{
    /// <summary>Rays straight down often meet the edge that two triangles share, and must not slip through.</summary>
    private const float Tolerance = 1e-5f;

    private const int MostDepth = 64;

    private readonly Branch[] _branches;
    private readonly Face[] _faces;

    /// <summary>Empty when it has no triangle.</summary>
    public Bounds Bounds => _faces.Length == 0 ? Bounds.Empty : new(_branches[0].Min, _branches[0].Max);

    public int Count => _faces.Length;

    /// <summary>The nearest triangle whose front the ray meets.</summary>
    /// <param name="direction">Any length: distances are counted in it.</param>
    /// <param name="max">Only nearer ones count.</param>
    /// <returns>The place of the triangle, or -1.</returns>
    [SkipLocalsInit]
    public int Ray(Vector3 origin, Vector3 direction, float max, out Meeting meeting)
    {
        meeting = default;
        if (_faces.Length == 0)
        {
            return -1;
        }
        var slabs = new Slabs(origin, direction);
        int nearest = -1, waiting = 0, at = 0;
        Span<int> stack = stackalloc int[MostDepth + 1];
        Span<float> entries = stackalloc float[MostDepth + 1];
        if (slabs.Enter(_branches[0].Min, _branches[0].Max, max) == float.PositiveInfinity)
        {
            return -1;
        }
        while (true)
        {
            ref readonly Branch branch = ref _branches[at];
            if (branch.Count == 0)
            {
                ref readonly Branch left = ref _branches[branch.First], right = ref _branches[branch.First + 1];
                float toLeft = slabs.Enter(left.Min, left.Max, max), toRight = slabs.Enter(right.Min, right.Max, max);
                bool leftFirst = toLeft <= toRight;
                (float near, float far) = leftFirst ? (toLeft, toRight) : (toRight, toLeft);
                if (far < float.PositiveInfinity)
                {
                    stack[waiting] = branch.First + (leftFirst ? 1 : 0);
                    entries[waiting++] = far;
                }
                if (near < float.PositiveInfinity)
                {
                    at = branch.First + (leftFirst ? 0 : 1);
                    continue;
                }
            }
            else
            {
                for (int i = branch.First; i < branch.First + branch.Count; i++)
                {
                    if (Meet(in _faces[i], origin, direction, max, ref meeting))
                    {
                        max = meeting.Distance;
                        nearest = i;
                    }
                }
            }
            do
            {
                if (--waiting < 0)
                {
                    return nearest;
                }
            }
            while (entries[waiting] > max);
            at = stack[waiting];
        }
    }

    /// <summary>Not normalised.</summary>
    public Vector3 Normal(int place) => Vector3.Cross(_faces[place].AB, _faces[place].AC);

    /// <summary>The numbers of the corners in the mesh.</summary>
    public (int A, int B, int C) Vertices(int place) => (_faces[place].First, _faces[place].Second, _faces[place].Third);

    /// <summary>The first touch of a ball that flies along, in world units.</summary>
    /// <returns>The place of the triangle, or -1; also -1 when the ball touches one at the start.</returns>
    [SkipLocalsInit]
    public int Ball(in BallPath path, in Placement placement, float max, out float distance, out Vector3 point)
    {
        (distance, point) = (max, default);
        if (_faces.Length == 0)
        {
            return -1;
        }
        var slabs = new Slabs(Vector3.Transform(path.Origin, placement.ToLocal), Vector3.TransformNormal(path.Direction, placement.ToLocal));
        Vector3 reach = placement.LocalReach(path.Radius);
        int nearest = -1, waiting = 1;
        Span<int> stack = stackalloc int[MostDepth + 1];
        stack[0] = 0;
        while (waiting > 0)
        {
            ref readonly Branch branch = ref _branches[stack[--waiting]];
            if (slabs.Enter(branch.Min - reach, branch.Max + reach, distance) == float.PositiveInfinity)
            {
                continue;
            }
            if (branch.Count == 0)
            {
                stack[waiting++] = branch.First + 1;
                stack[waiting++] = branch.First;
                continue;
            }
            for (int i = branch.First; i < branch.First + branch.Count; i++)
            {
                placement.Corners(in _faces[i].A, in _faces[i].AB, in _faces[i].AC, out Vector3 a, out Vector3 b, out Vector3 c);
                float met = path.Meet(a, b, c, distance, out Vector3 where);
                if (met < 0)
                {
                    return -1;
                }
                if (met < distance)
                {
                    (distance, point, nearest) = (met, where, i);
                }
            }
        }
        return nearest;
    }

    /// <summary>Whether the test is true for any triangle near a box in the mesh's space. The test gets the corners in the world.</summary>
    [SkipLocalsInit]
    public bool Any<T>(in Bounds near, in Placement placement, in T test) where T : struct, ITriangleTest
    {
        int waiting = _faces.Length == 0 ? 0 : 1;
        Span<int> stack = stackalloc int[MostDepth + 1];
        stack[0] = 0;
        while (waiting > 0)
        {
            ref readonly Branch branch = ref _branches[stack[--waiting]];
            if (!near.Touches(new(branch.Min, branch.Max)))
            {
                continue;
            }
            if (branch.Count == 0)
            {
                stack[waiting++] = branch.First + 1;
                stack[waiting++] = branch.First;
                continue;
            }
            for (int i = branch.First; i < branch.First + branch.Count; i++)
            {
                placement.Corners(in _faces[i].A, in _faces[i].AB, in _faces[i].AC, out Vector3 a, out Vector3 b, out Vector3 c);
                if (test.Holds(a, b, c))
                {
                    return true;
                }
            }
        }
        return false;
    }

    /// <summary>The shares of the second and third corner at a point of the triangle.</summary>
    public void Shares(int place, Vector3 point, out float u, out float v)
    {
        ref readonly Face f = ref _faces[place];
        Vector3 n = Vector3.Cross(f.AB, f.AC), fromA = point - f.A;
        float over = 1 / n.LengthSquared();
        u = Vector3.Dot(Vector3.Cross(fromA, f.AC), n) * over;
        v = Vector3.Dot(Vector3.Cross(f.AB, fromA), n) * over;
    }

    private static bool Meet(in Face face, Vector3 origin, Vector3 direction, float max, ref Meeting meeting)
    {
        Vector3 p = Vector3.Cross(direction, face.AC);
        float facing = Vector3.Dot(face.AB, p);
        if (facing <= 0)
        {
            return false; // it shows its back, or its edge
        }
        Vector3 fromA = origin - face.A;
        float over = 1 / facing, u = Vector3.Dot(fromA, p) * over;
        if (!(u >= -Tolerance && u <= 1 + Tolerance))
        {
            return false;
        }
        Vector3 q = Vector3.Cross(fromA, face.AB);
        float v = Vector3.Dot(direction, q) * over;
        if (!(v >= -Tolerance && u + v <= 1 + Tolerance))
        {
            return false;
        }
        float distance = Vector3.Dot(face.AC, q) * over;
        if (!(distance >= 0 && distance < max))
        {
            return false;
        }
        meeting = new(distance, u, v);
        return true;
    }

    /// <summary>Where in a triangle a ray met it: shares of the second and third corner.</summary>
    internal readonly record struct Meeting(float Distance, float U, float V);

    /// <summary>A box with triangles (Count above 0), or with the two boxes at First and after it.</summary>
    private struct Branch
    {
        public Vector3 Min;
        public int First;
        public Vector3 Max;
        public int Count;
    }

    private struct Face
    {
        public Vector3 A, AB, AC;
        public int First, Second, Third;
    }
}
