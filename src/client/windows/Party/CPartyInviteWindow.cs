namespace yxMobile;

/// <summary>An invitation to a party.</summary>
public sealed partial class CPartyInviteWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_PARTY_INVITE_WINDOW, "PartyInviteWindow")
{
    public void cleanup() => NotBuilt.Yet();

    public string getPartyInviteMsg(int index) => NotBuilt.Yet<string>();
}
