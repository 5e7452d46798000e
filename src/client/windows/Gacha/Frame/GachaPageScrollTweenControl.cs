/*
 * Drives the arrow of a scrolled page: a click slides the scroll bar towards the far position or
 * back, and the arrow turns with it. Create ties one tween to the page's vertical bar and one to
 * the arrow's icon. Measure works out the target and the turning point from the sizes that
 * SetPageSize has stored. Frame then checks each time whether the arrow is needed and which way it
 * points, and leaves the direction alone while a clicked slide is still moving.
 */
namespace yxMobile;

/// <summary>The arrow that scrolls a long page down and, from there, up again.</summary>
public sealed class GachaPageScrollTweenControl : Behaviour
{
    /// <summary>
    /// ReadBefore is added to the visible height when the target is worked out. TurnsAt is the
    /// share of the target up to which the arrow still points down.
    /// </summary>
    private const float ReadBefore = 150, TurnsAt = 0.43f;

    /// <summary>Moves the page between its top and its end.</summary>
    public required ZQUITweenSliderValue m_sliderValueTween { get; init; }

    public required ScrollColumn Page { get; init; }

    /// <summary>Turns the arrow over.</summary>
    public TurnTween? m_buttonRotation;

    private float m_turnValue, m_pageSize, m_pageMax, m_prevValue;
    /// <summary>
    /// m_slidingWait is up from a click until the value stands still for a frame.
    /// </summary>
    private bool m_started, m_slidingWait;

    /// <summary>The next click scrolls down.</summary>
    public bool m_forward { get; private set; } = true;

    public static GachaPageScrollTweenControl Create(Button arrow, ScrollColumn page)
    {
        // Both tweens start disabled, so nothing moves until a click or Frame plays them.
        ZQUITweenSliderValue slide = arrow.Node.Add(new ZQUITweenSliderValue { m_slider = page.View.Vertical, Duration = Times.Page, Curve = Times.EaseOut, Enabled = false });
        TurnTween turn = arrow.IconOf().Node.Add(new TurnTween { To = new(0, 0, 180), Duration = Times.Page, Enabled = false });
        return arrow.Node.Add(new GachaPageScrollTweenControl
        {
            m_sliderValueTween = slide,
            m_buttonRotation = turn,
            Page = page,
        });
    }

    /// <param name="pageSize">Height that can be seen.</param>
    /// <param name="pageMax">Height of the whole content.</param>
    public void SetPageSize(float pageSize, float pageMax)
    {
        (m_pageSize, m_pageMax) = (pageSize, pageMax);
        // Before the start the sizes are only stored, and Begin measures them later.
        if (m_started)
        {
            Measure();
        }
    }

    /// <summary>The touched arrow calls it by name.</summary>
    public void OnClick()
    {
        ZQUITweenSliderValue slide = m_sliderValueTween;
        // No way to go, and the division below would be by zero.
        if (slide.from == slide.to)
        {
            return;
        }
        // Starts the slide from where the bar stands, also after scrolling by hand. With from 0,
        // to 0.8 and a value of 0.2 it begins at a quarter of the way.
        slide.Sample(slide.value / (slide.to - slide.from), finished: false);
        slide.Play(m_forward);
        m_buttonRotation?.Play(m_forward);
        m_slidingWait = true;
        // Only now, since both tweens above have to play in the direction from before the click.
        m_forward = !m_forward;
    }

    protected override void TurnedOn()
    {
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
        if (Page.Content.Widget.Height != m_pageMax)
        {
            SetPageSize(Page.View.Panel.BaseClip.W, Page.Content.Widget.Height); // the page takes its size after it was filled
        }
        bool isNeeded = Page.View.OverflowsY;
        // The arrow is hidden through its alpha and loses its keys, but its node stays active.
        Node.Get<Widget>()!.Alpha = isNeeded ? 1 : 0;
        Node.Get<ZQUIKeyNavigation>()!.Enabled = isNeeded;
        float value = m_sliderValueTween.value;
        // During a clicked slide the direction from the click holds. Otherwise the position
        // decides: down up to m_turnValue, up beyond it.
        m_forward = m_slidingWait ? m_forward : value <= m_turnValue;
        // Comes after the direction is chosen, so the frame in which the slide stops still keeps
        // the one from the click.
        m_slidingWait &= value != m_prevValue;
        // Factor 0 is the arrow pointing down, 1 the arrow turned over. It is played only if it
        // rests at the wrong end, so a turn under way is not started anew.
        if (m_buttonRotation is { } turn && !m_slidingWait && turn.Factor != (m_forward ? 0 : 1) && !turn.Enabled)
        {
            turn.Play(!m_forward); // the player scrolled by hand
        }
        m_prevValue = value;
    }

    private void Begin()
    {
        // Each time the arrow is turned on it begins anew: pointing down, with no slide to wait
        // for.
        Measure();
        (m_forward, m_slidingWait, m_prevValue) = (true, false, m_sliderValueTween.value);
        m_buttonRotation?.Sample(0, finished: false);
    }

    private void Measure()
    {
        if (m_pageSize > 0 && m_pageMax > 0)
        {
            // With 600 visible of 1500 the target is (600 + 150) / 1500 = 0.5, and the arrow turns
            // over at 0.43 * 0.5 = 0.215. Sizes of zero are kept out above, so there is no
            // division by zero.
            m_sliderValueTween.to = (m_pageSize + ReadBefore) / m_pageMax;
            m_turnValue = TurnsAt * m_sliderValueTween.to;
        }
    }
}
