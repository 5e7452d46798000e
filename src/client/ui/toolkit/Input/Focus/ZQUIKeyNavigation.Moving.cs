/*
 * Moves the focus from node to node and tells the one that loses it before the one that gains it.
 * Arrow keys enter by OnNavigate and the tab key by OnKey; both draw on one step a frame that all
 * instances share, look for a neighbour and hand it to Go. SetFocus brings the focus to its own
 * node without a search, and OnHover reports a loss that no step of this instance is already
 * reporting.
 */
namespace yxMobile;

/// <summary>The focus on its way from one to the next.</summary>
public partial class ZQUIKeyNavigation
{
    /// <summary>Seconds of game time: whoever keeps pushing against the same edge is told once.</summary>
    private const float MoveNgPause = 0.3f;

    /// <summary>The frame of the last step of any of them: one a frame.</summary>
    private static long s_lastNavigation = -1;

    /// <summary>
    /// Set by OnHover(true), so that a loss is told once and only after a gain.
    /// </summary>
    private bool m_isHover;

    // A step, or a notice, that this one has begun is under way.
    private bool m_processing, m_notificationing;

    private KeyCode m_lastMoveNgKeyCode;
    private double m_lastMoveNgTime;

    private static bool IsFree => DropList.Open is null && s_lastNavigation != FrameTime.Count;

    public virtual void OnNavigate(KeyCode key)
    {
        if (IsFree && !EventCamera.InputSelected)
        {
            Navigate(key);
        }
    }

    /// <summary>
    /// Checks neither IsFree nor a selected input; only OnNavigate does.
    /// </summary>
    public void Navigate(KeyCode key)
    {
        s_lastNavigation = FrameTime.Count;
        // Neighbours are measured by where they stand, so a running scroll has to end before the
        // search.
        FinishScrolling();
        Node? target = key switch
        {
            KeyCode.Up => GetUp(),
            KeyCode.Down => GetDown(),
            KeyCode.Right => GetRight(),
            KeyCode.Left => GetLeft(),
            _ => null,
        };
        if (target is not null)
        {
            m_processing = true;
            try
            {
                NotifyNovigateMovedKey(target != EventCamera.Hovered, key);
                Go(target);
            }
            finally
            {
                m_processing = false;
            }
        }
        else if (key is KeyCode.Up or KeyCode.Down or KeyCode.Left or KeyCode.Right)
        {
            // At an edge the focus is put back on this node, and the move is told as failed.
            EventCamera.Hovered = Node;
            NotifyNovigateMovedKey(false, key);
        }
    }

    /// <summary>The tab key.</summary>
    public virtual void OnKey(KeyCode key)
    {
        if (!IsFree)
        {
            return;
        }
        // Taken before the key is looked at, so another key uses up the frame's step too.
        s_lastNavigation = FrameTime.Count;
        if (key != KeyCode.Tab || !m_enableTabKey)
        {
            return;
        }
        bool back = EventCamera.Key(KeyCode.LeftShift) || EventCamera.Key(KeyCode.RightShift);
        // A live onTab wins even over shift; otherwise shift reverses the order of the search.
        Node? target = onTab.Live() ? onTab
            : back ? GetLeft() ?? GetUp() ?? GetDown() ?? GetRight()
            : GetRight() ?? GetDown() ?? GetUp() ?? GetLeft();
        if (target is not null)
        {
            EventCamera.Scheme = Scheme.Controller;
            Go(target);
            if (target.Get<TextInput>() is { } field)
            {
                field.IsSelected = true;
            }
            else if (Node.Get<TextInput>() is { } left)
            {
                left.IsSelected = false; // else typing went on there
            }
        }
    }

    public void SetFocus() => SetFocus(m_scrollInView);

    internal void SetFocus(bool scrolls)
    {
        if (!CanFocus)
        {
            return;
        }
        // Called from a handler during this instance's own step or notice, it only records
        // NavTarget; Hovered stays and nobody is told, which keeps notices from nesting.
        if (m_notificationing || m_processing)
        {
            EventCamera.NavTarget = Node;
            return;
        }
        m_processing = true;
        try
        {
            if (EventCamera.Hovered is { } old && old != Node && old.Get<ZQUIKeyNavigation>() is not null)
            {
                NotifyFocusNavigate(old, false);
            }
            EventCamera.Hovered = Node;
            EventCamera.NavTarget = Node;
            if (scrolls)
            {
                ScrollInView();
            }
            NotifyFocusNavigate(Node, true);
        }
        finally
        {
            m_processing = false;
        }
    }

    /// <summary>For templates that want the focus gone after an event.</summary>
    [Spare]
    public void ReleaseHovered()
    {
        if (!m_processing && EventCamera.Hovered == Node)
        {
            EventCamera.Hovered = null;
        }
    }

    public void OnHover(bool isHover)
    {
        if (isHover)
        {
            m_isHover = true;
        }
        else if (m_isHover)
        {
            m_isHover = false;
            if (!m_processing && !m_notificationing)
            {
                NotifyFocusNavigate(Node, false);
            }
        }
    }

    /// <summary>
    /// Whether the target is scrolled into view is decided by the node that is left, not by the
    /// target.
    /// </summary>
    private void Go(Node target)
    {
        NotifyFocusNavigate(Node, false);
        EventCamera.Hovered = target;
        if (m_scrollInView)
        {
            ScrollInView(target);
        }
        NotifyFocusNavigate(target, true);
    }

    private void NotifyNovigateMovedKey(bool moveOk, KeyCode arrowKey)
    {
        // Silent pushes renew the time as well: pushes at 10.0, 10.2 and 10.4 are told once, and
        // one at 10.8 is told again. A successful move clears the key, so the next edge is told at
        // once.
        bool silent = !moveOk && arrowKey == m_lastMoveNgKeyCode && FrameTime.Now - m_lastMoveNgTime <= MoveNgPause;
        m_lastMoveNgKeyCode = moveOk ? KeyCode.None : arrowKey;
        m_lastMoveNgTime = FrameTime.Now;
        if (!silent)
        {
            Node.Tell("OnNavigateMoveKey", moveOk);
        }
    }

    private void NotifyFocusNavigate(Node go, bool isFocus)
    {
        m_notificationing = true;
        try
        {
            go.Get<ZQUIKeyNavigation>()?.onFocusNavigate?.Invoke(isFocus);
            go.Tell("OnFocusNavigate", isFocus);
        }
        finally
        {
            // Lowered even if a handler throws, or SetFocus would from then on only record
            // NavTarget.
            m_notificationing = false;
        }
    }
}
