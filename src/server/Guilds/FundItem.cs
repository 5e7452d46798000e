namespace Server;

/// <summary>A step that a guild can buy from its fund.</summary>
/// <param name="Room">For members or vice masters: how many there can be afterwards.</param>
/// <param name="Next">The step after it; 0 after the last.</param>
public sealed record FundItem(int Id, int Kind, Words Name, int Room, long Price, int Next) : IEntry<FundItem, int>
{
    public const int Members = 10, Vices = 20, NewName = 30, NewIcon = 40;

    public static IReadOnlyList<FundItem> All { get; } = Table.Read("fund", static row =>
        new FundItem(row.Number("id"), row.Number("kind"), row.Words("name"), row.Number("room"), row.Number("price"), row.Number("next")));

    /// <summary>What every guild has from the start.</summary>
    public static FundItem FirstOf(int kind) => All.First(item => item.Kind == kind);

    public static FundItem? Find(int id) => All.FirstOrDefault(item => item.Id == id);
}
