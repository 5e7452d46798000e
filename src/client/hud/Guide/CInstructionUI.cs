namespace gameMainParts;

/// <summary>Places the boards that name the zone behind each exit, and hides them with the interface.</summary>
public sealed class CInstructionUI : IMapTrapManagerObserver, IModeGameMainObserver
{
    private const int MAP_CELL_SIZE = 200, BoardHeight = 150;
    private const int HidingFlags = IModeGameMainObserverDCF.DCF_CUTSCENE | IModeGameMainObserverDCF.DCF_CUTSCENE_FADE | IModeGameMainObserverDCF.DCF_EVENT;

    /// <summary>Null outside the world.</summary>
    private NextMapNameBBList? m_nextMapNameBBList;

    public bool initialize()
    {
        return true;
    }

    public void cleanup() => m_nextMapNameBBList ??= ZQUITools.FindComponent<NextMapNameBBList>("NextMapNameBBList");

    public void exit()
    {
        if (m_nextMapNameBBList.Live())
        {
            m_nextMapNameBBList.ClearList();
        }
        m_nextMapNameBBList = null;
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
        if (m_nextMapNameBBList.Live())
        {
            m_nextMapNameBBList.SetActiveAll((dcFlags & HidingFlags) == 0 && !Game.IsScreenShotMode);
        }
    }

    /// <summary>The board of an exit, over the middle of the cell (nx, nz).</summary>
    /// <param name="isUseAreaY">False looks for the ground from <paramref name="areaY"/>.</param>
    public void addNextMapNameBB(int areaWarpId, string mapName, int nx, int nz, int areaY, bool isUseAreaY)
    {
        if (!m_nextMapNameBBList.Live())
        {
            return;
        }
        float x = nx * MAP_CELL_SIZE + MAP_CELL_SIZE / 2, z = nz * MAP_CELL_SIZE + MAP_CELL_SIZE / 2;
        float y = !isUseAreaY && DrawObjectManager.testHitGroundWithoutGroundMesh(x, areaY, z, out float ground) ? ground : areaY;
        m_nextMapNameBBList.AddNextMapNameNameBB(areaWarpId, mapName, new(-x, y + BoardHeight, z));
    }

    public void proceed(float flameTime)
    {
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void onMapTrapEventNotify(int id, int eventGroupId, int[]? param)
    {
    }

    public void offMapTrapEventNotify(int id, int eventGroupId, int[]? param)
    {
    }
}
