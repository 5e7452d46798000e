using ContentBuilder.Sounds;
using ContentBuilder.Vectors;
using static ContentBuilder.Films.FilmShapes;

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
        Canvas night = Night();
        byte[][] pictures = [.. Enumerable.Range(0, Rate * Seconds).AsParallel().AsOrdered().Select(i => Picture(night, i / (double)(Rate * Seconds)))];
        float[] tune = new float[Seconds * Instrument.Rate];
        Instrument.Add(tune, EffectMaker.Draw(Tune, peak: 0.5f), 0, 1);
        output.Raw(Film, AviFile.Write(Width, Height, Rate, pictures, tune));
        output.Raw(Still, pictures[Rate]);
    }

    private static Canvas Night()
    {
        var canvas = new Canvas(Width, Height);
        Outline all = Shape((0, 0), (Width, 0), (Width, Height), (0, Height)), sea = Shape((0, 200), (Width, 200), (Width, Height), (0, Height));
        canvas.Fill(all, Brush.Down(Colour.Hex("2B2C6B"), Colour.Hex("F2A28C"), all));
        canvas.Fill(Shape((0, 200), (70, 150), (130, 178), (210, 132), (300, 184), (390, 146), (Width, 200)), new(Colour.Hex("7A5A9E")));
        canvas.Fill(sea, Brush.Down(Colour.Hex("C77F95"), Colour.Hex("3A3A80"), sea));
        foreach ((int i, string roof) in ((string[])["E9775F", "3FA7A0", "E9775F", "E9A352", "7C7FD0"]).Index())
        {
            int x = 14 + i * 46, top = 166 + i % 2 * 10;
            canvas.House(x, top, ground: 214, roof);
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
            double x = 30 + i * 263 % (Width - 60) + Math.Sin((way + i * 0.3) * Math.Tau) * 9, y = 232 - way * 260;
            canvas.Lantern(x, y, size, (float)Math.Min(1, way * 8));
        }
        return canvas.ToPng();
    }
}
