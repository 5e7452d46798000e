/*
 * Runs the game's frame by hand and checks its order and its timing: how a mode starts and ends,
 * what happens to queued keys, how the length of a frame is averaged, and when an idle player is
 * sent out. GameBench supplies the clock, the connection's answers and a mode that notes its calls
 * in Done. Keys wait in a queue from processEvent until the next Frame, whose argument is the
 * seconds that pass.
 */
using Engine;
using orv;
using RMQ;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet.GAMEMODE;

namespace ClientTests;

public sealed class FrameTests : IDisposable
{
    private readonly GameBench _bench = new();

    private GameDataSet Game => _bench.Game;

    public void Dispose()
    {
        _bench.Dispose();
        // The target rate is static, so it goes back to 60 for other tests.
        FrameTime.TargetRate = 60;
    }

    [Fact]
    public void A_mode_starts_with_its_first_frame_and_hears_keys_before_it_moves_on()
    {
        Game.setGameMode(NEWS, "test");
        _bench.Main.processEvent(DisplayEventType.Pressed, DisplayKeyCode.KEY_UP);
        _bench.Main.processEvent(DisplayEventType.Released, DisplayKeyCode.KEY_UP);
        _bench.Frame();
        _bench.Frame();
        Game.setGameMode(ERRMESSAGE, "test");
        // The keys were queued before the first frame and are heard before "start". No frame
        // follows the change to ERRMESSAGE, so leaving, exit and the last cleanup happen inside
        // setGameMode itself.
        Assert.Equal(["cleanUp", "key", "key", "start", "proceed", "draw", "key", "proceed", "draw", "leave for ERRMESSAGE", "exit",
            "cleanUp"], _bench.Mode.Done);
        // A change to NONE is ignored, so the mode stays what it was.
        Game.setGameMode(NONE, "test");
        Assert.Equal(ERRMESSAGE, Game.getGameMode());
    }

    [Fact]
    public void A_key_that_fails_does_not_stop_the_next()
    {
        Game.setGameMode(NEWS, "test");
        int heard = 0;
        _bench.Mode.OnKey = () =>
        {
            // Only the first key throws. The second is heard in the same frame, and the failure is
            // kept once in the list of exceptions.
            if (++heard == 1)
            {
                throw new InvalidOperationException("bad key");
            }
        };
        _bench.Main.processEvent(DisplayEventType.Pressed, DisplayKeyCode.KEY_UP);
        _bench.Main.processEvent(DisplayEventType.Pressed, DisplayKeyCode.KEY_DOWN);
        _bench.Frame();
        Assert.Equal(2, heard);
        Assert.Contains("[GameMain.processEventListMain]", Assert.Single(Game.m_errLogExceptionList));
    }

    [Fact]
    public void Keys_from_before_a_pause_are_dropped()
    {
        Game.setGameMode(NEWS, "test");
        _bench.Main.processEvent(DisplayEventType.Pressed, DisplayKeyCode.KEY_UP);
        // The key is still in the queue here, as no frame has run since it was pressed.
        Game.flushKeyEvent();
        _bench.Frame();
        Assert.False(new MultiKeyInput().checkKey(DisplayKeyCode.KEY_UP));
    }

    [Fact]
    public void The_game_reckons_with_the_average_of_thirty_frames_and_never_more_than_a_second()
    {
        FrameTime.TargetRate = 30;
        _bench.Main.resetFrameTime();
        _bench.Frame(0);
        // No time has passed yet, so the value comes from the target rate: 1/30 of a second.
        Assert.Equal(0.033f, Game.m_oneFlameSpeed, 0.0005f);
        // 130 frames are more than the thirty of the average, so nothing of the starting value is
        // left in it.
        for (int i = 0; i < 130; i++)
        {
            _bench.Frame(0.02);
        }
        Assert.Equal(0.02f, Game.m_oneFlameSpeed, 0.0005f);
        Assert.Equal(50, _bench.Main.getFps());
        _bench.Frame(60);
        // Twenty-nine frames of 0.02 and one of 60 make 60.58 seconds, and a thirtieth of that is
        // 2.019. The real value keeps it, while the one the game reckons with stops at 1.
        Assert.Equal((1, 2.019f), (Game.m_oneFlameSpeed, Game.m_realOneFrameSpeed));
    }

    [Fact]
    public void A_machine_that_slept_or_whose_clock_was_set_plays_on()
    {
        _bench.Answers["getState"] = IRMQState.IRMQ_STATE_UP;
        Game.setGameMode(MAIN, "test");
        _bench.Frame(0.02);
        // The clock jumps between two frames, first back and later forward. Neither jump may count
        // as the length of a frame or as time of doing nothing.
        _bench.Clock.Set(-3600);
        _bench.Frame(0.02);
        _bench.Clock.Set(1200);
        _bench.Frame(0.02);
        Assert.InRange(Game.m_oneFlameSpeed, 0.01f, 0.02f);
        Assert.Equal(MAIN, Game.getGameMode());
    }

    [Fact]
    public void Who_does_nothing_is_warned_once_and_then_sent_out()
    {
        _bench.Answers["getState"] = IRMQState.IRMQ_STATE_UP;
        Game.setGameMode(MAIN, "test");
        // The warning comes between 28 and 29 minutes. At exactly 30 the player is still in, and
        // one millisecond more sends them out.
        _bench.Frame(28 * 60);
        Assert.False(_bench.Vibration.isVibration());
        _bench.Frame(60);
        Assert.True(_bench.Vibration.isVibration());
        // Stopped by hand, so that a second warning in the next frame would be seen.
        _bench.Vibration.stopVibration();
        _bench.Frame(60);
        Assert.Equal((false, MAIN), (_bench.Vibration.isVibration(), Game.getGameMode()));

        _bench.Frame(0.001);
        Assert.Equal(NOCONTROL_ERROR, Game.getGameMode());
        Assert.Contains("setWriteOkMode", _bench.Asked);
        // 1800001 is the idle time in milliseconds and 1800000 the limit of 30 minutes, which must
        // be passed and not just reached.
        Assert.Contains("[noControlCheck(1800001, 1800000]", Assert.Single(Game.m_errLogDisconnectReasonList));
    }

    [Fact]
    public void A_key_press_starts_the_time_of_doing_nothing_anew()
    {
        _bench.Answers["getState"] = IRMQState.IRMQ_STATE_UP;
        Game.setGameMode(MAIN, "test");
        // Together the two waits make 59 minutes, far over the limit, but neither reaches 30 by
        // itself.
        _bench.Frame(29.5 * 60);
        _bench.Main.processEvent(DisplayEventType.Pressed, DisplayKeyCode.KEY_UP);
        _bench.Frame(29.5 * 60);
        Assert.Equal(MAIN, Game.getGameMode());
    }

    [Theory]
    [InlineData(IRMQState.IRMQ_STATE_CONNECTING, MAIN)]
    [InlineData(IRMQState.IRMQ_STATE_UP, CHARASEL2)]
    public void Nobody_is_sent_out_without_a_connection_or_while_choosing_a_character(int state, GameDataSet.GAMEMODE mode)
    {
        _bench.Answers["getState"] = state;
        Game.setGameMode(mode, "test");
        // Forty minutes would send the player out if the line were up and the mode were MAIN; each
        // row changes one of the two.
        _bench.Frame(40 * 60);
        Assert.Equal(mode, Game.getGameMode());
    }
}
