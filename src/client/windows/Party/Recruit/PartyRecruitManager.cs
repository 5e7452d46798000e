namespace orvParty;

/// <summary>Keeps the parties that look for members.</summary>
public sealed partial class PartyRecruitManager
{
    public enum RecruitType
    {
        RECRUIT_TYPE_NONE, RECRUIT_TYPE_ZONE, RECRUIT_TYPE_QUEST, RECRUIT_TYPE_TOWER, RECRUIT_TYPE_MAX
    }

    public void cleanup() => NotBuilt.Yet();

    /// <summary>Another character plays.</summary>
    public void characterCleanup() => NotBuilt.Yet();

    /// <returns>0 while the player takes part in no recruitment.</returns>
    public int getIconState() => NotBuilt.Yet<int>();

    public bool isRecruitProcessing() => NotBuilt.Yet<bool>();

    public bool isRecruitProcessingTower() => NotBuilt.Yet<bool>();

    /// <summary>The own recruitment is for this quest.</summary>
    public bool isRecruitingQuest(int questId) => NotBuilt.Yet<bool>();

    public bool isRecruitLeader() => NotBuilt.Yet<bool>();

    public int getRecruitCount(RecruitType recruitType, int id) => NotBuilt.Yet<int>();

    public void recruitCountMapRequest(RecruitType type) => NotBuilt.Yet();

    /// <returns>False when the request did not go out.</returns>
    public bool recruitAutoJoinRequestForAutoQuest(int questId) => NotBuilt.Yet<bool>();

    /// <summary>A new recruitment, which the player then edits.</summary>
    public void setEditQuestRecruitInfo(int questId, string questName) => NotBuilt.Yet();

    public void proceed() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();
}
