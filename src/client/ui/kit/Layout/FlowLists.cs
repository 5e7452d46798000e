namespace Kit;

/// <summary>What scrolls in a <see cref="Flow"/>. Each takes all the room that it can get, and has its bar at the right inside that room.</summary>
public static class FlowLists
{
    private const int LeastSize = 96;

    /// <summary>The depth of its panel above the window's. Equal panels follow the tree, so a later dialog of the window's depth covers both.</summary>
    private const int WithWindow = 0;

    /// <summary>A list of any length: only the rows that can be seen exist.</summary>
    /// <param name="build">Builds one row, and returns what fills that row for an item.</param>
    public static ItemList<T> List<T>(this Flow flow, string name, Func<Flow, Action<T>> build, int rowHeight = Sizes.Row) =>
        Make(flow, name, build, new(0, rowHeight));

    /// <summary>The same with as many tiles side by side as there is room for: slots, cards.</summary>
    public static ItemList<T> Tiles<T>(this Flow flow, string name, Func<Flow, Action<T>> build, int width = Sizes.Slot, int height = Sizes.Slot) =>
        Make(flow, name, build, new(width, height));

    /// <summary>A column that scrolls when it is higher than its room: for a long text, or a few dozen lines that all exist.</summary>
    public static ScrollColumn ScrollColumn(this Flow flow, string name, int gap = Sizes.Base)
    {
        Node room = Room(flow, name);
        ScrollView view = room.ScrollArea<ScrollView>("Area", 0, 0, LeastSize, LeastSize, flow.IsOnPaper, WithWindow);
        view.Node.Parent!.Add(new ReadingKeys { View = view });
        Flow content = Flow.ColumnOn(view.Node, "Content", gap);
        (content.Host, content.Widget.Pivot) = (flow, Pivot.Top);
        ScrollColumn column = room.Add(new ScrollColumn { View = view, Content = content });
        return Fill(flow, column, column.Resize);
    }

    private static ItemList<T> Make<T>(Flow flow, string name, Func<Flow, Action<T>> build, Vector2 cell)
    {
        Node room = Room(flow, name);
        ZQUIVrWrapContent rows = room.List<ZQUIVrWrapContent>("Area", 0, 0, LeastSize, LeastSize, flow.IsOnPaper, WithWindow);
        Flow empty = Flow.ColumnOn(room, "Empty").Holding(Pivot.Centre);
        empty.Host = flow;
        ItemList<T> list = room.Add(new ItemList<T>(flow, rows, empty, build, cell));
        return Fill(flow, list, list.Resize);
    }

    private static Node Room(Flow flow, string name) => flow.Node.Add(name).Widget().At(0, 0, LeastSize, LeastSize).Node;

    private static T Fill<T>(Flow flow, T control, Action<Vector2> resized) where T : Component
    {
        flow.Put(control, resized).Node.Get<FlowItem>()!.Grows = Vector2.One;
        return control;
    }
}
