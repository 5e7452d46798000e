namespace Kit;

/// <summary>Colours and pictures of a button in each of its states, and what stands on it: that moves down while it is held.</summary>
public sealed class ButtonSkin : Behaviour
{
    private static readonly (Colour Normal, Colour Over, Colour Held, Colour Text)[] s_kinds =
    [
        (Tones.Plain, Tones.Buttons.PlainOver, Tones.Buttons.PlainHeld, Tones.OnButton.Plain),
        (Tones.Yes, Tones.Buttons.YesOver, Tones.Buttons.YesHeld, Tones.OnButton.Bright),
        (Tones.Danger, Tones.Buttons.DangerOver, Tones.Buttons.DangerHeld, Tones.OnButton.Bright),
        (Tones.Reward, Tones.Buttons.RewardOver, Tones.Buttons.RewardHeld, Tones.OnButton.Bright),
        (Tones.PaperButton, Tones.Buttons.PaperOver, Tones.Buttons.PaperHeld, Tones.OnButton.Bright),
    ];

    /// <summary>Holds the text and the icon, centred on the button.</summary>
    public required Node Face { get; init; }

    public required string Picture { get; init; }

    public ButtonKind Kind
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Dress();
            }
        }
    }

    /// <summary>Looks switched off, but can be pressed: it then tells why it does nothing.</summary>
    public bool IsFlat
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Dress();
            }
        }
    }

    protected override void Created()
    {
        Node.Get<Button>()!.StateShown = Show;
        Dress();
    }

    /// <summary>What stands on the button is there by now.</summary>
    protected override void Started() => Show(Node.Get<Button>()!.State);

    private void Dress()
    {
        if (Node?.Get<Button>() is not { } button)
        {
            return;
        }
        (button.NormalColour, button.HoverColour, button.PressedColour, _) = s_kinds[(int)Kind];
        button.DisabledColour = Tones.Disabled;
        if (IsFlat)
        {
            button.NormalColour = button.HoverColour = button.PressedColour = Tones.Disabled;
        }
        button.NormalSprite = IsFlat ? "button_flat" : Picture;
        button.PressedSprite = IsFlat ? "button_flat" : $"{Picture}_pressed";
        button.DisabledSprite = "button_flat";
        button.Refresh();
        Show(button.State);
    }

    private void Show(ButtonState state)
    {
        state = IsFlat ? ButtonState.Disabled : state;
        int y = state switch { ButtonState.Pressed => Sizes.ButtonLip - Sizes.PressedShift, ButtonState.Disabled => 0, _ => Sizes.ButtonLip };
        Face.LocalPosition = new(0, y, 0);
        // its ground shines through
        Colour colour = state != ButtonState.Disabled ? s_kinds[(int)Kind].Text : Frames.IsOnPaper(Node) ? Tones.OnPaper.Main : Tones.OnButton.Disabled;
        foreach (Node part in Face.Children)
        {
            if (part.Get<Widget>() is { } widget)
            {
                widget.Colour = colour;
            }
        }
    }
}
