namespace yxMobile;

/// <summary>The members of the party.</summary>
public sealed partial class CPartyMemberWindow2() : ExclusiveLayer(GameDataSet.CTRLMODE_PT_WINDOW, "PartyMemberWindow")
{
    public void cleanup() => NotBuilt.Yet();

    /// <summary>Call when the members or their values have changed.</summary>
    public void Update_PTList() => NotBuilt.Yet();
}
