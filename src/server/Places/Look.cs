namespace Server;

/// <summary>How a person looks. Colours are 0xAABBGGRR.</summary>
public sealed record Look(int Sex, int Face, int Hair, int HairColour)
{
    public const int Skin = unchecked((int)0xFFB0D0FF);
    public const int SkinShadow = unchecked((int)0xFF90A0D0);

    public static Look Plain { get; } = new(0, 0, 0, 0);

    public Worn[] Clothes { get; init; } = [];

    /// <summary>The model of a man's or a woman's body.</summary>
    public int Body => 50000 + Sex;
}
