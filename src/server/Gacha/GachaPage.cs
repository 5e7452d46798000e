using System.Globalization;

namespace Server;

/// <summary>A page about a gacha: each of its prizes with the very chance that it is drawn by.</summary>
public sealed class GachaPage : IWebRequest
{
    private const string Address = "/gacha_page";

    private static readonly Words s_bonus = new("星10個と交換", "for ten stars", "以10顆星兌換");

    public string Path => Address;

    /// <summary>The client fills in the host and the language.</summary>
    public static string AddressOf(GachaKind kind) => $"http://[R_REGION_SITE_HOST]{Address}?id={kind.Id}&lang=[lang]";

    public object Answer(Fields fields, LocalWorld world)
    {
        string language = fields.Language();
        GachaKind kind = GachaKind.All.FirstOrDefault(one => one.Id == fields.Text("id")) ?? throw Fields.Bad("id");
        IEnumerable<string> lines = kind.Odds.OrderBy(static one => one.Chance).Select(one => BoxOddsPage.Line(
            $"{one.Prize.Kind.Name.In(language)} ×{one.Prize.Count}",
            one.Chance > 0 ? one.Chance.ToString("P2", CultureInfo.InvariantCulture) : s_bonus.In(language)));
        return new Page(kind.Name.In(language), $"<table style=\"width:100%\">{string.Concat(lines)}</table>");
    }
}
