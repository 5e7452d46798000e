/*
 * Opens the portal's login page and waits until the browser reports the player's return. A new
 * token is then handed to TryKnown, while a changed session id is checked with AskSession. With
 * neither, Visit ends silently and SignIn's loop offers the choice again, where Choose still
 * notices a token that comes late.
 */
using System.Collections;

namespace yxMobile;

/// <summary>The login page in the player's browser, and the way back.</summary>
public sealed partial class AccountAuthControlMirel
{
    private LinkListener? _listener;

    private IEnumerator Visit()
    {
        // Remembered so that a session id from before the visit is not taken for its result.
        string before = GameDataSet.connectSessionId;
        if (Game.m_browserControllerSW is not { } browser || LoginAddress() is not { } address)
        {
            yield return Tell(Util.getGameMessageFromLabel(Failed), "MES_INDEX_COMMON_CLOSE_STR");
            yield break;
        }
        browser.StartBrowser2(address, "", 0, false);
        while (!browser.IsBackFromBrowser)
        {
            yield return null;
        }
        browser.ResetStat();
        if (NewToken().Length > 0)
        {
            yield return TryKnown();
        }
        else if (GameDataSet.connectSessionId is { Length: > 0 } session && session != before)
        {
            // AskSession just fills _answer, so Finish must follow; TryKnown above calls Finish
            // itself.
            yield return AskSession();
            yield return Finish(false);
        }
    }

    /// <summary>The listener stays until this screen ends: players may finish their login after they looked back into the game.</summary>
    /// <returns>Null when no link could come back.</returns>
    private string? LoginAddress()
    {
        try
        {
            // A later visit reuses the listener. If creating it throws, the field stays null and
            // the next visit tries again.
            _listener ??= new(App.TellDeepLink, Util.getGameMessageFromLabel("SIGN_IN_THANKS"));
        }
        catch (System.Net.Sockets.SocketException e)
        {
            Log.Exception("No way back from the browser", e);
            return null;
        }
        string address = ORV_url.getAccess(ORV_url.ACCESS_INDEX.SOCIAL_LOGIN);
        foreach ((string name, string value) in ((string, string)[])
            [("connect_app_id", BrowserControllerSW.connectAppID), ("lang", BootOption.m_appliLanguage),
                ("region_id", ORV_url.CurrentRegionId), ("state", _listener.State), ("back", _listener.Address)])
        {
            // Escaping keeps characters such as & or : from breaking up the query: "a:b" becomes
            // "a%3Ab".
            address = Util.addUrlParam(address, $"{name}={Uri.EscapeDataString(value)}");
        }
        return address;
    }
}
