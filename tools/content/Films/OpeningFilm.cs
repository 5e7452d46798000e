using ContentBuilder.Sounds;
using ContentBuilder.Vectors;
using static ContentBuilder.Films.FilmShapes;

namespace ContentBuilder.Films;

/// <summary>
/// What a new character sees first: the evening comes over the land, the lighthouse wakes with a yawn, and lanterns rise to the game's name.
/// </summary>
public sealed class OpeningFilm : IContentMaker
{
    private const string Film = "MV000001";
    private const int Width = 480, Height = 270, Rate = 12, Seconds = 14, Shore = 204;

    /// <summary>Seconds at which the walk along the coast ends, the lamp wakes, and the name comes.</summary>
    private const double WalkEnds = 6.5, LampWakes = 6, NameComes = 9.5;

    private const int CoastLength = 1100, WalkLength = CoastLength - Width, HillsLength = 720, LighthouseX = 900, LampY = 74;

    private const string Tune = "strings D4 for 3400 loud 0.3 + strings G4 for 3000 at 3200 loud 0.3 + strings A4 for 3600 at 6000 loud 0.35 + strings D5 for 4200 at 9400 loud 0.3"
        + " + bell D5 at 400 + bell F#5 at 1200 + bell A5 at 2000 + bell G5 at 3200 + bell B5 at 4000 + bell A5 at 4800"
        + " + bell E5 at 6000 + bell A5 at 6800 + bell C#6 at 7600 + bell D6 at 9500 + bell A5 at 10100 + bell F#5 at 10700 + bell D5 at 11500";

    public void Make(ContentOutput output)
    {
        (Canvas sky, Canvas hills, Canvas coast) = (Sky(), Hills(), Coast());
        var letters = new TypeFace(output.ReadBytes("fonts/ZenMaruGothic_900Black.ttf"));
        Outline name = letters.Write("Fernhollow Online", 44, 0.2f, out float width).Moved(Matrix3x2.CreateTranslation((Width - width) / 2, 128));
        byte[][] pictures = [.. Enumerable.Range(0, Rate * Seconds).AsParallel().AsOrdered().Select(i => Picture(sky, hills, coast, name, i / (double)Rate))];
        float[] tune = new float[Seconds * Instrument.Rate];
        Instrument.Add(tune, EffectMaker.Draw(Tune, peak: 0.5f), 0, 1);
        output.Raw(Film, AviFile.Write(Width, Height, Rate, pictures, tune));
    }

    private static Canvas Sky()
    {
        var canvas = new Canvas(Width, Height);
        Outline all = Shape((0, 0), (Width, 0), (Width, Height), (0, Height));
        canvas.Fill(all, Brush.Down(Colour.Hex("23245E"), Colour.Hex("F2A28C"), all));
        for (int i = 0; i < 40; i++)
        {
            canvas.Fill(Circle(i * 197 % Width, i * 71 % 110, 0.6 + i % 3 * 0.3), new(Colour.Hex("FFF3DC")), opacity: 0.7f);
        }
        canvas.Fill(Circle(372, 52, 19), new(Colour.Hex("FFF0CF")));
        return canvas;
    }

    private static Canvas Hills()
    {
        var canvas = new Canvas(HillsLength, Height);
        canvas.Fill(Shape((0, Height), (0, 150), (80, 104), (150, 150), (240, 86), (330, 152), (430, 110), (520, 156), (610, 96), (HillsLength, 148), (HillsLength, Height)),
            new(Colour.Hex("7A5A9E")));
        canvas.Fill(Shape((0, Height), (0, 176), (110, 142), (230, 178), (340, 146), (470, 180), (590, 150), (HillsLength, 176), (HillsLength, Height)),
            new(Colour.Hex("5B4A93")));
        return canvas;
    }

    private static Canvas Coast()
    {
        var canvas = new Canvas(CoastLength, Height);
        Outline sea = Shape((0, Shore + 22), (CoastLength, Shore + 22), (CoastLength, Height), (0, Height));
        canvas.Fill(sea, Brush.Down(Colour.Hex("C77F95"), Colour.Hex("3A3A80"), sea));
        canvas.Fill(Shape((0, 186), (200, 194), (420, Shore), (760, Shore), (840, 192), (980, 190), (1040, 226), (0, 236)), new(Colour.Hex("3B6B6B")));
        for (int i = 0; i < 16; i++) // the wood, where the walk begins
        {
            double x = 12 + i * 25, foot = 194 + i % 3 * 7, high = 46 + i * 17 % 26;
            canvas.Fill(Shape((x - 2, foot), (x + 2, foot), (x + 2, foot - high * 0.4), (x - 2, foot - high * 0.4)), new(Colour.Hex("4A3A55")));
            canvas.Fill(Shape((x - high * 0.3, foot - high * 0.25), (x, foot - high), (x + high * 0.3, foot - high * 0.25)), new(Colour.Hex(i % 2 == 0 ? "2F5F63" : "3D7A70")));
        }
        foreach ((int i, string roof) in ((string[])["E9775F", "3FA7A0", "E9A352", "7C7FD0", "E9775F", "3FA7A0"]).Index())
        {
            canvas.House(450 + i * 52, 168 + i % 2 * 8, Shore + 4, roof);
        }
        canvas.Fill(Shape((LighthouseX - 20, 194), (LighthouseX - 12, 88), (LighthouseX + 12, 88), (LighthouseX + 20, 194)), new(Colour.Hex("F3E4DC")));
        canvas.Fill(Shape((LighthouseX - 17.5, 160), (LighthouseX - 15.5, 134), (LighthouseX + 15.5, 134), (LighthouseX + 17.5, 160)), new(Colour.Hex("E9775F")));
        canvas.Fill(Shape((LighthouseX - 18, 94), (LighthouseX - 15, 85), (LighthouseX + 15, 85), (LighthouseX + 18, 94)), new(Colour.Hex("4E8C83")));
        foreach (int side in (int[])[-1, 1]) // the claws around the flame
        {
            canvas.Fill(Shape((LighthouseX + side * 8, 87), (LighthouseX + side * 22, 70), (LighthouseX + side * 19, 52), (LighthouseX + side * 6, 36),
                (LighthouseX + side * 14, 54), (LighthouseX + side * 16, 69), (LighthouseX + side * 14, 87)), new(Colour.Hex("8F84A8")));
        }
        return canvas;
    }

    /// <param name="time">Seconds from the start.</param>
    private static byte[] Picture(Canvas sky, Canvas hills, Canvas coast, Outline name, double time)
    {
        double way = Eased(time / WalkEnds);
        int gone = (int)Math.Round(way * WalkLength);
        var canvas = new Canvas(Width, Height);
        canvas.Draw(sky);
        canvas.Draw(hills, -(int)Math.Round(way * (HillsLength - Width)));
        double lampX = LighthouseX - gone, awake = Eased((time - LampWakes) / 1.5);
        if (awake > 0)
        {
            ShineOver(canvas, lampX, time, (float)awake);
        }
        canvas.Draw(coast, -gone);
        Wake(canvas, lampX, awake);
        for (int i = 0; i < 18; i++)
        {
            double since = time - LampWakes - 1 - i * 0.22;
            if (since > 0)
            {
                double x = 16 + i * 163 % (Width - 32) + Math.Sin(since + i) * 6;
                canvas.Lantern(x, Shore - since * (22 + i % 4 * 5), 4 + i * 7 % 6, (float)Math.Min(1, since));
            }
        }
        float named = (float)Eased((time - NameComes) / 1.2);
        if (named > 0)
        {
            canvas.Fill(name.Moved(Matrix3x2.CreateTranslation(0, 2.5f)), new(Colour.Hex("23245E")), opacity: named * 0.8f);
            canvas.Fill(name, new(Colour.Hex("FFF3DC")), opacity: named);
        }
        double dark = Math.Max(1 - time, time - (Seconds - 1)); // from black, and back
        if (dark > 0)
        {
            canvas.Fill(Shape((0, 0), (Width, 0), (Width, Height), (0, Height)), new(Colour.Hex("000000")), opacity: (float)Math.Min(1, dark));
        }
        return canvas.ToPng();
    }

    /// <summary>The two beams of the lamp turn behind the coast.</summary>
    private static void ShineOver(Canvas canvas, double lampX, double time, float awake)
    {
        const double reach = 520, half = 50;
        double turn = Math.Abs(Math.Cos((time - LampWakes) * 0.9)); // towards the viewer and away it cannot be seen
        foreach (int side in (int[])[-1, 1])
        {
            double end = lampX + side * reach;
            canvas.Fill(Shape((lampX, LampY - 3), (end, LampY - half), (end, LampY + half), (lampX, LampY + 3)), new(Colour.Hex("FFE9A8")),
                opacity: (float)(0.3 * awake * turn));
        }
    }

    /// <summary>The flame stretches like somebody who yawns, and stays bright.</summary>
    private static void Wake(Canvas canvas, double lampX, double awake)
    {
        const double foot = LampY + 11;
        double high = 7 + awake * 24 + Math.Sin(awake * Math.PI) * 9, half = 4 + awake * 5;
        canvas.Glow(lampX, LampY, 12 + awake * 30, (float)(0.08 + awake * 0.2));
        Flame(half, high, "FFB45E");
        Flame(half * 0.55, high * 0.6, "FFF3C4");

        void Flame(double wide, double tall, string colour) => canvas.Fill(
            Shape((lampX, foot), (lampX - wide, foot - tall * 0.3), (lampX - wide * 0.5, foot - tall * 0.65), (lampX, foot - tall),
                (lampX + wide * 0.5, foot - tall * 0.65), (lampX + wide, foot - tall * 0.3)), new(Colour.Hex(colour)));
    }

    private static double Eased(double share) => Math.Clamp(share, 0, 1) is var s ? s * s * (3 - 2 * s) : 0;
}
