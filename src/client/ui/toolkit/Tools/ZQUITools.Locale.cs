namespace yxMobile;

public static partial class ZQUITools
{
    /// <summary>The language of the application: "ja", "en" or "zh-tw".</summary>
    public static string ms_localeString = "";

    public static string getLocaleString() => ms_localeString;

    public static void setLocaleString(string value) => ms_localeString = value;
}
