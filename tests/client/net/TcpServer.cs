/*
 * Plays the front server over plain TCP for the client tests. The constructor starts listening,
 * Accept wraps each new connection in a TcpLine through Open, and Serve then handles the line on a
 * task of its own. Dispose ends the accept loop by disposing the listener, whose exception the
 * loop swallows.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Wire;

namespace ClientTests;

public sealed class TcpServer : FrontServer
{
    private readonly TcpListener _listener;

    public TcpServer()
    {
        _listener = new(IPAddress.Loopback, Port);
        _listener.Start();
        Task.Run(Accept);
    }

    public override void Dispose()
    {
        base.Dispose();
        _listener.Dispose();
    }

    private async Task Accept()
    {
        try
        {
            while (true)
            {
                TcpClient client = await _listener.AcceptTcpClientAsync();
                // Small writes go out without being held back, which matters when a test sends a
                // frame in pieces.
                client.NoDelay = true;
                TcpLine line = Open(_ => new TcpLine(client));
                // Not awaited, so that the loop can accept a second connection while the first is
                // served.
                _ = Task.Run(() => Serve(line));
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
        }
    }

    private sealed class TcpLine(TcpClient client) : Line
    {
        private readonly NetworkStream _stream = client.GetStream();

        public override void Send(ReadOnlySpan<byte> frame) => _stream.Write(frame);

        public override async Task<Request?> Receive()
        {
            byte[] head = new byte[4];
            // An end of the stream before a full head counts as a normal goodbye and gives null;
            // an end inside the frame throws.
            if (await _stream.ReadAtLeastAsync(head, 4, throwOnEndOfStream: false) < 4)
            {
                return null;
            }
            // The length leaves out itself and 4 further bytes: a head of 10 means 14 more bytes,
            // 18 in all.
            byte[] frame = [.. head, .. new byte[BinaryPrimitives.ReadInt32BigEndian(head) + 4]];
            await _stream.ReadExactlyAsync(frame.AsMemory(4));
            return ClientFrame.TryRead(frame, out int type, out ReadOnlySpan<byte> data)
                ? new(this, type, data.ToArray())
                : throw new IOException("The client sent nonsense.");
        }

        public override void Close() => Dispose();

        public override void Dispose()
        {
            _stream.Dispose();
            client.Dispose();
        }
    }
}
