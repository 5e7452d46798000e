namespace Server;

/// <summary>The picture with which players show themselves. Made-up players have their own; for the others there are two for each sex.</summary>
internal static class Portrait
{
    private const string Folder = "avatars";

    private static readonly string[] s_men = ["man_0.png", "man_1.png"], s_women = ["woman_0.png", "woman_1.png"];

    private static readonly string[] s_travellers = [.. Table.Read("travellers", static row => $"{Traveller.AccountOf(row.Number("id"))}.png")];

    /// <summary>Its address, for <see cref="ContentRequest"/>.</summary>
    public static string AddressOf(Being being)
    {
        if (being is Traveller)
        {
            return $"{Folder}/{being.AccountId}.png";
        }
        string[] pictures = being.Look.Sex == 0 ? s_men : s_women;
        return $"{Folder}/{pictures[(uint)being.Id % pictures.Length]}";
    }

    /// <returns>A PNG file; null when no player has such a picture.</returns>
    public static byte[]? Find(string address) =>
        s_men.Concat(s_women).Concat(s_travellers).FirstOrDefault(name => address == $"{Folder}/{name}") is { } known ? NewsPicture.Of(known, Folder).Bytes : null;
}
