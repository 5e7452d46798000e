using static yxMobile.CharacterListManager;

namespace mainMode;

/// <summary>From the connection to the list of characters, and on into the world.</summary>
public sealed partial class ModeCharaSel2
{
    private const int MES_INDEX_AGAIN = 3542, MES_INDEX_END = 1989;

    /// <summary>The server's answer to the present step.</summary>
    private readonly AnswerWait _answer = new();

    /// <summary>Each step ends by itself too, but a silent server can hold up several of them for half a minute each.</summary>
    public bool CanGiveUp => m_mode is CHRSEL_MODE.CONNECT or CHRSEL_MODE.LISTS or CHRSEL_MODE.FILES or CHRSEL_MODE.DOWNLOAD
        or CHRSEL_MODE.START_CONNECT or CHRSEL_MODE.START or CHRSEL_MODE.NAME_SENT;

    private static long Now => JavaSystem.currentTimeMillisStatic();

    /// <summary>Why the server cannot be reached.</summary>
    public string ConnectionErrorText()
    {
        int state = AutoSignIn.getLastErrorState();
        return state switch
        {
            IRMQState.IRMQ_STATE_CONGESTION or IRMQState.IRMQ_STATE_SESSION_PER_SEC_MAX => Texts.MES_INDEX_SP_03312,
            IRMQState.IRMQ_STATE_MEAINTENANCE =>
                Game.getMaintenanceMessage(Game.getMyCharacterNum(), AutoSignIn.getMainteStartTime(), AutoSignIn.getMainteEndTime(), true),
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
        if (OwnCharacters.loadCharacter() == CHARA_LOAD_RESULT.OK) // that of the last time, until the new one is here
        {
            UseList(OwnCharacters.getLoadedCharaSelData()!);
        }
        ChangeMode(CHRSEL_MODE.CONNECT);
    }

    private void Step(GameDataSet game)
    {
        AutoSignIn.setConnectedConnectFailTrapMode(AutoSignIn.isConnected() && m_mode != CHRSEL_MODE.NONE); // a connection that breaks here is this screen's business
        if ((_answer.IsOn || m_mode == CHRSEL_MODE.FILM) && AutoSignIn.isError())
        {
            EndWithoutAnswer();
            return;
        }
        switch (m_mode)
        {
            case CHRSEL_MODE.CONNECT or CHRSEL_MODE.START_CONNECT when OwnCharacters.isAutoConnectError():
                Fail(ConnectionErrorText());
                break;
            case CHRSEL_MODE.CONNECT when AutoSignIn.isConnected():
                FollowServer();
                AskForLists(game);
                break;
            case CHRSEL_MODE.START_CONNECT when AutoSignIn.isConnected() && DownloadLists.checkResourceList(game.m_loginResourceIdDataSet):
                SendStart();
                break;
            case CHRSEL_MODE.START_CONNECT when AutoSignIn.isConnected(): // the server's files have changed since the selection opened
                DownloadModelInfoManager2.deleteStorageCommonResourceIdList();
                DownloadModelInfoManager2.deleteStorageMovieResourceIdList();
                BackToTitle();
                break;
            case CHRSEL_MODE.LISTS when !game.m_loadingLoginResourceList:
                _answer.End();
                DownloadLists.startLoad(0, game.m_loginResourceIdDataSet);
                CommonResourceManager.getInstance().Load(DownloadLists.getCommonResouceIdDataSet());
                ChangeMode(CHRSEL_MODE.FILES);
                break;
            case CHRSEL_MODE.FILES:
                WaitForFiles(game);
                break;
            case CHRSEL_MODE.DOWNLOAD:
                TakeList();
                break;
            case CHRSEL_MODE.BANNERS:
                WaitForBanners(game.m_chrSelBannerInfo);
                break;
            case CHRSEL_MODE.SELECT when m_bannerQueue.Count > 0:
                FollowBanners(game.m_chrSelBannerInfo);
                break;
            case CHRSEL_MODE.CREATE:
                FollowCreation(game);
                break;
            case CHRSEL_MODE.DELETE:
                CountDeletionDown();
                break;
            case CHRSEL_MODE.NAME_WARNING or CHRSEL_MODE.NAME_CONFIRM or CHRSEL_MODE.CHALLENGE_CONFIRM:
                FollowQuestion();
                break;
            case CHRSEL_MODE.ACCOUNT:
                FollowAccountWindows(game);
                break;
        }
    }

    /// <summary>For the request that follows.</summary>
    private void Await(CHRSEL_MODE step)
    {
        ChangeMode(step);
        _answer.Begin(EndWithoutAnswer);
    }

    /// <summary>The answer is late, or the connection broke before it.</summary>
    private void EndWithoutAnswer()
    {
        if (m_mode == CHRSEL_MODE.ADD_SLOT)
        {
            EndPurchase(CharaAddSlotData.CHARACTER_SLOT_BUY_RESULT_ERROR);
            return;
        }
        if (m_mode == CHRSEL_MODE.DELETE)
        {
            CloseDeletion();
        }
        Fail(ConnectionErrorText());
    }

    /// <summary>What models and sounds the server has: the zones need it.</summary>
    private void AskForLists(GameDataSet game)
    {
        deleteStorageCharaSelData();
        game.setLoadingLoginResourceList(true);
        Await(CHRSEL_MODE.LISTS);
        Requests.loginResourceListRequest(game.getLastGameUid());
    }

    private void WaitForFiles(GameDataSet game)
    {
        if (AutoSignIn.isError() || DownloadLists.isDownloadInfoError())
        {
            Fail(ConnectionErrorText()); // without the lists most of the world would be missing
        }
        else if (!DownloadLists.isDownloadingInfo() && !CommonResourceManager.getInstance().IsLoading)
        {
            LoadBanners(game.m_chrSelBannerInfo);
            Await(CHRSEL_MODE.DOWNLOAD);
            OwnCharacters.startDownloadCharacter(game.isChallengeMapMode());
        }
    }

    private void TakeList()
    {
        switch (OwnCharacters.DownloadResult)
        {
            case CHARA_DOWNLOAD_RESULT.OK or CHARA_DOWNLOAD_RESULT.DATA_EMPTY:
                _answer.End();
                if (OwnCharacters.getDownloadedCharaSelData() is { m_resultCode: 0 } list)
                {
                    UseList(list);
                    saveStorageCharaSelData(list);
                    ChangeMode(CHRSEL_MODE.BANNERS);
                }
                else
                {
                    string message = OwnCharacters.getDownloadedCharaSelData()?.m_message ?? "";
                    ChangeMode(CHRSEL_MODE.NO_LIST);
                    Say(message.Length > 0 ? message : Texts.MES_INDEX_SP_30166);
                }
                break;
            case CHARA_DOWNLOAD_RESULT.ERROR_LOAD:
                Fail(ConnectionErrorText());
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
        ChangeMode(CHRSEL_MODE.ERROR); // before the film ends, whose end would start the game
        _answer.End();
        SkipFilm();
        Ask(message, MES_INDEX_AGAIN, MES_INDEX_END,
            onYes: () => Game.setGameMode(GameDataSet.GAMEMODE.NEWS, nameof(ModeCharaSel2)),
            onNo: () => Game.setGameMode(GameDataSet.GAMEMODE.APP_EXIT, nameof(ModeCharaSel2)));
    }

    /// <summary>All begins anew. The server is told, so that it does not wait for the player to come back.</summary>
    private static void BackToTitle()
    {
        Requests.logoutRequest_NoCtrl(-5, "BackTitle");
        Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, nameof(ModeCharaSel2));
    }
}
