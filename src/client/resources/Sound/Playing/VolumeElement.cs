namespace yxMobile;

/// <summary>One of the volumes that multiply to that of a voice. It moves in a straight line, in game time.</summary>
public sealed class VolumeElement
{
    /// <summary>What was asked for last: where a fade ends.</summary>
    public float fVolume;

    public float fSrcVolume, fDestVolume;

    /// <summary>Seconds; 0 while nothing fades.</summary>
    public float fTotalFadeTime;

    /// <summary>Seconds since the fade was asked for, the delay included.</summary>
    public float fNowFadeTime;

    /// <summary>Seconds before the volume begins to move.</summary>
    public float fDelayTime;

    public bool IsFading => fTotalFadeTime != 0;

    public float Now => !IsFading ? fVolume
        : fNowFadeTime < fDelayTime ? fSrcVolume
        : fSrcVolume + (fNowFadeTime - fDelayTime) * (fDestVolume - fSrcVolume) / fTotalFadeTime;

    public void Initialize(float volume) => (fVolume, fTotalFadeTime, fNowFadeTime, fDelayTime) = (volume, 0, 0, 0);

    /// <summary>A new fade begins where the old one is at this moment.</summary>
    public void SetVolume(float volume, float time, float delay)
    {
        if (time != 0)
        {
            (fSrcVolume, fDestVolume, fNowFadeTime) = (Now, volume, 0);
        }
        (fTotalFadeTime, fDelayTime, fVolume) = (time, delay, volume);
    }

    public void Run()
    {
        if (!IsFading)
        {
            return;
        }
        fNowFadeTime += FrameTime.Delta;
        if (fNowFadeTime >= fDelayTime && fNowFadeTime >= fDelayTime + fTotalFadeTime)
        {
            fTotalFadeTime = 0;
        }
    }
}
