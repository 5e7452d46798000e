namespace Engine;

/// <summary>What a routine may wait for. An instance holds no progress, so a routine can keep one and yield it again.</summary>
public sealed class Wait
{
    internal enum Kind
    {
        GameTime, RealTime, EndOfFrame, FixedFrame, Test
    }

    public static readonly Wait EndOfFrame = new(Kind.EndOfFrame, 0, null);
    public static readonly Wait FixedFrame = new(Kind.FixedFrame, 0, null);

    private Wait(Kind what, double seconds, Func<bool>? test)
    {
        What = what;
        Length = seconds;
        Test = test;
    }

    internal Kind What { get; }
    internal double Length { get; }
    internal Func<bool>? Test { get; }

    /// <summary>Game time: it stands still while <see cref="FrameTime.Scale"/> is 0.</summary>
    public static Wait Seconds(double seconds) => new(Kind.GameTime, seconds, null);

    public static Wait RealSeconds(double seconds) => new(Kind.RealTime, seconds, null);

    public static Wait Until(Func<bool> test) => new(Kind.Test, 0, test);
}
