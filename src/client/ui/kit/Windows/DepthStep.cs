namespace Kit;

/// <summary>Keeps an inner panel above the panel that it stands in, whose depth is known only when the window opens.</summary>
public sealed class DepthStep : Behaviour
{
    private Panel? _own, _above;

    public required int By { get; init; }

    protected override void Created() => (_own, _above) = (Node.Get<Panel>(), Node.Parent?.GetAbove<Panel>());

    protected override void LateFrame()
    {
        if (_own.Live() && _above.Live())
        {
            _own.Depth = _above.Depth + By;
        }
    }
}
