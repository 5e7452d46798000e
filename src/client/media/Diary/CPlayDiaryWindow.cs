namespace yxMobile;

/// <summary>What the player did today.</summary>
public sealed partial class CPlayDiaryWindow
{
    public void initialize() => NotBuilt.Yet();

    public void open() => NotBuilt.Yet();

    /// <summary>It leads to the title when the player has read it.</summary>
    public void proceed()
    {
        NotBuilt.Yet();
        Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET).setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, nameof(CPlayDiaryWindow)); // nobody should wait for it
    }

    public void keyEventProceed(MultiKeyInput keys)
    {
    }

    public void close()
    {
    }
}
