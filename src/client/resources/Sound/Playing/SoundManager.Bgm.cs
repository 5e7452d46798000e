namespace yxMobile;

/// <summary>Music.</summary>
public sealed partial class SoundManager
{
    private const int NoBgm = -1;

    /// <summary>0 is the current music, 1 the one before it, which fades out or is idle.</summary>
    private SoundElement[] cBgm = [];

    private int nNowPlayingBgmNo = NoBgm;
    private float fCrossFadeTime = 1;

    /// <summary>The music of a place that was broken off, and its second then: after a fight it goes on there.</summary>
    private (SoundClip? Clip, float Time) m_brokenOff;

    /// <summary>-1 when there is none.</summary>
    public int GetNowPlayingBgmNo() => nNowPlayingBgmNo;

    public void PlayBgm(int nNo, float fVol, SoundClip clip) => PlayBgm(nNo, fVol, clip, fCrossFadeTime, fCrossFadeTime, 0);

    /// <param name="nNo">Its number in the list of sounds. One that the list does not know only ends the old music.</param>
    /// <param name="fadeOutTime">Of the old music; below 0 for the usual time.</param>
    /// <param name="fadeInTime">Below 0 for the usual time.</param>
    /// <param name="fadeInDelay">Silence before the new music; none when nothing plays.</param>
    public void PlayBgm(int nNo, float fVol, SoundClip clip, float fadeOutTime, float fadeInTime, float fadeInDelay)
    {
        fadeOutTime = fadeOutTime < 0 ? fCrossFadeTime : fadeOutTime;
        fadeInTime = fadeInTime < 0 ? fCrossFadeTime : fadeInTime;
        if (nNo == nNowPlayingBgmNo && cBgm[0].IsPlaying && cBgm[0].m_audioSource.Clip == clip)
        {
            return;
        }
        if (cBgm[0].IsPlaying)
        {
            RememberPlace();
            if (cBgm[1].IsPlaying)
            {
                cBgm[1].Stop(0);
            }
            (cBgm[0], cBgm[1]) = (cBgm[1], cBgm[0]);
            cBgm[1].Stop(fadeOutTime);
        }
        else
        {
            fadeInDelay = 0;
        }
        if (!m_SoundList.TryGetValue(nNo, out SoundListElement? entry))
        {
            return; // silence, where an exception would come back in every frame
        }
        cBgm[0].Play(clip.Name, clip, entry.loop, 0, SoundElement.PRIORITY_NONE, null, fadeInDelay);
        if (m_brokenOff.Clip == clip)
        {
            cBgm[0].m_audioSource.Time = m_brokenOff.Time;
        }
        cBgm[0].SetVolume(SoundElement.VolumeType.Current, entry.volume * fVol, fadeInTime, fadeInDelay);
        nNowPlayingBgmNo = nNo;
    }

    public void StopBgm(float fFadeTime)
    {
        if (nNowPlayingBgmNo >= 0)
        {
            RememberPlace();
            cBgm[0].Stop(fFadeTime);
            nNowPlayingBgmNo = NoBgm;
        }
    }

    /// <summary>Of the current music.</summary>
    public void SetBgmVolume(float volume, float time) => cBgm[0].SetVolume(SoundElement.VolumeType.Current, volume, time, 0);

    public void SetBgmMasterVolume(float volume, float time) => SetBgmVolumes(SoundElement.VolumeType.Master, volume, time);

    public void SetBgmDuckVolume(float volume, float time) => SetBgmVolumes(SoundElement.VolumeType.Duck, volume, time);

    private void RememberPlace()
    {
        if (SoundData.IsOfPlace(nNowPlayingBgmNo))
        {
            m_brokenOff = (cBgm[0].m_audioSource.Clip, cBgm[0].m_audioSource.Time);
        }
    }

    private void SetBgmVolumes(SoundElement.VolumeType type, float volume, float time)
    {
        foreach (SoundElement voice in cBgm)
        {
            voice.SetVolume(type, volume, time, 0);
        }
    }
}
