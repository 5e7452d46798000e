/*
 * Turns the text of a tune into two sample arrays that loop without a gap. The constructor takes
 * in tempo, order and chords, but only stores the voice lines, so these may stand before the
 * chords they use. Play then walks the order and hands each voice line of a part to PlayLine,
 * which mixes its notes into the shared arrays from the sample where the part starts. Both passes
 * handle single lines inside Guard, which ties a fault to its place in the text.
 */
using System.Globalization;

namespace ContentBuilder.Sounds;

/// <summary>
/// A tune written as text (docs/content.md tells how). It is played as a loop: what still rings at the end sounds on at the start.
/// </summary>
public sealed class Score
{
    private readonly string _file;
    /// <summary>
    /// By part, one chord for each bar. Root is a key as Pitch.Of takes it; Steps are half steps
    /// above it.
    /// </summary>
    private readonly Dictionary<string, (int Root, int[] Steps)[]> _chords = [];
    private readonly List<(string Part, string[] Words, int Line)> _lines = [];
    /// <summary>
    /// Parts in playing order, repeats allowed. Without an "order" line the loop has no samples.
    /// </summary>
    private string[] _order = [];
    private float _beat = 0.8f;
    private int _beats = 4;

    /// <param name="file">For messages.</param>
    public Score(string file, string text)
    {
        _file = file;
        // Voice lines before the first "part" go under this empty name, which no order can hold,
        // so they stay silent.
        string part = "";
        string[] lines = text.Split('\n');
        for (int i = 0; i < lines.Length; i++)
        {
            string[] words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            int line = i + 1;
            Guard(line, () =>
            {
                switch (words.ElementAtOrDefault(0))
                {
                    case null or "#":
                        break;
                    // The second word is beats a minute, the fourth beats a bar: 90 gives 60 / 90
                    // = 0.667 seconds a beat.
                    case "beats":
                        (_beat, _beats) = (60 / Number(words[1]), int.Parse(words[3]));
                        break;
                    case "order":
                        _order = words[1..];
                        break;
                    case "part":
                        part = words[1];
                        break;
                    case "chords":
                        _chords[part] = [.. words[1..].Select(Chord)];
                        break;
                    default:
                        _lines.Add((part, words, line));
                        break;
                }
            });
        }
    }

    /// <returns>Left and right, as long as the loop.</returns>
    public float[][] Play()
    {
        // Cut to whole samples once, so that the part starts and the total length, both multiples
        // of it, agree exactly.
        int bar = (int)(_beat * _beats * Instrument.Rate);
        int length = bar * _order.Sum(p => _chords[p].Length);
        float[][] sound = [new float[length], new float[length]];
        // The fixed seed repeats the same variations in each build. Every note draws from it in
        // turn, so adding one changes those after it.
        var random = new Random(7);
        int start = 0;
        foreach (string part in _order)
        {
            foreach ((string _, string[] words, int line) in _lines.Where(l => l.Part == part))
            {
                Guard(line, () => PlayLine(words, _chords[part], start, bar, sound, random));
            }
            // Moves on only after all lines of the part, since they sound together from the same
            // start.
            start += bar * _chords[part].Length;
        }
        return sound;
    }

    // A voice, its level, its place from -1 (left) to 1, a colon, then "chords", "steps ...", "low ..." (an octave lower) or notes with their beats.
    private void PlayLine(string[] words, (int Root, int[] Steps)[] chords, int start, int bar, float[][] sound, Random random)
    {
        Instrument voice = Instrument.All[words[0]];
        float level = Number(words[1]), place = Number(words[2]);
        string[] notes = words[4..];
        if (notes[0] == "chords")
        {
            for (int b = 0; b < chords.Length; b++)
            {
                foreach (int step in chords[b].Steps)
                {
                    Note(chords[b].Root + 12 + step, b * bar, _beats);
                }
            }
        }
        else if (notes[0] is "steps" or "low")
        {
            int octave = notes[0] == "low" ? 0 : 12;
            // Numbers count the notes of the bar's chord upwards: 1 its root, 4 or 5 the root an octave higher. Equal lengths fill the bar.
            string[] steps = notes[1..];
            for (int b = 0; b < chords.Length; b++)
            {
                (int root, int[] chord) = chords[b];
                for (int i = 0; i < steps.Length; i++)
                {
                    if (steps[i] != "-")
                    {
                        int n = int.Parse(steps[i]) - 1;
                        // With three chord notes, "4" gives n = 3: chord[0] plus 12, the root an
                        // octave up. "0" gives index -1, which Guard reports. Multiplying before
                        // dividing keeps rounding from adding up over the bar.
                        Note(root + octave + chord[n % chord.Length] + 12 * (n / chord.Length), b * bar + i * bar / steps.Length, _beats / (float)steps.Length);
                    }
                }
            }
        }
        else
        {
            float at = 0;
            foreach (string note in notes.Where(static n => n != "|"))
            {
                string[] pair = note.Split(':');
                float beats = Number(pair[1]);
                if (pair[0] != "-")
                {
                    Put(voice.Play(Pitch.Read(pair[0]), beats * _beat), (int)(at * _beat * Instrument.Rate));
                }
                at += beats;
            }
            // The tolerance lets rounded lengths pass: twelve notes of 0.333 make 3.996 of 4
            // beats.
            if (MathF.Abs(at - chords.Length * _beats) > 0.01f)
            {
                throw new FormatException($"The notes fill {at} beats, the part has {chords.Length * _beats}.");
            }
        }

        void Note(int key, int when, float beats) => Put(voice.Play(Pitch.Of(key), beats * _beat), when);

        void Put(float[] note, int when)
        {
            // No hand strikes twice alike.
            float strength = level * (0.88f + 0.24f * (float)random.NextDouble());
            when += start + random.Next(Instrument.Rate / 120);
            (float right, float left) = MathF.SinCos((place + 1) * MathF.PI / 4);
            int length = sound[0].Length;
            // Wraps the note round the loop. In a loop of 1000, a note of 300 at 900 is added at
            // 900 and again at -100, so its last 200 samples sound from 0 on. This relies on
            // Instrument.Add leaving out what falls outside the array.
            for (int from = -when % length; from < note.Length; from += length)
            {
                Instrument.Add(sound[0], note, -from, strength * left);
                Instrument.Add(sound[1], note, -from, strength * right);
            }
        }
    }

    /// <summary>"D", "Bm7", "Gmaj7", "Dadd9", "Asus4": the root lies between D2 and C#3.</summary>
    private static (int Root, int[] Steps) Chord(string name)
    {
        int length = name.Length > 1 && name[1] == '#' ? 2 : 1;
        // Undoes Pitch.Of to get the key back from the frequency; rounding removes the float
        // error. "F#m" reads "F#2", key 42, and leaves "m" for the steps.
        int key = (int)MathF.Round(69 + 12 * MathF.Log2(Pitch.Read(name[..length] + "2") / 440));
        int[] steps = name[length..] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "add9" => [0, 4, 7, 14],
            "sus4" => [0, 5, 7],
            "sus2" => [0, 2, 7],
            "5" => [0, 7],
            _ => throw new FormatException($"\"{name}\" is no known chord."),
        };
        // C and C# in octave 2 are keys 36 and 37, below D2 at 38, so they move up to 48 and 49.
        return (key < 38 ? key + 12 : key, steps);
    }

    private void Guard(int line, Action act)
    {
        try
        {
            act();
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException or KeyNotFoundException)
        {
            throw new ContentException(_file, line, e.Message);
        }
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
