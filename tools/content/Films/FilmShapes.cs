/*
 * Turns plain coordinates into outlines and fills them on a Canvas. Circle and the lantern's body
 * both go through Shape, and Lantern lays its two glows down first so that the paper body covers
 * their middle.
 */
using ContentBuilder.Vectors;

namespace ContentBuilder.Films;

/// <summary>What the films are drawn of.</summary>
internal static class FilmShapes
{
    public static Outline Shape(params (double X, double Y)[] corners)
    {
        var shape = new Outline();
        shape.Add(corners.Select(static c => new Vector2((float)c.X, (float)c.Y)), closed: true);
        return shape;
    }

    /// <summary>
    /// A polygon of 24 corners, one every 15 degrees.
    /// </summary>
    public static Outline Circle(double x, double y, double radius) =>
        Shape([.. Enumerable.Range(0, 24).Select(k => (x + Math.Cos(k * Math.Tau / 24) * radius, y + Math.Sin(k * Math.Tau / 24) * radius))]);

    public static void Glow(this Canvas canvas, double x, double y, double radius, float opacity) =>
        canvas.Fill(Circle(x, y, radius), new(Colour.Hex("FFD27A")), opacity: opacity);

    /// <summary>A paper lantern in the air.</summary>
    public static void Lantern(this Canvas canvas, double x, double y, double size, float opacity)
    {
        canvas.Glow(x, y, size * 2.6, 0.16f * opacity);
        canvas.Glow(x, y, size * 1.7, 0.22f * opacity);
        // Six corners, with y growing downwards. At (100, 100) and size 10 the body reaches from y
        // 90 to 108 and is widest, 15, at y 98.
        Outline body = Shape((x - size * 0.5, y + size * 0.8), (x - size * 0.75, y - size * 0.2), (x - size * 0.45, y - size), (x + size * 0.45, y - size),
            (x + size * 0.75, y - size * 0.2), (x + size * 0.5, y + size * 0.8));
        canvas.Fill(body, Brush.Down(Colour.Hex("FF9E5E"), Colour.Hex("FFE9A8"), body), opacity: opacity);
    }
}
