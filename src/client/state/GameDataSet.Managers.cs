/*
 * Creates windows, picture stores and services together with the game state and shares them
 * through public members. The readonly ones stay the same objects as long as the state lives, so
 * what they hold outlasts a change of zone unless something clears it. The game menu is replaced
 * by RenewGameMenu, while the opening, the browser and the portal API are null until their methods
 * are called.
 */
namespace yxMobile;

/// <summary>What the game state holds for others to find.</summary>
public sealed partial class GameDataSet
{
    // Parts of the world that are no windows
    public readonly CMessageWindow m_MessageWindow = new();
    public readonly CMainUI m_MainUI = new();
    public readonly CMessageUI m_MessageUI = new();
    /// <summary>
    /// While open, it gets the keys ahead of the equip and info dialogs, and is drawn in place of
    /// the info dialog.
    /// </summary>
    public readonly CAreaWarpInfo m_AreaWarpInfo = new();
    public readonly CAdventureNotifier m_AdventureNotifier = new();
    public readonly CPartyManageInfo m_PartyManageInfo = new();
    public readonly CItemBoxContainer m_ItemBoxContainer = new();
    public readonly CScreenShotWindowSW m_ScreenShotControl = new();
    public readonly CActionParamInput m_ActionParamInput = new();
    public readonly CGameInfoWindow m_GameInfoWindow = new();
    /// <summary>
    /// Last in line for the keys: it gets them when no web page, screenshot, area warp or equip
    /// window is open.
    /// </summary>
    public readonly CInfoDialogManager m_InfoDlgMan = new();
    public readonly COttOpenWeb m_ottOpenWeb = new();
    public readonly UI_AutoEquipDialog m_autoEquipDialog = new();
    public readonly AutoEquipInfoList m_autoEquipInfoList = new();
    public readonly CAutoSkill m_autoSkill = new();
    public readonly CPlayDiaryWindow m_playDiaryWindow = new();
    public readonly CAutoGreeting m_autoGreeting = new();
    /// <summary>
    /// The constructor calls initialize on it, which works because field initializers run before
    /// the constructor's body.
    /// </summary>
    public readonly UI_ProgressBar m_progBar = new(false);
    /// <summary>
    /// Read it from here each time: a reference kept across RenewGameMenu still points to the old
    /// menu.
    /// </summary>
    public GameMenu m_gameMenu { get; private set; } = new();

    // Pictures from the server
    public readonly ThumbnailImage m_thumbnailImage = new();
    public readonly EmoteIconImage m_emoteIconImage = new();
    public readonly CollectionItemImage m_collectionItemImage = new();
    public readonly SingleImageNaviImage m_singleImageNaviImage = new();

    // Services and records
    public readonly UserActionLog m_userActionLog = new();
    public readonly CharacterSelectBannerInfo m_chrSelBannerInfo = new();
    public readonly TemplateNameList m_temptaleNameList = new();

    /// <summary>The film that a new character sees.</summary>
    public IOpenning? m_opening { get; private set; }
    public BrowserControllerSW? m_browserControllerSW { get; private set; }
    public HttpRequestToConnectAPI? m_httpRequestToConnectApi { get; private set; }

    /// <summary>Each stay in a zone has its own.</summary>
    public void RenewGameMenu() => m_gameMenu = new();

    /// <summary>
    /// The first call creates the film; later calls keep that same object.
    /// </summary>
    public void MakeOpening() => m_opening ??= new COpening3();

    public void setBrowserController(BrowserControllerSW browser) => m_browserControllerSW = browser;

    public void setHttpRequestToConnectApi(HttpRequestToConnectAPI api) => m_httpRequestToConnectApi = api;
}
