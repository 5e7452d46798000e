using System.Security.Cryptography;
using System.Text;

namespace tbx;

/// <summary>AES in CBC mode, with an HMAC-SHA256 of the ciphertext behind it. Nothing is deciphered before that has been checked.</summary>
/// <remarks>Both sides hold key, start value and HMAC key; none of them is in the message. One thread at a time.</remarks>
public sealed partial class TbxCryptoAC : IDisposable
{
    private const int IvSize = 16;
    private const int HMacSize = HMACSHA256.HashSizeInBytes;

    private Aes? m_aes;
    private byte[] _macKey = [];

    public byte[] IV => Cipher.IV;

    private Aes Cipher => m_aes ?? throw new InvalidOperationException("The cipher has no key.");

    /// <returns>16 bytes.</returns>
    public static byte[] MakeKey(string keyword, string salt) => MD5.HashData(Encoding.UTF8.GetBytes(keyword + salt));

    /// <returns>False when an argument is missing, all zero or of the wrong size.</returns>
    public bool Initialize(byte[]? key, byte[]? iv, byte[]? hashKey)
    {
        if (!CheckArray(key) || !CheckArray(iv, IvSize) || !CheckArray(hashKey))
        {
            return false;
        }
        Dispose();
        m_aes = Aes.Create();
        m_aes.Key = key!;
        m_aes.IV = iv!;
        _macKey = [.. hashKey!];
        return true;
    }

    /// <summary>With a start value of its own; <see cref="IV"/> tells it.</summary>
    [Spare]
    public bool Initialize(byte[]? key, byte[]? hashKey) => Initialize(key, RandomNumberGenerator.GetBytes(IvSize), hashKey);

    public byte[] Encode(string str) => Encode(Encoding.UTF8.GetBytes(str));

    public byte[] Encode(byte[] data) => Encode(data, 0, data.Length);

    public byte[] Encode(byte[] data, int index, int count)
    {
        byte[] result = new byte[Cipher.GetCiphertextLengthCbc(count) + HMacSize];
        Encode(data, index, count, result, out _);
        return result;
    }

    /// <summary>Throws when the result is too small.</summary>
    /// <param name="destLength">With the HMAC.</param>
    public bool Encode(byte[] data, int index, int count, byte[] result, out int destLength)
    {
        destLength = 0;
        int length = Cipher.EncryptCbc(data.AsSpan(index, count), IV, result);
        if (!HMACSHA256.TryHashData(_macKey, result.AsSpan(0, length), result.AsSpan(length), out _))
        {
            throw new ArgumentException("The result has no room for the HMAC.", nameof(result));
        }
        destLength = length + HMacSize;
        return true;
    }

    public void Dispose()
    {
        m_aes?.Dispose();
        m_aes = null;
        CryptographicOperations.ZeroMemory(_macKey);
    }

    private static bool CheckArray(byte[]? array, int checkSize = 0) =>
        array is { Length: > 0 } && (checkSize < 1 || array.Length == checkSize) && array.AsSpan().ContainsAnyExcept((byte)0);
}
