using System.Net.Sockets;

namespace Desktop;

/// <summary>
/// Tells another program of this user what the screen shows, one line of JSON for each line that it sends to a local socket. It changes
/// nothing in the game: who wants to play sends keys and clicks to the window.
/// </summary>
internal sealed class Inspector : IDisposable
{
    private readonly string _file;
    private readonly Socket _socket = new(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);

    /// <param name="file">Where the socket is made.</param>
    public Inspector(string file)
    {
        _file = file;
        if (new FileInfo(file) is { Exists: true, Length: > 0 })
        {
            throw new HostException($"{file} is a file with something in it. --inspect needs a name for a socket.");
        }
        File.Delete(file); // the socket of a game that was killed
        _socket.Bind(new UnixDomainSocketEndPoint(file));
        if (!OperatingSystem.IsWindows())
        {
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }
        _socket.Listen();
        _ = AnswerAll();
    }

    public void Dispose()
    {
        _socket.Dispose();
        File.Delete(_file);
    }

    private async Task AnswerAll()
    {
        try
        {
            while (true)
            {
                using Socket caller = await _socket.AcceptAsync();
                await Answer(caller);
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            // The game ends.
        }
    }

    private static async Task Answer(Socket caller)
    {
        try
        {
            using var stream = new NetworkStream(caller);
            byte[] asked = new byte[256];
            for (int length; (length = await stream.ReadAsync(asked)) > 0;)
            {
                for (int lines = asked.AsSpan(0, length).Count((byte)'\n'); lines > 0; lines--) // what stands in them does not matter
                {
                    var report = new TaskCompletionSource<byte[]>(TaskCreationOptions.RunContinuationsAsynchronously);
                    MainThread.Post(() => report.SetResult(ScreenReport.Write()));
                    await stream.WriteAsync(await report.Task);
                }
            }
        }
        catch (IOException)
        {
            // The caller has gone.
        }
    }
}
