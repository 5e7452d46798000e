using static yxMobile.CharacterListManager;

namespace mainMode;

/// <summary>From the connection to the list of characters, and on into the world.</summary>
public sealed partial class ModeCharaSel2
{
    /// <summary>Milliseconds that the server may take for an answer.</summary>
    private const int LongestAnswer = 30000;

    private const int MES_INDEX_AGAIN = 3542, MES_INDEX_END = 1989;

    /// <summary>Since when an answer is awaited, in milliseconds of the client's clock.</summary>
    private long m_requestTime;
    private bool m_listsAsked;

    /// <summary>Each step ends by itself too, but a silent server can hold up several of them for half a minute each.</summary>
    public bool CanGiveUp => m_mode is CHRSEL_MODE.CONNECT or CHRSEL_MODE.LISTS or CHRSEL_MODE.DOWNLOAD or CHRSEL_MODE.START_CONNECT
        or CHRSEL_MODE.START or CHRSEL_MODE.NAME_SENT;

    private static long Now => JavaSystem.currentTimeMillisStatic();

    private bool IsLate => Now - m_requestTime >= LongestAnswer;

    /// <summary>Why the server cannot be reached.</summary>
    public string ConnectionErrorText()
    {
        int state = AutoSignIn.getLastErrorState();
        return state switch
        {
            IRMQState.IRMQ_STATE_CONGESTION or IRMQState.IRMQ_STATE_SESSION_PER_SEC_MAX => Texts.MES_INDEX_SP_03312,
            IRMQState.IRMQ_STATE_MEAINTENANCE =>
                Game.getMaintenanceMessage(Game.getMyCharacterNum(), AutoSignIn.getMainteStartTime(), AutoSignIn.getMainteEndTime(), false),
            _ => Texts.MES_INDEX_SP_30166,
        };
    }

    /// <summary>The player has waited long enough: the question after a failure comes now.</summary>
    public void GiveUpWaiting()
    {
        if (CanGiveUp)
        {
            Fail(ConnectionErrorText());
        }
    }

    private void Connect()
    {
        m_create = null;
        m_menuStack.Clear();
        OwnCharacters.startAutoConnect("LOGIN");
        if (OwnCharacters.loadCharacter() == CHARA_LOAD_RESULT.OK) // seen while the new list is on its way
        {
            UseList(OwnCharacters.getLoadedCharaSelData()!);
        }
        ChangeMode(CHRSEL_MODE.CONNECT);
    }

    private void Step(GameDataSet game)
    {
        AutoSignIn.setConnectedConnectFailTrapMode(AutoSignIn.isConnected() && m_mode != CHRSEL_MODE.NONE); // a connection that breaks here is this screen's business
        switch (m_mode)
        {
            case CHRSEL_MODE.CONNECT or CHRSEL_MODE.START_CONNECT when OwnCharacters.isAutoConnectError():
                Fail(ConnectionErrorText());
                break;
            case CHRSEL_MODE.CONNECT when AutoSignIn.isConnected():
                AskForLists(game);
                break;
            case CHRSEL_MODE.START_CONNECT when AutoSignIn.isConnected() && DownloadLists.checkResourceList(game.m_loginResourceIdDataSet):
                SendStart();
                break;
            case CHRSEL_MODE.START_CONNECT when AutoSignIn.isConnected(): // the server's files have changed since the selection opened
                DownloadModelInfoManager2.deleteStorageCommonResourceIdList();
                DownloadModelInfoManager2.deleteStorageMovieResourceIdList();
                game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, nameof(ModeCharaSel2));
                break;
            case CHRSEL_MODE.LISTS:
                LoadLists(game);
                break;
            case CHRSEL_MODE.DOWNLOAD:
                TakeList();
                break;
            case CHRSEL_MODE.BANNERS:
                WaitForBanners(game.m_chrSelBannerInfo);
                break;
            case CHRSEL_MODE.ADD_SLOT when IsBuying && (AutoSignIn.isError() || IsLate):
                EndPurchase(CharaAddSlotData.CHARACTER_SLOT_BUY_RESULT_ERROR);
                break;
            case CHRSEL_MODE.CREATE:
                FollowCreation(game);
                break;
            case CHRSEL_MODE.DELETE:
                ProceedDeletion();
                break;
            case CHRSEL_MODE.NAME_WARNING or CHRSEL_MODE.NAME_CONFIRM or CHRSEL_MODE.CHALLENGE_CONFIRM:
                FollowQuestion();
                break;
            case CHRSEL_MODE.ACCOUNT:
                FollowAccountWindows(game);
                break;
            case CHRSEL_MODE.FILM:
                WaitForFilm();
                break;
            case CHRSEL_MODE.START or CHRSEL_MODE.NAME_SENT when AutoSignIn.isError() || IsLate:
                Fail(ConnectionErrorText());
                break;
        }
    }

    /// <summary>What models and sounds the server has: the zones need it.</summary>
    private void AskForLists(GameDataSet game)
    {
        deleteStorageCharaSelData();
        game.setLoadingLoginResourceList(true);
        Requests.loginResourceListRequest(game.getLastGameUid());
        (m_requestTime, m_listsAsked) = (Now, false);
        ChangeMode(CHRSEL_MODE.LISTS);
    }

    private void LoadLists(GameDataSet game)
    {
        CommonResourceManager common = CommonResourceManager.getInstance();
        if (!game.m_loadingLoginResourceList && !m_listsAsked)
        {
            m_listsAsked = true;
            DownloadLists.startLoad(0, game.m_loginResourceIdDataSet);
            common.Load(DownloadLists.getCommonResouceIdDataSet());
        }
        if (AutoSignIn.isError() || (m_listsAsked ? DownloadLists.isDownloadInfoError() : IsLate))
        {
            Fail(ConnectionErrorText()); // without the lists most of the world would be missing
        }
        else if (m_listsAsked && !DownloadLists.isDownloadingInfo() && !common.IsLoading)
        {
            m_requestTime = Now;
            LoadBanners(game.m_chrSelBannerInfo);
            OwnCharacters.startDownloadCharacter(game.isChallengeMapMode());
            ChangeMode(CHRSEL_MODE.DOWNLOAD);
        }
    }

    private void TakeList()
    {
        switch (OwnCharacters.DownloadResult)
        {
            case CHARA_DOWNLOAD_RESULT.OK or CHARA_DOWNLOAD_RESULT.DATA_EMPTY:
                if (OwnCharacters.getDownloadedCharaSelData() is { m_resultCode: 0 } list)
                {
                    UseList(list);
                    saveStorageCharaSelData(list);
                    m_requestTime = Now;
                    ChangeMode(CHRSEL_MODE.BANNERS);
                }
                else
                {
                    string message = OwnCharacters.getDownloadedCharaSelData()?.m_message ?? "";
                    m_hasNoList = true;
                    ChangeMode(CHRSEL_MODE.SELECT);
                    Say(message.Length > 0 ? message : Texts.MES_INDEX_SP_30166);
                }
                break;
            case CHARA_DOWNLOAD_RESULT.ERROR_LOAD:
                Fail(ConnectionErrorText());
                break;
            default:
                if (AutoSignIn.isError() || IsLate)
                {
                    Fail(ConnectionErrorText());
                }
                break;
        }
    }

    /// <summary>The character that played last stands in front.</summary>
    private void UseList(CharaSelData list)
    {
        OwnCharacters.changeCharaSelData(list);
        SelectedIndex = Math.Max(0, Array.FindIndex(list.m_charaSelList ?? [], c => c.m_characterId == list.m_lastPlayerCharacterId));
        ForgetModels();
    }

    /// <summary>Trying again begins with the portal: the server may not know the player any more.</summary>
    private void Fail(string message)
    {
        ChangeMode(CHRSEL_MODE.ERROR);
        Ask(message, MES_INDEX_AGAIN, MES_INDEX_END,
            onYes: () => Game.setGameMode(GameDataSet.GAMEMODE.NEWS, nameof(ModeCharaSel2)),
            onNo: () => Game.setGameMode(GameDataSet.GAMEMODE.APP_EXIT, nameof(ModeCharaSel2)));
    }
}
