/*
 * Runs the timers behind the character preview, while m_owner picks the models. Frame turns the
 * model and changes it at intervals, and the notify methods record when the player last stepped
 * in. A swipe or press pauses the turning, whereas a touch, a zoom or the next button pauses the
 * change of models.
 */
namespace yxMobile;

/// <summary>Shows characters in prizes, one after another, and turns them until the player does.</summary>
public sealed class GachaChara3DView : Behaviour
{
    /// <summary>Seconds, or degrees a second.</summary>
    public float m_noSwipeSec = 60, m_autoRotateSpeed = 45, m_noChangeModelSec = 300, m_changeModelIntervalSec = 6, m_startDelay = 3;

    /// <summary>
    /// Clock times; 0 in the first two means that the player has not stepped in.
    /// </summary>
    private double m_lastSwipeTime, m_lastChangeModelBtn, m_lastAutoChangeModelTime;
    private float m_startInterval;
    private bool _wasLoading;

    /// <summary>Knows the characters.</summary>
    public required DressUpGachaTopControl m_owner { private get; init; }

    public required GachaPreview Preview { get; init; }

    private CharaViewControl m_charaViewControl => Preview.Control;

    private static double Now => FrameTime.RealNow;

    public void Init() => m_startInterval = m_startDelay;

    public void EnableCharaView(bool enable)
    {
        ZQUITools.SetObjActive(m_charaViewControl.Node, enable);
        Init();
    }

    public void ResetCharaViewPosition() => Preview.Reset(zoom: 1);

    public void OnChangeNextModel()
    {
        m_owner.ChangeNextModel();
        OnTouchNotify();
    }

    /// <summary>
    /// Ending the start delay matters: Frame would otherwise wipe the time just noted.
    /// </summary>
    public void OnSwipeNotify() => (m_lastSwipeTime, m_startInterval) = (Now, 0);

    public void OnPressedNotify() => OnSwipeNotify();

    public void OnTouchNotify() => (m_lastChangeModelBtn, m_startInterval) = (Now, 0);

    public void OnZoomValueChangedNotify() => OnTouchNotify();

    protected override void Started()
    {
        m_charaViewControl.m_onSwipeNotify.Add(this, OnSwipeNotify);
        m_charaViewControl.m_onPressedNotify.Add(this, OnPressedNotify);
        m_charaViewControl.m_onTouchNotify.Add(this, OnTouchNotify);
        m_charaViewControl.m_onZoomValueChangedNotify.Add(this, OnZoomValueChangedNotify);
    }

    protected override void Frame()
    {
        bool isLoading = m_charaViewControl.isViewModelLoading;
        Preview.ShowLoading();
        if (isLoading && _wasLoading)
        {
            Init();
            m_owner.ChangeFirstModel();
        }
        _wasLoading = isLoading;
        if (m_startInterval > 0)
        {
            // The delay forgets the player's actions and holds back the change timer, so with the
            // usual values the first automatic change comes about 9 seconds after Init: 3 of
            // delay, then 6.
            m_startInterval = Math.Max(m_startInterval - FrameTime.RealDelta, 0);
            (m_lastSwipeTime, m_lastChangeModelBtn, m_lastAutoChangeModelTime) = (0, 0, Now);
        }
        // The delay above runs on while the preview is off; turning and changing do not.
        if (!m_charaViewControl.IsOn)
        {
            return;
        }
        bool isHeld = m_lastSwipeTime != 0 && Now - m_lastSwipeTime < m_noSwipeSec;
        m_charaViewControl.SetAutoRotateSpeed(isHeld ? 0 : m_autoRotateSpeed);
        bool isChosen = m_lastChangeModelBtn != 0 && Now - m_lastChangeModelBtn < m_noChangeModelSec;
        // When a choice runs out after 300 seconds, the 6-second interval has long passed, so the
        // next model comes at once.
        if (!isChosen && Now - m_lastAutoChangeModelTime >= m_changeModelIntervalSec)
        {
            m_owner.ChangeNextModel();
            m_lastAutoChangeModelTime = Now;
        }
    }
}
