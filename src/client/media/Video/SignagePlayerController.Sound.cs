namespace yxMobile;

/// <summary>The board's sound, and the music that steps back for it.</summary>
public sealed partial class SignagePlayerController
{
    private const float MusicFade = 0.5f; // seconds

    /// <summary>By the boards' ids.</summary>
    private static readonly Dictionary<int, SignageAudio> m_SignageAudio = [];

    private SignageAudio? Audio => m_SignageAudio.GetValueOrDefault(Id);

    /// <summary>The lowest that any board asks for; 1 when none does.</summary>
    public static float GetBGMmuteVolume()
    {
        float volume = 1;
        foreach (SignageAudio audio in m_SignageAudio.Values)
        {
            volume = audio.isPlaying ? Math.Min(volume, audio.BGMmuteVolume) : volume;
        }
        return volume;
    }

    /// <param name="fullscreen">The music is silent, not only low.</param>
    public void MuteBGM(bool fullscreen)
    {
        Audio?.isPlaying = !fullscreen;
        FadeMusic(fullscreen ? 0 : GetBGMmuteVolume());
    }

    public void UnmuteBGM(bool fullscreen)
    {
        if (this.Live() && Audio is { } audio)
        {
            audio.isPlaying = false;
            FadeMusic(GetBGMmuteVolume());
        }
    }

    /// <param name="distance">From the own character.</param>
    public void SetVolume(float distance)
    {
        float volume = m_soundVolume * OptionVolume;
        if (distance >= m_soundDistance)
        {
            float way = m_soundMaxDistance - m_soundDistance;
            volume = way > 0 ? Math.Clamp(volume * (m_soundMaxDistance - distance) / way, 0, 1) : 0;
        }
        if (volume != m_currentVolume)
        {
            m_video.Volume = m_currentVolume = volume;
        }
        m_video.Mute = !HasSound;
    }

    private static void FadeMusic(float volume) => SoundManager.Instance.SetBgmVolume(volume, MusicFade);

    private void LowerMusic(float distance)
    {
        if (m_currentMovieUrl.Length == 0 || Audio is not { } audio)
        {
            return;
        }
        bool hears = distance <= m_soundMaxDistance;
        if (hears && !audio.isPlaying)
        {
            MuteBGM(fullscreen: false);
        }
        else if (!hears && audio.isPlaying)
        {
            UnmuteBGM(fullscreen: false);
        }
    }

    /// <summary>What one board does to the music.</summary>
    private sealed class SignageAudio
    {
        /// <summary>It lowers the music.</summary>
        public bool isPlaying;

        public bool isFullscreen;

        /// <summary>To what; 0 to 1.</summary>
        public float BGMmuteVolume;
    }
}
