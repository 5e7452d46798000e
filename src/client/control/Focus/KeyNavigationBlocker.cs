namespace yxMobile;

/// <summary>Parks the key focus on a node that does nothing, while the screen must not react.</summary>
[Spare]
public sealed class KeyNavigationBlocker : Behaviour
{
    private static KeyNavigationBlocker? _instance;

    private ZQUIKeyNavigation? m_lastKeyNavigation;

    /// <summary>Made at its first use; it outlives scene changes.</summary>
    public static KeyNavigationBlocker Instance => _instance.Live() ? _instance : _instance = Create();

    public required ZQUIKeyNavigation m_blockKeyNavigation { get; init; }

    public bool isBlocking => m_lastKeyNavigation is not null;

    public void Block()
    {
        if (EventCamera.Hovered != Node)
        {
            m_lastKeyNavigation = EventCamera.Hovered?.Get<ZQUIKeyNavigation>();
        }
        m_blockKeyNavigation.SetFocus();
    }

    public void Resume()
    {
        if (m_lastKeyNavigation.Live())
        {
            m_lastKeyNavigation.SetFocus();
        }
        m_lastKeyNavigation = null;
    }

    private static KeyNavigationBlocker Create()
    {
        var node = new Node(nameof(KeyNavigationBlocker)) { Layer = UiRoot.Layer };
        Scene.Keep(node);
        return node.Add(new KeyNavigationBlocker { m_blockKeyNavigation = node.Add(new ZQUIKeyNavigation { constraint = ZQUIKeyNavigation.Constraint.Explicit }) });
    }
}
