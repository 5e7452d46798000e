/*
 * Drives a SocketEngine whose line opens at once but fails at the first send, so no session ever
 * comes about. The nested Engine replaces the network calls, and the test moves the clock until
 * the login times out.
 */
using Engine;
using RMQ;
using Xunit;

namespace ClientTests;

/// <summary>A line that opens, and is gone before anything can be sent.</summary>
public sealed class BrokenLineTests
{
    [Fact]
    public void A_session_that_was_never_made_does_not_go_on()
    {
        using var clock = new ClockAt(new DateTimeOffset(2026, 5, 4, 3, 2, 1, TimeSpan.Zero));
        Device.FixedReachability = Reachability.LocalNetwork;
        var engine = new Engine();
        engine.initialize(recvBuff: 1000, sendBuff: 1000);
        engine.cleanup();
        // One turn after cleanup, before the connection is asked for.
        engine.run();
        Assert.True(engine.connectReq(ConnectParameters.None with { m_gameUid = "me", m_qlmrAuthSid = new('0', 32) }));
        engine.run();
        // Without a session there is nothing to resume, so the request is refused and the engine
        // keeps waiting for its timeout.
        Assert.False(engine.resumeReq());
        clock.Pass(30);
        FrameLoop.Run(1);
        engine.run();
        Assert.Equal((SocketEngine.THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.SESSION_CREATE_TIMEOUT), (engine.getState(), engine.getErrorReason()));
    }

    private sealed class Engine() : SocketEngine(new ConnectionHistory(gameServerWait: 15000), new TrafficStatistics(), report: null)
    {
        protected override int LongestSilence => 60000;
        protected override int m_disableNetworkWaitTime => 60000;

        public override bool socketClose() => true;

        protected override bool OpenLine(bool resumes)
        {
            // Reports success first, so the failure comes only from the send that follows.
            LineIsOpen(resumes);
            return true;
        }

        protected override bool sendNet(int netType, ReadOnlySpan<byte> sendData, string label)
        {
            SendFailed("gone");
            return false;
        }

        protected override bool TakeArrived() => true;

        protected override void ReceivingFailed(Exception e)
        {
        }
    }
}
