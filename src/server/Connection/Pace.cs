namespace Server;

/// <summary>
/// How fast the world answers one player. The game sends a few messages a second, and more while it loads; what is above the limit waits in
/// the line. Else whoever talks without end would tell the others more than their clients can read.
/// </summary>
internal sealed class Pace
{
    private const int Milliseconds = 100, MostMeanwhile = 50;

    /// <summary>A part of a file holds the world up as long as a short message for each of so many bytes.</summary>
    private const int BytesOfMessage = 1 << 15;

    private long _since;
    private int _answered;

    /// <returns>Milliseconds until another message may be answered. 0: it may be now, and counts.</returns>
    public int Take()
    {
        long now = Environment.TickCount64;
        if (now - _since >= Milliseconds)
        {
            (_since, _answered) = (now, 0);
        }
        if (_answered >= MostMeanwhile)
        {
            return (int)(_since + Milliseconds - now);
        }
        _answered++;
        return 0;
    }

    /// <summary>The answer was a long one.</summary>
    public void Add(int bytes) => _answered += bytes / BytesOfMessage;
}
