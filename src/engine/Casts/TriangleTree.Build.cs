/*
 * Turns a mesh's triangles into the two arrays that Search walks. The constructor collects usable
 * faces and their boxes, and Split then works only on order, a list of face numbers. Split has
 * Divide cut a run into up to four pieces, writes one Quad for them and calls itself for pieces
 * too large for a leaf. Divide rearranges order in place, so each piece stays one unbroken run,
 * and the faces are laid out in that order last.
 */
namespace Engine;

/// <summary>Building: each run of triangles is cut where the two parts cost the least to search.</summary>
internal sealed partial class TriangleTree
{
    private const int Bins = 12;
    /// <summary>
    /// Must stay below 8, since a leaf's number holds its count in LeafBits, three bits.
    /// </summary>
    private const int MostInLeaf = 4;
    /// <summary>
    /// Search sizes its stack by this. From half this depth on runs are only halved, up to three
    /// cuts a level, so the tree ends well before 64.
    /// </summary>
    private const int MostDepth = 64;

    /// <summary>Wrong vertex numbers, and triangles without an area, are left out.</summary>
    public TriangleTree(Vector3[] positions, int[][] parts)
    {
        var faces = new List<Face>(parts.Sum(static p => p.Length / 3));
        foreach (int[] part in parts)
        {
            for (int i = 0; i + 2 < part.Length; i += 3)
            {
                int a = part[i], b = part[i + 1], c = part[i + 2];
                // As uint a negative number becomes huge, so one comparison checks both ends.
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
        var quads = new List<Quad>(boxes.Length / 4 + 1);
        if (boxes.Length > 0)
        {
            Split(quads, boxes, order, 0, order.Length, 1);
        }
        _quads = [.. quads];
        // A leaf names a run of order, so faces must lie in the same sequence; places are
        // therefore not the mesh's triangle numbers.
        _faces = Array.ConvertAll(order, i => faces[i]);
    }

    /// <summary>Cuts a run of triangles up to three times, and goes on in each piece that is too large for a leaf.</summary>
    /// <returns>The place of the four boxes.</returns>
    private static int Split(List<Quad> quads, Bounds[] boxes, int[] order, int first, int count, int depth)
    {
        Span<(int First, int Count)> pieces = stackalloc (int, int)[4];
        pieces[0] = (first, count);
        int used = 1;
        // Ten triangles, if halved each time, become 5 and 5, then 2, 3 and 5, then 2, 3, 2 and 3.
        while (used < pieces.Length)
        {
            int largest = 0;
            for (int i = 1; i < used; i++)
            {
                largest = pieces[i].Count > pieces[largest].Count ? i : largest;
            }
            (int start, int length) = pieces[largest];
            if (length <= MostInLeaf)
            {
                break;
            }
            int left = Divide(boxes, order.AsSpan(start, length), depth);
            pieces[largest] = (start, left);
            pieces[used++] = (start + left, length - left);
        }
        int place = quads.Count;
        // Holds the place before the calls below add theirs, so the root is at 0, where Search
        // begins.
        quads.Add(default);
        var quad = new Quad();
        for (int i = 0; i < used; i++)
        {
            (int start, int length) = pieces[i];
            Bounds all = Bounds.Empty;
            foreach (int face in order.AsSpan(start, length))
            {
                all = all.With(boxes[face]);
            }
            // A leaf of 4 from 5 gives 5 << 3 | 4 = 44, stored as -45; the complement keeps it
            // below 0 even for start 0.
            quad.Set(i, all, length <= MostInLeaf ? ~(start << LeafBits | length) : Split(quads, boxes, order, start, length, depth + 1));
        }
        quads[place] = quad;
        return place;
    }

    /// <summary>Sorts the triangles into two parts.</summary>
    /// <returns>How many are in the first part.</returns>
    private static int Divide(Bounds[] boxes, Span<int> order, int depth)
    {
        Bounds centres = Bounds.Empty;
        foreach (int i in order)
        {
            centres = centres.With(boxes[i].Centre);
        }
        Vector3 size = centres.Size;
        int axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        if (!(size[axis] > 0))
        {
            return order.Length / 2; // all in one place: any halves will do
        }
        // The factor just below 1 puts the farthest centre at 11.9988, in bin 11, not past the
        // end.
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
            // Must be the same sum as above, or the parts would not match the counted bins.
            if ((int)((boxes[order[i]].Centre[axis] - start) * scale) < cut)
            {
                (order[left], order[i]) = (order[i], order[left]);
                left++;
            }
        }
        // Very uneven cuts, again and again, would make the tree deeper than the search can follow.
        return left > 0 && left < order.Length && depth < MostDepth / 2 ? left : order.Length / 2;
    }

    private static int Cheapest(ReadOnlySpan<Bounds> bins, ReadOnlySpan<int> counts)
    {
        Span<float> before = stackalloc float[Bins];
        Bounds sum = Bounds.Empty;
        for (int i = 0, n = 0; i < Bins - 1; i++)
        {
            sum = sum.With(bins[i]);
            n += counts[i];
            // The cost of all bins left of cut i + 1: surface times triangles.
            before[i + 1] = Surface(sum) * n;
        }
        sum = Bounds.Empty;
        // Stays if no cost is below infinity.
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

    /// <summary>
    /// Half the real surface, which is enough to compare costs.
    /// </summary>
    private static float Surface(Bounds box)
    {
        Vector3 s = box.Size;
        return s.X * s.Y + s.Y * s.Z + s.Z * s.X;
    }
}
