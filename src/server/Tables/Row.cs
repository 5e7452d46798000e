using System.Globalization;

namespace Server;

/// <summary>One row of a <see cref="Table"/>. A field that is not what it should be is an error that names its place.</summary>
public sealed class Row(string where, Dictionary<string, string> fields)
{
    public string Text(string column) => fields.GetValueOrDefault(column) ?? throw Bad(column, "is not there");

    /// <summary>0 when the field is empty.</summary>
    public int Number(string column) => Text(column) is { Length: > 0 } text ? ToNumber(column, text) : 0;

    /// <summary>"yes", or empty.</summary>
    public bool Flag(string column) => Text(column) switch
    {
        "yes" => true,
        "" => false,
        _ => throw Bad(column, "is neither \"yes\" nor empty"),
    };

    /// <summary>The name of a member, in any case.</summary>
    public T Choice<T>(string column) where T : struct, Enum =>
        Enum.TryParse(Text(column), ignoreCase: true, out T value) ? value : throw Bad(column, $"is no {typeof(T).Name}");

    /// <summary>Japanese, English and Chinese, parted by "~". A text without "~" is the same in all.</summary>
    public Words Words(string column) => ToWords(column, Text(column));

    /// <summary>Entries parted by "|".</summary>
    public string[] List(string column) => Text(column).Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    public int[] Numbers(string column) => [.. List(column).Select(text => ToNumber(column, text))];

    public Words[] WordsList(string column) => [.. List(column).Select(text => ToWords(column, text))];

    /// <summary>The error for a field that its reader cannot take.</summary>
    public InvalidDataException Bad(string column, string why) => new($"{where}: \"{column}\" {why}.");

    private int ToNumber(string column, string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : throw Bad(column, "is no number");

    private Words ToWords(string column, string text) => text.Split('~') switch
    {
        [string same] => same,
        [string ja, string en, string tw] => new Words(ja, en, tw),
        _ => throw Bad(column, "needs a text for each of the three languages"),
    };
}
