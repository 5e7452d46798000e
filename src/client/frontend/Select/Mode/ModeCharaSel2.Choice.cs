/*
 * Leads from the selected menu entry into the game, to the making of a character or to the offer
 * of a slot. StartGame notes the character and either sends the request at once or connects first;
 * a character fresh from the creation window takes the same way. Ask and Say share one dialog,
 * held in m_dialog, which closes before its answer is acted on.
 */
namespace mainMode;

/// <summary>Starting with a character, or making one.</summary>
public sealed partial class ModeCharaSel2
{
    private const int MES_INDEX_OK = 2371;

    /// <summary>The game server on which all characters begin.</summary>
    private const int FirstGameServer = 1;

    /// <summary>The character that was just made and is on its way into the world; else null.</summary>
    private CharaCreateData? m_create;

    public enum ADJUST_GSID_TYPE
    {
        SELECT, CREATE
    }

    public void TapStartButton()
    {
        if (m_mode == CHRSEL_MODE.NO_LIST)
        {
            BackToTitle();
        }
        if (m_mode != CHRSEL_MODE.SELECT)
        {
            return;
        }
        // The order of the cases matters: a due change of name comes before the challenge
        // question, and both come before the plain start.
        switch (m_menu.ElementAtOrDefault(SelectedIndex))
        {
            case { m_execId: EXEC_START } when Selected?.m_needChangeName != 0:
                AskForName();
                break;
            case { m_execId: EXEC_START } when Game.isChallengeMapMode():
                OpenQuestion(CHRSEL_MODE.CHALLENGE_CONFIRM, Texts.SELECT_CHALLENGE_QUESTION, Texts.MES_INDEX_DRAWLIB_03001, Texts.MES_INDEX_DRAWLIB_03002);
                break;
            case { m_execId: EXEC_START } entry:
                StartGame(entry.m_param);
                break;
            case { m_execId: EXEC_CREATE }:
                OpenCreation();
                break;
            case { m_execId: EXEC_ADD_SLOT }:
                OfferSlot();
                break;
        }
    }

    public void TapOption()
    {
        if (!IsChoosing || Game is not { m_OpWindow2: { } options })
        {
            return;
        }
        options.m_isGameMain = false;
        // The screen is masked and the mode pushed only when the window has really opened.
        if (options.openLayer(0))
        {
            ScreenKeys.HideGuide(CharacterSelectControl.JOYCON_GROUP_ID);
            m_screen?.SetMask(true);
            PushMenu(CHRSEL_MODE.OPTIONS);
        }
    }

    /// <summary>Takes the game server of a listed character; a new one begins on the first.</summary>
    public void adjustGsId(ADJUST_GSID_TYPE type, int characterId)
    {
        if (m_charaSelData?.findCharaSelOne(characterId) is { } one)
        {
            // In challenge mode a character with m_gsIdCM 3 and m_gsId 1 gets 3; with m_gsIdCM 0
            // it gets 1. An unlisted character leaves the number alone unless the type is CREATE.
            Game.m_gsId = Game.isChallengeMapMode() && one.m_gsIdCM > 0 ? one.m_gsIdCM : one.m_gsId;
        }
        else if (type == ADJUST_GSID_TYPE.CREATE)
        {
            Game.m_gsId = FirstGameServer;
        }
    }

    /// <summary>Notes the character that the creation has made.</summary>
    /// <returns>Whether the game starts with it at once.</returns>
    public bool isCreatStartGame()
    {
        int id = Game.m_charaMakeWindow.resultCharaId;
        // An id above 0 means that a character was made. The new object is not filled here; that
        // it exists is the mark.
        m_create = id > 0 ? new() : null;
        return m_create is not null;
    }

    /// <summary>The lists of the server's files are complete.</summary>
    public bool isDlinfoWaitCharaMakeMode() =>
        !DownloadLists.isDownloadingInfo() || AutoSignIn.isError();

    private void OpenCreation()
    {
        CloseScreen();
        (m_mode, m_create) = (CHRSEL_MODE.CREATE, null);
        // If the window does not open, the mode must go back, or the screen would wait for a
        // creation that never began.
        if (!Game.m_charaMakeWindow.openLayer(CCharaMakeWindow.LAYER_PARAM_NEWMAKE))
        {
            ChangeMode(CHRSEL_MODE.SELECT);
        }
    }

    /// <summary>
    /// Moves the window on and, once it has closed, decides by its results. A new character starts
    /// the game and leaves the screen closed; the other ways open the screen again.
    /// </summary>
    private void FollowCreation(GameDataSet game)
    {
        CCharaMakeWindow window = game.m_charaMakeWindow;
        window.proceed(game.m_oneFlameSpeed);
        if (window.isOpenLayer())
        {
            return;
        }
        if (window.resultCharaId > 0)
        {
            StartGame(window.resultCharaId);
            return;
        }
        // A changed list or a lost connection needs a new Connect; otherwise the present list
        // still holds.
        if (window.resultReloadCharaList || !AutoSignIn.isConnected())
        {
            Connect();
        }
        else
        {
            ChangeMode(CHRSEL_MODE.SELECT);
        }
        OpenScreen();
    }

    private void StartGame(int characterId)
    {
        // A new object, so that nothing from an earlier answer remains. It also keeps the id while
        // the connection is being made.
        m_select = new() { m_selectCharacterId = characterId };
        if (AutoSignIn.isConnected())
        {
            SendStart();
            return;
        }
        // The game server is set before the connection is begun.
        adjustGsId(ADJUST_GSID_TYPE.SELECT, characterId);
        OwnCharacters.startAutoConnect("START");
        ChangeMode(CHRSEL_MODE.START_CONNECT);
    }

    private void SendStart()
    {
        // FetchFilm returning true puts the start off. In FILM mode it is not asked again, so the
        // film cannot hold the start back a second time.
        if (m_mode != CHRSEL_MODE.FILM && FetchFilm())
        {
            return;
        }
        Game.setErrLogCharacter(m_select.m_selectCharacterId, zoneId: 0); // the answer tells the zone
        Game.recordPrevClientErrorLog(false);
        Game.startClientErrorLog();
        // Comes before the request, because recvCharacterSelectResult drops an answer in any mode
        // but START.
        Await(CHRSEL_MODE.START); // until the zone's mode takes over
        Requests.clientCharacterSelectRequest(m_select.m_selectCharacterId, Game.isChallengeMapMode(), true, false);
    }

    /// <summary>One question at a time.</summary>
    private void Ask(string message, int yes, int no, Action onYes, Action onNo)
    {
        CloseDialog();
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow();
        m_dialog = dialog;
        dialog.InitWindow(0, message, yes, no, () => Answer(onYes), () => Answer(onNo));
    }

    /// <summary>
    /// Without a next step, the button only closes the dialog.
    /// </summary>
    private void Say(string message, Action? then = null)
    {
        CloseDialog();
        ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow();
        m_dialog = dialog;
        dialog.InitWindow(message, MES_INDEX_OK, () => Answer(then));
    }

    private void Answer(Action? then)
    {
        // Closes before the next step runs, since that step may open a dialog of its own, which
        // would otherwise be closed at once.
        CloseDialog();
        then?.Invoke();
    }

    private void CloseDialog()
    {
        // The dialog may already be gone from the scene, so it is closed only while it lives; the
        // reference is dropped in either case.
        if (m_dialog.Live())
        {
            m_dialog.Close();
        }
        m_dialog = null;
    }
}
