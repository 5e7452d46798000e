using System.Reflection;
using Microsoft.VisualBasic.FileIO;

namespace Server;

/// <summary>Reads the tables in "content/server", which are built into the server. The first line names the columns; "#" begins a comment.</summary>
public static class Table
{
    /// <summary>The rows of "name.csv" and of all files in the folder "name", so that each subject can have a file of its own.</summary>
    /// <exception cref="InvalidDataException">There is no such table, or a row does not fit its columns.</exception>
    public static T[] Read<T>(string name, Func<Row, T> make)
    {
        string[] files = [.. Source.GetManifestResourceNames().Where(file => IsOf(name, file.Replace('\\', '/'))).Order(StringComparer.Ordinal)];
        return files.Length > 0 ? [.. files.SelectMany(Rows).Select(make)] : throw new InvalidDataException($"There is no table \"{name}\".");
    }

    /// <summary>The files of a folder that are no tables, whole.</summary>
    public static IEnumerable<(string File, string Text)> Texts(string folder)
    {
        foreach (string file in Source.GetManifestResourceNames().Where(file => IsOf(folder, file.Replace('\\', '/'))).Order(StringComparer.Ordinal))
        {
            using var reader = new StreamReader(Source.GetManifestResourceStream(file)!);
            yield return ($"content/server/{file}", reader.ReadToEnd());
        }
    }

    private static Assembly Source => typeof(Table).Assembly;

    private static bool IsOf(string table, string file) => file == table + ".csv" || file.StartsWith(table + "/", StringComparison.Ordinal);

    private static IEnumerable<Row> Rows(string file)
    {
        using var parser = new TextFieldParser(Source.GetManifestResourceStream(file)!) { Delimiters = [","], CommentTokens = ["#"] };
        string[] columns = parser.ReadFields() ?? [];
        for (int number = 1; parser.ReadFields() is { } fields; number++)
        {
            string where = $"content/server/{file}, row {number}";
            yield return fields.Length == columns.Length
                ? new Row(where, columns.Zip(fields).ToDictionary())
                : throw new InvalidDataException($"{where}: {fields.Length} fields for {columns.Length} columns.");
        }
    }
}
