/*
 * Checks what is special to TCP: a broken line interrupts a session that can be resumed, unless
 * setErrorResumeMode(false) makes the break fatal. It also runs the shared tests of
 * SocketConnectionTests over this carrier. Timeouts are reached by moving the test clock, not by
 * waiting.
 */
using Xunit;
using static RMQ.IRMQState;

namespace ClientTests;

public sealed class TcpConnectionTests() : SocketConnectionTests(Carrier.Tcp)
{
    [Fact]
    public void A_broken_line_interrupts_the_session_which_goes_on_over_a_new_one()
    {
        GoUp();
        Server.Last!.Close();
        // The client notices the break by sending, so it keeps sending until a message is refused
        // or the state changes.
        Until(() => !Say(1, 1) || Client.getState() != IRMQ_STATE_UP);
        Until(IRMQ_STATE_INTERRUPTEDIO);
        Assert.True(Resume());
        Until(() => Client.getState() == IRMQ_STATE_UP && Server.Opened == 2);
        Assert.True(Say(1, 1));
        Client.setErrorResumeMode(false);
        Server.Last!.Close();
        Until(() => !Say(1, 1) || Client.getState() != IRMQ_STATE_UP);
        Until(IRMQ_STATE_CONNECTFAIL);
        Assert.Equal(ERROR_REASON.SEND_NET, Client.getErrorReason());
    }

    [Fact]
    public void Nobody_at_the_address()
    {
        Server.Dispose();
        Connect();
        Frame();
        Assert.Equal(IRMQ_STATE_CONNECTING, Client.getState());
        // 7.9 + 0.1 seconds: the attempt is given up at 8, and the missing server is not reported
        // earlier.
        Clock.Pass(7.9);
        Frame();
        Assert.Equal(IRMQ_STATE_CONNECTING, Client.getState());
        Clock.Pass(0.1);
        Until(IRMQ_STATE_SOCKETCON);
    }

    [Fact]
    public void A_fetched_resource_stands_still_only_when_neither_it_nor_the_connection_moves()
    {
        GoUp();
        Assert.Equal(0, Client.getStopResourceDownloadTime());
        Client.setNowResourceDownloading(true);
        Clock.Pass(3);
        Client.updateResourceRecvTime();
        Clock.Pass(2);
        // 5 seconds have passed in all, but the download moved 2 seconds ago, and the latest
        // movement counts.
        Assert.Equal(2000, Client.getStopResourceDownloadTime());
    }
}
