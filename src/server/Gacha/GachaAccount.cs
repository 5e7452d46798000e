using static Wire.ProtocolIds;

namespace Server;

/// <summary>What an account has for gachas, and its last play: when that is asked for again, it is told again and not paid again.</summary>
public sealed class GachaAccount
{
    private const string AnyGacha = "";
    private const int LotteryPlays = 3, RareLotteryPlays = 1;

    private readonly Dictionary<string, GachaProgress> _progress = [];
    private readonly Dictionary<string, GachaPlay> _done = [];
    private readonly Dictionary<string, int> _freePlays = new() { [AnyGacha] = 1, [GachaKind.Lottery] = LotteryPlays, [GachaKind.RareLottery] = RareLotteryPlays };

    /// <summary>For which the lotteries' tickets were given last.</summary>
    private int _day;

    public int Points { get; set; } = 30;

    /// <summary>As it is today: nothing else gives lottery tickets, so there are new ones each day.</summary>
    public static GachaAccount Of(Player player)
    {
        GachaAccount account = player.Roster.State<GachaAccount>();
        int today = player.World.DayOf(player.Roster);
        if (account._day != today)
        {
            account._day = today;
            account._freePlays[GachaKind.Lottery] = Math.Max(account._freePlays[GachaKind.Lottery], LotteryPlays);
            account._freePlays[GachaKind.RareLottery] = Math.Max(account._freePlays[GachaKind.RareLottery], RareLotteryPlays);
        }
        return account;
    }

    /// <summary>To the guided first play.</summary>
    public bool HasReadInvitation { get; set; }

    /// <summary>The guided first play is done.</summary>
    public bool HasLearned { get; set; }

    public GachaProgress Of(GachaKind kind) =>
        _progress.TryGetValue(kind.Id, out GachaProgress? progress) ? progress : _progress[kind.Id] = new();

    /// <summary>Each pays a play of any gacha but the lotteries.</summary>
    public int Tickets => _freePlays[AnyGacha];

    public int FreePlays(GachaKind kind) => _freePlays[PurseOf(kind)];

    public int FreePlays(string lottery) => _freePlays[lottery];

    public void AddFreePlays(GachaKind kind, int count) => _freePlays[PurseOf(kind)] = FreePlays(kind) + count;

    /// <returns>The play of that name; null when it is new.</returns>
    public GachaPlay? Find(string transaction) => _done.GetValueOrDefault(transaction);

    /// <summary>In place of the one before: that has been answered.</summary>
    public void Keep(GachaPlay play)
    {
        _done.Clear();
        _done[play.Transaction] = play;
    }

    public void TellPoints(Player player) => player.Send(SV_GACHA_POINT_NOTIFY, to => to.Number("gacha points", Points));

    private static string PurseOf(GachaKind kind) => kind.IsLottery ? kind.Id : AnyGacha;
}
