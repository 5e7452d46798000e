using System.Runtime.InteropServices;

namespace Engine;

/// <summary>How one node turns, moves or grows in an animation of a glTF file.</summary>
/// <param name="path">Of the node.</param>
/// <param name="values">A curved track has three for each time: the slope that leads there, the value, the slope that leads on.</param>
internal readonly struct Track(string path, string? interpolation, GltfRows times, GltfRows values)
{
    private const string Curved = "CUBICSPLINE";

    public string Path => path;

    public bool IsCurved { get; } = interpolation == Curved;

    /// <summary>Each value stays until the next one.</summary>
    public bool Jumps { get; } = interpolation == "STEP";

    public int Count { get; } = Math.Min(times.Count, interpolation == Curved ? values.Count / 3 : values.Count);

    /// <summary>In seconds.</summary>
    public float TimeOf(int key) => times.Read<float>(key);

    public T ValueOf<T>(int key) where T : unmanaged => values.Read<T>(IsCurved ? key * 3 + 1 : key);

    /// <param name="share">From this key, 0, to the next one, 1.</param>
    public T CurveAt<T>(int key, float share) where T : unmanaged
    {
        float width = TimeOf(key + 1) - TimeOf(key), square = share * share, cube = square * share;
        T from = ValueOf<T>(key), to = ValueOf<T>(key + 1), start = values.Read<T>(key * 3 + 2), end = values.Read<T>(key * 3 + 3), result = default;
        Span<float> into = Floats(ref result), a = Floats(ref from), b = Floats(ref to), slopeA = Floats(ref start), slopeB = Floats(ref end);
        for (int i = 0; i < into.Length; i++)
        {
            into[i] = (2 * cube - 3 * square + 1) * a[i] + (3 * square - 2 * cube) * b[i]
                + width * ((cube - 2 * square + share) * slopeA[i] + (cube - square) * slopeB[i]);
        }
        return result;
    }

    private static Span<float> Floats<T>(ref T value) where T : unmanaged => MemoryMarshal.Cast<T, float>(MemoryMarshal.CreateSpan(ref value, 1));
}
