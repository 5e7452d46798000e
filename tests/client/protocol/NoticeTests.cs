/*
 * Checks when SendMessage reports position and information on its own. Pass moves the clock frame
 * by frame and returns the messages of those frames as letters, so an expected string shows both
 * number and order. The constructor enters the main mode and restarts the cycles, so times count
 * from there.
 */
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>What the client tells on its own: how often, and when.</summary>
public sealed class NoticeTests : ProtocolBench
{
    public NoticeTests()
    {
        Game.setGameMode(GameDataSet.GAMEMODE.MAIN, "test");
        Sender.resetCycle();
    }

    [Fact]
    public void Position_and_information_go_out_together_each_second()
    {
        Assert.Equal("", Pass(0.9));
        Assert.Equal("IP", Pass(0.1));
        // The position goes out after the information, so Last is its body.
        Assert.StartsWith("0000000a000000000000000a", Line.Last);
        Assert.Equal("IPIP", Pass(0.5, 0.5, 0.5, 0.5));
        Sender.setCycleTime(20, 1000, 250, 2000);
        Assert.Equal("IIP", Pass(0.5, 0.5, 0.5, 0.5));
        Game.setBattleMode(true);
        Assert.Equal("II", Pass(0.25, 0.25));
        Game.setGameMode(GameDataSet.GAMEMODE.ZONELOGIN, "test");
        Assert.Equal("", Pass(3));
    }

    [Fact]
    public void News_do_not_wait()
    {
        Assert.Equal("IP", Pass(1));
        Sender.forceInformationRequest();
        // Two frames show that a forced message goes out once and not again in the next frame.
        Assert.Equal("I", Pass(0.1, 0.1));
        Sender.forceRenewObjectRequest();
        Assert.Equal("P", Pass(0.1, 0.1));
        Sender.setChangedAttackMode();
        Assert.Equal("I", Pass(0.1, 0.1));
        Pass(0.3);
        Sender.resetInformationNotifyCycle(); // 0.6 s after the last position
        Assert.Equal("I", Pass(0.1));
        // Now 1.1 seconds after the last position, so it is due, and information goes along
        // although its last was only 0.4 seconds ago.
        Assert.Equal("IP", Pass(0.4));
    }

    [Fact]
    public void Information_is_numbered_and_tells_the_last_round_trip()
    {
        Sender.setCycleTime(77, 1000, 1000, 1000);
        // Leaves the first information at index 0 for the last assert.
        Line.Sent.Clear();
        Pass(1, 1);
        // Offset 4 skips the id; the running number is at byte 41 of the body, and the round trip,
        // 77 or 4d, at byte 49.
        Assert.Equal(["00000001", "00000002"], from message in Line.Sent where Id(message) == CL_INFORMATION_NOTIFY select Hex(message, 4 + 41, 4));
        Assert.Equal("0000004d", Hex(Line.Sent[0], 4 + 49, 4));
    }

    [Fact]
    public void The_fallen_say_nothing_while_they_get_up()
    {
        Game.changeControlMode(GameDataSet.CTRLMODE_PL_REVIVE);
        Assert.Equal("", Pass(2));
        Line.Takes = false;
        Game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);
        Assert.Equal("", Pass(2));
    }

    [Fact]
    public void A_heartbeat_is_due_after_more_than_30_seconds()
    {
        Bench.Clock.Pass(30);
        Sender.setCurrentClientTime();
        Assert.False(Sender.sendSafeHeartBeatNotify());
        // Exactly 30 seconds were not enough; one millisecond more is. Sending restarts the wait,
        // so the second call is refused.
        Bench.Clock.Pass(0.001);
        Sender.setCurrentClientTime();
        Assert.True(Sender.sendSafeHeartBeatNotify());
        Assert.False(Sender.sendSafeHeartBeatNotify());
        Assert.Equal(CL_HEARTBEAT_NOTIFY, Line.LastId);
    }

    private static int Id(byte[] message) => System.Buffers.Binary.BinaryPrimitives.ReadInt32BigEndian(message);

    private static string Hex(byte[] message, int at, int count) => Convert.ToHexString(message, at, count).ToLowerInvariant();

    /// <summary>Lets frames pass, so many seconds each.</summary>
    /// <returns>I for each information, P for each position.</returns>
    private string Pass(params double[] frames)
    {
        int before = Line.Sent.Count;
        foreach (double seconds in frames)
        {
            Bench.Clock.Pass(seconds);
            // The sender must take over the new time before proceed, or the frame would run on the
            // old one.
            Sender.setCurrentClientTime();
            Sender.proceed();
        }
        // Whatever is not information counts as P, so a message of a third kind would show as a
        // position.
        return string.Concat(Line.Sent.Skip(before).Select(message => Id(message) == CL_INFORMATION_NOTIFY ? 'I' : 'P'));
    }
}
