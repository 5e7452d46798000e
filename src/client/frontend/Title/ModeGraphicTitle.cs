namespace mainMode;

/// <summary>The title.</summary>
public sealed partial class ModeGraphicTitle : IMainMode
{
    /// <summary>The server has let the player in.</summary>
    public void loginResultOK() => NotBuilt.Yet();

    public void SetConnectOK() => NotBuilt.Yet();

    /// <summary>Takes the connection anew.</summary>
    public void netCleanUp() => NotBuilt.Yet();

    public void cleanUp() => NotBuilt.Yet();

    public void start() => NotBuilt.Yet();

    public void proceed() => NotBuilt.Yet();

    public void resumeEventProceed() => NotBuilt.Yet();

    public void keyEventProceed() => NotBuilt.Yet();

    public void draw() => NotBuilt.Yet();

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void rotateSetting() => NotBuilt.Yet();
}
