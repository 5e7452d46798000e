/*
 * Holds keys and evaluates them with a binary search followed by a cubic Hermite blend of the two
 * neighbours' values and slopes. Linear and Ease build curves of two keys, which differ only in
 * their slopes.
 */
namespace Engine;

/// <summary>A value over time: cubic between keys, level before the first and after the last.</summary>
public sealed class Curve
{
    public Curve(params CurveKey[] keys) => Keys = keys;

    /// <summary>In the order of time.</summary>
    public CurveKey[] Keys { get; }

    /// <summary>
    /// The time of the last key, not the distance from the first.
    /// </summary>
    public float Length => Keys.Length == 0 ? 0 : Keys[^1].Time;

    public static Curve Linear(float fromTime, float fromValue, float toTime, float toValue)
    {
        float slope = toTime > fromTime ? (toValue - fromValue) / (toTime - fromTime) : 0;
        return new(new CurveKey(fromTime, fromValue, slope, slope), new CurveKey(toTime, toValue, slope, slope));
    }

    /// <summary>Level at both ends.</summary>
    public static Curve Ease(float fromTime, float fromValue, float toTime, float toValue) =>
        new(new CurveKey(fromTime, fromValue), new CurveKey(toTime, toValue));

    public float At(float time)
    {
        CurveKey[] keys = Keys;
        if (keys.Length == 0)
        {
            return 0;
        }
        // Written as a negation so that a time that is not a number also ends here.
        if (!(time > keys[0].Time))
        {
            return keys[0].Value;
        }
        if (time >= keys[^1].Time)
        {
            return keys[^1].Value;
        }
        int low = 0, high = keys.Length - 1;
        // Keeps keys[low].Time <= time < keys[high].Time, so the span below is above 0 even where
        // keys share a time.
        while (high - low > 1)
        {
            int middle = (low + high) / 2;
            (low, high) = keys[middle].Time <= time ? (middle, high) : (low, middle);
        }
        ref readonly CurveKey a = ref keys[low], b = ref keys[high];
        if (float.IsInfinity(a.Out) || float.IsInfinity(b.In))
        {
            return a.Value;
        }
        float span = b.Time - a.Time, t = (time - a.Time) / span, t2 = t * t, t3 = t2 * t;
        // Slopes are per unit of time, hence the factor span. From 0 to 10 over 2 seconds with
        // level ends, time 0.5 gives t = 0.25 and 0.15625 * 10 = 1.5625.
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.Out + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * b.In;
    }
}
