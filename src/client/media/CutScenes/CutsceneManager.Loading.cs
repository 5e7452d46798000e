namespace cutscene;

/// <summary>Fetches the package and makes everything ready, step by step, so that the progress bar keeps moving.</summary>
public sealed partial class CutsceneManager : IResourceManagerObserver
{
    public const int DownloadId = 11111;

    private const int SUBMODE_LOAD_START = 0, SUBMODE_LOAD_DOWNLOAD = 1, SUBMODE_LOAD_LOAD = 2, SUBMODE_LOAD_SETUP = 3, SUBMODE_LOAD_WAITING = 4,
        SUBMODE_LOAD_PROGRESS = 5, SUBMODE_LOAD_SETUP_CHARACTER = 6, SUBMODE_LOAD_ERROR = 100;

    private const int PackageKind = 1;

    /// <summary>The actors' clothes and weapons are many small files.</summary>
    private const int QueueWhileLoading = 200;

    private IDownloadResource? m_sceneresource;

    /// <summary>How files were fetched before. The queue is 0 when nothing was changed.</summary>
    private bool m_oldRequestSomeFileMode;

    private int m_oldMaxQueue;
    private long m_startTime;

    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        if ((m_mode, m_submode) != (MODE_LOAD, SUBMODE_LOAD_DOWNLOAD) || datas is not [{ } package, ..])
        {
            GiveUpDownload();
            return;
        }
        if (package is not CacheResourceInfo && package.getbyte is { } bytes)
        {
            CacheLib.caching(bytes, idList[0].getHashString(), idList[0].getId(), direct: false);
        }
        package.incRefCounter(nameof(CutsceneManager));
        m_sceneresource = package;
        m_submode = SUBMODE_LOAD_LOAD;
    }

    public void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
        if ((m_mode, m_submode) == (MODE_LOAD, SUBMODE_LOAD_DOWNLOAD))
        {
            GiveUpDownload();
        }
    }

    internal static string ResourceIdOf(int cutscene) => $"CS{PackageKind:0}{cutscene:00000}";

    private void ProceedLoad()
    {
        switch (m_submode)
        {
            case SUBMODE_LOAD_START:
                StartDownload();
                break;
            case SUBMODE_LOAD_LOAD:
                m_submode = LoadAseetSsequencer() ? SUBMODE_LOAD_SETUP : SUBMODE_LOAD_ERROR;
                if (m_submode == SUBMODE_LOAD_SETUP)
                {
                    m_progBar.setRealProgress(70);
                    DrawObjectManager.NoLimitProcessFlag = true;
                    EndStep(nameof(SUBMODE_LOAD_LOAD));
                }
                break;
            case SUBMODE_LOAD_SETUP:
                bool dresses = MakeActors();
                m_progBar.m_realProgress = dresses ? 7000 : 9800;
                m_submode = dresses ? SUBMODE_LOAD_SETUP_CHARACTER : SUBMODE_LOAD_WAITING;
                EndStep(nameof(SUBMODE_LOAD_SETUP));
                break;
            case SUBMODE_LOAD_SETUP_CHARACTER when DressActors():
                m_submode = SUBMODE_LOAD_WAITING;
                EndStep(nameof(SUBMODE_LOAD_SETUP_CHARACTER));
                break;
            case SUBMODE_LOAD_WAITING when PlaceActors():
                m_progBar.setRealProgress(100);
                m_submode = SUBMODE_LOAD_PROGRESS;
                EndStep(nameof(SUBMODE_LOAD_WAITING));
                break;
            case SUBMODE_LOAD_PROGRESS when m_progBar.isComplete():
                CloseProgressBar();
                (m_mode, m_submode) = (MODE_PLAY, SUBMODE_PLAY_INIT);
                DrawObjectManager.NoLimitProcessFlag = false;
                EndStep(nameof(SUBMODE_LOAD_PROGRESS));
                break;
            case SUBMODE_LOAD_ERROR:
                Destroy(destroyEffectFade: true);
                break;
        }
    }

    private void StartDownload()
    {
        if (Connection.getState() != IRMQState.IRMQ_STATE_UP)
        {
            m_submode = SUBMODE_LOAD_ERROR;
            return;
        }
        m_progBar.setRealProgress(50);
        if (m_oldMaxQueue == 0)
        {
            m_oldRequestSomeFileMode = Resources.getRequestSomeFileMode();
            m_oldMaxQueue = Resources.getMaxQueue();
            Resources.setMaxQueue(QueueWhileLoading);
            Resources.setRequestSomeFileMode(Resources.getRequestSomeFileModeDefault());
        }
        m_startTime = Now;
        if (!Resources.checkLeftQueue())
        {
            return;
        }
        string id = ResourceIdOf(m_play_id);
        ResourceIdDataSet package = Game.findZoneResourceIdSet(id) is { } known
            ? new(id, known.getHash(), known.getSize())
            : new(id, new byte[ResourceIdDataSet.HashSize], 1, nocheckHash: true);
        m_submode = SUBMODE_LOAD_DOWNLOAD; // first: what is loaded already comes before the request returns
        EndStep(nameof(SUBMODE_LOAD_START));
        Resources.autoDLGetBytesFromResourceIds([package], DownloadId, "cutscene", ResourceManager.ADL_FLAG_NONE, delayMode: false, this);
    }

    private void GiveUpDownload()
    {
        CancelMapInCutsceneWaiting();
        Destroy(destroyEffectFade: true);
    }

    /// <summary>Slow cut-scenes are found in the log.</summary>
    private void EndStep(string name)
    {
        long now = Now;
        Log.Debug($"{name}[end]: {now - m_startTime}");
        m_startTime = now;
    }

    private void RestoreResourceSettings()
    {
        if (m_oldMaxQueue != 0)
        {
            Resources.setRequestSomeFileMode(m_oldRequestSomeFileMode);
            Resources.setMaxQueue(m_oldMaxQueue);
            m_oldMaxQueue = 0;
        }
    }
}
