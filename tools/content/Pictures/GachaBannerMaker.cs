using System.Globalization;
using System.Xml.Linq;
using ContentBuilder.Vectors;

namespace ContentBuilder.Pictures;

/// <summary>The banners of the gachas: a prize in the light, over a sky of stripes. The client writes the name beside it.</summary>
public sealed class GachaBannerMaker : IContentMaker
{
    private const int Width = 640, Height = 280, Rays = 14;

    private static readonly (string Name, string Top, string Bottom, string Light, string[] Things)[] s_banners = [
        ("dawn", "F28FB1", "FFD9A0", "FFF6DC", ["crown", "diamond-ring"]),
        ("dusk", "3B2E7E", "B067B8", "FFE08A", ["old-lantern", "crown"]),
        ("treasury", "1F6F78", "9BD8C4", "FFF0B8", ["locked-chest", "diamond-ring"]),
        ("lottery", "D9603B", "FFC95E", "FFFDF2", ["open-treasure-chest", "salmon"])];

    public void Make(ContentOutput output)
    {
        foreach ((string name, string top, string bottom, string light, string[] things) in s_banners)
        {
            string[] shapes = [.. things.Select(thing => PathOf(output, thing))];
            output.BuiltIn($"draws/{name}.png", new SvgPicture(name, Draw(top, bottom, light, shapes)).Draw(1).ToPng());
        }
    }

    private static string PathOf(ContentOutput output, string icon) =>
        XDocument.Parse(output.ReadText($"icons/items/{icon}.svg")).Descendants().First(static e => e.Name.LocalName == "path").Attribute("d")!.Value;

    private static string Draw(string top, string bottom, string light, string[] things)
    {
        string rays = string.Concat(Enumerable.Range(0, Rays).Select(i =>
        {
            (double sin, double cos) = Math.SinCos(i * Math.Tau / Rays);
            (double nextSin, double nextCos) = Math.SinCos((i + 0.5) * Math.Tau / Rays);
            return Invariant($"<path fill=\"#{light}\" fill-opacity=\"0.25\" d=\"M320 140L{320 + 500 * cos:0} {140 + 500 * sin:0}L{320 + 500 * nextCos:0} {140 + 500 * nextSin:0}Z\"/>");
        }));
        string icons = Invariant($"""
            <g transform="translate(225,45) scale(0.37)"><path fill="#2B2350" fill-opacity="0.35" transform="translate(12,16)" d="{things[0]}"/><path fill="#{light}" d="{things[0]}"/></g>
            <g transform="translate(470,150) scale(0.19)"><path fill="#{light}" fill-opacity="0.85" d="{things[1]}"/></g>
            """);
        return $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{Width}" height="{Height}"><defs>
            <linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#{top}"/><stop offset="1" stop-color="#{bottom}"/></linearGradient></defs>
            <rect width="{Width}" height="{Height}" fill="url(#sky)"/>{rays}<circle cx="320" cy="140" r="112" fill="#{light}" fill-opacity="0.3"/>{icons}</svg>
            """;
    }

    private static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
