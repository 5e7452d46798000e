namespace RMQ;

/// <summary>Bytes of all connections of one kind since the start, for error reports. Main thread.</summary>
public sealed class TrafficStatistics
{
    // Clock of the first and the last bytes; 0 before
    private long m_recvStartTime;
    private long m_recvLastTime;

    // The names are older than the units, which are 10 and 600 seconds.
    private readonly NetSizeAve m_recvSize60sec = new(10);
    private readonly NetSizeAve m_recvSize60min = new(600);

    public long m_totalSendBytes { get; private set; }

    public long m_totalRecvBytes { get; private set; }

    public string getRecvAveSize60secString() => m_recvSize60sec.aveSizeString;

    /// <returns>The unit, "10s".</returns>
    public string getRecvAveSize60secTimeString() => m_recvSize60sec.aveTimeString;

    public void addSendBytes(int bytes) => m_totalSendBytes += bytes;

    public void addRecvBytes(int bytes)
    {
        m_totalRecvBytes += bytes;
        m_recvSize60sec.addBytes(bytes);
        m_recvSize60min.addBytes(bytes);
        m_recvLastTime = JavaSystem.currentTimeMillisStatic();
        m_recvStartTime = m_recvStartTime == 0 ? m_recvLastTime : m_recvStartTime;
    }

    /// <returns>From the first to the last bytes, such as "1h0m5s".</returns>
    [Spare]
    public string getElapsedRecvTimeString()
    {
        var time = TimeSpan.FromSeconds((m_recvLastTime - m_recvStartTime) / 1000);
        return (time.Days > 0 ? $"{time.Days}d" : "") + (time.TotalHours >= 1 ? $"{time.Hours}h" : "")
            + (time.TotalMinutes >= 1 ? $"{time.Minutes}m" : "") + $"{time.Seconds}s";
    }

    [Spare]
    public void clearTotalSendRecvBytes()
    {
        m_totalSendBytes = m_totalRecvBytes = m_recvStartTime = 0;
        m_recvSize60sec.clear();
        m_recvSize60min.clear();
    }
}
