/*
 * Resumes an earlier session by looking up its account, and refuses one that finds none.
 */
namespace Server;

/// <summary>A player comes back with the session of the last time.</summary>
public sealed class ConnectAccountAuth : IWebRequest
{
    public string Path => "/connect_account_auth";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Number("connect_app_id", 1);
        string session = fields.Hex("connect_session_id", 32);
        // Any value from Open means closed, so the session is not looked up then.
        if (world.Open() is not null)
        {
            return SessionAnswer.Closed;
        }
        return world.Accounts.Find(session) is { } account ? SessionAnswer.Of(session, account) : SessionAnswer.Refuse(SessionAnswer.NotValid, "");
    }
}
