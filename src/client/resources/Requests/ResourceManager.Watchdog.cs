namespace yxMobile;

/// <summary>Asks again for blocks that do not come.</summary>
public sealed partial class ResourceManager
{
    // Milliseconds
    private const int SERVER_REQUEST_RETRY_TIME = 20000;
    private const int PatienceWithSlowBlock = 60000;

    /// <summary>Times that a block is asked for again before its file is given up.</summary>
    private const int SERVER_REQUEST_RETRY_MAX = 2;

    /// <summary>When the last block of any file came, in milliseconds; 0 for never.</summary>
    private long m_lastReceivedTime;

    private void watchdogServerRequest()
    {
        long now = JavaSystem.currentTimeMillisStatic();
        if (m_sendServerRequestQueue.Count == 0 || m_lastReceivedTime == 0)
        {
            m_lastReceivedTime = now;
            return;
        }
        if (now - m_lastReceivedTime < SERVER_REQUEST_RETRY_TIME
            || Connection.getProgress() > 0 && Connection.getStopProgressTime() < PatienceWithSlowBlock
            && Connection.getNetType() == IRMQState.NET_TYPE.HTTP)
        {
            return;
        }
        foreach (SendServerRequestQueue block in m_sendServerRequestQueue.ToArray())
        {
            if (!m_sendServerRequestQueue.Contains(block) || Download(block.Id) is not { } download)
            {
                continue;
            }
            if (download.m_retryCount < SERVER_REQUEST_RETRY_MAX)
            {
                download.m_retryCount++;
                Send(block);
                continue;
            }
            if (m_requestResourceMap.TryGetValue(block.Id, out RequestResourceData? resource))
            {
                resource.m_error = true;
                m_multiStreamList.Remove(resource);
            }
            removeDownloadRequest(block.Id);
            getDownloadInfo().Complete(1, block.RequestSize);
        }
        m_lastReceivedTime = now;
    }
}
