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

    public void proceed() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();
}
