/*
 * Plays the front server over HTTP, where nothing can be pushed: what is sent to a line is
 * collected and leaves with the answer to the next request. Serve reads a request, lets Take run
 * the script or the ordinary answer, and then fetches the collected results from the line.
 */
using System.Net;
using Wire;
using static Wire.FrontServerCodes;

namespace ClientTests;

/// <summary>Answers single web requests.</summary>
public sealed class PostServer : FrontServer
{
    private readonly HttpListener _listener = new();

    public PostServer()
    {
        _listener.Prefixes.Add($"http://127.0.0.1:{Port}/");
        _listener.Start();
        // Started last, since Serve needs the listener running.
        Task.Run(Serve);
    }

    /// <summary>Changes an answer on its way.</summary>
    public Func<byte[], byte[]> Spoil { get; set; } = static answer => answer;

    /// <summary>Addresses of the requests.</summary>
    public List<string> Paths { get; } = [];

    public override void Dispose()
    {
        base.Dispose();
        // Makes the pending wait in Serve throw, which ends its loop.
        _listener.Close();
    }

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                // Requests are handled one after the other, so a script that blocks holds up all
                // later ones.
                HttpListenerContext context = await _listener.GetContextAsync();
                using var body = new MemoryStream();
                await context.Request.InputStream.CopyToAsync(body);
                Paths.Add(context.Request.RawUrl!);
                bool login = context.Request.Url!.AbsolutePath.EndsWith(".lgn");
                // A login opens a new line; other requests use the last one, so a login must have
                // come first.
                PostLine line = login ? Open(static _ => new PostLine()) : (PostLine)Last!;
                Take(new(line, login ? C2W_TCP_CMD_LOGIN : C2W_TCP_CMD_COMMAND, body.ToArray()));
                context.Response.Close(Spoil(line.TakeAll(this)), willBlock: false); // head and body together: two small packets make the system wait
            }
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
        {
        }
    }

    private sealed class PostLine : Line
    {
        private readonly ByteWriter _results = new();

        /// <summary>
        /// Stores the results without their frame. A test may call this while Serve is answering,
        /// hence the lock.
        /// </summary>
        public override void Send(ReadOnlySpan<byte> frame)
        {
            lock (_results)
            {
                ServerFrame.CopyResults(frame, _results);
            }
        }

        public byte[] TakeAll(FrontServer server)
        {
            lock (_results)
            {
                if (_results.Length == 0)
                {
                    // An answer needs at least one result. Send takes the same lock again, which
                    // one thread may do.
                    Send(server.Make(ServerReply.Nothing));
                }
                // Takes the lock of Make while holding this one, so Send must not be called from
                // inside a Make callback.
                byte[] answer = server.Make(to =>
                {
                    int block = ServerFrame.OpenBlock(to);
                    to.Bytes(_results.Written);
                    ServerFrame.CloseBlock(to, block);
                });
                _results.Clear();
                return answer;
            }
        }

        public override Task<Request?> Receive() => Task.FromResult<Request?>(null);

        public override void Close()
        {
        }

        public override void Dispose()
        {
        }
    }
}
