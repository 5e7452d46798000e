namespace yxMobile;

/// <summary>Writes every message to the game server.</summary>
public sealed partial class SendMessage
{
    public IRMQ? m_iRMQ;

    public void initialize(IRMQ rmq) => m_iRMQ = rmq;

    /// <summary>Takes the clock for this frame's messages.</summary>
    public void setCurrentClientTime() => NotBuilt.Yet();

    /// <summary>Sends what is due from time to time.</summary>
    public void proceed() => NotBuilt.Yet();

    /// <returns>False while the connection takes nothing.</returns>
    public bool loginRequest(string lastGameUid) => NotBuilt.Yet<bool>();

    /// <summary>The player did nothing for so many seconds.</summary>
    public bool logoutRequest_NoCtrl(int second, string from) => NotBuilt.Yet<bool>();

    public void addObserver(IActionCommandObserver obs) => NotBuilt.Yet();

    public void addObserverEx(IActionCommandExObserver obs) => NotBuilt.Yet();
}
