/*
 * Queues the alarm for a raid boss or a defensive war, and the start and result of a battle, all
 * at RunOrder.Later. The register methods only build an iterator and pass it through Guidance to
 * addAction; the bodies of Alarm and Fanfare do nothing until they are enumerated. Both can
 * silence the music, and each path restores it in its own way: Alarm in its finally block, the
 * battle screens in onEnd.
 */
using System.Collections;

namespace drawLib;

/// <summary>What frames a great battle: the alarm, its start and its result.</summary>
public sealed partial class MenuNavi
{
    private const float AlarmAlpha = 0.3f, AlarmPace = 6, LongestAlarmStep = 1 / 30f;

    /// <summary>The phase of the alarm's pulse, in seconds.</summary>
    private float m_raidBossAnimTime;

    [Spare]
    public void registerPopRaidBoss()
    {
        // The text is a delegate, so the message is read after the cut-in and not at registration;
        // null or empty falls back to GUIDE_BOSS.
        IEnumerable steps = Alarm(static () =>
            Game.m_bossAppearanceAppearanceMessage is { Length: > 0 } own ? own : Texts.GUIDE_BOSS);
        addAction(Guidance(Mode.PopRaidBoss, delay: 0, steps, Seen.RaidBoss), RunOrder.Later);
    }

    public void registerDefensiveWar() =>
        addAction(Guidance(Mode.DefensiveWar, delay: 0, Alarm(static () => Game.m_defensiveWarMessage), Seen.DefensiveWar), RunOrder.Later);

    public void registerBattleStart() => registerScreenAnim(Mode.BattleStart, null);

    /// <summary>The prizes are not shown here: they arrive as items and log lines.</summary>
    public void registerResultWin() => registerScreenAnim(Mode.ResultWin, Seen.ResultWin);

    public void registerResultDraw() => registerScreenAnim(Mode.ResultDraw, Seen.ResultDraw);

    public void registerResultLose() => registerScreenAnim(Mode.ResultLose, Seen.ResultLose).tag = TagOf(Mode.ResultLose);

    private static void FadeMusic(float volume, float seconds) => SoundManager.Instance?.SetBgmVolume(volume, seconds);

    private static IEnumerable Fanfare(Mode mode)
    {
        // A defeat while m_deadProc is set gets no sound, and neither does a start or a draw.
        if (mode == Mode.ResultWin || mode == Mode.ResultLose && !Game.m_deadProc)
        {
            FadeMusic(volume: 0, seconds: 1);
            PlaySE(mode == Mode.ResultWin ? PlaySE_ID.Win : PlaySE_ID.Lose);
        }
        yield break;
    }

    private MenuNaviAction registerScreenAnim(Mode mode, Seen? response)
    {
        MenuNaviAction action = Guidance(mode, delay: 0, Fanfare(mode), response);
        action.onEnd += static () => FadeMusic(volume: 1, seconds: 1);
        return addAction(action, RunOrder.Later);
    }

    /// <param name="text">Empty ends it without a dialog.</param>
    private IEnumerable Alarm(Func<string> text)
    {
        Game.changeControlMode(GameDataSet.CTRLMODE_MENU_NAVI);
        Menu.SetMenuWindowDisp(bDisp: false, bDispMenu: false, bDispChat: false);
        setScreenMask(true, new(1, 0, 0, AlarmAlpha));
        FadeMusic(volume: 0, seconds: 1);
        PlaySE(PlaySE_ID.Warning);
        m_enableDialogKeyEvent = true;
        try
        {
            ClipPlayer? cutIn = GuiManager.guiManagerInstance()?.GetAnimation();
            // Pulses before the first test and after each frame; without a cut-in the loop is
            // skipped and the dialog follows at once.
            for (PulseAlarm(); cutIn is { Playing: true }; PulseAlarm())
            {
                if (IsTapOrSelect)
                {
                    cutIn.Stop();
                }
                yield return null;
            }
            if (text() is { Length: > 0 } message)
            {
                openDialog(message, change_mode: false);
            }
            while (IsDialogOpen)
            {
                yield return null;
            }
        }
        finally
        {
            FadeMusic(volume: 1, seconds: 0.5f);
        }
    }

    private void PulseAlarm()
    {
        // In another control mode the phase stands still. The step limit stops a slow frame from
        // making the pulse jump: 0.1 s counts as 1/30 s.
        if (Game.m_controlMode == GameDataSet.CTRLMODE_MENU_NAVI)
        {
            m_raidBossAnimTime += Math.Min(FrameTime.Delta, LongestAlarmStep);
        }
        // Alpha is 0.3 at phase 0, 0 near 0.26 s and 0.3 again near 0.52 s.
        m_ScreenMask?.SetAlpha(Math.Abs(MathF.Cos(m_raidBossAnimTime * AlarmPace) * AlarmAlpha));
    }
}
