using System.Diagnostics;
using Engine;
using RMQ;
using Xunit;

namespace ClientTests;

/// <summary>A client's connection and a server for it. The client's clock stands still until a test moves it.</summary>
public class ConnectionBench : IDisposable
{
    private readonly int _rate = FrameTime.TargetRate;

    protected ConnectionBench()
    {
        FrameTime.TargetRate = 30; // every frame is a step
        RMQWebSocketThread.m_1stLogined = false;
        RMQWebSocketThread.m_timeoutFsLoginTime = RMQWebSocketThread.m_timeoutGsWaitTime = RMQWebSocketThread.m_timeoutGsWaitTime2 = 30000;
        Client.initialize(1 << 20, 20480, 0);
        Frame();
    }

    protected ClockAt Clock { get; } = new(new(2026, 5, 4, 3, 2, 1, TimeSpan.Zero));
    protected FrontServer Server { get; } = new();
    protected RMQWebSocket Client { get; } = new();

    public virtual void Dispose()
    {
        Client.close();
        Server.Dispose();
        Clock.Dispose();
        FrameTime.TargetRate = _rate;
        GC.SuppressFinalize(this);
    }

    protected void Frame()
    {
        Client.run();
        Client.proceed();
    }

    protected bool Connect(string? url = null, string portalSession = "00112233445566778899aabbccddeeff", string gameUid = "1") => Client.connectReqWebSocket(
        url ?? Server.Url, "", portalSession, gameUid, "", "", 4, "", "", "", "phone", "", "", "", "", "", 1, 1, 1);

    protected void GoUp()
    {
        Assert.True(Connect());
        Until(IRMQState.IRMQ_STATE_UP);
    }

    protected void Until(int state)
    {
        Until(() => Client.getState() == state || Client.getState() >= IRMQState.IRMQ_STATE_CONNECTFAIL);
        Assert.Equal((state, Client.getErrorReasonMemo()), (Client.getState(), Client.getErrorReasonMemo()));
    }

    protected void Until(Func<bool> done)
    {
        for (long start = Stopwatch.GetTimestamp(); !done(); Thread.Sleep(1))
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < 10,
                $"state {Client.getState()}, {Client.getErrorReason()} {Client.getErrorReasonMemo()}");
            Frame();
        }
    }

    /// <summary>Sends a game message with one number in it.</summary>
    protected bool Say(int id, int number) => Client.writeBegin() && Client.writeInt32(id) && Client.writeInt32(number) && Client.writeEnd();
}
