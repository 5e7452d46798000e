using ContentBuilder.Vectors;

namespace ContentBuilder.Pictures;

/// <summary>
/// The banners of the gachas that are drawn from boxes, with their names in each language: for the list, for the page, and for the main menu.
/// </summary>
public sealed class BoxBannerMaker : IContentMaker
{
    private const string Table = "server/boxes.csv";
    private const int LightFromRight = 110;

    private static readonly string[] s_languages = ["ja", "en", "zhtw"];

    /// <summary>The letters are of one size on the screen, where the banner of the menu is the smallest.</summary>
    private static readonly (string Place, int Width, int Letters)[] s_places = [("List", 720, 37), ("Top", 1120, 37), ("Banner", 2500, 58)];

    private static readonly Dictionary<string, PrizeLandscape> s_looks = new()
    {
        ["lantern"] = new("2B2A6B", "9A6BB0", "3A2F73", "FFD86B", "locked-chest", "old-lantern", "crown"),
        ["harbour"] = new("2F7FC4", "BFE9F2", "2C6E9E", "FFF3D6", "open-treasure-chest", "salmon", "diamond-ring"),
    };

    public void Make(ContentOutput output)
    {
        TypeFace letters = new(output.ReadBytes("fonts/ZenMaruGothic_700Bold.ttf"), new(output.ReadBytes("fonts/more/NotoSansTC_500Medium.ttf")));
        foreach ((int line, string[] row) in CsvSource.Rows(output.ReadText(Table)).Where(static row => !row.Fields[0].StartsWith('#')).Skip(1))
        {
            string box = row[0];
            string[] names = row[1].Split('~');
            if (names.Length != s_languages.Length || !s_looks.TryGetValue(box, out PrizeLandscape? look))
            {
                throw new ContentException(Table, line, "A box needs a name in three languages, and a banner in BoxBannerMaker.");
            }
            foreach ((string place, int width, int size) in s_places)
            {
                PrizeLandscape shown = place == "List" ? look with { Things = look.Things[..1] } : look; // a short banner has no room for more beside its name
                Canvas picture = shown.Draw(output, $"{box} {place}", width, width - LightFromRight);
                foreach ((string language, string name) in s_languages.Zip(names))
                {
                    Canvas banner = new(picture.Width, picture.Height);
                    banner.Draw(picture);
                    Write(banner, letters, name, size);
                    output.BuiltIn($"gacha/{box}/{language}{place}.png", banner.ToPng());
                }
            }
        }
    }

    /// <summary>Light with an edge of ink, in the lower left corner.</summary>
    private static void Write(Canvas banner, TypeFace letters, string name, int size)
    {
        Outline text = letters.Write(name, size, SvgPicture.Fine, out _).Moved(Matrix3x2.CreateTranslation(size * 0.8f, banner.Height - size * 0.8f));
        banner.Fill(Stroker.Stroke(text, size * 0.2f, LineJoin.Round, LineCap.Round, SvgPicture.Fine), new Brush(Colour.Hex("10142E")));
        banner.Fill(text, new Brush(Colour.Hex("FFF8EA")));
    }
}
