using System.Text;

namespace ContentBuilder.Core;

/// <summary>Reads a table among the sources. A field with a comma or a quote stands in double quotes, a quote in it is doubled.</summary>
public static class CsvSource
{
    /// <returns>All rows but the first, which names the columns, and empty ones; each with its line from 1.</returns>
    public static IEnumerable<(int Line, string[] Fields)> Rows(string text)
    {
        string[] lines = text.Split('\n');
        for (int i = 1; i < lines.Length; i++)
        {
            if (lines[i].Length > 0)
            {
                yield return (i + 1, Split(lines[i]));
            }
        }
    }

    public static string Field(string text) =>
        text.AsSpan().ContainsAny(',', '"') ? $"\"{text.Replace("\"", "\"\"", StringComparison.Ordinal)}\"" : text;

    private static string[] Split(string line)
    {
        var fields = new List<string>();
        var field = new StringBuilder();
        bool quoted = false;
        for (int i = 0; i < line.Length; i++)
        {
            if (line[i] == '"')
            {
                if (quoted && i + 1 < line.Length && line[i + 1] == '"')
                {
                    field.Append('"');
                    i++;
                }
                else
                {
                    quoted = !quoted;
                }
            }
            else if (line[i] == ',' && !quoted)
            {
                fields.Add(field.ToString());
                field.Clear();
            }
            else
            {
                field.Append(line[i]);
            }
        }
        fields.Add(field.ToString());
        return [.. fields];
    }
}
