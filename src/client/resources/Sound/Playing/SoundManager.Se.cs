namespace yxMobile;

/// <summary>Sound effects.</summary>
public sealed partial class SoundManager
{
    private const int JingleChannel = 7;

    /// <summary>Seconds after which a loop of the list ends by itself.</summary>
    private const float LOOP_LIMIT_SEC = 60;

    /// <summary>How many voices each channel has.</summary>
    private static readonly int[] ms_channleSeNumTbl = [3, 13, 1, 3, 1, 2, 1, 4];

    private ChannelInfo[] m_chInfo = [];

    /// <param name="priority">The least important sound makes room when all voices play.</param>
    /// <param name="transform">Where it sounds from; null for everywhere.</param>
    /// <returns>The number of this play; 0 when nothing plays.</returns>
    public int PlaySe(int nCh, string name, float fVol, int priority, Node? transform)
    {
        if ((uint)nCh >= (uint)m_chInfo.Length)
        {
            return 0;
        }
        m_nameSoundList.TryGetValue(name, out SoundListElement? entry);
        ChannelInfo channel = m_chInfo[nCh];
        SoundElement voice = channel.NewSEInfo(name);
        channel.Use(voice);
        int playId = voice.Play(name, entry?.loop ?? false, (entry?.volume ?? 1) * fVol, priority, transform, 0);
        if (entry is { loop: true })
        {
            voice.m_loopLimitSec = LOOP_LIMIT_SEC;
        }
        return playId;
    }

    public void StopSe(int nCh, float fTime)
    {
        if ((uint)nCh < (uint)m_chInfo.Length)
        {
            m_chInfo[nCh].StopAll(fTime);
        }
    }

    public void StopSeByPlayId(int playId)
    {
        foreach (ChannelInfo channel in m_chInfo)
        {
            foreach (SoundElement voice in channel.m_table)
            {
                voice.StopByPlayId(playId);
            }
        }
    }

    public void StopLoopSeAll()
    {
        foreach (ChannelInfo channel in m_chInfo)
        {
            foreach (SoundElement voice in channel.m_table)
            {
                if (voice.IsLoopPlaying())
                {
                    voice.Stop(0);
                }
            }
        }
    }

    public bool IsPlayingSeByPlayId(int playId) => Find(playId) is { IsPlaying: true };

    /// <param name="sec">0 for no limit.</param>
    /// <returns>False when nothing plays under this number.</returns>
    [Spare]
    public bool SetSeLoopLimitSecByPlayId(int playId, float sec)
    {
        if (Find(playId) is not { } voice)
        {
            return false;
        }
        voice.m_loopLimitSec = sec;
        return true;
    }

    private SoundElement? Find(int playId)
    {
        foreach (ChannelInfo channel in m_chInfo)
        {
            foreach (SoundElement voice in channel.m_table)
            {
                if (playId != 0 && voice.m_playId == playId)
                {
                    return voice;
                }
            }
        }
        return null;
    }
}
