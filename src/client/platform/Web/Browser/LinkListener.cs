using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace util;

/// <summary>Takes the link with which the browser sends the player back, on machines where browsers cannot open the game itself.</summary>
/// <remarks>
/// Any page could call it. So a link counts only with the random text that the visit took along: else a foreign page could sign the player
/// in to another account.
/// </remarks>
public sealed class LinkListener : IDisposable
{
    private const int LongestRequest = 8192;
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(5), s_pause = TimeSpan.FromMilliseconds(100);

    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly Action<string> _take;
    private readonly string _page;
    private volatile bool _ended;

    /// <param name="take">Gets the link, on the main thread.</param>
    /// <param name="thanks">What the browser shows then.</param>
    public LinkListener(Action<string> take, string thanks)
    {
        _take = take;
        _page = $"<!doctype html><meta charset=utf-8><body style=\"background:#{Tones.InkDeep.Hex()};color:#{Tones.OnInk.Main.Hex()};"
            + $"font:20px sans-serif;text-align:center;padding-top:30vh\">{WebUtility.HtmlEncode(thanks)}";
        _listener.Start();
        Task.Run(Listen);
    }

    /// <summary>Travels with the visit and must come back. 32 digits of base 16.</summary>
    public string State { get; } = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));

    /// <summary>Where the browser is to go in the end.</summary>
    public string Address => $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}/back";

    public void Dispose()
    {
        _ended = true;
        _listener.Dispose();
    }

    private async Task Listen()
    {
        while (!_ended)
        {
            try
            {
                _ = Serve(await _listener.AcceptTcpClientAsync().ConfigureAwait(false));
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException)
            {
                await Task.Delay(s_pause).ConfigureAwait(false); // a visitor who left at once, or too many open files: the next one may come through
            }
        }
    }

    private async Task Serve(TcpClient client)
    {
        using (client)
        using (var patience = new CancellationTokenSource(s_patience))
        {
            try
            {
                NetworkStream stream = client.GetStream();
                string request = await ReadHead(stream, patience.Token).ConfigureAwait(false);
                string? link = FindLink(request);
                string answer = link is null
                    ? "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"
                    : $"HTTP/1.1 200 OK\r\nContent-Type: text/html; charset=utf-8\r\nCache-Control: no-store\r\nReferrer-Policy: no-referrer\r\nContent-Length: {Encoding.UTF8.GetByteCount(_page)}\r\nConnection: close\r\n\r\n{_page}";
                await stream.WriteAsync(Encoding.UTF8.GetBytes(answer), patience.Token).ConfigureAwait(false);
                if (link is not null)
                {
                    MainThread.Post(() => _take(link));
                }
            }
            catch (Exception e) when (e is IOException or OperationCanceledException or SocketException)
            {
                // The browser went away.
            }
        }
    }

    private static async Task<string> ReadHead(NetworkStream stream, CancellationToken cancel)
    {
        byte[] head = new byte[LongestRequest];
        int length = 0;
        while (length < head.Length && !head.AsSpan(0, length).EndsWith("\r\n\r\n"u8))
        {
            int read = await stream.ReadAsync(head.AsMemory(length), cancel).ConfigureAwait(false);
            if (read == 0)
            {
                break;
            }
            length += read;
        }
        return Encoding.ASCII.GetString(head, 0, length);
    }

    /// <returns>Null for anything but the one link that was waited for.</returns>
    private string? FindLink(string request)
    {
        if (request.Split(' ', 3) is not ["GET", var target, _] || !target.StartsWith("/back?", StringComparison.Ordinal))
        {
            return null;
        }
        try
        {
            Dictionary<string, string> pairs = DeepLink.Read(target);
            return pairs.Remove("state", out string? state)
                && CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(state), Encoding.ASCII.GetBytes(State))
                ? "game://back?" + TbxNetRequestWeb.FormFieldsToString(pairs, escapeUrl: false)
                : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
