namespace Server;

/// <summary>An account in a guild; all its characters belong with it.</summary>
public sealed class GuildMember(string accountId, Words accountName)
{
    public string AccountId => accountId;

    /// <summary>What the others call it: the name of who played last.</summary>
    public Words AccountName { get; set; } = accountName;

    public GuildRole Role { get; set; } = GuildRole.Member;

    /// <summary>All that it has paid into the fund.</summary>
    public long Paid { get; set; }

    /// <summary>The character who was in the world last.</summary>
    public Words LastCharacter { get; set; }

    /// <summary>Seconds since 1970.</summary>
    public long LastSeen { get; set; } = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
}
