/*
 * Listens on a free loopback port and serves requests one after another in a background loop. Each
 * is read whole, noted in All and handed to the test's function, whose status and body are sent
 * back. Closing the listener in Dispose makes the loop's pending wait throw, and Serve takes that
 * as its end.
 */
using System.Net;
using System.Net.Sockets;

namespace ClientTests;

/// <summary>A web server on this machine that answers as a test says. An answer of null leaves the client waiting.</summary>
public sealed class LoopServer : IDisposable
{
    private readonly HttpListener _listener = new();
    /// <summary>
    /// Runs on the loop's thread: while it blocks, no further request is read.
    /// </summary>
    private readonly Func<Asked, (int Status, string Body)?> _answer;
    private readonly List<HttpListenerResponse> _waiting = [];

    public LoopServer(Func<Asked, (int Status, string Body)?> answer)
    {
        _answer = answer;
        // Port 0 lets the system choose. The number is read while the socket is open, and the
        // socket is closed before the HttpListener, which needs a definite port, takes it over.
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Url = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/";
        }
        _listener.Prefixes.Add(Url);
        _listener.Start();
        Task.Run(Serve);
    }

    public string Url { get; }

    /// <summary>
    /// Filled by the loop under a lock on this list, so a test that reads it while requests may
    /// still come in has to take the same lock.
    /// </summary>
    public List<Asked> All { get; } = [];

    public void Dispose() => _listener.Close();

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                HttpListenerContext context = await _listener.GetContextAsync();
                using var body = new StreamReader(context.Request.InputStream);
                var asked = new Asked(context.Request.RawUrl!, await body.ReadToEndAsync(), context.Request.Headers["Content-Type"],
                    context.Request.Headers["X-ZQ-DEVICE-PLATFORM"]);
                lock (All)
                {
                    All.Add(asked);
                }
                if (_answer(asked) is not { } answer)
                {
                    _waiting.Add(context.Response);
                    continue;
                }
                // Has to be set before Close, which sends the headers along with the body.
                context.Response.StatusCode = answer.Status;
                context.Response.Close(System.Text.Encoding.UTF8.GetBytes(answer.Body), false);
            }
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
        {
        }
    }

    public sealed record Asked(string Path, string Body, string? Type, string? Platform);
}
