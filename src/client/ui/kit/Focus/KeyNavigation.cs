namespace Kit;

/// <summary>The way of keys and pads through a window. All controls of the kit have it.</summary>
public static class KeyNavigation
{
    /// <summary>Lets arrow keys and pads reach a control; its neighbours are found by their place unless they are set. Steps and clicks can be heard.</summary>
    public static ZQUIKeyNavigation Steered(this Node control)
    {
        if (control.Get<GPadCursorSE>() is null)
        {
            control.Add<ControlSound>();
        }
        ZQUIKeyNavigation way = control.GetOrAdd<ZQUIKeyNavigation>();
        way.m_scrollInView = way.m_facesFirst = true;
        return way;
    }

    /// <summary>
    /// A switch, slider, field or choice that cannot be used now is pale, and hands and keys pass over it. Buttons have
    /// <see cref="Button.IsEnabled"/>.
    /// </summary>
    public static void SetUsable(this Node control, bool usable)
    {
        control.Get<TouchArea>()!.Enabled = usable;
        control.Get<Widget>()!.Alpha = usable ? 1 : Tones.Pale;
    }

    /// <summary>As <see cref="Steered"/>, for single controls: fingers find it also where its picture is small. Not for rows, which lie side by side.</summary>
    internal static void Reachable(this Node control)
    {
        control.Steered();
        control.Get<TouchArea>()!.Least = new(Sizes.TouchLeast);
    }

    /// <summary>Left and right, and the right stick, set a slider while the focus is on it.</summary>
    internal static void SteerSlider(Slider slider)
    {
        Node node = slider.Node;
        node.Add<SliderSteering>();
        node.Reachable();
        node.Sounds(CSEManager.JoyConSE.None); // it is heard when the value is set
        slider.OnReleased.Add(node, static () => ControlSounds.Play(CSEManager.JoyConSE.Change));
        slider.OnChange.Add(node, static () =>
        {
            if (EventCamera.Scheme == Scheme.Controller)
            {
                ControlSounds.Play(CSEManager.JoyConSE.Change);
            }
        });
        node.Add(new GPadSlider { m_slider = slider, m_enableArrowKey = true, m_negative = true, m_focusCheck = node.Add<ZQUIKeyNaviCheckFocus>() });
    }

    /// <summary>The right stick scrolls a list of the top window: the one that has the focus, or any when none has it.</summary>
    internal static void SteerList(Node area, ScrollView view) =>
        area.Add(new GPadScroll { m_scrollView = view, m_enableArrowKey = false, m_focusCheck = area.Add<ListFocus>() });
}
