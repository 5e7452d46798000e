namespace Widgets;

/// <summary>Which node the player is at.</summary>
public sealed partial class EventCamera
{
    private static Node? s_hovered, s_selected, s_navTarget, s_fallThrough;

    /// <summary>The hover came from a mouse or finger, not from keys or the program.</summary>
    private static bool s_isPointed;

    /// <summary>Under the mouse or finger, or where the keys are. The node hears of it.</summary>
    public static Node? Hovered
    {
        get => InScene(s_hovered);
        set
        {
            s_isPointed = false;
            value = InScene(value);
            Button.ShowPointed(value, false);
            if (s_hovered != value)
            {
                Node? old = s_hovered;
                s_hovered = value;
                Told.Hover(InScene(old), false);
                if (s_hovered == value)
                {
                    Told.Hover(value, true);
                }
            }
            if (Scheme == Scheme.Controller && value is not null)
            {
                s_navTarget = value;
            }
        }
    }

    /// <summary>Pressed last: the text field that is written in, the button that was chosen. The node hears of it.</summary>
    public static Node? Selected
    {
        get => InScene(s_selected);
        set
        {
            value = InScene(value);
            if (s_selected != value)
            {
                Node? old = s_selected;
                s_selected = value;
                Told.Select(InScene(old), false);
                if (s_selected == value)
                {
                    Told.Select(value, true);
                }
            }
        }
    }

    /// <summary>Where keys and pads go on when nothing is hovered.</summary>
    public static Node? NavTarget
    {
        get => InScene(s_navTarget);
        set => s_navTarget = value;
    }

    /// <summary>Gets the presses that no touch area takes.</summary>
    public static Node? FallThrough
    {
        get => InScene(s_fallThrough);
        set => s_fallThrough = value;
    }

    /// <summary>The control that a ring marks although the mouse is in use: the first arrow key already moves on from there.</summary>
    public static Node? Marked { get; set; }

    public static Scheme Scheme { get; set; }

    /// <summary>A text field is being written in: keys belong to it.</summary>
    public static bool InputSelected => TextInput.Writing is not null;

    /// <summary>A closed window leaves nothing hovered, also when it opens again.</summary>
    private static void ForgetTheDead()
    {
        s_hovered = InScene(s_hovered);
        s_selected = InScene(s_selected);
        Marked = InScene(Marked);
        s_navTarget = s_navTarget.Live() ? s_navTarget : null;
    }

    private static void Point(Node? node)
    {
        if (s_hovered != node)
        {
            Hovered = node;
        }
        s_isPointed = true;
        Button.ShowPointed(node, true);
    }

    /// <summary>After a click, unless its handler put the focus somewhere.</summary>
    private static void PointAgain(Node? node)
    {
        if (s_isPointed)
        {
            Point(node);
        }
    }

    private static Node? InScene(Node? node) => node is { ActiveInScene: true } ? node : null;
}
