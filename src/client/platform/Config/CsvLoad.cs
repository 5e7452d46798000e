using System.Text;

namespace util;

/// <summary>Reads a table record by record. Fields stand between commas, a field in double quotes may hold commas, nothing is trimmed.</summary>
/// <remarks>By custom data rows begin with a field "*"; that is the caller's business.</remarks>
public sealed class CsvLoad
{
    private const byte CODE_LF = 10;
    private const byte CODE_CR = 13;

    private byte[]? m_resource;
    private string? m_text;
    private int m_pos;

    public string? text
    {
        get => m_text;
        set => m_text = value;
    }

    /// <returns>False when there is no such table.</returns>
    public bool load(string path)
    {
        cleanup();
        try
        {
            if (ZQResources.Load<TextAsset>(path, true) is { } asset)
            {
                Set(asset);
            }
        }
        catch (Exception e)
        {
            Log.Exception($"Table {path}", e);
        }
        return m_resource is not null;
    }

    public void Set(TextAsset textAsset) => (m_resource, m_text) = (textAsset.Bytes, textAsset.Text);

    public void cleanup() => (m_resource, m_text, m_pos) = (null, null, 0);

    /// <returns>Null at the end.</returns>
    public CsvData? readCsv() => ToRecord(readLine());

    /// <summary>As <see cref="readCsv"/>, from <see cref="text"/>.</summary>
    public CsvData? readCsvT() => ToRecord(readLineT());

    /// <returns>The next line without its end; null after the last.</returns>
    public string? readLine()
    {
        if (m_resource is null || m_pos >= m_resource.Length)
        {
            return null;
        }
        ReadOnlySpan<byte> rest = m_resource.AsSpan(m_pos);
        int end = rest.IndexOfAny(CODE_LF, CODE_CR);
        if (end < 0)
        {
            m_pos = m_resource.Length;
            return Encoding.UTF8.GetString(rest);
        }
        m_pos += end + (rest[end..].StartsWith("\r\n"u8) ? 2 : 1);
        return Encoding.UTF8.GetString(rest[..end]);
    }

    /// <summary>As <see cref="readLine"/>, from <see cref="text"/>.</summary>
    public string? readLineT()
    {
        if (m_text is null || m_pos >= m_text.Length)
        {
            return null;
        }
        ReadOnlySpan<char> rest = m_text.AsSpan(m_pos);
        int end = rest.IndexOfAny('\n', '\r');
        if (end < 0)
        {
            m_pos = m_text.Length;
            return rest.ToString();
        }
        m_pos += end + (rest[end..].StartsWith("\r\n") ? 2 : 1);
        return rest[..end].ToString();
    }

    [Spare]
    public static bool isSjisLeadByte(byte b) => b is (>= 0x81 and <= 0x9F) or (>= 0xE0 and <= 0xEF);

    private static CsvData? ToRecord(string? line) => line switch
    {
        null => null,
        "" => new(null),
        _ => new(Split(line)),
    };

    private static string[] Split(string line)
    {
        List<string> fields = [];
        for (int start = 0; start <= line.Length;)
        {
            bool quoted = start < line.Length && line[start] == '"';
            int end = quoted ? ClosingComma(line, start) : line.IndexOf(',', start);
            end = end < 0 ? line.Length : end;
            fields.Add(quoted ? Unquote(line.AsSpan(start, end - start)) : line[start..end]);
            start = end + 1;
        }
        return [.. fields];
    }

    /// <returns>The first comma after the closing quote, or -1.</returns>
    private static int ClosingComma(string line, int start)
    {
        for (int i = start + 1; i < line.Length; i++)
        {
            if (line[i] != '"')
            {
                continue;
            }
            if (i + 1 < line.Length && line[i + 1] == '"')
            {
                i++;
                continue;
            }
            return line.IndexOf(',', i);
        }
        return -1;
    }

    /// <summary>Two quotes in a row are one while the field is open. Then the first and last characters go, whatever they are.</summary>
    private static string Unquote(ReadOnlySpan<char> field)
    {
        var value = new StringBuilder(field.Length);
        bool open = true;
        for (int i = 1; i < field.Length; i++)
        {
            if (open && field[i] == '"')
            {
                if (i + 1 < field.Length && field[i + 1] == '"')
                {
                    i++;
                }
                else
                {
                    open = false;
                }
            }
            value.Append(field[i]);
        }
        return value.Length < 2 ? "" : value.ToString(0, value.Length - 1);
    }

    /// <param name="datas">The fields; null for an empty line.</param>
    public sealed class CsvData(string[]? datas)
    {
        public string[]? m_datas = datas;
    }
}
