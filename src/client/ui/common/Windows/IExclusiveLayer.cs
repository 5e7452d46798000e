namespace yxMobile;

/// <summary>The logic half of a window in the world. One is open at a time.</summary>
public interface IExclusiveLayer
{
    /// <returns>One of the CTRLMODE constants of the game state.</returns>
    int getType();

    /// <returns>The name in the log of the player's actions.</returns>
    string getTypeName();

    bool isOpenLayer();

    /// <param name="param">Each window has its own meanings.</param>
    bool openLayer(int param);

    /// <summary>Harmless when it is closed.</summary>
    void closeLayer();

    /// <summary>The player leaves the world.</summary>
    void exitLayer();

    /// <returns>False when the window wants to close.</returns>
    bool keyEventProceed(MultiKeyInput mkeyInput);

    /// <param name="oneFrameSpeed">Seconds.</param>
    /// <returns>False when the window wants to close.</returns>
    bool proceed(float oneFrameSpeed);

    /// <summary>Closing leads back to the menu.</summary>
    bool isReturnMenu();

    void draw(Graphics g);

    /// <summary>The screen was turned.</summary>
    void rotateSetting();
}
