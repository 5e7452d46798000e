namespace yxMobile;

/// <summary>
/// Readies the client for the game scene: settles the language, reads the tables of addresses and asks the central server where everything
/// is.
/// </summary>
/// <remarks>It stands alone in the scene "Startup". Any failure ends in a window with one button, which begins anew. Main thread.</remarks>
public sealed partial class StartDownload : Behaviour
{
    public const int FLAG_BIT_REVIEW = 1;
    public const string SceneName = "Startup";

    /// <summary>Milliseconds.</summary>
    public static int HTTP_TIMEOUT_MSEC = 30000;

    /// <summary>Of the last answer.</summary>
    public static int flag;

    /// <summary>Never log it.</summary>
    private static string ms_appDeepLinkToken = "";

    public required Node m_loadingWindow;
    public required Node m_errorWindow;
    public required Label m_errorMessage;

    /// <summary>Labels use the first font, which is drawn with the second.</summary>
    public Font? m_fontRef, m_defaultFont;

    /// <summary>Empty until it is settled.</summary>
    private string m_language = "";

    private BUILD_TYPE m_buildSetting = BUILD_TYPE.BUILD_CONNECT_DEV;
    private bool _configured;
    private int m_errorCode = -1;
    private Util.WWWConnect? m_wwwConnect;
    private AppGooglePlayAssetDelivery? m_playAssetDelivery;
    private GetInitResultJsonData m_resultData = new();

    public enum State
    {
        Start = 0, WaitPlayAssetDeliverly = 1, SelectLanguage = 2, Init = 3, WaitInformation = 4, SelectRegion = 5, DownloadAssets = 6,
        SettingAssets = 7, Error = 8
    }

    public enum BUILD_TYPE
    {
        BUILD_CONNECT_DEV = 0, BUILD_CONNECT_REAL = 1, BUILD_KILN_DEV = 2
    }

    /// <summary>An app store is reviewing this version: some things stay hidden.</summary>
    public static bool isReview => (flag & FLAG_BIT_REVIEW) != 0;

    /// <summary>From the link that started the program; empty for none. Never log it.</summary>
    public static string appDeepLinkToken => ms_appDeepLinkToken;

    public State m_state { get; private set; }

    /// <summary>The button of the error window.</summary>
    public void TapButton() => Scene.Load(SceneName);

    public bool IsMultiRegion() => m_resultData.region_config.Count > 1;

    protected override void Started()
    {
        NotificationManager.Initialize();
        InputPoller.disableStickLArrowKey = true;
        InputPoller.RegisterToolkitCameraEvent();
        InputPoller.enableCheckGamePad = true;
        if (m_fontRef.Live())
        {
            m_fontRef.Replacement = m_defaultFont;
        }
        ChangeState(State.WaitPlayAssetDeliverly);
    }

    protected override void Frame()
    {
        InputPoller.UpdateEvent();
        switch (m_state)
        {
            case State.WaitPlayAssetDeliverly when m_playAssetDelivery is { IsDone: true }:
                m_loadingWindow.Active = false;
                ChangeState(State.SelectLanguage);
                break;
            case State.SelectLanguage when LocalizeAssetsDownload.IsDone():
                m_language = LocalizeSettings.GetSelectedLanguage();
                ChangeState(State.Init);
                break;
            case State.WaitInformation:
                WaitInformation();
                break;
            case State.SelectRegion when LocalizeAssetsDownload.IsDone():
                ActOnAnswer(GoOnWithRegion);
                break;
            case State.DownloadAssets when LocalizeAssetsDownload.IsDone():
                LocalizeAssetsDownload.Destroy();
                Scene.Load(GameLoop.SceneName);
                break;
            case State.DownloadAssets when LocalizeAssetsDownload.IsError():
                Scene.Load(SceneName);
                break;
        }
    }

    protected override void Destroyed() => m_wwwConnect?.Dispose();

    private void ChangeState(State next)
    {
        if (next == m_state)
        {
            return;
        }
        Log.Info($"ChangeState[{m_state}]→[{next}]");
        m_state = next;
        switch (next)
        {
            case State.WaitPlayAssetDeliverly:
                m_playAssetDelivery = AppGooglePlayAssetDelivery.Initialize();
                m_loadingWindow.Active = true;
                break;
            case State.SelectLanguage:
                m_language = "";
                m_loadingWindow.Active = false;
                LocalizeAssetsDownload.Initialize(Node, LocalizeAssetsDownload.Mode.SelectLanguage);
                break;
            case State.Init:
                AskForInformation();
                break;
            case State.SelectRegion when IsMultiRegion():
                m_loadingWindow.Active = false;
                LocalizeAssetsDownload.Initialize(Node, LocalizeAssetsDownload.Mode.SelectRegion);
                break;
            case State.SelectRegion:
                GoOnWithRegion();
                break;
            case State.DownloadAssets:
                m_loadingWindow.Active = false;
                LocalizeAssetsDownload.Initialize(Node, LocalizeAssetsDownload.Mode.DownloadAssets);
                break;
            case State.Error:
                m_wwwConnect?.Dispose();
                break;
        }
    }

    private void ShowError(string message)
    {
        m_errorMessage.Text = message;
        m_loadingWindow.Active = false;
        m_errorWindow.Active = true;
        ChangeState(State.Error);
    }
}
