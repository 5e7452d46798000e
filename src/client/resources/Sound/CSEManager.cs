namespace dozUtil;

/// <summary>Plays the sound effects of the whole game, by their number, their channel or their skill, as loud as the player wants them.</summary>
public sealed partial class CSEManager
{
    public const int SE_CH00 = 0;
    public const int SE_CH01 = 1;
    public const int SE_CH02 = 2;
    public const int SE_CH03 = 3;
    public const int SE_CH04 = 4;
    public const int SE_CH05 = 5;
    public const int SE_CH06 = 6;

    private const int m_nMaxChannel = 8;

    /// <summary>Of sounds without a place, and of those in the world.</summary>
    private const int PRIORITY_ME = 1000, PRIORITY_OTHER = 100;

    /// <summary>Skills from this number on name their channel by the hundred thousands.</summary>
    private const int SkillSounds = 100000;

    private readonly ChannelStateDataSet[] m_channelStateDataSet = new ChannelStateDataSet[m_nMaxChannel];
    private bool m_Enable = true;
    private int m_SEMasterVol = 50;

    public void initialize() => PlaySEDataList.LoadCsvFile();

    /// <summary>Silence on all channels.</summary>
    public void Clear()
    {
        for (int channel = 0; channel < m_nMaxChannel; channel++)
        {
            StopSE(channel);
        }
    }

    public void LoadAudioClip() => SoundManager.Instance.LoadSEAudioClip();

    [Spare]
    public SoundClip? GetAudioClip(string name) => SoundManager.Instance.getSE(name);

    public void SetFlag(bool on)
    {
        if (GetFlag() && !on)
        {
            Clear();
        }
        m_Enable = on;
    }

    public bool GetFlag() => m_Enable;

    /// <summary>Counts for what is played from now on.</summary>
    /// <param name="n">0 to 100.</param>
    public void SetVolume(int n) => m_SEMasterVol = Math.Clamp(n, 0, 100);

    public int GetVolume() => m_SEMasterVol;

    /// <param name="transform">Where it sounds from; null for everywhere.</param>
    /// <returns>The number of this play; 0 when nothing plays.</returns>
    public int PlaySE(int channel, string? seName, int priority, Node? transform)
    {
        if (string.IsNullOrEmpty(seName) || channel is < 0 or >= m_nMaxChannel || !GetFlag())
        {
            return 0;
        }
        int playId = SoundManager.Instance.PlaySe(channel, seName, GetVolume() / 100f, priority, transform);
        m_channelStateDataSet[channel] = new(seName);
        return playId;
    }

    public int Play3DSE(PlaySE_ID id, Node? transform) => Play3DSE(id, transform, PriorityAt(transform));

    public int Play3DSE(PlaySE_ID id, Node? transform, int priority) =>
        PlaySEDataList.GetData(id) is { } entry ? PlaySE(entry.m_chId, entry.m_seName, priority, transform) : 0;

    public int Play3DSEForSkill(int id, Node? transform) => Play3DSEForSkill(id, transform, PriorityAt(transform));

    /// <param name="id">Of the table of sound effects; from 100000 on its hundred thousands name the channel.</param>
    public int Play3DSEForSkill(int id, Node? transform, int priority)
    {
        if (id < SkillSounds)
        {
            return Play3DSE((PlaySE_ID)id, transform, priority);
        }
        int channel = id / SkillSounds;
        return PlaySEDataList.GetData((PlaySE_ID)(SkillSounds + id % SkillSounds)) is { } entry ? PlaySE(channel, entry.m_seName, priority, transform) : 0;
    }

    /// <summary>Stops all that plays on a channel, if anything was played there since it was stopped last.</summary>
    public void StopSE(int channel)
    {
        if (channel is >= 0 and < m_nMaxChannel && GetFlag() && m_channelStateDataSet[channel].m_playing)
        {
            SoundManager.Instance.StopSe(channel, 0);
            m_channelStateDataSet[channel] = default;
        }
    }

    [Spare]
    public void UnSetSound(int id) => StopSE(id);

    public void StopSEByPlayId(int playId) => SoundManager.Instance.StopSeByPlayId(playId);

    public void StopLoopSEAll() => SoundManager.Instance.StopLoopSeAll();

    public bool IsPlayingByPlayId(int playId) => SoundManager.Instance.IsPlayingSeByPlayId(playId);

    /// <param name="sec">Seconds after which a loop ends; 0 for never.</param>
    /// <returns>False when nothing plays under this number.</returns>
    [Spare]
    public bool SetLoopLimitSecByPlayId(int playId, float sec) => SoundManager.Instance.SetSeLoopLimitSecByPlayId(playId, sec);

    /// <summary>Something was played there and not stopped; it may have ended by itself.</summary>
    [Spare]
    public bool IsPlaying(int channel) => channel is >= 0 and < m_nMaxChannel && GetFlag() && m_channelStateDataSet[channel].m_playing;

    private static int PriorityAt(Node? transform) => transform.Live() ? PRIORITY_OTHER : PRIORITY_ME;

    /// <summary>What was played last on a channel.</summary>
    private readonly record struct ChannelStateDataSet(string? m_seName)
    {
        public bool m_playing => m_seName is not null;
    }
}
