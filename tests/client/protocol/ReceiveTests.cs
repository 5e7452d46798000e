/*
 * Checks how RecvMessage.proceed hands queued messages to their listeners: how long one call
 * works, which messages wait for a game mode, and what happens to failing, oversized or short
 * ones. Listen registers an Ear that notes its name and the number it read in _heard, so the order
 * of that list shows the order of delivery. Arrive only queues a message; a later proceed delivers
 * it.
 */
using observer;
using util;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet.GAMEMODE;

namespace ClientTests;

public sealed class ReceiveTests : ProtocolBench
{
    private const int News = 0x7001, Order = 0x7002;

    private readonly List<string> _heard = [];

    [Fact]
    public void Messages_are_read_for_a_short_time_and_the_next_frame_is_left_out()
    {
        Listen(News, NONE, "a", _ => Bench.Clock.Pass(0.004));
        for (int i = 0; i < 5; i++)
        {
            Arrive(News, to => to.I32(i));
        }
        Assert.True(Receiver.proceed());
        // Each message costs 4 ms of the bench's clock. After two, at 8 ms, the loop still goes
        // on; after the third, at 12 ms, it stops.
        Assert.Equal(3, _heard.Count);
        Assert.False(Receiver.proceed());
        Assert.True(Receiver.proceed());
        Assert.Equal(["a0", "a1", "a2", "a3", "a4"], _heard);
        RecvMessage.ProtocolCheck counted = Receiver.getProtocolCheck(News)!;
        // Five bodies of 4 bytes make 20, so the id is not counted. The time is in milliseconds:
        // five times 4.
        Assert.Equal((20, 20, 5), (counted.recivedByte, counted.totalKeepTime, counted.recvCount));
    }

    [Fact]
    public void A_message_waits_for_its_mode_and_comes_before_newer_ones()
    {
        Listen(News, MAIN, "a");
        Listen(News, NONE, "b"); // the first decides for both
        Listen(Order, NONE, "c", _ => Game.setGameMode(MAIN, "test"));
        Game.setGameMode(ZONELOGIN, "test");
        Arrive(News, to => to.I32(1));
        Arrive(Order, to => to.I32(2));
        Arrive(News, to => to.I32(3));
        Receiver.proceed();
        // Message 1 waits until the listener of message 2 switches to MAIN, and then goes ahead of
        // message 3. Both listeners share one reader: "a" has used up the number, so "b" finds
        // nothing left and notes 0.
        Assert.Equal(["c2", "a1", "b0", "a3", "b0"], _heard);
        Receiver.proceed();
        Assert.Equal(5, _heard.Count);
    }

    [Fact]
    public void What_waits_can_be_forgotten()
    {
        Listen(News, MAIN, "a");
        Take(News);
        Receiver.clearRecvQueueData();
        Game.setGameMode(MAIN, "test");
        Receiver.proceed();
        Assert.Empty(_heard);
    }

    [Fact]
    public void One_that_fails_keeps_nothing_from_the_others()
    {
        Listen(News, NONE, "a", _ => throw new InvalidDataException("broken"));
        Listen(News, NONE, "b");
        Arrive(News);
        Arrive(0x7777);
        Arrive(News, to => to.Bytes(new byte[20000])); // larger than the shared buffer
        Receiver.proceed();
        Assert.Equal(["a0", "b0", "a0", "b0"], _heard);
        // Only the two throws of "a" are logged; the id 0x7777, which has no listener, adds
        // nothing.
        Assert.Equal(2, Game.m_errLogExceptionList.Count);
        Assert.Contains("broken", Game.m_errLogExceptionList[0]);
    }

    [Fact]
    public void A_message_that_is_too_short_shows_nothing_of_the_one_before()
    {
        List<(string, int)> read = [];
        Receiver.addRecvProcMap(News, new Ear(body => read.Add((body.readStringS(), body.readInt32()))), NONE, "test");

        Take(News, static to => to.Text32("secret").I32(7));
        Take(News, static to => to.Text32("s"));
        // The text claims 6 bytes but brings one. Were the rest of the shared buffer visible, the
        // old "ecret" would complete it to "secret".
        Take(News, static to => to.I32(6).U8('s'));

        Assert.Equal([("secret", 7), ("s", 0), ("", 0)], read);
    }

    [Fact]
    public void Nothing_is_read_before_the_connection_is_up()
    {
        Listen(News, NONE, "a");
        Line.Answers["getState"] = RMQ.IRMQState.IRMQ_STATE_CONNECTING;
        Arrive(News);
        Assert.False(Receiver.proceed());
        Line.Answers.Clear();
        Assert.True(Receiver.proceed());
        Assert.Single(_heard);
    }

    private void Listen(int id, GameDataSet.GAMEMODE mode, string name, Action<int>? also = null) => Receiver.addRecvProcMap(id, new Ear(body =>
    {
        int number = body.leftSize() >= 4 ? body.readInt32() : 0;
        _heard.Add(name + number);
        also?.Invoke(number);
    }), mode, name);

    private sealed class Ear(Action<BinaryAdapter> hear) : IRecvMessageObserver
    {
        public void recvMessage(int protocolType, BinaryAdapter binAdp) => hear(binAdp);
    }
}
