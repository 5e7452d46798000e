using System.Collections;

namespace yxMobile;

/// <summary>
/// Makes its node reachable by arrow keys, game pad and tab key. The node that has the focus is <see cref="EventCamera.Hovered"/>;
/// it tells its components and its neighbour's of every move by "OnNavigateMoveKey" and "OnFocusNavigate".
/// </summary>
public partial class ZQUIKeyNavigation : Behaviour
{
    /// <summary>In the order in which they were turned on.</summary>
    private static readonly List<ZQUIKeyNavigation> s_on = [];

    /// <summary>Only nodes below it are found by their place. Without one, a window keeps its controls to itself.</summary>
    public Node? m_constraintRoot;

    /// <summary>What gets the focus from here is scrolled into view.</summary>
    public bool m_scrollInView;

    /// <summary>What stands straight before an edge comes before what is nearer from middle to middle: right for controls of very different sizes.</summary>
    public bool m_facesFirst;

    /// <summary>The tab key leads away from here.</summary>
    public bool m_enableTabKey;

    /// <summary>The focus came by keys, pad or the program, or went.</summary>
    public FocusNavigateEvent? onFocusNavigate;

    private bool mStarted;

    public delegate void FocusNavigateEvent(bool isFocus);

    public Node? constraintRoot
    {
        get => m_constraintRoot;
        set => m_constraintRoot = value;
    }

    /// <summary>Which neighbours are found by their place. Those that are set below work under each.</summary>
    public Constraint constraint { get; set; }

    public Node? onUp { get; set; }
    public Node? onDown { get; set; }
    public Node? onLeft { get; set; }
    public Node? onRight { get; set; }

    /// <summary>Gets the focus after a click.</summary>
    public Node? onClick { get; set; }

    public Node? onTab { get; set; }

    /// <summary>Has the focus as soon as it appears.</summary>
    public bool startsSelected { get; set; }

    public bool CanFocus => IsOn && IsActive(Node);

    /// <summary>Can be pressed: it is there and has a touch area that is on.</summary>
    public static bool IsActive(Node? go) => TouchArea.IsOpen(go);

    public static void SetFocus(Node? go) => go?.Get<ZQUIKeyNavigation>()?.SetFocus();

    public static void SetFocus(Component? component) => SetFocus(component?.Node);

    /// <summary>The first one below the root that can be pressed.</summary>
    public static void SetFocusFindChild(Node? root) => FirstBelow(root)?.SetFocus();

    /// <param name="delay">Seconds. The choice is made now.</param>
    [Spare]
    public static void SetFocusFindChild(Node? root, float delay)
    {
        if (FirstBelow(root) is { } found)
        {
            found.Run(Later(delay, found.SetFocus));
        }
    }

    protected override void TurnedOn()
    {
        s_on.Add(this);
        if (mStarted)
        {
            Run(Later(0.001f, Start));
        }
    }

    protected override void TurnedOff() => s_on.Remove(this);

    protected override void Started()
    {
        mStarted = true;
        if (!m_constraintRoot.Live())
        {
            m_constraintRoot = Node.GetAbove<FocusRing>()?.Node;
        }
        Start();
    }

    protected void OnClick()
    {
        if (IsActive(onClick))
        {
            EventCamera.Hovered = onClick;
        }
    }

    private void Start()
    {
        if (startsSelected && CanFocus)
        {
            EventCamera.Selected = Node;
            EventCamera.Hovered = Node;
        }
    }

    private static ZQUIKeyNavigation? FirstBelow(Node? root)
    {
        List<ZQUIKeyNavigation> all = [];
        root?.CollectBelow(all);
        return all.Find(static n => IsActive(n.Node));
    }

    private static IEnumerator Later(float seconds, Action act)
    {
        yield return Wait.Seconds(seconds);
        act();
    }

    public enum Constraint
    {
        None, Vertical, Horizontal, Explicit
    }
}
