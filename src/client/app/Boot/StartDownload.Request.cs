/*
 * Takes the client from the first request to the start of the download. Entering State.Init runs
 * AskForInformation, which sends the form; Frame then calls WaitInformation until the answer is
 * there, and Follow acts on it. A new central host leads back to State.Init; otherwise the regions
 * come next, and GoOnWithRegion puts the chosen one's addresses in force before the download
 * starts. m_resultData carries the answer across these frames. Failures in the answer pass through
 * ActOnAnswer, which turns them into the error window.
 */
namespace yxMobile;

/// <summary>The question to the central server and what follows from its answer.</summary>
public sealed partial class StartDownload
{
    private const string CentralHost = "central_api_host";

    /// <summary>Hosts that name each other would keep the player waiting for ever.</summary>
    private const int MostMoves = 5;

    /// <summary>
    /// Counts over the whole life of this object; no answer sets it back.
    /// </summary>
    private int _moves;

    /// <summary>For another platform, whose page hands over its own address.</summary>
    [Spare]
    public static void OnDeeplinkActivatedForWebGL(string url)
    {
        Log.Info($"<deeplink activate>:{DeepLink.WithoutQuery(url)}");
        try
        {
            // Read takes the whole link apart before the loop starts, so a broken link changes
            // nothing, not even by its good parts.
            foreach ((string name, string value) in DeepLink.Read(url))
            {
                switch (name.ToLowerInvariant())
                {
                    case "token":
                        ms_appDeepLinkToken = value;
                        break;
                    case "region_id":
                        ORV_url.CurrentRegionId = value;
                        break;
                    case "lang":
                        string language = value is "ja" or "zh-tw" ? value : "en";
                        BootOption.setAppliLanguage(language, language);
                        break;
                }
            }
        }
        catch (FormatException e)
        {
            Log.Error(e.Message);
        }
    }

    /// <returns>True when a host of the tables is another now.</returns>
    public static bool UpdateReplaceInfo(string key, string val) => ORV_url.replaceAccess($"R_{key}".ToUpperInvariant(), val);

    /// <summary>
    /// ChangeState calls this after it has set m_state to Init, so the change to WaitInformation or
    /// Error made in here stands.
    /// </summary>
    private void AskForInformation()
    {
        m_loadingWindow.Active = true;
        m_errorWindow.Active = false;
        try
        {
            Configure();
            AppInfo.bootAppConfig();
            ORV_url.loadUrlList();
        }
        catch (InvalidDataException e)
        {
            Log.Exception("Tables of addresses", e);
            ShowError(LocalizeAssetsUIText.Choose("ゲームのファイルがこわれています。もう一度インストールしてください。",
                "The game's files are damaged. Please install it again.", "遊戲檔案已損毀，請重新安裝。"));
            return;
        }
        m_errorCode = -1;
        m_wwwConnect?.Dispose();
        m_wwwConnect ??= new();
        string address = ORV_url.getAccess(ORV_url.ACCESS_INDEX.INITIAL_INFORMATION);
        // The settled language may be empty; then the system's language is sent.
        string locale = m_language.Length > 0 ? m_language : BootOption.GetSystemLanguage();
        var form = new WWWForm();
        form.AddField("app_id", AppInfo.appId);
        form.AddField("app_version", AppInfo.appVersion);
        form.AddField("locale", locale);
        Log.Info($"[Start]{address}\napp_id:{AppInfo.appId} app_ver:{AppInfo.appVersion} locale:{locale}");
        m_wwwConnect.httpRequestAccess(address, form);
        m_wwwConnect.httpTimeoutMSec = HTTP_TIMEOUT_MSEC;
        ChangeState(State.WaitInformation);
    }

    /// <summary>Only once: a second run would undo a new central host that the server has named.</summary>
    private void Configure()
    {
        var csv = new CsvLoad();
        // A failed load leaves _configured false, so the next question tries the file again. Until
        // then the build setting keeps its default.
        if (_configured || !csv.load("Config/config.csv"))
        {
            return;
        }
        _configured = true;
        while (csv.readCsv() is { } row)
        {
            // Fits rows of three or more cells that begin with these two; the third is the value.
            // An unknown value leaves both settings as they are, and of several known ones the
            // last counts.
            if (row.m_datas is ["*", "BUILD_SETTING", var value, ..])
            {
                (m_buildSetting, ORV_url.ACCESS_TYPE access) = value switch
                {
                    "CONNECT_NOP" => (BUILD_TYPE.BUILD_KILN_DEV, ORV_url.ACCESS_TYPE.KILN_DEV),
                    "CONNECT_DEV" => (BUILD_TYPE.BUILD_CONNECT_DEV, ORV_url.ACCESS_TYPE.CONNECT_DEV),
                    "CONNECT_REAL" => (BUILD_TYPE.BUILD_CONNECT_REAL, ORV_url.ACCESS_TYPE.CONNECT_REAL),
                    _ => (m_buildSetting, ORV_url.getCurrentAccessType()),
                };
                ORV_url.setCurrentAccessType(access);
            }
        }
        // The cast carries over the number, not the name: BUILD_CONNECT_REAL goes in as 1.
        // Renumbering either enum changes which access type is loaded.
        ORV_url.loadAccessUrl((ORV_url.ACCESS_TYPE)m_buildSetting, true);
    }

    /// <summary>
    /// Runs once a frame and must not block: while the request is under way it returns and leaves
    /// the state alone.
    /// </summary>
    private void WaitInformation()
    {
        Util.WWWConnect connection = m_wwwConnect!;
        if (connection.httpRequestError() is not null)
        {
            ShowError(connection.httpRequestErrorMessage(m_language) ?? "");
            return;
        }
        if (!connection.httpRequestState())
        {
            return;
        }
        if (connection.httpResponseText() is not { Length: > 0 } text)
        {
            ShowError("response is empty");
            return;
        }
        connection.Dispose();
        TakeToken(App.LaunchLink);
        // Reading happens inside the action, so malformed JSON ends in the error window too. The
        // answer is stored before Follow runs, because the choice of region reads it from the
        // field.
        ActOnAnswer(() => Follow(m_resultData = ReadAnswer(text)));
    }

    /// <summary>The answer may hold null wherever a list or a text belongs.</summary>
    private void ActOnAnswer(Action act)
    {
        try
        {
            act();
        }
        catch (Exception e)
        {
            Log.Exception("StartDownload::WaitInformation():Parse error:", e);
            ShowError("Parse error.");
        }
    }

    /// <summary>
    /// Reached from ChangeState when there is at most one region, else from Frame once the player
    /// has chosen. The addresses must be replaced before the state changes, as entering
    /// DownloadAssets starts the download.
    /// </summary>
    private void GoOnWithRegion()
    {
        ApplyRegion();
        ChangeState(State.DownloadAssets);
    }

    private void Follow(GetInitResultJsonData answer)
    {
        // A region that is already set, for example by a link, is kept. The default is taken even
        // from an answer that reports an error.
        if (ORV_url.CurrentRegionId.Length == 0)
        {
            ORV_url.CurrentRegionId = answer.default_region_id;
        }
        if (answer.result != 1)
        {
            m_errorCode = answer.errCode;
            Log.Error($"[Error]:{m_errorCode}\n{answer.errMsg}");
            ShowError(answer.errMsg);
            return;
        }
        bool moved = false;
        foreach (KeyValueJsonData entry in answer.central_config!.url_map)
        {
            Log.Info($"[{entry.key}]:{entry.value}");
            // A host that names its present address does not count as a move, since
            // UpdateReplaceInfo is true only for a change. Other keys are just logged here.
            moved = entry.key == CentralHost && UpdateReplaceInfo(entry.key, entry.value); // only the last one decides
        }
        if (moved)
        {
            // Five moves pass; the sixth throws, and ActOnAnswer shows the error window.
            if (++_moves > MostMoves)
            {
                throw new InvalidDataException("The central hosts send the client from one to the next.");
            }
            ChangeState(State.Init); // ask again, at the new host
            return;
        }
        flag = answer.flag;
        LocalizeSettings.SetRegionConfig([.. answer.region_config]);
        ChangeState(State.SelectRegion);
        // With one region or none, the client is already in DownloadAssets here, because
        // SelectRegion goes straight on.
        m_loadingWindow.Active = false;
    }

    /// <summary>The player's own region, else the server's choice, else the first.</summary>
    private void ApplyRegion()
    {
        List<RegionInfoJsonData> regions = m_resultData.region_config;
        string wanted = LocalizeSettings.GetSelectedRegion();
        // The check for length matters: every id contains the empty text, so without it a player
        // with no choice would get all regions applied.
        if (wanted.Length > 0 && ApplyAll(wanted, false))
        {
            return;
        }
        Log.Info($"used default region:{m_resultData.default_region_id}");
        if (!ApplyAll(m_resultData.default_region_id, true) && regions.Count > 0)
        {
            Apply(regions[0]);
        }
    }

    /// <summary>Ids may hold more than the region's name. When several match, the last one stays.</summary>
    private bool ApplyAll(string region, bool log)
    {
        bool any = false;
        foreach (RegionInfoJsonData info in m_resultData.region_config)
        {
            // With "jp" both "jp-1" and "jp-2" match and are applied in the order of the list. The
            // second overwrites the addresses they share, those that only the first names remain,
            // and CurrentRegionId ends as "jp-2". Case counts.
            if (info.region_id.Contains(region, StringComparison.Ordinal))
            {
                if (log)
                {
                    Log.Info($"json: region_id:{info.region_id}");
                    Log.Info($"json: region_name:{info.region_name}");
                }
                Apply(info);
                any = true;
            }
        }
        return any;
    }

    private static void Apply(RegionInfoJsonData region)
    {
        foreach (KeyValueJsonData entry in region.url_map)
        {
            Log.Info($"{entry.key}:{entry.value}");
            // The key is put into the form of the tables: "game_host" replaces R_GAME_HOST.
            UpdateReplaceInfo(entry.key, entry.value);
        }
        ORV_url.CurrentRegionId = region.region_id;
    }

    private static void TakeToken(string link)
    {
        try
        {
            // A link without a token leaves the earlier one in place. The name must be in lower
            // case here.
            if (DeepLink.Read(link).TryGetValue("token", out string? token))
            {
                ms_appDeepLinkToken = token;
            }
        }
        catch (FormatException)
        {
            // Anyone can write a link; a broken one says nothing.
        }
    }
}
