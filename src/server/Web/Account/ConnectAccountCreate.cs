/*
 * Signs a guest in by uuid and an optional guest id, and answers with the resulting session.
 */
namespace Server;

/// <summary>A guest signs in, new or known.</summary>
public sealed class ConnectAccountCreate : IWebRequest
{
    public string Path => "/connect_account_create";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Number("connect_app_id", 1);
        string uuid = fields.Hex("uuid", 32), guest = fields.Hex("guest_id", 32, optional: true);
        // Tested before SignInGuest, so that nobody is signed in while the world is closed.
        if (world.Open() is not null)
        {
            return SessionAnswer.Closed;
        }
        (string session, Account account) = world.Accounts.SignInGuest(uuid, guest);
        return SessionAnswer.Of(session, account);
    }
}
