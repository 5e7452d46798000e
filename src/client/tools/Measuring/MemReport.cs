namespace debugTools;

/// <summary>Counts named events, in the current frame and in total. Main thread.</summary>
public static class MemReport
{
    private static readonly Dictionary<string, int> frame = [], total = [];

    [Spare]
    public static void countup(string name)
    {
        frame[name] = count(name) + 1;
        total[name] = total.GetValueOrDefault(name) + 1;
    }

    /// <returns>In the current frame.</returns>
    [Spare]
    public static int count(string name) => frame.GetValueOrDefault(name);

    /// <summary>Writes both counts of every name to the log.</summary>
    [Spare]
    public static void dump()
    {
        foreach ((string name, int inTotal) in total)
        {
            Log.Info($"$$$ {name} = {count(name)} : {inTotal}");
        }
    }

    /// <summary>The frame is over.</summary>
    public static void reset()
    {
        lock (frame)
        {
            frame.Clear();
        }
    }
}
