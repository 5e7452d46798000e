namespace Server;

/// <summary>
/// How fast the world answers one player. The game sends a few messages a second, and more while it loads; what is above the limit waits in
/// the line. Else whoever talks without end would tell the others more than their clients can read.
/// </summary>
internal sealed class Pace
{
    private const int MostInSecond = 500;

    private long _since;
    private int _answered;

    /// <returns>Milliseconds until another message may be answered. 0: it may be now, and counts.</returns>
    public int Take()
    {
        long now = Environment.TickCount64;
        if (now - _since >= 1000)
        {
            (_since, _answered) = (now, 0);
        }
        if (_answered == MostInSecond)
        {
            return (int)(_since + 1000 - now);
        }
        _answered++;
        return 0;
    }
}
