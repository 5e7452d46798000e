/*
 * Works out the cover of a shape by cutting each row of pixels into sample lines. Fill first
 * limits the work to the part of the shape's box that lies on the canvas, then Cross notes where
 * the edges meet each sample line. Sorted from left to right, these crossings bound the spans
 * inside the shape, and AddSpan adds their lengths to the pixels they touch.
 */
namespace ContentBuilder.Vectors;

/// <summary>How much of each pixel a shape covers, from 0 to 1.</summary>
public sealed class Mask
{
    // Lines of samples in a pixel. Along a line the cover is exact.
    private const int Lines = 16;

    private Mask(int left, int top, int width, int height)
    {
        (Left, Top, Width, Height) = (left, top, width, height);
        Cover = new float[width * height];
    }

    /// <summary>The first pixel on the canvas that the mask holds.</summary>
    public int Left { get; }
    public int Top { get; }
    public int Width { get; }
    public int Height { get; }
    public float[] Cover { get; }

    /// <summary>
    /// A negative offset becomes a huge number as uint, so one comparison tests both ends. Outside
    /// the mask the cover is 0.
    /// </summary>
    public float this[int x, int y] =>
        (uint)(x - Left) < (uint)Width && (uint)(y - Top) < (uint)Height ? Cover[(y - Top) * Width + x - Left] : 0;

    /// <param name="shape">In pixels.</param>
    /// <param name="evenOdd">Whether holes come from counting lines instead of their direction.</param>
    public static Mask Fill(Outline shape, bool evenOdd, int canvasWidth, int canvasHeight)
    {
        (Vector2 min, Vector2 max) = shape.Bounds;
        // With left as the lower limit for right, a shape beyond the canvas gives a width of 0 and
        // not a negative one.
        int left = Math.Clamp((int)MathF.Floor(min.X), 0, canvasWidth), right = Math.Clamp((int)MathF.Ceiling(max.X), left, canvasWidth);
        int top = Math.Clamp((int)MathF.Floor(min.Y), 0, canvasHeight), bottom = Math.Clamp((int)MathF.Ceiling(max.Y), top, canvasHeight);
        var mask = new Mask(left, top, right - left, bottom - top);
        var crossings = new List<(float X, int Turn)>[mask.Height * Lines];
        foreach (Contour contour in shape.Contours)
        {
            for (int i = 0; i < contour.Points.Length; i++)
            {
                // The remainder leads the last point back to the first, so open contours are
                // filled as if closed.
                Cross(contour.Points[i], contour.Points[(i + 1) % contour.Points.Length]);
            }
        }
        for (int line = 0; line < crossings.Length; line++)
        {
            if (crossings[line] is not { } found)
            {
                continue;
            }
            found.Sort(static (a, b) => a.X.CompareTo(b.X));
            Span<float> row = mask.Cover.AsSpan(line / Lines * mask.Width, mask.Width);
            int turns = 0;
            for (int i = 0; i + 1 < found.Count; i++)
            {
                turns += found[i].Turn;
                // Two nested squares drawn the same way give the turns 1, 2, 1, 0: the non-zero
                // rule fills the inner one, the even-odd rule leaves it open.
                if (evenOdd ? (turns & 1) != 0 : turns != 0)
                {
                    AddSpan(row, found[i].X - left, found[i + 1].X - left);
                }
            }
        }
        return mask;

        void Cross(Vector2 a, Vector2 b)
        {
            int turn = 1;
            if (a.Y > b.Y)
            {
                (a, b, turn) = (b, a, -1);
            }
            // Counts a sample line if its middle lies from a.Y up to but without b.Y, so a corner
            // shared by two edges is not counted twice. Level edges get no line, and their slope
            // stays unused.
            int first = Math.Max(0, (int)MathF.Ceiling((a.Y - top) * Lines - 0.5f));
            int end = Math.Min(crossings.Length, (int)MathF.Ceiling((b.Y - top) * Lines - 0.5f));
            float slope = (b.X - a.X) / (b.Y - a.Y);
            for (int line = first; line < end; line++)
            {
                float y = top + (line + 0.5f) / Lines;
                (crossings[line] ??= []).Add((a.X + (y - a.Y) * slope, turn));
            }
        }
    }

    private static void AddSpan(Span<float> row, float from, float to)
    {
        from = Math.Clamp(from, 0, row.Length);
        to = Math.Clamp(to, 0, row.Length);
        for (int x = (int)from; x < to; x++)
        {
            // A span from 1.25 to 2.5 adds 0.75 / 16 to pixel 1 and 0.5 / 16 to pixel 2.
            row[x] += (MathF.Min(to, x + 1) - MathF.Max(from, x)) / Lines;
        }
    }
}
