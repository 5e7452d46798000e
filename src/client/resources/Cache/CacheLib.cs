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
}
