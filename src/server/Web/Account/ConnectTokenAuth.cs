namespace Server;

/// <summary>A player has logged in with the browser and brings the token from there.</summary>
public sealed class ConnectTokenAuth : IWebRequest
{
    public string Path => "/connect_token_auth";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Number("connect_app_id", 1);
        string token = fields.Hex("token", 32);
        if (world.Open() is not null)
        {
            return SessionAnswer.Closed;
        }
        return world.Accounts.SignIn(token) is var (session, account)
            ? SessionAnswer.Of(session, account)
            : SessionAnswer.Refuse(SessionAnswer.NotValid, "");
    }
}
