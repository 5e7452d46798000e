namespace mainMode;

/// <summary>Loading leaves garbage, which would stay for the whole visit: a frame that makes none never calls the collector.</summary>
public sealed partial class ModeGameMain
{
    /// <summary>After this time the characters and things around the player are loaded as well.</summary>
    private const float SettlingSeconds = 8;

    private float m_tidyTime;

    /// <summary>Downloads are still waiting to be written to the disk, which takes a second each.</summary>
    private bool m_tidyAfterCaching;

    /// <summary>About 100 MB below the loading screen, where nobody sees the pause.</summary>
    private void TidyOnEntering()
    {
        TidyMemory();
        m_tidyTime = SettlingSeconds;
    }

    /// <summary>About 50 MB more. The pause is no longer than a frame.</summary>
    private void TidyWhenSettled(float seconds)
    {
        if (m_tidyAfterCaching && !CacheLib.hasCachingQueue())
        {
            m_tidyAfterCaching = false;
            TidyMemory();
        }
        if (m_tidyTime <= 0 || (m_tidyTime -= seconds) > 0)
        {
            return;
        }
        if (Services.Find<ResourceManager>(INSTANCEID.RESOURCE_MANAGER)?.isDownloadActive() == true)
        {
            m_tidyTime = 1;
        }
        else
        {
            TidyMemory();
            m_tidyAfterCaching = CacheLib.hasCachingQueue();
        }
    }

    private static void TidyMemory()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        SoftwareGl.TrimMemory();
    }
}
