namespace yxMobile;

/// <summary>Colours as whole numbers: 0xAARRGGBB. Some data of the servers have red and blue changed over: 0xAABBGGRR.</summary>
public partial class Graphics
{
    /// <summary>The opacity of the colour that was made last.</summary>
    public static int m_alpha = 255;

    public static int getColorOfRGB(int r, int g, int b) => getColorOfRGB(r, g, b, 255);

    /// <param name="blend">Opacity, limited to 0 to 255. Of the others only the low 8 bits count.</param>
    public static int getColorOfRGB(int r, int g, int b, int blend)
    {
        m_alpha = Math.Clamp(blend, 0, 255);
        return (m_alpha << 24) | ((r & 255) << 16) | ((g & 255) << 8) | (b & 255);
    }

    [Spare]
    public static int getColorOfRGBLinearToGammaSpace(int r, int g, int b, int blend) =>
        Converted(r, g, b, blend, static c => c <= 0.0031308f ? c * 12.92f : c >= 1 ? 1 : 1.055f * MathF.Pow(c, 1 / 2.4f) - 0.055f);

    [Spare]
    public static int getColorOfRGBGammaToLinearSpace(int r, int g, int b, int blend) =>
        Converted(r, g, b, blend, static c => c <= 0.04045f ? c / 12.92f : c >= 1 ? 1 : MathF.Pow((c + 0.055f) / 1.055f, 2.4f));

    public static int getColorOfColor(Colour colour) => getColorOfRGB(Byte(colour.R), Byte(colour.G), Byte(colour.B), Byte(colour.A));

    public static Colour getFloatColorOfColor(int color) =>
        new(((color >> 16) & 255) / 255f, ((color >> 8) & 255) / 255f, (color & 255) / 255f, ((color >> 24) & 255) / 255f);

    public static Colour getFloatColorOfColorABGR(int color) => getFloatColorOfColor(getColor32OfColor(color));

    /// <summary>Changes red and blue over.</summary>
    public static int getColor32OfColor(int color) => (color & unchecked((int)0xFF00FF00)) | ((color & 255) << 16) | ((color >> 16) & 255);

    public static int getColorOfColorABGR(int color) => getColorOfRGB(color & 255, (color >> 8) & 255, (color >> 16) & 255, (color >> 24) & 255);

    private static int Byte(float channel) => (int)(Math.Clamp(channel, 0, 1) * 255);

    private static int Converted(int r, int g, int b, int blend, Func<float, float> to) =>
        getColorOfRGB((int)(to(r / 255f) * 255), (int)(to(g / 255f) * 255), (int)(to(b / 255f) * 255), blend);
}
