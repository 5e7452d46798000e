/*
 * Runs the shared world tests over HTTP and adds two faults: a damaged answer, which the client
 * must survive, and a server that falls silent, which must end the connection.
 */
using Server;
using Xunit;
using static RMQ.IRMQState;

namespace ClientTests;

public sealed class HttpWorldTests() : WorldConnectionTests(Carrier.Http)
{
    [Fact]
    public void A_damaged_answer_is_dropped_and_the_next_one_counts()
    {
        Enter(IRMQ_STATE_UP);
        LogIn();
        World.Faults.DamageNext(Damage.Checksum);
        // Passes the one second that HTTP keeps between sendings.
        Clock.Pass(1.1);
        Ask();
        Until(() => World.Faults.Damages == 0 && Client.getErrCount() == 0);
        LogIn();
    }

    [Fact]
    public void A_silent_server_ends_the_connection()
    {
        Enter(IRMQ_STATE_UP);
        World.Faults.Silent = true;
        Until(() =>
        {
            Clock.Pass(31);
            return Client.getState() != IRMQ_STATE_UP;
        });
        Assert.Equal((IRMQ_STATE_CONNECTDOWN, ERROR_REASON.CHECK_ERROR_COUNT1), (Client.getState(), Client.getErrorReason()));
    }
}
