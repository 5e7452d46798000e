namespace yxMobile;

/// <summary>The sounds that it knows.</summary>
public sealed partial class SoundManager
{
    private const string EffectPackage = "SE";

    private readonly Dictionary<string, object[]> m_soundResources = [];
    private readonly Dictionary<string, SoundClip> m_seHash = [];

    private Dictionary<int, SoundListElement> m_SoundList = [];
    private Dictionary<string, SoundListElement> m_nameSoundList = [];

    public SoundClip? getSE(string name) => m_seHash.GetValueOrDefault(name);

    public void AddSEAudioClip(SoundClip clip) => m_seHash[clip.Name] = clip;

    /// <summary>All effects that ship with the client. Any thread.</summary>
    public static List<SoundClip> LoadEffects()
    {
        List<SoundClip> clips = [];
        BuiltIn.LoadFolder("Sounds/SE", clips);
        return clips;
    }

    public void LoadSEAudioClip()
    {
        foreach (SoundClip clip in LoadEffects())
        {
            AddSEAudioClip(clip);
            Log.Debug($"load: {clip.Name}");
        }
    }

    /// <summary>Keeps what is in a package of sounds. One that is held already stays.</summary>
    /// <returns>What is held; null when the resource is no package.</returns>
    public object[]? setCommonSound(string id, IDownloadResource res)
    {
        if (findResource(id) is { } held)
        {
            return held;
        }
        if (res.assetBundle is not { } package)
        {
            return null;
        }
        List<object> things = [];
        package.LoadAll(things);
        if (id.StartsWith(EffectPackage, StringComparison.Ordinal))
        {
            foreach (SoundClip clip in things.OfType<SoundClip>())
            {
                AddSEAudioClip(clip);
            }
        }
        return m_soundResources[id] = [.. things];
    }

    public bool containsResource(string id) => m_soundResources.ContainsKey(id);

    public object[]? findResource(string id) => m_soundResources.GetValueOrDefault(id);

    /// <summary>All that every zone needs.</summary>
    public bool isLoadedCommonResources() => Array.TrueForAll(SoundData.CommonSounds, containsResource);

    /// <summary>Lets go of all sounds.</summary>
    public void destroy()
    {
        m_soundResources.Clear();
        m_seHash.Clear();
        Services.Find<MusicManager>(INSTANCEID.MUSIC_MANAGER)?.destroy();
    }
}
