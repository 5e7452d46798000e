namespace Widgets;

/// <summary>Something to click. It shows its state by the colour and the sprite of a widget.</summary>
public class Button : Behaviour, ITouched
{
    private bool _isEnabled = true;
    private bool _over;
    private bool _down;

    /// <summary>The frame in which it was pressed last.</summary>
    private long _pressedIn = -1;

    /// <summary>It is a mouse or finger that is over it. Only then it brightens: keys and pads have the focus ring.</summary>
    private bool _isPointed;

    /// <summary>The widget that shows the state; null for the own one.</summary>
    public Node? TweenTarget { get; set; }

    /// <summary>Seconds for a change of colour.</summary>
    public float Duration { get; set; } = 0.1f;

    /// <summary>Null leaves the widget's colour alone.</summary>
    public Colour? NormalColour { get; set; }

    public Colour? HoverColour { get; set; }
    public Colour? PressedColour { get; set; }
    public Colour? DisabledColour { get; set; }

    /// <summary>Empty leaves the widget's picture alone; the other three then fall back to this one.</summary>
    public string NormalSprite { get; set; } = "";

    public string HoverSprite { get; set; } = "";
    public string PressedSprite { get; set; } = "";
    public string DisabledSprite { get; set; } = "";

    public ButtonState State { get; private set; }

    /// <summary>For those who ask once a frame: also true in the frame of a click that was over within it, as on a slow machine.</summary>
    public bool IsPressed => State == ButtonState.Pressed || (_isEnabled && _pressedIn == FrameTime.Count);

    public Callbacks OnClick { get; } = new();

    /// <summary>Runs whenever another state is shown: for looks that need more than a colour and a picture.</summary>
    public Action<ButtonState>? StateShown { get; set; }

    /// <summary>A disabled button also switches its touch area off, so that the focus passes over it.</summary>
    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled != value)
            {
                _isEnabled = value;
                if (!value)
                {
                    _over = _down = false;
                }
                if (Node?.Get<TouchArea>() is { } area)
                {
                    area.Enabled = value;
                }
                Show(instant: false);
            }
        }
    }

    /// <summary>Shows the state again after a colour or a sprite name was changed.</summary>
    public void Refresh() => Apply(instant: true);

    /// <summary>The same node may have been reached by keys first and by the mouse then.</summary>
    internal static void ShowPointed(Node? node, bool pointed)
    {
        if (node?.Get<Button>() is { } button && button._isPointed != pointed)
        {
            button._isPointed = pointed;
            if (button.State == ButtonState.Hover)
            {
                button.Apply(instant: false);
            }
        }
    }

    protected override void TurnedOn() => Refresh();

    protected override void Started()
    {
        if (!_isEnabled && Node.Get<TouchArea>() is { } area)
        {
            area.Enabled = false; // it may have been added after the button
        }
    }

    protected override void Copied()
    {
        _over = _down = false;
        State = _isEnabled ? ButtonState.Normal : ButtonState.Disabled;
    }

    protected override void TurnedOff()
    {
        _over = _down = false;
        Show(instant: true);
    }

    void ITouched.OnHover(bool over)
    {
        _over = over;
        Show(instant: false);
    }

    void ITouched.OnPress(bool down)
    {
        _down = down;
        _pressedIn = down ? FrameTime.Count : _pressedIn;
        Show(instant: false);
    }

    void ITouched.OnClick()
    {
        if (IsOn && _isEnabled)
        {
            OnClick.Run();
        }
    }

    private void Show(bool instant)
    {
        ButtonState state = !_isEnabled ? ButtonState.Disabled : !_over ? ButtonState.Normal : _down ? ButtonState.Pressed : ButtonState.Hover;
        if (State != state)
        {
            State = state;
            Apply(instant);
            StateShown?.Invoke(state);
        }
    }

    private void Apply(bool instant)
    {
        (Colour? colour, string sprite) = State switch
        {
            ButtonState.Hover when _isPointed => (HoverColour, HoverSprite),
            ButtonState.Pressed => (PressedColour, PressedSprite),
            ButtonState.Disabled => (DisabledColour, DisabledSprite),
            _ => (NormalColour, NormalSprite),
        };
        Node target = TweenTarget.Live() ? TweenTarget : Node;
        sprite = sprite.Length > 0 ? sprite : NormalSprite;
        if (sprite.Length > 0 && target.Get<Sprite>() is { } shown)
        {
            shown.SpriteName = sprite;
        }
        if ((colour ?? NormalColour) is not { } wanted || target.Get<Widget>() is not { } widget)
        {
            return;
        }
        if (instant || Duration <= 0 || !IsOn)
        {
            if (target.Get<ColourTween>() is { } running)
            {
                running.Enabled = false;
            }
            widget.Colour = wanted;
        }
        else if (widget.Colour != wanted || target.Get<ColourTween>() is { Enabled: true }) // it may have just set out for another one
        {
            ColourTween.Begin(target, Duration, wanted);
        }
    }
}
