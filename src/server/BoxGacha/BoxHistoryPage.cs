/*
 * Renders one line per draw of a box, with the prize names in the reader's language and the time
 * of the draw in the server's time zone. BoxOddsPage supplies the page around it and the line
 * format.
 */
using System.Globalization;

namespace Server;

/// <summary>What the player has drawn from a box, the last draw first.</summary>
public sealed class BoxHistoryPage : IWebRequest
{
    private static readonly Words s_title = new("ガチャの履歴", "Your draws", "抽取紀錄");

    public string Path => "/web_gacha_history";

    public object Answer(Fields fields, LocalWorld world) => BoxOddsPage.Visit(fields, world, s_title, static (box, language) => string.Concat(box.Draws.Reverse()
        .Select(draw => BoxOddsPage.Line(string.Join(", ", draw.Prizes.Select(prize => prize.Name.In(language))),
            draw.Time.ToLocalTime().ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture)))));
}
