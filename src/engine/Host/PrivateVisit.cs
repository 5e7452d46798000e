using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine;

/// <summary>
/// Opens an address that holds a secret. On Linux the browser gets it as an argument, and all users of the machine can read those. So it gets
/// one that leads back here, and the first program of this user that follows it is sent on.
/// </summary>
/// <remarks>A file that leads on would be simpler, but browsers in a sandbox may not read it.</remarks>
public static class PrivateVisit
{
    private const int LongestRequest = 8192;
    private static readonly TimeSpan s_patience = TimeSpan.FromMinutes(1);

    /// <param name="address">Waits for a minute.</param>
    /// <param name="browser">Gets what others may see: the address itself where that does no harm. Returns false when it did not open.</param>
    /// <returns>False when no browser opened, or when the address would not stay secret.</returns>
    public static bool Open(string address, Func<string, bool> browser)
    {
        if (!LocalConnections.AreListed)
        {
            return browser(address);
        }
        TcpListener? listener = null;
        try
        {
            listener = new(IPAddress.Loopback, 0);
            listener.Start();
            if (!browser($"http://{listener.LocalEndpoint}/"))
            {
                return false;
            }
            TcpListener led = listener;
            listener = null; // from here on it is the task's
            Task.Run(() => Lead(led, address));
            return true;
        }
        catch (SocketException e)
        {
            Log.Warning($"The browser cannot get its address unseen: {e.Message}"); // another user may hold all ports
            return false;
        }
        finally
        {
            listener?.Dispose();
        }
    }

    private static async Task Lead(TcpListener listener, string address)
    {
        var visits = new List<Task<bool>>();
        using (listener)
        using (var end = new CancellationTokenSource(s_patience))
        {
            try
            {
                while (true)
                {
                    // Browsers may open a connection that stays idle before the one that asks, so no visitor waits for another
                    visits.Add(Serve(await listener.AcceptTcpClientAsync(end.Token).ConfigureAwait(false), address, end));
                }
            }
            catch (Exception e) when (e is OperationCanceledException or SocketException)
            {
                // The page was asked for, or it is too late
            }
            if (!(await Task.WhenAll(visits).ConfigureAwait(false)).Contains(true))
            {
                Log.Warning("The browser did not ask for its page.");
            }
        }
    }

    /// <param name="end">Ends all visits once the page was asked for.</param>
    /// <returns>False for somebody else, and for a browser that only prepares a connection.</returns>
    private static async Task<bool> Serve(TcpClient visitor, string address, CancellationTokenSource end)
    {
        using (visitor)
        {
            try
            {
                if (await LocalConnections.IsOwn((IPEndPoint)visitor.Client.RemoteEndPoint!, (IPEndPoint)visitor.Client.LocalEndPoint!).ConfigureAwait(false) != true)
                {
                    Log.Warning("Another user of this machine asked for the page that the browser was to open.");
                    return false;
                }
                NetworkStream stream = visitor.GetStream();
                if (await stream.ReadAsync(new byte[LongestRequest], end.Token).ConfigureAwait(false) == 0)
                {
                    return false;
                }
                await end.CancelAsync().ConfigureAwait(false); // before the answer: whoever has that may ask again at once
                await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 302 Found\r\nLocation: {address}\r\nReferrer-Policy: no-referrer\r\n"
                    + "Cache-Control: no-store\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"), CancellationToken.None).ConfigureAwait(false);
                return true;
            }
            catch (Exception e) when (e is IOException or SocketException or OperationCanceledException)
            {
                return false; // it has gone, or another one got the page
            }
        }
    }
}
