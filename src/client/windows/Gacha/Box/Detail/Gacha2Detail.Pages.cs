/*
 * Opens web pages for the buttons of a box's page. The law's notice opens at once. History and
 * odds go through OpenPage, which puts the box's id into the address and runs OpenSignedIn; that
 * trades the session id for a token and adds it to the address.
 */
using System.Collections;
using System.Globalization;

namespace yxMobile;

/// <summary>Pages in the browser: the law's notice, and with the player signed in the odds and the player's own draws.</summary>
public sealed partial class Gacha2Detail
{
    private static string PageLanguage => BootOption.m_appliLanguage == "ja" ? "ja" : "en";

    private void TapTokutei() =>
        OpenWebUtil.OpenNewTab(ORV_url.getAccessWithLanguage(ORV_url.ACCESS_INDEX.WEB_APP_SPECIFIED_COMMERCIAL_TRANSACTIONS_ACT, PageLanguage));

    private void TapHistory() => OpenPage(ORV_url.ACCESS_INDEX.WEB_GACHA_HISTORY);

    private void TapRatio() => OpenPage(ORV_url.ACCESS_INDEX.WEB_GACHA_RATIO);

    private void OpenPage(ORV_url.ACCESS_INDEX page)
    {
        // Without a session id no token can be asked for, so the click does nothing.
        if (m_owner.IsEnableClickList && m_gachaInfo is { } info && GameDataSet.connectSessionId.Length > 0)
        {
            Run(OpenSignedIn(string.Format(CultureInfo.InvariantCulture, ORV_url.getAccessWithLanguage(page, PageLanguage), info.gachaId)));
        }
    }

    private IEnumerator OpenSignedIn(string url)
    {
        m_owner.OpenNetworking(forServer: false);
        using var request = new Util.WWWConnect();
        var form = new WWWForm();
        form.AddField("session_id", GameDataSet.connectSessionId);
        request.httpRequestAccess(ORV_url.getAccess(ORV_url.ACCESS_INDEX.CONNECT_GET_ONETIMETOKEN), form);
        // Looks once a frame until the request has either failed or finished.
        while (request.httpRequestError() is null && !request.httpRequestState())
        {
            yield return null;
        }

        // Closed before the result is judged, so a failure ends the waiting too; it opens no page.
        m_owner.CloseNetworking();
        if (request.httpRequestError() is null && COttOpenWeb.TokenFrom(request.httpResponseText()) is { Length: > 0 } token)
        {
            // Escaping keeps characters such as & or + inside the token's value.
            Game.openWebString(Util.addUrlParam(url, $"token={Uri.EscapeDataString(token)}"));
        }
    }
}
