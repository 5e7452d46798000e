namespace yxMobile;

/// <summary>Asks whether to block or to unblock another player's account.</summary>
public sealed partial class PlayerAccountBlockDialog : BaseFrameBehaviour
{
    /// <summary>Runs when it has finished, with whatever result.</summary>
    public Action? onClose;

    public static PlayerAccountBlockDialog? Create(Node parent) => NotBuilt.Yet<PlayerAccountBlockDialog?>();

    public void OpenAccountBlockDialog(CBlockListWindow observer, PlayerDataSet player) => NotBuilt.Yet();

    public void OpenAccountBlockDialog(CBlockListWindow observer, int characterId, string characterName, bool isBlocked) => NotBuilt.Yet();

    public void OpenAccountBlockDialog(CBlockListWindow observer, string platformAccountId, string platformViewId, bool isBlocked) => NotBuilt.Yet();
}
