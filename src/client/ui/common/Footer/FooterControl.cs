/*
 * Keeps the two copies of the bar alike and slides them in and out. Calls about an icon go through
 * Each, which changes the icon with that index in both grids; taps come back through OnClickIcon
 * to the Owner. A slide is started by setMoveAnim and moves only when updateMoveAnim is called,
 * since nothing here runs by itself each frame. Place writes both positions, where 0 is fully open
 * and m_windowSize fully away.
 */
namespace yxMobile;

/// <summary>The bar of up to six icons at the edge of the screen. It is there twice, for high screens and for wide ones; each icon stands in both.</summary>
public sealed partial class FooterControl : Behaviour, FooterIconClickListener
{
    public const int STATUS_OPEN = 0, STATUS_CLOSE = 1, STATUS_MOVE = 2;

    private const float ANIM_MOVE_SPEED = 1000; // units a second
    private const float ANIM_MOVE_TIMEOUT = 5; // seconds

    /// <summary>The first one slides down out of the screen, the second one to the right.</summary>
    public Sprite?[] m_base = [null, null];

    /// <summary>
    /// In the same order as m_base: the row first, then the column.
    /// </summary>
    public Grid?[] m_grid = [null, null];

    /// <summary>
    /// The type is the end last asked for, the status also tells of a slide. Both begin as closed,
    /// which is where Created puts the bar.
    /// </summary>
    private int m_status = STATUS_CLOSE, m_moveAnimType = STATUS_CLOSE;
    private float m_moveAnimTimer;

    /// <summary>How far they slide.</summary>
    private int m_windowSize = Thick;

    /// <summary>Hears of taps.</summary>
    public AppFooter? Owner { get; set; }

    /// <summary>
    /// Besides the looks, this sets the index that a tap reports and the listener that hears it, so
    /// an icon needs this call before taps count.
    /// </summary>
    public void setItem(int index, string spriteName, string text, int spacingX) => Each(index, i =>
    {
        i.setItem(spriteName, text, spacingX);
        i.m_index = index;
        i.listener = this;
    });

    [Spare]
    public void setEnable(int index, bool enable) => Each(index, i => i.setEnable(enable));

    /// <summary>
    /// The number of visible icons decides the length of the ground, so it is fitted again after
    /// each change.
    /// </summary>
    public void setDisp(int index, bool flag)
    {
        Each(index, i => i.setDisp(flag));
        Fit();
    }

    public void setBadgeHidden(int index) => Each(index, static i => i.setBadgeHidden());

    public void setBadgeNew(int index, bool flag) => Each(index, i => i.setBadgeNew(flag));

    public void setBadgeAlert(int index, bool flag) => Each(index, i => i.setBadgeAlert(flag));

    public void setBadgeEvent(int index, bool flag) => Each(index, i => i.setBadgeEvent(flag));

    public void setBadgeFever(int index, bool flag) => Each(index, i => i.setBadgeFever(flag));

    public void setBadgeUpdate(int index, bool flag) => Each(index, i => i.setBadgeUpdate(flag));

    public void setBadgeNumber(int index, int num) => Each(index, i => i.setBadgeNumber(num));

    /// <param name="type"><see cref="STATUS_OPEN"/> or <see cref="STATUS_CLOSE"/>.</param>
    /// <param name="animFlag">It slides; <see cref="updateMoveAnim"/> takes each step.</param>
    public void setMoveAnim(int type, bool animFlag)
    {
        // Asking for the same end again changes nothing, even during a slide, so the timer is not
        // started anew.
        if (type == m_moveAnimType)
        {
            return;
        }
        (m_moveAnimType, m_moveAnimTimer, m_status) = (type, 0, animFlag ? STATUS_MOVE : type);
        if (!animFlag)
        {
            setMovePosition(type);
        }
    }

    public void setMovePosition(int type) => Place(type == STATUS_OPEN ? 0 : m_windowSize);

    /// <returns>True while it slides.</returns>
    public bool updateMoveAnim()
    {
        if (m_status != STATUS_MOVE)
        {
            return false;
        }
        // The distance is read back from the second ground, whose X is exactly what Place wrote. A
        // slide that is turned round therefore goes on from where it stands. At 1000 units a
        // second a width of 82 takes about 0.08 seconds.
        float step = FrameTime.Delta * ANIM_MOVE_SPEED, away = m_base[1].Live() ? m_base[1]!.Node.LocalPosition.X : 0;
        away = Math.Clamp(away + (m_moveAnimType == STATUS_OPEN ? -step : step), 0, m_windowSize);
        m_moveAnimTimer += FrameTime.Delta;
        // Reaching either end stops the slide. The timeout is for a bar that cannot arrive:
        // without the second ground each call starts from 0 again, and closing would go on as long
        // as a step is shorter than the window.
        if (away > 0 && away < m_windowSize && m_moveAnimTimer <= ANIM_MOVE_TIMEOUT)
        {
            Place(away);
            return true;
        }
        setMovePosition(m_moveAnimType);
        return false;
    }

    public void OnClickIcon(int index) => Owner?.OnClickIcon(index);

    protected override void Created()
    {
        // The thickness of the lower bar serves as the distance for both; without that ground the
        // value from the build stays.
        m_windowSize = m_base[0].Live() ? m_base[0]!.Height : m_windowSize;
        setMovePosition(STATUS_CLOSE);
    }

    private void Place(float away)
    {
        if (m_base[0].Live())
        {
            m_base[0]!.Node.LocalPosition = new(0, -away, 0);
        }
        if (m_base[1].Live())
        {
            m_base[1]!.Node.LocalPosition = new(away, 0, 0);
        }
    }

    /// <summary>
    /// The index is the place among the children of the grid, so these have to stay in the order
    /// they were built in. A lost grid or an index out of range is passed over silently.
    /// </summary>
    private void Each(int index, Action<FooterIconControl> change)
    {
        foreach (Grid? grid in m_grid)
        {
            if (grid.Live() && index >= 0 && index < grid.Node.Children.Count && grid.Node.Children[index].Get<FooterIconControl>() is { } icon)
            {
                change(icon);
            }
        }
    }
}
