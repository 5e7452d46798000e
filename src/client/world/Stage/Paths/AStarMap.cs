/*
 * Turns a zone's wall bytes into one byte of allowed steps a cell, worked out once in initialize
 * so that route searches and wall checks only look bits up. StepsFrom builds each byte through
 * isGround, and the lookups answer from the finished table. Until initialize has run the grid is
 * empty, so each lookup by cell answers 0 or false.
 */
namespace yxMobile;

/// <summary>The grid of one zone, made from its wall file.</summary>
public sealed class AStarMap : AStarAttrib, AStarMapInterface
{
    /// <summary>
    /// Even, because the search charges cost * 3 / 2 in whole numbers for a diagonal: 2 gives 3,
    /// while 1 would give 1, no more than a straight step.
    /// </summary>
    private const int StepCost = 2;

    private int m_xMapSize, m_zMapSize;
    private byte[] m_mapChipData = [], m_moveFlags = [];

    public int cellNumX => m_xMapSize;

    public int cellNumZ => m_zMapSize;

    /// <param name="mapChipData">One byte a cell, row by row; not 0 is ground. It is kept, not copied.</param>
    public void initialize(int xMapSize, int zMapSize, byte[] mapChipData)
    {
        m_xMapSize = xMapSize;
        m_zMapSize = zMapSize;
        m_mapChipData = mapChipData;
        m_moveFlags = new byte[xMapSize * zMapSize];
        // Sizes and ground bytes must be set before this loop, as StepsFrom reads them. With 3
        // columns, i = 5 is column 2, row 1.
        for (int i = 0; i < m_moveFlags.Length; i++)
        {
            m_moveFlags[i] = (byte)StepsFrom(i % xMapSize, i / xMapSize);
        }
    }

    [Spare]
    public bool isMovable(int x, int z, int dx, int dz) => getMovable(x, z, dx, dz) != 0;

    [Spare]
    public int getMovable(int x, int z, int dx, int dz) => getMoveFlags(x, z) & (dx, dz) switch
    {
        (-1, 0) => MV_MX,
        (1, 0) => MV_PX,
        (0, -1) => MV_MZ,
        (0, 1) => MV_PZ,
        (-1, -1) => MV_MXMZ,
        (1, -1) => MV_PXMZ,
        (-1, 1) => MV_MXPZ,
        (1, 1) => MV_PXPZ,
        _ => 0,
    };

    public int getCost(int x, int z) => StepCost;

    public byte getMoveFlags(int x, int z) => Contains(x, z) ? m_moveFlags[x + z * m_xMapSize] : default;

    public byte getMoveFlags(int index) => (uint)index < m_moveFlags.Length ? m_moveFlags[index] : default;

    public bool isGround(int x, int z) => Contains(x, z) && m_mapChipData[x + z * m_xMapSize] != 0;

    /// <summary>
    /// The cast makes a negative number huge, so one comparison rejects both ends.
    /// </summary>
    private bool Contains(int x, int z) => (uint)x < m_xMapSize && (uint)z < m_zMapSize;

    /// <summary>A diagonal step needs both straight neighbours, so that no route cuts a corner.</summary>
    private int StepsFrom(int x, int z)
    {
        // The cell's own ground is not looked at: a blocked cell beside ground still has steps out
        // of it.
        return Step(-1, 0, MV_MX) | Step(1, 0, MV_PX) | Step(0, -1, MV_MZ) | Step(0, 1, MV_PZ)
            | Diagonal(-1, -1, MV_MXMZ) | Diagonal(1, -1, MV_PXMZ) | Diagonal(-1, 1, MV_MXPZ) | Diagonal(1, 1, MV_PXPZ);

        int Step(int dx, int dz, int bit) => isGround(x + dx, z + dz) ? bit : 0;

        int Diagonal(int dx, int dz, int bit) => isGround(x + dx, z) && isGround(x, z + dz) ? Step(dx, dz, bit) : 0;
    }
}
