/*
 * Fetches files from the server in blocks, or takes blocks that were saved on the device. A
 * download is entered once per resource id; startDownload or startDownloadAll then choose which
 * ones begin, and both go through CanAsk and Start to startServerRequest. That method either puts
 * a saved part in m_resumePartsInfoList or queues a block for the server. The lists are tied
 * together by the id alone, so a download and its blocks have to be removed together. In single
 * mode m_currentSendRequestQueue holds the turn, and SendNext passes it on.
 */
namespace yxMobile;

/// <summary>Asks the game server for files, one block of each at a time.</summary>
public sealed partial class ResourceManager
{
    /// <summary>
    /// Holds at most one entry per id. A completed entry stays until removeDownloadRequest, so it
    /// still counts in getServerRequestQueueNum.
    /// </summary>
    private readonly List<DownloadRequestData> m_downloadRequestList = [];

    /// <summary>Blocks that are on their way, and in single mode those that wait.</summary>
    private readonly List<SendServerRequestQueue> m_sendServerRequestQueue = [];

    /// <summary>The one that is on its way in single mode.</summary>
    private SendServerRequestQueue? m_currentSendRequestQueue;

    /// <summary>Resources whose files are being fetched.</summary>
    private readonly List<RequestResourceData> m_multiStreamList = [];

    /// <summary>Blocks from the device, for the next frame.</summary>
    private readonly List<ResumePartsInfo> m_resumePartsInfoList = [];

    public int getServerRequestQueueNum() => m_downloadRequestList.Count;

    public bool isDownloadActive() => m_multiStreamList.Count > 0;

    /// <summary>A block of the file is on its way.</summary>
    [Spare]
    public bool containsSendQueue(string id) => m_sendServerRequestQueue.Exists(b => b.Id == id);

    [Spare]
    public bool containsSendQueue(string[] ids) => Array.Exists(ids, containsSendQueue);

    [Spare]
    public bool containsSendQueue(ResourceIdDataSet[] ids) => Array.Exists(ids, id => containsSendQueue(id.m_id));

    /// <summary>
    /// Divides rounding up: 70000 bytes in blocks of 30720 give 3, the last with 8560 bytes. A size
    /// of 0 gives 0 blocks. The sum is a long because a size near the int limit would overflow.
    /// </summary>
    private static int Blocks(int fileSize, int blockSize) => blockSize <= 0 ? 0 : (int)(((long)fileSize + blockSize - 1) / blockSize);

    private DownloadRequestData? Download(string id)
    {
        foreach (DownloadRequestData download in m_downloadRequestList)
        {
            if (download.Id.m_id == id)
            {
                return download;
            }
        }
        return null;
    }

    /// <summary>
    /// An id that is listed already is left alone, even when its download is completed; to fetch it
    /// anew, the old entry must be removed first. The block size is fixed here, so a later change
    /// of the setting does not reach this download.
    /// </summary>
    private void addDownloadRequest(ResourceIdDataSet id, int adlFlags)
    {
        if (Download(id.m_id) is null)
        {
            // The flag only raises the size: 30720 becomes 512000, while 921600 stays.
            int blockSize = (adlFlags & ADL_FLAG_EXT_BLOCK_SIZE) != 0 ? Math.Max(m_requestBlockSize, REQUEST_BLOCK_SIZE_EXT) : m_requestBlockSize;
            m_downloadRequestList.Add(new(id, adlFlags, blockSize));
        }
    }

    private void removeDownloadRequest(string id)
    {
        m_downloadRequestList.RemoveAll(d => d.Id.m_id == id);
        RemoveBlocks(id);
    }

    private void RemoveBlocks(string id)
    {
        m_sendServerRequestQueue.RemoveAll(b => b.Id == id);
        m_resumePartsInfoList.RemoveAll(p => p.Id == id);
        // The block that held the turn in single mode is gone, and no answer to it will pass the
        // turn on. Without this the waiting blocks would stall. It must follow the removal above,
        // or SendNext could pick a block of the same file.
        if (m_currentSendRequestQueue?.Id == id)
        {
            SendNext();
        }
    }

    /// <returns>False when nothing can be asked for in this frame. Without a connection all that waits fails.</returns>
    private bool CanAsk()
    {
        // Leaves before the connection is looked at, so a lost connection marks nothing when no
        // download is listed.
        if (getServerRequestQueueNum() == 0)
        {
            return false;
        }
        if (Connection.getState() == IRMQState.IRMQ_STATE_UP)
        {
            // A connection that is up but cannot take a request now only postpones: no resource
            // gets an error.
            return !Connection.isInterruptedIO() && Connection.isWriteOk();
        }
        foreach (DownloadRequestData download in m_downloadRequestList)
        {
            if (!download.m_completed && m_requestResourceMap.TryGetValue(download.Id.m_id, out RequestResourceData? resource) && !resource.m_completed)
            {
                resource.m_error = true;
            }
        }
        return false;
    }

    /// <summary>A few files at a time: each request gets one after the other.</summary>
    private void startDownload()
    {
        if (!CanAsk())
        {
            return;
        }
        foreach (ObserverRequestQueue request in m_observerRequestQueue)
        {
            // Start adds to m_multiStreamList, so the limit is checked anew before each request is
            // served.
            if (m_multiStreamList.Count >= m_multiStreamMax)
            {
                return;
            }
            foreach (ResourceIdDataSet id in request.Ids)
            {
                if (Download(id.m_id) is { m_completed: false } download && m_requestResourceMap.TryGetValue(id.m_id, out RequestResourceData? resource))
                {
                    if (!download.m_requested)
                    {
                        Start(download, resource, 0);
                    }
                    // Stops at the first unfinished file, whether it was started now or earlier.
                    // With A completed, B under way and C untouched, the request waits for B, and
                    // C gets its turn after it.
                    break;
                }
            }
        }
    }

    /// <summary>All files at once.</summary>
    private void startDownloadAll()
    {
        if (!CanAsk())
        {
            return;
        }
        foreach (DownloadRequestData download in m_downloadRequestList)
        {
            // Goes on at the first missing block, where startDownload begins at 0. A value of -1
            // means that no block is missing, and the file is skipped.
            if (download is { m_completed: false, m_requested: false } && download.m_nowCount is var next and >= 0
                && m_requestResourceMap.TryGetValue(download.Id.m_id, out RequestResourceData? resource))
            {
                Start(download, resource, next);
            }
        }
    }

    private void Start(DownloadRequestData download, RequestResourceData resource, int blockNo)
    {
        // Only a start at block 0 clears an earlier error; a start further on keeps it.
        resource.m_error &= blockNo != 0;
        if (!m_multiStreamList.Contains(resource))
        {
            m_multiStreamList.Add(resource);
        }
        download.m_requested = true;
        startServerRequest(download, blockNo, false);
    }

    /// <summary>Takes the block from the device, or asks the server for it.</summary>
    /// <param name="countsAsFile">As <see cref="SendServerRequestQueue.m_addCompleteNumWhenCompleted"/>.</param>
    private void startServerRequest(DownloadRequestData download, int blockNo, bool countsAsFile)
    {
        ResourceIdDataSet id = download.Id;
        int blockSize = download.m_requestBlockSize, size = id.getSize(), count = Blocks(size, blockSize);
        // The same block is not queued twice, so asking again while it is on its way changes
        // nothing.
        if (id.m_id.Length == 0 || m_sendServerRequestQueue.Exists(b => b.Id == id.m_id && b.BlockNo == blockNo))
        {
            return;
        }
        // A saved part is only looked for when the hash is known, and not for the last block,
        // which is asked from the server. A file of one block, or of unknown size, therefore comes
        // from the server.
        if (download.SavesParts && id.m_hash.Length > 0 && blockNo < count - 1
            && CacheLib.loadParts(id.m_id, size, blockSize, count, blockNo, blockSize, id.m_hash) is { } part)
        {
            m_resumePartsInfoList.Add(new(id.m_id, size, blockSize, count, blockNo, [.. id.m_hash], part));
            if (blockNo == 0)
            {
                getDownloadInfo().Ask(count, size);
            }
            return;
        }
        var block = new SendServerRequestQueue(id.m_id, blockNo, blockSize, size);
        m_sendServerRequestQueue.Add(block);
        // With an unknown size the progress counts one file and one full block of bytes.
        if (size == 0)
        {
            block.m_addCompleteNumWhenCompleted = true;
            getDownloadInfo().Ask(1, block.RequestSize);
        }
        else if (blockNo == 0)
        {
            getDownloadInfo().Ask(count, size);
        }
        else
        {
            block.m_addCompleteNumWhenCompleted = countsAsFile;
            // Block 0 has announced the whole file, so later blocks normally add nothing. When the
            // size was unknown at first, block 1 adds the rest: 30720 were announced, the file
            // turns out to have 70000, and 39280 are added.
            getDownloadInfo().Ask(0, blockNo == 1 && countsAsFile ? size - blockSize : 0);
        }
        // The block is in the queue already, so in single mode it waits there if another has the
        // turn, and SendNext finds it later.
        if (m_requestMode == REQUEST_MODE_DEFAULT)
        {
            Send(block);
        }
        else if (m_currentSendRequestQueue is null)
        {
            SendNext();
        }
    }

    /// <summary>In single mode: the one that waits for the longest time.</summary>
    private void SendNext()
    {
        // The block stays in the queue while it is on its way. One that is finished must be
        // removed before this is called, or it would be chosen again. Null for an empty queue lets
        // the next startServerRequest send at once.
        m_currentSendRequestQueue = m_sendServerRequestQueue.Count > 0 ? m_sendServerRequestQueue[0] : null;
        if (m_currentSendRequestQueue is { } block)
        {
            Send(block);
        }
    }

    /// <summary>One that the connection does not take is sent again by the watchdog.</summary>
    private void Send(SendServerRequestQueue block) => Requests.fileDataRequest(block.Id, block.BlockNo, block.BlockSize, "ResourceManager");
}
