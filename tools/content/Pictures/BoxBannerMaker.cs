using System.Globalization;
using System.Xml.Linq;
using ContentBuilder.Vectors;

namespace ContentBuilder.Pictures;

/// <summary>The banners of the gachas that are drawn from boxes: for the list, for the page, and for the main menu. The client writes their names on them.</summary>
public sealed class BoxBannerMaker : IContentMaker
{
    private const int Height = 200;

    private static readonly (string Place, int Width)[] s_places = [("List", 640), ("Top", 1120), ("Banner", 1600)];

    /// <summary>Sky above and below, hills, light, and the things that stand on them.</summary>
    private static readonly (string Box, string Sky, string Horizon, string Hill, string Light, string[] Things)[] s_boxes = [
        ("lantern", "2B2A6B", "9A6BB0", "3A2F73", "FFD86B", ["locked-chest", "old-lantern", "crown"]),
        ("harbour", "2F7FC4", "BFE9F2", "2C6E9E", "FFF3D6", ["open-treasure-chest", "salmon", "diamond-ring"])];

    public void Make(ContentOutput output)
    {
        foreach ((string box, string sky, string horizon, string hill, string light, string[] things) in s_boxes)
        {
            string[] shapes = [.. things.Select(thing => PathOf(output, thing))];
            foreach ((string place, int width) in s_places)
            {
                string text = Draw(width, sky, horizon, hill, light, place == "List" ? shapes[..1] : shapes); // a short banner has no room for more beside its name
                output.BuiltIn($"gacha/{box}{place}.png", new SvgPicture($"{box} {place}", text).Draw(1).ToPng());
            }
        }
    }

    private static string PathOf(ContentOutput output, string icon) =>
        XDocument.Parse(output.ReadText($"icons/items/{icon}.svg")).Descendants().First(static e => e.Name.LocalName == "path").Attribute("d")!.Value;

    private static string Draw(int width, string sky, string horizon, string hill, string light, string[] things)
    {
        string stars = string.Concat(Enumerable.Range(0, width / 22).Select(i => Invariant(
            $"<circle cx=\"{i * 173 % width}\" cy=\"{i * 67 % 130 + 6}\" r=\"{1 + i % 3}\" fill=\"#{light}\" fill-opacity=\"{0.35 + 0.2 * (i % 4)}\"/>")));
        string hills = string.Concat(Enumerable.Range(0, 2).Select(row => $"<path fill=\"#{hill}\" fill-opacity=\"{(row == 0 ? "0.55" : "1")}\" d=\"M0 {Height}"
            + string.Concat(Enumerable.Range(0, width / 80 + 2).Select(i => Invariant($"L{i * 80 - 20} {138 + row * 26 - (i * (row + 3) * 37 % 46)}"))) + $"L{width} {Height}Z\"/>"));
        string icons = string.Concat(things.Select((shape, i) => Invariant(
            $"<g transform=\"translate({width - 190 - (i == 0 ? 0 : 95 + i * 62)},{(i == 0 ? 18 : 84)}) scale({(i == 0 ? 0.33 : 0.18)})\"><path fill=\"#1B1B48\" fill-opacity=\"0.5\" transform=\"translate(14,18)\" d=\"{shape}\"/><path fill=\"#{light}\" d=\"{shape}\"/></g>")));
        return $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{Height}"><defs>
            <linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#{sky}"/><stop offset="1" stop-color="#{horizon}"/></linearGradient></defs>
            <rect width="{width}" height="{Height}" fill="url(#sky)"/>{stars}
            <circle cx="{width - 110}" cy="100" r="92" fill="#{light}" fill-opacity="0.22"/>{hills}{icons}</svg>
            """;
    }

    private static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
