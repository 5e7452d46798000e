namespace Engine;

/// <summary>
/// What files become, by their extension. Others may add kinds of their own at start-up; an unknown extension gives a
/// <see cref="TextAsset"/>.
/// </summary>
public static class AssetKinds
{
    private static readonly Dictionary<string, AssetKind> s_kinds = new(StringComparer.OrdinalIgnoreCase)
    {
        [".glb"] = new([typeof(Mesh), typeof(Clip), typeof(Model)], ModelReader.Read, Links: false),
    };

    private static readonly AssetKind s_text = new([typeof(TextAsset)], static file => [new TextAsset(file.Name, file.Bytes)], Links: false);

    static AssetKinds()
    {
        Add(".png", static file => PictureReader.Read(file));
        Add(".jpg", static file => PictureReader.Read(file));
        Add(".ogg", ReadSound);
        Add(".wav", ReadSound);
        Add(".mat", MaterialReader.Read, links: true);
        Add(".prefab", TemplateReader.Read, links: true);
    }

    /// <param name="read">Runs on any thread, for several files at once. Null means that the file is damaged.</param>
    /// <param name="links">It asks for other assets. Such files are read one after the other, when all others are there.</param>
    public static void Add<T>(string extension, Func<AssetFile, T?> read, bool links = false) where T : EngineObject
    {
        var kind = new AssetKind([typeof(T)], file => read(file) is { } asset ? [asset] : [], links);
        lock (s_kinds)
        {
            s_kinds[extension] = kind;
        }
    }

    internal static AssetKind Of(string path)
    {
        lock (s_kinds)
        {
            return s_kinds.GetValueOrDefault(Path.GetExtension(path)) ?? s_text;
        }
    }
    private static SoundClip? ReadSound(AssetFile file)
    {
        SoundClip? clip = SoundClip.Decode(file.Bytes, file.Name);
        file.Claim((clip?.Samples?.Length ?? 0) * sizeof(short));
        return clip;
    }
}
