using System.Collections;

namespace drawLib;

/// <summary>
/// Runs guidance, one at a time, when the field is quiet. A guidance is an iterator that takes one step a frame;
/// it is disposed however it ends, so its <c>finally</c> blocks put back what it has changed.
/// </summary>
public sealed partial class MenuNavi
{
    public const int NAVIGATION_ID_QUEST = 1000;

    /// <summary><see cref="Mode.None"/> while nothing runs. A step may change it.</summary>
    public Mode m_mode;

    /// <summary>The steps of the running guidance; null once they are over.</summary>
    private IEnumerator? m_proceed;

    /// <summary>The running guidance has shown nothing yet.</summary>
    private bool _begins;

    /// <summary>The guidance takes the keys that confirm and go back.</summary>
    private bool m_enableDialogKeyEvent;

    /// <summary>Pressed in this frame.</summary>
    private bool _selectPressed, _backPressed;

    /// <summary>A guidance runs.</summary>
    public bool enable => m_mode != Mode.None;

    private static GameMenu Menu => Game.m_gameMenu;

    private static bool IsBigMapOpen => Stage.isMinimapOpened();

    private static bool IsTap => InputPoller.CountPoint == 1 && InputPoller.isSimpleTouchDown();

    private bool IsTapOrSelect => IsTap || _selectPressed;

    public static void setNavigation(int id)
    {
        if (id == NAVIGATION_ID_QUEST)
        {
            Game.m_adventureNoteWindow.setNavigationFlag(true);
        }
    }

    public void proceed()
    {
        updateMenuLevel();
        if (Game.m_deadProc && m_mode is not (Mode.None or Mode.ResultWin or Mode.ResultDraw or Mode.ResultLose))
        {
            Finish(regularly: false);
        }
        else if (!enable)
        {
            StartHead(Game);
        }
        else if (m_proceed is null)
        {
            Finish(regularly: true);
        }
        else if (_begins && m_mode != Mode.DisciplineStart && !MayBegin(m_actionQueue[0])) // the treasure is given at once, so its box does not wait
        {
            m_mode = Mode.None; // a talk or a window was faster: it starts anew when the field is quiet again
        }
        else
        {
            _begins = false;
            if (!m_proceed.MoveNext())
            {
                m_proceed = null;
            }
        }
    }

    public void keyEventProceed(MultiKeyInput key)
    {
        bool takesKeys = enable && m_enableDialogKeyEvent && !EventCamera.InputSelected;
        _selectPressed = takesKeys && TakePress(key, DisplayKeyCode.KEY_SELECT);
        _backPressed = takesKeys && (TakePress(key, DisplayKeyCode.KEY_CLEAR) || TakePress(key, DisplayKeyCode.KEY_ESCAPE));
        if (takesKeys)
        {
            PassKeysToDialog();
        }
    }

    /// <summary>Stops the steps and takes away what they show. A guidance that was running ends in the next frame.</summary>
    public void cleanup()
    {
        (m_proceed as IDisposable)?.Dispose();
        m_proceed = null;
        CloseDialog();
        cleanupGui();
        setScreenMask(false);
    }

    /// <summary>Sees a press also when the field has read it before, and leaves nothing of it for later.</summary>
    private static bool TakePress(MultiKeyInput keys, DisplayKeyCode key) => keys.oneCheckKey(key) | keys.edgeKey(key);

    private static bool MayBegin(MenuNaviAction action) => action.order == RunOrder.Always || IsFieldIdle(Game);

    private static bool IsFieldIdle(GameDataSet game)
    {
        bool inField = game.m_controlMode == GameDataSet.CTRLMODE_NORMAL && !(game.isShowMiniMap() && IsBigMapOpen);
        return !game.isOpen_ExclusiveWindow()
            && !EventCamera.InputSelected // a guidance closes the chat, and what was being typed would be gone
            && (inField || game.isRaidBossZone() || game.isWorldEventZone() || game.m_controlMode == GameDataSet.CTRLMODE_QUEST_NAVI_UI)
            && game.getMoveMode() is not (GameDataSet.MOVEMODE_ASSAULT or GameDataSet.MOVEMODE_APPROACH)
            && !game.isBattleMode()
            && !game.m_AdventureNotifier.isPlayingCutInEffect();
    }

    /// <summary>Lets a guidance wait: <c>foreach (var frame in Seconds(1)) yield return frame;</c></summary>
    private static IEnumerable Seconds(float seconds)
    {
        for (float time = 0; time < seconds; time += FrameTime.Delta)
        {
            yield return null;
        }
    }

    /// <summary>Gives the input back to the field, unless a window has taken it meanwhile.</summary>
    private static void ReturnToField()
    {
        if (Game.m_controlMode is GameDataSet.CTRLMODE_MENU_NAVI or GameDataSet.CTRLMODE_QUEST_NAVI_UI)
        {
            Game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);
        }
    }

    /// <summary>Tells the server that the player has seen a guidance. The client keeps no record of it.</summary>
    private static void Acknowledge(Seen guidance) =>
        Requests.clientPlayerOnlyMessageResponse((int)guidance, keyId: 0);

    private static void PlaySE(CSEManager.JoyConSE se) => Sounds.PlaySEJoyCon(se);

    private static void PlaySE(PlaySE_ID se) => Sounds.PlaySE(se);

    /// <summary>A guidance whose steps begin in the frame after its start.</summary>
    /// <param name="seen">Acknowledged at its regular end.</param>
    private MenuNaviAction Guidance(Mode mode, float delay, IEnumerable steps, Seen? seen = null) => new(delay, () =>
    {
        m_proceed = steps.GetEnumerator();
        return mode;
    })
    {
        onEnd = seen is { } id ? () => Acknowledge(id) : null,
    };

    private void StartHead(GameDataSet game)
    {
        if (m_actionQueue is not [var head, ..] || !MayBegin(head) || head.isStart?.Invoke() == false)
        {
            return;
        }
        head.active = true;
        if (head.delayTime > 0)
        {
            head.delayTime -= FrameTime.Delta;
            return;
        }
        Walker.resetControl(bResetTarget: true);
        m_enableDialogKeyEvent = false;
        _begins = true;
        m_mode = head.onStart();
        game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.MENU_NAVI_START, (int)m_mode, 0, 0, $"MenuNaviStart:{m_mode}");
    }

    private void Finish(bool regularly)
    {
        MenuNaviAction head = m_actionQueue[0];
        cleanup();
        m_mode = Mode.None;
        ReturnToField();
        if (regularly)
        {
            head.onEnd?.Invoke();
        }
        m_actionQueue.RemoveAt(0);
    }
}
