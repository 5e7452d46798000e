namespace Engine;

/// <summary>Once a frame it moves all playing sources on and gives the real voices to the most important ones. Idle sources cost nothing.</summary>
internal static class SoundDirector
{
    /// <summary>In world units a second: a person is about 170 high.</summary>
    public const float SpeedOfSound = 34_000;

    private static readonly List<SoundSource> s_playing = [];

    private static readonly Comparison<SoundSource> s_byImportance = static (a, b) =>
        a.WantsVoice != b.WantsVoice ? b.WantsVoice.CompareTo(a.WantsVoice)
        : a.Priority != b.Priority ? a.Priority.CompareTo(b.Priority)
        : a.Loudness != b.Loudness ? b.Loudness.CompareTo(a.Loudness)
        : a.Id.CompareTo(b.Id);

    static SoundDirector() => FrameLoop.On(FrameStage.Sound, Advance);

    public static void Add(SoundSource source)
    {
        if (!source.IsListed)
        {
            source.IsListed = true;
            s_playing.Add(source);
        }
    }

    /// <summary>The device is gone: all go on without being heard.</summary>
    public static void TakeVoices()
    {
        foreach (SoundSource source in s_playing)
        {
            source.LoseVoice();
        }
    }

    private static void Advance()
    {
        Node? listener = Camera.Main?.Node;
        int kept = 0;
        for (int i = 0; i < s_playing.Count; i++)
        {
            SoundSource source = s_playing[i];
            source.IsListed = source.Advance(listener, FrameTime.RealDelta);
            if (source.IsListed)
            {
                s_playing[kept++] = source;
            }
        }
        s_playing.RemoveRange(kept, s_playing.Count - kept);
        if (kept == 0 || !SoundDevice.Ready())
        {
            return;
        }
        if (kept > Mixer.VoiceCount)
        {
            s_playing.Sort(s_byImportance);
            for (int i = Mixer.VoiceCount; i < kept; i++)
            {
                s_playing[i].LoseVoice();
            }
        }
        for (int i = 0; i < Math.Min(kept, Mixer.VoiceCount); i++)
        {
            if (s_playing[i] is { Voice: null, WantsVoice: true } source)
            {
                source.TakeVoice(listener);
            }
        }
    }
}
