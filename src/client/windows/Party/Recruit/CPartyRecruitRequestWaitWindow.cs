namespace yxMobile;

/// <summary>The player waits to be let into a party.</summary>
public sealed partial class CPartyRecruitRequestWaitWindow()
    : ExclusiveLayer(GameDataSet.CTRLMODE_PARTY_RECRUIT_REQUEST_WAIT_WINDOW, "PartyRecruitRequestWaitWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
