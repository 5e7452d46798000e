/*
 * Checks how a request waits for its answer: Start sends it and opens the wait, End closes it, and
 * ProceedAll calls back what is overdue. The waits live in static state, so Dispose drops them
 * before another test can meet them. Pass moves the clock first and then lets ProceedAll look at
 * it.
 */
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class AnswerWaitTests : IDisposable
{
    private readonly ClockAt _clock = new(DateTimeOffset.UnixEpoch.AddDays(1));
    private readonly List<string> _told = [];

    public void Dispose()
    {
        AnswerWait.DropAll();
        _clock.Dispose();
    }

    [Fact]
    public void Each_request_ends_once()
    {
        AnswerWait answered = new(), late = new(), working = new(), refused = new();
        Assert.True(answered.Start(Sent, () => _told.Add("answered")));
        Assert.True(late.Start(Sent, () => _told.Add("late")));
        Assert.True(working.Start(Sent, () => _told.Add("working"), seconds: 5));
        Assert.False(refused.Start(static () => false, () => _told.Add("refused")));
        Assert.False(late.Start(Sent, () => _told.Add("second")));
        // Extend outweighs the 5 seconds given at the start: this wait is still open after 60
        // seconds and has run out when 180 have passed.
        working.Extend();
        Pass(29);
        Assert.True(answered.End());
        Assert.Empty(_told);

        Pass(1);
        Pass(30);
        Assert.Equal(["late"], _told);
        Assert.False(late.End()); // its answer comes after all

        Pass(120);
        Assert.Equal(["late", "working"], _told);
    }

    [Fact]
    public void What_is_late_may_end_the_others_and_ask_again()
    {
        AnswerWait list = new(), detail = new();
        // Both waits fall due in the same pass, but the first to be called back ends the other, so
        // "late" is heard once. The wait started in here gets 30 seconds of its own.
        Action giveUp = () =>
        {
            _told.Add("late");
            list.End();
            detail.End();
            list.Start(Sent, () => _told.Add("again"));
        };
        list.Start(Sent, giveUp);
        detail.Start(Sent, giveUp);
        Pass(30);
        Assert.Equal(["late"], _told);
        Pass(30);
        Assert.Equal(["late", "again"], _told);
    }

    private static bool Sent() => true;

    private void Pass(double seconds)
    {
        _clock.Pass(seconds);
        AnswerWait.ProceedAll();
    }
}
