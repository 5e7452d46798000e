namespace yxMobile;

/// <summary>One party that looks for members.</summary>
public sealed partial class CPartyRecruitInfoWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_PARTY_RECRUIT_INFO_WINDOW, "PartyRecruitInfoWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
