namespace yxMobile;

public sealed partial class AStar
{
    /// <summary>What a search knows of one cell.</summary>
    private struct Node
    {
        public bool reached;
        public Loc parent;

        /// <summary>The cost from the start, and the estimate to the goal.</summary>
        public int rcost, hcost;

        public readonly int score => rcost + hcost;
    }

    /// <summary>The A* search. Its tables are used again by the next one.</summary>
    private sealed class Data
    {
        private const int DiagonalSteps = AStarAttrib.MV_MXMZ | AStarAttrib.MV_PXMZ | AStarAttrib.MV_MXPZ | AStarAttrib.MV_PXPZ;

        private static readonly Loc[] ms_openLoc4 = [new(-1, 0), new(1, 0), new(0, -1), new(0, 1)];
        private static readonly Loc[] ms_openLoc8 = [.. ms_openLoc4, new(-1, -1), new(1, -1), new(-1, 1), new(1, 1)];

        public Loc start, goal;
        public bool slant;

        /// <summary>A cell that is reached more cheaply is queued again; its older entry is skipped.</summary>
        private readonly PriorityQueue<Loc, long> openList = new();

        private readonly List<Loc> m_makeRouteWorkList = [];
        private Node[] _nodes = [];
        private int _columns;

        /// <returns>Every cell from start to goal; empty without a way.</returns>
        public Loc[] searchRoute(AStarMapInterface map)
        {
            if (start == goal)
            {
                return [start, goal];
            }
            _columns = map.cellNumX;
            Array.Resize(ref _nodes, map.cellNumX * map.cellNumZ);
            Array.Clear(_nodes);
            openList.Clear();
            createNode(start, start, 0);
            return proceed(map) ? makeRoute() : [];
        }

        private static int calcHeuristaicCost(Loc s, Loc g, bool slant)
        {
            Loc way = g - s;
            return slant ? Math.Max(Math.Abs(way.x), Math.Abs(way.z)) : Math.Abs(way.x) + Math.Abs(way.z);
        }

        /// <summary>The lower score first, then the lower cost from the start.</summary>
        private static long RankOf(in Node node) => (long)node.score << 32 | (uint)node.rcost;

        /// <returns>Whether the goal was reached.</returns>
        private bool proceed(AStarMapInterface map)
        {
            while (openList.TryDequeue(out Loc cell, out long rank))
            {
                Node node = At(cell);
                if (rank != RankOf(node))
                {
                    continue;
                }
                if (cell == goal)
                {
                    return true;
                }
                foreach (Loc step in slant ? ms_openLoc8 : ms_openLoc4)
                {
                    int bit = map.getMovable(cell.x, cell.z, step.x, step.z);
                    if (bit == 0)
                    {
                        continue;
                    }
                    Loc next = cell + step;
                    int cost = map.getCost(next.x, next.z);
                    int rcost = node.rcost + ((bit & DiagonalSteps) != 0 ? cost * 3 / 2 : cost);
                    if (!At(next).reached || rcost < At(next).rcost)
                    {
                        createNode(next, cell, rcost);
                    }
                }
            }
            return false;
        }

        private void createNode(Loc cell, Loc parent, int rcost)
        {
            At(cell) = new() { reached = true, parent = parent, rcost = rcost, hcost = calcHeuristaicCost(cell, goal, slant) };
            openList.Enqueue(cell, RankOf(At(cell)));
        }

        private Loc[] makeRoute()
        {
            m_makeRouteWorkList.Clear();
            for (Loc cell = goal; cell != start; cell = At(cell).parent)
            {
                m_makeRouteWorkList.Add(cell);
            }
            m_makeRouteWorkList.Add(start);
            m_makeRouteWorkList.Reverse();
            return [.. m_makeRouteWorkList];
        }

        private ref Node At(Loc cell) => ref _nodes[cell.x + cell.z * _columns];
    }
}
