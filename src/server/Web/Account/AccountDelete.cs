/*
 * Finds the account by its session, ends that session and deletes the account; answers 1, or 0
 * when the session belongs to no account.
 */
namespace Server;

/// <summary>A player deletes the account.</summary>
public sealed class AccountDelete : IWebRequest
{
    public string Path => "/account_delete";

    public object Answer(Fields fields, LocalWorld world)
    {
        string session = fields.Hex("connect_session_id", 32);
        if (world.Accounts.Find(session) is not { } account)
        {
            return new { result = 0 };
        }
        world.Accounts.End(session);
        world.Delete(account);
        return new { result = 1 };
    }
}
