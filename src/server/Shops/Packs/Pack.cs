namespace Server;

/// <summary>Points of an account for real money, from the table "packs".</summary>
/// <param name="Id">Of the product in the shop for real money.</param>
/// <param name="IsKx">Else it is KORB.</param>
/// <param name="Free">Points on top.</param>
/// <param name="Lock">Seconds until the next purchase.</param>
public sealed record Pack(string Id, bool IsKx, int Price, int Points, int Free, string Picture, int Lock)
{
    public static IReadOnlyList<Pack> All { get; } = Table.Read("packs", static row => new Pack(
        row.Text("id"), row.Flag("kx"), row.Number("price"), row.Number("points"), row.Number("free"), row.Text("picture"), row.Number("lock")));

    /// <summary>As clients number them.</summary>
    public int Kind => IsKx ? 1 : 2;
}
