namespace gameMainParts;

/// <summary>The fog on the small map: which blocks of 4 by 4 cells the player has explored. The server keeps the same.</summary>
public sealed partial class StageAdapter
{
    public const int MINIMAP_MASK_TYPE_NONE = 0, MINIMAP_MASK_TYPE_CLOUD = 1, MINIMAP_MASK_TYPE_DARKMIST = 2, MINIMAP_MASK_TYPE_PANEL = 3;

    private const int CellsInBlock = 4;

    /// <summary>In the block table: walking into this block opens its group. Lower values are never masked.</summary>
    private const short GroupHead = -1;

    /// <summary>Blocks that are opening, by their index.</summary>
    public readonly Dictionary<int, MiniMapMaskAnimInfo> m_mmMaskAnimInfoMap = [];

    public int m_mmMaskXNum = 16, m_mmMaskYNum = 16;
    public int m_mmMaskType;

    /// <summary>For each block, row by row: <see cref="GroupHead"/>, or the index of its group's head.</summary>
    public short[]? m_mmMaskData;

    /// <summary>A bit for each block, the highest bit first: the heads that are open, and all heads.</summary>
    public byte[]? m_mmMaskOpenData, m_mmMaskCompData;

    private int m_mmMaskBlockNum, m_mmMaskOpenNum;

    public static int countBit(byte[]? data) => data?.Sum(static bits => (int)byte.PopCount(bits)) ?? 0;

    public int getMaskOpenPercent() => m_mmMaskBlockNum == 0 ? 0 : m_mmMaskOpenNum * 100 / m_mmMaskBlockNum;

    public void initMiniMapMask(byte[] data, int dataLength)
    {
        BinaryAdapter body = new(data, 0, dataLength);
        m_mmMaskXNum = body.readInt16();
        m_mmMaskYNum = body.readInt16();
        short[] table = m_mmMaskData = new short[Math.Min(body.readInt16(), Math.Max(body.leftSize(), 0) / sizeof(short))];
        for (int i = 0; i < table.Length; i++)
        {
            table[i] = (short)body.readInt16s();
        }
        m_mmMaskOpenData = body.readBin16() is { Length: > 0 } bits ? bits : null;
        m_mmMaskType = body.leftSize() > 0 ? body.readInt16() : MINIMAP_MASK_TYPE_NONE;

        m_mmMaskCompData = m_mmMaskOpenData is null ? null : new byte[m_mmMaskOpenData.Length];
        m_mmMaskBlockNum = table.AsSpan().Count(GroupHead);
        m_mmMaskOpenNum = countBit(m_mmMaskOpenData);
        if (m_mmMaskOpenData is null)
        {
            m_mmMaskAnimInfoMap.Clear();
            return;
        }
        for (int block = 0; block < table.Length; block++)
        {
            if (table[block] == GroupHead)
            {
                SetBit(m_mmMaskCompData, block);
            }
            if (table[block] < GroupHead || block >= (long)m_mmMaskXNum * m_mmMaskYNum)
            {
                continue;
            }
            if (IsOpen(table[block] == GroupHead ? block : table[block]))
            {
                m_mmMaskAnimInfoMap.TryAdd(block, new());
            }
            else
            {
                m_mmMaskAnimInfoMap.Remove(block);
            }
        }
    }

    /// <summary>After each move of the own character. Only the head of a group opens it.</summary>
    public void checkAndOpenMask(int cellX, int cellY)
    {
        int column = cellX / CellsInBlock, row = cellY / CellsInBlock;
        if (m_mmMaskData is null || (uint)column >= m_mmMaskXNum || (uint)row >= m_mmMaskYNum)
        {
            return;
        }
        int block = column + m_mmMaskXNum * row;
        if ((uint)block >= m_mmMaskData.Length || m_mmMaskData[block] != GroupHead || IsOpen(block) || !SetBit(m_mmMaskOpenData, block))
        {
            return;
        }
        m_mmMaskOpenNum = countBit(m_mmMaskOpenData);
        m_mmMaskAnimInfoMap[block] = new();
        Requests.clientOpenMinimapMaskNotify(cellX, cellY);
    }

    /// <returns>1 where a cell is still covered, 0 where it is free, and in between while its fog lifts.</returns>
    public float FogAt(int cellX, int cellY)
    {
        int column = cellX / CellsInBlock, block = column + m_mmMaskXNum * (cellY / CellsInBlock);
        if (m_mmMaskType == MINIMAP_MASK_TYPE_NONE || m_mmMaskOpenData is null || m_mmMaskData is not { } table
            || column >= m_mmMaskXNum || (uint)block >= table.Length || table[block] < GroupHead)
        {
            return 0;
        }
        int head = table[block] == GroupHead ? block : table[block];
        return IsOpen(head) ? m_mmMaskAnimInfoMap.GetValueOrDefault(head)?.m_alpha ?? 0 : 1;
    }

    public void proceedMiniMapMask(float frameTime)
    {
        if (m_mmMaskAnimInfoMap.Count == 0 || GuiManager.guiManagerInstance() is not { } tuning)
        {
            return;
        }
        foreach ((int block, MiniMapMaskAnimInfo animation) in m_mmMaskAnimInfoMap)
        {
            if (animation.isEnabled)
            {
                animation.Advance(frameTime, tuning);
            }
            else
            {
                m_mmMaskAnimInfoMap.Remove(block);
            }
        }
    }

    /// <returns>False when the bits do not reach that far.</returns>
    private static bool SetBit(byte[]? bits, int block)
    {
        if (bits is null || block / 8 >= bits.Length)
        {
            return false;
        }
        bits[block / 8] |= (byte)(0x80 >> block % 8);
        return true;
    }

    private bool IsOpen(int head) => m_mmMaskOpenData is { } bits && head / 8 < bits.Length && (bits[head / 8] & 0x80 >> head % 8) != 0;
}
