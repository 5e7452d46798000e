/*
 * Checks that TbxCryptoAC restores what it enciphered, refuses messages that were changed, cut
 * short or made with another key, and rejects unusable keys.
 */
using tbx;
using Xunit;

namespace ClientTests;

public sealed class CipherTests
{
    private static readonly byte[] s_key = TbxCryptoAC.MakeKey("key", "salt");

    /// <summary>
    /// Padding adds at least one byte, so 0 and 15 bytes fill one block of 16 and 16 bytes fill
    /// two. Another 32 bytes come on top: 16 + 32 = 48 and 32 + 32 = 64.
    /// </summary>
    [Theory]
    [InlineData(0, 48)]
    [InlineData(15, 48)]
    [InlineData(16, 64)]
    public void What_was_enciphered_comes_back_and_what_was_changed_does_not(int length, int size)
    {
        byte[] data = [.. Enumerable.Range(0, length).Select(static i => (byte)i)];
        using TbxCryptoAC cipher = Make(s_key);
        byte[] message = cipher.Encode(data);
        Assert.Equal(size, message.Length);
        using TbxCryptoAC same = Make(s_key);
        Assert.Equal(data, same.DecodeToBinary(message));
        using TbxCryptoAC other = Make(TbxCryptoAC.MakeKey("other", ""));
        // Only the third key differs here, so the refusal comes from the check of the message and
        // not from failed deciphering.
        Assert.Null(other.DecodeToBinary(message));
        byte[] part = new byte[8];
        Assert.True(same.DecodeToBinary(message, 0, size, part, out int written));
        // A buffer that is too small takes the beginning and the call still succeeds: 8 of 15
        // bytes, or 0 of none.
        Assert.Equal(Math.Min(8, length), written);
        message[size / 2] ^= 1;
        Assert.Null(same.DecodeToBinary(message));
        Assert.False(same.DecodeToBinary(message, 0, size, part, out _));
        Assert.Null(same.DecodeToBinary(message, 0, 31));
        Assert.Null(same.DecodeToBinary(message, size, size));
    }

    [Fact]
    public void Keys_that_are_none_are_refused()
    {
        using var cipher = new TbxCryptoAC();
        Assert.False(cipher.Initialize(s_key, new byte[15], s_key));
        Assert.False(cipher.Initialize(new byte[16], s_key, s_key));
        Assert.False(cipher.Initialize(s_key, s_key, []));
        Assert.True(cipher.Initialize([.. Enumerable.Repeat((byte)7, 16)], s_key));
        Assert.Equal(16, cipher.IV.Length);
        // Sixteen bytes need a message of 64, so 40 are too few.
        Assert.ThrowsAny<ArgumentException>(() => cipher.Encode(new byte[16], 0, 16, new byte[40], out _));
        Assert.Equal("あ", cipher.DecodeToString(cipher.Encode("あ")));
    }

    private static TbxCryptoAC Make(byte[] macKey)
    {
        var cipher = new TbxCryptoAC();
        Assert.True(cipher.Initialize(s_key, s_key, macKey));
        return cipher;
    }
}
