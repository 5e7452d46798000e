using ContentBuilder.Vectors;

namespace ContentBuilder.Atlases;

/// <summary>Many pictures on a few pages, in rows from the highest to the lowest.</summary>
public sealed class Sheet
{
    /// <summary>The largest texture that every graphics card takes.</summary>
    public const int LargestPage = 4096;

    // Edge pixels go on outward that far, so that no neighbour shines in.
    private const int Edge = 2;

    // So that the smaller pictures of a page, each half as large as the one before, fit it exactly.
    private const int Even = 32;

    private readonly Dictionary<Canvas, (int Page, int X, int Y)> _places = [];

    /// <param name="pictures">Their order decides between equal heights.</param>
    /// <exception cref="ContentException">One of them is larger than a page.</exception>
    public Sheet(IEnumerable<Canvas> pictures, int side = LargestPage)
    {
        List<int> heights = [0];
        int x = 0, y = 0;
        foreach (Canvas picture in pictures.OrderByDescending(static p => p.Height))
        {
            int width = picture.Width + 2 * Edge, height = picture.Height + 2 * Edge;
            if (Math.Max(width, height) > side)
            {
                throw new ContentException($"A sprite of {picture.Width} x {picture.Height} pixels does not fit on a page of {side}.");
            }
            if (x + width > side)
            {
                (x, y) = (0, heights[^1]);
            }
            if (y + height > side)
            {
                (x, y) = (0, 0);
                heights.Add(0);
            }
            _places.Add(picture, (heights.Count - 1, x + Edge, y + Edge));
            x += width;
            heights[^1] = Math.Max(heights[^1], y + height);
        }
        Pages = [.. heights.Select(height => new Canvas(side, (height + Even - 1) / Even * Even))];
        Parallel.ForEach(_places, place => Copy(place.Key, Pages[place.Value.Page], place.Value.X, place.Value.Y));
    }

    public IReadOnlyList<Canvas> Pages { get; }

    public (int Page, int X, int Y) this[Canvas picture] => _places[picture];

    private static void Copy(Canvas from, Canvas to, int left, int top)
    {
        for (int y = -Edge; y < from.Height + Edge; y++)
        {
            for (int x = -Edge; x < from.Width + Edge; x++)
            {
                to.Pixels[(top + y) * to.Width + left + x] =
                    from.Pixels[Math.Clamp(y, 0, from.Height - 1) * from.Width + Math.Clamp(x, 0, from.Width - 1)];
            }
        }
    }
}
