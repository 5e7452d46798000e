/*
 * Takes the cut-scene from the request for its package to the point where it can play. ProceedLoad
 * does the work of the present m_mode and is meant to be called repeatedly; a step that is not
 * finished leaves the mode as it is. Only the download moves on from outside, when resourcesReady
 * stores the package and sets LOAD_LOAD. A failed connection, download or stage ends in Destroy.
 */
namespace cutscene;

/// <summary>Fetches the package and makes everything ready, step by step, so that the progress bar keeps moving.</summary>
public sealed partial class CutsceneManager : IResourceManagerObserver
{
    public const int DownloadId = 11111;

    private const int PackageKind = 1;

    /// <summary>The actors' clothes and weapons are many small files.</summary>
    private const int QueueWhileLoading = 200;

    /// <summary>
    /// Holds the package only between its arrival and LoadAseetSsequencer, which moves it to
    /// m_assetbundle. The reference counted in resourcesReady is given back in TakeDownStage.
    /// </summary>
    private IDownloadResource? m_sceneresource;

    /// <summary>How files were fetched before; null when nothing was changed.</summary>
    private (bool SomeFiles, int MaxQueue)? _fetchingBefore;

    private long m_startTime;

    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        // The answer must come during LOAD_DOWNLOAD and its first entry must not be null; an empty
        // array fails too.
        if (m_mode != Step.LOAD_DOWNLOAD || datas is not [{ } package, ..])
        {
            GiveUpDownload();
            return;
        }
        // What came out of the cache is not written to it again.
        if (package is not CacheResourceInfo && package.getbyte is { } bytes)
        {
            CacheLib.caching(bytes, idList[0].getHashString(), idList[0].getId(), direct: false);
        }
        package.incRefCounter(nameof(CutsceneManager));
        m_sceneresource = package;
        m_mode = Step.LOAD_LOAD;
    }

    public void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
        if (m_mode == Step.LOAD_DOWNLOAD)
        {
            GiveUpDownload();
        }
    }

    /// <summary>
    /// The number is filled up to five digits: 12 gives CS100012.
    /// </summary>
    internal static string ResourceIdOf(int cutscene) => $"CS{PackageKind:0}{cutscene:00000}";

    private void ProceedLoad()
    {
        switch (m_mode)
        {
            case Step.LOAD_START:
                StartDownload();
                break;
            // The condition itself opens the package and builds the stage. If it returns false,
            // the next case ends the cut-scene.
            case Step.LOAD_LOAD when LoadAseetSsequencer():
                m_progBar.setRealProgress(70);
                // Stays set while actors are made, dressed and placed, until the bar is full.
                DrawObjectManager.NoLimitProcessFlag = true;
                EndStep(next: Step.LOAD_SETUP);
                break;
            case Step.LOAD_LOAD:
                Destroy(destroyEffectFade: true);
                break;
            case Step.LOAD_SETUP:
                bool dresses = MakeActors();
                m_progBar.m_realProgress = dresses ? 7000 : 9800;
                // With nobody to dress, the dressing step is left out.
                EndStep(next: dresses ? Step.LOAD_SETUP_CHARACTER : Step.LOAD_WAITING);
                break;
            case Step.LOAD_SETUP_CHARACTER when DressActors():
                EndStep(next: Step.LOAD_WAITING);
                break;
            case Step.LOAD_WAITING when PlaceActors():
                m_progBar.setRealProgress(100);
                EndStep(next: Step.LOAD_PROGRESS);
                break;
            case Step.LOAD_PROGRESS when m_progBar.isComplete():
                CloseProgressBar();
                DrawObjectManager.NoLimitProcessFlag = false;
                EndStep(next: Step.PLAY_INIT);
                break;
        }
    }

    private void StartDownload()
    {
        if (Connection.getState() != IRMQState.IRMQ_STATE_UP)
        {
            Destroy(destroyEffectFade: true);
            return;
        }
        m_progBar.setRealProgress(50);
        // This step repeats while the queue is full. Saving only once keeps a second call from
        // taking the raised limit for the earlier one.
        if (_fetchingBefore is null)
        {
            _fetchingBefore = (Resources.getRequestSomeFileMode(), Resources.getMaxQueue());
            Resources.setMaxQueue(QueueWhileLoading);
            Resources.setRequestSomeFileMode(Resources.getRequestSomeFileModeDefault());
        }
        m_startTime = Now;
        // No room yet: the mode stays LOAD_START, and the next call tries again.
        if (!Resources.checkLeftQueue())
        {
            return;
        }
        string id = ResourceIdOf(m_play_id);
        // Without an entry in the zone's list there is no hash to compare, so the check is turned
        // off and the size is given as 1.
        ResourceIdDataSet package = Game.findZoneResourceIdSet(id) is { } known
            ? new(id, known.getHash(), known.getSize())
            : new(id, new byte[ResourceIdDataSet.HashSize], 1, nocheckHash: true);
        EndStep(next: Step.LOAD_DOWNLOAD); // first: what is loaded already comes before the request returns
        Resources.autoDLGetBytesFromResourceIds([package], DownloadId, "cutscene", ResourceManager.ADL_FLAG_NONE, delayMode: false, this);
    }

    private void GiveUpDownload()
    {
        CancelMapInCutsceneWaiting();
        Destroy(destroyEffectFade: true);
    }

    /// <summary>Slow cut-scenes are found in the log.</summary>
    private void EndStep(Step next)
    {
        // One reading of the clock ends this step and begins the next, so no time is lost between
        // them. The log line needs the old mode and must come before the change.
        long now = Now;
        Log.Debug($"SUBMODE_{m_mode}[end]: {now - m_startTime}");
        (m_mode, m_startTime) = (next, now);
    }

    private void RestoreResourceSettings()
    {
        // Does nothing when nothing was changed or it was put back already. Clearing the field
        // lets the next cut-scene save the settings afresh.
        if (_fetchingBefore is { } before)
        {
            Resources.setRequestSomeFileMode(before.SomeFiles);
            Resources.setMaxQueue(before.MaxQueue);
            _fetchingBefore = null;
        }
    }
}
