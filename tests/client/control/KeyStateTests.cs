using orv;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class KeyStateTests : IDisposable
{
    private const DisplayKeyCode Key = DisplayKeyCode.KEY_SELECT;

    private readonly ClockAt _clock = new(new(2026, 5, 4, 3, 2, 1, TimeSpan.Zero));
    private readonly MultiKeyInput _keys = new();

    public void Dispose()
    {
        _keys.cleanup();
        _clock.Dispose();
    }

    [Theory]
    [InlineData(19, false)]
    [InlineData(20, true)]
    [InlineData(499, true)]
    [InlineData(500, false)]
    public void Two_presses_make_a_double_click_when_neither_too_close_nor_too_far(int milliseconds, bool makes)
    {
        Press(Key);
        Next();
        Release(Key);
        Press(DisplayKeyCode.PAD_ANY); // comes with every press of a pad
        Next();
        Pass(milliseconds);
        Press(Key);
        Assert.Equal(makes, _keys.edgeDoubleClick(Key));
        Assert.Equal((makes, false), (_keys.checkDubbleClick(Key), _keys.checkDubbleClick(Key)));
        Next();
        Assert.False(_keys.edgeDoubleClick(Key));
    }

    [Fact]
    public void Another_key_between_breaks_a_double_click()
    {
        Click(Key);
        Click(DisplayKeyCode.KEY_UP);
        Pass(100);
        Press(Key);
        Assert.False(_keys.edgeDoubleClick(Key));
    }

    [Fact]
    public void A_held_key_ticks_at_once_then_after_half_a_second_then_eight_times_a_second()
    {
        Press(Key);
        List<int> ticks = [];
        for (int at = 0; at <= 800; at += 25)
        {
            if (_keys.repeatCheckKey(Key))
            {
                ticks.Add(at);
            }
            Next();
            Pass(25);
            _keys.proceed();
        }
        Assert.Equal([0, 500, 625, 750], ticks);
    }

    [Fact]
    public void A_long_press_is_no_click_for_anyone()
    {
        Press(Key);
        Pass(499);
        Assert.False(_keys.checkLongPressKey(Key));
        Assert.False(_keys.oneCheckKey(Key)); // someone waits for a long press
        Pass(1);
        _keys.proceed();
        Assert.True(_keys.checkLongPressKey(Key));
        Release(Key);
        Assert.False(_keys.oneCheckOffKey(Key));
    }

    [Fact]
    public void Once_consumed_a_long_press_ends_with_a_release()
    {
        Press(Key);
        Pass(500);
        _keys.proceed();
        Assert.Equal((true, false), (_keys.oneCheckLongPressKey(Key), _keys.oneCheckLongPressKey(Key)));
        Release(Key);
        Assert.True(_keys.oneCheckOffKey(Key));
    }

    [Fact]
    public void The_first_reader_takes_a_press_and_all_may_see_it()
    {
        Press(Key);
        MultiKeyInput other = new();
        Assert.Equal((true, false), (_keys.oneCheckKey(Key), other.oneCheckKey(Key)));
        Assert.True(other.checkKey(Key) && other.edgeKey(Key));
        Next();
        Assert.True(other.checkKey(Key) && !other.edgeKey(Key));
    }

    [Theory]
    [InlineData("KEY_JUMP", DisplayKeyCode.KEY_JUMP)]
    [InlineData("DISP_A", DisplayKeyCode.None)]
    [InlineData("102", DisplayKeyCode.None)]
    [InlineData("", DisplayKeyCode.None)]
    public void Keys_are_found_by_name(string name, DisplayKeyCode key) => Assert.Equal(key, MultiKeyInput.GetDisplayKeyCode(name));

    private void Press(DisplayKeyCode key) => _keys.keyEvent(DisplayEventType.Pressed, key, wrap.JavaSystem.currentTimeMillisStatic());

    private void Release(DisplayKeyCode key) => _keys.keyEvent(DisplayEventType.Released, key, wrap.JavaSystem.currentTimeMillisStatic());

    private void Click(DisplayKeyCode key)
    {
        Press(key);
        Next();
        Release(key);
        Next();
    }

    private void Next() => _keys.postProceed();

    private void Pass(int milliseconds) => _clock.Pass(milliseconds / 1000.0);
}
