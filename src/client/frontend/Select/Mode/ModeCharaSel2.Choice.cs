namespace mainMode;

/// <summary>What the player does on the screen.</summary>
public sealed partial class ModeCharaSel2
{
    private const int MES_INDEX_LEAVE = 236, MES_INDEX_YES = 724, MES_INDEX_NO = 725, MES_INDEX_OK = 2371, MES_INDEX_PLAY = 3413, MES_INDEX_NEW = 1884;

    /// <param name="onTap">By the player.</param>
    public void TapCharacterSlotBar(int index, bool onTap)
    {
        if (onTap && (index == SelectedIndex || m_mode != CHRSEL_MODE.SELECT) || !m_screen.Live())
        {
            return;
        }
        SelectedIndex = index;
        m_screen.Choose(index, Selected is not null);
        m_screen.SetStartButtonLabel(Util.getGameMessage(Selected is null ? MES_INDEX_NEW : MES_INDEX_PLAY));
        m_screen.Node.Get<FigureStage>()!.Show(Selected);
    }

    public void TapStartButton()
    {
        if (m_mode != CHRSEL_MODE.SELECT)
        {
            return;
        }
        if (Selected is not { } character)
        {
            OpenCreation();
        }
        else if (character.m_needChangeName != 0)
        {
            AskForName();
        }
        else
        {
            StartGame(character.m_characterId);
        }
    }

    public void TapExit()
    {
        if (m_mode == CHRSEL_MODE.SELECT && !m_dialog.Live())
        {
            Ask(Util.getGameMessage(MES_INDEX_LEAVE), MES_INDEX_YES, MES_INDEX_NO, () => m_iGDS?.setGameMode(GameDataSet.GAMEMODE.APP_EXIT, "keyEventAppExitConfirm"), null, focus: 1);
        }
    }

    public void TapOption()
    {
        if (m_mode == CHRSEL_MODE.SELECT && m_iGDS is { m_OpWindow2: { } options })
        {
            options.m_isGameMain = false;
            options.openLayer(0);
        }
    }

    private void OpenCreation()
    {
        CloseScreen();
        m_mode = CHRSEL_MODE.CREATE;
        if (m_iGDS?.m_charaMakeWindow.openLayer(CCharaMakeWindow.LAYER_PARAM_NEWMAKE) != true)
        {
            ChangeMode(CHRSEL_MODE.SELECT);
        }
    }

    private void FollowCreation(GameDataSet game)
    {
        CCharaMakeWindow window = game.m_charaMakeWindow;
        if (window.isOpenLayer())
        {
            window.proceed(game.m_oneFlameSpeed);
            return;
        }
        OpenScreen();
        if (window.resultCharaId > 0)
        {
            StartGame(window.resultCharaId);
        }
        else if (window.resultReloadCharaList || !m_ac.isConnected())
        {
            Connect();
        }
        else
        {
            ChangeMode(CHRSEL_MODE.SELECT);
        }
    }

    private void StartGame(int characterId)
    {
        m_select = new() { m_selectCharacterId = characterId };
        if (m_ac.isConnected())
        {
            SendStart();
        }
        else
        {
            m_clm.startAutoConnect("START");
            ChangeMode(CHRSEL_MODE.START_CONNECT);
        }
    }

    private void SendStart()
    {
        m_requestTime = Now;
        ChangeMode(CHRSEL_MODE.START);
        m_sm.clientCharacterSelectRequest(m_select.m_selectCharacterId, m_iGDS!.m_challengeMapMode, true, false);
    }

    /// <summary>One question at a time.</summary>
    private void Ask(string message, int yes, int no, Action onYes, Action? onNo, int focus = 0)
    {
        CloseDialog();
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow();
        m_dialog = dialog;
        dialog.InitWindow(focus, message, yes, no, () => Answer(onYes), () => Answer(onNo));
    }

    private void Say(string message, Action? then = null)
    {
        CloseDialog();
        ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow();
        m_dialog = dialog;
        dialog.InitWindow(message, MES_INDEX_OK, () => Answer(then));
    }

    private void Answer(Action? then)
    {
        CloseDialog();
        then?.Invoke();
    }

    private void CloseDialog()
    {
        if (m_dialog.Live())
        {
            m_dialog.Close();
        }
        m_dialog = null;
    }
}
