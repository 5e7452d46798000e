/*
 * Checks and deciphers messages made of ciphertext followed by a 32-byte HMAC, where count covers
 * both. The overloads either return a new array or fill the caller's through Decode, and both ways
 * pass IsGood before anything is deciphered. Initialize must have succeeded first, since it sets
 * the key, start value and HMAC key used here.
 */
using System.Security.Cryptography;
using System.Text;

namespace tbx;

public sealed partial class TbxCryptoAC
{
    private const int NoRoom = -1;

    /// <summary>Throws when the message was changed or is of another key.</summary>
    public string DecodeToString(byte[] data) => DecodeToString(data, 0, data.Length);

    /// <summary>
    /// A range outside the array ends in the same exception, because IsGood turns it into null too.
    /// </summary>
    public string DecodeToString(byte[] data, int index, int count) =>
        Encoding.UTF8.GetString(DecodeToBinary(data, index, count) ?? throw new CryptographicException("The message was changed, or is of another key."));

    /// <returns>Null when the message was changed or is of another key.</returns>
    [Spare]
    public byte[]? DecodeToBinary(byte[]? data) => DecodeToBinary(data, 0, data?.Length ?? 0);

    public byte[]? DecodeToBinary(byte[]? data, int index, int count) => IsGood(data, index, count, true) ? Decipher(data!, index, count) : null;

    /// <summary>
    /// An empty result passes 0, not NoRoom, so a good message with ciphertext still gives true,
    /// with destLength 0.
    /// </summary>
    [Spare]
    public bool DecodeToBinary(byte[]? data, int index, int count, byte[]? result, out int destLength) =>
        Decode(data, index, count, result, result?.Length ?? 0, true, out destLength);

    /// <param name="resultLength">The most bytes to write.</param>
    [Spare]
    public bool DecodeToBinary(byte[]? data, int index, int count, byte[]? result, int resultLength, out int destLength) =>
        Decode(data, index, count, result, resultLength > 0 ? resultLength : NoRoom, true, out destLength);

    /// <summary>The HMAC is there, but nobody looks at it.</summary>
    [Spare]
    public byte[]? DecodeToBinaryWithoutHMacCheck(byte[]? data, int index, int count) =>
        IsGood(data, index, count, false) ? Decipher(data!, index, count) : null;

    [Spare]
    public bool DecodeToBinaryWithoutHMacCheck(byte[]? data, int index, int count, byte[]? result, int resultLength, out int destLength) =>
        Decode(data, index, count, result, resultLength > 0 ? resultLength : NoRoom, false, out destLength);

    /// <summary>
    /// Does not test the range itself: a count below 32 throws, which IsGood rules out beforehand.
    /// With index 0 and count 48, the HMAC of bytes 0 to 15 is compared with bytes 16 to 47.
    /// </summary>
    public bool DecodeCheckHMac(byte[] data, int index, int count)
    {
        Span<byte> mac = stackalloc byte[HMacSize];
        HMACSHA256.HashData(_macKey, data.AsSpan(index, count - HMacSize), mac);
        return CryptographicOperations.FixedTimeEquals(mac, data.AsSpan(index + count - HMacSize, HMacSize));
    }

    private bool Decode(byte[]? data, int index, int count, byte[]? result, int resultLength, bool checkHMac, out int destLength)
    {
        destLength = 0;
        if (result is null || resultLength == NoRoom || !IsGood(data, index, count, checkHMac))
        {
            return false;
        }
        ReadOnlySpan<byte> message = data.AsSpan(index, count - HMacSize);
        int room = Math.Min(resultLength, result.Length);
        // The plain text is never longer than the ciphertext, so with this much room it can go
        // straight into result.
        if (room >= message.Length)
        {
            destLength = Cipher.DecryptCbc(message, IV, result);
            return true;
        }
        // The text may still fit once its padding is gone: 5 bytes come from a 16-byte block and
        // fit a room of 10. A room of 3 gets the first 3 bytes, and the answer is still true.
        byte[] plain = Cipher.DecryptCbc(message, IV);
        destLength = Math.Min(room, plain.Length);
        plain.AsSpan(0, destLength).CopyTo(result);
        return true;
    }

    private byte[] Decipher(byte[] data, int index, int count) => Cipher.DecryptCbc(data.AsSpan(index, count - HMacSize), IV);

    /// <summary>
    /// The order matters, as the HMAC is calculated only over a range known to exist. Subtracting
    /// index from the length avoids the overflow that index + count could have.
    /// </summary>
    private bool IsGood(byte[]? data, int index, int count, bool checkHMac) =>
        data is not null && index >= 0 && count >= HMacSize && index < data.Length && count <= data.Length - index
            && (!checkHMac || DecodeCheckHMac(data, index, count));
}
