/*
 * Draws every distinct recipe once, packs the pictures onto shared pages and writes the lists that
 * say where each sprite lies. The rows come from the frames and from SpriteTable; Painter draws
 * them in parallel, Sheet places them, and List turns rows into text. All lists point into the
 * same pages, so the sheet must be complete before the first list is written.
 */
using System.Collections.Concurrent;
using System.Text;

namespace ContentBuilder.Atlases;

/// <summary>
/// Everything that the interface draws, on as few pages as hold it, so that a screen needs few textures. The lists beside them differ by language,
/// because some sprites hold words.
/// </summary>
public sealed class AtlasMaker : IContentMaker
{
    public void Make(ContentOutput output)
    {
        var painter = new Painter(output);
        SpriteTable.Row[] rows = [.. painter.FrameNames.Select(static f =>
            new SpriteTable.Row(f, ["frame " + f, "frame " + f, "frame " + f], "frames", 0)), .. SpriteTable.Read(output)];
        var art = new ConcurrentDictionary<string, Art>();
        // Rows and languages often share a recipe. The first row that asks for it stands for all
        // of them, and its file and line are named when drawing fails.
        Parallel.ForEach(rows.SelectMany(static r => r.Recipes.Select(recipe => (Recipe: recipe, r.File, r.Line))).DistinctBy(static r => r.Recipe), r =>
        {
            try
            {
                art[r.Recipe] = painter.Draw(r.Recipe);
            }
            catch (FormatException e)
            {
                throw new ContentException(r.File, r.Line, e.Message);
            }
        });
        // Parallel drawing fills the dictionary in no fixed order. Sorting by recipe hands the
        // pictures to the sheet in the same order every time.
        var sheet = new Sheet(art.OrderBy(static a => a.Key, StringComparer.Ordinal).Select(static a => a.Value.Picture));
        for (int page = 0; page < sheet.Pages.Count; page++)
        {
            output.BuiltIn($"UI/{PageName(page)}", sheet.Pages[page].ToPng());
        }
        // The position of a language here is its position in a row's Recipes, so the order must
        // match the table's.
        foreach ((int index, string language) in ((string[])["ja", "en", "zh-tw"]).Index())
        {
            string list = List(rows, r => art[r.Recipes[index]], sheet);
            output.BuiltIn($"UI/UI01Atlas_{language}.atlas", list);
            output.BuiltIn($"UI/UISub03Atlas_{language}.atlas", list);
        }
        // Only rows whose first recipe draws a key or a cap, with the pictures of the first
        // language.
        output.BuiltIn("UI/UISwitchArt.atlas",
            List(rows.Where(static r => r.Recipes[0].StartsWith("key ", StringComparison.Ordinal)
            || r.Recipes[0].StartsWith("cap ", StringComparison.Ordinal)), r => art[r.Recipes[0]], sheet));
        output.BuiltIn("UI/UIEmoteAtlas.atlas",
            List(rows.Where(static r => r.Name.StartsWith("emote_icon_", StringComparison.Ordinal)), r => art[r.Recipes[0]], sheet));
        foreach (SpriteTable.Row row in rows)
        {
            output.Name("sprite " + row.Name);
        }
    }

    private static string List(IEnumerable<SpriteTable.Row> rows, Func<SpriteTable.Row, Art> artOf, Sheet sheet)
    {
        // The first page is named apart, so this counts from 1: three pages give "ui2.png" and
        // "ui3.png", a single page an empty list.
        string more = string.Join(',', Enumerable.Range(1, sheet.Pages.Count - 1).Select(static page => $"\"{PageName(page)}\""));
        var text = new StringBuilder($"{{ \"picture\": \"{PageName(0)}\", \"morePages\": [{more}], \"pixelsPerUnit\": {Painter.Scale}, \"sprites\": {{");
        string gap = "\n";
        foreach (SpriteTable.Row row in rows)
        {
            Art art = artOf(row);
            (int page, int x, int y) = sheet[art.Picture];
            text.Append($"{gap}\"{row.Name}\":{{\"page\":{page},\"at\":[{x},{y},{art.Picture.Width},{art.Picture.Height}]{Sides("border", art.Border)}{Sides("reach", art.Reach)}}}");
            gap = ",\n";
        }
        return text.Append("\n} }\n").ToString();
    }

    /// <summary>
    /// Names count from 1 and the first has no number: index 0 is ui.png, index 1 is ui2.png.
    /// </summary>
    private static string PageName(int page) => page == 0 ? "ui.png" : $"ui{page + 1}.png";

    /// <summary>
    /// Sides are kept in units but listed in pixels: 4,6,4,6 becomes 8,12,8,12. Without sides, or
    /// with zeros only, the entry is left out.
    /// </summary>
    private static string Sides(string name, int[]? units) =>
        units is null || units.All(static u => u == 0) ? "" : $",\"{name}\":[{string.Join(',', units.Select(static u => u * Painter.Scale))}]";
}
