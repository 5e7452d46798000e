namespace Kit;

/// <summary>
/// On the root of each window: says where keys and pads begin, shows where they are, keeps them from getting lost while the window lies
/// on top, and gives the focus back when it goes.
/// </summary>
public sealed class FocusScope : Behaviour
{
    private const float Nearly = 0.9f;
    private const float LastChoice = 1e12f;

    private static readonly List<FocusScope> s_open = [];

    private readonly List<ZQUIKeyNavigation> _controls = [];
    private Node? _before;

    /// <summary>The text field that was written in when this window came over it.</summary>
    private Node? _interrupted;

    /// <summary>Had the keys when a dialog came over this window, and gets them back when its window switches it on again.</summary>
    private Node? _returning;

    private bool _isNew;

    /// <summary>Where the focus was seen last; null before that.</summary>
    private Vector3? _place;

    /// <summary>The window that takes input now: the highest, and of equals the one that came last.</summary>
    public static FocusScope? Top
    {
        get
        {
            FocusScope? top = null;
            foreach (FocusScope window in s_open)
            {
                top = top is null || window.Depth >= top.Depth ? window : top;
            }
            return top;
        }
    }

    /// <summary>Null for the first control in the tree that does more than close the window.</summary>
    public Node? First
    {
        get;
        set
        {
            field = value;
            if (value is not null)
            {
                _place = null; // a new page: what lies near the old focus has no claim before it, even if it is laid out only in this frame
                _returning = null;
            }
            if (IsOn && IsTop)
            {
                Go(value);
            }
        }
    }

    public bool IsTop => Top == this;

    /// <summary>For screens that read the keys themselves: a window lies over this one and has them.</summary>
    public static bool IsAbove(Node screen) => Top is { } top && top.Depth > (screen.GetAbove<Panel>()?.Depth ?? 0);

    /// <summary>After a click on anything but an answer the keys are at <see cref="First"/> again: Return answers the question.</summary>
    internal bool IsQuestion { get; init; }

    private int Depth => Node.GetAbove<Panel>()?.Depth ?? 0;

    protected override void Created() => Node.GetOrAdd<FocusRing>();

    /// <summary>What opened in this frame has its depth only now. Its view may have given the keys to something already.</summary>
    protected override void Started()
    {
        if (IsTop && !(TouchArea.IsOpen(EventCamera.NavTarget) && EventCamera.NavTarget!.IsBelow(Node)))
        {
            Go(First);
        }
    }

    protected override void TurnedOn()
    {
        _before = EventCamera.NavTarget;
        _place = null;
        _isNew = true;
        s_open.Add(this);
        if (IsTop)
        {
            Go(First);
        }
    }

    protected override void TurnedOff()
    {
        // One that goes below another has no keys to give back, also when that one has nothing that takes them.
        bool had = IsTop && (!EventCamera.NavTarget.Live() || EventCamera.NavTarget.IsBelow(Node));
        s_open.Remove(this);
        foreach (FocusScope above in s_open)
        {
            if (above._before.Live() && above._before.IsBelow(Node))
            {
                above._before = _before; // they closed in another order than they opened
            }
        }
        if (had)
        {
            Go(TakesKeys(_before) ? _before : Top?.First);
            if (TouchArea.IsOpen(_before) && !TakesKeys(_before) && _before!.GetAbove<FocusScope>() is { } below)
            {
                below._returning = _before;
            }
        }
        if (had && TouchArea.IsOpen(_interrupted) && _interrupted!.GetAbove<FocusScope>() == Top)
        {
            EventCamera.Selected = _interrupted;
        }
        _interrupted = null;
    }

    /// <summary>A control that was switched off, taken away or scrolled out of sight hands the focus to the nearest one.</summary>
    protected override void LateFrame()
    {
        if (_isNew && IsTop && EventCamera.InputSelected && EventCamera.Selected is { } field && !field.IsBelow(Node))
        {
            _interrupted = field;
            EventCamera.Selected = null; // or the keys would go on writing behind the window
        }
        if (_isNew && IsTop && EventCamera.Scheme != Scheme.Controller && EventCamera.Hovered is { } behind && !behind.IsBelow(Node))
        {
            EventCamera.Hovered = null; // the mouse still rests where it opened the window: the first arrow key would begin there
        }
        _isNew = false;
        if (EventCamera.InputSelected || DropList.Open is not null || !IsTop || Node.IsDoomed)
        {
            return;
        }
        if (_returning is not null && (EventCamera.NavTarget != First || TakesKeys(_returning)))
        {
            if (EventCamera.NavTarget == First)
            {
                Go(_returning);
            }
            _returning = null; // also when its window has put the keys elsewhere
        }
        if (IsQuestion && WasClicked(EventCamera.NavTarget) && TakesKeys(First))
        {
            EventCamera.NavTarget = First;
        }
        Node? now = EventCamera.NavTarget;
        FocusScope? window = TouchArea.IsOpen(now) ? now!.GetAbove<FocusScope>() : null;
        bool isElsewhere = TouchArea.IsOpen(now) && window is null; // with something that is no window: its owner knows why
        if (isElsewhere || (window?.Node == Node && (EventCamera.Scheme != Scheme.Controller || ZQUIKeyNavigation.IsScrolling || IsSeen(now!, 0))))
        {
            _place = isElsewhere ? _place : now!.Position;
        }
        else if (Next(now?.GetAbove<ScrollView>()) is { } next)
        {
            if (next != now)
            {
                Go(next, scrolls: _place is null);
            }
        }
        else if (window is not null && window != this)
        {
            Go(null); // this one has nothing to press, and a key that closes it must not press what lies below
        }
    }

    /// <param name="list">The focus was in there: it stays there if it can.</param>
    private Node? Next(ScrollView? list)
    {
        if (_place is null && TouchArea.IsOpen(First))
        {
            return First;
        }
        _controls.Clear();
        Node.CollectBelow(_controls);
        ZQUIKeyNavigation? best = null;
        float least = float.MaxValue;
        foreach (ZQUIKeyNavigation control in _controls)
        {
            float away = control.Name is Frames.CloseButton or Frames.BackButton
                ? LastChoice
                : _place is { } place ? (control.Node.Position - place).LengthSquared() : 0;
            away += list is not null && !control.Node.IsBelow(list.Node) ? LastChoice : 0;
            if (away < least && control.CanFocus && IsSeen(control.Node, Nearly))
            {
                (best, least) = (control, away);
            }
        }
        return best?.Node;
    }

    private static bool WasClicked(Node? control) => EventCamera.Scheme == Scheme.Mouse && control is not null
        && EventCamera.Selected is { } pressed && pressed.IsBelow(control) && !EventCamera.IsPressed(pressed);

    private static bool TakesKeys(Node? node) => TouchArea.IsOpen(node) && node!.Get<ZQUIKeyNavigation>() is not { Enabled: false };

    /// <param name="share">How much of it must be seen, from its middle to its corners.</param>
    private static bool IsSeen(Node node, float share)
    {
        if (node.Get<Widget>() is not { Panel: { } panel } widget)
        {
            return true;
        }
        Vector3 low = widget.Corners[0], high = widget.Corners[2], middle = (low + high) / 2;
        return panel.Shows(Vector3.Lerp(middle, low, share)) && panel.Shows(Vector3.Lerp(middle, high, share));
    }

    private static void Go(Node? node, bool scrolls = true)
    {
        EventCamera.NavTarget = node;
        if (node is null || EventCamera.Scheme == Scheme.Controller)
        {
            EventCamera.Hovered = node; // its old value may have come from the program, and be what Return presses
            node?.Get<ZQUIKeyNavigation>()?.SetFocus(scrolls);
        }
    }
}
