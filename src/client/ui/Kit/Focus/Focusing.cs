namespace Kit;

/// <summary>
/// On the root of each window that keys can use: says where they begin, keeps them from getting lost while the window lies on top,
/// and gives the focus back when it goes.
/// </summary>
public sealed class Focusing : Behaviour
{
    private static readonly List<Focusing> s_open = [];

    private readonly List<Button> _buttons = [];
    private Node? _before;

    /// <summary>The window that takes input now: the highest, and of equals the one that came last.</summary>
    public static Focusing? Top
    {
        get
        {
            Focusing? top = null;
            foreach (Focusing window in s_open)
            {
                top = top is null || window.Depth >= top.Depth ? window : top;
            }
            return top;
        }
    }

    /// <summary>Null for a window that only keeps others from being used.</summary>
    public Node? First
    {
        get;
        set
        {
            field = value;
            if (IsOn && IsTop)
            {
                Go(value);
            }
        }
    }

    public bool IsTop => Top == this;

    private int Depth => Node.GetAbove<Panel>()?.Depth ?? 0;

    /// <summary>What opened in this frame has its depth only now.</summary>
    protected override void Started()
    {
        if (IsTop)
        {
            Go(First);
        }
    }

    protected override void TurnedOn()
    {
        _before = EventCamera.NavTarget;
        s_open.Add(this);
        if (IsTop)
        {
            Go(First);
        }
    }

    protected override void TurnedOff()
    {
        bool had = !EventCamera.NavTarget.Live() || EventCamera.NavTarget.IsBelow(Node);
        s_open.Remove(this);
        foreach (Focusing above in s_open)
        {
            if (above._before.Live() && above._before.IsBelow(Node))
            {
                above._before = _before; // they closed in another order than they opened
            }
        }
        if (had)
        {
            Go(TouchArea.IsOpen(_before) ? _before : Top?.First);
        }
    }

    /// <summary>A button that was switched off or taken away hands the focus on.</summary>
    protected override void LateFrame()
    {
        if (EventCamera.InputSelected || DropList.Open is not null || TouchArea.IsOpen(EventCamera.NavTarget) || !IsTop)
        {
            return;
        }
        Node? next = TouchArea.IsOpen(First) ? First : null;
        if (next is null)
        {
            _buttons.Clear();
            Node.CollectBelow(_buttons);
            next = _buttons.Find(static b => TouchArea.IsOpen(b.Node))?.Node;
        }
        if (next is not null)
        {
            Go(next);
        }
    }

    private static void Go(Node? node)
    {
        EventCamera.NavTarget = node;
        if (EventCamera.Scheme == Scheme.Controller)
        {
            EventCamera.Hovered = node;
        }
    }
}
