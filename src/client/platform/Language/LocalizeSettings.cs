namespace yxMobile;

/// <summary>The language and region that the player chose, and the regions that are offered. Main thread.</summary>
public static class LocalizeSettings
{
    public const string LOCALIZE_SELECT_LANGUAGE_KEY = "localize_language";
    public const string LOCALIZE_SELECT_REGION_KEY = "localize_region";

    private static StartDownload.RegionInfoJsonData[] m_regionConfig = [];

    [Spare]
    public static bool HasSelectedLanguage() => StoredSettings.Has(LOCALIZE_SELECT_LANGUAGE_KEY);

    /// <returns>"ja", "en", "zh-tw", or an empty text.</returns>
    public static string GetSelectedLanguage() => StoredSettings.GetText(LOCALIZE_SELECT_LANGUAGE_KEY);

    public static void SetSelectedLanguage(string value) => Store(LOCALIZE_SELECT_LANGUAGE_KEY, value);

    [Spare]
    public static void ResetSelectedLanguage() => Forget(LOCALIZE_SELECT_LANGUAGE_KEY);

    [Spare]
    public static bool HasSelectedRegion() => StoredSettings.Has(LOCALIZE_SELECT_REGION_KEY);

    /// <returns>One of <see cref="ORV_url.REGION_IDS"/>, or an empty text.</returns>
    public static string GetSelectedRegion() => StoredSettings.GetText(LOCALIZE_SELECT_REGION_KEY);

    public static void SetSelectedRegion(string value) => Store(LOCALIZE_SELECT_REGION_KEY, value);

    public static void ResetSelectedRegion() => Forget(LOCALIZE_SELECT_REGION_KEY);

    /// <summary>Keeps the regions of the start-up answer.</summary>
    public static void SetRegionConfig(StartDownload.RegionInfoJsonData[]? regions) =>
        m_regionConfig = [.. (regions ?? []).Where(static r => r?.region_id is not null)]; // the server may write null anywhere

    /// <returns>Places in <see cref="ORV_url.REGION_IDS"/> of the regions that are offered, in their order.</returns>
    public static List<int> GetRegionIdList()
    {
        List<int> offered = [];
        foreach (StartDownload.RegionInfoJsonData region in m_regionConfig)
        {
            for (int i = 0; i < ORV_url.REGION_IDS.Length; i++)
            {
                if (region.region_id.Contains(ORV_url.REGION_IDS[i], StringComparison.Ordinal) && !offered.Contains(i))
                {
                    offered.Add(i);
                    break;
                }
            }
        }
        return offered;
    }

    private static void Store(string key, string value)
    {
        StoredSettings.SetText(key, value);
        StoredSettings.Save();
    }

    private static void Forget(string key)
    {
        if (StoredSettings.Has(key))
        {
            StoredSettings.Delete(key);
            StoredSettings.Save();
        }
    }
}
