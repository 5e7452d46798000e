namespace zq3d;

/// <summary>Numbers of the model layer's data files: the least significant byte comes first.</summary>
public sealed partial class Utilzq3d
{
    public static int byte2short(byte a, byte b) => a | (b << 8);

    public static int byte2int(byte a, byte b, byte c, byte d) => a | (b << 8) | (c << 16) | (d << 24);

    /// <param name="type">The width in bytes: 1, 2 or 4.</param>
    [Spare]
    public static int getValue(byte[] bytes, int offset, int type) => type switch
    {
        1 => bytes[offset],
        2 => byte2short(bytes[offset], bytes[offset + 1]),
        4 => byte2int(bytes[offset], bytes[offset + 1], bytes[offset + 2], bytes[offset + 3]),
        _ => 0,
    };
}
