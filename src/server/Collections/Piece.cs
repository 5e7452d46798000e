namespace Server;

/// <summary>A picture of a collection: a row of "collection/pieces.csv". Its file is "pictures/collection/ID.jpg".</summary>
/// <param name="Deeds">Who has done them finds it.</param>
public sealed record Piece(int Id, int Collection, Words Title, Words Message, Deed[] Deeds) : IEntry<Piece, int>
{
    /// <summary>Stands before the number in the id of the picture's file.</summary>
    public const string PictureFolder = "collection/";

    public static IReadOnlyList<Piece> All { get; } = Table.Read("collection/pieces", static row =>
        new Piece(row.Number("id"), row.Number("set"), row.Words("title"), row.Words("message"), Deed.Read(row, "deeds")));
}
