using System.Globalization;
using System.Text;

namespace cutscene;

/// <summary>What is said in a cut-scene, in each language. The tables are CSV: a "*", the key, the text. Other rows are comments.</summary>
public sealed class CutsceneMessage
{
    private const string Missing = "…";

    private readonly Dictionary<int, string> m_MessageMap = [], m_MessageMapEnglish = [], m_MessageMapZhTw = [];

    /// <summary>Null for a language that the package lacks.</summary>
    public void Load(TextAsset? text_jp, TextAsset? text_en, TextAsset? text_zh_tw) => Load(text_jp?.Bytes, text_en?.Bytes, text_zh_tw?.Bytes);

    /// <summary>A damaged table keeps only its own language from loading.</summary>
    public void Load(byte[]? data_jp, byte[]? data_en, byte[]? data_zh_tw)
    {
        foreach ((byte[]? data, Dictionary<int, string> map) in ((byte[]?, Dictionary<int, string>)[])
            [(data_jp, m_MessageMap), (data_en, m_MessageMapEnglish), (data_zh_tw, m_MessageMapZhTw)])
        {
            try
            {
                if (data is not null)
                {
                    LoadSub(Encoding.UTF8.GetString(data), map);
                }
            }
            catch (FormatException e)
            {
                Log.Warning($"A message table of a cut-scene is damaged: {e.Message}");
            }
        }
    }

    /// <summary>The first row of a key wins.</summary>
    /// <exception cref="FormatException">A quote is not closed; the map is unchanged.</exception>
    public static void LoadSub(string data, Dictionary<int, string> dst)
    {
        List<List<string>> rows = CsvToArrayList2(data);
        dst.Clear();
        foreach (List<string> row in rows)
        {
            if (row is ["*", var key, var text, ..] && int.TryParse(key, NumberStyles.Integer, CultureInfo.InvariantCulture, out int id))
            {
                dst.TryAdd(id, text);
            }
        }
    }

    /// <summary>Quoted fields may hold commas, line breaks and doubled quotes.</summary>
    /// <exception cref="FormatException">A quote is not closed.</exception>
    public static List<List<string>> CsvToArrayList2(string csvText)
    {
        string text = csvText.Trim('\r', '\n');
        List<List<string>> rows = [];
        List<string> row = [];
        for (int at = 0; at < text.Length;)
        {
            row.Add(ReadField(text, ref at));
            if (at < text.Length && text[at] == ',')
            {
                at++;
                if (at < text.Length)
                {
                    continue;
                }
                row.Add("");
            }
            rows.Add(row);
            row = [];
            at++; // the line break
        }
        return rows;
    }

    /// <summary>In the player's language; never in another one.</summary>
    public string GetMessage(int id)
    {
        string? locale = Game.m_stLocale;
        Dictionary<int, string> map = locale switch
        {
            "ja" => m_MessageMap,
            "zh-tw" => m_MessageMapZhTw,
            _ => m_MessageMapEnglish,
        };
        return map.GetValueOrDefault(id, Missing);
    }

    /// <param name="at">Moves to the comma or line break after the field.</param>
    private static string ReadField(string text, ref int at)
    {
        while (at < text.Length && text[at] is ' ' or '\t')
        {
            at++;
        }
        if (at >= text.Length)
        {
            return "";
        }
        int start = at;
        if (text[at] != '"')
        {
            at = EndOfField(text, at);
            return text[start..at].TrimEnd();
        }
        int close = text.IndexOf('"', start + 1);
        while (close >= 0 && close + 1 < text.Length && text[close + 1] == '"')
        {
            close = text.IndexOf('"', close + 2);
        }
        if (close < 0)
        {
            throw new FormatException("\"が不正");
        }
        at = EndOfField(text, close);
        return text[(start + 1)..close].Replace("\"\"", "\"", StringComparison.Ordinal);
    }

    private static int EndOfField(string text, int from) => text.AsSpan(from).IndexOfAny(',', '\n') is >= 0 and var length ? from + length : text.Length;
}
