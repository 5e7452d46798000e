namespace yxMobile;

/// <summary>The members of the party.</summary>
public sealed partial class CPartyMemberWindow2() : ExclusiveLayer(GameDataSet.CTRLMODE_PT_WINDOW, "PartyMemberWindow")
{
    public void cleanup() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();
}
