/*
 * Keeps the exits of the zone and finds the one that the character stands in. Both receive methods
 * give TakeExits a reader for their form of an entry; it parses the whole list, clears the old
 * exits, stores the new ones and then puts up arrows, sign traps and name boards. Exits are
 * addressed by their index in this list, in checkAreaWarpPoint as in startAreaWarp, so the
 * remembered index is reset whenever the list is replaced.
 */
namespace yxMobile;

/// <summary>The exits of the zone, as the server lists them.</summary>
public sealed partial class GameDataSet
{
    /// <summary>World units along a cell of the zone.</summary>
    public const int CellSize = 200;

    /// <summary>Of the traps that show the sign of an exit.</summary>
    private const int ExitSignEventGroup = 1;

    /// <summary>Null without any.</summary>
    private AreaWarpData[]? m_areaWarpDataList;

    /// <summary>The exit that the character stood in at the last test; -1 for none.</summary>
    public int m_lastCheckAreaWarpIndex { get; private set; } = -1;

    /// <summary>The older form of the list.</summary>
    public void recvAreaWarpData(byte[] bytes, int length) => TakeExits(new(bytes, 0, length), ReadOldExit);

    public void recvAreaWarpData2(BinaryAdapter body) => TakeExits(body, ReadExit);

    public void cleanUpAreaWarpData()
    {
        m_areaWarpDataList = null;
        m_lastCheckAreaWarpIndex = -1;
        // Sets the requested warp to 0 and restarts the wait clock, but leaves the control mode
        // alone.
        endAreaWarp();
    }

    /// <returns>The index of the first exit at this place in the world; -1 for none.</returns>
    public int checkAreaWarpPoint(int x, int z, int y)
    {
        for (int i = 0; i < getAreaWarpDataNum(); i++)
        {
            // Only x and z become cells; y stays in world units for the height test. With x = 1050
            // the cell is 5, so an exit with m_ex = 5 still matches up to x = 1199. Where exits
            // overlap, the lower index wins.
            if (m_areaWarpDataList![i].checkAreaWarpPoint(x / CellSize, z / CellSize, y))
            {
                return i;
            }
        }
        return -1;
    }

    public int getAreaWarpDataNum() => m_areaWarpDataList?.Length ?? 0;

    /// <summary>
    /// Null for an index outside the list, so the -1 of checkAreaWarpPoint can be passed in
    /// directly.
    /// </summary>
    public AreaWarpData? getAreaWarpData(int idx) => m_areaWarpDataList?.ElementAtOrDefault(idx);

    [Spare]
    public int getAreaWarpId(int idx) => getAreaWarpData(idx)?.m_areaWarpId ?? -1;

    [Spare]
    public string getAreaWarpName(int idx) => getAreaWarpData(idx)?.m_name ?? "";

    [Spare]
    public int getAreaWarpDataIndex(int areaWarpId) => Array.FindIndex(m_areaWarpDataList ?? [], exit => exit.m_areaWarpId == areaWarpId);

    public bool isDispAreaWarpSelectList(int idx) => getAreaWarpData(idx)?.m_dispType == AreaWarpData.DispType.List;

    /// <summary>The character has not left this exit since it last stood in it.</summary>
    public bool isAreaWarpDisable(int index) => index == m_lastCheckAreaWarpIndex;

    public void setLastCheckAreaWarpIndex(int index) => m_lastCheckAreaWarpIndex = index;

    private void TakeExits(BinaryAdapter body, Func<BinaryAdapter, SignedExit> read)
    {
        body.skipInt32();
        if (body.ReadList(body.readInt32(), read) is not { } exits)
        {
            return;
        }
        // Comes after the parse, so an unreadable message keeps the old exits, and before the
        // assignment, because it empties the list.
        cleanUpAreaWarpData();
        m_areaWarpDataList = exits.Length > 0 ? [.. exits.Select(static e => e.Exit)] : null;
        for (int i = 0; i < exits.Length; i++)
        {
            // The index must match the stored list, as the sign's trap carries it.
            MarkExit(exits[i], i);
        }
    }

    private static void MarkExit(SignedExit signed, int index)
    {
        (AreaWarpData exit, int x, int z) = signed;
        if (exit.m_existsExitArrow)
        {
            StageMap.addExitArrow(exit.m_areaWarpId, exit.m_exitArrowType, exit.m_exitArrowPos, exit.m_exitArrowRotate);
        }
        if (x > 0 && z > 0)
        {
            // The trap reaches beyond the sign's cell: a sign at 10, 20 gives the corners 8, 18
            // and 13, 23.
            Traps.addMapTrap(exit.m_areaWarpId, ExitSignEventGroup, x - 2, z - 2, x + 3, z + 3, [index], 1);
            ExitBoards.addNextMapNameBB(exit.m_areaWarpId, exit.m_name, x, z, exit.m_areaY, exit.m_isUseAreaY);
        }
    }

    /// <summary>
    /// The initializer runs before ReadExitPlace, so id and name are read ahead of the rectangle.
    /// Other fields keep their defaults: walking in triggers the exit, and height is ignored.
    /// </summary>
    private static SignedExit ReadOldExit(BinaryAdapter body) => ReadExitPlace(body, new()
    {
        m_areaWarpId = body.readInt32(),
        m_name = body.readStringS(),
    });

    private static SignedExit ReadExit(BinaryAdapter body)
    {
        const float arrowUnit = 1000;
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        // The fields are read in the order written here, so moving one would misread the rest.
        // m_selectOnly is inverted: 0 in the message means that walking in does nothing.
        var exit = new AreaWarpData
        {
            m_dispType = (AreaWarpData.DispType)body.readInt8(),
            m_selectOnly = body.readInt8() == 0,
            m_areaWarpId = body.readInt32(),
            m_name = body.readSz2(),
            m_toZoneName = body.readSz2(),
        };
        SignedExit signed = ReadExitPlace(body, exit);
        exit.m_list = body.ReadList(body.readInt8(), ReadDestination) ?? [];
        // This group and the next are optional, and each is read only if the chunk has bytes left.
        // Without them the exit has no height test and no arrow.
        if (chunk.leftDataSize > 0)
        {
            exit.m_areaY = body.readInt32();
            exit.m_isJump = body.readInt8() == 1;
            exit.m_isUseAreaY = body.readInt8() == 1;
        }
        if (chunk.leftDataSize > 0)
        {
            exit.m_existsExitArrow = body.readInt8() == 1;
            exit.m_exitArrowType = body.readInt32();
            // Positions arrive as whole thousandths: 1500 becomes 1.5. The float divisor keeps the
            // fraction.
            exit.m_exitArrowPos.setX(body.readInt32() / arrowUnit);
            exit.m_exitArrowPos.setY(body.readInt32() / arrowUnit);
            exit.m_exitArrowPos.setZ(body.readInt32() / arrowUnit);
            exit.m_exitArrowRotate = body.readInt32();
        }
        chunk.end();
        return signed;
    }

    /// <summary>
    /// The part that both forms share. It fills the exit it is given and returns that same object
    /// with its sign's cell.
    /// </summary>
    private static SignedExit ReadExitPlace(BinaryAdapter body, AreaWarpData exit)
    {
        exit.m_sx = body.readInt32();
        exit.m_sz = body.readInt32();
        exit.m_ex = body.readInt32();
        exit.m_ez = body.readInt32();
        body.readInt8(); // not used
        return new(exit, SignX: body.readInt32(), SignZ: body.readInt32());
    }

    private static AreaWarpData.ListData ReadDestination(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        var destination = new AreaWarpData.ListData(
            m_areaWarpId: body.readInt32(),
            m_name: body.readSz2(),
            m_toZoneName: body.readSz2());
        chunk.end();
        return destination;
    }

    /// <summary>An exit with the cell of its sign; 0 or less for no sign.</summary>
    private readonly record struct SignedExit(AreaWarpData Exit, int SignX, int SignZ);
}
