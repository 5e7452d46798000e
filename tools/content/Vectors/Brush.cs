namespace ContentBuilder.Vectors;

/// <summary>One colour, or colours along a line. Colours are mixed before their alpha is multiplied in, as browsers do.</summary>
public sealed class Brush
{
    private readonly (float At, Colour Colour)[] _stops;
    private readonly Matrix3x2 _toLine;

    public Brush(Colour colour) => _stops = [(0, colour)];

    /// <param name="stops">In rising order, from 0 at the start of the line to 1 at its end.</param>
    public Brush((float At, Colour Colour)[] stops, Vector2 from, Vector2 to, Matrix3x2 toPixels)
    {
        _stops = stops;
        Vector2 line = to - from;
        Matrix3x2.Invert(new Matrix3x2(line.X, line.Y, -line.Y, line.X, from.X, from.Y) * toPixels, out _toLine);
    }

    /// <summary>From the top of a shape to its bottom.</summary>
    public static Brush Down(Colour top, Colour bottom, Outline shape) =>
        new([(0, top), (1, bottom)], shape.Bounds.Min, new Vector2(shape.Bounds.Min.X, shape.Bounds.Max.Y), Matrix3x2.Identity);

    /// <returns>The colour at the middle of a pixel, alpha multiplied in.</returns>
    public Vector4 At(int x, int y)
    {
        Colour c = _stops.Length == 1 ? _stops[0].Colour : Mixed(Vector2.Transform(new Vector2(x + 0.5f, y + 0.5f), _toLine).X);
        return new Vector4(c.R * c.A, c.G * c.A, c.B * c.A, c.A);
    }

    private Colour Mixed(float at)
    {
        for (int i = 0; i < _stops.Length; i++)
        {
            if (at <= _stops[i].At)
            {
                return i == 0 ? _stops[0].Colour
                    : Colour.Mix(_stops[i - 1].Colour, _stops[i].Colour, (at - _stops[i - 1].At) / (_stops[i].At - _stops[i - 1].At));
            }
        }
        return _stops[^1].Colour;
    }
}
