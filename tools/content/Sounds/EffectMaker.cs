using System.Globalization;

namespace ContentBuilder.Sounds;

/// <summary>
/// Makes the short sounds of "sounds/effects.txt". A line is a name and the notes that make it: "Select: wood A5 + glass D6 at 30 loud 0.5".
/// </summary>
public sealed class EffectMaker : IContentMaker
{
    private const string Source = "sounds/effects.txt";

    /// <summary>Of a sound's highest sample.</summary>
    private const float Inaudible = 0.002f;

    private const float FadeSeconds = 0.2f;

    public void Make(ContentOutput output)
    {
        string[] lines = output.ReadText(Source).Split('\n');
        ContentPackage[] packages = [output.Package("SE000010"), output.Package("SE000020"), output.Package("SE000030")];
        string folder = "";
        float loud = 0.5f, end = Inaudible;
        for (int i = 0; i < lines.Length; i++)
        {
            string line = lines[i].Trim();
            if (line.Length == 0 || line[0] == '#')
            {
                continue;
            }
            try
            {
                string[] parts = line.Split(": ", 2);
                if (parts[0] == "folder")
                {
                    folder = parts[1] == "none" ? "" : parts[1];
                }
                else if (parts[0] == "peak")
                {
                    loud = float.Parse(parts[1], CultureInfo.InvariantCulture);
                }
                else if (parts[0] == "end")
                {
                    end = float.Parse(parts[1], CultureInfo.InvariantCulture);
                }
                else
                {
                    byte[] wav = SoundFile.Wav(Draw(parts[1], loud, end));
                    output.BuiltIn($"Sounds/{folder}{parts[0]}.wav", wav);
                    if (folder == "SE/")
                    {
                        // The servers hand the same sounds out again in three packages.
                        packages[i % 3].Add(parts[0] + ".wav", wav);
                    }
                }
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException or KeyNotFoundException)
            {
                throw new ContentException(Source, i + 1, e.Message);
            }
        }
    }

    /// <param name="peak">The highest sample of the result.</param>
    /// <param name="end">Once it rings more softly than this share of the peak, it fades out.</param>
    public static float[] Draw(string recipe, float peak, float end = Inaudible)
    {
        var notes = new List<(float[] Sound, int Start, float Level)>();
        foreach (string note in recipe.Split(" + "))
        {
            string[] words = note.Split(' ');
            float Word(string name, float otherwise) =>
                Array.IndexOf(words, name) is > 0 and int at ? float.Parse(words[at + 1], CultureInfo.InvariantCulture) : otherwise;
            float[] sound = Instrument.All[words[0]].Play(Pitch.Read(words[1]), Word("for", 150) / 1000);
            notes.Add((sound, (int)(Word("at", 0) / 1000 * Instrument.Rate), Word("loud", 1)));
        }
        float[] mix = new float[notes.Max(static n => n.Start + n.Sound.Length)];
        foreach ((float[] sound, int start, float level) in notes)
        {
            // Each voice counts from its own peak, so that "loud" means the same for wood and wind.
            Instrument.Add(mix, sound, start, level / MathF.Max(1e-6f, sound.Max(MathF.Abs)));
        }
        float highest = mix.Max(MathF.Abs);
        int last = Array.FindLastIndex(mix, s => MathF.Abs(s) > highest * end);
        float fade = end > Inaudible ? FadeSeconds * Instrument.Rate : 1;
        return [.. mix.Take(last + (int)fade).Select((s, i) => s / highest * peak * Math.Clamp((last + fade - i) / fade, 0, 1))];
    }
}
