/*
 * Makes a real connection within this machine and asks LocalConnections.IsOwn about it before it
 * is accepted, while it is open and after the caller has closed. Where AreListed is false, the
 * expected answer is true throughout.
 */
using System.Net;
using System.Net.Sockets;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class LocalConnectionsTests
{
    /// <summary>Another user could ask for something and be gone before anybody looks who it was.</summary>
    [Fact]
    public async Task Only_a_program_that_is_still_there_can_be_the_players_own()
    {
        // Port 0 lets the system pick a free one.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        using var caller = new Socket(SocketType.Stream, ProtocolType.Tcp);
        await caller.ConnectAsync(listener.LocalEndpoint, TestContext.Current.CancellationToken);
        // Not awaited yet: it has to keep looking until the connection is accepted below.
        Task<bool> isAnsweredByOwn = LocalConnections.IsOwn(caller, TimeSpan.FromSeconds(20));
        Assert.Equal(!LocalConnections.AreListed, await LocalConnections.IsOwn(caller, TimeSpan.Zero)); // nobody has accepted it so far
        using Socket line = await listener.AcceptSocketAsync(TestContext.Current.CancellationToken);
        Assert.True(await isAnsweredByOwn);
        (IPEndPoint there, IPEndPoint here) = ((IPEndPoint)line.RemoteEndPoint!, (IPEndPoint)line.LocalEndPoint!);
        Assert.True(await LocalConnections.IsOwn(there, here));
        caller.Close();
        // Once the caller is gone its owner is unknown, which is null and not false.
        Assert.Equal(LocalConnections.AreListed ? null : true, await LocalConnections.IsOwn(there, here));
    }
}
