namespace yxMobile;

/// <summary>The language, and texts in it.</summary>
public static partial class ZQUITools
{
    private const string MasterLocale = "ja";

    /// <summary>The language of the application: "ja", "en" or "zh-tw".</summary>
    public static string ms_localeString = "";

    public static string getLocaleString() => ms_localeString;

    public static void setLocaleString(string value) => ms_localeString = value;

    public static bool IsEnableLocaleMessage() => Util.isEnableGameMessage();

    /// <param name="labelName">Empty for the other text, as it is.</param>
    /// <param name="defMessage">When the table has no such text.</param>
    /// <param name="convertZenkaku">Narrow kana become wide ones.</param>
    /// <param name="replaceGPadKeyword">Names of buttons become those of the connected pad.</param>
    public static string GetLocaleMessage(string? labelName, string defMessage, bool convertZenkaku, bool replaceGPadKeyword)
    {
        if (string.IsNullOrEmpty(labelName))
        {
            return defMessage;
        }
        string text = Util.getGameMessageFromLabel(labelName, defMessage);
        text = replaceGPadKeyword ? GPadBtnBadge.ReplaceString(text) : text;
        text = convertZenkaku ? KanaConv.ConvertToZenkaku(text) : text;
        return FormatTextCodeToUICode.ConvertToUICode(text);
    }

    /// <summary>Templates are written in Japanese: nothing has to be exchanged.</summary>
    [Spare]
    public static bool IsMasterLocale() => Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET) is not { } game || game.m_stLocale == MasterLocale;
}
