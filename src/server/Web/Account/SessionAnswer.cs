namespace Server;

/// <summary>What every way to sign in answers.</summary>
internal static class SessionAnswer
{
    public const int NotValid = 3;

    public static object Of(string session, Account account) => new
    {
        result = 1,
        connect_session_id = session,
        connect_id = account.ConnectId,
        guest_id = account.GuestId,
        guest_only = account.IsGuest ? 1 : 0,
    };

    public static object Refuse(int code, string message) => new { result = 0, errCode = code, errMsg = message };
}
