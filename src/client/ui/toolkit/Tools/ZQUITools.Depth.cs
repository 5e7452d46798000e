namespace yxMobile;

/// <summary>Depths decide what lies over what. A node has one through its panel, its widget or a mark of its own.</summary>
public static partial class ZQUITools
{
    public static int GetDepth(Node? node) =>
        !node.Live() ? 0 : node.Get<Panel>()?.Depth ?? node.Get<Widget>()?.Depth ?? node.Get<ZQUIDepth>()?.depth ?? 0;

    /// <summary>Only of the node itself: what is inside keeps its own.</summary>
    public static void SetDepth(Node? node, int depth)
    {
        if (!node.Live())
        {
            return;
        }
        if (((Area?)node.Get<Panel>() ?? node.Get<Widget>()) is { } area)
        {
            area.Depth = depth;
        }
        else if (node.Get<ZQUIDepth>() is { } mark)
        {
            mark.depth = depth;
        }
    }

    /// <summary>The greatest of the node and all below, inactive ones too.</summary>
    public static int GetMaxDepth(Node? node)
    {
        int depth = GetDepth(node);
        if (node.Live())
        {
            foreach (Node child in node.Children)
            {
                depth = Math.Max(depth, GetMaxDepth(child));
            }
        }
        return depth;
    }

    /// <summary>On a node with a widget and a panel it changes the widget, unlike <see cref="SetDepth"/>.</summary>
    public static void AddDepth(Node? node, int depth)
    {
        if (!node.Live())
        {
            return;
        }
        if (((Area?)node.Get<Widget>() ?? node.Get<Panel>()) is { } area)
        {
            area.Depth += depth;
        }
        else if (node.Get<ZQUIDepth>() is { } mark)
        {
            mark.depth += depth;
        }
    }

    /// <summary>Everything below, but not the node itself.</summary>
    public static void AddDepthChild(Node? node, int depth)
    {
        if (!node.Live())
        {
            return;
        }
        try
        {
            foreach (Node child in node.Children)
            {
                AddDepth(child, depth);
                AddDepthChild(child, depth);
            }
        }
        catch (Exception e)
        {
            Log.Error($"AddDepthChild: {e.Message}");
        }
    }
}
