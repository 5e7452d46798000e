namespace Kit;

/// <summary>Keeps an inner panel above the panel that it stands in, whose depth is known only when the window opens.</summary>
public sealed class DepthStep : Behaviour
{
    private Panel? _own, _above;

    public required int By { get; init; }

    /// <summary>A node with a panel of its own, that much above the panel around it.</summary>
    public static Node Layer(Node parent, string name, int by, float x = 0, float y = 0)
    {
        Node layer = parent.Add(name, x, y).Panel(parent.GetAbove<Panel>()?.Depth + by ?? by).Node;
        layer.Add(new DepthStep { By = by });
        return layer;
    }

    protected override void Created() => (_own, _above) = (Node.Get<Panel>(), Node.Parent?.GetAbove<Panel>());

    protected override void LateFrame()
    {
        if (_own.Live() && _above.Live())
        {
            _own.Depth = _above.Depth + By;
        }
    }
}
