namespace yxMobile;

/// <summary>Lifts a control over the lesson's shade while its step is on, and keeps the keys there.</summary>
public sealed class StatAllocationDepth : Behaviour
{
    /// <summary>The step to which it belongs.</summary>
    public int depthId { get; init; }

    /// <summary>Above its usual depth; the shade lies between the two.</summary>
    public int depthIncrease { get; init; } = 10;

    private Panel? _own;
    private FocusScope? _keys;

    /// <summary>That of the panel around it.</summary>
    private int depthNormal;

    public void ChangeDepthEmphasis()
    {
        Raise(depthIncrease);
        _keys ??= Node.GetOrAdd<FocusScope>();
        _keys.Enabled = true;
    }

    public void ChangeDepthNormal()
    {
        _keys?.Enabled = false;
        Raise(0);
    }

    private void Raise(int by)
    {
        if (_own is null)
        {
            depthNormal = Node.Parent?.GetAbove<Panel>()?.Depth ?? 0;
            _own = Node.GetOrAdd<Panel>();
        }
        _own.Depth = depthNormal + by;
    }
}
