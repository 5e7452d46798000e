using System.Globalization;
using System.Xml.Linq;
using ContentBuilder.Vectors;

namespace ContentBuilder.Pictures;

/// <summary>The banners of all gachas: stars over hills, and in the light what there is to win.</summary>
/// <param name="Things">Names of item icons. The first stands in the light, the others left of it.</param>
internal sealed record PrizeLandscape(string Sky, string Horizon, string Hill, string Light, params string[] Things)
{
    public const int Height = 200;

    /// <summary>From the middle of the light to the left edges of the first thing and of the one beside it, and from there to that of the next.</summary>
    private const int FirstThing = 80, SecondThing = 237, ThingStep = 96;
    private const int FirstThingY = 18, OtherThingsY = 84, HighestStar = 6, LowestStar = 136;

    /// <summary>Of icons that are 512 wide.</summary>
    private const double FirstThingSize = 0.33, OtherThingsSize = 0.18;

    /// <param name="light">From the left edge to the middle of the light.</param>
    /// <param name="pixels">Pixels a unit.</param>
    public Canvas Draw(ContentOutput output, string name, int width, int light, float pixels = 1)
    {
        var dice = new Dice(width);
        string stars = string.Concat(Enumerable.Range(0, width / 22).Select(i => Invariant(
            $"<circle cx=\"{dice.Between(0, width):0}\" cy=\"{dice.Between(HighestStar, LowestStar):0}\" r=\"{1 + i % 3}\" fill=\"#{Light}\" fill-opacity=\"{0.35 + 0.2 * (i % 4)}\"/>")));
        string hills = string.Concat(Enumerable.Range(0, 2).Select(row => $"<path fill=\"#{Hill}\" fill-opacity=\"{(row == 0 ? "0.55" : "1")}\" d=\"M0 {Height}"
            + string.Concat(Enumerable.Range(0, width / 80 + 2).Select(i => Invariant($"L{i * 80 - 20} {138 + row * 26 - (i * (row + 3) * 37 % 46)}"))) + $"L{width} {Height}Z\"/>"));
        string things = string.Concat(Things.Select((thing, i) => i == 0
            ? Thing(PathOf(output, thing), light - FirstThing, FirstThingY, FirstThingSize)
            : Thing(PathOf(output, thing), light - SecondThing - (i - 1) * ThingStep, OtherThingsY, OtherThingsSize)));
        string text = $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{Height}"><defs>
            <linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#{Sky}"/><stop offset="1" stop-color="#{Horizon}"/></linearGradient></defs>
            <rect width="{width}" height="{Height}" fill="url(#sky)"/>{stars}
            <circle cx="{light}" cy="100" r="92" fill="#{Light}" fill-opacity="0.22"/>{hills}{things}</svg>
            """;
        return new SvgPicture(name, text).Draw(pixels);
    }

    /// <summary>A shape in the colour of the light, with its shadow.</summary>
    private string Thing(string shape, int x, int y, double size) => Invariant(
        $"<g transform=\"translate({x},{y}) scale({size})\"><path fill=\"#1B1B48\" fill-opacity=\"0.5\" transform=\"translate(14,18)\" d=\"{shape}\"/><path fill=\"#{Light}\" d=\"{shape}\"/></g>");

    private static string PathOf(ContentOutput output, string icon) =>
        XDocument.Parse(output.ReadText($"icons/items/{icon}.svg")).Descendants().First(static e => e.Name.LocalName == "path").Attribute("d")!.Value;

    private static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
