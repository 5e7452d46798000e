using System.Collections;

namespace yxMobile;

/// <summary>Files that were fetched and can be fetched again.</summary>
public static partial class CacheLib
{
    /// <summary>Deletes all language packs. What cannot be deleted stays.</summary>
    public static void removeLocalizeCacheAll()
    {
        string folder = Path.Combine(App.DataFolder, "Localize");
        try
        {
            if (Directory.Exists(folder))
            {
                Directory.Delete(folder, recursive: true);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Old language packs stay: {e.Message}");
        }
    }

    /// <summary>The cache can be used.</summary>
    public static bool isInitialized => NotBuilt.Yet<bool>();

    /// <summary>The folder of films.</summary>
    public static string pathWithoutSeparatorMovie => Path.Combine(App.DataFolder, "Movie");

    public static IEnumerator? initialize() => NotBuilt.Yet<IEnumerator?>();

    /// <summary>After the scene was loaded anew.</summary>
    public static IEnumerator? reInitialize() => NotBuilt.Yet<IEnumerator?>();
}
