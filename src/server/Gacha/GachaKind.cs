namespace Server;

/// <summary>A gacha: what a play costs, what can be won, and how likely that is. From "gachas.csv" and "gacha-prizes.csv".</summary>
/// <param name="Price">Of one play, in KX.</param>
/// <param name="PointPrice">Of one play, in gacha points; 0 when it takes none.</param>
/// <param name="Bulk">Plays that are sold together, for so much less.</param>
/// <param name="Days">For which it is open from the world's start on.</param>
public sealed record GachaKind(string Id, GachaType Type, Words Name, Words Gift, int Price, int PointPrice, int Bulk, int Discount, int Days)
    : IEntry<GachaKind, string>
{
    /// <summary>The player may learn to draw with it.</summary>
    public const string Tutorial = "tutorial_gacha_id";

    // The client knows the lotteries by these names
    public const string Lottery = "free_ticket_0", RareLottery = "free_ticket_1";

    public static IReadOnlyList<GachaKind> All { get; } = Read();

    public bool HasFirstFree { get; private init; }

    public bool HasSecondHalf { get; private init; }

    public bool HasStars { get; private init; }

    /// <summary>Name of its banner in the content.</summary>
    public string Picture { get; private init; } = "";

    /// <summary>Characters that show its prizes, as the client reads them, with a title each.</summary>
    public (string Looks, Words Title)[] Outfits { get; private init; } = [];

    public GachaPrize[] Prizes { get; private init; } = [];

    /// <summary>Plays are paid with lottery tickets alone.</summary>
    public bool IsLottery => Type == GachaType.Lottery;

    /// <summary>The chance of each prize in one play. <see cref="Draw"/> draws by the same numbers.</summary>
    public IEnumerable<(GachaPrize Prize, double Chance)> Odds => Prizes.Select(prize => (prize, (double)prize.Weight / WholeWeight));

    private int WholeWeight => Prizes.Sum(static prize => prize.Weight);

    /// <returns>Null when there is none.</returns>
    /// <param name="id">Empty for the newest of its type.</param>
    public static GachaKind? Find(GachaType type, string id) =>
        All.FirstOrDefault(kind => kind.Type == type && (id.Length == 0 ? kind.Id != Tutorial : kind.Id == id));

    public GachaPrize Draw(Random dice)
    {
        int at = dice.Next(WholeWeight);
        return Prizes.First(prize => (at -= prize.Weight) < 0);
    }

    private static GachaKind[] Read()
    {
        ILookup<string, GachaPrize> prizes = Table.Read("gacha-prizes", static row => (Gacha: row.Text("gacha"), Prize: new GachaPrize(
            Catalogue.Find(row.Number("item")),
            row.Number("count"),
            row.Number("stars"),
            row.Number("weight"),
            row.Flag("bonus")))).ToLookup(static row => row.Gacha, static row => row.Prize);
        return Table.Read("gachas", row => new GachaKind(row.Text("id"), row.Choice<GachaType>("type"), row.Words("name"), row.Words("gift"),
            row.Number("price"), row.Number("points"), row.Number("bulk"), row.Number("discount"), row.Number("days"))
        {
            HasFirstFree = row.Flag("first free"),
            HasSecondHalf = row.Flag("second half"),
            HasStars = row.Flag("stars"),
            Picture = row.Text("picture"),
            Outfits = [.. row.List("outfits").Zip(row.WordsList("titles"))],
            Prizes = [.. prizes[row.Text("prizes")]],
        });
    }
}
