using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.Sockets;

namespace tbx;

/// <summary>
/// Opens the connections of web requests and of the game's socket. Where the servers run on this machine, another user may have taken their port:
/// nothing is sent before it is known that the player's own program answers. From any thread.
/// </summary>
internal static class OwnServers
{
    /// <summary>For a busy program to accept.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(10);

    /// <summary>To reach a port of this machine. It takes no time, unless whoever has the port lets callers wait.</summary>
    private static readonly TimeSpan s_reach = TimeSpan.FromSeconds(2);

    [SuppressMessage("Reliability", "CA2000", Justification = "The stream owns the socket.")]
    public static async ValueTask<Stream> Connect(SocketsHttpConnectionContext to, CancellationToken cancel)
    {
        string servers = yxMobile.ORV_url.LocalServer;
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        if (servers.StartsWith(to.DnsEndPoint.Host + ":", StringComparison.Ordinal))
        {
            limit.CancelAfter(s_reach);
        }
        try
        {
            await socket.ConnectAsync(to.DnsEndPoint, limit.Token).ConfigureAwait(false);
            if (servers.Length > 0 && !IsProxy(to) && IPAddress.IsLoopback(((IPEndPoint)socket.RemoteEndPoint!).Address)
                && !await LocalConnections.IsOwn(socket, s_patience, isWanted: () => yxMobile.ORV_url.LocalServer == servers).ConfigureAwait(false))
            {
                throw new IOException("Another user of this machine answers at the servers' address, or nobody.");
            }
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch (OperationCanceledException) when (!cancel.IsCancellationRequested)
        {
            socket.Dispose();
            throw new IOException("Nobody answers at the servers' address.");
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    /// <summary>The user's own choice for requests to other machines. It may well run as another user on this one.</summary>
    private static bool IsProxy(SocketsHttpConnectionContext to) =>
        to.InitialRequestMessage.Method == HttpMethod.Connect
            || to.InitialRequestMessage.RequestUri is { } uri && to.DnsEndPoint.Host != uri.IdnHost && to.DnsEndPoint.Host != uri.Host; // the latter as [::1]
}
