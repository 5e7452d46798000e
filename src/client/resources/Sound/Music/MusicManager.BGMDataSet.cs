namespace dozUtil;

public sealed partial class MusicManager
{
    /// <summary>The clip of one music.</summary>
    private sealed class BGMDataSet(SoundClip? builtIn)
    {
        /// <summary>Null until a package brings it.</summary>
        public SoundClip? m_audioClip { get; private set; } = builtIn;

        /// <summary>It ships with the client. One from the servers belongs to its package.</summary>
        public bool m_directLoaded { get; private set; } = builtIn is not null;

        public void Take(SoundClip? downloaded) => (m_audioClip, m_directLoaded) = (downloaded, false);

        /// <summary>Lets go of what came from the servers.</summary>
        public void Clear()
        {
            if (!m_directLoaded)
            {
                m_audioClip = null;
            }
        }
    }
}
