namespace zq3d;

/// <summary>The action that plays, and its time. Times count 65536 for each frame of a clip.</summary>
public sealed partial class Model
{
    private const int OneFrame = 65536;
    private const int NoMotion = -1;

    /// <summary>Seconds after which a shot counts as fired.</summary>
    private const float FireTime = 1;

    /// <summary>The owner plays a clip of its own on the engine object; the action waits.</summary>
    public bool m_AdditionalMotionPlaying;

    /// <summary>Null unless this is an effect, which ends by itself.</summary>
    public NewEffectInfo? m_newEffectInfo;

    /// <summary>By action: the number of its motion.</summary>
    private int[] m_act = [];

    private int m_curAct;

    /// <summary>Within the action; below 0 it has not begun, and the model is not drawn.</summary>
    private int m_inTime;

    /// <summary>Since the model was made.</summary>
    private int m_time;

    private bool m_bRepeat, m_isFireAct;

    // What the link was told last.
    private int m_actTableNo, m_actTableTime;
    private float m_motionSpeed;

    /// <summary>The link is to start the motion anew even if it is the same.</summary>
    private bool m_actTableForce;

    private ClipPlayer? m_figAnimation;
    private AnimationNumberMapper? m_animNumMapper;

    private ActionTable? CurrentMotion => MotionOf(m_curAct);

    public int getInTime() => m_inTime;

    public int getTotalTime() => m_time;

    public int getCurrentAnim() => m_curAct;

    public void setRepeat(bool repeat) => m_bRepeat = repeat;

    public bool isValid() => m_newEffectInfo is not null || CurrentMotion is not null;

    /// <returns>-1 for an action without a motion.</returns>
    [Spare]
    public int getMaxTime(int no) => MotionOf(no)?.getMaxFrame(0) ?? -1;

    /// <param name="isFireAct">The action ends after a second, however long its clip is.</param>
    /// <param name="force">Starts it anew when it plays already.</param>
    /// <returns>False when the model has no such action; then the first one is chosen.</returns>
    public bool setAnimate(int no, bool isFireAct, bool force)
    {
        bool exists = (uint)no < m_act.Length && m_act[no] != NoMotion;
        if (exists && no == m_curAct && !force)
        {
            return true;
        }
        m_inTime = 0;
        m_curAct = exists ? no : 0;
        m_actTableForce = exists && force;
        m_isFireAct = exists && isFireAct;
        return exists;
    }

    /// <param name="time">Within the action; below 0 delays its start.</param>
    public void setTime(int time)
    {
        if (isValid() && time < 1)
        {
            m_inTime = time;
        }
        else if (CurrentMotion is { } motion)
        {
            m_inTime = Math.Min(time, motion.getMaxFrame(0));
        }
    }

    /// <summary>Sets what the link is told.</summary>
    public void setTime(int no, int t, float speed)
    {
        m_actTableNo = no;
        m_actTableTime = t;
        m_motionSpeed = speed;
    }

    public bool isAnimEnd()
    {
        if (!isValid() || m_bRepeat)
        {
            return false;
        }
        if (m_newEffectInfo is not null)
        {
            return !m_newEffectInfo.IsAvailable;
        }
        if (!CanAnimate())
        {
            return true;
        }
        if (PlayingClipName() is not { } name)
        {
            return false;
        }
        if (m_figAnimation![name] is not { } state || m_isFireAct && state.Time >= FireTime || !m_figAnimation.Playing)
        {
            return true;
        }
        return state.Wrap == WrapMode.ClampForever && state.Time >= state.Length;
    }

    /// <returns>Seconds that the action's clip has played; 0 when that is not known.</returns>
    public float getAnimatedTime() => isValid() && CanAnimate() && PlayingClipName() is { } name ? m_figAnimation![name]?.Time ?? 0 : 0;

    /// <summary>Cuts to the first motion, past the action.</summary>
    [Spare]
    public void forceIdlingEngineObjectAnimation()
    {
        if (CanAnimate())
        {
            m_figAnimation!.Play(m_animNumMapper!.GetNameFromNumber("0"));
        }
    }

    private bool CanAnimate() => m_figure.Live() && m_figAnimation.Live() && m_animNumMapper.Live();

    private ActionTable? MotionOf(int action) =>
        m_mot is not null && (uint)action < m_act.Length && (uint)m_act[action] < m_mot.Length ? m_mot[m_act[action]] : null;

    /// <returns>Null until the engine object has taken up the current action.</returns>
    private string? PlayingClipName()
    {
        if (findLinkModel() is not { animationTime: not 0 } link || m_actTableForce || link.animationNameId != CurrentMotion?.index)
        {
            return null;
        }
        string name = m_figAnimation!.Default?.Name ?? "";
        return name == m_animNumMapper!.GetNameFromNumber(link.animationNameStr) ? name : null;
    }

    private void BuildActions()
    {
        m_act = new int[m_motRes.Length];
        for (int i = 0; i < m_act.Length; i++)
        {
            m_act[i] = m_motRes[i] is null ? NoMotion : i;
        }
    }

    /// <summary>The link gets the time from before this step.</summary>
    private void Animate(int animTime, float motionSpeed)
    {
        if (!isValid())
        {
            m_time += animTime;
            return;
        }
        if (m_AdditionalMotionPlaying || m_newEffectInfo is not null)
        {
            return;
        }
        int length = CurrentMotion!.getMaxFrame(0);
        setTime(m_act[m_curAct], Math.Max(0, Math.Min(m_inTime, length)) / OneFrame * OneFrame, motionSpeed);
        m_time += animTime;
        m_inTime += animTime;
        if (m_inTime > length)
        {
            m_inTime = m_bRepeat ? 0 : length;
        }
        m_inTime = Math.Max(m_inTime, 0);
        if (isModelCreated() && findLinkModel() is { } link)
        {
            link.setAction(m_mot![m_actTableNo], m_motionSpeed, m_actTableForce);
            link.setActionTime(m_actTableTime, m_motionSpeed);
            m_actTableForce = false;
        }
    }
}
