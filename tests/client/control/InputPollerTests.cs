using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class InputPollerTests : IDisposable
{
    public InputPollerTests() => Dispose();

    public void Dispose()
    {
        Device.Platform = Platform.Linux;
        InputPoller.gamePadButtonMode = GamePadButtonMode.Japan;
        RawInput.Reset();
        Poll();
        Poll();
        InputPoller.Reset();
    }

    [Theory]
    [InlineData("Return", "+KEY_KB_ANY +KEY_RETURN +KEY_SELECT +KEY_VIDEO_AD_JUMP")]
    [InlineData("LeftControl Return", "+KEY_KB_ANY +KEY_RETURN +KEY_CONTROL")]
    [InlineData("LeftShift Digit1", "+KEY_KB_ANY +KEY_A1 +KEY_SHIFT +KEY_SP_COMMAND_1")]
    [InlineData("Digit1", "+KEY_KB_ANY +KEY_A1 +KEY_SKILL_SHORTCUT_1")]
    [InlineData("Keypad5", "+KEY_KB_ANY +KEY_5")]
    [InlineData("K", "+KEY_KB_ANY +KEY_K +KEY_MESSAGE_LOG_MENU_OPEN +KEY_VIDEO_PLAY")]
    public void Keys_and_chords_become_logical_keys(string held, string expected)
    {
        KeyCode[] keys = [.. held.Split(' ').Select(Enum.Parse<KeyCode>)];
        Array.ForEach(keys, static k => RawInput.InjectKey(k, true));
        Assert.Equal(expected, Poll());
        Array.ForEach(keys, static k => RawInput.InjectKey(k, false));
        Assert.Equal(expected.Replace('+', '-').Split(' ').Order(), Poll().Split(' ').Order());
    }

    [Fact]
    public void One_of_two_shift_keys_lets_go_of_both()
    {
        RawInput.InjectKey(KeyCode.LeftShift, true);
        RawInput.InjectKey(KeyCode.RightShift, true);
        Poll();
        RawInput.InjectKey(KeyCode.LeftShift, false);
        Assert.Equal("-KEY_SHIFT", Poll());
        Assert.Equal("", Poll());
    }

    [Theory]
    [InlineData(GamePadKind.PlayStation4, GamePadButtonMode.Japan, "South", "+KEY_CLEAR +PAD_SOUTH +PAD_ANY +PAD_B")]
    [InlineData(GamePadKind.PlayStation4, GamePadButtonMode.Global, "South", "+KEY_SELECT +PAD_SOUTH +PAD_ANY +PAD_B")]
    [InlineData(GamePadKind.Xbox, GamePadButtonMode.Japan, "South", "+KEY_SELECT +PAD_SOUTH +PAD_ANY +PAD_B")]
    [InlineData(GamePadKind.Xbox, GamePadButtonMode.Global, "North", "+PAD_NORTH +PAD_ANY +PAD_X +KEY_JUMP +KEY_VIDEO_PLAY")]
    [InlineData(GamePadKind.Xbox, GamePadButtonMode.Japan, "LeftShoulder RightShoulder North",
        "+PAD_NORTH +PAD_L1 +PAD_R1 +PAD_ANY +PAD_X +KEY_PARTY_MEMBER1_BUFF_INFO +KEY_VIDEO_PLAY +KEY_VIDEO_AD_JUMP")]
    public void Buttons_follow_the_kind_of_pad(GamePadKind kind, GamePadButtonMode mode, string held, string expected)
    {
        InputPoller.gamePadButtonMode = mode;
        GamePad pad = RawInput.InjectPad(kind);
        GamePadButton[] buttons = [.. held.Split(' ').Select(Enum.Parse<GamePadButton>)];
        Array.ForEach(buttons, b => RawInput.InjectPadButton(pad, b, true));
        Assert.Equal(expected, Poll());
        Assert.Equal("-PAD_ANY", Poll());
    }

    [Theory]
    [InlineData(true, "+KEY_LEFT +KEY_SKILL_SHORTCUT_CHG +KEY_V +PAD_ANY -KEY_SHIFT -PAD_L1")]
    [InlineData(false, "+KEY_CHANGE_VIEW_MODE +KEY_LEFT +KEY_MESSAGE_LOG_MODE_CHANGE_BACKWARD +KEY_V +PAD_ANY -KEY_SHIFT -PAD_L1")]
    public void When_one_key_goes_up_in_the_frame_in_which_another_comes_down_their_order_says_whether_they_are_a_chord(bool upFirst, string expected)
    {
        GamePad pad = RawInput.InjectPad(GamePadKind.Xbox);
        RawInput.InjectPadButton(pad, GamePadButton.LeftShoulder, true);
        RawInput.InjectKey(KeyCode.LeftShift, true);
        Poll();
        foreach (bool isUp in (bool[])[upFirst, !upFirst])
        {
            RawInput.InjectPadButton(pad, isUp ? GamePadButton.LeftShoulder : GamePadButton.Left, !isUp);
        }
        foreach (bool isUp in (bool[])[upFirst, !upFirst])
        {
            RawInput.InjectKey(isUp ? KeyCode.LeftShift : KeyCode.V, !isUp);
        }
        Assert.Equal(expected, string.Join(' ', Poll().Split(' ').Order(StringComparer.Ordinal)));
    }

    [Fact]
    public void Every_quick_tap_on_a_pad_counts_and_a_button_that_bounces_is_held()
    {
        GamePad pad = RawInput.InjectPad(GamePadKind.Xbox);
        for (int tap = 0; tap < 2; tap++)
        {
            RawInput.InjectPadButton(pad, GamePadButton.North, true);
            RawInput.InjectPadButton(pad, GamePadButton.North, false);
            string[] told = Poll().Split(' ');
            Assert.True(Array.IndexOf(told, "-KEY_JUMP") > Array.IndexOf(told, "+KEY_JUMP") && told.Contains("+KEY_JUMP"));
        }
        RawInput.InjectPadButton(pad, GamePadButton.North, true);
        Poll();
        RawInput.InjectPadButton(pad, GamePadButton.North, false);
        RawInput.InjectPadButton(pad, GamePadButton.North, true);
        Assert.DoesNotContain('-', Poll().Replace("-PAD_ANY", ""));
    }

    [Fact]
    public void A_held_stick_is_a_key_and_ticks()
    {
        GamePad pad = RawInput.InjectPad(GamePadKind.Xbox);
        Poll();
        RawInput.InjectPadSticks(pad, new(0, 1), default);
        Assert.Equal(("+PAD_LSTICK_UP", 1f), (Poll(), InputPoller.getAnalogLY()));
        InputPoller.AnalogInfo held = new() { m_analogLY = 1 };
        InputPoller.AnalogIntervalInfo repeated = new();
        repeated.Update(new()); // at rest
        repeated.Update(held);
        List<int> ticks = [];
        for (int frame = 1; frame <= 9; frame++)
        {
            Poll(0.09);
            repeated.Update(held);
            if (repeated.info.m_analogLY != 0)
            {
                ticks.Add(frame);
            }
        }
        Assert.Equal([6, 7, 8, 9], ticks);
        RawInput.Reset(); // the pad's battery is empty
        Assert.Equal("-PAD_LSTICK_UP", Poll());
    }

    [Fact]
    public void The_first_two_fingers_count_and_one_that_was_not_seen_to_come_is_taken_on_silently()
    {
        Device.Platform = Platform.Android;
        InputPoller.DisableTouchOnce();
        RawInput.InjectTouch(7, 100, 50, TouchPhase.Began);
        Assert.Equal(("", 0), (Poll(), InputPoller.CountPoint));
        RawInput.InjectTouch(8, 300, 50, TouchPhase.Began);
        RawInput.InjectTouch(9, 500, 50, TouchPhase.Began);
        Assert.Equal(("+KEY_TOUCH_2", 2, true), (Poll(), InputPoller.CountPoint, InputPoller.Points[0].isBegan));
        RawInput.InjectTouch(7, 110, 50, TouchPhase.Moved);
        Assert.Equal(("~KEY_TOUCH_1", 10f), (Poll(), (InputPoller.Points[0].position - InputPoller.Points[0].startPosition).X));
        RawInput.InjectTouch(7, 110, 50, TouchPhase.Ended);
        Assert.Equal("-KEY_TOUCH_1", Poll());
        foreach (int finger in (int[])[8, 9])
        {
            RawInput.InjectTouch(finger, 0, 0, TouchPhase.Ended);
        }
        Poll();
    }

    [Theory]
    [InlineData(Platform.Android, "")]
    [InlineData(Platform.IPhone, "+KEY_KB_ANY +KEY_K +KEY_MESSAGE_LOG_MENU_OPEN +KEY_VIDEO_PLAY")]
    [InlineData(Platform.Switch, "+KEY_KB_ANY +KEY_K +KEY_MESSAGE_LOG_MENU_OPEN +KEY_VIDEO_PLAY")]
    public void Only_Android_phones_ignore_keys_and_no_phone_or_console_has_a_mouse(Platform platform, string expected)
    {
        Device.Platform = platform;
        RawInput.InjectKey(KeyCode.K, true);
        RawInput.InjectKey(KeyCode.Mouse1, true);
        Assert.Equal(expected, Poll());
    }

    [Fact]
    public void The_mouse_is_a_finger_and_its_wheel_and_right_button_are_two()
    {
        RawInput.InjectMouse(200, 100);
        RawInput.InjectKey(KeyCode.Mouse0, true);
        Assert.Equal(("+KEY_TOUCH_1", 1, TouchPhase.Began), (Poll(), InputPoller.CountPoint, InputPoller.Points[0].phase));
        RawInput.InjectMouse(230, 100);
        RawInput.InjectKey(KeyCode.Mouse1, true); // the point is taken
        Assert.Equal(("~KEY_TOUCH_1", 30f), (Poll(), InputPoller.Points[0].deltaPosition.X));
        RawInput.InjectKey(KeyCode.Mouse0, false);
        RawInput.InjectKey(KeyCode.Mouse1, false);
        Assert.StartsWith("-KEY_TOUCH_1", Poll());
        Poll();
        RawInput.InjectWheel(1);
        Assert.Equal(("", 2, -10f, 10f),
            (Poll(), InputPoller.CountPoint, InputPoller.Points[0].deltaPositionNative.X, InputPoller.Points[1].deltaPositionNative.X));
        RawInput.InjectKey(KeyCode.Mouse1, true);
        Poll();
        Assert.Equal(2, InputPoller.CountPoint);
        RawInput.InjectWheel(1);
        Poll();
        RawInput.InjectMouse(250, 100);
        Poll(); // the drag goes on after the wheel
        Assert.Equal((KeyCode.Mouse1, 20f), (InputPoller.Points[0].keyCode, InputPoller.Points[0].deltaPositionNative.X));
        RawInput.InjectKey(KeyCode.Mouse1, false);
        Poll();
    }

    /// <returns>What was pressed (+), released (-) and moved (~), in order.</returns>
    private static string Poll(double seconds = 0.033)
    {
        FrameLoop.Run(seconds);
        InputPoller.UpdateEvent();
        string all = string.Join(' ', InputPoller.EventQueue.Select(static e => "+-~"[(int)e.type] + e.keyCode.ToString()));
        InputPoller.ClearKeyEvent();
        return all;
    }
}
