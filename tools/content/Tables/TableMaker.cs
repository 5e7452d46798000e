using System.Text;

namespace ContentBuilder.Tables;

/// <summary>
/// The client's tables. Most ship as they are. Those in "res" become one file for each language: a field "もちもの~Items~道具" holds the
/// Japanese, English and Chinese text.
/// </summary>
public sealed class TableMaker : IContentMaker
{
    /// <summary>The folders under which the client looks for its language.</summary>
    public static readonly IReadOnlyList<string> Folders = ["master", "slave", "zh-tw"];

    public void Make(ContentOutput output)
    {
        const string root = "tables/", byLanguage = "tables/res/";
        foreach (string table in output.Sources("tables"))
        {
            if (!table.StartsWith(byLanguage, StringComparison.Ordinal))
            {
                output.BuiltIn(table[root.Length..], output.ReadBytes(table));
                continue;
            }
            for (int language = 0; language < Folders.Count; language++)
            {
                output.BuiltIn($"res/locale/{Folders[language]}/{table[byLanguage.Length..]}", InLanguage(table, output.ReadText(table), language));
            }
        }
    }

    private static string InLanguage(string table, string text, int language)
    {
        var result = new StringBuilder();
        string[] lines = text.Split('\n');
        for (int i = 0; i < lines.Length; i++)
        {
            // The first line explains the columns.
            IEnumerable<string> fields = i == 0 ? [] : lines[i].Split(',').Select(field => field.Split('~') switch
            {
                [string same] => same,
                { Length: 3 } texts => texts[language],
                _ => throw new ContentException(table, i + 1, $"\"{field}\" needs a text for each of the three languages."),
            });
            result.AppendJoin(',', fields).Append(i + 1 < lines.Length ? "\n" : "");
        }
        return result.ToString();
    }
}
