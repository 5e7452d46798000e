/*
 * Keeps opened packages by name, each with the path beginnings that it answers for.
 * LoadAssetBundle reads one from the content folder and registers it through SetAssetBundle; Load
 * then asks LoadRegistered before it turns to the built-in assets.
 */
namespace yxMobile;

/// <summary>Packages that answer for some paths.</summary>
public static partial class ZQResources
{
    /// <summary>By name.</summary>
    private static readonly Dictionary<string, ZQResourcesData> m_assetBundles = [];

    private static int m_initializeCounter;
    private static ZQResourcesBehaviour? m_behaviour;

    public static bool logEnable { get; set; } = true;

    [Spare]
    public static bool Initialize()
    {
        if (logEnable)
        {
            Log.Debug($"ZQResources.Initialize: count={m_initializeCounter}");
        }
        m_initializeCounter++;
        // Repeated calls keep the same node as long as it lives; Scene.Keep has to come with each
        // new one.
        if (!m_behaviour.Live())
        {
            var node = new Node(nameof(ZQResourcesBehaviour));
            Scene.Keep(node);
            m_behaviour = node.Add(new ZQResourcesBehaviour());
        }
        // Makes GetGameLoop search the scene again at its next call.
        m_gameLoop = null;
        return true;
    }

    /// <summary>Opens a package that ships with the program.</summary>
    /// <param name="assetDirectoryNames">Paths that begin so are looked for in it.</param>
    /// <param name="enableAssetBundle">Not used.</param>
    [Spare]
    public static bool LoadAssetBundle(string assetBundleName, string[] assetDirectoryNames, bool enableAssetBundle = false)
    {
        // Checked before the file is read, so a name that is already registered costs no second
        // opening.
        if (m_assetBundles.ContainsKey(assetBundleName))
        {
            return true;
        }
        try
        {
            SetAssetBundle(AssetPackage.OpenNow(IO_File.ReadAllBytes(Path.Join(App.ContentFolder, assetBundleName))), assetBundleName, assetDirectoryNames);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(e.Message);
        }
        return true;
    }

    /// <summary>The first package of a name stays.</summary>
    [Spare]
    public static void SetAssetBundle(AssetPackage? package, string assetBundleName, string[] assetDirectoryNames)
    {
        if (package is not null)
        {
            m_assetBundles.TryAdd(assetBundleName, new(package, assetDirectoryNames));
        }
    }

    private static T? LoadRegistered<T>(string pathname) where T : class
    {
        foreach (ZQResourcesData data in m_assetBundles.Values)
        {
            // An empty beginning is passed over, because every path starts with it and the package
            // would answer for everything.
            if (Array.Exists(data.m_assetDirectoryNames, start => start.Length > 0 && pathname.StartsWith(start, StringComparison.Ordinal)))
            {
                T? found = data.m_assetBundle.Load<T>(ResPool.getNameOnly(pathname));
                ReplaceFontAndAtlas(found);
                // The first package with a matching beginning decides, even when it lacks the
                // asset: null goes back, later packages are not asked, and Load falls through to
                // the built-in assets.
                return found;
            }
        }
        return null;
    }

    private sealed record ZQResourcesData(AssetPackage m_assetBundle, string[] m_assetDirectoryNames);
}
