/*
 * Keeps the world map's places, areas and warp costs, and sends the player's choice of a warp. The
 * method recvWorldMapData drops the old lists and fills them again from one message, whose fields
 * must be read in exactly the order they are written. Taps then change m_worldMapAreaSelect or
 * send the request, with the cost looked up by level. ForgetWorldMap also runs when the stage is
 * left, and trackingWorldMapProceed moves the marker once a frame.
 */
namespace gameMainParts;

/// <summary>The places of the world map as the server lists them, and the warp to one of them.</summary>
public sealed partial class StageAdapter
{
    private const long UnknownCost = -1;
    private const int NoPlace = -1, FirstWorldArea = 1;

    /// <summary>Tells the server that a warp was chosen on the map.</summary>
    private const int WarpFromMap = 1;

    /// <summary>The last data of the server held a place.</summary>
    public bool m_worldMapFlag;

    /// <summary>
    /// Holds the chosen place's id, or NoPlace.
    /// </summary>
    public int m_worldMapAreaSelect = NoPlace;
    public MiniMapWarpControl? m_minimapWarpControl;

    /// <summary>Turn and height of the marker over the tracked place.</summary>
    public float m_trackingWorldMapRotY, m_trackingWorldMapMoveY;

    private readonly List<WorldMapAreaData> m_worldMapAreaDataList = [];
    private readonly List<CWorldMapAreaInfo> m_worldMapAreaList = [];

    /// <summary>What a warp costs, by the character's level.</summary>
    private readonly Dictionary<int, long> m_worldMapCostList = [];

    private WorldMapAreaData? m_worldMapPlayerInfo;
    /// <summary>
    /// The first dip goes to -15; later ones stop at -10.
    /// </summary>
    private float m_trackingWorldMapMoveAimY = -15;

    public IReadOnlyList<WorldMapAreaData> WorldMapAreaDataList => m_worldMapAreaDataList;

    public IReadOnlyList<CWorldMapAreaInfo> WorldMapAreaList => m_worldMapAreaList;

    /// <summary>-1 while it is unknown.</summary>
    public long WarpCost => getWorldMapCost();

    /// <summary>Where the player stands; null before the server has told.</summary>
    public WorldMapAreaData? WolrdMapPlayerInfo => m_worldMapPlayerInfo;

    /// <summary>
    /// A view that is closing or whose node is gone does not count as open.
    /// </summary>
    public bool isWorldMapOpened() => Game.m_worldMapWindow.m_worldMapControl is { m_isClose: false } view && view.Live();

    /// <summary>
    /// The higher of the two levels sets the price: level 40 with a highest level of 55 pays the
    /// entry for 55. A level that is not in the list gives -1.
    /// </summary>
    public long getWorldMapCost() => Game.m_myStatus is { } status
        ? m_worldMapCostList.GetValueOrDefault(Math.Max(status.GetLevel(), status.GetMaxLevel()), UnknownCost)
        : UnknownCost;

    public void recvWorldMapData(byte[]? bytes, int bytesLength)
    {
        // Runs before the check for empty data, so an empty message leaves no places, costs or
        // player position behind.
        ForgetWorldMap();
        m_worldMapFlag = false;
        if (bytes is null || bytesLength <= 0)
        {
            return;
        }
        BinaryAdapter body = new(bytes, 0, bytesLength);
        body.skipInt32();
        int here = body.readInt16();
        // The loop also ends when the data runs out, so a count that is too high does not add
        // places past the end. The two lists below are bounded the same way.
        for (int left = body.readInt16(); left > 0 && body.leftSize() > 0; left--)
        {
            m_worldMapAreaDataList.Add(ReadPlace(body, here));
        }
        for (int left = body.readInt16(); left > 0 && body.leftSize() > 0; left--)
        {
            m_worldMapAreaList.Add(new(id: body.readInt8(), name: body.readStringS()));
        }
        for (int left = body.readInt16(); left > 0 && body.leftSize() > 0; left--)
        {
            int level = body.readInt8();
            // A level that comes twice keeps its last cost.
            m_worldMapCostList[level] = body.readInt64();
        }
        m_worldMapFlag = m_worldMapAreaDataList.Count > 0;
        // If no place carries the player's index, the first area is assumed. If several do, the
        // last one wins.
        int area = m_worldMapAreaDataList.FindLast(static place => place.m_samePlace)?.m_worldAreaId ?? FirstWorldArea;
        // Just the area and the index carry meaning here; the name, position and flags are
        // fillers.
        m_worldMapPlayerInfo = new(area, here, here, "", 0, 0, 0, enable: false, opened: false, hasTransStone: false, samePlace: false);
    }

    /// <summary>
    /// A second tap on the same place clears the choice.
    /// </summary>
    [Spare]
    public void TapPlaceItemInWorldMap(int id) => m_worldMapAreaSelect = id == m_worldMapAreaSelect ? NoPlace : id;

    public void TapWindowFrameInworldMap() => m_worldMapAreaSelect = NoPlace;

    public void TapWarpButtonInWorldMap(WorldMapAreaData areaData)
    {
        m_worldMapAreaSelect = NoPlace;
        Vector3 at = Game.m_myPos.m_value;
        // The casts cut the fraction towards zero, so 12.9 is sent as 12 and -12.9 as -12. The
        // cost goes along as -1 when it is unknown.
        Requests.clientAreaWarpRequest(areaData.m_id, (int)at.X, (int)at.Y, (int)at.Z, WarpFromMap, WarpCost, isEventWarp: false);
        // The character is halted and the camera's settings are saved after the request has gone
        // out.
        Attacks.stopAutoRun();
        Walker.resetControl(true);
        Walker.saveCameraConfig();
        Game.setAreaWarpInfo(areaData.m_id, areaData.m_name, "", false);
    }

    /// <summary>Closes the large map.</summary>
    public void TapCloseButtonInWorldMap()
    {
        GameMenu.characterController_touchEventclear();
        CloseWarpPanel();
        SetMiniMapType(MiniMapType.MiniMap);
    }

    /// <summary>
    /// Each read moves the position on, so the order is the format. The skipped string must stay,
    /// or the three flags after it would be read from the wrong bytes.
    /// </summary>
    private static WorldMapAreaData ReadPlace(BinaryAdapter body, int here)
    {
        int index = body.readInt16();
        int x = body.readInt32();
        int y = body.readInt32();
        int z = body.readInt32();
        int area = body.readInt8();
        int warpId = body.readInt32();
        string name = body.readString8S();
        body.skipString16();
        bool hasStone = body.readUByte() == 1;
        bool enabled = body.readUByte() == 1;
        bool opened = body.readUByte() == 1;
        return new(area, index, warpId, name, x, y, z, enabled, opened, hasStone, samePlace: index == here);
    }

    /// <summary>
    /// Leaves m_worldMapFlag and the selection alone; callers reset the flag themselves where they
    /// need to.
    /// </summary>
    private void ForgetWorldMap()
    {
        m_worldMapCostList.Clear();
        m_worldMapAreaDataList.Clear();
        m_worldMapAreaList.Clear();
        m_worldMapPlayerInfo = null;
    }

    private void CloseWarpPanel()
    {
        Scene.Destroy(m_minimapWarpControl?.Node);
        m_minimapWarpControl = null;
    }

    /// <summary>The marker spins, dips once and then bobs.</summary>
    private void trackingWorldMapProceed(float dt)
    {
        const float LongestFrame = 0.1f, RisePerSecond = 45, FallPerSecond = 30, Low = -10, DegreesPerSecond = 1080;

        // A long frame counts as 0.1 seconds at most, so the marker rises by no more than 4.5 and
        // turns by no more than 108 degrees at once.
        dt = Math.Min(dt, LongestFrame);
        float aim = m_trackingWorldMapMoveAimY;
        bool rising = aim > m_trackingWorldMapMoveY;
        m_trackingWorldMapMoveY += (rising ? RisePerSecond : -FallPerSecond) * dt;
        // Passing the aim snaps to it and turns round. From 0 the marker falls to -15 in half a
        // second, rises to 0 in a third of a second, then swings between -10 and 0.
        if (rising ? m_trackingWorldMapMoveY >= aim : m_trackingWorldMapMoveY <= aim)
        {
            m_trackingWorldMapMoveY = aim;
            m_trackingWorldMapMoveAimY = rising ? Low : 0;
        }
        m_trackingWorldMapRotY = (m_trackingWorldMapRotY + DegreesPerSecond * dt) % 360;
    }
}
