namespace Server;

/// <summary>Something that may be found at a place.</summary>
/// <param name="Share">How often, against the others of the place.</param>
/// <param name="Stock">How many there are until the next refill.</param>
public sealed record Find(string Place, ItemKind Kind, int Share, int Stock)
{
    private static readonly Find[] s_all =
        Table.Read("finds", static row => new Find(row.Text("place"), Catalogue.Find(row.Number("item")), row.Number("share"), row.Number("stock")));

    /// <exception cref="BadFieldException">Nothing is found there.</exception>
    public static Find[] At(string place)
    {
        Find[] finds = Array.FindAll(s_all, find => find.Place == place);
        return finds.Length > 0 ? finds : throw Fields.Bad("place");
    }
}
