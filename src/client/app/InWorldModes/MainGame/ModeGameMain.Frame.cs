/*
 * Advances the world by one frame. Until the loading bar is complete only Enter runs, and it opens
 * the world in the frame that completes the bar. Afterwards the order is fixed: models and target,
 * timers and item watch, death, the character's action, closing of windows, input, and then the
 * registered parts, which so work with this frame's input. The control mode and the exclusive
 * layer in GameDataSet decide who gets the touches.
 */
namespace mainMode;

/// <summary>One frame in the world.</summary>
public sealed partial class ModeGameMain
{
    /// <summary>Milliseconds between two choices of the healing items.</summary>
    private const int HealItemInterval = 2000;

    /// <summary>
    /// Command number sent in an item request to ask for the result of an item already used.
    /// </summary>
    private const int AskForUsedItem = 8;

    /// <summary>
    /// Counts the frames of loading, for the moving dots.
    /// </summary>
    private int m_cleanupAnimCnt;
    /// <summary>
    /// Time of the last regular choice, in milliseconds. It starts at 0, so the first frame in the
    /// world is due at once.
    /// </summary>
    private long m_autoSelectCycle;

    public void proceed()
    {
        Game.onMapAdProceed();
        Game.m_linkLine?.proceed();
        Game.m_myLinkLine?.proceed();
        Game.m_autoGreeting.proceed();
        Game.m_snsFriend.proceed();
        if (!Game.m_progBar.isComplete())
        {
            Enter(Game);
            return;
        }
        // One clock reading serves both models below and the healing items.
        long start = JavaSystem.currentTimeMillisStatic();
        float seconds = Game.m_oneFlameSpeed;
        if (Game.m_myChangedModel)
        {
            changeMyModel();
        }
        Game.m_myCharacter?.proceed(seconds, CCharacterView.MODEL_PROCEED_LIMIT_TIME_MS, start, true);
        Game.m_targetCircle?.proceed(seconds, CCharacterView.MODEL_PROCEED_LIMIT_TIME_MS, start, true);
        modeGameMain();
        Game.checkAreaWarpRequestTimeout();
        Game.m_AdventureNotifier.proceed();
        Game.m_AreaWarpInfo.proceed(seconds);
        Game.proceedChargeTimer();
        TidyWhenUnnoticed(Game, seconds);
        RenewGachaOffers(Game);
        // The error mode has been set, so the rest of the frame is left out.
        if (!WatchUsedItem(Game))
        {
            return;
        }
        ChooseHealItems(Game, start);
        // Death is handled before action and input, so ProceedInput already finds the fallen mode
        // in the same frame and no longer steers.
        if (HasFallen(Game))
        {
            Fall(Game);
        }
        Act(Game);
        Game.m_autoEquipDialog.proceed(seconds);
        Npcs.backgroundProceed();
        Game.m_InfoDlgMan.proceed(seconds);
        CloseBelowOverlays(Game);
        ProceedRevive(Game);
        Game.checkMiniMapMode();
        ProceedInput(Game, seconds);
        CharacterPlaces.proceed(seconds);
        foreach (IModeGameMainObserver part in m_gameObserver)
        {
            part.proceed(seconds);
        }
        if (Game.m_ScreenShotControl.isOpen())
        {
            Game.m_ScreenShotControl.proceed(seconds);
        }
        _wasSteering = GameDataSet.m_enableInputMyCharacterControl;
        Game.m_gameMenu.m_menuNavi.proceed();
        Game.checkChangeZoneEffectId();
    }

    /// <summary>The character has got another shape.</summary>
    public void changeMyModel()
    {
        // Without a transformation the normal character is made. The models 50000 and 50001 are
        // built from the player's own model data, any other from its id with the player's face.
        if (!Game.m_myTransformModelFlag)
        {
            Game.createMyCharacter();
        }
        else if (Game.m_myModelId is 50000 or 50001)
        {
            Game.createMyCharacterByMyModelData();
        }
        else
        {
            Game.createMyCharacterByModelId(Game.m_myModelId, Game.m_myModel.FaceNo);
        }
    }

    /// <summary>Takes over the target that the player has chosen.</summary>
    public void modeGameMain()
    {
        bool inRange = Targets.isEnableActionRange(), mayAttack = Targets.isEnableAttack();
        if (Game.updateTarget(Objects.getSelect(), Objects.isUserSelect(), inRange, mayAttack))
        {
            Controls.onChangedTarget();
        }
        ViewVolume.Instance.proceed();
        Game.sendPingProceed();
        Game.adjustMainCameraDOFTarget();
    }

    /// <summary>Fills the last of the loading bar; then the world begins.</summary>
    private void Enter(GameDataSet game)
    {
        // A dot is added every ten frames and the row starts again after four: count 37 gives
        // three dots, 49 gives four, 50 none.
        game.m_progBar.setDownLabel(Texts.WORLD_PACKING_UP + new string('.', m_cleanupAnimCnt / 10 % 5));
        m_cleanupAnimCnt++;
        // The frame time is in seconds and 1 at most, so the lower bound of 500 wins and the bar
        // is moved by 500000.
        game.m_progBar.procceed((int)(Math.Max(game.m_oneFlameSpeed, 500) * 1000)); // all that is left
        if (!game.m_progBar.isComplete())
        {
            return;
        }
        // Reached once for each entry: the bar is complete now, so proceed no longer calls Enter.
        // The server is told only here that the map is ready.
        TidyOnEntering();
        Vibration.startVibration(CVibration.SHORT_TIME);
        game.setShortcutMoveFlag(false);
        game.m_autoGreeting.setMapInTime();
        game.m_autoGreeting.deleteObject();
        Requests.onMapReadyNotify();
        game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.MAPIN, game.m_onMapReqCount, 0, 0, "MapIn");
        Requests.forceRenewObjectRequest();
    }

    /// <summary>Asks for the gacha offers again when one that the menu announces has ended.</summary>
    private void RenewGachaOffers(GameDataSet game)
    {
        ItemGachaBadgeInfo offers = game.m_gachaBadgeInfo;
        if (!offers.m_loading && offers.expiration())
        {
            // The flag takes the result of the request. While it is true no second request goes
            // out; if it is false, the next frame tries again.
            offers.m_loading = Requests.clientGachaBadgeInfoRequest(offers.m_freePlayGachaId);
        }
    }

    /// <summary>Asks again for the result of an item that was used.</summary>
    /// <returns>False when the server never told: the world is left.</returns>
    private bool WatchUsedItem(GameDataSet game)
    {
        // Two stages: when the use itself times out, the first question goes out with count 0.
        // Later timeouts of the result repeat it until no retry is left, and then the error mode
        // ends the stay in the world.
        if (game.checkUseItemResultTimeout())
        {
            if (!game.checkUseItemResultRetry())
            {
                game.setErrorMode1(Texts.WORLD_NO_ANSWER, 5000, 0, 2);
                return false;
            }
            AskAgain(game, game.getUseItemResultRetryCnt());
        }
        else if (game.checkUseItemTimeout())
        {
            AskAgain(game, 0);
            // Cleared after asking, as AskAgain still reads the time of use.
            game.clearUseItemTime();
        }
        return true;
    }

    /// <summary>
    /// Repeats the client time and request number of the command already sent, rather than starting
    /// a new use. The retry counter goes up with each call, which is what brings the retries to an
    /// end.
    /// </summary>
    private void AskAgain(GameDataSet game, int count)
    {
        game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.USE_ITEM_RESULT_RETRY, count, game.getUseItemClientTime(), 0, "");
        game.incUseItemResultRetry();
        Requests.clientItemCommandNotify(AskForUsedItem, 0, game.getUseItemClientTime(), 0, game.getSendedItemCommandReqNo());
    }

    /// <summary>
    /// Health and mana items are chosen anew every two seconds. When one is missing (an id below
    /// 1), that one is looked for in every frame, so a new item is taken up without waiting.
    /// </summary>
    private void ChooseHealItems(GameDataSet game, long now)
    {
        bool due = now - m_autoSelectCycle >= HealItemInterval;
        if (due)
        {
            m_autoSelectCycle = now;
        }
        if (due || game.hpHealItemSrcId < 1)
        {
            game.setHealItem(true, true);
        }
        if (due || game.mpHealItemSrcId < 1)
        {
            game.setHealItem(false, true);
        }
    }

    /// <summary>
    /// A pending attack motion goes before casting, so casting pauses for that frame. The motion
    /// number is used before EndAttackMotion closes the motion.
    /// </summary>
    private static void Act(GameDataSet game)
    {
        if (game.m_myAttackMotionGo)
        {
            game.changeMyAction(game.m_myMotionNum, false, 1, true);
            game.EndAttackMotion();
        }
        else if (game.m_nowCasting)
        {
            game.castingProceed();
        }
    }

    /// <summary>An exclusive window (a page, an information dialog) closes the window below it, but never a talk.</summary>
    private static void CloseBelowOverlays(GameDataSet game)
    {
        GameMenu menu = game.m_gameMenu;
        bool eventOpen = game.isOpen_EventWindow();
        if (menu.m_flagTutorialEnable && menu.m_tutorialType == HintWalk && (game.m_autoEquipDialog.isOpen() || game.m_exclusiveLayer is not null))
        {
            menu.SetTutorialEnable(HintWalk, false, true);
        }
        if (!eventOpen && game.isOpen_ExclusiveWindow())
        {
            int mode = game.m_controlMode;
            // The normal mode needs no change and a fallen player must stay fallen. In menu mode
            // the window closes, the mode becomes normal and the menu is reset; in CTRLMODE_PLDEAD
            // only the window closes. The mode is read beforehand, since the change overwrites it.
            bool modeChange = mode != GameDataSet.CTRLMODE_NORMAL && !IsFallenMode(mode);
            game.changeExclusiveLayer(null, GameDataSet.CTRLMODE_NORMAL, modeChange, 0);
            if (modeChange && mode == GameDataSet.CTRLMODE_MENU)
            {
                menu.cleanup();
            }
        }
        bool inField = game.m_exclusiveLayer is null && game.m_controlMode == GameDataSet.CTRLMODE_NORMAL;
        // Stomp sounds are on only when no layer is open and the mode is normal; entry and exit
        // switch them back on.
        StompSmoke.isEnableAllStompSound = inField;
    }

    /// <summary>
    /// An open layer takes the whole input, and closes when its proceed returns false. Even then
    /// the method returns, so steering comes back in the next frame at the earliest. Without a
    /// layer the control mode decides, and modes not listed do nothing here.
    /// </summary>
    private void ProceedInput(GameDataSet game, float seconds)
    {
        if (game.m_exclusiveLayer is { } layer)
        {
            if (!layer.proceed(seconds))
            {
                layer.closeLayer();
            }
            game.observateExclusiveLayer();
            // Choosing a sub-target needs the player's touches in the field, so they are passed
            // on; any other layer stops the steering.
            if (game.m_controlMode == GameDataSet.CTRLMODE_SUBTARGET_WINDOW)
            {
                CopyTouches();
            }
            else
            {
                ClearSteering();
            }
            return;
        }
        switch (game.m_controlMode)
        {
            case GameDataSet.CTRLMODE_NORMAL:
                Steer(game);
                SetJoyconInfoCtrlModeNormal();
                break;
            case GameDataSet.CTRLMODE_PLDEAD:
                CopyTouches();
                ProceedDeadMessage(game);
                break;
            case GameDataSet.CTRLMODE_PLDEAD_POINT_WINDOW or GameDataSet.CTRLMODE_PLDEAD_POINT_BUY or GameDataSet.CTRLMODE_PLDEAD_POINT_ERROR or GameDataSet.CTRLMODE_PLDEAD_CONFIRM:
                // The dialogs over the death message keep the touches from the field, but the
                // countdown goes on.
                GameDataSet.setTouches([]);
                ProceedDeadMessage(game);
                break;
            case GameDataSet.CTRLMODE_QUEST_NAVI_UI:
                // From now on StartControlMode takes the plain start, so the guidance does not
                // open again at the next zone.
                game.m_shownQuestNaviUI = true;
                break;
        }
    }
}
