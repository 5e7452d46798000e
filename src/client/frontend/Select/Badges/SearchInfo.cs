using System.Globalization;

namespace yxMobile;

/// <summary>Asks the web for the state of the server's search whenever the mode wants an update, and tells the mode.</summary>
public sealed class SearchInfo : Behaviour
{
    /// <summary>With no more seconds than these left it counts as finished.</summary>
    private const int NearlyDone = 4;

    private Mode m_mode;

    private enum Mode
    {
        None, WaitReachable, Wait
    }

    /// <returns>The seconds are those that are left of a search that runs, else 0.</returns>
    public static (ModeCharaSel2.SearchInfo Status, int Seconds) Read(string? answer)
    {
        const string Key = "bigkey";
        string json = BrowserControllerSW.wrapJsonObject(Key, answer ?? "");
        if (!int.TryParse(Util.jsonGetValue2(json, Key, "search_remaining"), CultureInfo.InvariantCulture, out int left))
        {
            return (ModeCharaSel2.SearchInfo.Error, 0);
        }
        return Util.jsonGetValue2(json, Key, "search_status") == "false" ? (ModeCharaSel2.SearchInfo.Unexplored, 0)
            : left > NearlyDone ? (ModeCharaSel2.SearchInfo.Running, left)
            : (ModeCharaSel2.SearchInfo.Finish, 0);
    }

    public void initialize()
    {
        m_mode = Mode.None;
        CharacterSelect.searchInfoStatus = ModeCharaSel2.SearchInfo.Update;
    }

    protected override void Started() => initialize();

    protected override void Frame()
    {
        if (Game.getGameMode() != GameDataSet.GAMEMODE.CHARASEL2)
        {
            return;
        }
        switch (m_mode)
        {
            case Mode.None when CharacterSelect.searchInfoStatus == ModeCharaSel2.SearchInfo.Update:
                if (AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_KILN_DEV)
                {
                    CharacterSelect.searchInfoStatus = ModeCharaSel2.SearchInfo.None;
                }
                else
                {
                    m_mode = Mode.WaitReachable;
                }
                break;
            case Mode.WaitReachable when Util.isNetworkEnable():
                Ask(CharacterSelect, Game.getGameUid() ?? "");
                m_mode = Mode.Wait;
                break;
            case Mode.Wait when CharacterSelect.wwwSearchInfo is { } web && (web.httpRequestError() is not null || web.httpRequestState()):
                (ModeCharaSel2.SearchInfo status, int seconds) = Read(web.httpRequestError() is null ? web.httpResponseText() : null);
                CharacterSelect.m_searchInfoTimer = seconds > 0 ? JavaSystem.currentTimeMillisStatic() + seconds * 1000L : 0;
                CharacterSelect.searchInfoStatus = status;
                CharacterSelect.wwwSearchInfo = null;
                m_mode = Mode.None;
                break;
        }
    }

    private static void Ask(ModeCharaSel2 selection, string connectId)
    {
        string address = ORV_url.getAccessWithLanguage(ORV_url.ACCESS_INDEX.GET_SEARCH_INFO, BootOption.getAppliLanguage());
        WWWForm form = new();
        form.AddField("uid", connectId);
        selection.wwwSearchInfo = new();
        selection.wwwSearchInfo.httpRequestAccess(Util.addUrlParam(address, $"connect_app_id={AppInfo.appId}"), form);
    }
}
