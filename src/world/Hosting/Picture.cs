namespace World;

/// <summary>A PNG file.</summary>
public sealed record Picture(byte[] Bytes);
