namespace yxMobile;

/// <summary>One voice of the sound engine: a source of its own, and what it plays now.</summary>
public sealed class SoundElement
{
    public const int PRIORITY_NONE = 0;

    private static int m_generateId = 1;

    public readonly SoundSource m_audioSource;
    public readonly VolumeElement[] cVolume = [new(), new(), new()];

    /// <summary>Empty while idle, and while a sound fades out.</summary>
    public string m_name = "";

    /// <summary>Larger ones are more important.</summary>
    public int m_priority;

    /// <summary>0 while idle.</summary>
    public int m_playId;

    /// <summary>Game time.</summary>
    public double m_startTime;

    /// <summary>Seconds after which a loop ends; 0 for never.</summary>
    public float m_loopLimitSec;

    /// <summary>The voice stops when its own volume has faded.</summary>
    public bool bFadeEndStop;

    public SoundElement(SoundSource source, float current, float master, float duck)
    {
        m_audioSource = source;
        cVolume[(int)VolumeType.Current].Initialize(current);
        cVolume[(int)VolumeType.Master].Initialize(master);
        cVolume[(int)VolumeType.Duck].Initialize(duck);
    }

    public enum VolumeType
    {
        /// <summary>The sound's own volume.</summary>
        Current,
        Master,

        /// <summary>Lower while a jingle plays.</summary>
        Duck,
    }

    /// <summary>Also while it fades out.</summary>
    public bool IsPlaying => m_audioSource.Playing;

    public bool IsLoopPlaying() => m_audioSource.Loop && IsPlaying;

    public bool IsLoopLimit() => m_audioSource.Loop && m_loopLimitSec != 0 && FrameTime.Now - m_startTime >= m_loopLimitSec;

    /// <summary>Once a frame while it is in use.</summary>
    public void Run()
    {
        ReflectVolume();
        if (bFadeEndStop && !cVolume[(int)VolumeType.Current].IsFading)
        {
            Stop(0);
        }
    }

    /// <summary>Plays the effect of this name, or else the built-in sound.</summary>
    public int Play(string name, bool loop, float vol, int priority, Node? transform, float delay) =>
        Play(name, SoundManager.Instance.getSE(name) ?? ZQResources.Load<SoundClip>($"Sounds/{name}", true), loop, vol, priority, transform, delay);

    /// <param name="transform">Where it sounds from; it stays there when the node moves on. Null for everywhere.</param>
    /// <param name="delay">Seconds.</param>
    /// <returns>The number of this play; 0 without a clip.</returns>
    public int Play(string name, SoundClip? clip, bool loop, float vol, int priority, Node? transform, float delay)
    {
        Stop(0);
        if (!clip.Live())
        {
            return 0;
        }
        m_audioSource.Spatial = transform.Live() ? 1 : 0;
        if (transform.Live())
        {
            m_audioSource.Node.Position = transform.Position;
        }
        (m_audioSource.Clip, m_audioSource.Loop) = (clip, loop);
        SetVolume(VolumeType.Current, vol, 0, 0);
        m_audioSource.PlayAfter(delay);
        (m_playId, m_name, m_startTime, m_priority) = (m_generateId++, name, FrameTime.Now, priority);
        return m_playId;
    }

    /// <param name="fade">Seconds; 0 for at once. The voice forgets its sound in any case.</param>
    public void Stop(float fade)
    {
        if (fade == 0)
        {
            m_audioSource.Stop();
            m_audioSource.Clip = null;
            bFadeEndStop = false;
        }
        else
        {
            SetVolume(VolumeType.Current, 0, fade, 0);
            bFadeEndStop = true;
        }
        (m_name, m_priority, m_playId, m_startTime, m_loopLimitSec) = ("", PRIORITY_NONE, 0, 0, 0);
    }

    public void StopByPlayId(int id)
    {
        if (m_playId != 0 && m_playId == id)
        {
            Stop(0);
        }
    }

    /// <summary>Any change keeps a voice that was fading out from its stop.</summary>
    public void SetVolume(VolumeType type, float volume, float time, float delay)
    {
        cVolume[(int)type].SetVolume(volume, time, delay);
        if (time == 0)
        {
            ReflectVolume();
        }
        bFadeEndStop = false;
    }

    private void ReflectVolume()
    {
        float volume = 1;
        foreach (VolumeElement layer in cVolume)
        {
            layer.Run();
            volume *= layer.Now;
        }
        m_audioSource.Volume = volume;
    }
}
