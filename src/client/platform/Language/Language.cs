namespace util;

/// <summary>Numbers of the languages. Those of the root object differ in Korean and Chinese.</summary>
[Spare]
public static class Language
{
    public const int LANGUAGE_ENGLISH = 0;
    public const int LANGUAGE_JAPANESE = 1;

    /// <summary>Traditional Chinese.</summary>
    public const int LANGUAGE_TAIWAN = 2;

    public const int LANGUAGE_CHINESE = 3;
    public const int LANGUAGE_KOREAN = 4;

    private const string DeviceCode = "ja"; // the master language; the player's own is BootOption's business

    public static string? m_languageCode;

    public static string GetNativeLanguageCode()
    {
        Log.Info("GetNativeLanguageCode start");
        m_languageCode = Shorten(DeviceCode);
        Log.Info("Language Code = " + m_languageCode);
        return m_languageCode;
    }

    public static string GetLanguageCode() => m_languageCode ?? GetNativeLanguageCode();

    public static int GetLanguage() => GetLanguageCode().ToLowerInvariant() switch
    {
        "ja" => LANGUAGE_JAPANESE,
        "zh_tw" or "zh-hant" or "zh-hk" => LANGUAGE_TAIWAN,
        "zh" or "zh-hans" => LANGUAGE_CHINESE,
        "kr" => LANGUAGE_KOREAN,
        _ => LANGUAGE_ENGLISH,
    };

    public static void release()
    {
    }

    /// <summary>Chinese keeps its second part, all others lose it.</summary>
    private static string Shorten(string code) => code.Split('-') switch
    {
        ["zh", var kind, ..] => "zh-" + kind,
        [var first, ..] => first,
        _ => code,
    };
}
