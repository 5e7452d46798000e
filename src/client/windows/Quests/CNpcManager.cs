/*
 * Holds the flag m_MainUIDraw, which starts out true, and the calls by which talks with
 * characters, their events and the map's traps reach this class. Each method passes straight to
 * NotBuilt.Yet, through its generic form where a result is due, and reads neither its arguments
 * nor the flag.
 */
namespace yxMobile;

/// <summary>Runs what happens when the player talks to somebody.</summary>
public sealed partial class CNpcManager : IMapTrapManagerObserver
{
    /// <summary>The main interface may show.</summary>
    public bool m_MainUIDraw = true;

    public void cleanup() => NotBuilt.Yet();

    public bool isOpenLayer() => NotBuilt.Yet<bool>();

    public bool isActiveEvent() => NotBuilt.Yet<bool>();

    public void backgroundProceed() => NotBuilt.Yet();

    public void drawFade(Graphics g) => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public void onMapTrapEventNotify(int id, int eventGroupId, int[]? param) => NotBuilt.Yet();

    public void offMapTrapEventNotify(int id, int eventGroupId, int[]? param) => NotBuilt.Yet();

    public int GetNpcCurrentEvent(int npcId) => NotBuilt.Yet<int>();

    public void NpcEventStart(int id, int target, string name, int EvId) => NotBuilt.Yet();

    public bool isLastEventEndTimer() => NotBuilt.Yet<bool>();

    public long getLastEventEndTimerDiff() => NotBuilt.Yet<long>();
}
