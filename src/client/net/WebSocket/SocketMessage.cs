using System.Buffers;

namespace RMQ;

/// <summary>A received message. Its bytes go back to a pool when it is disposed of.</summary>
public readonly struct SocketMessage(byte[] bytes, int length, bool isBinary) : IDisposable
{
    public int Length => length;
    public bool IsBinary => isBinary;
    public ReadOnlySpan<byte> Bytes => bytes.AsSpan(0, length);

    public ReadOnlyMemory<byte> Memory => bytes.AsMemory(0, length);

    public void Dispose()
    {
        if (bytes is not null)
        {
            ArrayPool<byte>.Shared.Return(bytes);
        }
    }
}
