namespace Server;

/// <summary>One kind of item in a shop.</summary>
/// <param name="Lot">How many pieces one unit has.</param>
/// <param name="Price">Of one unit, in the shop's money.</param>
public sealed record Offer(ItemKind Kind, int Lot, int Price)
{
    /// <summary>"ITEM", "ITEMxLOT", "ITEM:PRICE" or "ITEMxLOT:PRICE".</summary>
    public static Offer Read(Row row, string text)
    {
        string[] parts = text.Split(':'), what = parts[0].Split('x');
        int Number(string number) => int.TryParse(number, out int value) ? value : throw row.Bad("goods", $"has a wrong entry: {text}");
        ItemKind kind = Catalogue.Find(Number(what[0]));
        int lot = what.Length > 1 ? Number(what[1]) : 1;
        return new(kind, lot, parts.Length > 1 ? Number(parts[1]) : kind.Price * lot);
    }
}
