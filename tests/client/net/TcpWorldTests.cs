/*
 * Runs the shared world tests over TCP, where a broken line leaves a session that can be resumed
 * on a new one.
 */
using Xunit;
using static RMQ.IRMQState;

namespace ClientTests;

public sealed class TcpWorldTests() : WorldConnectionTests(Carrier.Tcp)
{
    [Fact]
    public void A_damaged_message_ends_the_connection_and_a_new_one_gets_in() => EndByDamage();

    /// <summary>
    /// Just over the 60 seconds of silence that TCP connections bear.
    /// </summary>
    [Fact]
    public void The_session_goes_on_after_silence() => GoOnAfterSilence(60.001);

    [Fact]
    public void The_session_goes_on_after_a_broken_line()
    {
        Enter(IRMQ_STATE_UP);
        LogIn();
        BreakLine(IRMQ_STATE_INTERRUPTEDIO);
        Assert.True(Resume());
        Until(IRMQ_STATE_UP);
        LogIn();
    }
}
