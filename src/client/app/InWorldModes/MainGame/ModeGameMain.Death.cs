namespace mainMode;

/// <summary>The character has fallen.</summary>
public sealed partial class ModeGameMain
{
    private const int ActionDead = 3, MotionDead = 2;

    /// <summary>The main menu is open over the message.</summary>
    public bool m_DeadTime_MenuOpen;

    /// <summary>The message behind the dialogs.</summary>
    public ReviveDlg_Base? m_ReviveDlgBack;

    /// <summary>As the server gave it, with the time that is left. Null for our own words.</summary>
    private string? m_playerDeadMessage;

    /// <summary>What the server's message was last made of: it is written anew only when that changes.</summary>
    private (string? Message, int Left) m_countedFor;

    // Texts of our own words: in most zones, in challenge maps, and while time is left
    private static readonly int[] m_mpNormal = [48, 49, 50, 51, 52], m_mpCMBA = [48, 51, 52, 53, 54, 55, 56], m_mpContinue = [57, 58, 59];

    /// <summary>Our own words, and for which seconds they were written.</summary>
    private (int Left, string Text) _ownWords = (-1, "");

    /// <summary>The menu and the chat of the fallen.</summary>
    public void updatePlayerDeadMenuWindowDisp()
    {
        Game.m_gameMenu.cleanup();
        if (Game.m_controlMode == GameDataSet.CTRLMODE_PLDEAD && Game.isEnableDeadChat())
        {
            Game.m_MainUI.freeChatIconEnable(!m_ReviveDlgBase.Live());
        }
        else
        {
            ShowMenu(Game, false);
        }
    }

    /// <summary>The player is asked or waits, and the message shows.</summary>
    public static bool IsFallenMode(int mode) =>
        mode is GameDataSet.CTRLMODE_PLDEAD or GameDataSet.CTRLMODE_PL_REVIVE or GameDataSet.CTRLMODE_PLDEAD_POINT_WINDOW
        or GameDataSet.CTRLMODE_PLDEAD_POINT_BUY or GameDataSet.CTRLMODE_PLDEAD_POINT_ERROR or GameDataSet.CTRLMODE_PLDEAD_CONFIRM;

    private static bool LostToBoss(GameDataSet game) => game.m_bossBattleLose && game.isRaidBossZone();

    private static bool HasFallen(GameDataSet game) =>
        !game.m_deadProc && !IsFallenMode(game.m_controlMode) && game.m_controlMode != GameDataSet.CTRLMODE_AREAWARP
        && game.isMyDead() && !LostToBoss(game);

    private void Fall(GameDataSet game)
    {
        game.close_ExclusiveWindow();
        game.m_gameMenu.DestroyMainMenu();
        game.m_gameMenu.subWindowDelete();
        if (!game.m_deathShopFlag)
        {
            game.changeExclusiveLayer(null, GameDataSet.CTRLMODE_PLDEAD, true, 0);
        }
        if (game.isMiniMapFullScreenMode())
        {
            game.ShrinkMiniMap();
        }
        if (game.m_controlMode != GameDataSet.CTRLMODE_PLDEAD)
        {
            game.changeControlMode(GameDataSet.CTRLMODE_PLDEAD);
        }
        game.resetInputMyCharacterControl();
        m_multiKeyInput.cleanup();
        Controls.clearTargetAndStopBattle();
        if (game.isSitting())
        {
            game.setSitting(false);
        }
        game.stopCasting(false);
        if (game.m_myCharacter?.getAction() != ActionDead)
        {
            game.setMyMotionNum(ActionDead, GameDataSet.MotionFromType.FROM_NORMAL);
            game.changeMyAction(MotionDead, true, 1, true);
            game.stopCasting(false);
        }
        game.setMoveMode(0);
        game.setAutoRunMode(0);
        game.clearTarget();
        game.m_myStatus.SetCondition(0);
        Controls.clearLastActionParam();
        game.startDeadProc();
        if (!ShowsLostBattle(game))
        {
            Sounds.PlaySE(PlaySE_ID.Lose); // a lost match has played it
        }
        m_playerDeadMessage = game.getPlayerDeadMessage();
        (m_countedFor, _ownWords.Left) = (default, -1);
        game.m_gameMenu.cleanup();
        ShowMenu(game, false);
        updatePlayerDeadMenuWindowDisp();
    }

    /// <summary>Counts down the offer to go on.</summary>
    private void ProceedDeadMessage(GameDataSet game)
    {
        if (game.isUpdateDeadMenu())
        {
            game.setUpdateDeadMenu(false);
            updatePlayerDeadMenuWindowDisp();
        }
        game.CountContinueTime();
        int left = game.m_continueLeftSec;
        if (game.getPlayerDeadMessage() is not { } message || ShowsLostBattle(game) || m_countedFor == (message, game.m_continueLeftSec))
        {
            return;
        }
        m_countedFor = (message, game.m_continueLeftSec);
        m_playerDeadMessage = left > 0 ? $"{message}@n@n{game.getPlayerContinueLeftSecMessage()?.Replace("<SEC>", left.ToString())}" : message;
    }

    private static bool ShowsLostBattle(GameDataSet game) => game.m_gameMenu.m_menuNavi.m_mode == MenuNavi.Mode.ResultLose;

    private void DrawDeadMessage(GameDataSet game)
    {
        Show(MainScreen.Instance?.statusBar.Node, !game.isUIHide());
        if (LostToBoss(game) || ShowsLostBattle(game))
        {
            return;
        }
        if (!m_ReviveDlgBack.Live())
        {
            m_ReviveDlgBack = ReviveDeadMessage.CreateWindow();
            m_ReviveDlgBack?.FadeIn(null);
        }
        m_ReviveDlgBack?.SetMeasseage(m_playerDeadMessage ?? OwnWords(game));
    }

    private string OwnWords(GameDataSet game)
    {
        int left = game.m_continueLeftSec;
        if (_ownWords.Left != left)
        {
            string words = Lines(game.isChallengeMapZoneType_BA() ? m_mpCMBA : m_mpNormal);
            _ownWords = (left, left > 0 ? words + "\n\n" + Lines(m_mpContinue).Replace("<SEC>", left.ToString()) : words);
        }
        return _ownWords.Text;

        static string Lines(int[] texts) => string.Concat(texts.Select(static text => Util.getGameMessage(text) + "\n"));
    }

    /// <summary>Alive again.</summary>
    private void EndDeadMessage()
    {
        FadeAway(m_ReviveDlgBack);
        m_ReviveDlgBack = null;
        CloseExpandedWindow();
    }

    private static void FadeAway(ReviveDlg_Base? dialog)
    {
        if (dialog.Live())
        {
            Node node = dialog.Node; // a captured parameter would allocate in every call, and each frame calls
            dialog.FadeOut(() => Scene.Destroy(node));
        }
    }
}
