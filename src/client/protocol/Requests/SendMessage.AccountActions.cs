namespace yxMobile;

/// <summary>The log of what the player does with the account. Nothing of it is lost while there is no connection.</summary>
public sealed partial class SendMessage
{
    private readonly List<ClientAccountActionInfo> m_clientAccountInfoOfflineList = [];

    /// <param name="type">One of the ACCOUNT_ACTION_TYPE constants of the game state.</param>
    /// <returns>False when it waits for a connection.</returns>
    public bool clientAccountActionNotify(int type, int characterId, string? name, int param2, int param3, int param4, string? paramS1, string? memo)
    {
        var action = new ClientAccountActionInfo(type, characterId, name, param2, param3, param4, paramS1, memo, JavaSystem.wallTimeMillis() / 1000);
        if (Write(action))
        {
            return true;
        }
        m_clientAccountInfoOfflineList.Add(action);
        return false;
    }

    /// <summary>After a login: sends what waited.</summary>
    public bool clientAccountActionOfflineList()
    {
        if (m_clientAccountInfoOfflineList.Count > 0 && Connection.isWriteOk() && Connection.writeBeginCheck())
        {
            m_clientAccountInfoOfflineList.RemoveAll(Write); // what finds no room waits for the next login
        }
        return true;
    }

    private bool Write(ClientAccountActionInfo action) =>
        Begin(CL_ACCOUNT_ACTION_NOTIFY).Int32(action.type).Int32(action.characterId).Text(action.name)
            .Int32(action.param2).Int32(action.param3).Int32(action.param4).Text(action.paramS1).Text(action.memo).Time(action.timeGMT).SendSurely();

    /// <param name="timeGMT">When it was done, in Unix seconds.</param>
    private readonly record struct ClientAccountActionInfo(int type, int characterId, string? name, int param2, int param3, int param4,
        string? paramS1, string? memo, long timeGMT);
}
