namespace yxMobile;

/// <summary>What the controls of the field display have in common.</summary>
public static class FieldControls
{
    private const int PadBadgeSize = 28, OverBar = 5;

    /// <summary>A press does not reach the world, and the arrow keys come here only while a <see cref="TabFocusItem"/> above is on.</summary>
    public static Button InField(this Button button)
    {
        button.Node.Get<ZQUIKeyNavigation>()!.Enabled = false;
        button.Node.GetOrAdd<ResetTouchEvent>();
        return button;
    }

    /// <summary>Its name at its left: other buttons stand above and below.</summary>
    public static Button Named(this Button button, string text)
    {
        const int X = -Sizes.TouchLeast / 2 - Sizes.Small;
        button.Node.Text("Label", text, TextStyle.Small, Tones.OnInk.Main, X, 0, pivot: Pivot.Right, depth: 7).Outlined();
        return button;
    }

    /// <summary>Takes the kit's click from a button whose sound depends on what the press has done.</summary>
    public static Button Silent(this Button button)
    {
        button.Node.Sounds(CSEManager.JoyConSE.None);
        return button;
    }

    /// <summary>Makes a region one stop of the HUD's tab focus. The main screen finds it by itself.</summary>
    /// <param name="usable">The stop is skipped while this is hidden; null for the region itself.</param>
    public static TabFocusItem FocusStop(this Flow region, int tabId, Node? usable = null)
    {
        TabFocusItem item = region.Node.Add(new TabFocusItem { tabId = tabId, CheckActiveObj = usable });
        item.m_onChangeEvent = item.OnChangeFocusRelayKeyNavigations;
        return item;
    }

    /// <summary>The pad's button for a control, on its corner. Hand it to the <see cref="MainScreenShowPadIconController"/>.</summary>
    public static GPadBtnBadge PadBadge(this Component control, DisplayKeyCode key, Pivot corner = Pivot.BottomRight)
    {
        Sprite sign = control.Pinned(corner).Icon("PadBadge", "", PadBadgeSize);
        return sign.Node.Add(new GPadBtnBadge { m_iconKeyCode = key });
    }

    /// <summary>A gauge with a row for texts over it. The gauge's <see cref="FlowItem.Owner"/> is the group of both.</summary>
    public static (Gauge Bar, Flow Texts) CaptionedGauge(this Flow flow, string name, Colour colour, int height)
    {
        Flow group = flow.Pile(name).Holding(Pivot.Left);
        Gauge bar = group.Gauge("Bar", colour, height);
        Flow texts = group.Row("Texts", Sizes.Hair).Padded(Sizes.Small, 0);
        texts.Depth += OverBar;
        return (bar, texts);
    }

    /// <summary>0 to 1; 0 where there is no maximum.</summary>
    public static float Share(long value, long max) => max > 0 ? Math.Clamp((float)value / max, 0, 1) : 0;
}
