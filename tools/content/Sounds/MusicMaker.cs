namespace ContentBuilder.Sounds;

/// <summary>Plays the tunes of "music" and gives each to all the places that ask for it.</summary>
public sealed class MusicMaker : IContentMaker
{
    private const string Table = "music/places.csv";

    public void Make(ContentOutput output)
    {
        var places = CsvSource.Rows(output.ReadText(Table)).ToArray();
        var tunes = places.Select(static p => p.Fields[1]).Distinct().AsParallel().ToDictionary(static t => t, t => Record(output, $"music/{t}.txt"));
        foreach ((int _, string[] fields) in places)
        {
            output.Package(fields[0]).Add(fields[0] + ".ogg", tunes[fields[1]]);
            if (fields[2] == "yes")
            {
                output.BuiltIn($"Sounds/{fields[0]}.ogg", tunes[fields[1]]);
            }
        }
    }

    private static byte[] Record(ContentOutput output, string file)
    {
        float[][] sound = new Score(file, output.ReadText(file)).Play();
        Room.Add(sound, 0.9f);
        // All tunes are equally loud, and soft enough to leave room for the effects.
        float gain = MathF.Min(0.1f / Loudness.Of(sound), 0.8f / sound.Max(static s => s.Max(MathF.Abs)));
        sound = [.. sound.Select(s => Array.ConvertAll(s, v => v * gain))];
        return SoundFile.Ogg(sound, 0.3f);
    }
}
