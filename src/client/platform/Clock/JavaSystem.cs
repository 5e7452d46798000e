namespace wrap;

/// <summary>The client's two clocks, in milliseconds since 1970 UTC. Any thread.</summary>
public sealed class JavaSystem
{
    public static readonly DateTime Jan1970 = DateTime.UnixEpoch;

    /// <summary>Milliseconds by which the wall clock has to leave the steady one to count as set, or as gone on while the machine slept.</summary>
    private const long LeastJump = 100;

    private static Course s_course = Course.Begin(TimeProvider.System);

    /// <summary>Where the time comes from. Tests put their own here.</summary>
    public static TimeProvider Source
    {
        get => s_course.Source;
        set => s_course = Course.Begin(value);
    }

    /// <summary>The clock for all waits: it begins with the wall clock and follows its jumps forward, so that sleep counts. It never goes back.</summary>
    public static long currentTimeMillisStatic()
    {
        Course course = s_course;
        long steady = SteadyMillis(course.Source), lead = Millis(course.Source) - steady, jump = lead - course.WallLead;
        if (Math.Abs(jump) >= LeastJump && SteadyMillis(course.Source) - steady < LeastJump / 2) // else the thread was interrupted between the two clocks
        {
            Course next = course with { WallLead = lead, Lead = course.Lead + Math.Max(jump, 0) };
            return Interlocked.CompareExchange(ref s_course, next, course) == course ? steady + next.Lead : currentTimeMillisStatic();
        }
        return steady + course.Lead;
    }

    /// <summary>Milliseconds since any time: for lengths that no jump may stretch, such as those of frames.</summary>
    public static long steadyTimeMillis() => SteadyMillis(Source);

    /// <summary>The wall clock, for what is stored or told to servers. It jumps when the machine's time is set.</summary>
    public static long wallTimeMillis() => Millis(Source);

    private static long Millis(TimeProvider source) => (long)(source.GetUtcNow().UtcDateTime - Jan1970).TotalMilliseconds;

    private static long SteadyMillis(TimeProvider source) => (long)source.GetElapsedTime(0).TotalMilliseconds;

    /// <param name="Lead">Milliseconds by which the client's clock goes before the steady one.</param>
    /// <param name="WallLead">The same for the wall clock, when it was last seen to jump.</param>
    private sealed record Course(TimeProvider Source, long Lead, long WallLead)
    {
        public static Course Begin(TimeProvider source)
        {
            long lead = -SteadyMillis(source) + Millis(source);
            return new(source, lead, lead);
        }
    }

    [Spare]
    public long currentTimeMillis() => currentTimeMillisStatic();

    [Spare]
    public systemTime getTime()
    {
        DateTime now = Source.GetLocalNow().DateTime;
        Log.Info($"{now} {now.Date}");
        return new systemTime(now);
    }
}
