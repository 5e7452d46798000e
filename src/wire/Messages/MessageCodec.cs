using System.Buffers.Binary;
using System.IO.Compression;
using System.Security.Cryptography;

namespace Wire;

/// <summary>Turns frames into the binary messages of a connection and back: deflated when large, enciphered and signed. One thread at a time.</summary>
/// <remarks>
/// [u8 kind][u32 size of the content][AES-128-CBC of the content][HMAC-SHA256 of that]. A deflated content begins with the length of the
/// frame.
/// </remarks>
public sealed class MessageCodec : IDisposable
{
    public const byte Plain = 0x00;
    public const byte Deflated = 0x5A;

    /// <summary>Shorter frames go as they are.</summary>
    public const int DeflateFrom = 513;

    private const int Head = 5;
    private const int MacSize = HMACSHA256.HashSizeInBytes;

    /// <summary>No deflated byte stands for more than so many.</summary>
    private const int MostRatio = 1032;

    private readonly CbcChain _encipher;
    private readonly CbcChain _decipher;
    private readonly IncrementalHash _mac;
    private readonly Inflater _inflater = new();
    private readonly CompressionLevel _level;
    private byte[] _sealing = new byte[4096];
    private byte[] _opening = new byte[4096];
    private byte[] _inflated = [];
    private Thrift _sealed, _opened;

    /// <param name="level">How hard it tries to make messages short. Who sends many files, which are packed already, takes the fastest.</param>
    public MessageCodec(MessageKeys keys, CompressionLevel level = CompressionLevel.Optimal)
    {
        _level = level;
        _encipher = new(keys, enciphers: true);
        _decipher = new(keys, enciphers: false);
        _mac = IncrementalHash.CreateHMAC(HashAlgorithmName.SHA256, keys.Mac);
    }

    /// <summary>Adds the message of a frame.</summary>
    public void Seal(ReadOnlySpan<byte> frame, ByteWriter message)
    {
        if (_sealed.IsTooLong(_sealing.Length, frame.Length))
        {
            _sealing = new byte[Thrift.Usual];
        }
        bool deflates = frame.Length >= DeflateFrom;
        int size = deflates ? Deflate(frame) : frame.Length;
        int padded = size / CbcChain.Block * CbcChain.Block + CbcChain.Block;
        Grow(ref _sealing, padded, size);
        if (!deflates)
        {
            frame.CopyTo(_sealing);
        }
        _sealing.AsSpan(size, padded - size).Fill((byte)(padded - size));
        _encipher.Run(_sealing, padded);
        message.U8(deflates ? Deflated : Plain).I32(size).Bytes(_sealing.AsSpan(0, padded));
        _mac.AppendData(_sealing, 0, padded);
        _mac.GetHashAndReset(message.Add(MacSize));
    }

    /// <param name="most">Bytes that the frame may have.</param>
    /// <param name="frame">Valid until the next call.</param>
    public OpenResult Open(ReadOnlySpan<byte> message, int most, out ReadOnlySpan<byte> frame)
    {
        frame = default;
        int count = message.Length - Head - MacSize;
        if (count < 0 || !IsSigned(message.Slice(Head, count), message[^MacSize..]))
        {
            return OpenResult.Refused;
        }
        if (count == 0 || count % CbcChain.Block != 0)
        {
            return OpenResult.Damaged;
        }
        if (_opened.IsTooLong(_opening.Length, count))
        {
            (_opening, _inflated) = (new byte[Thrift.Usual], []);
        }
        Grow(ref _opening, count);
        message.Slice(Head, count).CopyTo(_opening);
        _decipher.Run(_opening, count);
        int padding = _opening[count - 1];
        if (padding is 0 or > CbcChain.Block || _opening.AsSpan(count - padding, padding).ContainsAnyExcept((byte)padding))
        {
            return OpenResult.Damaged;
        }
        int size = count - padding;
        if (message[0] == Deflated)
        {
            return Inflate(size, most, out frame);
        }
        frame = _opening.AsSpan(0, size);
        return size <= most ? OpenResult.Opened : OpenResult.TooLong;
    }

    public void Dispose()
    {
        _encipher.Dispose();
        _decipher.Dispose();
        _mac.Dispose();
    }

    private static void Grow(ref byte[] bytes, int size, int keep = 0)
    {
        if (bytes.Length < size)
        {
            byte[] longer = new byte[Math.Max(size, 2 * bytes.Length)];
            bytes.AsSpan(0, Math.Min(keep, bytes.Length)).CopyTo(longer);
            bytes = longer;
        }
    }

    private bool IsSigned(ReadOnlySpan<byte> content, ReadOnlySpan<byte> signature)
    {
        Span<byte> mac = stackalloc byte[MacSize];
        _mac.AppendData(content);
        _mac.GetHashAndReset(mac);
        return CryptographicOperations.FixedTimeEquals(mac, signature);
    }

    /// <returns>The size of the content.</returns>
    private int Deflate(ReadOnlySpan<byte> frame)
    {
        Grow(ref _sealing, frame.Length + (frame.Length >> 3) + (frame.Length >> 6) + 64); // the most that deflate makes of it
        using var into = new MemoryStream(_sealing);
        Span<byte> length = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, frame.Length);
        into.Write(length);
        using (var zlib = new ZLibStream(into, _level, leaveOpen: true))
        {
            zlib.Write(frame);
        }
        return (int)into.Position;
    }

    /// <summary>What the stream leaves of the announced length stays 0.</summary>
    private OpenResult Inflate(int size, int most, out ReadOnlySpan<byte> frame)
    {
        frame = default;
        int length = size < 4 ? -1 : BinaryPrimitives.ReadInt32BigEndian(_opening);
        if (length < 0 || length > (long)size * MostRatio)
        {
            return OpenResult.Damaged;
        }
        if (length > most)
        {
            return OpenResult.TooLong;
        }
        Grow(ref _inflated, length);
        if (!_inflater.TryInflate(_opening.AsSpan(4, size - 4), _inflated.AsSpan(0, length), out int written))
        {
            return OpenResult.Damaged;
        }
        _inflated.AsSpan(written, length - written).Clear();
        frame = _inflated.AsSpan(0, length);
        return OpenResult.Opened;
    }
}
