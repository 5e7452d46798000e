/*
 * Passes the name and value pairs of a link on to the login data and the language setting. Start
 * subscribes the handler to App.DeepLink and Destroyed removes it. The handler first tells the
 * browser controller that the player is back, then applies the pairs in the order DeepLink.Read
 * yields them.
 */
namespace yxMobile;

public sealed partial class GameLoop
{
    /// <summary>The browser, as a rule after a sign-in, opens the game through a link. Its values are never logged.</summary>
    public static void OnDeeplinkActivated(string url)
    {
        Engine.Log.Debug("A link opened the game.");
        Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.m_browserControllerSW?.BackFromBrowser();
        try
        {
            foreach ((string name, string value) in DeepLink.Read(url))
            {
                // The try spans the whole loop: a throw skips the remaining pairs, while those
                // applied before it stay.
                Apply(name, value);
            }
        }
        catch (Exception e)
        {
            Engine.Log.Error($"GameLoop::OnDeeplinkActivated():{e.Message}");
        }
    }

    private static void Apply(string name, string value)
    {
        switch (name)
        {
            case "connect_session_id":
                GameDataSet.setConnectSessionId(value, "GameLoop::OnDeeplinkActivated()", true);
                break;
            case "connect_id":
                GameDataSet.connectId = value;
                break;
            case "token":
                GameDataSet.tokenId = value;
                break;
            case "lang":
                // Other values fall back, so "ko" gives "en".
                string language = value is "ja" or "zh-tw" ? value : "en";
                BootOption.setAppliLanguage(language, language);
                break;
            default:
                // An unknown name changes nothing and skips the log line below.
                return;
        }
        Engine.Log.Debug($"The link told {name}.");
    }
}
