using System.Runtime.CompilerServices;
using Engine;
using Kit;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class ReachTests : Ui
{
    /// <summary>Covers every window from the day on which it is written.</summary>
    [Fact]
    public void Keys_reach_every_control_of_every_window()
    {
        RuntimeHelpers.RunModuleConstructor(typeof(Skin).Module.ModuleHandle);
        Skin.Wear("ja");
        EventCamera.Scheme = Scheme.Controller;
        var wrong = new List<string>();
        int windows = 0;
        foreach ((string path, Template template) in Template.All)
        {
            Node root = template.Open(Root.Child("SafeArea")!);
            Frames(4, 0.1);
            List<TouchArea> areas = [];
            root.CollectBelow(areas);
            Node[] controls = [.. areas.Select(static a => a.Node).Where(static n => TouchArea.IsOpen(n) && n.Name is not ("CloseButton" or "Dimmer") && IsControl(n))];
            if (root.GetBelow<FocusScope>() is { IsTop: true } && controls.Length > 0)
            {
                windows++;
                Node? start = EventCamera.InputSelected ? EventCamera.Selected : EventCamera.Hovered;
                HashSet<Node> reached = Reach(start);
                string[] lost = [.. controls.Where(c => !reached.Contains(c)).Select(static c => c.Name)];
                if (lost.Length > 0)
                {
                    wrong.Add($"{path}, from {start?.Name ?? "nowhere"}: {string.Join(", ", lost)}");
                }
            }
            Scene.Destroy(root);
            Frames(2);
        }
        Said.Clear();
        Assert.True(windows > 5, $"only {windows} windows take keys");
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    private static bool IsControl(Node node) =>
        node.Get<Button>() is not null || node.Get<Toggle>() is not null || node.Get<TextInput>() is not null || node.Get<DropList>() is not null || node.Get<Slider>() is not (null or ScrollBar);

    private static HashSet<Node> Reach(Node? from)
    {
        var reached = new HashSet<Node>();
        var next = new Queue<Node?>([from]);
        while (next.TryDequeue(out Node? node))
        {
            if (node?.Get<ZQUIKeyNavigation>() is { } at && reached.Add(node))
            {
                next.Enqueue(at.GetUp());
                next.Enqueue(at.GetDown());
                next.Enqueue(at.GetLeft());
                next.Enqueue(at.GetRight());
            }
        }
        return reached;
    }
}
