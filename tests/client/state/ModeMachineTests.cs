/*
 * Checks how the game moves between modes, comes back from a web page and recovers from connection
 * errors. The bench supplies the game, a clock that the tests advance by hand, a list of calls
 * asked for, and a mode object that notes what is done to it. Most tests bring the game into a
 * state with setGameMode or setResumePhase, run one or more steps and read the resulting phase,
 * mode and flags.
 */
using RMQ;
using util;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet;
using static yxMobile.GameDataSet.GAMEMODE;
using static yxMobile.GameDataSet.ResumePhase;

namespace ClientTests;

public sealed class ModeMachineTests : IDisposable
{
    private readonly GameBench _bench = new();

    private GameDataSet Game => _bench.Game;

    public void Dispose()
    {
        _bench.Dispose();
        // Scene change is ended through a static call, apart from the bench, so that it does not
        // reach into the next test.
        Util.endSceneChange();
    }

    [Theory]
    [InlineData(NONE_, OPEN_WEB, false, OPEN_WEB)]
    [InlineData(NONE_, FINISH, false, NONE_)]
    [InlineData(BEGIN, OPEN_WEB, false, BEGIN)]
    [InlineData(CONNECTING, FINISH, false, FINISH)]
    [InlineData(CONNECTING, OPEN_WEB, false, CONNECTING)]
    [InlineData(CONNECTING, NONE_, true, NONE_)]
    public void Only_some_steps_of_coming_back_follow_on_each_other(ResumePhase now, ResumePhase asked, bool force, ResumePhase then)
    {
        // Forced, because the starting phase could not be reached from every other one by an
        // ordinary request.
        Game.setResumePhase(now, force: true);
        Game.setResumePhase(asked, force);
        Assert.Equal(then, Game.getResumePhase());
        // The start of resuming is asked for just when the step from NONE to OPEN_WEB is accepted;
        // a refused or forced step to another phase asks for nothing.
        Assert.Equal(now == NONE_ && then == OPEN_WEB, _bench.Asked.Contains("resumeStart"));
    }

    private const ResumePhase NONE_ = ResumePhase.NONE;

    [Fact]
    public void Coming_back_from_a_page_asks_the_server_until_it_answers()
    {
        Game.setGameMode(MAIN, "test");
        Game.setResumePhase(OPEN_WEB, false);
        Game.proceedResume();
        Assert.Equal(OPEN_WEB, Game.getResumePhase()); // still there
        // Leaving the app and returning is what lets the phase move on from OPEN_WEB; the two
        // steps after it reach CONNECTING.
        Game.onApplicationPause(true);
        Game.onApplicationPause(false);
        Game.proceedResume();
        Game.proceedResume();
        Assert.Equal(CONNECTING, Game.getResumePhase());
        long asked = Game.m_resumeRequestTime;
        // Exactly 10 seconds is not yet too long, so the request time stays. One millisecond more
        // sends a new request, and its time becomes asked + 10001.
        _bench.Clock.Pass(10);
        Game.proceedResume();
        Assert.Equal(asked, Game.m_resumeRequestTime);
        _bench.Clock.Pass(0.001);
        Game.proceedResume();
        Assert.Equal((CONNECTING, asked + 10001), (Game.getResumePhase(), Game.m_resumeRequestTime));
        Game.setResumePhase(FINISH, false);
        // FINISH lasts until the next step, which returns the phase to NONE.
        Game.proceedResume();
        Assert.Equal(NONE_, Game.getResumePhase());
    }

    [Fact]
    public void The_time_away_does_not_count_as_doing_nothing()
    {
        _bench.Clock.Pass(3600);
        // The return sets the last touch to the present, so the 3600 seconds away do not count as
        // idle time.
        Game.onApplicationPause(false);
        Assert.Equal(wrap.JavaSystem.currentTimeMillisStatic(), Game.getLastKeyTouch());
    }

    [Fact]
    public void A_mode_that_another_s_start_leads_to_starts_before_it_works()
    {
        // TITLE asks for NEWS from within its own start, so one change of mode begins inside
        // another.
        GameBench.NotingMode first = new() { OnStart = () => Game.setGameMode(GameDataSet.GAMEMODE.NEWS, "test") };
        InstanceManager.getInstance().setInstance(first, INSTANCEID.GAMEMODE_TITLE);
        Game.setGameMode(GameDataSet.GAMEMODE.TITLE, "test");
        Game.mainModeProceed();
        Game.mainModeDraw();
        // The bench's mode, which serves as NEWS, must have been started before it is drawn,
        // though a single step ran in between.
        Assert.Equal(["cleanUp", "start", "draw"], _bench.Mode.Done);
    }

    [Fact]
    public void A_mode_that_fails_to_end_does_not_hold_the_game()
    {
        Game.setGameMode(NEWS, "test");
        _bench.Mode.OnExit = static () => throw new InvalidOperationException();
        // The exception from the exit must not escape here: the new mode is set and cleanUp still
        // runs after the failure.
        Game.setGameMode(ERRMESSAGE, "test");
        _bench.Mode.OnExit = null; // the same object serves as the next mode, which ends with the test
        Assert.Equal((ERRMESSAGE, false), (Game.getGameMode(), Game.m_ErrorEndFlag));
        Assert.Equal("cleanUp", _bench.Mode.Done[^1]);
    }

    [Fact]
    public void An_error_tells_its_number_on_a_line_of_its_own()
    {
        Game.setErrorMode1("one@ntwo", 5000, 12, 2);
        Assert.Equal(("one\ntwo\n(12)", ERRMESSAGE), (Game.m_errMessage1, Game.getGameMode()));
        // The stored time lies 5000 ms ahead of the clock, which does not move during the test.
        Assert.Equal(wrap.JavaSystem.currentTimeMillisStatic() + 5000, Game.m_errMessageStartTime);
    }

    [Theory]
    [InlineData(ZONELOGIN, IRMQState.IRMQ_STATE_SESSION_PER_SEC_MAX, true, 7)]
    [InlineData(MAIN, IRMQState.IRMQ_STATE_SESSION_PER_SEC_MAX, true, 0)]
    [InlineData(ZONELOGIN, IRMQState.IRMQ_STATE_SESSION_PER_SEC_MAX, false, 0)]
    [InlineData(ZONELOGIN, IRMQState.IRMQ_STATE_CONNECTDOWN, true, 0)]
    public void Only_a_crowded_login_is_tried_again_at_the_same_server(GAMEMODE mode, int state, bool hasEntered, int server)
    {
        Game.setGameMode(mode, "test");
        Game.m_gsId = 7;
        if (hasEntered)
        {
            Game.CountMapEntry();
        }
        Game.startServerErrorRetryDialog(state);
        // The expected server counts here as zero or not: nonzero means that the retry goes to the
        // zone login. It takes the login mode, the crowded state and an earlier map entry
        // together; rows two to four each lack one.
        Assert.Equal((server != 0, ERRMESSAGE),
            (Game.m_serverErrorRetryFlagToZoneLogin, Game.getGameMode()));
        Assert.EndsWith($"({state})", Game.m_errMessage1);
    }

    [Theory]
    [InlineData(0, true, 1)]
    [InlineData(1, false, 3)]
    public void The_answer_to_the_question_decides_how_the_game_goes_on(int button, bool again, int result)
    {
        Game.m_serverErrorRetryOpen = true;
        Game.setContinueGame(true);
        // Without an answer the dialog reports 3. Button 0 then gives 1 and button 1 gives 3, so 3
        // alone does not tell that the question is still open.
        Assert.Equal(3, Game.serverErrorRetryDialogPlay(new()));
        Game.m_serverErrorRetryDialogSelectedIndex = button;
        Assert.Equal(result, Game.serverErrorRetryDialogPlay(new()));
        Assert.Equal((again, again, again), (Game.m_serverErrorRetryFlag, Game.m_errMessageNoWaitMode, Game.m_continueGame));
        // The answer closes the dialog, so the next call reports 0, and the three calls together
        // leave one log entry.
        Assert.Equal(0, Game.serverErrorRetryDialogPlay(new()));
        Assert.Single(Game.m_errLogStack);
    }

    [Fact]
    public void The_way_back_into_the_world_ends_with_the_game_that_goes_on()
    {
        Game.setReconnectZoneInMode(true);
        Game.setContinueGame(true);
        Assert.True(Game.isReconnectZoneInMode());
        // Ending the continued game also clears the reconnect flag, with no separate call.
        Game.setContinueGame(false);
        Assert.False(Game.isReconnectZoneInMode());
    }
}
