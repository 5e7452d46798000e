/*
 * Packs four channels into one int, and replaces a single one by unpacking the others and packing
 * again through set.
 */
namespace zq3d;

/// <summary>Colours packed as 0xAARRGGBB. Components are kept between 0 and 255.</summary>
[Spare]
public static class Color
{
    public static int saturation(int v) => Math.Clamp(v, 0, 255);

    /// <summary>
    /// Clamped first, a channel cannot spill into its neighbour's bits.
    /// </summary>
    public static int set(int r, int g, int b, int a) => (saturation(a) << 24) | (saturation(r) << 16) | (saturation(g) << 8) | saturation(b);

    public static int setRed(int c, int r) => set(r, getGreen(c), getBlue(c), getAlpha(c));

    public static int setGreen(int c, int g) => set(getRed(c), g, getBlue(c), getAlpha(c));

    public static int setBlue(int c, int b) => set(getRed(c), getGreen(c), b, getAlpha(c));

    public static int setAlpha(int c, int a) => set(getRed(c), getGreen(c), getBlue(c), a);

    public static int getRed(int c) => (c >> 16) & 255;

    public static int getGreen(int c) => (c >> 8) & 255;

    public static int getBlue(int c) => c & 255;

    /// <summary>
    /// The shift copies the sign bit down; without the mask, alpha 255 would read as -1.
    /// </summary>
    public static int getAlpha(int c) => (c >> 24) & 255;
}
