namespace Widgets;

/// <summary>All glyphs that were drawn, at their real pixel size, on shared textures. Main thread.</summary>
internal static class GlyphPages
{
    public const int PageSize = 1024;

    private const int MostPages = 8, Gap = 1;

    private static readonly Dictionary<GlyphKey, GlyphSpot> s_spots = [];
    private static readonly List<Texture> s_pages = [];
    private static readonly GlyphPen s_pen = new();
    private static int s_page = -1, s_x, s_y, s_rowHeight;

    /// <summary>Grows when all glyphs were thrown away; labels then make their quads again.</summary>
    public static int Version { get; private set; }

    public static int Count => s_spots.Count;

    /// <summary>Starts anew when the pages are full. Between frames only, because quads point to places on the pages.</summary>
    public static void MakeRoom()
    {
        if (s_page >= MostPages)
        {
            s_spots.Clear();
            foreach (Texture page in s_pages.Skip(MostPages))
            {
                Scene.DestroyNow(page);
            }
            s_pages.RemoveRange(MostPages, s_pages.Count - MostPages);
            (s_page, s_x, s_y, s_rowHeight) = (0, 0, 0, 0);
            Version++;
        }
    }

    public static GlyphSpot Get(in GlyphKey key)
    {
        if (!s_spots.TryGetValue(key, out GlyphSpot spot))
        {
            s_spots[key] = spot = Draw(key);
        }
        return spot;
    }

    private static GlyphSpot Draw(in GlyphKey key)
    {
        s_pen.Draw(key);
        int width = s_pen.Width, height = s_pen.Height;
        if (width == 0 || height == 0)
        {
            return default;
        }
        Texture page = Room(width, height);
        page.Write(s_x, s_y, width, height, s_pen.Pixels);
        const float Pixel = 1f / PageSize;
        var spot = new GlyphSpot(page, new(s_x * Pixel, s_y * Pixel, width * Pixel, height * Pixel), s_pen.X, s_pen.Y, width, height);
        s_x += width + Gap;
        s_rowHeight = Math.Max(s_rowHeight, height + Gap);
        return spot;
    }

    /// <summary>Rows of glyphs, filled from left to right.</summary>
    private static Texture Room(int width, int height)
    {
        if (s_page >= 0 && s_x + width > PageSize)
        {
            s_x = 0;
            s_y += s_rowHeight;
            s_rowHeight = 0;
        }
        if (s_page < 0 || s_y + height > PageSize)
        {
            (s_x, s_y, s_rowHeight) = (0, 0, 0);
            s_page++;
        }
        if (s_page == s_pages.Count)
        {
            s_pages.Add(new Texture(PageSize, PageSize, format: TextureFormat.One) { Name = $"Glyphs {s_page}" });
        }
        return s_pages[s_page];
    }
}
