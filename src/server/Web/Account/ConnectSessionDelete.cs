/*
 * Passes the request's session id to Accounts.End and answers true whatever that call found.
 */
namespace Server;

/// <summary>A player leaves the account.</summary>
public sealed class ConnectSessionDelete : IWebRequest
{
    public string Path => "/connect_session_delete";

    public object Answer(Fields fields, LocalWorld world)
    {
        world.Accounts.End(fields.Hex("session_id", 32));
        return new { result = true };
    }
}
