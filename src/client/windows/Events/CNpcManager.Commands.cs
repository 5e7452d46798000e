/*
 * Carries out one command of an NPC script at a time and decides how the script goes on.
 * NpcCmdExecute handles texts, choices, warps and server scripts itself and passes the rest to
 * RunStep, then to OpenFacility. RunStep does quick steps and names the parameter that holds the
 * next command, which Chain follows; OpenFacility opens a window or page, after which the event
 * ends. While a text is shown, PreExecEvent may already send the script that comes after it and
 * notes that in m_endCurrentPE.
 */
namespace yxMobile;

/// <summary>What each command of a script does.</summary>
public sealed partial class CNpcManager
{
    public const int OPEN_WEB_TYPE_NONE = 0, OPEN_WEB_TYPE_REGIST = 1, OPEN_WEB_TYPE_GACHA_TOP = 2, OPEN_WEB_TYPE_ITEM_SHOP = 3;
    public const int OPEN_WEB_TYPE_BBS = 1000, OPEN_WEB_TYPE_GUILD = 1001;
    public const int OPEN_UI_TYPE_NONE = 0, OPEN_UI_TYPE_TUTORIAL_AN = 1, OPEN_UI_TYPE_NOTICE_EVENT = 2, OPEN_UI_TYPE_REINFORCE = 3;
    public const int OPEN_UI_TYPE_LIMIT_BREAK = 4;
    public const int VENDOR_COMMAND_ID_DATA_REQUEST = 0, VENDOR_COMMAND_ID_BUY_ITEM = 1, VENDOR_COMMAND_ID_SELL_ITEM = 2, VENDOR_ID_PAY_ITEM = -2;

    /// <summary>
    /// How many extra parameters a text needs. They are numbered from 0, so the count is also the
    /// index of the one that names the next command.
    /// </summary>
    private const int MessageExtras = 4, BalloonExtras = 7;
    private const int WebIndexBbs = 46, WebIndexGuild = 47, FirstJingle = 7, VendorOfPerson = 6;

    public void NpcCmdExecute(Npc_EventCmd command)
    {
        closeWindow(cancel: false);
        // A missing list counts as 0 extras and so fails the guards below.
        int extras = command.cmdExParam?.Length ?? 0;
        switch (command.cmdExe)
        {
            case EVCMD_SPEAK or EVCMD_SPEAK_NC:
                // The text is opened first, then the script behind it is sent while the player
                // reads.
                OpenTalkOnly(command);
                PreExecEvent();
                break;
            case EVCMD_SELECT:
                OpenSelectMenu(command, showTitle: false);
                break;
            case EVCMD_MSGDLG when extras >= MessageExtras:
                OpenMessageDialog(command, type: command.Extra(0), nextWaitTime: command.Extra(1), dialogType: command.Extra(2), flags: command.Extra(3));
                PreExecEvent();
                break;
            case EVCMD_MSGBALLOON when extras >= BalloonExtras:
                ShowBalloon(command);
                PreExecEvent();
                break;
            // Reached only when the guards above failed: with too few extras there is nothing to
            // show, so the event ends instead of waiting for a text. It has to stay below the
            // guarded cases.
            case EVCMD_MSGDLG or EVCMD_MSGBALLOON:
                EndEventMode();
                break;
            case EVCMD_WARP when command.cmdParam?.Length >= 2:
                // The report names the NPC and the event of this command, and goes out before the
                // character is moved.
                ReportExecuted(command);
                Warp(cellX: command.Value(0), cellZ: command.Value(1), angle: command.Value(2));
                break;
            case EVCMD_AREA_WARP:
                // Only reports to the server; the character is not moved here.
                ReportExecuted(command);
                break;
            case EVCMD_EXEC_SCRIPT or EVCMD_EXEC_SCRIPT_PE:
                // The server decides what follows, so the local event ends and a wait begins.
                // EVCMD_EXEC_SCRIPT_PE2 below sends its script too but starts no wait.
                SendScript(command);
                EndEventMode();
                StartServerWait();
                break;
            case EVCMD_EXEC_SCRIPT_PE2:
                SendScript(command);
                EndEventMode();
                break;
            case EVCMD_PLAY_CUTSCENE:
                // Neither chains a next command nor ends the event here, so the event mode stays
                // on while the cutscene plays.
                getCutsceneManager()?.Play(command.Value(0));
                break;
            case EVCMD_END:
                getCutsceneManager()?.OnMapMapInCutscene(false);
                EndEventMode();
                break;
            default:
                // RunStep gives the index of a parameter, not the command itself: a sound gives 1,
                // so parameter 1 holds the next command. Null leads on to OpenFacility. A step
                // that has to wait gives null as well, and since OpenFacility does not know it,
                // neither branch runs and the event stays open.
                if (RunStep(command) is int nextAt)
                {
                    Chain(command.Value(nextAt));
                }
                else if (OpenFacility(command))
                {
                    EndEventMode();
                }
                break;
        }
    }

    /// <summary>Sends the script that follows a text now, so that its result is there when the player has read.</summary>
    public void PreExecEvent()
    {
        // Works on m_Current, so that must already be the command whose text is shown. Only a next
        // command that is in the cache and is one of the two PE kinds is sent early; anything else
        // waits for its turn.
        if (m_endCurrentPE == PreExecute.None // a command with several texts comes here for each
            && GetNpcEventFromCache(m_Current?.Extra(getNextEventParamIndex_Message(), NoEvent) ?? NoEvent, mapGlobal: true)
                is { cmdExe: EVCMD_EXEC_SCRIPT_PE or EVCMD_EXEC_SCRIPT_PE2 } script)
        {
            SendScript(script);
            // Tells the end of the text whether a result of the script is still to be awaited or
            // the matter is done.
            m_endCurrentPE = script.cmdExe == EVCMD_EXEC_SCRIPT_PE ? PreExecute.Awaited : PreExecute.Complete;
        }
    }

    /// <returns>Which extra parameter of the current command names the next one; -1 for a command without a text.</returns>
    public int getNextEventParamIndex_Message() => m_Current?.cmdExe switch
    {
        EVCMD_SPEAK or EVCMD_SPEAK_NC => 0,
        EVCMD_MSGDLG => MessageExtras,
        EVCMD_MSGBALLOON => BalloonExtras,
        _ => -1,
    };

    /// <returns>True while the event has to wait.</returns>
    public bool openUI(int type)
    {
        // Only a running event effect makes the caller wait. An unknown type, or the effect when
        // it is not playing, falls through to false and the script goes on.
        switch (type)
        {
            case OPEN_UI_TYPE_TUTORIAL_AN:
                Game.m_adventureNoteWindow.setTutorialFlag(true);
                Game.openAdventureNoteWindow();
                requestNPCReservedEvent("Tutorial_First_Map_Start");
                break;
            case OPEN_UI_TYPE_NOTICE_EVENT when Game.m_AdventureNotifier.isPlayingInEventProcEffect():
                return true;
            case OPEN_UI_TYPE_REINFORCE or OPEN_UI_TYPE_LIMIT_BREAK:
                // The menu mode and the cleared menu come first, then the window is opened with
                // the parameter for forging material or forging limit.
                Game.changeControlMode(GameDataSet.CTRLMODE_MENU);
                Game.m_gameMenu.cleanup();
                Game.openReinforceWindow((int)(type == OPEN_UI_TYPE_REINFORCE ? CReinforceWindow.Param.ForgingMaterial : CReinforceWindow.Param.ForgingLimit));
                break;
        }
        return false;
    }

    /// <summary>
    /// Handles the two types of the thousands and turns them into web page indexes; other types
    /// open nothing.
    /// </summary>
    public static void openWeb(int type)
    {
        if (type is OPEN_WEB_TYPE_BBS or OPEN_WEB_TYPE_GUILD)
        {
            Game.openWebIndex(type == OPEN_WEB_TYPE_BBS ? WebIndexBbs : WebIndexGuild);
        }
    }

    public static void openWebURL(string url)
    {
        // The address is logged before the page is opened, so the log has it whatever the page
        // does.
        Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.EVENT_CMD_OPEN_WEB_URL, 0, 0, 0, "url=" + url);
        Game.openWebString(url);
    }

    public static void playSound(int soundId)
    {
        // Sound 0 plays jingle 7 and sound 1 jingle 8; other numbers are silent.
        if (soundId is 0 or 1)
        {
            Music.playJingle(FirstJingle + soundId, 0);
        }
    }

    /// <summary>
    /// The silent id is for EVCMD_EXEC_SCRIPT_PE2 alone; the other script commands share the plain
    /// one. Parameter 0 names the script.
    /// </summary>
    private static void SendScript(Npc_EventCmd script) => Requests.clientScriptCommandNotify(
        script.cmdExe == EVCMD_EXEC_SCRIPT_PE2 ? CL_SCRIPT_COMMAND_ID_EXEC_SILENT : CL_SCRIPT_COMMAND_ID_EXEC, script.eventId, script.Value(0));

    /// <param name="cellX">Counted from 1.</param>
    private static void Warp(int cellX, int cellZ, int angle)
    {
        const float Cell = GameDataSet.CellSize;
        // Puts the character in the middle of the cell: cell 1 gives half a cell and cell 3 gives
        // 2.5 cells. The height of 0 is only a start, as forceUpdateGroundPosY sets it from the
        // ground below.
        Game.m_myPos.set(cellX * Cell - Cell / 2, 0, cellZ * Cell - Cell / 2);
        // Cleared first, so that the new angle replaces the old direction and is not added to it.
        Game.m_myWorld.setIdentity();
        Game.m_myWorld.rotate(0, 1, 0, angle);
        Walker.forceUpdateGroundPosY();
        // The camera of the talk is dropped before the own cameras are reset, so the view starts
        // from the new place.
        Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NPC_TALK);
        Game.m_myCamera.reset();
        PlayerCamera.firstCameraReset();
        // Input, auto run and auto attack are stopped, or the character could go on with what it
        // did at the old place.
        Game.resetInputMyCharacterControl();
        Walker.setAutoRun(false);
        if (Game.isBattleMode())
        {
            Game.stopAutoAttack();
        }
        // The walker keeps a direction of its own, which has to match the angle set above.
        Walker.copyToInnerParam(angle, angle);
    }

    private void ReportExecuted(Npc_EventCmd command) => Requests.clentNpcActionCmdExe(Game.m_myCharacterId, m_NowEventNpcId, command.eventId);

    /// <summary>Runs a command after which the script goes on at once.</summary>
    /// <returns>Which of its parameters names the next command. Null when it has to wait, or is of another kind.</returns>
    private int? RunStep(Npc_EventCmd command)
    {
        // Comparing a missing list gives false, so null counts as too few parameters.
        bool hasTwo = command.cmdParam?.Length >= 2;
        switch (command.cmdExe)
        {
            case EVCMD_GOTO:
                return 0;
            case EVCMD_RESET_CAMERA:
                Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NPC_TALK);
                return 0;
            case EVCMD_QUEST_START:
                ReportExecuted(command);
                return 1;
            case EVCMD_CTRL_CAMERA_AROUND_ME:
                StartCameraAroundMe(timeMS: command.Value(0));
                return 1;
            case EVCMD_PLAY_SOUND:
                playSound(command.Value(0));
                return 1;
            case EVCMD_OPEN_UI:
                // True from openUI means wait, so null is returned and no next command is started;
                // otherwise parameter 1 names it.
                return openUI(command.Value(0)) ? null : 1;
            case EVCMD_PLAY_SIGNAGE_VIDEO_FULLSCREEN:
                SignagePlayerController.PlayFullscreen(command.Value(0), "EVCMD_PLAY");
                return 1;
            case EVCMD_FADE when hasTwo:
                fade(timeMS: command.Value(0), fadeType: command.Value(1));
                return 2;
            case EVCMD_PLAYER_ACTION when hasTwo:
                playerAction(timeMS: command.Value(0), playerActionType: command.Value(1));
                return 2;
            // With fewer than two parameters the effect is skipped, and the next command is still
            // looked for in parameter 2. The guarded cases above must come first.
            case EVCMD_FADE or EVCMD_PLAYER_ACTION:
                return 2;
            case EVCMD_NPC_ACTION:
                // Works like EVCMD_OPEN_UI: true means the script has to wait, false goes on with
                // parameter 2.
                return npcAction(npcId: command.Value(0), npcActionType: command.Value(1)) ? null : 2;
            default:
                return null;
        }
    }

    /// <summary>
    /// When GoTo cannot go on with the command, the event is ended here. A number above 0 is then
    /// asked of the server, with 0 as the NPC; 0 or less is simply the end of the script.
    /// </summary>
    private void Chain(int next)
    {
        if (GoTo(next))
        {
            return;
        }
        EndEventMode();
        if (next > 0)
        {
            AskServer(npcId: 0, next);
        }
    }

    /// <returns>False for a command that opens no window or page.</returns>
    private bool OpenFacility(Npc_EventCmd command)
    {
        // Parameter 0 means something else for each command: a vendor, a kind of inn, a tower or a
        // type of web page. The NPC is read here because the caller ends the event only after this
        // method returns.
        int npc = nowTargetNpcId, first = command.Value(0);
        switch (command.cmdExe)
        {
            case EVCMD_CALL_VENDER when first != VENDOR_ID_PAY_ITEM:
                Game.m_vendorWindow.requestVendor(isPayVendor: false, vendorId: first, npc, itemSelectMode: 0, VendorOfPerson, openItemId: 0);
                break;
            case EVCMD_CALL_VENDER or EVCMD_CALL_STORAGE or EVCMD_CALL_STORAGE_FOR_DRESSUP:
                break;
            case EVCMD_CALL_SUCCESSIONSKILL:
                Game.openSuccessionSkillWindow(npc, eventChangeMode: 1, fromOtherOpen: true);
                // Set after the window is opened, here and for the job change and the inn; the
                // three share the reason given below.
                Game.setShortcutMoveFlag(true);
                break;
            case EVCMD_CALL_SHARED_STORAGE:
                Game.openStorageWindow(npc, param: 1);
                break;
            case EVCMD_CALL_BUY_SHARED_STORAGE_SLOT:
                Game.openBuySharedStorageSlotWindow();
                break;
            case EVCMD_CALL_JOBCHANGE:
                Game.openJobChangeWindow(npc, eventChangeMode: 1);
                Game.setShortcutMoveFlag(true); // the end of the talk would clear it
                break;
            case EVCMD_CALL_INN:
                Game.openInnWindow(npc, innType: first);
                Game.setShortcutMoveFlag(true);
                break;
            case EVCMD_CALL_POSTAL:
                Game.openPostWindow(npc, param: 0);
                break;
            case EVCMD_CALL_BANK:
                Game.openBankWindow(npc, param: 0);
                break;
            case EVCMD_CALL_REPAIR:
                Game.openRepairWindow(npc, mode: 0, modeChange: true);
                break;
            case EVCMD_CALL_NFT_IMPORT:
                Game.OpenWebPOrvSitePage(GameDataSet.POrvSitePageId.NftLp, onFinish: null);
                break;
            case EVCMD_CALL_FT_IMPORT:
                Game.OpenWebPOrvSitePage(GameDataSet.POrvSitePageId.FtLp, onFinish: null);
                break;
            case EVCMD_CALL_EKYC_WEB:
                Game.OpenWebPOrvSitePage(GameDataSet.POrvSitePageId.eKycLp, onFinish: null);
                break;
            case EVCMD_CALL_CM_TOWER_INFO:
                Game.openCMTowerInfoWindow(towerId: first);
                break;
            case EVCMD_CALL_CM_TOWER_ENTER:
                Game.openCMTowerEnterWindow(towerId: first);
                break;
            case EVCMD_OPEN_WEB:
                // Counts as handled even for a type that openWeb does not open, so the event ends
                // in either case.
                openWeb(first);
                break;
            case EVCMD_OPEN_WEB_URL:
                // The address is the text of parameter 0, while the other commands read it as a
                // number.
                openWebURL(command.Text(0));
                break;
            default:
                // Tells the caller to leave the event as it is, which a waiting step relies on.
                return false;
        }
        return true;
    }
}
