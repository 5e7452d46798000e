using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A colour with alpha; each channel runs from 0 to 1, not premultiplied.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Colour(float R, float G, float B, float A = 1f)
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);

    public Colour WithAlpha(float alpha) => new(R, G, B, alpha);

    /// <summary>From "RRGGBB" or "RRGGBBAA"; anything else gives white, so that a typing error shows.</summary>
    public static Colour Hex(ReadOnlySpan<char> text)
    {
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint v))
        {
            return White;
        }
        if (text.Length == 6)
        {
            v = (v << 8) | 0xFF;
        }
        return FromBytes((byte)(v >> 24), (byte)(v >> 16), (byte)(v >> 8), (byte)v);
    }

    public static Colour FromBytes(byte r, byte g, byte b, byte a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    public static Colour Mix(Colour a, Colour b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    }

    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Red in the lowest byte, as vertex colours are uploaded.</summary>
    public uint ToRgba32() => Byte(R) | (Byte(G) << 8) | (Byte(B) << 16) | (Byte(A) << 24);

    public Vector4 ToVector() => new(R, G, B, A);

    private static uint Byte(float v) => (uint)(Math.Clamp(v, 0, 1) * 255f + 0.5f);
}
