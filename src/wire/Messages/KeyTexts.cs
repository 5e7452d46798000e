namespace Wire;

/// <summary>The texts that both sides add to the seed of a connection to make its keys. A setting of the build and of the server; never log them.</summary>
public sealed record KeyTexts(string Salt, string Key, string Iv, string Mac)
{
    /// <summary>For this machine's own world and for tests.</summary>
    public static KeyTexts Development { get; } = new("DevSalt000000001", "DevKey0000000001", "DevIv00000000001", "DevMac0000000001");

    public override string ToString() => nameof(KeyTexts);
}
