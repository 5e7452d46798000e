namespace Engine;

/// <summary>Building: each box is cut where the two parts cost the least to search.</summary>
internal sealed partial class TriangleTree
{
    private const int Bins = 12;
    private const int MostInLeaf = 4;

    /// <summary>Wrong vertex numbers, and triangles without an area, are left out.</summary>
    public TriangleTree(Vector3[] positions, int[][] parts)
    {
        var faces = new List<Face>(parts.Sum(static p => p.Length / 3));
        foreach (int[] part in parts)
        {
            for (int i = 0; i + 2 < part.Length; i += 3)
            {
                int a = part[i], b = part[i + 1], c = part[i + 2];
                if ((uint)a >= positions.Length || (uint)b >= positions.Length || (uint)c >= positions.Length)
                {
                    continue;
                }
                var face = new Face { A = positions[a], AB = positions[b] - positions[a], AC = positions[c] - positions[a], First = a, Second = b, Third = c };
                float area = Vector3.Cross(face.AB, face.AC).LengthSquared();
                if (area > 0 && float.IsFinite(area))
                {
                    faces.Add(face);
                }
            }
        }
        var boxes = new Bounds[faces.Count];
        int[] order = new int[faces.Count];
        for (int i = 0; i < boxes.Length; i++)
        {
            Face f = faces[i];
            boxes[i] = new Bounds(f.A, f.A).With(f.A + f.AB).With(f.A + f.AC);
            order[i] = i;
        }
        var branches = new List<Branch>(Math.Max(1, boxes.Length)) { default };
        Split(branches, 0, boxes, order, 0, order.Length, 1);
        _branches = [.. branches];
        _faces = Array.ConvertAll(order, i => faces[i]);
    }

    private static void Split(List<Branch> branches, int at, Bounds[] boxes, int[] order, int first, int count, int depth)
    {
        Bounds all = Bounds.Empty, centres = Bounds.Empty;
        for (int i = first; i < first + count; i++)
        {
            Bounds box = boxes[order[i]];
            all = all.With(box);
            centres = centres.With(box.Centre);
        }
        int left = count <= MostInLeaf || depth >= MostDepth - 1 ? 0 : Divide(boxes, order.AsSpan(first, count), centres, depth);
        if (left == 0)
        {
            branches[at] = new() { Min = all.Min, Max = all.Max, First = first, Count = count };
            return;
        }
        int below = branches.Count;
        branches.Add(default);
        branches.Add(default);
        branches[at] = new() { Min = all.Min, Max = all.Max, First = below };
        Split(branches, below, boxes, order, first, left, depth + 1);
        Split(branches, below + 1, boxes, order, first + left, count - left, depth + 1);
    }

    /// <summary>Sorts the triangles into two parts.</summary>
    /// <returns>How many are in the first part; 0 when they are better kept together.</returns>
    private static int Divide(Bounds[] boxes, Span<int> order, Bounds centres, int depth)
    {
        Vector3 size = centres.Size;
        int axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        if (!(size[axis] > 0))
        {
            return order.Length / 2; // all in one place: any halves will do
        }
        float start = centres.Min[axis], scale = Bins * 0.9999f / size[axis];
        Span<Bounds> bins = stackalloc Bounds[Bins];
        Span<int> counts = stackalloc int[Bins];
        bins.Fill(Bounds.Empty);
        counts.Clear();
        foreach (int i in order)
        {
            int bin = (int)((boxes[i].Centre[axis] - start) * scale);
            bins[bin] = bins[bin].With(boxes[i]);
            counts[bin]++;
        }
        int cut = Cheapest(bins, counts);
        int left = 0;
        for (int i = 0; i < order.Length; i++)
        {
            if ((int)((boxes[order[i]].Centre[axis] - start) * scale) < cut)
            {
                (order[left], order[i]) = (order[i], order[left]);
                left++;
            }
        }
        // Very uneven cuts could make the tree deeper than the search can follow.
        return left > 0 && left < order.Length && (depth < MostDepth / 2 || Math.Min(left, order.Length - left) > order.Length / 8) ? left : order.Length / 2;
    }

    private static int Cheapest(ReadOnlySpan<Bounds> bins, ReadOnlySpan<int> counts)
    {
        Span<float> before = stackalloc float[Bins];
        Bounds sum = Bounds.Empty;
        for (int i = 0, n = 0; i < Bins - 1; i++)
        {
            sum = sum.With(bins[i]);
            n += counts[i];
            before[i + 1] = Surface(sum) * n;
        }
        sum = Bounds.Empty;
        int best = Bins / 2;
        float least = float.PositiveInfinity;
        for (int i = Bins - 1, n = 0; i > 0; i--)
        {
            sum = sum.With(bins[i]);
            n += counts[i];
            float cost = before[i] + Surface(sum) * n;
            if (cost < least)
            {
                (least, best) = (cost, i);
            }
        }
        return best;
    }

    private static float Surface(Bounds box)
    {
        Vector3 s = box.Size;
        return s.X * s.Y + s.Y * s.Z + s.Z * s.X;
    }
}
