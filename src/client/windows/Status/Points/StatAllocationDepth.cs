namespace yxMobile;

/// <summary>Lifts a control over the lesson's shade while its step is on.</summary>
public sealed class StatAllocationDepth : Behaviour
{
    /// <summary>The step to which it belongs.</summary>
    public int depthId { get; init; }

    /// <summary>Above its usual depth; the shade lies between the two.</summary>
    public int depthIncrease { get; init; } = 10;

    private Panel? _own;

    /// <summary>That of the panel around it.</summary>
    private int depthNormal;

    public void ChangeDepthEmphasis() => Raise(depthIncrease);

    public void ChangeDepthNormal() => Raise(0);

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
