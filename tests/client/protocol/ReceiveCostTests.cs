/*
 * Measures how many bytes RecvMessage.proceed allocates while it takes a thousand small messages
 * from a real client connection. The server sends the same block of frames in each round, and the
 * test itself is the listener that adds up their first numbers.
 */
using observer;
using util;
using Wire;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Over a true connection.</summary>
public sealed class ReceiveCostTests : ConnectionBench, IRecvMessageObserver
{
    private int _sum;

    void IRecvMessageObserver.recvMessage(int protocolType, BinaryAdapter binAdp) => _sum += binAdp.readInt32();

    [Fact]
    public void Taking_messages_allocates_nothing()
    {
        Scenes.SharedState.MakeObjects();
        InstanceManager.getInstance().setInstance(Client, INSTANCEID.RMQ);
        var receiver = new RecvMessage();
        receiver.initialize();
        receiver.setTempRecvDataSize(31744);
        receiver.addRecvProcMap(5, this, GameDataSet.GAMEMODE.NONE, "test");
        GoUp();
        var frames = new ByteWriter();
        for (int i = 0; i < 1000; i++)
        {
            // Each frame carries the number 1 and 60 bytes of padding, so three rounds of 1000
            // frames must add up to 3000.
            int opened = GameFrame.Open(frames, 5);
            frames.I32(1).Bytes(new byte[60]).Close(opened);
        }
        long allocated = long.MaxValue; // the least counts: the first round warms up
        for (int round = 0; round < 3; round++)
        {
            Server.Last!.Send(Server.Make(to => ServerReply.GameData(to, frames.Written)));
            Until(Client.readBegin);
            // The counter covers the current thread only and is read after the data has arrived,
            // so sending and waiting stay out of the result.
            long before = GC.GetAllocatedBytesForCurrentThread();
            receiver.proceed();
            allocated = Math.Min(allocated, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        InstanceManager.getInstance().setInstance(null, INSTANCEID.RMQ);
        Assert.Equal((3000, 0), (_sum, allocated));
    }
}
