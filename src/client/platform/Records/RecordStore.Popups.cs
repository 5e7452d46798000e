using System.Text.Json;

namespace wrap;

/// <summary>When popups were shown last.</summary>
public sealed partial class RecordStore
{
    private const string PopupKey = "popup_config";
    private const string StampPopupKey = "stamp_popup_lastdate";

    [Spare]
    public static void savePopupInfo(string date, string version, string update_date)
    {
        if (loadPopupInfo() is { } stored && stored.SequenceEqual([date, version, update_date]))
        {
            return; // scrambled anew, the same record would be another text, and the file be written for nothing
        }
        var info = new PopupInfo { m_date = date, m_version = version, m_update_date = update_date };
        Try(() => Save(PopupKey, JsonSerializer.Serialize(info, s_fields), SCRAMBLE_KEY_POPUP_CONFIG), false);
    }

    /// <returns>Date, version and update date; null when none is stored.</returns>
    [Spare]
    public static string[]? loadPopupInfo() => Try(static () =>
        Load(PopupKey) is { Length: > 0 } json && JsonSerializer.Deserialize<PopupInfo>(json, s_fields) is { } info
            ? new[] { info.m_date, info.m_version, info.m_update_date }
            : null, null);

    [Spare]
    public static void saveStampPopupInfo(string date)
    {
        StoredSettings.SetText(StampPopupKey, date);
        StoredSettings.Save();
    }

    /// <returns>An empty text when none is stored.</returns>
    [Spare]
    public static string loadStampPopupInfo() => StoredSettings.GetText(StampPopupKey);

    private sealed class PopupInfo
    {
        public string m_date = "";
        public string m_version = "";
        public string m_update_date = "";
    }
}
