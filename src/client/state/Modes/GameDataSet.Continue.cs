namespace yxMobile;

/// <summary>Where the game goes on after a new connection.</summary>
public sealed partial class GameDataSet
{
    /// <summary>With the last character.</summary>
    public bool m_continueGame { get; private set; }
    private bool m_continueGameByOpening;

    /// <summary>In the same zone.</summary>
    private bool m_reconnectZoneInMode;

    public void setContinueGame(bool continueGame)
    {
        m_continueGame = continueGame;
        m_reconnectZoneInMode &= continueGame;
    }

    public bool isContinueGameByOpening() => m_continueGameByOpening;

    public void setContinueGameByOpening(bool continueGame) => m_continueGameByOpening = continueGame;

    public bool isReconnectZoneInMode() => m_reconnectZoneInMode;

    public void setReconnectZoneInMode(bool reconnect) => m_reconnectZoneInMode = reconnect;
}
