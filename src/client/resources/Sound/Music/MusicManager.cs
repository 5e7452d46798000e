namespace dozUtil;

/// <summary>
/// Decides which music plays: the last one that was asked for, and after a jingle that one again. Music has the numbers of
/// <see cref="SoundData"/>.
/// </summary>
public sealed partial class MusicManager
{
    private const int None = -1;

    /// <summary>The music switch looks at so many slots.</summary>
    private const int MAX_CHANNEL = 2;

    internal const float UsualFade = -1;

    /// <summary>The music that was started last on each slot. The game uses the first.</summary>
    private readonly int[] m_playNowPresenter = [None, None, None];

    private bool m_initialized;
    private bool m_bEnableSound = true;
    private BGMDataSet[] m_bgmDataSet = [];

    /// <summary>Plays again when all is silent.</summary>
    private int m_jingleBackupSoundId = None, m_jingleBackupAudioPresenterNum = None;

    public bool isInitialized() => m_initialized;

    /// <summary>Takes the built-in music. The rest comes from the servers.</summary>
    public bool initialize()
    {
        if (!m_initialized)
        {
            m_jingleBackupSoundId = m_jingleBackupAudioPresenterNum = None;
            m_bgmDataSet = [.. SoundData.m_musicTable.Select(static name => new BGMDataSet(FindBuiltIn(name)))];
            m_initialized = true;
        }
        return true;
    }

    /// <param name="slot">0 to 2.</param>
    /// <param name="fadeOutTime">Seconds; below 0 for the usual time.</param>
    /// <param name="fadeInDelay">Silence before it, when other music plays.</param>
    public bool play(int id, int slot, float fadeOutTime, float fadeInTime, float fadeInDelay)
    {
        (m_jingleBackupSoundId, m_jingleBackupAudioPresenterNum) = (id, slot);
        playIn(id, slot, fadeOutTime, fadeInTime, fadeInDelay);
        return true;
    }

    /// <summary>Afterwards the music before it comes back.</summary>
    public bool playJingle(int id, int slot)
    {
        playIn(id, slot, UsualFade, UsualFade, 0);
        return true;
    }

    /// <returns>False for a slot that does not exist.</returns>
    public bool stop(int slot)
    {
        if (!GetFlag())
        {
            return true;
        }
        if (!IsSlot(slot))
        {
            return false;
        }
        if (m_playNowPresenter[slot] == m_jingleBackupSoundId)
        {
            m_jingleBackupSoundId = m_jingleBackupAudioPresenterNum = None;
        }
        SoundManager.Instance.StopBgm(0);
        m_playNowPresenter[slot] = None;
        return true;
    }

    [Spare]
    public void stopByMusicId(int id)
    {
        for (int slot = 0; slot < m_playNowPresenter.Length; slot++)
        {
            if (m_playNowPresenter[slot] == id)
            {
                stop(slot);
            }
        }
    }

    public int getPlayingMusicId(int slot) => IsSlot(slot) ? m_playNowPresenter[slot] : None;

    /// <summary>Off is silent; on plays what was started last.</summary>
    public void SetFlag(bool on)
    {
        if (GetFlag() == on)
        {
            return;
        }
        for (int slot = 0; slot < MAX_CHANNEL; slot++)
        {
            int id = m_playNowPresenter[slot];
            if (id >= 0 && !on)
            {
                SoundManager.Instance.StopBgm(0);
            }
            else if (id >= 0 && m_bgmDataSet[id].m_audioClip is { } clip)
            {
                SoundManager.Instance.PlayBgm(id, 1, clip);
            }
        }
        m_bEnableSound = on;
    }

    public bool GetFlag() => m_bEnableSound;

    /// <param name="n">0 to 100.</param>
    public void SetVolume(int n) => SoundManager.Instance.SetBgmMasterVolume(Math.Clamp(n, 0, 100) / 100f, 0);

    /// <summary>The music never paused.</summary>
    public void resume()
    {
    }

    /// <summary>Every frame, after everything that may ask for music.</summary>
    public void proceed()
    {
        if (!GetFlag())
        {
            return;
        }
        if (m_jingleBackupSoundId >= 0 && SoundManager.Instance.GetNowPlayingBgmNo() < 0)
        {
            playIn(m_jingleBackupSoundId, m_jingleBackupAudioPresenterNum, UsualFade, UsualFade, 0);
        }
        proceedChangeBGM();
    }

    private static SoundClip? FindBuiltIn(string name)
    {
        string path = $"Sounds/{name}";
        return name.Length == 0 ? null
            : LocalizeAssetResources.LoadByResourcesPath<SoundClip>(path) ?? (BuiltIn.Has(path) ? BuiltIn.Load<SoundClip>(path) : null);
    }

    private bool IsSlot(int slot) => (uint)slot < (uint)m_playNowPresenter.Length;

    private void playIn(int id, int slot, float fadeOutTime, float fadeInTime, float fadeInDelay)
    {
        if ((uint)id >= (uint)m_bgmDataSet.Length || m_bgmDataSet[id].m_audioClip is not { } clip || !IsSlot(slot))
        {
            return;
        }
        m_playNowPresenter[slot] = id;
        if (GetFlag())
        {
            SoundManager.Instance.PlayBgm(id, 1, clip, fadeOutTime, fadeInTime, fadeInDelay);
        }
    }
}
