namespace Server;

/// <summary>A signed-in client wants to open a page of the portal as the same player.</summary>
public sealed class ConnectGetOnetimetoken : IWebRequest
{
    public string Path => "/connect_get_onetimetoken";

    public object Answer(Fields fields, LocalWorld world) => world.Accounts.Find(fields.Text("session_id", 1)) is { } account
        ? new { result = true, token = world.Accounts.MakeToken(account.ConnectId) }
        : new { result = false, token = "" };
}
