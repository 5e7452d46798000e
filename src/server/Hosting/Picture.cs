namespace Server;

/// <summary>A PNG file.</summary>
public sealed record Picture(byte[] Bytes);
