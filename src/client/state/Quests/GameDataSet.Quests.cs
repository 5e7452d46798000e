namespace yxMobile;

/// <summary>The character's quests and the one that is tracked.</summary>
public sealed partial class GameDataSet
{
    public enum QuestProgressInfoType
    {
        NONE, INFO, INFO_USER, INFO_MONSTER, INFO_ITEM, QUEST, TRACKING
    }

    /// <summary>Seconds, as for other warps.</summary>
    private const double LongestQuestWarp = 50;

    private readonly AnswerWait _questWarp = new();

    // Null until the server tells them.
    public QuestDataSet[]? m_QuestList { get; private set; }
    private QuestProgressInfo? m_questProgressInfo;
    public RoadMapData? m_roadMapData { get; private set; }
    public QuestPrizeResult? m_questPrizeResult { get; private set; }

    public string m_trackingQuestTitle { get; private set; } = "";

    public void setRoadMapData(RoadMapData map) => m_roadMapData = map;

    public void setQuestPrizeResult(QuestPrizeResult result) => m_questPrizeResult = result;

    public void setTrackingQuestTitle(string title) => m_trackingQuestTitle = title;

    public void setEnablePartyInviteTrackingQuest(bool enable) => m_enablePartyInviteTrackingQuest = enable;

    /// <summary>The whole list, or new states for quests in it.</summary>
    public int renewQuestListFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        int count = body.readInt16();
        bool isWholeList = body.readInt8() == 0;
        QuestDataSet[]? quests = body.ReadList(count, ReadQuest);
        if (quests is not null && isWholeList)
        {
            m_QuestList = quests;
            m_QuestWindow.updateQuestList();
            return 0;
        }
        foreach (QuestDataSet told in quests ?? [])
        {
            if (m_QuestList?.FirstOrDefault(quest => quest.m_quest_id == told.m_quest_id) is { } known)
            {
                (known.m_satisfy, known.m_questStateFlags) = (told.m_satisfy, told.m_questStateFlags);
            }
        }
        return 0;
    }

    public void renewQuestDetailFromByte(byte[] bytes, int length)
    {
        if (!m_adventureNoteWindow.renewActiveQuestDetailFromByte(bytes, length))
        {
            m_QuestWindow.renewQuestDetailFromByte(bytes, length);
        }
    }

    public void recvQuestCommandResultFromByte(BinaryAdapter body)
    {
        int result = body.readInt32();
        int command = body.leftSize() > 0 ? body.readInt32() : 0; // older servers answer only warps
        if (command is 0 or CQuestWindow.QUEST_COMMAND_WARP && result != 1 && m_controlMode == CTRLMODE_QUEST_WARP)
        {
            changeControlMode(CTRLMODE_NORMAL);
        }
        m_QuestWindow.recvQuestCommandResult(command, result);
    }

    /// <summary>Takes the player to where a quest is received or reported. The input is locked meanwhile.</summary>
    /// <param name="place">One of the WARP_TYPE constants of <see cref="CQuestWindow"/>.</param>
    public void RequestQuestWarp(int questId, int place)
    {
        if (m_controlMode == CTRLMODE_QUEST_WARP)
        {
            return;
        }
        changeControlMode(CTRLMODE_QUEST_WARP);
        Requests.clientQuestCommandNotify(CQuestWindow.QUEST_COMMAND_WARP, questId, place);
        _questWarp.Begin(late: () =>
        {
            changeControlMode(CTRLMODE_NORMAL);
            addSystemMessage(Texts.WARP_NO_ANSWER);
        }, LongestQuestWarp);
    }

    /// <param name="infoList">Null when there is nothing to tell.</param>
    public void setQuestProgressInfo(int questId, string[]? infoList, string infoMapName, int infoType) =>
        m_questProgressInfo = new(questId, infoList, infoMapName, (QuestProgressInfoType)infoType);

    /// <summary>The progress line is about a quest.</summary>
    public bool showQuestProgressInfoCursor() => m_questProgressInfo?.m_type is QuestProgressInfoType.QUEST or QuestProgressInfoType.TRACKING;

    [Spare]
    public int getRecommendStroyQuestId() => showQuestProgressInfoCursor() ? m_questProgressInfo!.m_questId : 0;

    private static QuestDataSet ReadQuest(BinaryAdapter body) => new()
    {
        m_quest_id = body.readInt32(),
        m_name = body.readString8S(),
        m_satisfy = body.readInt8() != 0,
        m_questStateFlags = body.readInt32(),
    };

    /// <summary>The line that tells what to do next.</summary>
    public sealed record QuestProgressInfo(int m_questId, string[]? m_infoList, string m_mapName, QuestProgressInfoType m_type);

    /// <summary>What a finished chapter gave: prizes with their number.</summary>
    public sealed record QuestPrizeResult(int m_result, int m_chapterId, string m_msg)
    {
        public readonly Dictionary<string, int> m_prizeList = [];
    }
}
