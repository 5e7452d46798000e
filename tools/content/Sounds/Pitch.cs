namespace ContentBuilder.Sounds;

public static class Pitch
{
    /// <summary>"A4" is 440, "F#5" a raised note, a bare number a frequency.</summary>
    public static float Read(string text)
    {
        if (float.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out float hertz))
        {
            return hertz;
        }
        int step = text.Length < 2 ? -1 : "C D EF G A B".IndexOf(text[0], StringComparison.Ordinal);
        if (step < 0 || text[0] == ' ' || !char.IsAsciiDigit(text[^1]))
        {
            throw new FormatException($"\"{text}\" is no note such as F#5.");
        }
        return Of(step + (text[1] == '#' ? 1 : 0) + 12 * (text[^1] - '0' + 1));
    }

    /// <param name="key">In half steps; 69 is A4.</param>
    public static float Of(int key) => 440 * MathF.Pow(2, (key - 69) / 12f);
}
