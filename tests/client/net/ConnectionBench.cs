/*
 * Sets up one client and one matching local server for each kind of connection, and gives tests
 * the steps to connect, resume, send and wait. Nothing runs by itself on the client's side: state
 * changes are seen only when Frame gives it a turn, which the Until methods do repeatedly. Two
 * times are in play, the client's clock, which tests move by hand, and real time, which limits how
 * long a test waits for the sockets.
 */
using System.Diagnostics;
using Engine;
using RMQ;
using Xunit;

namespace ClientTests;

/// <summary>A client's connection and a server for it. The client's clock stands still until a test moves it.</summary>
public abstract class ConnectionBench : IDisposable
{
    /// <summary>
    /// Read by the initializer, before the constructor sets its own rate, so that Dispose can put
    /// the former one back.
    /// </summary>
    private readonly int _rate = FrameTime.TargetRate;

    /// <param name="carrier">The kind of connection that is tested.</param>
    protected ConnectionBench(Carrier carrier = Carrier.WebSocket)
    {
        Carrier = carrier;
        FrameTime.TargetRate = 30; // every frame is a step
        // The histories are static and outlive a client, so an earlier test's connections would
        // otherwise count in this one.
        RMQWebSocketThread.History.Clear();
        RMQTcpThread.History.Clear();
        RMQHttpThread.History.Clear();
        (Server, Client, Statistics) = carrier switch
        {
            Carrier.WebSocket => ((FrontServer)new WebSocketServer(), (IRMQ)new RMQWebSocket(), RMQWebSocket.Statistics),
            Carrier.Tcp => (new TcpServer(), new RMQTcp2(), RMQTcp2.Statistics),
            _ => (new PostServer(), new RMQHttp(), RMQHttp.Statistics),
        };
        Client.initialize(1 << 20, 20480, 0);
        Restart();
    }

    protected Carrier Carrier { get; }
    /// <summary>
    /// Set up before the constructor's body runs, so the client is made under the fixed clock.
    /// </summary>
    protected ClockAt Clock { get; } = new(new(2026, 5, 4, 3, 2, 1, TimeSpan.Zero));
    protected FrontServer Server { get; }
    protected IRMQ Client { get; }
    protected TrafficStatistics Statistics { get; }

    public virtual void Dispose()
    {
        Client.close();
        Server.Dispose();
        Clock.Dispose();
        FrameTime.TargetRate = _rate;
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// One turn of the client. Over HTTP it is repeated up to 100 times while sendWaitTest holds;
    /// the other kinds get a single pass.
    /// </summary>
    protected void Frame()
    {
        Client.run();
        Client.proceed();
        // Between two web requests the game has its turn for a while.
        for (int i = 0; i < 100 && Carrier == Carrier.Http && Client.sendWaitTest(); i++)
        {
            Client.run();
            Client.proceed();
        }
    }

    /// <param name="url">Null for the test's own server.</param>
    protected bool Connect(string? url = null, string portalSession = "00112233445566778899aabbccddeeff", string gameUid = "1")
    {
        url ??= $"ws://127.0.0.1:{Server.Port}/";
        _ = Uri.TryCreate(url, UriKind.Absolute, out Uri? address); // also one that is none
        ConnectParameters asked = new()
        {
            m_url = url,
            m_hostName = address?.Host ?? "",
            m_port = address?.Port ?? 0,
            m_qlmrAuthSid = portalSession,
            m_gameUid = gameUid,
            m_platformType = 4,
            m_tty = "phone",
            m_worldId = 1,
            m_channelId = 1,
            m_gsId = 1,
        };
        // All kinds start from the same ws address: HTTP swaps the scheme, while host and port are
        // also given apart.
        return Carrier switch
        {
            Carrier.WebSocket => Client.connectReqWebSocket(asked),
            Carrier.Tcp => Client.connectReqTcp(asked),
            _ => Client.connectReqHttp(asked with { m_url = asked.m_url.Replace("ws:", "http:") }),
        };
    }

    protected bool Resume() => Client.resumeReqWebSocket() || Client.resumeReqTcp();

    protected bool ChangeGameServer(int id) =>
        Client.secondConnectReqWebSocket(id) || Client.secondConnectReqTcp(id) || Client.secondConnectReqHttp(id); // only its own kind listens

    protected void GoUp()
    {
        Assert.True(Connect());
        Until(IRMQState.IRMQ_STATE_UP);
    }

    /// <summary>After a failure.</summary>
    protected void Restart()
    {
        // The frame after cleanup belongs to it; a new connection is asked for only after that
        // turn.
        Client.cleanup();
        Frame();
    }

    /// <summary>
    /// Also stops at any state from IRMQ_STATE_CONNECTFAIL upwards, so a failure shows at once and
    /// not after ten seconds. The memo stands on both sides of the comparison only to appear in the
    /// message.
    /// </summary>
    protected void Until(int state)
    {
        Until(() => Client.getState() == state || Client.getState() >= IRMQState.IRMQ_STATE_CONNECTFAIL);
        Assert.Equal((state, Client.getErrorReasonMemo()), (Client.getState(), Client.getErrorReasonMemo()));
    }

    protected void Until(Func<bool> done)
    {
        // Measured in real time, since the client's clock stands still here; the short sleep lets
        // the socket threads work between frames.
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
