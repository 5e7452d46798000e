/*
 * Takes each block through the same steps, whether it comes from the server (TakeBlock) or from
 * parts saved on the device (proceedResumeParts). Admit decides whether it is wanted, the download
 * stores it, and recvDataResult asks for the next missing block or finishes the file. A file that
 * cannot be had ends in errorDownloadResourceProc; one whose hash changed starts over in
 * retryDownloadResourceProc. All of them must keep the queue of sent blocks, the list of running
 * files and the progress counts in step.
 */
namespace yxMobile;

/// <summary>Takes blocks, puts files together and checks them.</summary>
public sealed partial class ResourceManager
{
    /// <summary>Times that a file may change on the server while it is fetched.</summary>
    private const int MostRestarts = 3;

    private void TakeBlock(BinaryAdapter body)
    {
        string id = body.readStringS();
        // The reads follow the order of the message: id, these five numbers, the hash, then the
        // bytes of the block.
        int fileSize = body.readInt32(), blockSize = body.readInt32(), blockCount = body.readInt32(), blockNo = body.readInt32(), length = body.readInt32();
        if (Download(id) is not { m_completed: false } download || !Admit(download, fileSize, blockCount, blockNo))
        {
            return;
        }
        byte[] hash = body.readMD5();
        // Checked before the block is cut out of the buffer: a length of 5000 with 4096 bytes left
        // fails the whole file.
        if (hash.Length < ResourceIdDataSet.HashSize || length < 0 || length > body.leftSize())
        {
            errorDownloadResourceProc(id);
            return;
        }
        download.m_requested = false;
        // Block 0 decides which version is fetched, and its hash is taken over below; each later
        // block must carry the same one.
        if (blockNo > 0 && !download.Id.compareHash(hash))
        {
            retryDownloadResourceProc(download, hash, fileSize);
            return;
        }
        // A view into the receive buffer, not a copy. The hash has been read, so the read offset
        // stands at the first byte of the block.
        ReadOnlySpan<byte> block = body.getBuff().AsSpan(body.getBuffStart() + body.getReadOffset(), length);
        download.Id.m_hash = hash;
        download.Id.updateDataSize(fileSize);
        // Multiplied as long, since 65536 * 40000 is 2621440000, more than an int holds.
        download.Store(blockNo, fileSize, (long)blockSize * blockNo, block);
        // Of 3 blocks only 0 and 1 are saved. This comes before recvDataResult, which deletes the
        // parts of a complete file; saved later, a part could outlive it.
        if (download.SavesParts && blockNo < blockCount - 1)
        {
            CacheLib.saveParts(block.ToArray(), id, fileSize, blockSize, blockCount, blockNo, hash);
        }
        recvDataResult(download, blockNo);
    }

    /// <returns>False when the block is not wanted, is dropped for a tester, or has made the file fail.</returns>
    private bool Admit(DownloadRequestData download, int fileSize, int blockCount, int blockNo)
    {
        // Returns before the receive times are set, so that a lost block looks like silence.
        if (IsForced(FORCE_ERROR_MODE.LOST))
        {
            return false;
        }
        Connection.updateResourceRecvTime();
        m_lastReceivedTime = JavaSystem.currentTimeMillisStatic();
        if (IsForced(FORCE_ERROR_MODE.DATA_SIZE) || !download.Prepare(fileSize, blockCount, blockNo))
        {
            errorDownloadResourceProc(download.Id.m_id);
            return false;
        }
        // A block that is already stored is ignored, though it has counted as a sign of life
        // above.
        return !download.Has(blockNo) && !IsForced(FORCE_ERROR_MODE.BLOCK);
    }

    /// <summary>Blocks from the device count like those from the server.</summary>
    private void proceedResumeParts()
    {
        if (m_resumePartsInfoList.Count == 0)
        {
            return;
        }
        // The list is copied and emptied first, because the loop puts parts back into it.
        ResumePartsInfo[] parts = [.. m_resumePartsInfoList];
        m_resumePartsInfoList.Clear();
        foreach (ResumePartsInfo part in parts)
        {
            if (Download(part.Id) is not { m_completed: false } download)
            {
                continue;
            }
            if (!Admit(download, part.FileSize, part.BlockCount, part.BlockNo))
            {
                // Kept only if the file is still open and waits for just this block. With
                // m_nowCount 2, part 2 is kept and part 1, stored before, is dropped.
                if (!download.m_completed && download.m_nowCount == part.BlockNo)
                {
                    m_resumePartsInfoList.Add(part); // no watchdog asks again for what never came from the server
                }
                continue;
            }
            download.m_requested = false;
            // Unlike in TakeBlock, block 0 must match too.
            if (!download.Id.compareHash(part.Hash))
            {
                retryDownloadResourceProc(download, part.Hash, part.FileSize);
                continue;
            }
            download.Store(part.BlockNo, part.FileSize, (long)part.BlockSize * part.BlockNo, part.Data);
            // Counted here, because completeServerRequest counts only blocks that it finds in the
            // send queue.
            getDownloadInfo().Complete(1, part.Data.Length);
            recvDataResult(download, part.BlockNo);
        }
    }

    /// <summary>A block was stored. The next one that is missing is asked for, or the file is complete.</summary>
    private void recvDataResult(DownloadRequestData download, int blockNo)
    {
        string id = download.Id.m_id;
        // Valid only after Store: the number of the next missing block, or below 0 when none is
        // missing.
        int next = download.m_nowCount;
        // Only this count starts anew with a block; m_retryTotalCount goes on, so that
        // MostRestarts holds for the download as a whole.
        download.m_retryCount = 0;
        bool countsAsFile = completeServerRequest(id, blockNo, completed: next < 0);
        if (next >= 0)
        {
            download.m_requested = true;
            startServerRequest(download, next, countsAsFile);
            return;
        }
        m_multiStreamList.RemoveAll(resource => resource.Id.m_id == id);
        // Deleted before the file is checked, so that a bad one is not resumed from the same
        // parts.
        if (download.SavesParts)
        {
            CacheLib.deletePartsAll(id);
        }
        if (download.Take() is { } file)
        {
            download.m_completed = true;
            createDownloadResourceInfo(id, file, download.Id.m_hash);
        }
        else
        {
            errorDownloadResourceProc(id);
        }
    }

    /// <returns>The <see cref="SendServerRequestQueue.m_addCompleteNumWhenCompleted"/> of the block.</returns>
    private bool completeServerRequest(string id, int blockNo, bool completed)
    {
        int at = m_sendServerRequestQueue.FindIndex(b => b.Id == id && b.BlockNo == blockNo);
        if (at < 0)
        {
            return false;
        }
        SendServerRequestQueue block = m_sendServerRequestQueue[at];
        m_sendServerRequestQueue.RemoveAt(at);
        // A flagged block adds to the number only when it ends its file: 3 flagged blocks add 0, 0
        // and 1, while 3 others add 1 each. This needs the flag to be passed on from block to
        // block, as recvDataResult does.
        getDownloadInfo().Complete(completed || !block.m_addCompleteNumWhenCompleted ? 1 : 0, block.RequestSize);
        if (m_currentSendRequestQueue == block)
        {
            SendNext();
        }
        return block.m_addCompleteNumWhenCompleted;
    }

    /// <summary>A file cannot be had. Those who wait for it hear so at once.</summary>
    private void errorDownloadResourceProc(string id)
    {
        if (m_requestResourceMap.TryGetValue(id, out RequestResourceData? resource))
        {
            resource.m_error = true;
            m_multiStreamList.Remove(resource);
        }
        if (Download(id) is { } download)
        {
            // Blocks that still arrive for it are ignored from now on.
            download.m_completed = true;
        }
        // Must be read before RemoveBlocks takes the entries out of the queue.
        int size = m_sendServerRequestQueue.Find(b => b.Id == id)?.RequestSize ?? 0;
        RemoveBlocks(id);
        getDownloadInfo().Complete(1, size);
        observersDownloadCheck(0);
    }

    /// <summary>The file is another one on the server than when its first block came.</summary>
    private void retryDownloadResourceProc(DownloadRequestData download, byte[] hash, int fileSize)
    {
        string id = download.Id.m_id;
        // Three changes are followed; the fourth fails the file.
        if (download.m_retryTotalCount >= MostRestarts)
        {
            errorDownloadResourceProc(id);
            return;
        }
        download.m_retryTotalCount++;
        download.m_retryCount++;
        if (m_requestResourceMap.TryGetValue(id, out RequestResourceData? resource))
        {
            // A copy, so that the resource and the download do not share one array.
            resource.Id.m_hash = [.. hash];
            resource.Id.updateDataSize(fileSize);
            m_multiStreamList.Remove(resource); // it waits for its turn like a new one
        }
        download.Id.m_hash = hash;
        download.Id.updateDataSize(fileSize);
        int done = Math.Max(0, download.m_nowCount);
        // Takes back what this download added to the progress. With m_nowCount 3 and blocks of
        // 1000 bytes, 3 blocks and 3000 bytes are taken off as done. It reads the download's
        // counts, so it must come before Forget.
        getDownloadInfo().Ask(-download.m_totalCount, -download.m_totalSize);
        getDownloadInfo().Complete(-done, -done * download.m_requestBlockSize);
        download.Forget();
        RemoveBlocks(id);
        if (download.SavesParts)
        {
            CacheLib.deletePartsAll(id);
        }
    }
}
