/*
 * Receives the event messages of the server and turns them into the state that the rest of the
 * manager works on. registerRecvMessage subscribes to the message ids, and recvMessage hands the
 * body to one Take method by its id. An event list replaces the cached people and titles, which
 * the Get methods look up. An action result becomes a command pack that is cached and, unless its
 * flags forbid it, begun. A script result ends the event mode or queues further commands. The Take
 * methods read the body front to back, so the order of their reads is the layout of the message.
 */
using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>What the server says about events: who has one, their commands, the results of scripts.</summary>
public sealed partial class CNpcManager : IRecvMessageObserver
{
    public const int CL_SCRIPT_COMMAND_ID_EXEC = 0, CL_SCRIPT_COMMAND_ID_EXEC_SILENT = 1;
    public const int SV_SCRIPT_COMMAND_ID_ERROR = -1, SV_SCRIPT_COMMAND_ID_EXEC_COMPLETE = 0, SV_SCRIPT_COMMAND_ID_EXEC_RESULT = 1;
    public const int SVESC_ERROR_PARAM_INVALID = 0, SVESC_ERROR_EXEC_ERROR = 1;
    /// <summary>
    /// These are bits and can be combined: 3 means a pack that is cached but not begun, and that is
    /// not deletable.
    /// </summary>
    public const int SV_NPC_ACTION_RESULT_FLAG_NONE = 0, SV_NPC_ACTION_RESULT_FLAG_NO_EXEC = 1, SV_NPC_ACTION_RESULT_FLAG_STATIONED = 2;
    public const int SV_NPC_ACTION_RESULT_FLAG_EXEC_ERROR = 4;

    private readonly Dictionary<int, Npc_ShoulderList> _shoulderNames = [];
    private Npc_EventList[] _mapEvents = [];

    public void registerRecvMessage(RecvMessage rm)
    {
        foreach (int id in (int[])
            [SV_NPC_EVENTLIST_NOTIFY, SV_NPC_ACTION_RESULT, SV_NPC_ACTION_EXERESULT, SV_SCRIPT_COMMAND_NOTIFY, SV_NPC_EVENT_ADD_RESERVED_NOTIFY])
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.MAIN, nameof(CNpcManager));
        }
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp) => recvMessage(protocolType, binAdp.getBuff(), binAdp.leftSize());

    public void recvMessage(int protocolType, byte[] data, int dataLength)
    {
        BinaryAdapter body = new(data, 0, dataLength);
        switch (protocolType)
        {
            // The condition itself reads the character id, so the body stands behind it when the
            // Take method starts. For another character no case matches, and the message is
            // dropped.
            case SV_NPC_EVENTLIST_NOTIFY when body.readInt32() == Game.m_myCharacterId:
                TakeEventList(body);
                break;
            case SV_NPC_ACTION_RESULT when body.readInt32() == Game.m_myCharacterId:
                TakeActionResult(body);
                break;
            case SV_SCRIPT_COMMAND_NOTIFY:
                TakeScriptResult(body);
                break;
            case SV_NPC_EVENT_ADD_RESERVED_NOTIFY:
                // This message has no character id in front; its first number is already the
                // event.
                _reservedEvents.Enqueue(new(body.readInt32()));
                break;
        }
    }

    public bool recvMessage(string resourceId, IDownloadResource dlRes) => true;

    /// <returns>-1 for somebody who is not in the zone's list.</returns>
    public int GetNpcCurrentEvent(int npcId) => EntryOf(npcId)?.eventId ?? NoEvent;

    [Spare]
    public int GetNpcType(int npcId) => EntryOf(npcId)?.npcType ?? -1;

    /// <summary>
    /// Null also for a person whose title came empty, since such titles are not stored.
    /// </summary>
    [Spare]
    public string? GetNpcShoulderName(int npcId) => npcId > 0 ? _shoulderNames.GetValueOrDefault(npcId)?.name : null;

    /// <summary>
    /// The first person with the event wins; 0 means that nobody has it.
    /// </summary>
    [Spare]
    public int GetNpcIDfromCurrentEventIdCache(int eventId) => Array.Find(_mapEvents, entry => entry.eventId == eventId)?.npcId ?? 0;

    /// <summary>
    /// An id of 0 or below finds nobody, even if the list holds such an entry.
    /// </summary>
    private Npc_EventList? EntryOf(int npcId)
    {
        foreach (Npc_EventList entry in _mapEvents)
        {
            if (npcId > 0 && entry.npcId == npcId)
            {
                return entry;
            }
        }
        return null;
    }

    private void TakeEventList(BinaryAdapter body)
    {
        // A list that cannot be read leaves the old people and titles as they were.
        if (body.ReadList(body.readInt32(), ReadPerson) is not { } people)
        {
            return;
        }
        _mapEvents = [.. people.Select(static person => person.Entry)];
        // Titles that the new list lacks must not outlive the old one.
        _shoulderNames.Clear();
        foreach ((Npc_EventList entry, string title) in people.Where(static person => person.Title.Length > 0))
        {
            // Assigned by index, so a person listed twice keeps the last title instead of causing
            // an exception. EntryOf returns the first entry.
            _shoulderNames[entry.npcId] = new(entry.npcId, title);
        }

        // Arguments are evaluated from left to right, so their order here is the order in the
        // message: person, event, type, title.
        static (Npc_EventList Entry, string Title) ReadPerson(BinaryAdapter from) =>
            (new(npcId: from.readInt32(), eventId: from.readInt32(), npcType: from.readInt32()), from.readStringS());
    }

    private void TakeActionResult(BinaryAdapter body)
    {
        // One token swallows one answer, before anything more is read from it.
        if (_cancelTokens > 0)
        {
            _cancelTokens--; // a window that is open belongs to something else
            return;
        }
        int npcId = body.readInt32();
        int flags = body.readInt8();
        // This bit outweighs the others: flags of 5 end the event mode although bit 1 is set too.
        if ((flags & SV_NPC_ACTION_RESULT_FLAG_EXEC_ERROR) != 0)
        {
            EndEventMode();
            return;
        }
        bool runs = (flags & SV_NPC_ACTION_RESULT_FLAG_NO_EXEC) == 0;
        var pack = new NpcCmdPack { m_npcId = npcId, m_serialCount = 1, m_deletableCache = (flags & SV_NPC_ACTION_RESULT_FLAG_STATIONED) == 0, m_useTimer = Now };
        // The number of commands is read here and the commands follow it. A pack that breaks off
        // halfway is dropped whole, though the parser leaves the good commands in it.
        if (!NpcEventCmdParser(body.readInt32(), pack, body) || pack.m_vecCmd.Count == 0)
        {
            if (runs && _server.IsOn)
            {
                EndEventMode(); // this was the answer; no other will come
            }
            return;
        }
        int start = body.readInt32();
        // The message names the first command by its event id, the pack by its index. With events
        // 10, 20 and 30, a start of 20 gives 1; 0 or an unknown id gives 0.
        pack.m_firstCmd = start > 0 ? Math.Max(pack.m_vecCmd.FindIndex(command => command.eventId == start), 0) : 0;
        // A pack that is cached already takes the place of the new one, so that Begin gets the
        // cached object.
        if (findSameCache(pack) is { } known)
        {
            pack = known;
        }
        else
        {
            AddCacheBase(pack);
        }
        if (runs)
        {
            _server.End(); // it may begin later: a warp that is awaited comes first
            Begin(pack);
        }
    }

    private void TakeScriptResult(BinaryAdapter body)
    {
        int result = body.readInt32();
        if (result == SV_SCRIPT_COMMAND_ID_ERROR)
        {
            m_endCurrentPE = PreExecute.None; // or the end would wait for this very result
            EndEventMode();
            return;
        }
        if (result is not (SV_SCRIPT_COMMAND_ID_EXEC_COMPLETE or SV_SCRIPT_COMMAND_ID_EXEC_RESULT))
        {
            return;
        }
        // The flag and the count are taken before anything is cancelled, in the order of the
        // message; the commands come after them.
        bool cancelAll = body.readInt8() != 0, completes = result == SV_SCRIPT_COMMAND_ID_EXEC_COMPLETE;
        int count = body.readInt32();
        if (cancelAll)
        {
            CancelAllEvent();
        }
        // Taken after the cancelling and before the state moves to Complete, because the last step
        // must still know whether the end was waiting for this result.
        bool awaited = m_endCurrentPE == PreExecute.Awaited;
        if (completes && awaited)
        {
            m_endCurrentPE = PreExecute.Complete;
        }
        var scratch = new NpcCmdPack();
        // The commands are queued only if all of them could be read. They are split into packs of
        // one command, and the first tells how many belong together: three commands give the
        // serial counts 3, 0 and 0.
        if (count > 0 && NpcEventCmdParser(count, scratch, body))
        {
            (completes ? _nextEvents : _delayedScripts).AddRange(
                scratch.m_vecCmd.Select((command, i) => new NpcCmdPack { m_vecCmd = { command }, m_serialCount = i == 0 ? count : 0 }));
        }
        // An end that was awaited is not repeated here; it finds its state set to Complete.
        if (completes && !awaited)
        {
            EndEventMode();
        }
    }
}
