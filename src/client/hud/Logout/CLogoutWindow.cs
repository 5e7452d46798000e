namespace yxMobile;

/// <summary>Leaves the world.</summary>
public sealed partial class CLogoutWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_LOGOUT, "LogoutWindow"), IBattleEffectObserver
{
    public bool isLogoutWait => NotBuilt.Yet<bool>();

    /// <summary>The server has let the player go.</summary>
    public void setLogoutCmdReceived(bool recv) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void changeBattleMode(bool battle) => NotBuilt.Yet();

    public void startDamageMeEffect(int attackGroupId, int attackCharaId) => NotBuilt.Yet();

    public void startDamageTgtEffect() => NotBuilt.Yet();

    public void cancelLogout() => NotBuilt.Yet();
}
