/*
 * Holds one figure's colours as hex digits and hands them out by swatch through the indexer. An
 * object initializer replaces single colours, and the rest keep their defaults.
 */
namespace ContentBuilder.Models.People;

/// <summary>Colours for all fields of <see cref="Swatch"/>.</summary>
public sealed record Dyes
{
    public string Skin { get; init; } = Paint.Skin;
    public string Hair { get; init; } = "6A4A5E";
    public string Top { get; init; } = "3F6FB5";
    public string Trim { get; init; } = Paint.Hem;
    public string Leather { get; init; } = Paint.Leather;
    public string Pants { get; init; } = "4B4A73";
    public string Scarf { get; init; } = "F0765E";
    public string Cape { get; init; } = "3FB39C";
    public string Metal { get; init; } = "EAF1FB";
    public string Apron { get; init; } = Paint.Wall;
    public string Pack { get; init; } = "D79A5B";

    /// <summary>
    /// Blush follows Skin, mixed with a fixed red, while Wood, Gem, White and Dark cannot be dyed.
    /// The last arm serves Pack and also any number without an arm, so a cast integer still finds a
    /// colour.
    /// </summary>
    public Vector3 this[Swatch swatch] => swatch == Swatch.Blush ? Paint.Mix(Skin, "FF7F6E", 0.38) : Paint.Hex(swatch switch
    {
        Swatch.Skin => Skin,
        Swatch.Hair => Hair,
        Swatch.Top => Top,
        Swatch.Trim => Trim,
        Swatch.Leather => Leather,
        Swatch.Pants => Pants,
        Swatch.Scarf => Scarf,
        Swatch.Cape => Cape,
        Swatch.Metal => Metal,
        Swatch.Apron => Apron,
        Swatch.Wood => Paint.Beam,
        Swatch.Gem => "7EE4D2",
        Swatch.White => Paint.White,
        Swatch.Dark => "40304E",
        _ => Pack,
    });
}
