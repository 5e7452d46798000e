namespace yxMobile;

/// <summary>Room for characters.</summary>
public sealed partial class GameDataSet
{
    private const int LastSlot = 5;

    /// <summary>What one more character costs, by slot. Null until the server told.</summary>
    private Dictionary<int, long>? m_characterSlotCost;

    /// <summary>Of the account, as last known; it never shrinks.</summary>
    public static int CHARACTER_SLOTMAX = 1;

    private int m_myCharSlotMax;

    /// <summary>-1 for a free slot. Null without slots.</summary>
    public int[]? m_myCharIdList;
    private int m_myCharacterNum;
    private int m_myMaxCharacterLevel = -1;

    public int getMyCharacterSlotMax() => m_myCharSlotMax;

    public void setMyCharacterSlotMax(int slotMax)
    {
        m_myCharSlotMax = slotMax;
        m_myCharIdList = slotMax < 1 ? null : [.. Enumerable.Repeat(-1, slotMax)];
    }

    public int getMyCharacterNum() => m_myCharacterNum;

    public void setMyCharacterNum(int number) => m_myCharacterNum = number;

    public bool enableCharacterAddSlot() => m_characterSlotCost is { Count: > 0 };

    /// <returns>-1 when the slot cannot be bought.</returns>
    public long getCharacterSlotCost(int slotNo) =>
        slotNo is >= 1 and <= LastSlot && m_characterSlotCost?.TryGetValue(slotNo, out long cost) == true ? cost : -1;

    public void recvCharacterSlotCost(BinaryAdapter payload) => ReadSlotCosts(payload, false);

    /// <summary>Each entry tells its size, so that it can grow.</summary>
    public void recvCharacterSlotCost3(BinaryAdapter payload) => ReadSlotCosts(payload, true);

    private void ReadSlotCosts(BinaryAdapter payload, bool chunked)
    {
        m_characterSlotCost ??= [];
        m_characterSlotCost.Clear();
        for (int left = payload.readInt32(); left > 0 && payload.leftSize() > 0; left--)
        {
            BinaryAdapter.ChunkBlock? block = chunked ? payload.chunkBlockStart() : null;
            int slot = payload.readInt32();
            m_characterSlotCost[slot] = payload.readInt64();
            block?.end("recvCharacterSlotCost3");
        }
    }

    public int getMyMaxCharacterLevel() => m_myMaxCharacterLevel;

    public void setMyMaxCharacterLevel(int level) => m_myMaxCharacterLevel = level;

    public void updateMyMaxCharacterLevel(int level) => m_myMaxCharacterLevel = Math.Max(m_myMaxCharacterLevel, level);
}
