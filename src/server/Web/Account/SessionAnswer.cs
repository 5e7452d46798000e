namespace Server;

/// <summary>What every way to sign in answers.</summary>
internal static class SessionAnswer
{
    public const int TryAgain = 2, NotValid = 3;

    /// <summary>While the world is closed nobody can say whether a session is good, and the client must not throw it away.</summary>
    public static object Closed => Refuse(TryAgain, "");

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
