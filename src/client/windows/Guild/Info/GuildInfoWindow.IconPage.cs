using System.Collections;

namespace yxMobile;

/// <summary>The page of the portal on which a master makes the guild's icon. A token signs the player in there.</summary>
public sealed partial class GuildInfoWindow
{
    /// <summary>Ends a request for a token that is under way.</summary>
    private bool m_openWebCancel;

    public void OnClickIcon()
    {
        m_openWebCancel = m_guildWindow.isWebResume = false;
        Run(OpenWeb(ORV_url.getAccessWithLanguage(ORV_url.ACCESS_INDEX.WEB_GUILD_MAKE_ICON_URL, BootOption.m_appliLanguage), onFinish: null));
    }

    /// <param name="onFinish">Hears whether the page was opened. A failure is told to nobody else.</param>
    public IEnumerator OpenWeb(string url, Action<bool>? onFinish)
    {
        if (GameDataSet.connectSessionId.Length == 0)
        {
            onFinish?.Invoke(obj: false);
            yield break;
        }

        using var web = new Util.WWWConnect();
        var form = new WWWForm();
        form.AddField("session_id", GameDataSet.connectSessionId);
        web.httpRequestPostAccess(ORV_url.getAccess(ORV_url.ACCESS_INDEX.CONNECT_GET_ONETIMETOKEN), form);
        while (!m_openWebCancel && web.httpRequestError() is null && !web.httpRequestState())
        {
            yield return null;
        }

        string token = m_openWebCancel || web.httpRequestError() is not null ? "" : COttOpenWeb.TokenFrom(web.httpResponseText());
        if (token.Length > 0)
        {
            Game.openWebString(Util.addUrlParam(url, $"token={Uri.EscapeDataString(token)}"));
            Game.setResumePhase(GameDataSet.ResumePhase.OPEN_WEB, force: false);
        }

        onFinish?.Invoke(token.Length > 0);
    }

    protected override void Destroyed() => m_openWebCancel = true;
}
