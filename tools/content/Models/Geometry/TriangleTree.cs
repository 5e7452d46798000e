/*
 * Cuts facets into triangles and sorts them into nested boxes, so that a ray is tested only
 * against triangles whose boxes it meets. The constructor fills the triangle array, then Build
 * reorders it in place and lists each box before its halves. Hits walks the boxes with a stack of
 * its own and stops at the first triangle it finds, which need not be the nearest. After
 * construction both arrays are only read.
 */
namespace ContentBuilder.Models.Geometry;

/// <summary>Answers fast whether a ray meets any of many facets.</summary>
public sealed class TriangleTree
{
    private readonly record struct Triangle(Vector3 A, Vector3 Ab, Vector3 Ac)
    {
        public Vector3 Centre => A + (Ab + Ac) / 3;
    }

    /// <summary>A box over triangles; a leaf when <see cref="Count"/> is not 0, else its halves are the next box and <see cref="First"/>.</summary>
    private record struct Box(Vector3 Min, Vector3 Max, int First, int Count);

    private const int LeafSize = 4;
    private readonly Triangle[] _triangles;
    private readonly Box[] _boxes;

    public TriangleTree(IEnumerable<Face> faces)
    {
        // A fan around corner 0, which relies on convex facets: four corners give (0, 1, 2) and
        // (0, 2, 3).
        _triangles = [.. faces.SelectMany(static f => Enumerable.Range(1, f.Corners.Length - 2)
            .Select(i => new Triangle(f.Corners[0], f.Corners[i] - f.Corners[0], f.Corners[i + 1] - f.Corners[0])))];
        var boxes = new List<Box>();
        if (_triangles.Length > 0)
        {
            Build(boxes, 0, _triangles.Length);
        }
        _boxes = [.. boxes];
    }

    /// <param name="direction">Of length 1.</param>
    public bool Hits(Vector3 from, Vector3 direction, float farthest)
    {
        if (_boxes.Length == 0)
        {
            return false;
        }
        Vector3 inverse = new(1 / direction.X, 1 / direction.Y, 1 / direction.Z);
        // Each inner box takes one entry off and puts two on, so the stack grows by one per level;
        // halving by count keeps the depth far below 64.
        Span<int> open = stackalloc int[64];
        int count = 1;
        open[0] = 0;
        while (count > 0)
        {
            int index = open[--count];
            ref readonly Box box = ref _boxes[index];
            if (!Meets(box, from, inverse, farthest))
            {
                continue;
            }
            if (box.Count == 0)
            {
                open[count++] = index + 1;
                open[count++] = box.First;
                continue;
            }
            for (int i = box.First; i < box.First + box.Count; i++)
            {
                if (Meets(_triangles[i], from, direction, farthest))
                {
                    return true;
                }
            }
        }
        return false;
    }

    private static bool Meets(in Box box, Vector3 from, Vector3 inverse, float farthest)
    {
        Vector3 a = (box.Min - from) * inverse, b = (box.Max - from) * inverse, near = Vector3.Min(a, b), far = Vector3.Max(a, b);
        // The ray meets the box if it enters the last pair of planes before it leaves the first.
        // The 0 rules out boxes behind the start.
        return Math.Max(Math.Max(near.X, near.Y), Math.Max(near.Z, 0)) <= Math.Min(Math.Min(far.X, far.Y), Math.Min(far.Z, farthest));
    }

    private static bool Meets(in Triangle t, Vector3 from, Vector3 direction, float farthest)
    {
        Vector3 q = Vector3.Cross(direction, t.Ac);
        float det = Vector3.Dot(t.Ab, q);
        // The ray runs along the triangle's plane, or the triangle has no area. The sign of det is
        // not asked, so both sides count as hits.
        if (Math.Abs(det) < 1e-12f)
        {
            return false;
        }
        Vector3 s = from - t.A;
        float u = Vector3.Dot(s, q) / det;
        if (u is < 0 or > 1)
        {
            return false;
        }
        Vector3 r = Vector3.Cross(s, t.Ab);
        float v = Vector3.Dot(direction, r) / det;
        float distance = Vector3.Dot(t.Ac, r) / det;
        return v >= 0 && u + v <= 1 && distance > 1e-3f && distance < farthest;
    }

    private void Build(List<Box> boxes, int first, int count)
    {
        // min and max span whole triangles and become the box; low and high span only the centres
        // and choose the axis to split.
        Vector3 min = new(float.MaxValue), max = new(float.MinValue), low = min, high = max;
        for (int i = first; i < first + count; i++)
        {
            Triangle t = _triangles[i];
            Vector3 b = t.A + t.Ab, c = t.A + t.Ac;
            min = Vector3.Min(min, Vector3.Min(t.A, Vector3.Min(b, c)));
            max = Vector3.Max(max, Vector3.Max(t.A, Vector3.Max(b, c)));
            low = Vector3.Min(low, t.Centre);
            high = Vector3.Max(high, t.Centre);
        }
        int self = boxes.Count;
        boxes.Add(new(min, max, first, count));
        if (count <= LeafSize)
        {
            return;
        }
        Vector3 size = high - low;
        Comparison<Triangle> order = size.X >= size.Y && size.X >= size.Z ? static (a, b) => a.Centre.X.CompareTo(b.Centre.X)
            : size.Y >= size.Z ? static (a, b) => a.Centre.Y.CompareTo(b.Centre.Y) : static (a, b) => a.Centre.Z.CompareTo(b.Centre.Z);
        _triangles.AsSpan(first, count).Sort(order);
        int half = count / 2;
        Build(boxes, first, half);
        // Only now is the second half's index known. With 10 triangles the first half takes boxes
        // 1 to 3, so the root's First becomes 4.
        boxes[self] = new(min, max, boxes.Count, 0);
        Build(boxes, first + half, count - half);
    }
}
