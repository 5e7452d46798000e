namespace Server;

/// <summary>A set of pictures to gather: a row of "collection/sets.csv".</summary>
/// <param name="Reward">For the whole set.</param>
public sealed record Collection(int Id, Words Name, Goods Reward) : IEntry<Collection, int>
{
    public static IReadOnlyList<Collection> All { get; } =
        Table.Read("collection/sets", static row => new Collection(row.Number("id"), row.Words("name"), Goods.Read(row, "items")));

    public IReadOnlyList<Piece> Pieces => field ??= [.. Piece.All.Where(piece => piece.Collection == Id)];

    /// <exception cref="BadFieldException">There is no such collection.</exception>
    public static Collection Find(int id) => All.FirstOrDefault(one => one.Id == id) ?? throw Fields.Bad("collection");
}
