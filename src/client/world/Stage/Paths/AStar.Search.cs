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

        /// <summary>The cell's index takes the lowest bits of an entry of the open list, then comes the cost from the start, then the score.</summary>
        private const int CellBits = 16, CostBits = 24;

        private static readonly (Loc Step, int Bit)[] ms_openLoc4 =
        [
            (new(-1, 0), AStarAttrib.MV_MX), (new(1, 0), AStarAttrib.MV_PX), (new(0, -1), AStarAttrib.MV_MZ), (new(0, 1), AStarAttrib.MV_PZ),
        ];

        private static readonly (Loc Step, int Bit)[] ms_openLoc8 =
        [
            .. ms_openLoc4,
            (new(-1, -1), AStarAttrib.MV_MXMZ), (new(1, -1), AStarAttrib.MV_PXMZ), (new(-1, 1), AStarAttrib.MV_MXPZ), (new(1, 1), AStarAttrib.MV_PXPZ),
        ];

        public Loc start, goal;
        public bool slant;

        /// <summary>A cell that is reached more cheaply is queued again; its older entry is skipped.</summary>
        private readonly NumberHeap openList = new();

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

        /// <returns>Whether the goal was reached.</returns>
        private bool proceed(AStarMapInterface map)
        {
            (Loc Step, int Bit)[] steps = slant ? ms_openLoc8 : ms_openLoc4;
            while (openList.TryTake(out long entry))
            {
                int index = (int)(entry & (1 << CellBits) - 1);
                Node node = _nodes[index];
                if (entry != EntryOf(node, index))
                {
                    continue;
                }
                Loc cell = new(index % _columns, index / _columns);
                if (cell == goal)
                {
                    return true;
                }
                int allowed = map.getMoveFlags(index);
                foreach ((Loc step, int bit) in steps)
                {
                    if ((allowed & bit) == 0)
                    {
                        continue;
                    }
                    Loc next = cell + step;
                    int cost = map.getCost(next.x, next.z);
                    int rcost = node.rcost + ((bit & DiagonalSteps) != 0 ? cost * 3 / 2 : cost);
                    ref readonly Node known = ref At(next);
                    if (!known.reached || rcost < known.rcost)
                    {
                        createNode(next, cell, rcost);
                    }
                }
            }
            return false;
        }

        /// <summary>The lower score comes first, then the lower cost from the start.</summary>
        private static long EntryOf(in Node node, int index) => ((long)node.score << CostBits | (uint)node.rcost) << CellBits | (uint)index;

        private void createNode(Loc cell, Loc parent, int rcost)
        {
            ref Node node = ref At(cell);
            node = new() { reached = true, parent = parent, rcost = rcost, hcost = calcHeuristaicCost(cell, goal, slant) };
            openList.Add(EntryOf(node, cell.x + cell.z * _columns));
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
