namespace yxMobile;

/// <summary>What progress displays show.</summary>
public sealed partial class ResourceManager
{
    public DownloadInfo m_downloadInfo { get; } = new();

    public DownloadInfo getDownloadInfo() => m_downloadInfo;

    public void clearDownloadInfo() => getDownloadInfo().Clear();

    /// <summary>How much was asked for, and how much of it has come.</summary>
    public sealed class DownloadInfo
    {
        /// <summary>Blocks; a file whose size nobody knew before counts as one.</summary>
        public int m_serverReqNum, m_serverCompleteNum;

        /// <summary>Bytes.</summary>
        public int m_serverReqSize, m_serverCompleteSize;

        internal void Ask(int count, int size)
        {
            m_serverReqNum += count;
            m_serverReqSize += size;
        }

        internal void Complete(int count, int size)
        {
            m_serverCompleteNum += count;
            m_serverCompleteSize += size;
        }

        internal void Clear() => m_serverReqNum = m_serverCompleteNum = m_serverReqSize = m_serverCompleteSize = 0;
    }
}
