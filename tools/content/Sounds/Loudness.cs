namespace ContentBuilder.Sounds;

/// <summary>How loud ears find a sound: low notes count for less than their power, high ones for more (the K weighting of broadcasts).</summary>
public static class Loudness
{
    /// <param name="sound">Left and right, at <see cref="Instrument.Rate"/>.</param>
    /// <returns>The weighted root mean square.</returns>
    public static float Of(float[][] sound) => MathF.Sqrt(sound.Average(static side => Power(side)));

    private static float Power(float[] side)
    {
        var shelf = new Filter(1.530841, -2.650979, 1.169079, -1.663655, 0.712595);
        var high = new Filter(1, -2, 1, -1.989170, 0.989199);
        double sum = 0;
        foreach (float sample in side)
        {
            double heard = high.Next(shelf.Next(sample));
            sum += heard * heard;
        }
        return (float)(sum / side.Length);
    }

    private struct Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double _first, _second;

        public double Next(double sample)
        {
            double result = b0 * sample + _first;
            _first = b1 * sample - a1 * result + _second;
            _second = b2 * sample - a2 * result;
            return result;
        }
    }
}
