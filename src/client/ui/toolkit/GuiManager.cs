namespace yxMobile;

/// <summary>Where the interface finds what differs from language to language.</summary>
public sealed partial class GuiManager : Behaviour
{
    /// <returns>The folder of the built-in tables and texts in the present language.</returns>
    public static string getLocalDataPath() => "res/locale/" + BootOption.m_appliLanguage switch
    {
        "ja" => "master",
        "zh-tw" => "zh-tw",
        _ => "slave",
    };
}
