/*
 * Turns a grid of ground cells into upright collision walls wherever ground meets something else.
 * Initialize must hand over the grid before the behaviour starts; Started then marks the open
 * sides of each cell in m_wallFlags and builds a mesh for each block from those marks. The
 * collider pieces hang below this node, and the meshes are destroyed together with the behaviour.
 */
namespace yxMobile;

/// <summary>Builds invisible walls around the walkable cells of a zone when it starts: one collider for each block of cells that has any.</summary>
public sealed class MapWallMesh : Behaviour
{
    /// <summary>
    /// Bits, so one byte can hold several open sides of a cell.
    /// </summary>
    public const int WALL_LEFT = 1, WALL_RIGHT = 2, WALL_TOP = 4, WALL_BOTTOM = 8;
    public const int DIVIDE_GRID_NUM = 16, CELL_SIZE = 200;

    /// <summary>Walls reach so far above and below zero.</summary>
    private const float Reach = 200;

    /// <summary>
    /// Kept because the meshes are made here and must be destroyed here.
    /// </summary>
    private readonly List<Mesh> _meshes = [];
    private int m_xMapSize, m_yMapSize, m_layer;
    private byte[] m_mapChipData = [], m_wallFlags = [];

    /// <param name="mapChipData">One byte a cell, row by row; not 0 is ground.</param>
    public void Initialize(int xMapSize, int yMapSize, byte[] mapChipData, int layer)
    {
        m_xMapSize = xMapSize;
        m_yMapSize = yMapSize;
        // The array is kept, not copied, and is read at the start; it needs a byte for each of the
        // xMapSize * yMapSize cells.
        m_mapChipData = mapChipData;
        m_layer = layer;
    }

    protected override void Started()
    {
        // Must come first, as the meshes are built from the flags.
        makeWallFlag();
        createWallMesh(m_layer);
    }

    protected override void Destroyed() => _meshes.ForEach(Scene.DestroyNow);

    private static void addVert(List<Vector3> vertList, List<int> vertIdxList, Dictionary<Vector3, int> vertMap, Vector3 p)
    {
        // The count is the index that a new corner will get. A known corner keeps its old index,
        // so a single wall stores four corners for its six indices.
        if (vertMap.TryAdd(p, vertList.Count))
        {
            vertList.Add(p);
        }
        vertIdxList.Add(vertMap[p]);
    }

    /// <summary>
    /// The cast turns -1 into a huge number, so one comparison covers both ends. Cells outside the
    /// grid are no ground, which closes the map's edge with walls.
    /// </summary>
    private bool IsGround(int x, int y) => (uint)x < m_xMapSize && (uint)y < m_yMapSize && m_mapChipData[x + m_xMapSize * y] != 0;

    private void makeWallFlag()
    {
        m_wallFlags = new byte[m_xMapSize * m_yMapSize];
        for (int i = 0; i < m_wallFlags.Length; i++)
        {
            (int y, int x) = Math.DivRem(i, m_xMapSize);
            if (IsGround(x, y))
            {
                // A ground cell in the corner at 0, 0 with ground to its right and below gets 1 +
                // 4 = 5.
                m_wallFlags[i] = (byte)((IsGround(x - 1, y) ? 0 : WALL_LEFT) | (IsGround(x + 1, y) ? 0 : WALL_RIGHT)
                    | (IsGround(x, y - 1) ? 0 : WALL_TOP) | (IsGround(x, y + 1) ? 0 : WALL_BOTTOM));
            }
        }
    }

    /// <summary>Cells beyond the last whole block get no walls.</summary>
    private void createWallMesh(int layer)
    {
        // Whole-number division: 100 cells across give 6 blocks, and cells 96 to 99 are left out.
        // With fewer than 16 either way the loop does not run, so nothing is divided by zero.
        int across = m_xMapSize / DIVIDE_GRID_NUM, down = m_yMapSize / DIVIDE_GRID_NUM;
        for (int block = 0; block < across * down; block++)
        {
            createWallMeshSub(block, block % across, block / across, DIVIDE_GRID_NUM, CELL_SIZE, layer);
        }
    }

    private void createWallMeshSub(int meshIndex, int mx, int my, int divideGridNum, int cellSize, int layer)
    {
        List<Vector3> corners = [];
        List<int> triangles = [];
        Dictionary<Vector3, int> known = [];
        for (int y = my * divideGridNum; y < (my + 1) * divideGridNum; y++)
        {
            for (int x = mx * divideGridNum; x < (mx + 1) * divideGridNum; x++)
            {
                // The grid's x runs against the scene's.
                float x0 = -x * cellSize, x1 = x0 - cellSize, z0 = y * cellSize, z1 = z0 + cellSize;
                int flags = m_wallFlags[x + m_xMapSize * y];
                // Cell 2, 3 spans x from -400 to -600 and z from 600 to 800. The order of the two
                // points makes each wall's triangles face into the cell; swapping them would turn
                // the wall round.
                Side(flags & WALL_LEFT, new(x0, 0, z0), new(x0, 0, z1));
                Side(flags & WALL_RIGHT, new(x1, 0, z1), new(x1, 0, z0));
                Side(flags & WALL_TOP, new(x1, 0, z0), new(x0, 0, z0));
                Side(flags & WALL_BOTTOM, new(x0, 0, z1), new(x1, 0, z1));
            }
        }
        // A block without walls gets neither mesh nor node, so the numbers in the piece names can
        // have gaps.
        if (triangles.Count == 0)
        {
            return;
        }
        Mesh mesh = new() { Positions = [.. corners], Parts = [[.. triangles]] };
        mesh.RecalculateNormals();
        mesh.RecalculateBounds();
        _meshes.Add(mesh);
        Node piece = new($"wall_collision_{meshIndex}", Node) { Layer = layer };
        piece.Add(new MeshHolder { Mesh = mesh });
        piece.Add(new Collider { Kind = ColliderKind.Mesh, Mesh = mesh });

        void Side(int flag, Vector3 from, Vector3 to)
        {
            if (flag == 0)
            {
                return;
            }
            Vector3 up = new(0, Reach, 0);
            // Two triangles make the rectangle from 200 below zero to 200 above it.
            foreach (Vector3 corner in (ReadOnlySpan<Vector3>)[from - up, to - up, to + up, from - up, to + up, from + up])
            {
                addVert(corners, triangles, known, corner);
            }
        }
    }
}
