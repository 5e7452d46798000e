using System.Text.RegularExpressions;

namespace ContentBuilder.Atlases;

/// <summary>
/// Reads the tables in "atlases/sprites": name, recipe and, where a picture holds words, the recipes for English and Chinese.
/// "{1..9}" and "{A|B}" in a name stand for one sprite each; "$" in the recipe is what stood there. Several recipes parted by " / " take turns.
/// </summary>
public sealed partial class SpriteTable
{
    /// <summary>One sprite name.</summary>
    /// <param name="Recipes">For Japanese, English and Chinese.</param>
    public sealed record Row(string Name, string[] Recipes, string File, int Line);

    /// <exception cref="ContentException">A line is malformed, or two files give one name different pictures.</exception>
    public static IReadOnlyCollection<Row> Read(ContentOutput sources)
    {
        var rows = new Dictionary<string, Row>();
        foreach (Row row in sources.Sources("atlases/sprites", "*.csv").SelectMany(file => Read(file, sources.ReadText(file))))
        {
            // Within a file the earlier line holds, so that a group may follow its exceptions.
            if (!rows.TryAdd(row.Name, row) && rows[row.Name] is var first && first.File != row.File && !first.Recipes.SequenceEqual(row.Recipes))
            {
                throw new ContentException(row.File, row.Line, $"{row.Name} has another recipe in {first.File}.");
            }
        }
        return rows.Values;
    }

    private static IEnumerable<Row> Read(string file, string table)
    {
        string[] lines = table.Split('\n');
        for (int i = 1; i < lines.Length; i++)
        {
            if (lines[i].Length == 0 || lines[i][0] == '#')
            {
                continue;
            }
            string[] fields = lines[i].Split(',');
            if (fields.Length is not (2 or 4) || fields[0].Length == 0)
            {
                throw new ContentException(file, i + 1, "A line holds a name and a recipe, or one for each of the three languages.");
            }
            string[] turns = fields[1].Split(" / ");
            int turn = 0;
            foreach ((string name, string value) in Names(fields[0]))
            {
                string recipe = turns[turn++ % turns.Length].Replace("$", value, StringComparison.Ordinal);
                yield return new Row(name, fields.Length == 2 ? [recipe, recipe, recipe] : fields[1..], file, i + 1);
            }
        }
    }

    internal static IEnumerable<(string Name, string Value)> Names(string pattern)
    {
        Match group = Group().Match(pattern);
        if (!group.Success)
        {
            return [(pattern, "")];
        }
        string inside = group.Groups[1].Value;
        string[] ends = inside.Split("..");
        // "01..20" keeps its width.
        IEnumerable<string> values = ends.Length == 2
            ? Enumerable.Range(int.Parse(ends[0]), int.Parse(ends[1]) - int.Parse(ends[0]) + 1).Select(n => n.ToString($"D{ends[0].Length}"))
            : inside.Split('|');
        return values.SelectMany(value => Names(string.Concat(pattern.AsSpan(0, group.Index), value, pattern.AsSpan(group.Index + group.Length)))
            .Select(deeper => (deeper.Name, deeper.Value.Length > 0 ? deeper.Value : value)));
    }

    [GeneratedRegex(@"\{([^}]*)\}")]
    private static partial Regex Group();
}
