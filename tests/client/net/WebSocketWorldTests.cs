/*
 * Runs the shared world tests over web sockets, where a broken line ends the connection instead of
 * interrupting it. A message with a wrong signature is dropped, while one with a wrong checksum
 * ends the connection.
 */
using Server;
using Xunit;
using static RMQ.IRMQState;

namespace ClientTests;

public sealed class WebSocketWorldTests() : WorldConnectionTests(Carrier.WebSocket)
{
    [Fact]
    public void A_damaged_message_ends_the_connection_and_a_new_one_gets_in() => EndByDamage();

    [Fact]
    public void The_session_goes_on_after_silence() => GoOnAfterSilence(180.001);

    [Fact]
    public void A_broken_line_ends_the_connection_and_a_new_one_gets_in()
    {
        Enter(IRMQ_STATE_UP);
        LogIn();
        BreakLine(IRMQ_STATE_CONNECTFAIL);
        Assert.Equal(ERROR_REASON.SOCKET_CLOSED_ERR_COUNT, Client.getErrorReason());
        Restart();
        Enter(IRMQ_STATE_UP);
        LogIn();
    }

    [Fact]
    public void A_message_of_another_key_is_dropped()
    {
        Enter(IRMQ_STATE_UP);
        LogIn();
        World.Faults.DamageNext(Damage.Signature);
        Ask();
        // Waits until the damage has been used up, so that it cannot hit the login that follows.
        Until(() => World.Faults.Damages == 0);
        LogIn();
    }
}
