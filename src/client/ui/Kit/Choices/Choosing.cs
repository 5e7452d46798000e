/*
 * Builds tabs, row grounds and switches from nodes, sprites and labels. Tabs hands each ground and
 * label to a TabBar, which holds the chosen number, so a click only sets that number. A switch
 * keeps its state in a Toggle and redraws when that changes.
 */
namespace Kit;

/// <summary>Tabs, rows and switches.</summary>
public static class Choosing
{
    private const int TabInside = 21;

    /// <summary>Tabs from left to right, each as wide as its word. The place is the left end.</summary>
    public static TabBar Tabs(this Node parent, string name, float x, float y, IReadOnlyList<string> names, int depth = 3)
    {
        Node node = parent.Add(name, x, y);
        TabBar bar = node.Add<TabBar>();
        float left = 0;
        for (int i = 0; i < names.Count; i++)
        {
            // A copy for each tab: the click handler runs after the loop, when i itself equals
            // names.Count.
            int number = i;
            Node tab = node.Add($"Tab{i}");
            Sprite ground = tab.Sprite("row_chosen", depth);
            Label label = tab.Text("Label", names[i], TextStyle.Strong, Tones.OnInk.Second, depth: depth + 1);
            // The space goes on both sides: a word 60.2 wide gives 61 + 42 = 103.
            int width = (int)MathF.Ceiling(label.PrintedSize.X) + 2 * TabInside;
            ground.At(left + width / 2f, 0, width, Sizes.Tab).Click(() => bar.Chosen = number);
            tab.Reachable();
            tab.Sounds(CSEManager.JoyConSE.Change);
            left += width + Sizes.TabGap;
            bar.Add(ground, label);
        }
        return bar;
    }

    /// <summary>The ground of a list's row; <see cref="Choose"/> turns it to paper.</summary>
    public static Sprite Row(this Node parent, string name, float x, float y, int width, int height = Sizes.Row, int depth = 2)
    {
        Node node = parent.Add(name);
        node.Steered();
        return node.Sprite("row", depth).At(x, y, width, height);
    }

    public static void Choose(this Sprite row, bool chosen) => row.SpriteName = chosen ? "row_chosen" : "row";

    /// <summary>On or off.</summary>
    public static Toggle Switch(this Node parent, string name, bool on, float x, float y, Action change, int depth = 3)
    {
        Node node = parent.Add(name);
        Sprite track = node.Sprite("track", depth).At(x, y, 72, 36).Touch();
        Sprite knob = node.Add("Knob").Sprite("knob", depth + 1);
        knob.SetSize(36, 36);
        Toggle toggle = node.Add(new Toggle { StartsOn = on, CanBeNone = true });
        void Show()
        {
            track.Colour = toggle.Value ? Tones.Yes : Tones.InkLight;
            // Half of track minus knob, (72 - 36) / 2 = 18, puts the knob flush with either end.
            MoveTween.Begin(knob.Node, Times.Press, new(toggle.Value ? 18 : -18, 0, 0));
        }
        // The first state is set directly, without a glide, since Show runs only on a change.
        track.Colour = on ? Tones.Yes : Tones.InkLight;
        knob.Node.LocalPosition = new(on ? 18 : -18, 0, 0);
        toggle.OnChange.Add(node, Show);
        node.Reachable();
        node.Sounds(CSEManager.JoyConSE.Change);
        toggle.OnChange.Add(node, change);
        return toggle;
    }
}
