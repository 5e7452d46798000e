namespace Server;

/// <summary>A gacha that is drawn from a finite box, from the tables "boxes" and "box-prizes".</summary>
/// <param name="Id">Also the folder of its banners.</param>
/// <param name="PaysKorb">Else it takes KX. Both are points of the account.</param>
/// <param name="Prices">For so many draws at once.</param>
/// <param name="Days">For which it is open, from the start of the world.</param>
/// <param name="Trades">Its prizes can be exchanged for medals.</param>
/// <param name="Notes">Of the gacha, and of the box where its prizes wait.</param>
public sealed record BoxKind(string Id, Words Name, bool PaysKorb, (int Draws, int Price)[] Prices, int Days, bool Trades, Words Notes, Words StorageNotes)
    : IEntry<BoxKind, string>
{
    public static IReadOnlyList<BoxKind> All { get; } = Table.Read("boxes", static row => new BoxKind(
        row.Text("id"), row.Words("name"), row.Flag("korb"), [.. row.List("prices").Select(price => ReadPrice(row, price))], row.Number("days"),
        row.Flag("trades"), row.Words("notes"), row.Words("storage notes")));

    private static readonly ILookup<string, (ItemKind, int)> s_prizes = Table.Read("box-prizes",
        static row => (Box: row.Text("box"), Prize: (Catalogue.Find(row.Number("kind")), row.Number("count")))).ToLookup(static row => row.Box, static row => row.Prize);

    /// <summary>What lies in a new box. Every draw takes one piece out.</summary>
    public IEnumerable<(ItemKind Kind, int Count)> Prizes => s_prizes[Id];

    private static (int, int) ReadPrice(Row row, string text) => text.Split(':') is [var draws, var price] && int.TryParse(draws, out int count) && int.TryParse(price, out int cost)
        ? (count, cost) : throw row.Bad("prices", "needs entries such as 5:480");
}
