namespace Server;

/// <summary>Of one account.</summary>
public sealed class Friends
{
    /// <summary>The friends' accounts, with what the player has noted about each.</summary>
    public Dictionary<string, string> Accounts { get; } = [];
}
