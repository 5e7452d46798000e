namespace mainMode;

/// <summary>Loading leaves garbage, which would stay for the whole visit: a frame that makes none never calls the collector.</summary>
public sealed partial class ModeGameMain
{
    private const float QuietSeconds = 2;

    /// <summary>Messages and the local server make less in that time, loading makes more.</summary>
    private const long QuietBytes = 4 << 20;

    private float m_sinceQuietCheck;
    private long m_allocated;

    /// <summary>How often the memory will still be tidied in this visit.</summary>
    private int m_tidyings;

    /// <summary>About 100 MB, below the loading screen, where nobody sees the pause.</summary>
    private void TidyOnEntering()
    {
        TidyMemory();
        m_tidyings = 2;
    }

    /// <summary>
    /// About 40 MB more, when the characters and things around the player are loaded, and again when the downloads are on the disk. It takes
    /// about 30 ms, so it waits until the player rests. A collection in the background would stop nothing, but 45 MB would stay.
    /// </summary>
    private void TidyWhenQuiet(GameDataSet game, float seconds)
    {
        if (m_tidyings == 0 || (m_sinceQuietCheck += seconds) < QuietSeconds)
        {
            return;
        }
        long allocated = GC.GetTotalAllocatedBytes();
        bool isQuiet = allocated - m_allocated < QuietBytes && !game.isBattleMode() // which goes on without a key
            && JavaSystem.currentTimeMillisStatic() - game.m_lastKeyTouch > QuietSeconds * 1000;
        (m_sinceQuietCheck, m_allocated) = (0, allocated);
        if (isQuiet && (m_tidyings > 1 || !CacheLib.hasCachingQueue()))
        {
            TidyMemory();
            m_tidyings = CacheLib.hasCachingQueue() ? 1 : 0;
        }
    }

    /// <summary>Gives back all that nobody uses any more. It stops the frame, so only below a loading screen or when nobody plays.</summary>
    internal static void TidyMemory()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        SoftwareGl.TrimMemory();
    }
}
