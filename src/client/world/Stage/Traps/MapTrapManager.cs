using static Wire.ProtocolIds;

namespace gameMainParts;

/// <summary>The traps of the zone: rectangles of cells that tell their observers when the own character walks in or out.</summary>
public sealed class MapTrapManager : IRecvMessageObserver
{
    /// <summary>Starts an event. Its parameters are the ids of the event and of the person.</summary>
    public const int MAPTRAP_NPC = 0;

    /// <summary>Shows where a gate leads. Its parameter is the gate's index in the zone's list of warps.</summary>
    public const int MAPTRAP_NEXTMAP_NAME = 1;

    private const int MostOwnParameters = 8;

    private readonly List<IMapTrapManagerObserver> m_observe = [];
    private List<DataSet> m_dataSet = [];

    public void registerRecvMessage(RecvMessage rm) =>
        rm.addRecvProcMap(SV_MAPTRAP_DATA_NOTIFY, this, GameDataSet.GAMEMODE.MAIN, nameof(MapTrapManager));

    public void addObserver(IMapTrapManagerObserver? observe)
    {
        if (observe is not null && !m_observe.Contains(observe))
        {
            m_observe.Add(observe);
        }
    }

    /// <summary>Forgets the traps; the observers stay.</summary>
    public void cleanup() => m_dataSet = [];

    /// <returns>The trap's index, or -1.</returns>
    public int findData(int id) => m_dataSet.FindIndex(trap => trap.id == id);

    public void recvMessage(int protocolType, BinaryAdapter binAdp) => recvMessage(protocolType, binAdp.getBuff(), binAdp.leftSize());

    public void recvMessage(int protocolType, byte[] data, int dataLength)
    {
        if (protocolType != SV_MAPTRAP_DATA_NOTIFY)
        {
            return;
        }
        BinaryAdapter body = new(data, 0, dataLength);
        DataSet trap = new() { id = body.readInt32() };
        if (findData(trap.id) >= 0)
        {
            return;
        }
        trap.sx = body.readInt32();
        trap.sz = body.readInt32();
        trap.ex = body.readInt32();
        trap.ez = body.readInt32();
        trap.eventGroupId = body.readInt32();
        int count = body.readInt32();
        if (count > body.leftSize() / sizeof(int))
        {
            Log.Warning($"Trap {trap.id} is left out: its message is too short for {count} parameters.");
            return;
        }
        trap.param = count < 1 ? null : new int[count];
        for (int i = 0; i < count; i++)
        {
            trap.param![i] = body.readInt32();
        }
        m_dataSet.Add(trap);
    }

    public bool recvMessage(string resourceId, IDownloadResource dlRes) => true;

    /// <summary>A trap of the client's own. Nothing is added for an id that is known, or with more than 8 parameters.</summary>
    public void addMapTrap(int id, int eventGroupId, int sx, int sz, int ex, int ez, int[] param, int paramSize)
    {
        if (findData(id) >= 0 || paramSize > MostOwnParameters)
        {
            return;
        }
        DataSet trap = new() { id = id, eventGroupId = eventGroupId, sx = sx, sz = sz, ex = ex, ez = ez };
        param.AsSpan(0, paramSize).CopyTo(trap.param);
        m_dataSet.Add(trap);
    }

    /// <summary>After each move of the own character, with its cell counted from 1.</summary>
    public void checkMapTrap(int tileX, int tileZ)
    {
        // By index: an observer may add a trap or leave the zone.
        for (int i = 0; i < m_dataSet.Count; i++)
        {
            DataSet trap = m_dataSet[i];
            bool inside = tileX >= trap.sx && tileX <= trap.ex && tileZ >= trap.sz && tileZ <= trap.ez;
            if (inside == trap.toggle)
            {
                continue;
            }
            trap.toggle = inside;
            foreach (IMapTrapManagerObserver observer in m_observe)
            {
                if (inside)
                {
                    observer.onMapTrapEventNotify(trap.id, trap.eventGroupId, trap.param);
                }
                else
                {
                    observer.offMapTrapEventNotify(trap.id, trap.eventGroupId, trap.param);
                }
            }
        }
    }

    /// <summary>One trap.</summary>
    public sealed class DataSet
    {
        public int id;

        /// <summary>The own character is inside.</summary>
        public bool toggle;

        /// <summary>The first and the last cell, both inside.</summary>
        public int sx, sz, ex, ez;

        /// <summary>One of the MAPTRAP_ kinds.</summary>
        public int eventGroupId;

        public int[]? param = new int[MostOwnParameters];
    }
}
