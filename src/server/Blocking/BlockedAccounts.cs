namespace Server;

/// <summary>Whose words an account does not want to read.</summary>
public sealed class BlockedAccounts
{
    public const int Most = 100;

    public List<Entry> All { get; } = [];

    /// <param name="viewer">Made-up players block nobody.</param>
    public static bool Has(Being viewer, Being other) =>
        viewer is Character { Roster: var roster } && roster.State<BlockedAccounts>() is { All.Count: > 0 } blocked && blocked.Find(other.AccountId) is not null;

    public Entry? Find(string account) => All.Find(entry => entry.Account == account);

    public sealed record Entry(string Account, string View)
    {
        public string Memo { get; set; } = "";
    }
}
