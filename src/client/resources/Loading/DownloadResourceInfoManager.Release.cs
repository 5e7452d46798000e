/*
 * Counts the frames and unloads what has lost its last hold. In each frame proceed either waits
 * out a pause or lets ReleaseDue go through m_deleteResources, and then lets given-up requests
 * finish. ReleaseDue and fastAllReleaseDownloadResourceInfo collect keys in m_deleteKeyList while
 * they loop; ForgetReleased then takes these out of both tables, so that a released load is
 * neither found nor released again.
 */
namespace yxMobile;

/// <summary>Frees what nobody holds.</summary>
public sealed partial class DownloadResourceInfoManager
{
    /// <summary>Seconds that a load stays after its last hold.</summary>
    private const float Stay = 1;

    // Milliseconds
    private const int m_deleteLimitTime = 5;
    private const int PauseAfterCleaning = 1000;
    internal const int PauseAfterPass = 100;
    private int m_waitProcTime;
    private int m_waitUnloadUnusedAssetsTime;

    private readonly List<string> m_deleteKeyList = [];

    /// <summary>Once a frame.</summary>
    public void proceed(float oneFrameSpeed)
    {
        // Comes first, so that what is released in this pass is noted under the new frame number.
        m_frameCounter++;
        if (m_waitProcTime > 0)
        {
            int passed = PassTime.Milliseconds;
            // With frames of 20 ms a pause of 100 lasts five frames, and the sixth calls
            // ReleaseDue.
            m_waitProcTime -= passed;
            m_waitUnloadUnusedAssetsTime -= passed;
        }
        else
        {
            ReleaseDue();
        }
        DownloadResourceInfo.staticProceed();
    }

    /// <returns>False when it is not loaded, or is held.</returns>
    public bool fastReleaseDownloadResourceInfo(string resourceId)
    {
        if (!m_infoMap.TryGetValue(resourceId, out IDownloadResource? load) || load.refCounter != 0)
        {
            return false;
        }
        load.Unload(false, "DownloadResourceInfoManager.fastReleaseDownloadResourceInfo");
        Forget(resourceId);
        return true;
    }

    /// <summary>All that nobody holds.</summary>
    public bool fastAllReleaseDownloadResourceInfo()
    {
        foreach ((string key, IDownloadResource load) in m_infoMap)
        {
            if (load.refCounter == 0)
            {
                load.Unload(false, "DownloadResourceInfoManager.fastAllReleaseDownloadResourceInfo");
                m_deleteKeyList.Add(key);
            }
        }
        ForgetReleased();
        BuiltIn.ReleaseUnused();
        return true;
    }

    /// <summary>Releases everything at once, held or not.</summary>
    public void cleanup()
    {
        foreach (IDownloadResource load in m_infoMap.Values)
        {
            load.Unload(false, "DownloadResourceInfoManager.cleanup");
        }
        // A holder may still give back its hold later; addDeleteLink then no longer finds the load
        // here and ignores it.
        m_infoMap.Clear();
        m_deleteResources.Clear();
        BuiltIn.ReleaseUnused();
    }

    private void ReleaseDue()
    {
        m_waitProcTime = 0;
        long start = JavaSystem.currentTimeMillisStatic();
        foreach ((string key, IDownloadResource load) in m_deleteResources)
        {
            // Frames spent in a pause add nothing, so a load can stay longer than Stay.
            load.addDelElapsedTime(PassTime.Seconds);
            bool due = load.delElapsedTime > Stay || load.fastReleaseHintFlag;
            // The first due load goes however long the pass has taken, further ones only within
            // the first 5 ms. Those left over keep their elapsed time and are due again in the
            // next pass.
            if (due && (m_deleteKeyList.Count == 0 || JavaSystem.currentTimeMillisStatic() - start <= m_deleteLimitTime))
            {
                load.Unload(false, "DownloadResourceInfoManager.proceed");
                m_deleteKeyList.Add(key);
            }
        }
        if (m_deleteKeyList.Count == 0)
        {
            return;
        }
        ForgetReleased();
        // Measured before ReleaseUnused, whose own time does not count. A slow pass skips that
        // cleaning and takes the other pause.
        bool quick = JavaSystem.currentTimeMillisStatic() - start <= m_deleteLimitTime;
        if (quick && m_waitUnloadUnusedAssetsTime <= 0)
        {
            BuiltIn.ReleaseUnused();
            m_waitUnloadUnusedAssetsTime = PauseAfterCleaning;
        }
        m_waitProcTime = quick ? PauseAfterPass : ResourceManager.PauseAfterLongPass;
    }

    private void ForgetReleased()
    {
        foreach (string key in m_deleteKeyList)
        {
            Forget(key);
        }
        m_deleteKeyList.Clear();
    }

    private void Forget(string key)
    {
        m_infoMap.Remove(key);
        m_deleteResources.Remove(key);
    }
}
