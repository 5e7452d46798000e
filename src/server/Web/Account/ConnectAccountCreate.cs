namespace Server;

/// <summary>A guest signs in, new or known.</summary>
public sealed class ConnectAccountCreate : IWebRequest
{
    public string Path => "/connect_account_create";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Number("connect_app_id", 1);
        (string session, Account account) = world.Accounts.SignInGuest(fields.Hex("uuid", 32), fields.Hex("guest_id", 32, optional: true));
        return SessionAnswer.Of(session, account);
    }
}
