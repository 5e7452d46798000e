namespace dozUtil;

/// <summary>Changes of the music that the server orders. They are fetched one after the other.</summary>
public sealed partial class MusicManager : IResourceManagerObserver
{
    private const long DLREQID_BGM_CHANGE = 0x10001;

    private readonly Queue<ChangeBGMData> m_changeBgmList = [];
    private int m_downloadId;

    /// <summary>Changes the music of field and town.</summary>
    /// <param name="resourceId">Empty takes the music from the servers away.</param>
    /// <param name="onFinished">When the new music is there.</param>
    public void changeNormalBGM(string resourceId, Action? onFinished) => m_changeBgmList.Enqueue(new(resourceId, SoundData.MUSIC_GAMEMAIN_NORMAL, onFinished));

    /// <summary>Changes the extra music of fights.</summary>
    /// <inheritdoc cref="changeNormalBGM"/>
    public void changeExBattleBGM(string resourceId, Action? onFinished) =>
        m_changeBgmList.Enqueue(new(resourceId, SoundData.MUSIC_GAMEMAIN_EX_BATTLE, onFinished));

    public void clearChangeBGM() => m_changeBgmList.Clear();

    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        if (TakeAnswered(id, idList) is { } change && datas.Length > 0 && datas[0] is { } music)
        {
            setCommonSound(change.m_resourceId, music);
            loadResource(change.m_index, music);
            change.m_onFinished?.Invoke();
        }
    }

    /// <summary>Comes after every answer too.</summary>
    public void requestDeleted(long id, ResourceIdDataSet[] idList) => TakeAnswered(id, idList);

    /// <summary>The first change, if this is its answer: others may wait for the same music, or the answer may be to one that was cleared.</summary>
    private ChangeBGMData? TakeAnswered(long id, ResourceIdDataSet[] idList) =>
        id == DLREQID_BGM_CHANGE && idList.Length > 0 && m_changeBgmList.TryPeek(out ChangeBGMData? first) && first.m_downloadId != 0
            && first.m_resourceId == idList[0].m_id
            ? m_changeBgmList.Dequeue() : null;

    private void proceedChangeBGM()
    {
        if (!m_changeBgmList.TryPeek(out ChangeBGMData? change) || change.m_downloadId != 0)
        {
            return;
        }
        if (getPlayingResID(change.m_index) == change.m_resourceId)
        {
            m_changeBgmList.Dequeue();
        }
        else if (change.m_resourceId.Length == 0)
        {
            clearResource(change.m_index);
            m_changeBgmList.Dequeue();
        }
        else
        {
            change.m_downloadId = ++m_downloadId;
            if (!Request(change.m_resourceId))
            {
                m_changeBgmList.Dequeue();
            }
        }
    }

    private bool Request(string resourceId)
    {
        InstanceManager im = InstanceManager.getInstance();
        byte[]? known = im.getInstance<DownloadModelInfoManager2>(INSTANCEID.DOWNLOADMODELINFO_MANAGER)?.getDownloadSoundInfo(resourceId)?.getHash();
        ResourceIdDataSet wanted = new(resourceId, known ?? StoredHash(resourceId), 0);
        return im.getInstance<ResourceManager>(INSTANCEID.RESOURCE_MANAGER)?
            .autoDLGetBytesFromResourceIds([wanted], DLREQID_BGM_CHANGE, "", known is null ? ResourceManager.ADL_FLAG_DL_SAVE : 0, false, this) == true;
    }

    /// <summary>Of a music that the server does not list: that of the copy on the device, else zeros for any.</summary>
    private static byte[] StoredHash(string resourceId)
    {
        byte[] md5 = new byte[ResourceIdDataSet.HashSize];
        Util.makeMD5FromString(md5, CacheLib.isExist(resourceId, "") ? CacheLib.getExistResourcesCacheHash(resourceId) : null);
        return md5;
    }

    /// <param name="index">The music number that changes.</param>
    private sealed class ChangeBGMData(string resourceId, int index, Action? onFinished)
    {
        public readonly string m_resourceId = resourceId;
        public readonly int m_index = index;
        public readonly Action? m_onFinished = onFinished;

        /// <summary>0 until it was asked for.</summary>
        public int m_downloadId;
    }
}
