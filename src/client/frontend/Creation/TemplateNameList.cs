using System.Globalization;

namespace yxMobile;

/// <summary>Names that the game proposes, by language.</summary>
public sealed class TemplateNameList
{
    /// <summary>Names for men and for women.</summary>
    private readonly Dictionary<string, List<string>[]> m_localeMap = [];

    public bool initialize() => load();

    public bool load()
    {
        var table = new CsvLoad();
        if (m_localeMap.Count > 0 || !table.load("TemplateNameList.csv"))
        {
            return true;
        }
        while (table.readCsvT() is { } line)
        {
            if (line.m_datas is ["*", { Length: > 0 } name, var sexText, var language, ..]
                && int.TryParse(sexText, NumberStyles.Integer, CultureInfo.InvariantCulture, out int sex) && sex is 0 or 1)
            {
                string key = language switch { "" => "ja", "ja" or "en" or "zh-tw" => language, _ => "en" };
                if (!m_localeMap.TryGetValue(key, out List<string>[]? names))
                {
                    m_localeMap[key] = names = [[], []];
                }
                names[sex].Add(name);
            }
        }
        return true;
    }

    /// <returns>An empty text where there is none.</returns>
    public string getRandomName(string locale, int sex)
    {
        string key = locale == "zh-tw" ? "en" : locale;
        return sex is 0 or 1 && m_localeMap.TryGetValue(key, out List<string>[]? names) && names[sex] is { Count: > 0 } all
            ? all[System.Random.Shared.Next(all.Count)] : "";
    }
}
