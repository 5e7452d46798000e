namespace yxMobile;

/// <summary>Asks whether to leave the party.</summary>
public sealed partial class CPartyLeaveWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_PT_LEAVE, "CPartyLeaveWindow")
{
    public void cleanup() => NotBuilt.Yet();

    public void openConfirmDialog() => NotBuilt.Yet();
}
