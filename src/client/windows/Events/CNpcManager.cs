namespace yxMobile;

/// <summary>
/// Runs the server's event scripts: talks, choices, the calls of shops, small scenes. This file decides which command runs and when an event ends.
/// While one is active, the manager is the window of the world. One for the process; main thread.
/// </summary>
public sealed partial class CNpcManager : IMapTrapManagerObserver
{
    private const int NoEvent = -1;

    /// <summary>Rounds of one boot loop, and commands in a row that show the player nothing.</summary>
    private const int MostRounds = 1000;

    /// <summary>The main interface may show.</summary>
    public bool m_MainUIDraw = true;

    /// <summary>Packs that run one after the other; the running one stays in here until it ends.</summary>
    private readonly List<NpcCmdPack> _nextEvents = [];

    /// <summary>Packs that wait until no event runs.</summary>
    private readonly List<NpcCmdPack> _delayedScripts = [];

    private readonly Queue<ReservedEvent> _reservedEvents = [];
    private Npc_EventCmd? m_Current;
    private List<Npc_EventCmd>? m_vecEventList;
    private bool m_needBootCurrent;
    private int m_NowEventNpcId, m_TextIndex, m_selectDialogIndex = NoChoice;
    private PreExecute m_endCurrentPE;

    private long m_lastEventEndTimer;
    private int _commandsWithoutDialog;

    /// <summary>The state of a script that was sent while the player still reads.</summary>
    private enum PreExecute
    {
        None, Awaited, Complete
    }

    /// <summary>The person of the running event, else the selected one; 0 for none.</summary>
    public int nowTargetNpcId =>
        m_NowEventNpcId > 0 ? m_NowEventNpcId : Game.m_nowTargetGroup == GameDataSet.OBJECT_GROUP_NPC ? Game.m_nowTargetId : 0;

    private static long Now => JavaSystem.currentTimeMillisStatic();

    /// <summary>Events go on after it.</summary>
    private static bool ShowsFilm => Game.m_fullscreenVideo.isOpenLayer();

    public CutsceneManager? getCutsceneManager() => Cutscenes;

    /// <summary>The event waits until a notice has been seen.</summary>
    public bool isDrawAdventureNotifier() =>
        m_Current is { cmdExe: EVCMD_OPEN_UI } command && command.Value(0) == OPEN_UI_TYPE_NOTICE_EVENT && Game.m_AdventureNotifier.isPlayingInEventProcEffect();

    public bool isLastEventEndTimer() => m_lastEventEndTimer != 0;

    /// <returns>Milliseconds since the last event ended.</returns>
    public long getLastEventEndTimerDiff() => Now - m_lastEventEndTimer;

    /// <summary>Like <see cref="isActiveEvent"/>, without the delayed scripts.</summary>
    /// <param name="checkParallel">Effects that outlive their commands count too.</param>
    public bool isActiveEventWOD(bool checkParallel) =>
        m_Current is not null || _nextEvents.Count > 0 || m_vecEventList is not null || IsExchanging || m_endCurrentPE == PreExecute.Awaited
        || (checkParallel && (m_ctrlCameraTimeMS > 0 || m_fadeTimeMS > 0 || m_playerActionTimeMS >= 0));

    public bool isActiveEvent() => isActiveEventWOD(true) || _delayedScripts.Count > 0;

    public void cleanup()
    {
        _nextEvents.Clear();
        _delayedScripts.Clear();
        _reservedEvents.Clear();
        _cache.Clear();
        m_vecEventList = null;
        closeWindow(cancel: false);
        m_Current = null;
        m_needBootCurrent = false;
        m_TextIndex = m_NowEventNpcId = _cancelTokens = _commandsWithoutDialog = 0;
        m_lastEventEndTimer = 0;
        m_endCurrentPE = PreExecute.None;
        ResetEffects();
        _markers.reset();
    }

    /// <summary>The player talks to somebody.</summary>
    /// <param name="id">The own character.</param>
    /// <param name="target">The person.</param>
    public void NpcEventStart(int id, int target, string? name, int EvId)
    {
        if (GoTo(EvId))
        {
            (m_NowEventNpcId, m_endCurrentPE) = (target, PreExecute.None);
            return;
        }
        Requests.clientSendNPCActionSelect(id, target, EvId);
        DestroyMessageDialog();
        _cancelTokens = 0;
        Dialog_NPCTalkWait dialog = ReplaceTalkDialog(Dialog_NPCTalkWait.CreateWindow());
        if (_exchange == Exchange.None)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Select);
        }
        WaitForServer(Exchange.Talk);
        Game.SetTimeAnimd();
        dialog.SetMessageText(string.IsNullOrEmpty(name)
            ? Texts.TALK_RUNNING
            : Texts.TALK_RUNNING_WITH.Replace("<TARGET_NAME>", name));
    }

    public void onMapTrapEventNotify(int id, int eventGroupId, int[]? param)
    {
        if (eventGroupId != 0 || param is not [int eventId, int npcId, ..])
        {
            return;
        }
        if (GoTo(eventId))
        {
            m_NowEventNpcId = npcId;
            checkBootEvent();
        }
        else
        {
            AskServer(npcId, eventId);
        }
    }

    public void offMapTrapEventNotify(int id, int eventGroupId, int[]? param)
    {
    }

    [Spare]
    public void requestNPCEvent(string eventName)
    {
        Requests.clientSendNPCActionSelect_EventIdStr(Game.m_myCharacterId, 0, eventName);
        WaitForServer(Exchange.Event);
    }

    public void requestNPCReservedEvent(string eventName) => Requests.clientSendNPCActionReserved_EventIdStr(Game.m_myCharacterId, 0, eventName);

    /// <summary>In every frame of the world, whichever window is open.</summary>
    public void backgroundProceed()
    {
        if (ModeGameMain.IsFallenMode(Game.m_controlMode))
        {
            if (isActiveEvent() || Cutscenes.IsMapInCutsceneWaiting())
            {
                Abandon();
            }
        }
        else
        {
            checkRequestReservedEvent();
        }
        checkBootEvent();
    }

    public void EndEventMode()
    {
        bool awaited = m_endCurrentPE == PreExecute.Awaited;
        m_Current = null;
        m_needBootCurrent = false;
        m_TextIndex = _commandsWithoutDialog = 0;
        m_endCurrentPE = PreExecute.None;
        getCutsceneManager()?.Destroy(false);
        closeWindow(cancel: false);
        setEventList(null);
        m_lastEventEndTimer = Now;
        if (awaited)
        {
            StartServerWait();
        }
        m_selectDialogIndex = NoChoice;
        _markers.reset();
    }

    public void CancelAllEvent()
    {
        EndEventMode();
        _nextEvents.Clear();
        _delayedScripts.Clear();
    }

    /// <summary>The pack of the list that ran before is done, and leaves the queue.</summary>
    public void setEventList(List<Npc_EventCmd>? list)
    {
        for (int i = 0; m_vecEventList is not null && i < _nextEvents.Count; i++)
        {
            if (_nextEvents[i].m_vecCmd == m_vecEventList)
            {
                _nextEvents.RemoveAt(i);
                break;
            }
        }
        m_vecEventList = list;
    }

    public void setCurrent(Npc_EventCmd? command) => m_Current = command;

    public void setNeedBootCurrent() => m_needBootCurrent = m_Current is not null;

    /// <summary>These windows go on with the camera of the talk that opened them.</summary>
    private static bool isCheckContinueEventCamera() => Game.m_vendorWindow.isOpenLayer() || Game.m_successionSkillWindow.isOpenLayer()
        || Game.m_storageWindow.isOpenLayer() || Game.m_jobChangeWindow.isOpenLayer();

    /// <summary>Gives everything up, and the player camera, picture and control back.</summary>
    private void Abandon()
    {
        m_endCurrentPE = PreExecute.None;
        CancelAllEvent();
        ResetEffects();
        Cutscenes.CancelMapInCutsceneWaiting();
    }

    /// <returns>False when the command is not at hand.</returns>
    private bool GoTo(int eventId)
    {
        if (GetNpcEventFromCache(eventId, mapGlobal: true) is not { } command)
        {
            return false;
        }
        Boot(command);
        return true;
    }

    private void Boot(Npc_EventCmd? command)
    {
        m_TextIndex = 0;
        setCurrent(command);
        setNeedBootCurrent();
    }

    private void Begin(NpcCmdPack pack)
    {
        m_NowEventNpcId = pack.m_npcId;
        setEventList(pack.m_vecCmd);
        m_endCurrentPE = PreExecute.None;
        Boot(pack.m_vecCmd.ElementAtOrDefault(pack.m_firstCmd));
    }

    private void AskServer(int npcId, int eventId)
    {
        Requests.clientSendNPCActionSelect(Game.m_myCharacterId, npcId, eventId);
        WaitForServer(Exchange.Event);
    }

    private void checkRequestReservedEvent()
    {
        if (_reservedEvents.Count == 0 || isActiveEvent() || Game.m_AreaWarpInfo.isOpen() || Game.isOpen_ExclusiveWindow() || Game.m_exclusiveLayer is not null)
        {
            return;
        }
        int eventId = _reservedEvents.Dequeue().m_eventId;
        m_NowEventNpcId = 0;
        if (!GoTo(eventId))
        {
            AskServer(npcId: 0, eventId);
        }
    }

    private void checkBootEvent()
    {
        if (Game.m_AreaWarpInfo.isOpen())
        {
            return;
        }
        CheckNextEventAndBoot();
        if (ShowsFilm)
        {
            return;
        }
        if (isActiveEvent())
        {
            Game.close_ExclusiveWindow();
            if (!Game.isOpen_EventWindow())
            {
                Game.changeExclusiveLayer(this, GameDataSet.CTRLMODE_NPC_EVENT, modeChange: true, param: 0);
            }
        }
        else if (Game.getEventCameraId() == GameDataSet.EVENTCAMERA_ID_NPC_TALK && !isCheckContinueEventCamera())
        {
            Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NPC_TALK);
        }
    }

    private void CheckNextEventAndBoot()
    {
        for (int round = 0; round < MostRounds && !ShowsFilm; round++)
        {
            bool moved = CheckDelayScriptEventCmd() | CheckNextEvent();
            if (m_needBootCurrent)
            {
                m_needBootCurrent = false;
                ExecuteCurrent();
            }
            if (!moved && !m_needBootCurrent)
            {
                return;
            }
        }
    }

    private void ExecuteCurrent()
    {
        if (m_Current is not { } command)
        {
            return;
        }
        if (++_commandsWithoutDialog > MostRounds)
        {
            Log.Warning($"The event script goes round in a circle at {getCmdName(command.cmdExe)} {command.eventId}, and is given up.");
            Abandon();
            return;
        }
        NpcCmdExecute(command);
    }

    private bool CheckDelayScriptEventCmd()
    {
        if (_delayedScripts.Count == 0 || isActiveEventWOD(false))
        {
            return false;
        }
        int series = Math.Clamp(_delayedScripts[0].m_serialCount, 1, _delayedScripts.Count);
        _nextEvents.AddRange(_delayedScripts.Take(series));
        _delayedScripts.RemoveRange(0, series);
        return true;
    }

    private bool CheckNextEvent()
    {
        if (m_Current is not null || m_vecEventList is not null || _nextEvents.Count == 0)
        {
            return false;
        }
        Begin(_nextEvents[0]);
        return true;
    }
}
