/*
 * Draws a looping film of lanterns over a photograph and writes it with its tune, plus one picture
 * as a still. Night shrinks the photograph once; Picture then copies it for each moment and draws
 * the lanterns from the share of the film alone, so pictures can be made in any order.
 */
using ContentBuilder.Sounds;
using ContentBuilder.Vectors;
using StbImageSharp;

namespace ContentBuilder.Films;

/// <summary>The short film on the town's video board: lanterns rise over the harbour. It ends as it begins.</summary>
public sealed class LanternFilm : IContentMaker
{
    private const string Film = "VB000010", Still = "VB000011";
    private const int Width = 480, Height = 270, Rate = 12, Seconds = 8, Lanterns = 15;

    private const string Tune = "bell D5 + bell A5 at 1000 + bell F#5 at 2000 + bell A4 at 3000 + bell B4 at 4000 + bell D5 at 5000 + bell E5 at 6000"
        + " + strings D4 for 3400 loud 0.35 + strings A4 for 3000 at 3800 loud 0.3";

    public void Make(ContentOutput output)
    {
        Canvas night = Night(output);
        // AsOrdered keeps the pictures in the order of the film. The share runs from 0 to 95/96
        // and never reaches 1, which would show the first picture twice when the film repeats.
        byte[][] pictures = [.. Enumerable.Range(0, Rate * Seconds).AsParallel().AsOrdered().Select(i => Picture(night, i / (double)(Rate * Seconds)))];
        float[] tune = new float[Seconds * Instrument.Rate];
        Instrument.Add(tune, EffectMaker.Draw(Tune, peak: 0.5f), 0, 1);
        output.Raw(Film, AviFile.Write(Width, Height, Rate, pictures, tune));
        // The picture at one second.
        output.Raw(Still, pictures[Rate]);
    }

    /// <summary>The engine took the picture: the harbour at dusk.</summary>
    private static Canvas Night(ContentOutput output)
    {
        ImageResult photograph = ImageResult.FromMemory(output.ReadBytes("pictures/map2D/map_20.jpg"), ColorComponents.RedGreenBlueAlpha);
        var canvas = new Canvas(Width, Height);
        for (int y = 0; y < photograph.Height; y++)
        {
            for (int x = 0; x < photograph.Width; x++)
            {
                int from = (y * photograph.Width + x) * 4;
                // Adds each pixel to the one it falls on; W gains 255 each time and so keeps the
                // count. Reds of 100 and 200 give 300/510, about 0.59, and W becomes 1. The
                // photograph must be at least as large as the canvas both ways, or some pixels
                // would be divided by 0.
                canvas.Pixels[y * Height / photograph.Height * Width + x * Width / photograph.Width] +=
                    new Vector4(photograph.Data[from], photograph.Data[from + 1], photograph.Data[from + 2], byte.MaxValue);
            }
        }
        for (int i = 0; i < canvas.Pixels.Length; i++)
        {
            canvas.Pixels[i] /= canvas.Pixels[i].W; // the mean of all that fell on it
        }
        return canvas;
    }

    /// <param name="share">Of the film.</param>
    private static byte[] Picture(Canvas night, double share)
    {
        var canvas = new Canvas(Width, Height);
        canvas.Draw(night);
        for (int i = 0; i < Lanterns; i++)
        {
            double way = (share + i * 0.618) % 1, size = 6 + i * 7 % 10; // each rises once, and all are spread evenly
            // The sway makes one full turn while way goes from 0 to 1, and the body is above the
            // upper edge by then, so its jump back to the start is not seen. There it fades in
            // over the first eighth of its way.
            double x = 30 + i * 263 % (Width - 60) + Math.Sin((way + i * 0.3) * Math.Tau) * 9, y = 232 - way * 260;
            canvas.Lantern(x, y, size, (float)Math.Min(1, way * 8));
        }
        return canvas.ToPng();
    }
}
