namespace mainMode;

/// <summary>A mode of the game, such as the news or the world. One is current at a time.</summary>
public interface IMainMode
{
    /// <summary>Right after the mode became current.</summary>
    void cleanUp();

    /// <summary>Once, before the first <see cref="proceed"/> or <see cref="draw"/>.</summary>
    void start();

    /// <summary>Once a frame.</summary>
    void proceed();

    void resumeEventProceed();

    /// <summary>For each key event of the frame, and once in a frame without any.</summary>
    void keyEventProceed();

    /// <summary>Once a frame.</summary>
    void draw();

    /// <summary>Before the mode is left.</summary>
    void exitDraw(GameDataSet.GAMEMODE nextGameMode);

    /// <summary>After <see cref="exitDraw"/>.</summary>
    void exit();

    /// <summary>The screen was turned.</summary>
    void rotateSetting();
}
