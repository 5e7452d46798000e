using System.Diagnostics;

namespace debugTools;

/// <summary>Measures spans of real time for the debug menu: one without a name, and any number by name. Main thread.</summary>
public sealed class Timer
{
    /// <summary>The maximum and minimum of a name start anew after so many records.</summary>
    private const int Window = 25;

    private static readonly long s_start = Stopwatch.GetTimestamp();

    private readonly Dictionary<string, TimeInfo> m_namedInfo = [];
    private readonly Dictionary<string, RecordInfo> m_records = [];
    private TimeInfo m_info;

    public static Timer Global { get; } = new();

    /// <summary>The unnamed span, in seconds.</summary>
    public float DeltaTime => m_info.Seconds;

    private static double Now => Stopwatch.GetElapsedTime(s_start).TotalSeconds;

    public void Start() => m_info = m_info with { StartTime = Now };

    /// <returns>Seconds since the start.</returns>
    public float Stop()
    {
        m_info = m_info with { StopTime = Now };
        return DeltaTime;
    }

    public void Start(string name) => m_namedInfo[name] = new(Now, StopTime: 0);

    /// <summary>Records the span of a name that was started.</summary>
    /// <returns>Seconds.</returns>
    public float Stop(string name)
    {
        TimeInfo span = m_namedInfo[name] with { StopTime = Now };
        m_namedInfo[name] = span;
        Record(name, span.Seconds);
        return span.Seconds;
    }

    /// <param name="time">Seconds.</param>
    public void Record(string name, float time)
    {
        float ms = time * 1000;
        bool isFirst = !m_records.TryGetValue(name, out RecordInfo last);
        int counter = (last.counter + 1) % Window;
        bool startsWindow = isFirst || counter == 0;
        m_records[name] = new(
            name,
            Delta: ms,
            Max: Math.Max(ms, startsWindow ? 0 : last.Max),
            Min: startsWindow ? ms : Math.Min(ms, last.Min),
            Average: last.Average == 0 ? ms : (ms + last.Average) / 2,
            counter);
    }

    /// <summary>Forgets the spans; the records stay.</summary>
    [Spare]
    public void Clear()
    {
        m_info = default;
        m_namedInfo.Clear();
    }

    [Spare]
    public KeyValuePair<string, float>[] GetRecord() => ByName(static record => record.Delta);

    [Spare]
    public KeyValuePair<string, float>[] GetMaxRecord() => ByName(static record => record.Max);

    [Spare]
    public KeyValuePair<string, float>[] GetAveRecord() => ByName(static record => record.Average);

    private KeyValuePair<string, float>[] ByName(Func<RecordInfo, float> value) =>
        [.. m_records.Values.Select(record => KeyValuePair.Create(record.Name, value(record)))];

    /// <summary>The spans of one name, in milliseconds.</summary>
    /// <param name="Delta">The last one.</param>
    public readonly record struct RecordInfo(string Name, float Delta, float Max, float Min, float Average, int counter);

    /// <summary>Seconds since the start, as doubles: floats lose the milliseconds after a few hours.</summary>
    private readonly record struct TimeInfo(double StartTime, double StopTime)
    {
        public float Seconds => (float)(StopTime - StartTime);
    }
}
