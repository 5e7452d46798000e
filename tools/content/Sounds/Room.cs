namespace ContentBuilder.Sounds;

/// <summary>The room that a tune is played in: eight echoes on each side that feed themselves, softened by four short ones.</summary>
public static class Room
{
    private static readonly int[] s_echoes = [1557, 1617, 1491, 1422, 1277, 1356, 1188, 1116];
    private static readonly int[] s_soft = [225, 556, 441, 341];

    /// <summary>Adds the room to a loop, which is run through twice so that the end's echo lies under the start.</summary>
    public static void Add(float[][] sound, float wet)
    {
        float[][] echo = [.. sound.Select(static (side, i) => Echo(side, 23 * i))];
        for (int side = 0; side < sound.Length; side++)
        {
            for (int i = 0; i < sound[side].Length; i++)
            {
                sound[side][i] += (echo[side][i] * 0.75f + echo[^(side + 1)][i] * 0.25f) * wet;
            }
        }
    }

    private static float[] Echo(float[] dry, int spread)
    {
        const float feedback = 0.86f, damp = 0.35f;
        float[] wet = new float[dry.Length];
        float[][] lines = [.. s_echoes.Select(n => new float[n + spread])];
        float[][] softeners = [.. s_soft.Select(n => new float[n + spread])];
        float[] dull = new float[lines.Length];
        int[] at = new int[lines.Length + softeners.Length];
        // Two seconds before the start are enough to fill the room.
        for (int i = -Math.Min(2 * Instrument.Rate, dry.Length); i < dry.Length; i++)
        {
            float input = dry[(i + dry.Length) % dry.Length] * 0.03f, sum = 0;
            for (int l = 0; l < lines.Length; l++)
            {
                ref float slot = ref lines[l][at[l]];
                sum += slot;
                dull[l] = slot * (1 - damp) + dull[l] * damp;
                slot = input + dull[l] * feedback;
                at[l] = at[l] + 1 < lines[l].Length ? at[l] + 1 : 0;
            }
            for (int s = 0, l = lines.Length; s < softeners.Length; s++, l++)
            {
                ref float slot = ref softeners[s][at[l]];
                float held = slot;
                slot = sum + held * 0.5f;
                sum = held - sum;
                at[l] = at[l] + 1 < softeners[s].Length ? at[l] + 1 : 0;
            }
            if (i >= 0)
            {
                wet[i] = sum;
            }
        }
        return wet;
    }
}
