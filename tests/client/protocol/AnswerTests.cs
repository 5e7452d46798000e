/*
 * Checks how PacketAnswerManager repeats, matches and refuses requests that wait for an answer.
 * Ask writes a request through the manager, the line records what goes out, and the test object
 * itself is the observer whose onError gathers failures in _failed. A waiting request is known by
 * its kind and by the number that writeEnd returns.
 */
using observer;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class AnswerTests : ProtocolBench, IPacketAnswerObserver
{
    private readonly PacketAnswerManager _answers = new();
    private readonly List<(int, long)> _failed = [];

    public AnswerTests()
    {
        _answers.cleanup();
        _answers.addObserver(this);
    }

    [Fact]
    public void A_request_is_sent_four_times_and_then_given_up()
    {
        Assert.Equal(1, Ask(0x10, 7));
        // Five rounds of 30 seconds leave time beyond the fourth sending, so a fifth one or a
        // second failure would show in the asserts.
        for (int i = 0; i < 5; i++)
        {
            Bench.Clock.Pass(29.9);
            _answers.proceed();
            Bench.Clock.Pass(0.1);
            _answers.proceed();
        }
        Assert.Equal(["0000001000000007"], Line.Sent.Select(Convert.ToHexString).Distinct());
        Assert.Equal(4, Line.Sent.Count);
        Assert.Equal([(0x10, 1L)], _failed);
    }

    [Fact]
    public void An_answer_ends_the_oldest_request_of_its_kind()
    {
        Ask(0x10, 1);
        Ask(0x10, 2);
        // With true, a kind that already waits is refused; Ask passes false and may queue several.
        Assert.False(_answers.writeBegin(0x10, true));
        Assert.Equal(1, _answers.completeAnswer(0x10));
        Assert.True(_answers.isNowAnswerWaitPacket(0x10));
        // Request 2 is next, then 0 says that nothing of this kind waits.
        Assert.Equal((2, 0), (_answers.completeAnswer(0x10), _answers.completeAnswer(0x10)));
    }

    [Fact]
    public void What_the_connection_refuses_is_not_kept()
    {
        Line.Takes = false;
        Assert.Equal(0, Ask(0x10, 1));
        Assert.False(_answers.isNowAnswerWaitPacket(0x10));
        Assert.True(_answers.writeBegin(0x10, false));
        // The message begun just above is still open, so a second one cannot begin.
        Assert.False(_answers.writeBegin(0x11, false));
        Assert.False(_answers.writeData(new byte[10240], 10240));
    }

    void IPacketAnswerObserver.onError(int packetId, long requestId) => _failed.Add((packetId, requestId));

    private long Ask(int id, int number)
    {
        Assert.True(_answers.writeBegin(id, false));
        _answers.writeInt32(number);
        return _answers.writeEnd();
    }
}
