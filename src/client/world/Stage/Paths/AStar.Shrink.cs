using static yxMobile.AStarAttrib;

namespace yxMobile;

/// <summary>Leaves only those cells of a route where it must turn.</summary>
public sealed partial class AStar
{
    private readonly List<Loc> m_shrinkRouteWorkList = new(100);

    /// <summary>Whether a straight line between the centres of two cells stays on the ground.</summary>
    /// <param name="draw">Shows the cells that it crosses, at the height <paramref name="y"/>.</param>
    public bool checkLine(Loc prev, Loc lc, bool draw, float y)
    {
        if (m_map is not { } map)
        {
            return false;
        }
        Loc p0 = CentreOf(prev), p1 = CentreOf(lc), way = lc - prev;

        // The edges by which the line leaves a cell. The bit of an edge is that of the step across it.
        int exits = (way.x > 0 ? CROSS_PX : way.x < 0 ? CROSS_MX : 0) | (way.z > 0 ? CROSS_PZ : way.z < 0 ? CROSS_MZ : 0);
        for (int z = Math.Min(prev.z, lc.z); z <= Math.Max(prev.z, lc.z); z++)
        {
            (int first, int last) = ColumnsIn(z, prev, way);
            for (int x = first; x <= last; x++)
            {
                int crossed = intersect(x, z, p0, p1, m_cellSize);
                if (crossed == 0)
                {
                    continue;
                }
                int steps = map.getMoveFlags(x, z);
                bool free = steps != 0 && map.isGround(x, z) && (crossed & exits & ~steps) == 0;
                if (draw)
                {
                    debugDrawCell(x, z, y, free ? s_open : s_blocked);
                }
                if (!free)
                {
                    return false;
                }
            }
        }
        return true;
    }

    /// <summary>Where a line between the centres of two cells can touch a row: looking at every cell between them would take far longer.</summary>
    private static (int First, int Last) ColumnsIn(int z, Loc from, Loc way)
    {
        int low = Math.Min(from.x, from.x + way.x), high = Math.Max(from.x, from.x + way.x);
        if (way.z == 0)
        {
            return (low, high);
        }
        float slope = (float)way.x / way.z, middle = from.x + (z - from.z) * slope, reach = Math.Abs(slope) / 2 + 1;
        return (Math.Max(low, (int)MathF.Floor(middle - reach)), Math.Min(high, (int)MathF.Ceiling(middle + reach)));
    }

    /// <returns>The edges of the cell that the line from p0 to p1 crosses or touches.</returns>
    private static int intersect(int x, int z, Loc p0, Loc p1, int cellSize)
    {
        Loc low = new(x * cellSize, z * cellSize), high = low + new Loc(cellSize, cellSize);
        int lowLow = Side(p0, p1, low), lowHigh = Side(p0, p1, new(low.x, high.z)), highLow = Side(p0, p1, new(high.x, low.z)), highHigh = Side(p0, p1, high);
        return (lowLow * lowHigh <= 0 && Reaches(p0.x, p1.x, low.x) ? CROSS_MX : 0)
            | (highLow * highHigh <= 0 && Reaches(p0.x, p1.x, high.x) ? CROSS_PX : 0)
            | (lowLow * highLow <= 0 && Reaches(p0.z, p1.z, low.z) ? CROSS_MZ : 0)
            | (lowHigh * highHigh <= 0 && Reaches(p0.z, p1.z, high.z) ? CROSS_PZ : 0);
    }

    /// <summary>Whether an edge's line lies between both ends.</summary>
    private static bool Reaches(int from, int to, int edge) => from <= edge != to <= edge || from == edge || to == edge;

    private static int Side(Loc a, Loc b, Loc point) => Math.Sign((long)(a.x - b.x) * (point.z - a.z) + (long)(a.z - b.z) * (a.x - point.x));

    private Loc[] optimizeRoute(Loc[] route, float y) => route.Length < 3 ? route : shrinkRoute(route, y);

    private Loc[] shrinkRoute(Loc[] route, float y)
    {
        List<Loc> kept = m_shrinkRouteWorkList;
        kept.Clear();
        kept.Add(route[^1]);
        for (int i = route.Length - 3; i >= 0; i--)
        {
            if (!checkLine(kept[^1], route[i], draw: false, y))
            {
                kept.Add(route[i + 1]);
            }
        }
        kept.Add(route[0]);
        kept.Reverse();
        return [.. kept];
    }
}
