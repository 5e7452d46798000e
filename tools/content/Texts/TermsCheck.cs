/*
 * Checks texts kept in three languages against the terms that Terms.Read loads. Make first walks
 * the cut-scene tables, where each language has a field of its own, then the files of "tables/res"
 * and "server", where one piece holds the languages with "~" between them. Terms.Check throws at
 * the first fault, so Make ends there.
 */
namespace ContentBuilder.Texts;

/// <summary>
/// Holds the texts outside the folder "texts" to the list of terms: cut-scenes, tables ("もちもの~Items~物品") and the local server. It makes nothing.
/// </summary>
public sealed class TermsCheck : IContentMaker
{
    public void Make(ContentOutput output)
    {
        Terms terms = Terms.Read(output);
        foreach (string file in output.Sources("cutscenes", "*.csv"))
        {
            foreach ((int line, string[] fields) in CsvSource.Rows(output.ReadText(file)).Where(static row => row.Fields.Length == 4))
            {
                terms.Check(file, line, fields[1..], isTalk: true); // behind the key
            }
        }
        foreach (string file in output.Sources("tables/res").Concat(output.Sources("server")))
        {
            string text = output.ReadText(file);
            // A field of a table may hold several texts with "|" between them. Other files go line
            // by line, and Index counts from 0, hence the 1 added.
            IEnumerable<(int Line, string[] Fields)> lines = file.EndsWith(".csv", StringComparison.Ordinal)
                ? CsvSource.Rows(text).Select(static row => (row.Line, row.Fields.SelectMany(static field => field.Split('|')).ToArray()))
                : text.Split('\n').Index().Select(static line => (line.Index + 1, new[] { line.Item }));
            foreach ((int line, string[] fields) in lines)
            {
                foreach (string[] texts in fields.Select(static field => field.Split('~')).Where(static texts => texts.Length == 3))
                {
                    terms.Check(file, line, texts, isTalk: file.EndsWith(".talk", StringComparison.Ordinal));
                }
            }
        }
    }
}
