using ContentBuilder.Vectors;

namespace ContentBuilder.Atlases;

/// <summary>Many pictures on one, in rows from the highest to the lowest.</summary>
public sealed class Sheet
{
    // Edge pixels go on outward that far, so that no neighbour shines in.
    private const int Edge = 2;
    private const int Width = 2048;

    private readonly Dictionary<Canvas, (int X, int Y)> _places = [];

    /// <param name="pictures">Their order decides between equal heights.</param>
    public Sheet(IEnumerable<Canvas> pictures)
    {
        int x = 0, y = 0, row = 0;
        foreach (Canvas picture in pictures.OrderByDescending(static p => p.Height))
        {
            if (x + picture.Width + 2 * Edge > Width)
            {
                (x, y, row) = (0, y + row, 0);
            }
            _places.Add(picture, (x + Edge, y + Edge));
            x += picture.Width + 2 * Edge;
            row = Math.Max(row, picture.Height + 2 * Edge);
        }
        Picture = new Canvas(Width, (y + row + 3) / 4 * 4);
        Parallel.ForEach(_places, place => Copy(place.Key, place.Value.X, place.Value.Y));
    }

    public Canvas Picture { get; }

    public (int X, int Y) this[Canvas picture] => _places[picture];

    private void Copy(Canvas from, int left, int top)
    {
        for (int y = -Edge; y < from.Height + Edge; y++)
        {
            for (int x = -Edge; x < from.Width + Edge; x++)
            {
                Picture.Pixels[(top + y) * Width + left + x] =
                    from.Pixels[Math.Clamp(y, 0, from.Height - 1) * from.Width + Math.Clamp(x, 0, from.Width - 1)];
            }
        }
    }
}
