/*
 * Cuts a file of joined JPEG pictures apart, draws a tune and writes both as one film. The number
 * of pictures sets the length of the film, and so the length of the sound.
 */
using ContentBuilder.Sounds;

namespace ContentBuilder.Films;

/// <summary>What a new character sees first. The engine took its pictures (docs/films.md); the tune is added here.</summary>
public sealed class OpeningFilm : IContentMaker
{
    private const string Film = "MV000001", Pictures = "films/opening.mjpeg";
    private const int Width = 1280, Height = 720, Rate = 24;

    private const string Tune = "strings D4 for 3400 loud 0.3 + strings G4 for 3000 at 3200 loud 0.3 + strings A4 for 3600 at 6000 loud 0.35 + strings D5 for 4200 at 9400 loud 0.3"
        + " + bell D5 at 400 + bell F#5 at 1200 + bell A5 at 2000 + bell G5 at 3200 + bell B5 at 4000 + bell A5 at 4800"
        + " + bell E5 at 6000 + bell A5 at 6800 + bell C#6 at 7600 + bell D6 at 9500 + bell A5 at 10100 + bell F#5 at 10700 + bell D5 at 11500"
        + " + strings D4 for 3000 at 13000 loud 0.3 + strings A4 for 3000 at 13000 loud 0.25 + bell A4 at 12900 + bell D5 at 13700 + bell F#5 at 14500 + bell D6 at 15200";

    public void Make(ContentOutput output)
    {
        byte[][] pictures = [.. Split(output.ReadBytes(Pictures))];
        // Multiplies before it divides, so that less than one sample is lost: 48 pictures give two
        // seconds of sound.
        float[] tune = new float[pictures.Length * Instrument.Rate / Rate];
        Instrument.Add(tune, EffectMaker.Draw(Tune, peak: 0.5f), 0, 1);
        output.Raw(Film, AviFile.Write(Width, Height, Rate, pictures, tune));
    }

    /// <summary>The pictures follow each other. Nothing but the start of a JPEG file has these bytes.</summary>
    private static IEnumerable<byte[]> Split(byte[] film)
    {
        byte[] start = [0xFF, 0xD8, 0xFF];
        for (int at = 0, next; at < film.Length; at = next)
        {
            // Searches behind the picture's own start, which would otherwise be found again. The
            // result counts from there: with pictures of 100 and 80 bytes it is 97, so next is
            // 100; then nothing is found and the rest is the last picture. An empty film yields
            // none.
            int length = film.AsSpan(at + start.Length).IndexOf(start);
            next = length < 0 ? film.Length : at + start.Length + length;
            yield return film[at..next];
        }
    }
}
