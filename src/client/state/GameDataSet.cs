namespace yxMobile;

/// <summary>The state of the running game.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Messages to the log inside the game.</summary>
    public void addSystemMessage(string text) => NotBuilt.Yet();

    /// <summary>The player may use the menu of the game's makers.</summary>
    public bool isEnableGMMenu => NotBuilt.Yet<bool>();

    /// <summary>The scene is about to be replaced.</summary>
    public void onSceneChange()
    {
    }

    /// <summary>The screen was turned.</summary>
    public void rotateSetting() => NotBuilt.Yet();

    /// <summary>Tells the server what the player watched, once it can hear it.</summary>
    public static void sendRewardAdDelayListProceed() => NotBuilt.Yet();
}
