namespace Kit;

/// <summary>The controls of the kit in a <see cref="Flow"/>. Handlers are added afterwards, to the control's OnClick or OnChange.</summary>
public static class FlowControls
{
    private const int LeastButton = 152, LeastSmallButton = 88, LeastField = 120, KnobRoom = 18, GaugeHeight = 22;

    /// <summary>As wide as its text needs.</summary>
    /// <param name="height">Below 48 it is the small kind, for rows.</param>
    public static Button Button(this Flow flow, string name, string text, ButtonKind kind = ButtonKind.Plain, string icon = "", int height = Sizes.Button)
    {
        bool small = height < Sizes.TouchLeast;
        Button button = flow.Node.TextButton(name, text, kind, 0, 0, LeastButton, null, icon, height, flow.Depth);
        flow.Adopt(button.Node.Add(new ButtonItem(button.Node.GetBelow<Label>(true)!, small ? LeastSmallButton : LeastButton,
            small ? Sizes.Wide : Sizes.WindowInside)));
        return flow.IsOverWorld ? button.Loose() : button;
    }

    public static Button IconButton(this Flow flow, string name, string icon, ButtonKind kind = ButtonKind.Plain, int size = Sizes.TouchLeast)
    {
        Button button = flow.Put(flow.Node.IconButton(name, icon, kind, 0, 0, null, size, flow.Depth));
        return flow.IsOverWorld ? button.Loose() : button;
    }

    /// <summary>Escape and the pad's way back click it while its window lies on top.</summary>
    public static Button Cancels(this Button button)
    {
        button.Node.Add<ClosingKeys>();
        button.Node.Sounds(CSEManager.JoyConSE.Cancel);
        return button;
    }

    /// <summary>Makes a whole flow, or a slot, something to click and to reach by keys.</summary>
    public static Button Clickable(this Component control)
    {
        control.Node.Get<Widget>()!.Touch();
        control.Node.Steered();
        return control.Node.GetOrAdd<Button>();
    }

    /// <summary>Q, E and the shoulder buttons turn them; of two bars in a window only one may have the keys.</summary>
    public static TabBar Tabs(this Flow flow, string name, IReadOnlyList<string> names, bool keys = true)
    {
        TabBar bar = flow.Node.Tabs(name, 0, 0, names, flow.Depth);
        int width = -Sizes.TabGap;
        for (int i = 0; i < bar.Count; i++)
        {
            width += bar[i].Ground.Width + Sizes.TabGap;
        }
        bar.Node.Widget().At(0, 0, width, Sizes.Tab).Pivot = Pivot.Left;
        if (keys)
        {
            bar.Node.Add<TabKeys>();
        }
        return flow.Put(bar);
    }

    public static Toggle Switch(this Flow flow, string name, bool on = false) => flow.Put(flow.Node.Switch(name, on, 0, 0, null, flow.Depth));

    public static ItemSlot Slot(this Flow flow, string name, int size = Sizes.Slot) => flow.Put(flow.Node.Slot(name, 0, 0, size, flow.Depth));

    /// <summary>Takes the width that it can get, like the three that follow.</summary>
    public static TextInput TextField(this Flow flow, string name, string hint, int limit)
    {
        TextInput field = flow.Node.TextField(name, hint, 0, 0, LeastField, limit, flow.IsOnPaper, flow.Depth);
        return flow.Put(field, size => TextFields.Fit(field, (int)size.X)).Across();
    }

    public static ZQUIPopupList DropDown(this Flow flow, string name, IEnumerable<string> items, string value, string icon = "", int height = Sizes.Field)
    {
        ZQUIPopupList list = flow.Node.DropDown(name, items, value, 0, 0, LeastField, null, icon, height, flow.Depth);
        return flow.Put(list, size => Lists.Fit(list, (int)size.X)).Across();
    }

    /// <summary>Its knob stands out of the bar, so it has a row of its own: give a width to the slider, not to that row.</summary>
    public static Slider Slider(this Flow flow, string name, float value = 0)
    {
        Flow room = flow.Row($"{name}Room").Padded(KnobRoom, KnobRoom / 2);
        Slider slider = room.Node.Slider(name, value, 0, 0, LeastField, null, flow.Depth);
        return room.Put(slider, size => TextFields.Fit(slider, (int)size.X)).Across();
    }

    public static Gauge Gauge(this Flow flow, string name, Colour colour, int height = GaugeHeight, Colour? lost = null)
    {
        Gauge gauge = flow.Node.Gauge(name, colour, 0, 0, LeastField / 2, height, lost, flow.Depth);
        float frame = LeastField / 2 - gauge.Length;
        return flow.Put(gauge, size => gauge.Length = size.X - frame).Across();
    }
}
