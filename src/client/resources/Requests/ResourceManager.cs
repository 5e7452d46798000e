namespace yxMobile;

/// <summary>
/// The one place where resources are asked for by their ids. It takes what is loaded or in the cache, fetches the rest from the game server,
/// and hands over all of a request at once. Main thread.
/// </summary>
public sealed partial class ResourceManager : IRecvMessageObserver
{
    public const int ADL_FLAG_NONE = 0;

    /// <summary>An older version will do, if there is one.</summary>
    public const int ADL_FLAG_CACHE_POSITIVE = 1;

    /// <summary>Changes nothing.</summary>
    public const int ADL_FLAG_USE_RESOURCEDL_PHP = 2;

    /// <summary>An interrupted download goes on where it was.</summary>
    public const int ADL_FLAG_DL_SAVE_PARTS = 4;

    /// <summary>What is fetched stays on the device.</summary>
    public const int ADL_FLAG_DL_SAVE = 8;

    /// <summary>Large blocks.</summary>
    public const int ADL_FLAG_EXT_BLOCK_SIZE = 16;

    private const string Owner = "RequestResourceData";

    private readonly Dictionary<string, RequestResourceData> m_requestResourceMap = [];

    /// <summary>Requests at a time.</summary>
    public int m_maxQueue;

    private DownloadResourceInfoManager m_registry = DownloadResourceInfoManager.getInstance();

    /// <param name="cacheLimitSize">Not used.</param>
    public bool initialize(int queueMax, int cacheLimitSize)
    {
        m_maxQueue = queueMax;
        cleanup();
        return true;
    }

    /// <summary>Forgets all requests and tells nobody.</summary>
    public void cleanup()
    {
        m_registry = DownloadResourceInfoManager.getInstance();
        m_observerRequestQueue.ForEach(static r => r.Removed = true);
        m_observerRequestQueue.Clear();
        ForgetResources();
    }

    public void registerRecvMessage(RecvMessage rm)
    {
        foreach (int id in (int[])[PROTOCOL_ID.SV_FILEDATA_RESULT, PROTOCOL_ID.SV_FILEHASH_RESULT, PROTOCOL_ID.SV_MODELHASH_RESULT])
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.NONE, "ResourceManager");
        }
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        if (protocolType == PROTOCOL_ID.SV_FILEDATA_RESULT)
        {
            TakeBlock(binAdp);
        }
        else if (protocolType == PROTOCOL_ID.SV_MODELHASH_RESULT)
        {
            TakeModel(binAdp);
        }
    }

    public bool recvMessage(string resourceId, IDownloadResource dlRes) => true;

    /// <summary>Once a frame.</summary>
    public void proceed(float oneFrameSpeed)
    {
        m_observerChecking = false;
        if (m_sendServerRequestQueue.Count == 0 && Connection.isNowResourceDownloading())
        {
            Connection.setNowResourceDownloading(false);
        }
        proceedResumeParts();
        watchdogServerRequest();
        downloadResourceInfoProceed(PassTime.Milliseconds);
        if (m_requestSomeFileMode)
        {
            startDownloadAll();
        }
        else
        {
            startDownload();
        }
        CacheLib.cachingProceed(0);
        if (requestQueueSize() > 0)
        {
            observersDownloadCheck(PassTime.Milliseconds);
        }
        loadModelHashRequestProceed();
    }

    /// <summary>Changes nothing.</summary>
    public bool removeUpdateCache(string id, string from) => false;

    /// <summary>Changes nothing.</summary>
    public void clearUpdateCache()
    {
    }

    private void ForgetResources()
    {
        m_multiStreamList.Clear();
        foreach (RequestResourceData resource in m_requestResourceMap.Values)
        {
            resource.release();
        }
        m_requestResourceMap.Clear();
        m_downloadRequestList.Clear();
        m_sendServerRequestQueue.Clear();
        m_resumePartsInfoList.Clear();
        m_currentSendRequestQueue = null;
        m_modelHashes.Clear();
    }

    /// <summary>One resource that somebody waits for.</summary>
    private sealed class RequestResourceData(ResourceIdDataSet id, int adlFlags, bool delayMode)
    {
        /// <summary>It cannot be had.</summary>
        public bool m_error;

        /// <summary>It was checked and can be used.</summary>
        public bool m_completed;

        /// <summary>It may wait while others are served.</summary>
        public bool m_delayMode = delayMode;

        public IDownloadResource? m_dlRes;

        public ResourceIdDataSet Id { get; } = id;

        public int m_adlFlags { get; } = adlFlags;

        /// <summary>Who waits for it.</summary>
        public List<ObserverRequestQueue> Requests { get; } = [];

        public bool AnyVersion => (m_adlFlags & ADL_FLAG_CACHE_POSITIVE) != 0;

        /// <summary>What players make has no fixed version.</summary>
        public bool IsPlayerMade => Id.m_id.StartsWith(CacheLib.PlayerMadeKind, StringComparison.Ordinal);

        public void release()
        {
            m_dlRes?.decRefCounter(Owner);
            m_dlRes = null;
        }

        public void Fail()
        {
            m_error = true;
            release();
        }
    }
}
