using System.Buffers.Binary;
using Microsoft.AspNetCore.Connections;
using Wire;

namespace Server;

/// <summary>A plain TCP connection: frames follow one another as they are.</summary>
internal sealed class TcpLine(ConnectionContext connection, LocalWorld world) : GameLine(world, connection.Features.Get<Visits.Visit>()!, connection.ConnectionClosed)
{
    private readonly Stream _from = connection.Transport.Input.AsStream();
    private readonly byte[] _received = new byte[MostMessage];

    public override void Dispose() => _from.Dispose();

    protected override async Task<bool> Read()
    {
        const int sizeBytes = 4;
        if (await _from.ReadAtLeastAsync(_received.AsMemory(0, sizeBytes), sizeBytes, throwOnEndOfStream: false).ConfigureAwait(false) < sizeBytes)
        {
            return false;
        }
        long size = BinaryPrimitives.ReadUInt32BigEndian(_received) + (long)ClientFrame.Overhead;
        if (size <= _received.Length)
        {
            await _from.ReadExactlyAsync(_received.AsMemory(sizeBytes, (int)size - sizeBytes)).ConfigureAwait(false);
            if (Take(_received.AsSpan(0, (int)size)))
            {
                return true;
            }
        }
        World.Note("A damaged message ends its connection.");
        Drop();
        return false;
    }

    protected override async ValueTask Write(ReadOnlyMemory<byte> frame, Damage? damage) =>
        await connection.Transport.Output.WriteAsync(frame).ConfigureAwait(false);

    protected override void Cut() => connection.Abort();
}
