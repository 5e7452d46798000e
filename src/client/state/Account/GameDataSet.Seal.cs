using System.Security.Cryptography;

namespace yxMobile;

/// <summary>Keeps secrets on the device so that another installation cannot read them.</summary>
public sealed partial class GameDataSet
{
    // Changing one of these makes stored secrets unreadable; the player signs in again.
    private const string KeySuffix = "m4TqZ81wLrX0cVb7", VectorSuffix = "Jd9sKe27HuPy3nAf", HashSuffix = "gW5oRi60QxNt8zCk";
    private const string SealSalt = "bE2vMl94YaUj6hDp";

    /// <param name="name">What it is: one secret cannot be passed off as another.</param>
    private static string Seal(string name, string secret)
    {
        if (secret.Length == 0)
        {
            return "";
        }
        using TbxCryptoAC cipher = SealCipher(name);
        return Convert.ToBase64String(cipher.Encode(secret));
    }

    /// <returns>Null when it was changed or comes from elsewhere.</returns>
    private static string? Unseal(string name, string text)
    {
        try
        {
            using TbxCryptoAC cipher = SealCipher(name);
            return cipher.DecodeToString(Convert.FromBase64String(text));
        }
        catch (Exception e) when (e is FormatException or CryptographicException or ArgumentException or InvalidOperationException or NullReferenceException)
        {
            return null;
        }
    }

    private static TbxCryptoAC SealCipher(string name)
    {
        string material = name + getUuidEncoded();
        TbxCryptoAC cipher = new();
        cipher.Initialize(TbxCryptoAC.MakeKey(material + KeySuffix, SealSalt), TbxCryptoAC.MakeKey(material + VectorSuffix, SealSalt),
            TbxCryptoAC.MakeKey(material + HashSuffix, SealSalt));
        return cipher;
    }
}
