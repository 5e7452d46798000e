using System.Globalization;

namespace yxMobile;

/// <summary>A table of icons: number and sprite. It is read when it is first asked.</summary>
/// <param name="textAssetName">Path of the table.</param>
/// <param name="defSpriteName">For numbers that it lacks.</param>
public sealed class IconSpriteNameMap(string textAssetName, string defSpriteName)
{
    private readonly string m_textAssetName = textAssetName, m_defSpriteName = defSpriteName;
    private Dictionary<int, string>? m_iconMap;
    private bool _isThere;

    /// <returns>Empty when there is no table.</returns>
    public string getIconSpriteName(int iconNo)
    {
        if (m_iconMap is null)
        {
            load(m_textAssetName);
        }
        return _isThere ? m_iconMap!.GetValueOrDefault(iconNo, m_defSpriteName) : "";
    }

    /// <summary>A wrong line ends the table there, with a line in the log.</summary>
    public bool load(string textAssetName)
    {
        (m_iconMap, _isThere) = ([], false);
        if (ZQResources.Load<TextAsset>(textAssetName, true) is not { Text.Length: > 0 } table)
        {
            return false;
        }
        bool isHeading = true;
        foreach (string line in table.Text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            string[] fields = line.Split(',');
            if (isHeading || fields.Length < 2)
            {
                isHeading = false;
                continue;
            }
            if (!int.TryParse(fields[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) || !m_iconMap.TryAdd(number, fields[1]))
            {
                Log.Error($"{textAssetName} ends at a wrong line: {line}");
                break;
            }
        }
        return _isThere = true;
    }
}
