using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace wrap;

/// <summary>
/// Makes stored records unreadable to the eye and finds damaged ones. A record names its own key, so any reader of this installation can
/// read it.
/// </summary>
/// <remarks>
/// Base64 of: length of the enciphered part, length of the data, CRC-16 of the data, key name, start value, enciphered part, eight zeros.
/// Numbers have 32 bits, the most significant byte first.
/// </remarks>
public static class Scramble
{
    private const string KeySetting = "record_key";
    private const int KeyLength = 16;
    private const int NameSize = 8;
    private const int HeaderSize = 28;
    private const int TailSize = 8;

    /// <summary>The part of the key that all records of this installation share. It is made at the first use.</summary>
    private static string KEY =>
        StoredSettings.GetOrMake(KeySetting, static () => RandomNumberGenerator.GetString("abcdefghijklmnopqrstuvwxyz", KeyLength));

    [Spare]
    public static string encode(string text, string key1) => encode(Encoding.UTF8.GetBytes(text), key1);

    /// <param name="key1">The name of the key: at most 8 bytes are used.</param>
    public static string encode(byte[] bytes, string key1)
    {
        while (Encoding.UTF8.GetByteCount(key1) > NameSize)
        {
            key1 = key1[..^1];
        }
        int padding = Blowfish.BlockSize - bytes.Length % Blowfish.BlockSize;
        int size = bytes.Length + padding;
        byte[] record = new byte[HeaderSize + size + TailSize];
        BinaryPrimitives.WriteInt32BigEndian(record, size);
        BinaryPrimitives.WriteInt32BigEndian(record.AsSpan(4), bytes.Length);
        BinaryPrimitives.WriteInt32BigEndian(record.AsSpan(8), Util.crc16_sum_range(0, bytes, 0, bytes.Length));
        Encoding.UTF8.GetBytes(key1, record.AsSpan(12));
        Span<byte> iv = record.AsSpan(20, Blowfish.BlockSize);
        RandomNumberGenerator.Fill(iv);
        Span<byte> body = record.AsSpan(HeaderSize, size);
        bytes.CopyTo(body);
        body[bytes.Length..].Fill((byte)padding);
        new Blowfish(KeyOf(key1)).Encrypt(body, iv);
        return Convert.ToBase64String(record);
    }

    /// <returns>Null when the record is damaged or was made with another key. Throws when it is no Base64.</returns>
    public static byte[]? decode(string text)
    {
        byte[] record = Convert.FromBase64String(text);
        if (record.Length < HeaderSize)
        {
            return null;
        }
        int size = BinaryPrimitives.ReadInt32BigEndian(record);
        int length = BinaryPrimitives.ReadInt32BigEndian(record.AsSpan(4));
        if (size <= 0 || size % Blowfish.BlockSize != 0 || length < 0 || length > size || size > record.Length - HeaderSize)
        {
            return null;
        }
        ReadOnlySpan<byte> name = record.AsSpan(12, NameSize);
        int end = name.IndexOf((byte)0);
        string key1 = Encoding.UTF8.GetString(end < 0 ? name : name[..end]);
        byte[] body = record.AsSpan(HeaderSize, size).ToArray();
        new Blowfish(KeyOf(key1)).Decrypt(body, record.AsSpan(20, Blowfish.BlockSize));
        return Util.crc16_sum_range(0, body, 0, length) == BinaryPrimitives.ReadInt32BigEndian(record.AsSpan(8)) ? body[..length] : null;
    }

    [Spare]
    public static string? decodeToString(string text) => decode(text) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>Two characters give a byte; one that is left over is dropped.</summary>
    private static byte[] KeyOf(string name)
    {
        string text = $"{name}_{KEY}";
        byte[] key = new byte[text.Length / 2];
        for (int i = 0; i < key.Length; i++)
        {
            key[i] = unchecked((byte)(Value(text[2 * i]) * 16 + Value(text[2 * i + 1])));
        }
        return key;
    }

    private static int Value(char c) => char.IsAsciiDigit(c) ? c - '0' : char.IsAsciiLetter(c) ? char.ToLowerInvariant(c) - 'a' + 10 : 0;
}
