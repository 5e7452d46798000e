namespace yxMobile;

/// <summary>Hears every press, first of all those that no window takes: they belong to the world.</summary>
public sealed class ToolkitFallThough : Behaviour
{
    /// <summary>Whether it went down or up, and which finger or button, for presses that hit no window.</summary>
    public Action<bool, int>? m_onFallThroughPress;

    /// <summary>For all presses: what was hit, whether it went down, whether it fell through.</summary>
    public Action<Node?, bool, bool>? m_onFallThroughGlobalPress;

    /// <summary>Fingers and buttons that are held on the world.</summary>
    public int PressedCount { get; private set; }

    protected override void TurnedOn()
    {
        EventCamera.FallThrough = Node;
        EventCamera.Pressed += Hear;
    }

    protected override void TurnedOff()
    {
        PressedCount = 0;
        EventCamera.Pressed -= Hear;
        if (EventCamera.FallThrough == Node)
        {
            EventCamera.FallThrough = null;
        }
    }

    private void Hear(Node? node, bool down)
    {
        bool fell = node == Node;
        if (fell)
        {
            PressedCount = Math.Max(0, PressedCount + (down ? 1 : -1));
            m_onFallThroughPress?.Invoke(down, EventCamera.TouchId);
        }
        m_onFallThroughGlobalPress?.Invoke(node, down, fell);
    }
}
