namespace ContentBuilder.Models.People;

/// <summary>
/// The parts of a figure that have a colour of their own. Clothes and hair share one small picture with a field for each of them, so another
/// picture gives the same clothes in other colours.
/// </summary>
public enum Swatch
{
    Skin, Blush, Hair, Top, Trim, Leather, Pants, Scarf, Cape, Metal, Apron, Wood, Gem, White, Dark, Pack
}

public static class Swatches
{
    private const int Side = 4;

    /// <summary>The middle of the field, v running up.</summary>
    public static Vector2 Uv(this Swatch swatch) => new(((int)swatch % Side + 0.5f) / Side, 1 - ((int)swatch / Side + 0.5f) / Side);

    /// <summary>Puts the colours into the facets, for someone who never changes clothes.</summary>
    public static Shape Dyed(this Shape shape, Dyes dyes) => shape.Each(f => f.Uv is not [Vector2 uv, ..] ? f : f with
    {
        Colour = f.Colour * dyes[(Swatch)((int)(uv.X * Side) + (int)((1 - uv.Y) * Side) * Side)],
        Uv = null,
        Uv2 = null,
    });

    /// <summary>Skin takes the tone that a player chose for it.</summary>
    public static Shape In(this Shape shape, Swatch swatch)
    {
        Vector2 mask = new(swatch is Swatch.Skin or Swatch.Blush ? 1 : 0, 0);
        return shape.Swatch(swatch.Uv()).Each(f => f with { Uv2 = [.. f.Corners.Select(_ => mask)] });
    }
}
