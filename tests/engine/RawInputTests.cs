/*
 * Feeds keys, touches, pads and texts into RawInput through its Inject methods and checks what a
 * game would read. Injected input waits until Frame runs the loop once, and what lasts for one
 * frame, such as KeyDown, is gone after the next. RawInput is static, so it is reset before and
 * after each test.
 */
using Engine;
using Xunit;

namespace EngineTests;

public sealed class RawInputTests : IDisposable
{
    public RawInputTests() => RawInput.Reset();

    public void Dispose()
    {
        RawInput.Reset();
        // One test turns the device into a phone, and the platform is static as well.
        Device.Platform = Platform.Linux;
    }

    [Fact]
    public void A_key_goes_down_and_up_once_and_a_quick_press_shows_both_in_one_frame()
    {
        RawInput.InjectKey(KeyCode.W, true);
        Frame();
        // The four values are held, gone down, gone up and any key down, in the order of State.
        Assert.Equal((true, true, false, true), State(KeyCode.W));
        Frame();
        Assert.Equal((true, false, false, false), State(KeyCode.W));
        RawInput.InjectKey(KeyCode.W, false);
        Frame();
        Assert.Equal((false, false, true, false), State(KeyCode.W));
        // Down and up fall into the same frame. Both are reported, but the key no longer counts as
        // held.
        RawInput.InjectPress(KeyCode.Return);
        Frame();
        Assert.Equal((false, true, true, true), State(KeyCode.Return));
        Frame();
        Assert.Equal((false, false, false, false), State(KeyCode.Return));
    }

    [Fact]
    public void A_quick_tap_begins_in_one_frame_and_ends_in_the_next_and_a_second_tap_follows_it()
    {
        // A touch has one phase in a frame, so the end and the second tap have to wait for their
        // turn. Taken together, the tap would be lost.
        RawInput.InjectTouch(3, 100, 50, TouchPhase.Began);
        RawInput.InjectTouch(3, 110, 50, TouchPhase.Ended);
        RawInput.InjectTouch(3, 200, 60, TouchPhase.Began);
        var seen = new List<string>();
        for (int i = 0; i < 5; i++)
        {
            Frame();
            seen.Add(string.Join(',', RawInput.Touches.ToArray().Select(static t => $"{t.Id} {t.Phase} {t.Position.X} {t.Move.X}")));
        }
        // The second tap has the same number but begins with a move of 0, not 90, because it is a
        // new touch.
        Assert.Equal("3 Began 100 0;3 Ended 110 10;3 Began 200 0;3 Stationary 200 0;3 Stationary 200 0", string.Join(';', seen));
    }

    [Fact]
    public void Touches_keep_their_order_and_the_first_to_leave_makes_room()
    {
        RawInput.InjectTouch(1, 1, 1, TouchPhase.Began);
        RawInput.InjectTouch(2, 2, 2, TouchPhase.Began);
        Frame();
        RawInput.InjectTouch(1, 1, 1, TouchPhase.Ended);
        RawInput.InjectTouch(2, 5, 2, TouchPhase.Moved);
        // Two moves in one frame become one, measured from the last frame: 9 - 2 = 7.
        RawInput.InjectTouch(2, 9, 2, TouchPhase.Moved);
        Frame();
        Assert.Equal([new(1, new(1, 1), new(0, 0), TouchPhase.Ended), new(2, new(9, 2), new(7, 0), TouchPhase.Moved)], RawInput.Touches.ToArray());
        Frame();
        // The ended touch is shown for one frame and then removed, and the second moves up into
        // its place.
        Assert.Equal(2, Assert.Single(RawInput.Touches.ToArray()).Id);
    }

    [Fact]
    public void On_a_phone_the_mouse_is_a_finger()
    {
        Device.Platform = Platform.Android;
        RawInput.InjectMouse(10, 20);
        // On a phone the press becomes a touch at the mouse's place, and the button itself stays
        // up.
        RawInput.InjectKey(KeyCode.Mouse0, true);
        Frame();
        Assert.False(RawInput.Key(KeyCode.Mouse0));
        Assert.Equal(new Vector2(10, 20), Assert.Single(RawInput.Touches.ToArray()).Position);
        RawInput.InjectMouse(15, 20);
        Frame();
        Assert.Equal(TouchPhase.Moved, RawInput.Touches[0].Phase);
    }

    [Fact]
    public void Typed_texts_and_keys_keep_their_order_and_composing_has_a_cursor()
    {
        // Presses produce text only while text is being taken in, as the end of this test shows.
        RawInput.StartText(new(0, 0, 100, 20));
        RawInput.InjectPress(KeyCode.A, KeyModifiers.Shift);
        RawInput.InjectPress(KeyCode.Backspace);
        RawInput.InjectText("漢字");
        RawInput.InjectComposing("かな", 1, 1);
        Frame();
        // Shift comes first as a key of its own, then A and the text it makes. The composed text
        // is not yet typed, so it is missing here.
        Assert.Equal("LeftShift,A,\"A\",Backspace,\"漢字\"",
            string.Join(',', RawInput.Typed.ToArray().Select(static t => t.Text.Length > 0 ? $"\"{t.Text}\"" : t.Key.ToString())));
        Assert.Equal(("かな", 1, 1), (RawInput.Composing, RawInput.ComposingCursor, RawInput.ComposingLength));
        RawInput.StopText();
        // Composing is emptied at once, without a frame.
        Assert.Equal("", RawInput.Composing);
        RawInput.InjectPress(KeyCode.A);
        Frame();
        // The key is still reported, but now without a text.
        Assert.Equal("", Assert.Single(RawInput.Typed.ToArray()).Text);
    }

    [Fact]
    public void A_pad_presses_its_buttons_joystick_keys_and_axes_and_lets_go_when_it_leaves()
    {
        GamePad pad = RawInput.InjectPad(GamePadKind.PlayStation4);
        RawInput.InjectPadButton(pad, GamePadButton.East, true);
        // The left stick is only slightly off its centre, which must read as exactly 0, while the
        // right one is pushed fully up.
        RawInput.InjectPadSticks(pad, new(0.05f, -0.08f), new(0, 1));
        Frame();
        Assert.Same(pad, RawInput.Pad);
        // One button is seen in several ways: on the pad, as a joystick key and under the name
        // "Cancel".
        Assert.True(pad.ButtonDown(GamePadButton.East) && pad.AnyDown && RawInput.KeyDown(KeyCode.JoystickButton1) && RawInput.ButtonDown("Cancel"));
        Assert.Equal((0f, 1f), (RawInput.RawAxis("Horizontal"), RawInput.RawAxis("LookY")));
        RawInput.Reset();
        Assert.Null(RawInput.Pad);
        // The object is still held here, so it must itself show that it is unplugged and has let
        // go of its button.
        Assert.False(pad.Connected || pad.Button(GamePadButton.East) || RawInput.Key(KeyCode.JoystickButton1));
    }

    [Fact]
    public void Arrow_keys_push_their_axis_smoothly()
    {
        RawInput.InjectKey(KeyCode.Left, true);
        Frame();
        Assert.Equal(-1, RawInput.RawAxis("Horizontal"));
        // The raw axis jumps to -1 at once, while the smoothed one is still on its way after a
        // thirtieth of a second.
        Assert.InRange(RawInput.Axis("Horizontal"), -0.9f, -0.1f);
        for (int i = 0; i < 10; i++)
        {
            Frame();
        }
        // After eleven frames it has arrived at exactly -1 and does not overshoot.
        Assert.Equal(-1, RawInput.Axis("Horizontal"));
    }

    private static void Frame() => FrameLoop.Run(1 / 30.0);

    private static (bool, bool, bool, bool) State(KeyCode key) =>
        (RawInput.Key(key), RawInput.KeyDown(key), RawInput.KeyUp(key), RawInput.AnyKeyDown);
}
