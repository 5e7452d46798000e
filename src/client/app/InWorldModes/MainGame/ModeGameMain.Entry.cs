/*
 * Resets the game for a new zone while the loading bar is still up. cleanUp fetches the
 * references, lets Prepare do the resets in a fixed order, and calls FinishEntry whatever happened
 * before. Prepare replaces the menu, picks the first control mode, makes the player's character
 * and only then resets the registered parts. FinishEntry leaves the bar one step short of its end,
 * and the frame code fills that step and opens the world.
 */
namespace mainMode;

/// <summary>
/// The player enters a zone: everything that lives across zones goes back into a known state. The order matters, as later steps read what
/// earlier ones set.
/// </summary>
public sealed partial class ModeGameMain
{
    /// <summary>Model of the ring below the target.</summary>
    private const int TARGETCIRCLE_PC_LODINSTANCE = 60000;

    /// <summary>
    /// A failure in Prepare is logged and skips the rest of the resets, but not FinishEntry:
    /// without it the bar would not be moved on and the player could stay on the loading screen.
    /// </summary>
    public void cleanUp()
    {
        try
        {
            FetchReferences();
            Prepare(Game);
        }
        catch (Exception e)
        {
            Log.Exception("Entering the world", e);
            Game.addErrLogException("ModeGameMain.cleanup", e);
        }
        FinishEntry(Game);
    }

    private void Prepare(GameDataSet game)
    {
        m_showUILowerBlackMask = true;
        KeepConnectionType(game);
        StompSmoke.isEnableAllStompSound = true;
        // Both path finders work on the same ground map and cell size, so their cells match.
        AStarMapInterface? ground = StageMap.getAstarMap();
        game.m_astar.initialize(ground, GameDataSet.CellSize);
        game.m_astarMapWall.initialize(ground, GameDataSet.CellSize);
        FloatingNumbers.cleanup();
        ExitBoards.cleanup();

        game.clearDeadProc();
        game.setMyMotionNum(0, GameDataSet.MotionFromType.FROM_NORMAL);
        game.setKeyTimeOutLength(GameDataSet.KEYTIMEOUT_NORMAL_ERROR);
        game.m_myStatus.Clear();
        game.cleanUpAreaWarpData();
        game.m_AreaWarpInfo.closeInfo(0);
        game.resetLastTalkNpc();

        // The old menu is released before a new one takes its place, and initialize is called on
        // the new one. Swapping these lines would set up a menu that is then thrown away.
        game.m_gameMenu.release();
        game.RenewGameMenu();
        StartControlMode(game);
        game.m_gameMenu.initialize(m_multiKeyInput);
        game.m_gameMenu.cleanup();
        ShowMenu(game, false);

        game.resetInputMyCharacterControl();
        m_multiKeyInput.cleanup();
        Walker.clearTouchEvent();
        game.changedDisplayStyle();
        game.setBattleMode(false);
        Requests.clearChangedAttackMode();
        game.stopCasting(false);
        game.clearCastingStatus();
        Sounds.StopLoopSEAll();

        ResetPeople(game);
        ResetWindows(game);
        MakeCharacter(game);
        // The parts are reset after the people, windows and own character, so their cleanup
        // already meets the new zone's state.
        foreach (IModeGameMainObserver part in m_gameObserver)
        {
            part.cleanup();
        }
        // Walker has had its reset by now, as it is one of the parts in the loop; the two touch
        // listeners are added on top of that clean state.
        Walker.m_controlData.addTouchCheckMessage(game.m_MainUI);
        Walker.m_controlData.addTouchCheckMessage(game.m_MainUI.m_shortcutManager2);
        game.setMoveMode(0);
        game.setAutoRunMode(0);
        Walker.resetAutoRun();
        game.clearTarget();
        game.cancelEventCamera(-1);
        game.m_myCamera.reset();
        PlayerCamera.firstCameraReset();
        buildGestureMenu();
    }

    /// <summary>
    /// Brings the saved options in line with the connection in use. Both values are checked first,
    /// so the options are saved once at most, and not at all when nothing changed. The HTTP change
    /// time is cleared only when the game's connection flag is set.
    /// </summary>
    private void KeepConnectionType(GameDataSet game)
    {
        bool changed = game.isNetConnectionType() != Options.isConnectionType();
        if (changed)
        {
            Options.setConnectionType(game.isNetConnectionType());
        }
        bool clear = game.isNetConnectionType() && Options.isHttpChangeTime() != 0;
        if (clear)
        {
            Options.setHttpChangeTime(0);
        }
        if (changed || clear)
        {
            Options.save(false);
        }
    }

    /// <summary>A zone that is new to the player begins with what there is to do.</summary>
    private void StartControlMode(GameDataSet game)
    {
        bool plain = game.isTutorialZone() || game.isRaidBossZone() || game.isWorldEventZone() || game.isChallengeMapZoneType_LW()
            || game.isChallengeMapZoneType_BA()
            || game.m_shownQuestNaviUI || !Options.getAdventureNoteNotice();
        // A plain start also counts as shown, so entering a tutorial or boss zone first uses up
        // the guidance for later zones while the flag stands. Otherwise the flag is set by
        // ProceedInput, once the guidance mode really runs.
        game.m_shownQuestNaviUI |= plain;
        game.changeControlMode(plain ? GameDataSet.CTRLMODE_NORMAL : GameDataSet.CTRLMODE_QUEST_NAVI_UI);
        if (!plain)
        {
            game.AwaitQuestGuidance();
        }
    }

    /// <summary>
    /// A player with a changed shape keeps it across zones, through changeMyModel; others get their
    /// normal character. The target circle is made anew each time.
    /// </summary>
    private void MakeCharacter(GameDataSet game)
    {
        if (game.m_myChangedModel)
        {
            changeMyModel();
        }
        else
        {
            game.createMyCharacter();
        }
        ORVPlayerCharacter circle = new() { m_async = true, m_asyncNoWait = true };
        circle.create();
        circle.setModel(TARGETCIRCLE_PC_LODINSTANCE, null, "targetCircle", "");
        game.setTargetCircle(circle);
    }

    /// <summary>Also after an entry that went wrong.</summary>
    private void FinishEntry(GameDataSet game)
    {
        UI_ProgressBar bar = game.m_progBar;
        // The speed is worked out from the distance still to go, so it must be read before the
        // next two lines overwrite both values. Shown progress stops at 99, which leaves the bar
        // incomplete until Enter fills it.
        bar.setProgressRate((bar.getRealProgress() - bar.getViewProgress()) / 800 + 15);
        bar.setRealProgress(100);
        bar.setViewProgress(99);
        game.m_MainUI.m_shortcutManager2.m_showInfoDispByRecvShortcutData = true;
        m_trackingArrowManager.init();
        resetRevivePointData();
        // With no message from the server, the death window falls back on OwnWords.
        m_playerDeadMessage = null;
        // Loaded only when the menu has no limits yet.
        if (game.m_gameMenu.m_menuLimitInfo is null)
        {
            game.m_gameMenu.m_menuLimitInfo = new();
            game.m_gameMenu.m_menuLimitInfo.load();
        }
        Requests.clientGachaPointRequest();
        Requests.clientAccountPointRequest();
        game.m_gameMenu.SetMainScreenShowMode(game.mainScreenShowMode);
        if (game.isMainCameraDOF())
        {
            game.mainCameraDOF_On();
        }
    }
}
