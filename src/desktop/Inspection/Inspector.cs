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
        File.Delete(file);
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
            using var reader = new StreamReader(stream);
            while (await reader.ReadLineAsync() is not null)
            {
                var report = new TaskCompletionSource<byte[]>(TaskCreationOptions.RunContinuationsAsynchronously);
                MainThread.Post(() => report.SetResult(ScreenReport.Write()));
                await stream.WriteAsync(await report.Task);
            }
        }
        catch (IOException)
        {
            // The caller has gone.
        }
    }
}
