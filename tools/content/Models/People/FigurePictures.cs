/*
 * Paints a palette of swatches pixel by pixel, and draws eyes and mouth from SVG sources. Draw
 * reads the source as text and lets its caller change it before it is rendered, which is how the
 * eyes get their iris colours.
 */
using ContentBuilder.Vectors;

namespace ContentBuilder.Models.People;

/// <summary>The small pictures that give figures their colours and faces.</summary>
public static class FigurePictures
{
    private const int Side = 16; // pixels: four for each field

    /// <summary>Neighbours must not mix.</summary>
    public static readonly object Options = new { filter = "point" };

    public static byte[] Colours(Dyes dyes)
    {
        var canvas = new Canvas(Side, Side);
        for (int i = 0; i < Side * Side; i++)
        {
            // The whole-number divisions cut off, so "/ 4 * 4" does not cancel. Pixel 100 is in
            // row 6, column 4: 6 / 4 * 4 + 4 / 4 gives swatch 5.
            canvas.Pixels[i] = new(dyes[(Swatch)(i / Side / 4 * 4 + i % Side / 4)], 1);
        }
        return canvas.ToPng();
    }

    /// <param name="face">Its number in the game.</param>
    public static byte[] Eyes(ContentOutput output, int face) => DrawEyes(output, face).ToPng();

    public static Canvas DrawEyes(ContentOutput output, int face)
    {
        (string dark, string light) = Wardrobe.EyeColours[0]; // those of the sources
        (string shape, (string Dark, string Light) iris, _) = Wardrobe.Face(face);
        return Draw(output, $"figures/eyes/{shape}.svg",
            text => text.Replace(dark, iris.Dark, StringComparison.OrdinalIgnoreCase).Replace(light, iris.Light, StringComparison.OrdinalIgnoreCase));
    }

    public static byte[] Mouth(ContentOutput output) => DrawMouth(output).ToPng();

    public static Canvas DrawMouth(ContentOutput output) => Draw(output, "figures/mouth.svg", static text => text);

    private static Canvas Draw(ContentOutput output, string file, Func<string, string> change) => new SvgPicture(file, change(output.ReadText(file))).Draw(1);
}
