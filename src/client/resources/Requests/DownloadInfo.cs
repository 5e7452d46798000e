namespace yxMobile;

/// <summary>How far the requests are.</summary>
public sealed partial class DownloadInfo
{
    public int m_serverReqNum, m_serverCompleteNum;

    /// <summary>Bytes.</summary>
    public int m_serverReqSize, m_serverCompleteSize;
}
