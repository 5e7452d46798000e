namespace yxMobile;

public sealed partial class ResourceManager
{
    public const int REQUEST_BLOCK_SIZE_DEFAULT = 30720;
    public const int REQUEST_MODE_SINGLE = 1;

    /// <summary>What is fetched stays on the device.</summary>
    public const int ADL_FLAG_DL_SAVE = 8;
    public int m_requestMode;

    /// <summary>One request asks for several files.</summary>
    public bool m_requestSomeFileMode, m_requestSomeFileModeDefault;
    public DownloadInfo m_downloadInfo = new();

    public bool initialize(int queueMax, int cacheLimitSize) => NotBuilt.Yet<bool>();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    /// <summary>Gets them from the device or the server.</summary>
    public bool autoDLGetBytesFromResourceIds(ResourceIdDataSet[] ids, long requestId, string message, int adlFlags, bool delayMode, IResourceManagerObserver observer) => NotBuilt.Yet<bool>();

    public int countNeedDownloadResource(ResourceIdDataSet[] ids) => NotBuilt.Yet<int>();

    /// <summary>Null when the request has ended.</summary>
    public ResourceIdDataSet[]? getRequestListFromRequestId(long id) => NotBuilt.Yet<ResourceIdDataSet[]?>();

    public bool findRequestId(long id) => NotBuilt.Yet<bool>();

    public bool isDownloadActive() => NotBuilt.Yet<bool>();

    public void clearUpdateCache() => NotBuilt.Yet();

    public bool removeUpdateCache(string id, string from) => NotBuilt.Yet<bool>();

    public void clearQueue() => NotBuilt.Yet();

    public void clearDownloadInfo() => NotBuilt.Yet();

    public void clearRequestMode() => NotBuilt.Yet();

    public void setForceErrorMode(FORCE_ERROR_MODE mode, int percent) => NotBuilt.Yet();
}
