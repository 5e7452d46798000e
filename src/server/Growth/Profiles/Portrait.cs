namespace Server;

/// <summary>The pictures with which made-up players show themselves. Nobody draws one of a real player: the client has a plain face for them.</summary>
internal static class Portrait
{
    private const string Folder = "avatars";

    private static readonly string[] s_travellers = [.. Table.Read("travellers", static row => $"{Traveller.AccountOf(row.Number("id"))}.png")];

    /// <returns>Its address, for <see cref="ContentRequest"/>; empty for none.</returns>
    public static string AddressOf(Being being) => being is Traveller ? $"{Folder}/{being.AccountId}.png" : "";

    /// <returns>A PNG file; null when no player has such a picture.</returns>
    public static byte[]? Find(string address) =>
        Array.Find(s_travellers, name => address == $"{Folder}/{name}") is { } known ? NewsPicture.Of(known, Folder).Bytes : null;
}
