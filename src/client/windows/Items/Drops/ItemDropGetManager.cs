/*
 * Holds notices in a queue and shows them through one reused ItemDropGetControl. Init must have
 * made the view before proceed does anything. Add only enqueues; proceed, called again and again,
 * advances the timer, notices when the view has finished, waits out a treasure box, and then lets
 * PlayNext take the next notice. disable ends the present notice, clear also empties the queue and
 * drops the wait.
 */
namespace yxMobile;

/// <summary>The queue of notices about items that the player got. They play one after another.</summary>
public sealed class ItemDropGetManager
{
    public const int MIN_ITEM_RANK = 0, MAX_ITEM_RANK = 4;

    /// <summary>Seconds that a treasure box takes to open.</summary>
    private const float BoxOpening = 2;

    private readonly Queue<ItemDropGetData> m_list = [];
    private ItemDropGetControl? m_ctrl;
    /// <summary>
    /// m_delay is the wait in seconds counted from the Add that set it, 0 when there is none;
    /// m_timer counts towards it.
    /// </summary>
    private float m_timer, m_delay;

    public bool isPlaying { get; private set; }

    public void Init()
    {
        // Replaces a view that is still alive, so that two never exist side by side. Waiting
        // notices stay in the queue.
        if (m_ctrl.Live())
        {
            Scene.Destroy(m_ctrl.Node);
        }

        MakeView();
        m_timer = m_delay = 0;
    }

    public void Add(string message, ItemDataSet.RareNameId rareNameId, bool withTreasureBox, int extraEffect)
    {
        // Only ranks 1 to 4 get a notice; others are dropped silently.
        if ((int)rareNameId is <= MIN_ITEM_RANK or > MAX_ITEM_RANK)
        {
            return;
        }

        // Only the first notice in line sets the wait; those behind it are held up by it anyway.
        // The one being played has already left the queue, so the wait can begin during it.
        if (empty() && withTreasureBox)
        {
            (m_timer, m_delay) = (0, BoxOpening);
        }

        m_list.Enqueue(new(message, rareNameId, extraEffect));
    }

    public bool empty() => m_list.Count == 0;

    public void proceed()
    {
        if (m_ctrl is null)
        {
            return;
        }

        // Runs on while a notice plays, so the wait for a box overlaps it: after a notice with 3 s
        // left, the 2 s are already over.
        m_timer += FrameTime.Delta;
        if (isPlaying)
        {
            // A view that was destroyed meanwhile counts as finished; otherwise the queue would
            // stand still.
            if (!m_ctrl.Live() || !m_ctrl.IsPlaying())
            {
                disable();
            }

            return;
        }

        if (m_delay > 0 && m_timer <= m_delay)
        {
            return;
        }

        // Once over, the wait is cleared, so later notices are not measured against it.
        m_delay = 0;
        if (!empty())
        {
            PlayNext();
        }
    }

    /// <summary>The notice is a widget, and draws itself.</summary>
    public void draw()
    {
    }

    /// <summary>Cuts the present notice short; the others stay queued.</summary>
    public void disable()
    {
        if (m_ctrl.Live())
        {
            m_ctrl.Stop();
        }

        isPlaying = false;
    }

    public void clear()
    {
        m_list.Clear();
        disable();
        m_timer = m_delay = 0;
    }

    private void MakeView()
    {
        m_ctrl = ZQUITools.OpenPrefab(null, Template.Find(ItemDropGetControl.Path))?.Get<ItemDropGetControl>();
        // Stays inactive until PlayNext, so an idle view shows no empty plate.
        m_ctrl?.Node.Active = false;
    }

    private void PlayNext()
    {
        if (!m_ctrl.Live())
        {
            MakeView();
        }

        ItemDropGetData notice = m_list.Dequeue();
        // Activated before Play, because Stop acts only on an active node and leaves it inactive.
        m_ctrl?.Node.Active = true;
        m_ctrl?.Play(notice.m_message, (int)notice.m_rareNameId, notice.m_extraEffect);
        // Without a view this stays false, so proceed does not wait for a notice that nobody
        // shows.
        isPlaying = m_ctrl is not null;
    }
}
