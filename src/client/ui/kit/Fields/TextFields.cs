/*
 * Builds text fields and sliders from sprites and labels around the middle of one node. TextField
 * and Slider derive the places of their parts from the width, and the Fit methods repeat those
 * sums for another width, so a margin must change in both. Lined works on a field that is already
 * built.
 */
namespace Kit;

/// <summary>What takes a text or an amount.</summary>
public static class TextFields
{
    private const int Inside = 19;

    public static TextInput TextField(this Node parent, string name, string hint, float x, float y, int width, int limit, bool onPaper = false, int depth = 2)
    {
        Node node = parent.Add(name);
        node.Sprite(onPaper ? "well_paper" : "well", depth).At(x, y, width, Sizes.Field).Touch();
        // The text begins Inside units from the left edge, measured from the middle: at width 300
        // it starts at 19 - 150 = -131 and, 262 wide, ends at 131.
        Label label = node.Text("Label", "", TextStyle.Strong, onPaper ? Tones.OnPaper.Main : Tones.OnInk.Main, Inside - width / 2, 0, Pivot.Left, depth + 1);
        label.UseCodes = false;
        label.Overflow = Overflow.Clamp;
        label.MaxLines = 1;
        label.SetSize(width - 2 * Inside, TextStyle.Strong.Line);
        Label empty = node.Text("Hint", hint, TextStyle.Strong, onPaper ? Tones.OnPaper.Disabled : Tones.OnInk.Disabled, Inside - width / 2,
            0, Pivot.Left, depth + 1);
        node.Steered().m_enableTabKey = true;
        return node.Add(new ZQUIInput { Label = label, PlaceHolder = empty, CharacterLimit = limit, CaretColour = Tones.Focus });
    }

    /// <summary>Makes it a field of several lines, which begin at its top.</summary>
    public static TextInput Lined(this TextInput field, int lines)
    {
        int height = lines * TextStyle.Strong.Line;
        foreach (Label label in (ReadOnlySpan<Label>)[field.Label!, field.PlaceHolder!])
        {
            label.Pivot = Pivot.TopLeft;
            // Half the block's height above the middle, so that the lines are centred as a whole:
            // three lines of 24 make 72 and begin at 36. The hint moves too, or it would not stand
            // where the writing starts.
            label.Node.LocalPosition = label.Node.LocalPosition with { Y = height / 2f };
        }
        field.Label!.MaxLines = lines;
        field.Label.Height = height;
        return field.High(height + Inside);
    }

    public static Slider Slider(this Node parent, string name, float value, float x, float y, int width, Action? change = null, int depth = 2)
    {
        Node node = parent.Add(name);
        Sprite back = node.Sprite("gauge_thin_back", depth).At(x, y, width, 16).Touch();
        // Two units of the back stay visible at each end: at width 200 the fill runs from -98 to
        // 98.
        Sprite fill = node.Add("Fill", 2 - width / 2).Sprite("gauge_thin_fill", depth + 1);
        fill.Pivot = Pivot.Left;
        fill.Colour = Tones.Yes;
        fill.SetSize(width - 4, 12);
        Sprite knob = node.Add("Knob").Sprite("knob", depth + 2);
        knob.SetSize(36, 36);
        knob.Touch(); // taken beside its middle, it stays where it is
        Slider slider = node.Add(new Slider { Background = back, Foreground = fill, Thumb = knob.Node, Value = value });
        if (change is not null)
        {
            slider.OnChange.Add(node, change);
        }
        KeyNavigation.SteerSlider(slider);
        return slider;
    }

    /// <summary>The parts of a field follow another width.</summary>
    internal static void Fit(TextInput field, int width)
    {
        foreach (Node text in (ReadOnlySpan<Node>)[field.Label!.Node, field.PlaceHolder!.Node])
        {
            text.LocalPosition = text.LocalPosition with { X = Inside - width / 2 };
        }
        field.Label.Width = width - 2 * Inside;
    }

    /// <summary>
    /// The full fill as left, bottom, width and height; -6 centres the 12 units of height on the
    /// bar.
    /// </summary>
    internal static void Fit(Slider slider, int width) => slider.SetFull(new(2 - width / 2, -6, width - 4, 12));
}
