namespace mainMode;

/// <summary>Loading leaves garbage, which would stay for the whole visit: a frame that makes none never calls the collector.</summary>
public sealed partial class ModeGameMain
{
    private const float QuietSeconds = 2;

    /// <summary>Messages and the local server make less in that time, loading makes more.</summary>
    private const long QuietBytes = 2 << 20;

    /// <summary>Bytes by which the heap has grown when a pause of about 30 ms is worth it.</summary>
    private const long WorthTidying = 24 << 20;

    /// <summary>In so many frames all that is seen first goes to the card, which takes long anyway.</summary>
    private const int FirstFrames = 2;

    /// <summary>Bytes that loading may allocate until the memory is tidied: a zone makes several times as much.</summary>
    private const long MostWhileLoading = 64 << 20;

    /// <summary>What had been allocated when the memory was last tidied.</summary>
    private static long s_allocatedBefore;

    private float m_sinceQuietCheck;
    private long m_allocated;

    /// <summary>The heap's bytes when it was last tidied.</summary>
    private long m_tidied;

    private int m_firstFramesLeft;

    /// <summary>What was downloaded waits for its place on the disk, so the memory will be tidied again when it is there.</summary>
    private bool m_storesDownloads;

    private IExclusiveLayer? m_shownWindow;

    /// <summary>About 100 MB, below the loading screen, where nobody sees the pause.</summary>
    private void TidyOnEntering()
    {
        Tidy();
        (m_firstFramesLeft, m_storesDownloads) = (FirstFrames, true);
    }

    /// <summary>
    /// What came since: the characters and things around the player, downloads that are on the disk now, pictures of windows. It stops the frame
    /// for about 30 ms, so it waits until the player rests, or a window appears or goes. A collection in the background would stop nothing, but
    /// what it frees lies between what stays, so the memory would not come back.
    /// </summary>
    private void TidyWhenUnnoticed(GameDataSet game, float seconds)
    {
        if (m_firstFramesLeft > 0 && FrameLoop.Draws && --m_firstFramesLeft == 0)
        {
            Tidy(); // the card has the zone now
            return;
        }
        bool changesWindow = m_shownWindow != (m_shownWindow = game.m_exclusiveLayer);
        if (((m_sinceQuietCheck += seconds) < QuietSeconds && !changesWindow)
            || game.isBattleMode() // which goes on without a key
            || Objects.m_needLoadModelNum > 0)
        {
            return;
        }
        long allocated = GC.GetTotalAllocatedBytes();
        bool rests = allocated - m_allocated < QuietBytes && JavaSystem.currentTimeMillisStatic() - game.m_lastKeyTouch > QuietSeconds * 1000;
        (m_sinceQuietCheck, m_allocated) = (0, allocated);
        if (!rests && !changesWindow)
        {
            return;
        }
        bool isStored = m_storesDownloads && !CacheLib.hasCachingQueue();
        if (isStored || GC.GetGCMemoryInfo(GCKind.Any).TotalCommittedBytes > m_tidied + WorthTidying)
        {
            Tidy();
            m_storesDownloads &= !isStored;
        }
    }

    private void Tidy()
    {
        TidyMemory();
        m_tidied = GC.GetTotalMemory(forceFullCollection: false);
    }

    /// <summary>In each frame of a loading screen: else a zone's files and all that they were unpacked into would lie beside the zone until it stands.</summary>
    internal static void TidyWhileLoading()
    {
        if (GC.GetTotalAllocatedBytes() - s_allocatedBefore > MostWhileLoading)
        {
            TidyMemory();
        }
    }

    /// <summary>Gives back all that nobody uses any more. It stops the frame, so only below a loading screen or when nobody plays.</summary>
    internal static void TidyMemory()
    {
        Workroom.Empty();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        SoftwareGl.TrimMemory();
        s_allocatedBefore = GC.GetTotalAllocatedBytes();
    }
}
