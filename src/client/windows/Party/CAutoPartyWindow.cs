namespace yxMobile;

/// <summary>Asks whether the game may look for a party.</summary>
public sealed partial class CAutoPartyWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_AUTO_PARTY_CONFIRM_WINDOW, "AutoPartyWindow")
{
    public void initialize() => NotBuilt.Yet();
}
