namespace yxMobile;

/// <summary>The language whose packs are in use, and the packs: assets in them come before the built-in ones. Main thread.</summary>
public static class LocalizeAssetResources
{
    private const string ResourceFolder = "assets/resources/";

    private static readonly List<AssetPackage> assetBundles = [];

    /// <summary>Empty while none is chosen.</summary>
    public static string m_language = "";

    /// <summary>Forgets the language and unloads all packs with what was loaded from them.</summary>
    public static void Initialize()
    {
        m_language = "";
        foreach (AssetPackage package in assetBundles)
        {
            package.Unload(withObjects: true);
        }
        assetBundles.Clear();
    }

    public static void SetLanguage(string language) => m_language = language;

    public static string GetLanguage() => m_language;

    public static bool IsEmptyLanguage() => m_language.Length == 0;

    [Spare]
    public static void AddAssetBundle(AssetPackage package) => assetBundles.Add(package);

    /// <summary>By the name of the file alone, without folder and extension.</summary>
    public static T? LoadByFileName<T>(string fileName) where T : class => Find<T>(fileName, static name => Path.GetFileNameWithoutExtension(name));

    /// <summary>By the path below the application's resources, without extension.</summary>
    public static T? LoadByResourcesPath<T>(string path) where T : class => Find<T>(path, ResourcePath);

    private static T? Find<T>(string wanted, Func<string, string> reduce) where T : class
    {
        if (assetBundles.Count == 0)
        {
            return null;
        }
        wanted = wanted.ToLowerInvariant();
        foreach (AssetPackage package in assetBundles)
        {
            foreach (string name in package.AssetNames)
            {
                if (reduce(name) == wanted && package.Load<T>(name) is { } asset)
                {
                    return asset;
                }
            }
        }
        return null;
    }

    private static string ResourcePath(string name)
    {
        name = name.Replace('\\', '/').Replace(ResourceFolder, "");
        int end = name.Length - Path.GetExtension(name).Length;
        return name[..end];
    }
}
