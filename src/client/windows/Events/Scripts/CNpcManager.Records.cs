namespace yxMobile;

/// <summary>What scripts are made of.</summary>
public sealed partial class CNpcManager
{
    /// <summary>One person of the zone, and the event that a talk starts.</summary>
    public sealed record Npc_EventList(int npcId, int eventId, int npcType);

    /// <summary>The title that the server gives a person.</summary>
    public sealed record Npc_ShoulderList(int npcId, string name);

    /// <summary>A number, or a text with the number -1.</summary>
    public sealed record Npc_EventParam(int m_param = -1, string? m_stValue = null);

    /// <summary>The server wants this event to start as soon as it can.</summary>
    public sealed record ReservedEvent(int m_eventId = -1);

    /// <summary>One command. Others name it by its event id.</summary>
    public sealed class Npc_EventCmd
    {
        /// <summary>On the client's clock.</summary>
        public readonly long addTime = Now;

        public int cmdExe = -1, eventId = -1;
        public Npc_EventParam[]? cmdParam, cmdExParam;

        /// <summary>The choices of a select command.</summary>
        public string[]? cmdMenuString;

        public int Value(int index, int absent = 0) => cmdParam?.ElementAtOrDefault(index)?.m_param ?? absent;

        public int Extra(int index, int absent = 0) => cmdExParam?.ElementAtOrDefault(index)?.m_param ?? absent;

        public string Text(int index) => cmdParam?.ElementAtOrDefault(index)?.m_stValue ?? "";
    }

    /// <summary>The commands that came in one message.</summary>
    public sealed class NpcCmdPack
    {
        public readonly List<Npc_EventCmd> m_vecCmd = [];

        /// <summary>An index.</summary>
        public int m_firstCmd;

        /// <summary>0 for the result of a script.</summary>
        public int m_npcId;

        public bool m_deletableCache = true;

        /// <summary>Of its last use, on the client's clock.</summary>
        public long m_useTimer;

        /// <summary>The first pack of a series holds their number.</summary>
        public int m_serialCount;
    }
}
