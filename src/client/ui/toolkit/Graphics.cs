namespace yxMobile;

/// <summary>What the game hands to its drawing steps.</summary>
public partial class Graphics
{
    /// <returns>The colour as 0xAARRGGBB.</returns>
    public static int getColorOfRGB(int r, int g, int b, int blend) => (Math.Clamp(blend, 0, 255) << 24) | ((r & 255) << 16) | ((g & 255) << 8) | (b & 255);
}
