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

    /// <param name="hashString">Empty for any.</param>
    public static bool isExist(string res_id, string hashString) => NotBuilt.Yet<bool>();

    /// <returns>Null when it does not ship with the client.</returns>
    public static string? getExistResourcesCacheHash(string res_id) => NotBuilt.Yet<string?>();

    /// <param name="direct">Now, not in one of the next frames.</param>
    public static void caching(byte[] bytes, string hashString, string res_id, bool direct) => NotBuilt.Yet();

    /// <summary>After the scene was loaded anew.</summary>
    public static IEnumerator? reInitialize() => NotBuilt.Yet<IEnumerator?>();
}
