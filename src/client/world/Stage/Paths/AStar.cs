namespace yxMobile;

/// <summary>Finds routes over the cells of a zone and remembers them until the next zone. Places are in the game's space. Main thread.</summary>
public sealed partial class AStar
{
    private static readonly Vector3D[] ms_emptyRoute = [];

    /// <summary>Turning points by the keys of start and goal; empty where there is no way.</summary>
    private readonly Dictionary<(long Start, long Goal), Loc[]> m_cacheRoute = [];

    /// <summary>Arrays for borrowed routes, by their length.</summary>
    private readonly Dictionary<int, Vector3D[]> _borrowed = [];

    private readonly Data _search = new();
    private AStarMapInterface? m_map;
    private int m_cellSize;

    public void initialize(AStarMapInterface? map, int cellSize)
    {
        m_map = map;
        m_cellSize = cellSize;
        m_cacheRoute.Clear();
    }

    /// <param name="slant">Allows diagonal steps. A remembered route serves both kinds of request.</param>
    /// <param name="borrow">For callers in every frame: the answer costs no new memory, and is good only until the next search or the end of the frame.</param>
    /// <returns>
    /// <paramref name="start"/> itself, the centres of the cells where the way turns, and <paramref name="goal"/> itself; empty without a
    /// way.
    /// </returns>
    public Vector3D[] searchRoute(Vector3D start, Vector3D goal, bool slant, bool borrow = false)
    {
        if (m_map is not { } map || CellOf(map, start) is not { } from || CellOf(map, goal) is not { } to)
        {
            return ms_emptyRoute;
        }
        if (!m_cacheRoute.TryGetValue((from.index, to.index), out Loc[]? route))
        {
            _search.start = from;
            _search.goal = to;
            _search.slant = slant;
            m_cacheRoute[(from.index, to.index)] = route = optimizeRoute(_search.searchRoute(map), start.getY());
        }
        return makeResult(route, start, goal, borrow);
    }

    private Vector3D[] makeResult(Loc[] route, Vector3D start, Vector3D goal, bool borrow)
    {
        if (route.Length == 0)
        {
            return ms_emptyRoute;
        }
        Vector3D[] points = borrow
            ? _borrowed.GetValueOrDefault(route.Length) ?? (_borrowed[route.Length] = new Vector3D[route.Length])
            : new Vector3D[route.Length];
        points[0] = start;
        points[^1] = goal;
        for (int i = 1; i < route.Length - 1; i++)
        {
            Loc centre = CentreOf(route[i]);
            points[i] = borrow ? Mem.Vector3D.alloc(centre.x, 0, centre.z) : new(centre.x, 0, centre.z);
        }
        return points;
    }

    /// <returns>Null outside the grid.</returns>
    private Loc? CellOf(AStarMapInterface map, Vector3D place)
    {
        float x = place.getX() / m_cellSize, z = place.getZ() / m_cellSize;
        return x > -1 && x < map.cellNumX && z > -1 && z < map.cellNumZ ? new Loc((int)x, (int)z) : null;
    }

    /// <returns>World units.</returns>
    private Loc CentreOf(Loc cell) => new(m_cellSize * cell.x + m_cellSize / 2, m_cellSize * cell.z + m_cellSize / 2);

    /// <summary>A cell: column and row.</summary>
    public readonly record struct Loc(int x, int z)
    {
        /// <summary>A wall file has at most 255 columns.</summary>
        private const long KeysInRow = 256;

        public long index => x + KeysInRow * z;

        public static Loc operator +(Loc a, Loc b) => new(a.x + b.x, a.z + b.z);

        public static Loc operator -(Loc a, Loc b) => new(a.x - b.x, a.z - b.z);

        public override string ToString() => $"{x}, {z}";
    }
}
