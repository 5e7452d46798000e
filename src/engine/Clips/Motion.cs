namespace Engine;

/// <summary>The poses of a clip at shared times: turns, moves and scales of nodes. Read-only once made.</summary>
/// <remarks>Each group names its nodes by their path in the model, and holds their values time after time.</remarks>
internal sealed class Motion(float[] times, Motion.Group<Quaternion> turns, Motion.Group<Vector3> moves, Motion.Group<Vector3> scales)
{
    public Group<Quaternion> Turns { get; } = turns;
    public Group<Vector3> Moves { get; } = moves;
    public Group<Vector3> Scales { get; } = scales;

    /// <summary>The last pose at or before a time, and how far it is to the next, 0 to 1.</summary>
    /// <param name="hint">Where the last search ended.</param>
    public void Find(float time, ref int hint, out float share)
    {
        int last = times.Length - 1, i = Math.Clamp(hint, 0, last);
        if (time < times[i])
        {
            i = 0; // it looped or was rewound
        }
        while (i < last && times[i + 1] <= time)
        {
            i++;
        }
        hint = i;
        share = i == last || time <= times[i] ? 0 : (time - times[i]) / (times[i + 1] - times[i]);
    }

    public readonly record struct Group<T>(string[] Paths, T[] Values)
    {
        public int Count => Paths.Length;

        public ReadOnlySpan<T> At(int time) => Values.AsSpan(time * Paths.Length, Paths.Length);
    }
}
