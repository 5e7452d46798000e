using System.Globalization;

namespace yxMobile;

/// <summary>The table of fixed phrases, and what travels with a phrase's id.</summary>
public sealed partial class FixedChatListWindowControl
{
    public const string TargetKey = "[t]";

    private const string TableName = "fixedchat2.csv";
    private const string BeforeKey = "\b|", BeforeValue = "\b:";

    /// <summary>The server fills these.</summary>
    private static readonly ReplaceData[] m_replaceList =
        [new("[me]", ""), new("[loc]", "(0, 0)"), new("[map]", ""), new("[p1]", ""), new("[p2]", ""), new("[p3]", "")];

    /// <returns>Null when the table cannot be read.</returns>
    public static List<TextData>? LoadTextData()
    {
        string? table = LocalizeAssetResources.IsEmptyLanguage() ? null : LocalizeAssetResources.LoadByFileName<TextAsset>(TableName)?.Text;
        var builtIn = new CsvLoad();
        if (string.IsNullOrEmpty(table) && builtIn.load($"{GuiManager.getLocalDataPath()}/{TableName}"))
        {
            table = builtIn.text;
        }
        return string.IsNullOrEmpty(table) ? null : ParseTextData(table);
    }

    /// <summary>Fields have no quoting. Rows without an id are headers and comments.</summary>
    public static List<TextData> ParseTextData(string table) =>
        [.. table.Split('\n', '\r').Select(static line => new TextData(line.Split(','))).Where(static row => row.m_id != 0)];

    /// <summary>Which wording was chosen, then the values of its open places.</summary>
    public static string getReplaceMsg(TextData word, TargetData? target)
    {
        string text = target is null ? word.m_NoTargetText : word.m_TargetText, replace = target is null ? "0" : "1";
        if (target is not null && text.Contains(TargetKey, StringComparison.Ordinal))
        {
            replace += $"{BeforeKey}{TargetKey}{BeforeValue}{target.m_name}{BeforeKey}<t:{target.m_groupId}:{target.m_charaId}>{BeforeValue}{target.m_name}";
        }
        return replace + string.Concat(m_replaceList.Where(one => text.Contains(one.m_key, StringComparison.Ordinal))
            .Select(static one => $"{BeforeKey}{one.m_key}{BeforeValue}{one.m_value}"));
    }

    /// <summary>A row of the table: a phrase, or the head of a category.</summary>
    public sealed class TextData(string[] fields)
    {
        private const int CSV_IDX_ENABLE = 0, CSV_IDX_ID = 1, CSV_IDX_CATEGORY_ID = 2, CSV_IDX_CATEGORY_NAME = 3;
        private const int CSV_IDX_TEXT_NOTGT = 5, CSV_IDX_TEXT_TGT = 6;

        /// <summary>It is a phrase.</summary>
        public bool m_eneble { get; } = Text(fields, CSV_IDX_ENABLE) == "*";

        public int m_id { get; } = Number(fields, CSV_IDX_ID);

        public int m_categoryId { get; } = Number(fields, CSV_IDX_CATEGORY_ID);

        public string m_categoryName { get; } = Text(fields, CSV_IDX_CATEGORY_NAME);

        public string m_NoTargetText { get; } = Text(fields, CSV_IDX_TEXT_NOTGT);

        /// <summary>Empty for a phrase that names nobody.</summary>
        public string m_TargetText { get; } = Text(fields, CSV_IDX_TEXT_TGT);

        private static string Text(string[] fields, int column) => fields.ElementAtOrDefault(column) ?? "";

        private static int Number(string[] fields, int column) =>
            int.TryParse(Text(fields, column), CultureInfo.InvariantCulture, out int number) ? number : 0;
    }

    public sealed record CategoryData(int m_Id, string m_Name);

    public sealed record TargetData(int m_groupId, int m_charaId, string m_name);

    private sealed record ReplaceData(string m_key, string m_value);
}
