/*
 * Runs the timed side effects of an event: a dark screen, an action of the own character, a
 * borrowed camera, and the wait for an NPC or monster to appear. Starting an effect stores its
 * length and sets its timer to 0; Elapsed fills the timer at the first check, so time counts from
 * there and not from the command. checkProceedTimer moves the fade, player action and camera on,
 * together with the two dialog timers, while drawFade only shows the darkness reached so far. The
 * wait for somebody to appear is separate: npcAction begins it and npcAction_Proceed is asked
 * until it is over.
 */
using static orv3DEngine.ORVPlayerCharacter;

namespace yxMobile;

/// <summary>What runs on beside the commands: the fade, the camera, what the own character and the people do. Times are milliseconds.</summary>
public sealed partial class CNpcManager
{
    public const int FADE_TYPE_NORMAL = 0, FADE_TYPE_TUTORIAL_MODE = 1, FADE_TYPE_NEXT_CUTSCENE = 2;
    public const int PLAYER_ACTION_TYPE_NONE = 0, PLAYER_ACTION_TYPE_SIT_DOWN = 1, PLAYER_ACTION_TYPE_STAND_UP = 2;
    public const int PLAYER_ACTION_TYPE_AUTO_BATTLE_ON = 3, PLAYER_ACTION_TYPE_AUTO_BATTLE_OFF = 4, PLAYER_ACTION_TYPE_FAKE_DEAD = 5;
    public const int PLAYER_ACTION_TYPE_IDLE = 6, PLAYER_ACTION_TYPE_BOW = 7, PLAYER_ACTION_TYPE_BYEBYE = 8;
    public const int NPC_ACTION_TYPE_NONE = 0, NPC_ACTION_TYPE_LOCAL_LOOK_AT_PLAYER = 1, NPC_ACTION_TYPE_EVENT_CAMERA_APPROACH = 2;
    public const int NPC_ACTION_TYPE_POP_WAIT = 3, NPC_ACTION_TYPE_EVENT_CAMERA_TUTORIAL_MONSTER = 4, NPC_ACTION_TYPE_POP_WAIT_TUTORIAL_MONSTER = 5;
    /// <summary>
    /// Limit for both POP_WAIT types; when it runs out, the event goes on as if the awaited one had
    /// come.
    /// </summary>
    public const int NPC_ACTION_POP_WAIT_TIMEOUT_MS = 10000;

    /// <summary>
    /// NotRunning is below 0 because a fade time of 0 is valid: it skips the darkening and clears
    /// at once. FadeOverdue counts from the end of the fade time.
    /// </summary>
    private const int NotRunning = -1, FadeOverdue = 10000;
    private const float Black = 255;

    private int m_fadeTimeMS = NotRunning, m_fadeType, m_playerActionTimeMS = NotRunning, m_playerActionType;
    /// <summary>
    /// The camera that was on before StartCameraAroundMe, given back when the time is over.
    /// </summary>
    private int m_ctrlCameraTimeMS, m_ctrlCameraBackupEventCameraType, m_ctrlCameraBackupEventCameraId;

    /// <summary>When each began; 0 before its first step.</summary>
    private long m_fadeTimer, m_playerActionTimer, m_ctrlCameraTimer, m_NPCActionTimer;

    /// <summary>Darkness, from 0 to <see cref="Black"/>.</summary>
    private float m_fadeCounter;

    /// <param name="frameTime">Seconds.</param>
    public void checkProceedTimer(float frameTime)
    {
        // The cap keeps one long frame from moving the darkness by more than 255. The other steps
        // read the clock and need no frame time.
        checkProceedTimer_fade(Math.Min(frameTime, 1));
        checkProceedTimer_playerAction();
        checkProceedTimer_ctrlCamera();
        checkProceedTimer_messageDialog();
        checkProceedTimer_keyStop();
    }

    /// <summary>Darkens the screen within a second, and clears it again when the time is over.</summary>
    public void fade(int timeMS, int fadeType) => (m_fadeTimeMS, m_fadeType, m_fadeTimer) = (timeMS, fadeType, 0);

    public void initFade()
    {
        // Called on each check while no fade runs, so it has to stay harmless when repeated.
        fade(NotRunning, FADE_TYPE_NORMAL);
        m_fadeCounter = 0;
        NpcScreenFade.Instance?.SetVisible(false);
    }

    public void drawFade(Graphics g)
    {
        // With the layer closed the darkness is only hidden; its counter and timer go on in
        // checkProceedTimer_fade.
        if (m_fadeTimeMS >= 0 && isOpenLayer())
        {
            NpcScreenFade.Instance?.SetAlpha(m_fadeCounter / Black);
        }
        else
        {
            NpcScreenFade.Instance?.SetVisible(false);
        }
    }

    /// <param name="timeMS">Below 0 with the type that runs now, it stops that.</param>
    public void playerAction(int timeMS, int playerActionType)
    {
        // A negative time with a type that is not running does not stop anything: it starts that
        // type, which then ends at the next check, like a time of 0.
        if ((timeMS < 0 && playerActionType == m_playerActionType) || playerActionType == PLAYER_ACTION_TYPE_NONE)
        {
            initPlayerAction();
            return;
        }
        (m_playerActionTimeMS, m_playerActionType, m_playerActionTimer) = (timeMS, playerActionType, 0);
        // Acts at once; checkProceedTimer_playerAction repeats it on later frames until the time
        // is over.
        playerActionOne();
    }

    public void initPlayerAction() => (m_playerActionTimeMS, m_playerActionType, m_playerActionTimer) = (NotRunning, PLAYER_ACTION_TYPE_NONE, 0);

    /// <summary>
    /// Repeated each frame while an action runs, so the conditions let a motion start only if it is
    /// not already on. If something else interrupts it, the next call starts it again.
    /// </summary>
    public void playerActionOne()
    {
        int motion = Game.m_myCharacter?.getAction() ?? MOTION_IDLE;
        switch (m_playerActionType)
        {
            // The condition covers both types: sitting down acts only on somebody who stands,
            // standing up only on somebody who sits.
            case PLAYER_ACTION_TYPE_SIT_DOWN or PLAYER_ACTION_TYPE_STAND_UP when Game.isSitting() != (m_playerActionType == PLAYER_ACTION_TYPE_SIT_DOWN):
                // Has to come before setSitting, because it clears the sitting state itself.
                cancelMotion();
                Game.setSitting(m_playerActionType == PLAYER_ACTION_TYPE_SIT_DOWN);
                break;
            case PLAYER_ACTION_TYPE_AUTO_BATTLE_ON when !Game.isBattleMode():
                Game.startAutoAttack(MyCharacterController.isFirstAutoAttackDist(Objects.getSelect(), Game.m_myPos, Game.getWalkSpeed(),
                    Game.isLongRangeAttack()));
                break;
            case PLAYER_ACTION_TYPE_AUTO_BATTLE_OFF when Game.isBattleMode():
                Game.stopAutoAttack();
                Game.stopAssultMode(false);
                break;
            // Asks for MOTION_FAKE_DOWN but accepts MOTION_FAKE_DEAD too, so neither motion is
            // restarted on the next frame.
            case PLAYER_ACTION_TYPE_FAKE_DEAD when motion is not (MOTION_FAKE_DEAD or MOTION_FAKE_DOWN):
                cancelMotion();
                Game.changeMyAction(MOTION_FAKE_DOWN, repeat: false, speed: 1, force: false);
                break;
            case PLAYER_ACTION_TYPE_IDLE:
                cancelMotion();
                break;
            case PLAYER_ACTION_TYPE_BOW when motion != MOTION_BOW && !Game.isBow():
                cancelMotion();
                Game.setBow(true);
                break;
            case PLAYER_ACTION_TYPE_BYEBYE when motion is not (MOTION_BYE or MOTION_BYE_IDLE) && !Game.isByeBye():
                cancelMotion();
                Game.setByeBye(true);
                break;
        }
    }

    public static void cancelMotion()
    {
        if (Game is { m_myCharacter: not null })
        {
            Game.setBow(false);
            Game.setByeBye(false);
            Game.setSitting(false);
            Game.changeMyAction(MOTION_IDLE, repeat: true, speed: 1, force: false);
        }
    }

    public void initNPCAction() => m_NPCActionTimer = 0;

    /// <returns>True while the event has to wait.</returns>
    public bool npcAction(int npcId, int npcActionType)
    {
        DrawObjectManagerObject? npc = Objects.getChara(GameDataSet.OBJECT_GROUP_NPC, npcId);
        switch (npcActionType)
        {
            // A missing NPC gives null here, not false, so the case is passed over.
            case NPC_ACTION_TYPE_LOCAL_LOOK_AT_PLAYER when npc?.isStateFlag_NoRotate() == false:
                npc.startLocalDirControl(Game.m_myPos);
                break;
            case NPC_ACTION_TYPE_EVENT_CAMERA_APPROACH when npc is not null:
                LookAt(Objects, npc, GameDataSet.EVENTCAMERA_TYPE_APPROACH1);
                break;
            case NPC_ACTION_TYPE_EVENT_CAMERA_TUTORIAL_MONSTER when getTutorialTargetMonster(Objects) is { } monster:
                LookAt(Objects, monster, GameDataSet.EVENTCAMERA_TYPE_TUTORIAL_MONSTER);
                break;
        }
        initNPCAction();
        // Only the two POP_WAIT types can give true, and only if the awaited one is not there yet.
        return IsAwaitedAbsent(npcId, npcActionType);
    }

    /// <returns>False when the event ends.</returns>
    public bool npcAction_Proceed(int npcId, int npcActionType, int nextEventId)
    {
        if (npcActionType is not (NPC_ACTION_TYPE_POP_WAIT or NPC_ACTION_TYPE_POP_WAIT_TUTORIAL_MONSTER))
        {
            return false;
        }
        // The timer starts at the first call that finds nobody. Arrival and timeout both lead to
        // nextEventId.
        if (IsAwaitedAbsent(npcId, npcActionType) && Elapsed(ref m_NPCActionTimer) <= NPC_ACTION_POP_WAIT_TIMEOUT_MS)
        {
            return true;
        }
        initNPCAction();
        return GoTo(nextEventId);
    }

    /// <returns>The first monster there is; null outside a tutorial zone.</returns>
    public static DrawObjectManagerObject? getTutorialTargetMonster(DrawObjectManager dom)
    {
        for (int i = 0; Game.isTutorialZone() && i < dom.getCharaListNum(); i++)
        {
            if (dom.getCharaByIndex(i) is { m_characterGroupId: GameDataSet.OBJECT_GROUP_MONSTER } monster)
            {
                return monster;
            }
        }
        return null;
    }

    /// <summary>Starts a timer that does not run yet.</summary>
    private static long Elapsed(ref long timer)
    {
        // 0 stands for not started, so the first call sets the clock's time and returns about 0.
        // Whoever restarts an effect must set its timer back to 0.
        timer = timer == 0 ? Now : timer;
        return Now - timer;
    }

    private static bool IsAwaitedAbsent(int npcId, int npcActionType) => npcActionType switch
    {
        NPC_ACTION_TYPE_POP_WAIT => Objects.getChara(GameDataSet.OBJECT_GROUP_NPC, npcId) is null,
        NPC_ACTION_TYPE_POP_WAIT_TUTORIAL_MONSTER => getTutorialTargetMonster(Objects) is null,
        _ => false,
    };

    private static void LookAt(DrawObjectManager objects, DrawObjectManagerObject whom, int cameraType)
    {
        // The selection comes first, as updateTarget reads it back through getSelect.
        objects.setSelect(whom.m_characterGroupId, whom.m_characterId, userSelect: true);
        if (Game.updateTarget(objects.getSelect(), objects.isUserSelect(), Targets.isEnableActionRange(), Targets.isEnableAttack()))
        {
            Controls.onChangedTarget();
        }
        if (whom.m_characterGroupId == GameDataSet.OBJECT_GROUP_NPC)
        {
            Controls.setLastActionTalkNpc(whom.m_characterId);
        }
        // Monsters get this camera id as well. OpenTalkOnly checks the id: while it is on,
        // nowTargetNpcId is the speaker instead of m_NowEventNpcId.
        Game.startEventCamera(cameraType, GameDataSet.EVENTCAMERA_ID_NPC_TALK);
    }

    /// <summary>
    /// Forgets the camera's timer without giving the earlier camera back; the one in use stays on.
    /// </summary>
    private void ResetEffects()
    {
        initFade();
        initPlayerAction();
        initNPCAction();
        (m_ctrlCameraTimeMS, m_ctrlCameraTimer) = (0, 0);
    }

    /// <summary>
    /// The present camera has to be saved before the new one replaces it. With a time of 0 or less,
    /// the timer never gives it back.
    /// </summary>
    private void StartCameraAroundMe(int timeMS)
    {
        (m_ctrlCameraBackupEventCameraType, m_ctrlCameraBackupEventCameraId) = (Game.getEventCameraType(), Game.getEventCameraId());
        Game.startEventCamera(GameDataSet.EVENTCAMERA_TYPE_AROUND_ME, GameDataSet.EVENTCAMERA_ID_NPC_TALK);
        (m_ctrlCameraTimeMS, m_ctrlCameraTimer) = (timeMS, 0);
    }

    private void checkProceedTimer_fade(float frameTime)
    {
        if (m_fadeTimeMS < 0)
        {
            initFade(); // a script may have stopped it in the dark
            return;
        }
        // A time of 0 goes straight to the clearing below.
        if (m_fadeTimeMS > 0)
        {
            long passed = Elapsed(ref m_fadeTimer);
            // Darkness grows by 255 a second from where it stands, so a time of 500 reaches only
            // about 127 from a clear screen before it clears again.
            if (passed < m_fadeTimeMS)
            {
                m_fadeCounter = Math.Min(m_fadeCounter + Black * frameTime, Black);
                return;
            }
            // Far too late, as after a long halt between checks: the screen clears at once and the
            // cutscene step is skipped. The cast keeps a very large time from overflowing.
            if (passed > (long)m_fadeTimeMS + FadeOverdue)
            {
                initFade();
                return;
            }
            // Happens at the turning point, while the screen is still dark. Without the change of
            // type it would be repeated on each frame of the clearing.
            if (m_fadeType == FADE_TYPE_NEXT_CUTSCENE)
            {
                m_fadeType = FADE_TYPE_NORMAL; // once
                getCutsceneManager()?.OnMapMapInCutscene(true);
            }
        }
        // Clears at the same pace: frames of 0.1 seconds take off 25.5 each, about ten from full
        // darkness. The fade ends once the counter falls below 0.
        if ((m_fadeCounter -= Black * frameTime) < 0)
        {
            initFade();
        }
    }

    private void checkProceedTimer_playerAction()
    {
        if (m_playerActionType == PLAYER_ACTION_TYPE_NONE)
        {
            return;
        }
        playerActionOne();
        // The action has just been done above, so even a time of 0 gets one more go before it
        // ends.
        if (m_playerActionTimeMS <= 0 || Elapsed(ref m_playerActionTimer) > m_playerActionTimeMS)
        {
            initPlayerAction();
        }
    }

    private void checkProceedTimer_ctrlCamera()
    {
        if (m_ctrlCameraTimeMS <= 0 || Elapsed(ref m_ctrlCameraTimer) <= m_ctrlCameraTimeMS)
        {
            return;
        }
        (m_ctrlCameraTimeMS, m_ctrlCameraTimer) = (0, 0);
        // The earlier camera returns only if there was one and the event is still active;
        // otherwise the event's camera is just switched off.
        if (m_ctrlCameraBackupEventCameraId != GameDataSet.EVENTCAMERA_ID_NONE && isActiveEvent())
        {
            Game.startEventCamera(m_ctrlCameraBackupEventCameraType, m_ctrlCameraBackupEventCameraId);
        }
        else
        {
            Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NPC_TALK);
        }
    }
}
