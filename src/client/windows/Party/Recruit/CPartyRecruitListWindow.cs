namespace yxMobile;

/// <summary>Parties that look for members.</summary>
public sealed partial class CPartyRecruitListWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_PARTY_RECRUIT_LIST_WINDOW, "PartyRecruitListWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
