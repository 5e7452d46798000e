using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Who is signed in, and how they came. From any thread.</summary>
public sealed class Accounts
{
    private const int GuestIdLength = 32;

    /// <summary>Digits of the key's hash that a guest's name shows. Everybody around can read them.</summary>
    private const int ShownDigits = 8;

    /// <summary>Players need a few at a time. Many are never used: their page was not opened.</summary>
    private const int MostTokens = 10_000;

    private readonly ConcurrentDictionary<string, Account> _sessions = new();
    [NotKept]
    private readonly ConcurrentDictionary<string, Account> _tokens = new();

    /// <summary>Used ones too, the oldest first.</summary>
    [NotKept]
    private readonly ConcurrentQueue<string> _madeTokens = new();

    /// <summary>By the name of each guest, the whole hash of the only key that signs in under it. A name is never given to another key.</summary>
    private readonly ConcurrentDictionary<string, string> _guests = new();

    /// <param name="uuid">Of the installation.</param>
    /// <param name="guestId">From an earlier sign-in; empty at first.</param>
    /// <returns>The session that begins.</returns>
    public (string Session, Account Account) SignInGuest(string uuid, string guestId)
    {
        if (guestId.Length == 0)
        {
            guestId = HashOf("guest " + uuid)[..GuestIdLength];
        }
        return Begin(new(NameOf(guestId), guestId));
    }

    /// <summary>For a world that was just loaded: older ones know the keys of their guests by the sessions alone.</summary>
    internal void ClaimNames()
    {
        foreach (Account guest in _sessions.Values.Where(static account => account.IsGuest))
        {
            _guests.TryAdd(guest.ConnectId, HashOf(guest.GuestId));
        }
    }

    /// <summary>After a login in the browser.</summary>
    /// <returns>Good for one sign-in.</returns>
    public string MakeToken(string name)
    {
        string token = NewSecret();
        _tokens[token] = new(name, "");
        _madeTokens.Enqueue(token);
        if (_madeTokens.Count > MostTokens && _madeTokens.TryDequeue(out string? oldest))
        {
            _tokens.TryRemove(oldest, out _);
        }
        return token;
    }

    /// <returns>Null for a token that is unknown or was used.</returns>
    public (string Session, Account Account)? SignIn(string token) => Visit(token) is { } account ? Begin(account) : null;

    /// <summary>For a page that only needs to know who opens it: no session begins.</summary>
    /// <returns>Null for a token that is unknown or was used.</returns>
    public Account? Visit(string token) => _tokens.TryRemove(token, out Account? account) ? account : null;

    /// <returns>Null when there is no such session.</returns>
    public Account? Find(string session) => _sessions.GetValueOrDefault(session);

    public void End(string session) => _sessions.TryRemove(session, out _);

    /// <summary>Keys with the same first digits are found within minutes. Whoever comes with one gets a longer name, and so an account of his own.</summary>
    private string NameOf(string guestId)
    {
        string hash = HashOf(guestId), name;
        int digits = ShownDigits;
        do
        {
            name = "guest" + hash[..digits++];
        }
        while (_guests.GetOrAdd(name, hash) != hash);
        return name;
    }

    private (string, Account) Begin(Account account)
    {
        string session = NewSecret();
        _sessions[session] = account;
        return (session, account);
    }

    private static string HashOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    private static string NewSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
}
