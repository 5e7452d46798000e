namespace yxMobile;

/// <summary>Leaves the world.</summary>
public sealed partial class CLogoutWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_LOGOUT, "LogoutWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
