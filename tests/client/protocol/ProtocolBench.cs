using System.Reflection;
using mainMode;
using RMQ;
using Wire;
using yxMobile;

namespace ClientTests;

/// <summary>The game's writer and receiver on a <see cref="GameLine"/>.</summary>
public abstract class ProtocolBench : IDisposable
{
    protected ProtocolBench()
    {
        var connection = DispatchProxy.Create<IRMQ, GameLine>();
        Line = (GameLine)(object)connection;
        InstanceManager im = InstanceManager.getInstance();
        im.setInstance(connection, INSTANCEID.RMQ);
        im.setInstance(new ModeGameMain(), INSTANCEID.GAMEMODE_GAMEMAIN); // changes of the control mode want the true one
        _ = new Engine.Node("Main Camera"); // follows the character from the first moment
        Sender = Requests;
        Sender.initialize();
        Receiver.initialize();
        Receiver.setTempRecvDataSize(10000);
        Receiver.cleanup();
    }

    protected GameBench Bench { get; } = new();
    protected GameDataSet Game => Bench.Game;
    protected GameLine Line { get; }
    protected SendMessage Sender { get; }
    protected RecvMessage Receiver { get; } = new();

    public void Dispose()
    {
        Bench.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Lets a message arrive; it is taken in the next <see cref="RecvMessage.proceed"/>.</summary>
    protected void Arrive(int id, Action<ByteWriter>? body = null)
    {
        ByteWriter message = new ByteWriter().I32(id);
        body?.Invoke(message);
        Line.Arrived.Enqueue(message.Written.ToArray());
    }

    protected void Take(int id, Action<ByteWriter>? body = null)
    {
        Arrive(id, body);
        Receiver.proceed();
    }
}
