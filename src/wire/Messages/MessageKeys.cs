using System.Security.Cryptography;
using System.Text;

namespace Wire;

/// <summary>The keys of one connection, 16 bytes each. Both sides make them from the seed that the server sends first.</summary>
public sealed record MessageKeys(byte[] Key, byte[] Iv, byte[] Mac)
{
    public const int SeedSize = 16;

    public static MessageKeys From(ReadOnlySpan<byte> seed, KeyTexts texts)
    {
        char[] digits = Convert.ToHexString(seed).ToCharArray();
        Array.Reverse(digits);
        string backwards = new(digits);
        return new(Make(backwards + texts.Key), Make(backwards + texts.Iv), Make(backwards + texts.Mac));

        byte[] Make(string keyword) => MD5.HashData(Encoding.UTF8.GetBytes(keyword + texts.Salt));
    }

    public override string ToString() => nameof(MessageKeys);
}
