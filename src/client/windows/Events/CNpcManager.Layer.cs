/*
 * Moves the running command on, one step for each answer of the player. keyEventProceed hands the
 * keys to the open dialog; once no exchange is left, proceed closes the window and lets Continue
 * decide what follows. Continue flags the same command or a successor for booting, leaves a
 * playing cutscene alone, or returns false, which ends the event. A flagged command runs only in
 * CheckNextEventAndBoot, which proceed and backgroundProceed both reach.
 */
namespace yxMobile;

/// <summary>The manager as the window of the world: its frames and keys, and what follows a command once the player has answered.</summary>
public sealed partial class CNpcManager : IExclusiveLayer
{
    /// <summary>Newer players cannot skip a talk.</summary>
    private const int SkipsFromMenuLevel = 9;

    private readonly MarkerUtil _markers = MarkerUtil.WithDefaultActions();

    public int getType() => GameDataSet.CTRLMODE_NPC_EVENT;

    public string getTypeName() => "NpcManager";

    public bool isOpenLayer() => _exchange != Exchange.None || isActiveEvent();

    /// <summary>
    /// Has nothing to prepare, since checkBootEvent opens this layer only when an event is already
    /// active.
    /// </summary>
    public bool openLayer(int param) => true;

    public bool isReturnMenu() => false;

    public void closeLayer()
    {
        closeWindow(cancel: true);
        getCutsceneManager()?.closeLayer();
    }

    public void exitLayer()
    {
    }

    public void rotateSetting()
    {
    }

    [Spare]
    public void exit() => closeWindow(cancel: false);

    public void draw(Graphics g)
    {
        // A Dialog_NPCTalk gives its text with the markers still in it, which the actions search;
        // the plain message counts only when no talk dialog gives a text.
        string? page = m_Dialog_NPC_Talk is Dialog_NPCTalk talk ? talk.GetNowControlText() : m_Dialog_NPC_Talk?.GetNowText() ?? m_CommonMessageDialog?.message;
        _markers.draw(g, drawType: 0, dcFlags: 0, page);
    }

    public bool proceed(float frameTime)
    {
        Objects.updateLocalControlAll();
        _markers.proceed(frameTime);
        // The command has not run yet, for instance because a film shows; going on would skip past
        // it unexecuted.
        if (m_needBootCurrent)
        {
            return true;
        }
        checkProceedTimer(frameTime);
        if (m_Current is { } command && !Game.m_AreaWarpInfo.isOpen() && !IsExchanging)
        {
            closeWindow(cancel: false);
            if (!Continue(command))
            {
                EndEventMode();
            }
            // Runs after EndEventMode too, which has taken the finished pack out of the queue, so
            // the next pack starts in the same frame.
            CheckNextEventAndBoot();
        }
        return true;
    }

    public bool keyEventProceed(MultiKeyInput keys)
    {
        switch (m_Current?.cmdExe)
        {
            case null when !IsExchanging:
                EndEventMode();
                break;
            case null:
                // Without a command, only the wait that NpcEventStart began can be broken off by
                // key.
                if (_exchange == Exchange.Talk && (keys.oneCheckKey(DisplayKeyCode.KEY_CLEAR) || keys.oneCheckKey(DisplayKeyCode.KEY_ESCAPE)))
                {
                    LogAction(UserActionLog.ActionType.NPC_EVENT_CANCEL, null, "", m_Dialog_NPC_Talk?.m_messageText ?? "");
                    closeWindow(cancel: true);
                    EndEventMode();
                    Game.onCanceledNpcEvent();
                }
                break;
            case EVCMD_SPEAK:
                if (IsExchanging && m_Dialog_NPC_Talk is { } talk)
                {
                    talk.KeyInput(keys);
                    if (GameDataSet.checkAndSet_SoftKey1() && Game.m_myStatus.GetMenuLevel() >= SkipsFromMenuLevel)
                    {
                        LogAction(UserActionLog.ActionType.NPC_TALK_CANCEL, m_Current, "", talk.GetNowText());
                        EndEventMode();
                    }
                }
                break;
            case EVCMD_MSGDLG:
                // The command stays current after EndExchange, and the next proceed carries it on.
                // A missing dialog gives null, not false, and ends nothing.
                if (_exchange == Exchange.Player && m_CommonMessageDialog?.KeyInput(keys) == false)
                {
                    EndExchange();
                }
                break;
            default:
                NPC_Talk_KeyInput(keys);
                break;
        }
        return true;
    }

    public bool NPC_Talk_KeyInput(MultiKeyInput keys)
    {
        m_Dialog_NPC_Talk?.KeyInput(keys);
        return false;
    }

    /// <returns>False when the event ends with this command.</returns>
    private bool Continue(Npc_EventCmd command)
    {
        switch (command.cmdExe)
        {
            case EVCMD_SPEAK or EVCMD_SPEAK_NC or EVCMD_MSGDLG or EVCMD_MSGBALLOON:
                // Each entry of cmdParam is one text: with three, the index goes to 1 and 2 and
                // boots the same command again, and at 3 the successor is sought.
                if (++m_TextIndex < command.cmdParam?.Length)
                {
                    setNeedBootCurrent();
                    return true;
                }
                // With a script sent ahead, no successor is sought; the event ends, and
                // EndEventMode waits for the server if that script is still awaited.
                return m_endCurrentPE == PreExecute.None && GoTo(command.Extra(getNextEventParamIndex_Message(), NoEvent));
            case EVCMD_SELECT:
                return FollowChoice(command);
            case EVCMD_OPEN_UI:
                _commandsWithoutDialog = 0; // it waits, and goes round in no circle
                setNeedBootCurrent();
                return true;
            case EVCMD_NPC_ACTION:
                return command.cmdParam?.Length >= 2 && npcAction_Proceed(command.Value(0), command.Value(1), command.Value(2, NoEvent));
            case EVCMD_PLAY_CUTSCENE when getCutsceneManager() is { } cutscene:
                if (cutscene.IsSpeakEvent())
                {
                    cutscene.EndMessage();
                }
                // True without a boot flag keeps the command current, so each proceed asks again
                // until the scene is over. NoEvent is never found by GoTo, and so ends the event.
                return cutscene.IsPlaying() || GoTo(command.Value(1, NoEvent));
            default:
                return false;
        }
    }

    private bool FollowChoice(Npc_EventCmd select)
    {
        int next = select.Extra(m_selectDialogIndex, NoEvent);
        if (next == NoEvent)
        {
            return false;
        }
        if (GoTo(next))
        {
            return true;
        }
        // The chosen command is not cached. Only a choice without an id of its own goes on,
        // through a made-up goto command; otherwise false ends the event.
        if (select.eventId == NoEvent)
        {
            Boot(new() { cmdExe = EVCMD_GOTO, cmdParam = [new(next)] }); // which asks the server
        }
        return select.eventId == NoEvent;
    }
}
