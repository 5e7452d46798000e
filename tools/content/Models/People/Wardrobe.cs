namespace ContentBuilder.Models.People;

/// <summary>The clothes that exist, by their number in the game: the cut, and the colours that belong to it.</summary>
public static class Wardrobe
{
    /// <summary>As many as the servers know.</summary>
    public const int Faces = 27;

    /// <summary>Number 0 is what people wear below everything else.</summary>
    public static readonly (Outfit Cut, Dyes Dyes)[] Clothes = [
        (new(), new() { Top = "F3E3C8", Trim = "E0C79C", Pants = "B99A7B", Leather = "A97F62" }),
        (new() { Skirt = 0.09, Scarf = true }, new() { Top = "4272C0", Pants = "6A5A86", Leather = "7D5347" }),
        (new() { Skirt = 0.4 }, new() { Top = "9A78E0", Pants = "5A5F96" }),
        (new() { Cape = true, ShoulderPlates = true }, new() { Top = "D4DEF0", Pants = "6A6A9A" }),
        (new() { Skirt = 0.3, Apron = true }, new() { Top = Paint.Blossom, Pants = "8A6257" }),
        (new() { Skirt = 0.05, Cape = true }, new() { Top = "4E9A6E", Pants = "6B5A4E", Cape = "2F6F62", Leather = "6E4B3C" }),
        (new() { Skirt = 0.02, Apron = true }, new() { Top = "E6B45C", Pants = "5B6FA0", Apron = "C9D8F5" }),
        (new() { Scarf = true }, new() { Top = "57B8B4", Pants = "F0E2C4", Scarf = Paint.Hem, Trim = "FFFFFF" }),
        (new() { Skirt = 0.2, Scarf = true, Pack = true }, new() { Top = "C25B6E", Pants = "4B4A73", Scarf = "F3E3C8" }),
        (new() { Skirt = 0.45, Cape = true }, new() { Top = "F4F0FF", Trim = "9FE3F0", Pants = "7C86C4", Cape = "7FB8FF" }),
        (new() { ShoulderPlates = true, Skirt = 0.12 }, new() { Top = "5B5476", Trim = "FF9383", Pants = "3D3A55", Metal = "8C93B8", Leather = "4F3D46" }),
        (new() { Skirt = 0.25 }, new() { Top = Paint.LeafTop, Trim = "FFF1DA", Pants = "8A6257" })];

    public static readonly string[] HairColours = ["6A4A5E", "A4573F", "E7DCF2", "3F4A6E", "6AA36A", "F2C063", "2E2A3A", "D98C5F", "FF9F93",
        "7FB8FF", "C9A4FF", "F7F1E6",
        "6B4632", "D9483F", "3FA7A8", "F08A3C", "FFE9A8", "8C93A8", "7A4FB5", "A6E3C8", "E86FA8", "2F5DB0", "B08D5B", "8A2F45"];

    /// <summary>The dark and the light of the iris.</summary>
    public static readonly (string Dark, string Light)[] EyeColours = [("3B3F73", "8FB4FF"), ("2F5A4A", "8FE0A8"), ("6A3F2E", "F0B070"),
        ("5A3A78", "D0A0FF"), ("7A2F3E", "FF9F9F"), ("35607A", "9FE8F5")];

    /// <summary>The client tints bodies with the same tones.</summary>
    private static readonly string[] s_skinTones = [Paint.Skin, "FFE6D2", "F2C19B", "D9A077", "B57B55", "8A5A42"];

    /// <summary>Files in content/figures/eyes.</summary>
    private static readonly string[] s_eyeShapes = ["keen", "round", "gentle", "lashes", "calm"];

    /// <summary>No two faces are alike. The skin goes round with the number; the client counts on that.</summary>
    public static (string Eyes, (string Dark, string Light) Iris, string Skin) Face(int number) =>
        (s_eyeShapes[number % s_eyeShapes.Length], EyeColours[(number + number / EyeColours.Length) % EyeColours.Length],
            s_skinTones[number % s_skinTones.Length]);
}
