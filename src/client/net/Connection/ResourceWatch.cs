namespace RMQ;

/// <summary>Tells how long a resource that is fetched over a connection has stood still.</summary>
internal sealed class ResourceWatch
{
    private long m_lastResourceRecvTime;

    /// <summary>A resource is being fetched.</summary>
    public bool m_nowDownloading { get; set; }

    /// <summary>A part of it has arrived.</summary>
    public void updateResourceRecvTime() => m_lastResourceRecvTime = JavaSystem.currentTimeMillisStatic();

    /// <param name="stopped">Milliseconds without anything new on the connection itself.</param>
    /// <returns>Milliseconds; 0 when nothing is being fetched.</returns>
    public int getStopResourceDownloadTime(int stopped) =>
        m_nowDownloading ? (int)Math.Min(stopped, JavaSystem.currentTimeMillisStatic() - m_lastResourceRecvTime) : 0;
}
