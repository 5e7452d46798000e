using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Who is signed in, and how they came. From any thread.</summary>
public sealed class Accounts
{
    private const int GuestIdLength = 32;

    private readonly ConcurrentDictionary<string, Account> _sessions = new();
    [NotKept]
    private readonly ConcurrentDictionary<string, Account> _tokens = new();

    /// <param name="uuid">Of the installation.</param>
    /// <param name="guestId">From an earlier sign-in; empty at first.</param>
    /// <returns>The session that begins.</returns>
    public (string Session, Account Account) SignInGuest(string uuid, string guestId)
    {
        if (guestId.Length == 0)
        {
            guestId = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes("guest " + uuid)))[..GuestIdLength];
        }
        return Begin(new($"guest{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(guestId)))[..8]}", guestId));
    }

    /// <summary>After a login in the browser.</summary>
    /// <returns>Good for one sign-in.</returns>
    public string MakeToken(string name)
    {
        string token = NewSecret();
        _tokens[token] = new(name, "");
        return token;
    }

    /// <returns>Null for a token that is unknown or was used.</returns>
    public (string Session, Account Account)? SignIn(string token) => _tokens.TryRemove(token, out Account? account) ? Begin(account) : null;

    /// <returns>Null when there is no such session.</returns>
    public Account? Find(string session) => _sessions.GetValueOrDefault(session);

    public void End(string session) => _sessions.TryRemove(session, out _);

    private (string, Account) Begin(Account account)
    {
        string session = NewSecret();
        _sessions[session] = account;
        return (session, account);
    }

    private static string NewSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
}
