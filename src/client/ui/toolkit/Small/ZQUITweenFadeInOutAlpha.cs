/*
 * Drives a FadeTween through three phases timed in real seconds, then turns itself off. Begin
 * computes the phase lengths from the tween and plays it forwards; Frame moves on by at most one
 * phase a call and plays it backwards for the end. Turning the component on again repeats the
 * show.
 */
namespace yxMobile;

/// <summary>Shows something for a while: it fades in, stays, and fades out.</summary>
public sealed class ZQUITweenFadeInOutAlpha : Behaviour
{
    /// <summary>Null for the one of its own node.</summary>
    public FadeTween? m_target;

    private Seq m_seq;
    private float m_fadeInTime, m_realShowTime = 1, m_time;
    private bool m_started;

    /// <summary>Seconds from the start until it is gone.</summary>
    public float showTime { get; set; } = 1;

    protected override void Created() => m_target ??= Node.Get<FadeTween>();

    protected override void TurnedOn()
    {
        // The first run is left to Started, so that it does not begin twice.
        if (m_started)
        {
            Begin();
        }
    }

    protected override void Started()
    {
        m_started = true;
        Begin();
    }

    protected override void Frame()
    {
        if (!m_target.Live())
        {
            Enabled = false;
            return;
        }
        m_time += FrameTime.RealDelta;
        if (m_seq == Seq.FadeIn && m_time >= m_fadeInTime)
        {
            m_seq = Seq.Show;
        }
        else if (m_seq == Seq.Show && m_time >= m_fadeInTime + m_realShowTime)
        {
            m_seq = Seq.FadeOut;
            m_target.Play(false);
        }
        else if (m_seq == Seq.FadeOut && !m_target.Enabled)
        {
            Enabled = false;
        }
    }

    private void Begin()
    {
        if (m_target.Live())
        {
            m_fadeInTime = m_target.Delay + m_target.Duration;
            // With showTime 1, duration 0.2 and delay 0.1, 0.5 seconds remain: fading out begins
            // at 0.3 + 0.5 = 0.8. Below zero, it begins one frame after the fade-in ends.
            m_realShowTime = showTime - 2 * m_target.Duration - m_target.Delay;
            m_target.Play(true);
        }
        (m_seq, m_time) = (Seq.FadeIn, 0);
    }

    private enum Seq
    {
        FadeIn, Show, FadeOut
    }
}
