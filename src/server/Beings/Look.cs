namespace Server;

/// <summary>How a person looks. Colours are 0xAABBGGRR.</summary>
public sealed record Look(int Sex, int Face, int Hair, int HairColour)
{
    /// <summary>The faces are painted in these tones, in turn.</summary>
    private static readonly uint[] s_tones = [0xFFBAD9FF, 0xFFD2E6FF, 0xFF9BC1F2, 0xFF77A0D9, 0xFF557BB5, 0xFF425A8A];

    public static Look Plain { get; } = new(0, 0, 0, 0);

    public Worn[] Clothes { get; init; } = [];

    /// <summary>Of arms and legs, to go with the face.</summary>
    public int Skin => (int)s_tones[(uint)Face % s_tones.Length];

    /// <summary>The light darkens the shaded side by itself.</summary>
    public int SkinShadow => Skin;

    /// <summary>From the columns "look" and "wears" of a table.</summary>
    public static Look From(Row row) => row.Numbers("look") is [int sex, int face, int hair, int colour]
        ? new(sex, face, hair, colour) { Clothes = [.. row.List("wears").Select(thing => ToWorn(row, thing.Split(' ')))] }
        : throw row.Bad("look", "needs four numbers");

    /// <summary>The model of a man's or a woman's body.</summary>
    public int Body => 50000 + Sex;

    private static Worn ToWorn(Row row, string[] words) => (words[0], words[1..].Select(int.Parse).ToArray()) switch
    {
        ("top", [int cut]) => Worn.Top(cut),
        ("trousers", [int cut]) => Worn.Trousers(cut),
        ("hat", [int model]) => Worn.Hat(model),
        ("weapon", [int model, int type]) => Worn.Weapon(model, type),
        _ => throw row.Bad("wears", $"has an unknown thing: {words[0]}"),
    };
}
