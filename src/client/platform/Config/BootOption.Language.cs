namespace yxMobile;

/// <summary>The language of the application: "ja", "en" or "zh-tw".</summary>
public static partial class BootOption
{
    /// <summary>Portal pages get it as "lang=".</summary>
    public static string m_orgLocale = "ja";

    /// <summary>The same, but empty for Japanese.</summary>
    public static string m_locale = "";

    public static string m_appliLanguage = "ja";

    public static string getOrgLocale() => m_orgLocale;

    public static string getAppliLanguage() => m_appliLanguage;

    public static bool IsJapanese => m_appliLanguage == "ja";

    /// <summary>Ends the names of pictures that hold letters.</summary>
    public static string PictureSuffix => IsJapanese ? "" : "_EN";

    public static void setLocale(string locale, string country)
    {
        locale = locale.Replace('_', '-').ToLowerInvariant();
        if (locale == "zh")
        {
            locale += "-" + country.ToLowerInvariant();
        }
        m_orgLocale = locale switch
        {
            "zh-hans" => "zh-cn",
            "zh-hant" => "zh-tw",
            _ => locale,
        };
        m_locale = m_orgLocale == "ja" ? "" : m_orgLocale;
    }

    /// <summary>The locale follows the language.</summary>
    public static void setAppliLanguage(string language, string orgLanguage)
    {
        m_appliLanguage = language;
        setLocale(language, "");
        ZQUITools.setLocaleString(language);
    }

    /// <returns>The device's language, or the nearest that the game speaks.</returns>
    public static string GetSystemLanguage() => GetSystemLocaleCode() switch
    {
        Language.LANGUAGE_JAPANESE => "ja",
        Language.LANGUAGE_TAIWAN => "zh-tw",
        _ => "en",
    };

    public static int GetSystemLocaleCode()
    {
        string language = Device.Language;
        return language.StartsWith("ja", StringComparison.OrdinalIgnoreCase) ? Language.LANGUAGE_JAPANESE
            : language.StartsWith("zh", StringComparison.OrdinalIgnoreCase) ? Language.LANGUAGE_TAIWAN
            : Language.LANGUAGE_ENGLISH;
    }
}
