namespace debugTools;

/// <summary>Counts named events of a frame.</summary>
public static partial class MemReport
{
    /// <summary>The frame is over.</summary>
    public static void reset() => NotBuilt.Yet();
}
