namespace yxMobile;

/// <summary>
/// Short notices of the player's progress over the field, and prompts that other parts of the screen ask about. All share a fixed number of slots:
/// while none is free, a new notice is dropped.
/// </summary>
public sealed partial class CAdventureNotifier
{
    public const int EFFECT_MAX = 17;

    /// <summary>Milliseconds for which a cut-in stays.</summary>
    public const int CUTTIN_EFFECT_DISP_TIME = 3000;

    private readonly Effect[] _effects = [.. Enumerable.Range(0, EFFECT_MAX).Select(static _ => new Effect())];

    /// <summary>It only looks at the keys: a press still works for the game.</summary>
    private readonly MultiKeyInput _keys = new();

    private AdventureNotifier_Controler? _view;
    private PlaySE_ID m_soundId = PlaySE_ID.BookComplete;
    private bool m_soundFlag, flagDispBookIcon, m_bRequestNotifyLV30;

    public enum EFFECT_TYPE
    {
        NONE = -1, BOOK_COMPLETE, BOOK_GET, BOOK_OPEN, ADVENTURENOTE_OPEN, FORGE_OPEN, CHARGE_OPEN, AUTOPARTY_OPEN, AUTOPARTY_TIMER,
        BOSS_APPEARANCE_OPEN, BOSS_REQ_COOP_OPEN, REGIST_MONSTER, COMPLETE_MONSTER, REGIST_ITEM, QUEST_TARGET, QUEST_CLEAR, QUEST_DETAILS,
        BOSS_APPEARANCE_ANIME, MAX
    }

    private static long Now => JavaSystem.currentTimeMillisStatic();

    /// <summary>Another character begins to play.</summary>
    public void initialize()
    {
        cleanup();
        ZQUITools.DestroyGameObject(_view);
        _view = AdventureNotifier_Controler.CreateWindow();
        notifyForgeOpen();
        notifyChargeOpen();
        _keys.cleanup();
    }

    public void cleanup()
    {
        resetEffects();
        flagDispBookIcon = false;
    }

    public void resetEffects()
    {
        m_soundId = PlaySE_ID.BookComplete;
        Array.ForEach(_effects, static effect => effect.cleanup());
    }

    /// <summary>The time on the way to a map does not count.</summary>
    public void adjustNotifyPeriod() => _bookTimer.LastCount = _adventureNoteTimer.LastCount = Now;

    public void playCompleteSE() => Sounds.PlaySE(m_soundId);

    [Spare]
    public void stopCompleteSE()
    {
        const int channel = 3;
        Sounds.StopSE(channel);
        Sounds.UnSetSound(channel);
    }

    private static bool IsCutIn(EFFECT_TYPE type) => type is EFFECT_TYPE.BOOK_COMPLETE or EFFECT_TYPE.BOOK_GET or EFFECT_TYPE.BOSS_APPEARANCE_ANIME
        or (>= EFFECT_TYPE.REGIST_MONSTER and <= EFFECT_TYPE.QUEST_CLEAR);

    /// <summary>One slot.</summary>
    public sealed class Effect
    {
        public EFFECT_TYPE type { get; internal set; } = EFFECT_TYPE.NONE;

        /// <summary>Milliseconds of the client's clock; of a cut-in that stays, since it arrived.</summary>
        internal long createTime;

        /// <summary>Where a cut-in is on its way over the screen, and where it goes, in pixels.</summary>
        internal int x, work;
        internal CutInPhase procMode;

        /// <summary>It also shows while people talk.</summary>
        internal bool isInEventProc;

        internal AdventureNotifier_Base? m_UI_Notifier;

        public void cleanup()
        {
            (type, x, work, procMode, createTime) = (EFFECT_TYPE.NONE, 0, 0, CutInPhase.SlidesIn, 0);
            isInEventProc = false;
            ZQUITools.DestroyGameObject(m_UI_Notifier);
            m_UI_Notifier = null;
        }
    }

    internal enum CutInPhase
    {
        SlidesIn, Stays, SlidesOut
    }

    /// <summary>What is left of a prompt's time, in milliseconds. Time counts only while the player could follow it.</summary>
    private struct PromptTimer
    {
        public long LastCount;
        private long _left;

        public void Restart(long left) => (_left, LastCount) = (left, Now);

        /// <returns>True when the time is over.</returns>
        public bool Count(bool counts)
        {
            long now = Now;
            _left -= counts ? now - LastCount : 0;
            LastCount = now;
            return counts && _left < 0;
        }
    }
}
