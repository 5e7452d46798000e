using Kit;
using yxMobile;

namespace Scenes.Checks;

/// <summary>Follows the arrow keys through the window that lies on top.</summary>
public static class KeyReach
{
    /// <summary>Something to press, write in or set. A scroll bar is none: keys move its list.</summary>
    public static bool IsControl(Node node) =>
        !node.Name.StartsWith("Dimmer", StringComparison.Ordinal) && node.Get<TouchArea>() is not null && (node.Get<Button>() is not null
        || node.Get<Toggle>() is not null || node.Get<TextInput>() is not null || node.Get<DropList>() is not null
        || node.Get<Slider>() is not (null or ScrollBar));

    /// <summary>The usable controls that no arrow leads to, and that have no key of their own.</summary>
    public static Node[] Lost()
    {
        if (FocusScope.Top is not { } window || DropList.Open is not null)
        {
            return [];
        }
        List<TouchArea> areas = [];
        window.Node.CollectBelow(areas);
        Node[] controls = [.. areas.Select(static area => area.Node)
            .Where(n => TouchArea.IsOpen(n) && IsControl(n) && n.GetAbove<FocusScope>() == window && n.Get<DisplayKeyBehaviour>() is null)];
        Node? start = EventCamera.NavTarget is { } focus && TouchArea.IsOpen(focus) && focus.IsBelow(window.Node) ? focus : controls.FirstOrDefault();
        HashSet<Node> reached = Reach(start);
        return [.. controls.Where(control => !reached.Contains(control))];
    }

    private static HashSet<Node> Reach(Node? from)
    {
        var reached = new HashSet<Node>();
        var next = new Queue<Node?>([from]);
        while (next.TryDequeue(out Node? node))
        {
            if (node?.Get<ZQUIKeyNavigation>() is not { } at || !reached.Add(node))
            {
                continue;
            }
            next.Enqueue(at.GetUp());
            next.Enqueue(at.GetDown());
            if (at is not SliderSteering)
            {
                next.Enqueue(at.GetLeft());
                next.Enqueue(at.GetRight());
            }
        }
        return reached;
    }
}
