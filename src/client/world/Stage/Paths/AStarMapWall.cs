namespace yxMobile;

/// <summary>Tells where a move or a circle meets the edge of the walkable cells. Places are in the game's space. Allocates nothing.</summary>
/// <remarks>A side of a cell is a number from 0 to 3: -x, +x, -z, +z. A zone without a grid has no walls.</remarks>
public sealed class AStarMapWall
{
    public const int WALL_LEFT = 1, WALL_RIGHT = 2, WALL_TOP = 4, WALL_BOTTOM = 8;

    private const int Sides = 4, MostCells = 99;

    /// <summary>For each side, the direction into the cell.</summary>
    private static readonly Vector3[] ms_wallDirs = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ];

    private AStarMapInterface? m_map;
    private int m_cellSize = 200;

    public void initialize(AStarMapInterface? map, int cellSize)
    {
        m_map = map;
        m_cellSize = cellSize;
    }

    /// <param name="flag">One of the WALL_ bits.</param>
    [Spare]
    public bool isWall(int idx, int flag) => m_map is not null && (m_map.getMoveFlags(idx) & flag) == 0;

    /// <summary>The first wall on the straight way from start to end. One that either end only touches does not count.</summary>
    /// <param name="result">Takes the contact point, at the height of the start.</param>
    /// <param name="resultDir">Takes the direction from the wall into the cell.</param>
    public bool getCrossPoint(Vector3D start, Vector3D end, Vector3D result, Vector3D resultDir)
    {
        Vector3 from = start.m_value, way = end.m_value - from;
        float length = way.Length();
        AStar.Loc cell = CellOf(from);
        for (int visited = 0; visited < MostCells; visited++)
        {
            int exit = -1;
            float exitDistance = length, wallDistance = length;
            for (int side = 0; side < Sides; side++)
            {
                float speed = -Vector3.Dot(way, ms_wallDirs[side]);
                if (speed <= 0)
                {
                    continue;
                }
                Vector3 point = Meeting(cell, side, from, way);
                float distance = Vector3.Distance(point, from);

                // An open side that the start lies on is left as any other, or the walls behind it would never be looked at.
                bool wall = IsWall(cell, side);
                if (distance < exitDistance && (distance > 0 || !wall))
                {
                    (exit, exitDistance) = (side, distance);
                }
                if (wall && distance > 0 && distance < wallDistance)
                {
                    wallDistance = distance;
                    result.m_value = point;
                    resultDir.m_value = ms_wallDirs[side];
                }
            }
            if (wallDistance < length || exit < 0)
            {
                return wallDistance < length;
            }
            cell = Beyond(cell, exit);
        }
        return false;
    }

    /// <summary>The nearest wall that a circle overlaps.</summary>
    /// <param name="result">Takes the point of the wall that is nearest to the centre.</param>
    /// <param name="dirResult">Takes the direction from there to the centre.</param>
    public bool getCrossPointSphere(Vector3D center, float radius, Vector3D result, Vector3D dirResult)
    {
        if (getWallCrossPointSphere(center.m_value, radius) is not { } contact)
        {
            return false;
        }
        result.m_value = contact.Point;
        dirResult.m_value = contact.Normal;
        return true;
    }

    private static AStar.Loc Beyond(AStar.Loc cell, int side) => cell - new AStar.Loc((int)ms_wallDirs[side].X, (int)ms_wallDirs[side].Z);

    private Contact? getWallCrossPointSphere(Vector3 center, float radius)
    {
        AStar.Loc cell = CellOf(center);
        Contact? nearest = null;
        int reached = 0;
        for (int side = 0; side < Sides; side++)
        {
            float depth = Vector3.Dot(ms_wallDirs[side], center - MiddleOf(cell, side, center.Y));
            reached |= depth < radius ? 1 << side : 0;
            if (IsWall(cell, side) && depth < (nearest?.Distance ?? radius))
            {
                nearest = new(center - ms_wallDirs[side] * depth, ms_wallDirs[side], depth);
            }
        }
        if (nearest is not null)
        {
            return nearest;
        }

        // The neighbour along x, then the one along z.
        for (int low = 0; low < Sides; low += 2)
        {
            int side = (reached & 1 << low) != 0 ? low : low + 1;
            if ((reached & 1 << side) != 0
                && getWallCrossPointSphereInline(Beyond(cell, side), center, radius) is { } contact
                && contact.Distance < (nearest?.Distance ?? m_cellSize))
            {
                nearest = contact;
            }
        }
        return nearest;
    }

    /// <summary>The walls of a cell beside that of the centre, which can only pass their ends. These push it straight away: corners are round.</summary>
    private Contact? getWallCrossPointSphereInline(AStar.Loc cell, Vector3 center, float radius)
    {
        Contact? nearest = null;
        for (int side = 0; side < Sides; side++)
        {
            if (!IsWall(cell, side))
            {
                continue;
            }
            Vector3 normal = ms_wallDirs[side], middle = MiddleOf(cell, side, center.Y);
            Vector3 half = (Vector3.One - Vector3.Abs(normal)) * (m_cellSize / 2f);
            Vector3 point = Vector3.Clamp(center, middle - half, middle + half), away = center - point;
            float distance = away.Length();
            if (distance < (nearest?.Distance ?? radius))
            {
                nearest = new(point, distance > 0 ? away / distance : normal, distance);
            }
        }
        return nearest;
    }

    /// <summary>Where the line of a move meets the grid line of a side.</summary>
    private Vector3 Meeting(AStar.Loc cell, int side, Vector3 from, Vector3 way)
    {
        Vector3 line = MiddleOf(cell, side, from.Y);
        return ms_wallDirs[side].X != 0
            ? line with { Z = from.Z + way.Z * (line.X - from.X) / way.X }
            : line with { X = from.X + way.X * (line.Z - from.Z) / way.Z };
    }

    private Vector3 MiddleOf(AStar.Loc cell, int side, float y) =>
        new Vector3((cell.x + 0.5f) * m_cellSize, y, (cell.z + 0.5f) * m_cellSize) - ms_wallDirs[side] * (m_cellSize / 2f);

    private bool IsWall(AStar.Loc cell, int side) => m_map is not null && (m_map.getMoveFlags(cell.x, cell.z) & 1 << side) == 0;

    private AStar.Loc CellOf(Vector3 place) => new((int)(place.X / m_cellSize), (int)(place.Z / m_cellSize));

    private readonly record struct Contact(Vector3 Point, Vector3 Normal, float Distance);
}
