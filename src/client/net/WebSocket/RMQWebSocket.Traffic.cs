namespace RMQ;

/// <summary>Traffic of all connections since the start, for error reports. Main thread.</summary>
public sealed partial class RMQWebSocket
{
    public static long m_totalSendBytes;
    public static long m_totalRecvBytes;

    // Clock of the first and the last bytes; 0 before
    private static long m_recvStartTime;
    private static long m_recvLastTime;

    // The names are older than the units, which are 10 and 600 seconds.
    private static readonly NetSizeAve m_recvSize60sec = new(10);
    private static readonly NetSizeAve m_recvSize60min = new(600);

    /// <summary>Messages of the present socket alone; null while none is open.</summary>
    public (int Sent, int Arrived)? Traffic => m_thread?.Socket is { State: GameSocket.ReadyState.Open } socket ? socket.Traffic : null;

    public static long getTotalSendBytes() => m_totalSendBytes;

    public static long getTotalRecvBytes() => m_totalRecvBytes;

    public static string getRecvAveSize60secString() => m_recvSize60sec.aveSizeString;

    /// <returns>The unit, "10s".</returns>
    public static string getRecvAveSize60secTimeString() => m_recvSize60sec.aveTimeString;

    public static string getRecvAveSize60minString() => m_recvSize60min.aveSizeString;

    public static string getRecvAveSize60minTimeString() => m_recvSize60min.aveTimeString;

    public static void addSendBytes(int bytes) => m_totalSendBytes += bytes;

    public static void addRecvBytes(int bytes)
    {
        m_totalRecvBytes += bytes;
        m_recvSize60sec.addBytes(bytes);
        m_recvSize60min.addBytes(bytes);
        m_recvLastTime = JavaSystem.currentTimeMillisStatic();
        m_recvStartTime = m_recvStartTime == 0 ? m_recvLastTime : m_recvStartTime;
    }

    /// <returns>From the first to the last bytes, such as "1h0m5s".</returns>
    public static string getElapsedRecvTimeString()
    {
        var time = TimeSpan.FromSeconds((m_recvLastTime - m_recvStartTime) / 1000);
        return (time.Days > 0 ? $"{time.Days}d" : "") + (time.TotalHours >= 1 ? $"{time.Hours}h" : "")
            + (time.TotalMinutes >= 1 ? $"{time.Minutes}m" : "") + $"{time.Seconds}s";
    }

    public static void clearTotalSendRecvBytes()
    {
        m_totalSendBytes = m_totalRecvBytes = m_recvStartTime = 0;
        m_recvSize60sec.clear();
        m_recvSize60min.clear();
    }
}
