/*
 * Tests the game pad, the display keys and the controls that can be worked without a mouse. Input
 * enters by two ways: RawInput injects raw keys, pads and sticks, while _keys sends display key
 * events straight to their receivers. Pad changes count only after InputPoller.UpdateEvent, and
 * most controls react only in the frames that follow. The pad mode, the scheme and the time scale
 * are static and outlive a test, so what is changed must be considered for the next one. Callbacks
 * write to Said, and Heard reads what is new.
 */
using Engine;
using Kit;
using orv;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class PadTests : Ui
{
    private readonly MultiKeyInput _keys = new();

    public PadTests()
    {
        InputPoller.UpdateEvent(); // the pad of an earlier test is gone
        Frames(10);
    }

    /// <summary>
    /// In the Japan mode yes is the circle, in the Global mode the cross, and back is the other
    /// one. PAD_A ignores the mode: it stays the circle in both PlayStation rows.
    /// </summary>
    [Theory]
    [InlineData(GamePadKind.PlayStation4, GamePadButtonMode.Japan, "ps4_icon_circle", "ps4_icon_circle", "○ for yes, × back, ○")]
    [InlineData(GamePadKind.PlayStation4, GamePadButtonMode.Global, "ps4_icon_cross", "ps4_icon_circle", "× for yes, ○ back, ○")]
    [InlineData(GamePadKind.Xbox, GamePadButtonMode.Global, "xbox_icon_A", "xbox_icon_B", "A for yes, B back, B")]
    public void Buttons_have_the_signs_of_the_pad_in_use(GamePadKind kind, GamePadButtonMode mode, string select, string padA, string text)
    {
        const string Text = "<BTN_SELECT> for yes, <BTN_CLEAR> back, <BTN_A>";
        Sprite sprite = Root.Add("badge").Sprite("", 1);
        GPadBtnBadge badge = sprite.Node.Add(new GPadBtnBadge { m_iconKeyCode = DisplayKeyCode.KEY_SELECT });
        Frames();
        // Without a pad the marks stay in the text as they are, the icon name is empty and the
        // badge hides its sprite.
        Assert.Equal((Text, "", false), (GPadBtnBadge.ReplaceString(Text), GPadBtnBadge.GetPadIconName(DisplayKeyCode.PAD_A), sprite.Enabled));
        RawInput.InjectPad(kind);
        InputPoller.gamePadButtonMode = mode;
        InputPoller.UpdateEvent();
        Frames();
        Assert.Equal((select, true), (sprite.SpriteName, sprite.Enabled));
        badge.iconKeyCode = DisplayKeyCode.PAD_A;
        // Setting the key code changes the sprite at once, with no frame in between.
        Assert.Equal(padA, sprite.SpriteName);
        badge.iconKeyCode = DisplayKeyCode.KEY_JUMP;
        Assert.False(sprite.Enabled);
        Assert.Equal(text, GPadBtnBadge.ReplaceString(Text));
        // The mode is static, so it is set back for the tests that come later.
        InputPoller.gamePadButtonMode = GamePadButtonMode.Japan;
    }

    [Fact]
    public void Hints_follow_the_device_in_use()
    {
        Assert.Equal(("keyboard_Enter", "keyboard_Esc", "keyboard_Tab"), Signs());
        GamePad pad = RawInput.InjectPad(GamePadKind.Xbox);
        InputPoller.UpdateEvent();
        Assert.Equal(("xbox_icon_A", "xbox_icon_B", "xbox_icon_LT"), Signs());
        // A press on the keyboard alone brings its signs back although the pad is still there; a
        // pad button then changes them again.
        Press(KeyCode.A);
        Assert.Equal("keyboard_Enter", Signs().Item1);
        RawInput.InjectPadButton(pad, GamePadButton.South, true);
        Frames();
        Assert.Equal("xbox_icon_A", Signs().Item1);

        static (string, string, string) Signs() =>
            (KeyGlyphs.Of(DisplayKeyCode.KEY_SELECT), KeyGlyphs.Of(DisplayKeyCode.KEY_CLEAR), KeyGlyphs.Of(DisplayKeyCode.KEY_TAB));
    }

    [Fact]
    public void A_key_clicks_once_and_only_while_nothing_else_wants_it()
    {
        Button button = Box("button", 0, 0, 100, 40).Click(() => Said.Add("click")).Node.Get<Button>()!;
        var view = Root.Add("view").Add<View>();
        button.Node.Add(new DisplayKeyToOnClick
        {
            m_displayKeyCode = DisplayKeyCode.KEY_SELECT,
            m_onClick = button.Node,
            m_focusCheck = view,
            m_shiftKeyCode = DisplayKeyCode.KEY_SHIFT,
            m_excludeByShiftKey = true,
        });
        TextInput field = Root.TextField("field", "", 0, 100, 100, 9);
        Frames(2);
        Assert.Equal("click", Hit());
        view.HasFocus = false;
        Assert.Equal("", Hit());
        view.HasFocus = true;
        button.IsEnabled = false;
        Assert.Equal("", Hit());
        button.IsEnabled = true;
        // With m_excludeByShiftKey set, the held shift key blocks the click instead of being
        // needed for it.
        _keys.keyEvent(DisplayEventType.Pressed, DisplayKeyCode.KEY_SHIFT, 0);
        Assert.Equal("", Hit());
        _keys.keyEvent(DisplayEventType.Released, DisplayKeyCode.KEY_SHIFT, 0);
        field.IsSelected = true;
        Assert.Equal("", Hit());
        field.IsSelected = false;
        // Leaving the field does not free the key at once: this hit is still swallowed, and only
        // after 6 more frames does one click again.
        Assert.Equal("", Hit());
        Frames(6);
        Assert.Equal("click", Hit());
    }

    [Fact]
    public void A_control_gives_the_focus_up_after_its_click_or_when_its_navigation_is_switched_off()
    {
        Node node = Box("button", 0, 0, 100, 40).Click(static () => { }).Node;
        ZQUIKeyNavigation way = node.Add<ZQUIKeyNavigation>();
        node.Add<ClearFocusFromKey>();
        node.Add<ZQUIClearControllerNavi>();
        way.SetFocus();
        Press(KeyCode.Return);
        Frames(3);
        Assert.Equal((null, null, null), (EventCamera.Hovered, EventCamera.Selected, EventCamera.NavTarget));
        EventCamera.Scheme = Scheme.Mouse;
        // The target is set by hand, so that only switching the navigation off can clear it.
        EventCamera.NavTarget = node;
        way.Enabled = false;
        Frames();
        Assert.Null(EventCamera.NavTarget);
    }

    [Fact]
    public void A_tap_within_one_frame_leaves_no_button_looking_held()
    {
        Button button = Root.TextButton("button", "", ButtonKind.Yes, 0, 0, 200, static () => { });
        MoveMouse(0, 0);
        Frames(10);
        RawInput.InjectKey(KeyCode.Mouse0, true);
        // Press and release both arrive before the next frame. The pointer stays on the button, so
        // after the frames its colour must be the hover colour, neither the pressed nor the normal
        // one.
        RawInput.InjectKey(KeyCode.Mouse0, false);
        Frames(10);
        Assert.True(button.HoverColour == button.Node.Get<Widget>()!.Colour);
    }

    [Fact]
    public void Fingers_find_small_controls()
    {
        Toggle toggle = Root.Switch("switch", false, 0, 0, static () => { });
        Frames();
        // Half of 36 is 18, so a click at 22 misses the picture by 4 and must still hit the
        // switch.
        Click(0, 22); // its picture is 36 high
        Assert.True(toggle.Value);
    }

    [Fact]
    public void A_held_key_runs_ever_faster()
    {
        Root.Add("key").Add(new DisplayKeyToOnPress { m_displayKeyCode = DisplayKeyCode.KEY_RIGHT, m_onClickEvent = () => Said.Add($"{Math.Round(FrameTime.Now - _from, 2)}") });
        Frames();
        _keys.keyEvent(DisplayEventType.Pressed, DisplayKeyCode.KEY_RIGHT, 0);
        // Set before the frames run, since the callback subtracts it; the first click then reads 0
        // after rounding.
        _from = FrameTime.Now;
        // Frames of a millisecond make the gaps measurable: 0.08, 0.06, then 0.04 seconds. The run
        // ends at 0.195, before a fifth click.
        Frames(195, 0.001);
        Assert.Equal("0,0.08,0.14,0.18", Heard());
        _keys.keyEvent(DisplayEventType.Released, DisplayKeyCode.KEY_RIGHT, 0);
    }

    private double _from;

    [Fact]
    public void Arrows_and_stick_set_a_slider_by_steps_and_up_and_down_leave_it()
    {
        Node window = Root.Add("root").Window("", 600, 400, () => Said.Add("closed"));
        Slider slider = window.Slider("slider", 0.5f, 0, 0, 200, static () => { });
        window.TextButton("below", "", ButtonKind.Plain, 0, -100, 200, static () => { });
        EventCamera.Scheme = Scheme.Controller;
        Frames(2);
        Assert.Same(slider.Node, EventCamera.Hovered);
        RawInput.InjectKey(KeyCode.Right, true);
        Frames(20);
        // After 20 frames only the first step of 0.1 has been made; 25 more bring three repeats,
        // up to 0.9.
        Assert.Equal(0.6f, slider.Value, 3);
        Frames(25);
        Assert.Equal(0.9f, slider.Value, 3);
        RawInput.InjectKey(KeyCode.Right, false);
        Frames(20);
        Assert.Same(slider.Node, EventCamera.Hovered);
        GamePad pad = RawInput.InjectPad(GamePadKind.Xbox);
        // The stick pushed fully to the left takes one step of 0.1 back, from 0.9 to 0.8.
        RawInput.InjectPadSticks(pad, default, new(-1, 0));
        Frames();
        InputPoller.UpdateEvent();
        Frames();
        Assert.Equal(0.8f, slider.Value, 3);
        // The stick must be centred and polled again, or it would go on moving the slider.
        RawInput.InjectPadSticks(pad, default, default);
        Frames();
        InputPoller.UpdateEvent();
        Press(KeyCode.Return);
        Assert.Equal(0.8f, slider.Value, 3); // wherever the mouse rests
        Press(KeyCode.Down);
        Assert.Equal("below", EventCamera.Hovered!.Name);
        _keys.keyEvent(DisplayEventType.Pressed, DisplayKeyCode.KEY_CLEAR, 0);
        Frames();
        Assert.Equal("closed", Heard());
        _keys.keyEvent(DisplayEventType.Released, DisplayKeyCode.KEY_CLEAR, 0);
    }

    /// <summary>
    /// Without steps an arrow moves by 0.1. With n steps the values lie 1 / (n - 1) apart: 5 give
    /// 0.25, so 0.5 becomes 0.75, and 21 give 0.05, so it becomes 0.55.
    /// </summary>
    [Theory]
    [InlineData(0, 0.6f)]
    [InlineData(5, 0.75f)]
    [InlineData(21, 0.55f)]
    public void An_arrow_reaches_every_value_of_a_slider(int steps, float next)
    {
        Slider slider = Root.Slider("slider", 0.5f, 0, 0, 200, static () => { });
        slider.Steps = steps;
        EventCamera.Scheme = Scheme.Controller;
        EventCamera.Hovered = slider.Node;
        Frames(2);
        RawInput.InjectKey(KeyCode.Right, true);
        // Two frames are too short for a repeat, so exactly one step is measured.
        Frames(2);
        RawInput.InjectKey(KeyCode.Right, false);
        Frames(2);
        Assert.Equal(next, slider.Value, 3);
    }

    /// <summary>
    /// A text without a line break gives -1, not 1, and an empty one 0. A \r\n counts as one break,
    /// so two of them make 3 lines.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("one", -1)]
    [InlineData("a\r\nb\r\nc", 3)]
    [InlineData("a\nb", 2)]
    public void Lines_are_counted_for_the_step_of_a_bar(string text, int lines) => Assert.Equal(lines, GPadSlider.CountTextLine(text));

    [Fact]
    public void A_held_button_clicks_again_also_while_the_game_stands_still()
    {
        Box("button", 0, 0, 100, 40).Click(static () => { }).Node.Add<ZQUIRepeatButton>().onClick.Add(() => Said.Add("x"));
        // With the scale at 0 game time stands still, so the repeats must run on another clock.
        FrameTime.Scale = 0;
        Frames();
        MoveMouse(0, 0);
        Button(true);
        // The first click comes with the press itself, and 55 frames of holding add two more.
        Assert.Equal("x", Heard());
        Frames(55);
        Assert.Equal("x,x,x", Heard());
        Button(false);
        Frames(20);
        Assert.Equal("", Heard());
        FrameTime.Scale = 1;
    }

    [Fact]
    public void A_button_that_was_hidden_while_it_was_held_does_not_go_on_clicking()
    {
        Node node = Box("button", 0, 0, 100, 40).Click(static () => { }).Node;
        node.Add<ZQUIRepeatButton>().onClick.Add(() => Said.Add("x"));
        MoveMouse(0, 0);
        Button(true);
        node.Active = false;
        // The release comes while the node is inactive, so the button does not hear of it. Shown
        // again, it must have dropped the hold by itself: the one x is from the first press.
        Button(false);
        node.Active = true;
        Frames(60);
        Assert.Equal("x", Heard());
    }

    /// <summary>
    /// Ten rows of 50 in a view of 200 leave 300 to scroll. Pushed to the end, rows 6 to 9 are in
    /// sight and 6 is the first. Pushed back to the start, rows 0 to 3 are in sight with middles at
    /// 75, 25, -25 and -75; below -75 there are only 25 left to the edge, so row 3 is refused and
    /// row 2 gets the focus.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "6")]
    [InlineData(1, -1, "2")] // the lowest needs a whole row of room below its middle
    public void A_list_that_is_moved_by_its_bar_hands_the_focus_to_the_first_item_in_sight(float from, int push, string focused)
    {
        ScrollView view = Root.ScrollArea<ScrollView>("list", 0, 0, 200, 200);
        for (int i = 0; i < 10; i++)
        {
            Box($"{i}", 0, 75 - 50 * i, 200, 50, 0, view.Node).Touch().Node.Steered();
        }
        Frames();
        view.SetAmount(0, from, bars: true);
        // The focus starts on the row at the end where the list stands, which the push moves out
        // of sight.
        EventCamera.Hovered = view.Node.Child(from == 0 ? "0" : "9");
        var slider = Root.Add("pad")
            .Add(new GPadSlider { m_slider = view.Vertical, m_type = GPadSlider.Type.Vertical, sliderStep = 1, m_keyNavigationsRoot = view.Node });
        slider.AddSlider(push);
        Assert.Equal(focused, EventCamera.Hovered!.Name);
    }

    private string Hit()
    {
        _keys.keyEvent(DisplayEventType.Pressed, DisplayKeyCode.KEY_SELECT, 0);
        Frames();
        // The release must follow, or the next call would not be a fresh press. The result holds
        // only what was said since Heard was last read.
        _keys.keyEvent(DisplayEventType.Released, DisplayKeyCode.KEY_SELECT, 0);
        _keys.postProceed();
        return Heard();
    }

    private sealed class View : BaseFrameBehaviour
    {
        public bool HasFocus { get; set; } = true;

        /// <summary>
        /// Answers for m_focusCheck, so that a test can take the focus from the whole view without
        /// opening another one.
        /// </summary>
        public override bool CheckFocus() => HasFocus;
    }
}
