using System.Globalization;

namespace Server;

/// <summary>The chance of every prize, by the very numbers that the next draw goes by.</summary>
public sealed class BoxOddsPage : IWebRequest
{
    private static readonly Words s_title = new("提供割合", "Prize rates", "中獎機率"), s_left = new("のこり", "left", "剩餘");

    public string Path => "/web_gacha_ratio";

    public object Answer(Fields fields, LocalWorld world) => Visit(fields, world, s_title, static (box, language) => string.Concat(box.Odds
        .OrderBy(static prize => prize.Chance)
        .Select(prize => Line(prize.Kind.Name.In(language), $"{prize.Chance.ToString("P2", CultureInfo.InvariantCulture)} ({s_left.In(language)} {prize.Left})"))));

    /// <summary>A page about a box of the player whose token the client has put into the address.</summary>
    /// <param name="write">Gets the box and the language.</param>
    internal static Page Visit(Fields fields, LocalWorld world, Words title, Func<PrizeBox, string, string> write)
    {
        string language = fields.Language();
        BoxShelf shelf = world.Accounts.Visit(fields.Text("token")) is { } account ? world.RosterOf(account).State<BoxShelf>() : new();
        lock (world.Gate)
        {
            PrizeBox box = shelf.Find(fields.Text("id")) ?? throw Fields.Bad("id");
            return new($"{box.Kind.Name.In(language)} – {title.In(language)}", $"<table style=\"width:100%\">{write(box, language)}</table>");
        }
    }

    internal static string Line(string name, string value) => $"<tr><td>{Page.Text(name)}</td><td style=\"text-align:right\">{Page.Text(value)}</td></tr>";
}
