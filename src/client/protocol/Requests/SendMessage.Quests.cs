/*
 * Sends what the player does with quests and in talks with NPCs. A method begins a request with
 * its message id, appends its arguments in a fixed order and sends it; nothing is checked or kept
 * here. An event of a talk is named either by a number or by a text, and each way has a message id
 * of its own.
 */
namespace yxMobile;

/// <summary>Quests, and talks with the people of the world.</summary>
public sealed partial class SendMessage
{
    /// <summary>
    /// Both parameters are written whatever the command is, so a command that needs fewer must
    /// still be given values for them.
    /// </summary>
    public void clientQuestCommandNotify(int questCommand, int param1, int param2) =>
        Begin(CL_QUEST_COMMAND_NOTIFY).Int32(questCommand).Int32(param1).Int32(param2).Send();

    /// <summary>
    /// The flag goes as an Int32 after the quest id, not as a single byte.
    /// </summary>
    public void clientQuestDetailRequst(int questId, bool finished) => Begin(CL_QUEST_DETAIL_REQUEST).Int32(questId).Int32(finished).Send();

    [Spare]
    public void clientQuestAllRequest() => Begin(CL_QUEST_ALL_REQUEST).Send();

    [Spare]
    public void clientQuestZoneNpcRequest() => Begin(CL_QUEST_ZONE_NPC_REQUEST).Send();

    public void clientTrackingQuestRequest(int questID) => Begin(CL_TRACKING_QUEST_REQUEST).Int32(questID).Send();

    public void clientQuestChapterRewardRequest(int chapterId) => Begin(CL_QUEST_CHAPTER_REWARD_REQUEST).Int32(chapterId).Send();

    public void clientAdventureNoteQuestRequest() => Begin(CL_ADVENTURE_NOTE_QUEST_INFO_REQUEST4).Send();

    [Spare]
    public void clientOpenAdventureNoteQuestDetailsRequest() => Begin(CL_OPEN_ADVENTURE_NOTE_QUEST_DETAILS_REQUEST).Send();

    // Talks

    public void clientSendNPCActionSelect(int characterId, int NpcId, int EventId) =>
        Begin(CL_NPC_ACTION_SELSTART).Int32(characterId).Int32(NpcId).Int32(EventId).Send();

    /// <summary>
    /// The event is a text here and is written with WideText, not with the Text used for names and
    /// passwords; the two calls should not be exchanged.
    /// </summary>
    [Spare]
    public void clientSendNPCActionSelect_EventIdStr(int characterId, int NpcId, string eventIdStr) =>
        Begin(CL_NPC_ACTION_SELSTART_EVENT_ID_STR).Int32(characterId).Int32(NpcId).WideText(eventIdStr).Send();

    /// <summary>
    /// Same fields as the selection by text; the message id alone tells the two apart.
    /// </summary>
    public void clientSendNPCActionReserved_EventIdStr(int characterId, int NpcId, string eventIdStr) =>
        Begin(CL_NPC_ACTION_RESERVED_EVENT_ID_STR).Int32(characterId).Int32(NpcId).WideText(eventIdStr).Send();

    /// <summary>Reports that the client has carried out a command of a talk.</summary>
    public void clentNpcActionCmdExe(int charId, int npcId, int ev_id) => Begin(CL_NPC_ACTION_EXE).Int32(charId).Int32(npcId).Int32(ev_id).Send();

    /// <summary>Notifies the server that the player talks to a person.</summary>
    public void clientSendNPCActionLogingNortify(int charId, int npcId) => Begin(CL_NPC_ACTION_LOGING_NORTIFY).Int32(charId).Int32(npcId).Send();

    public void clientScriptCommandNotify(int scriptCommand, int eventId, int param) =>
        Begin(CL_SCRIPT_COMMAND_NOTIFY).Int32(scriptCommand).Int32(eventId).Int32(param).Send();
}
