namespace yxMobile;

/// <summary>Asks whether a member has to leave the party.</summary>
public sealed partial class CPartyMemberRemove() : ExclusiveLayer(GameDataSet.CTRLMODE_PT_REMOVE, "PartyMemberRemove")
{
    public void cleanup() => NotBuilt.Yet();
}
