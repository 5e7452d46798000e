namespace Server;

/// <summary>A guild: its members, its fund, and what it has bought.</summary>
public sealed class Guild(string id, Words name, Words comment)
{
    private const int LongestHistory = 30;

    /// <summary>By kind: the step that it has.</summary>
    private readonly Dictionary<int, FundItem> _steps = FundItem.All.GroupBy(static item => item.Kind).ToDictionary(static kind => kind.Key, static kind => kind.First());

    private readonly List<FundMove> _history = [];

    public string Id => id;

    public Words Name { get; set; } = name;

    public Words Comment { get; set; } = comment;

    /// <summary>Path of its picture on the world's web host; empty for none.</summary>
    public string Icon { get; private set; } = "";

    public List<GuildMember> Members { get; } = [];

    public long Fund { get; private set; }

    /// <summary>The newest first.</summary>
    public IReadOnlyList<FundMove> History => _history;

    public int MostMembers => _steps[FundItem.Members].Room;

    public int MostVices => _steps[FundItem.Vices].Room;

    public bool IsFull => Members.Count >= MostMembers;

    public GuildMember Master => Members.First(static member => member.Role == GuildRole.Master);

    public int Vices => Members.Count(static member => member.Role == GuildRole.Vice);

    /// <summary>By kind: the step that it can buy next.</summary>
    public IEnumerable<FundItem> Offers => _steps.Values.Select(static step => FundItem.Find(step.Next)).OfType<FundItem>();

    public GuildMember? Find(string accountId) => Members.Find(member => member.AccountId == accountId);

    /// <summary>The icon was made: the next one has a price.</summary>
    public void SetIcon(string path)
    {
        Icon = path;
        _steps[FundItem.NewIcon] = Offers.First(static item => item.Kind == FundItem.NewIcon);
    }

    public void PayIn(GuildMember by, long amount)
    {
        Fund += amount;
        by.Paid += amount;
        Note(by, amount, FundMove.Deposit);
    }

    /// <returns>False when the fund has too little.</returns>
    public bool Buy(GuildMember by, FundItem item)
    {
        if (Fund < item.Price)
        {
            return false;
        }
        Fund -= item.Price;
        _steps[item.Kind] = item;
        Note(by, item.Price, item.Kind);
        return true;
    }

    private void Note(GuildMember by, long amount, int kind)
    {
        _history.Insert(0, new(DateTimeOffset.UtcNow.ToUnixTimeSeconds(), by.AccountName, amount, kind));
        if (_history.Count > LongestHistory)
        {
            _history.RemoveAt(LongestHistory);
        }
    }
}
