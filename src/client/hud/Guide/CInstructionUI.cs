namespace gameMainParts;

/// <summary>Signs and hints in the world.</summary>
public sealed partial class CInstructionUI : IMapTrapManagerObserver, IModeGameMainObserver
{
    public bool initialize() => NotBuilt.Yet<bool>();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();

    public void onMapTrapEventNotify(int id, int eventGroupId, int[]? param) => NotBuilt.Yet();

    public void offMapTrapEventNotify(int id, int eventGroupId, int[]? param) => NotBuilt.Yet();

    /// <summary>The sign of an exit, over the cell (nx, nz).</summary>
    public void addNextMapNameBB(int areaWarpId, string mapName, int nx, int nz, int areaY, bool isUseAreaY) => NotBuilt.Yet();
}
