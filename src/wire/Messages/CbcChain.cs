using System.Security.Cryptography;

namespace Wire;

/// <summary>AES in CBC mode, always from the same start value. One transform serves all messages, so that a message allocates nothing.</summary>
/// <remarks>The transform itself goes on from the last block of the message before. The first block of a message takes that back.</remarks>
internal sealed class CbcChain : IDisposable
{
    public const int Block = 16;

    private readonly ICryptoTransform _transform;
    private readonly bool _enciphers;

    /// <summary>The start value, mixed with the last enciphered block.</summary>
    private readonly byte[] _mend = new byte[Block];
    private readonly byte[] _iv;

    public CbcChain(MessageKeys keys, bool enciphers)
    {
        using var aes = Aes.Create();
        (aes.Key, aes.IV, aes.Padding) = (keys.Key, keys.Iv, PaddingMode.None);
        _transform = enciphers ? aes.CreateEncryptor() : aes.CreateDecryptor();
        (_enciphers, _iv) = (enciphers, keys.Iv);
    }

    /// <param name="count">Whole blocks, changed in place.</param>
    public void Run(byte[] data, int count)
    {
        Span<byte> last = stackalloc byte[Block];
        if (_enciphers)
        {
            Mix(data, _mend);
        }
        else
        {
            data.AsSpan(count - Block, Block).CopyTo(last);
        }
        _transform.TransformBlock(data, 0, count, data, 0);
        if (_enciphers)
        {
            data.AsSpan(count - Block, Block).CopyTo(last);
        }
        else
        {
            Mix(data, _mend);
        }
        _iv.CopyTo(_mend, 0);
        Mix(_mend, last);
    }

    public void Dispose() => _transform.Dispose();

    private static void Mix(Span<byte> block, ReadOnlySpan<byte> with)
    {
        for (int i = 0; i < Block; i++)
        {
            block[i] ^= with[i];
        }
    }
}
