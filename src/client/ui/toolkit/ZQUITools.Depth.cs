namespace yxMobile;

/// <summary>Depths decide what lies over what. A node has one through its panel, its widget or a mark of its own.</summary>
public static partial class ZQUITools
{
    public static int GetDepth(Node? node) =>
        node?.Get<Panel>()?.Depth ?? node?.Get<Widget>()?.Depth ?? node?.Get<ZQUIDepth>()?.depth ?? 0;

    /// <summary>Only of the node itself: what is inside keeps its own.</summary>
    public static void SetDepth(Node node, int depth)
    {
        if (node.Get<Panel>() is { } panel)
        {
            panel.Depth = depth;
        }
        else if (node.Get<Widget>() is { } widget)
        {
            widget.Depth = depth;
        }
        else if (node.Get<ZQUIDepth>() is { } mark)
        {
            mark.depth = depth;
        }
    }
}
