using StbTrueTypeSharp;

namespace Widgets;

/// <summary>Turns the curves of a glyph into pixels: how much of each pixel lies inside, or inside an outline around it.</summary>
internal sealed unsafe class GlyphPen
{
    private const byte Move = 1, Line = 2, Curve = 3, Cubic = 4; // the kinds of vertices that the font reader gives
    private const float Quarter = 0.25f;

    /// <summary>Half covered pixels are drawn a little stronger, else light texts look thinner than they are.</summary>
    private static readonly byte[] s_weight = [.. Enumerable.Range(0, 256).Select(static i => (byte)(MathF.Pow(i / 255f, 0.86f) * 255 + 0.5f))];

    private readonly List<(Vector2 A, Vector2 B)> _segments = [];
    private float[] _cover = [], _distance = [];
    private byte[] _pixels = [];
    private Vector2 _at;

    /// <summary>Pixels from the pen to the left side, and from the base line up to the lower side.</summary>
    public int X { get; private set; }

    public int Y { get; private set; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>One byte a pixel, bottom row first.</summary>
    public ReadOnlySpan<byte> Pixels => _pixels.AsSpan(0, Width * Height);

    public void Draw(in GlyphKey key)
    {
        Read(key);
        (Width, Height) = (0, 0);
        if (_segments.Count == 0)
        {
            return;
        }
        float stroke = key.Stroke * Quarter + key.Growth / 16f;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach ((Vector2 a, Vector2 b) in _segments)
        {
            min = Vector2.Min(min, Vector2.Min(a, b));
            max = Vector2.Max(max, Vector2.Max(a, b));
        }
        float reach = stroke > 0 ? stroke + 0.5f : 0;
        Vector2 box = max - min + new Vector2(2 * reach + 2);
        if (!(Math.Max(box.X, box.Y) <= GlyphPages.PageSize))
        {
            return; // it would fit nowhere
        }
        X = (int)MathF.Floor(min.X - reach);
        Y = (int)MathF.Floor(min.Y - reach);
        Width = (int)MathF.Ceiling(max.X + reach) - X + 1;
        Height = (int)MathF.Ceiling(max.Y + reach) - Y;
        Prepare(ref _cover, 0);
        if (_pixels.Length < Width * Height)
        {
            _pixels = new byte[Width * Height];
        }
        var corner = new Vector2(X, Y);
        foreach ((Vector2 a, Vector2 b) in _segments)
        {
            Cover(a - corner, b - corner);
        }
        if (stroke > 0)
        {
            Prepare(ref _distance, float.MaxValue);
            foreach ((Vector2 a, Vector2 b) in _segments)
            {
                Measure(a - corner, b - corner, stroke + 1);
            }
        }
        Write(stroke, isOutline: key.Stroke > 0);
    }

    private void Prepare(ref float[] values, float start)
    {
        int count = Width * Height + 1;
        if (values.Length < count)
        {
            values = new float[count * 2];
        }
        values.AsSpan(0, count).Fill(start);
    }

    private void Write(float stroke, bool isOutline)
    {
        for (int y = 0; y < Height; y++)
        {
            float sum = 0;
            for (int x = 0; x < Width; x++)
            {
                int i = y * Width + x;
                sum += _cover[i];
                float inside = Math.Min(Math.Abs(sum), 1);
                if (stroke > 0)
                {
                    inside = Math.Max(inside, Math.Clamp(stroke + 0.5f - MathF.Sqrt(_distance[i]), 0, 1));
                }
                int share = (int)(inside * 255 + 0.5f);
                _pixels[i] = isOutline ? (byte)share : s_weight[share];
            }
        }
    }

    /// <summary>
    /// Notes at each pixel how the share that lies to the right of the line changes there. Summed up from left to right over all lines,
    /// this gives the covered area.
    /// </summary>
    private void Cover(Vector2 a, Vector2 b)
    {
        float sign = 1;
        if (a.Y > b.Y)
        {
            (a, b, sign) = (b, a, -1);
        }
        if (b.Y - a.Y < 1e-6f)
        {
            return;
        }
        float slope = (b.X - a.X) / (b.Y - a.Y);
        int last = Math.Min((int)MathF.Ceiling(b.Y), Height);
        for (int row = (int)a.Y; row < last; row++)
        {
            float low = Math.Max(a.Y, row), high = Math.Min(b.Y, row + 1);
            float start = a.X + (low - a.Y) * slope, end = a.X + (high - a.Y) * slope;
            CoverRow(row * Width, Math.Min(start, end), Math.Max(start, end), (high - low) * sign);
        }
    }

    /// <summary>A piece of a line inside one row, from left to right.</summary>
    private void CoverRow(int row, float left, float right, float height)
    {
        float perPixel = right - left > 1e-6f ? height / (right - left) : 0;
        for (int x = (int)left; ; x++)
        {
            float from = Math.Max(left, x), to = Math.Min(right, x + 1);
            float part = perPixel == 0 ? height : (to - from) * perPixel;
            float covered = part * (x + 1 - (from + to) * 0.5f);
            _cover[row + x] += covered;
            _cover[row + x + 1] += part - covered;
            if (right <= x + 1)
            {
                return;
            }
        }
    }

    /// <summary>Notes the square of the distance to a line at the middle of each pixel around it.</summary>
    private void Measure(Vector2 a, Vector2 b, float reach)
    {
        Vector2 along = b - a;
        float length = along.LengthSquared(), perLength = length > 1e-9f ? 1 / length : 0;
        int left = Math.Max((int)(Math.Min(a.X, b.X) - reach), 0), right = Math.Min((int)(Math.Max(a.X, b.X) + reach) + 1, Width);
        int bottom = Math.Max((int)(Math.Min(a.Y, b.Y) - reach), 0), top = Math.Min((int)(Math.Max(a.Y, b.Y) + reach) + 1, Height);
        for (int y = bottom; y < top; y++)
        {
            for (int x = left; x < right; x++)
            {
                Vector2 to = new Vector2(x + 0.5f, y + 0.5f) - a;
                float share = Math.Clamp(Vector2.Dot(to, along) * perLength, 0, 1);
                float distance = (to - along * share).LengthSquared();
                ref float nearest = ref _distance[y * Width + x];
                nearest = Math.Min(nearest, distance);
            }
        }
    }

    private void Read(in GlyphKey key)
    {
        _segments.Clear();
        float scale = key.Size * Quarter * key.Font.PerEm, shift = key.Phase * Quarter;
        StbTrueType.stbtt_vertex* vertices;
        int count = StbTrueType.stbtt_GetGlyphShape(key.Font.Shapes, key.Index, &vertices);
        if (count == 0)
        {
            return;
        }
        for (int i = 0; i < count; i++)
        {
            StbTrueType.stbtt_vertex v = vertices[i];
            Vector2 to = new(v.x * scale + shift, v.y * scale);
            Vector2 c0 = new(v.cx * scale + shift, v.cy * scale), c1 = new(v.cx1 * scale + shift, v.cy1 * scale);
            switch (v.type)
            {
                case Move:
                    _at = to;
                    break;
                case Line:
                    LineTo(to);
                    break;
                case Curve:
                    CurveTo(_at + (c0 - _at) * (2 / 3f), to + (c0 - to) * (2 / 3f), to);
                    break;
                case Cubic:
                    CurveTo(c0, c1, to);
                    break;
            }
        }
        StbTrueType.stbtt_FreeShape(key.Font.Shapes, vertices);
    }

    private void LineTo(Vector2 to)
    {
        if (to != _at)
        {
            _segments.Add((_at, to));
            _at = to;
        }
    }

    /// <summary>As many straight pieces as keep it within a twentieth of a pixel.</summary>
    private void CurveTo(Vector2 c0, Vector2 c1, Vector2 to)
    {
        Vector2 start = _at;
        float bend = Math.Max((start - 2 * c0 + c1).Length(), (c0 - 2 * c1 + to).Length());
        int pieces = Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(bend * 15)), 1, 32);
        for (int i = 1; i < pieces; i++)
        {
            float t = i / (float)pieces, u = 1 - t;
            LineTo(start * (u * u * u) + c0 * (3 * u * u * t) + c1 * (3 * u * t * t) + to * (t * t * t));
        }
        LineTo(to);
    }
}
