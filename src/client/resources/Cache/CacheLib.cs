namespace yxMobile;

/// <summary>
/// Files that were fetched and can be fetched again, kept on the device: resources, films, and pictures that expire. What is on the disk
/// is never believed: a file counts by its MD5, and a list that is damaged is made anew from the files. Main thread; failures of the disk stay inside.
/// </summary>
public static partial class CacheLib
{
    public const string Version = "5.3.0";
    public const string OldCheckVersion = "3.0.0";
    public const string VersionFileName = "version";
    public const string AllCacheResetFileName = "allCacheResetNumber.txt";
    public const string ExpireCacheResetFileName = "expireCacheResetNumber.txt";
    public const string CacheFileListName = "CacheFileList.txt";
    public const string ExpireCacheFileListName = "expireCacheFileList.txt";
    public const string SubDirName = "OrvDlCache";
    public const string SubDirNameMovie = "Movie";
    public const string ExpireCacheDirectoryName = "expireCache";

    /// <summary>Bytes of the resources, and again of what expires.</summary>
    public const long cacheSizeLimit = 0x9600000;

    /// <summary>How long a picture is kept that the server may change.</summary>
    public const int PictureMinutes = 24 * 60;

    internal const string FilmKind = "MV";
    private const string FilmExtension = ".mp4";
    internal const string PlayerMadeKind = "UGC";

    /// <summary>Resources and films by key.</summary>
    private static readonly CacheList m_cacheNames = new();

    /// <summary>What expires, by hashed name.</summary>
    private static readonly CacheList m_expireCacheNames = new();

    /// <summary>What ships with the program, by key.</summary>
    private static readonly Dictionary<string, CacheFileInfo> m_resourcesCachesNames = [];

    public delegate void LoadCallback(CacheResourceInfo load);

    public static string pathWithoutSeparator => Path.Combine(App.DataFolder, SubDirName);

    public static string path => pathWithoutSeparator + "/";

    /// <summary>The folder of films.</summary>
    public static string pathWithoutSeparatorMovie => Path.Combine(App.DataFolder, SubDirNameMovie);

    public static string pathMovie => pathWithoutSeparatorMovie + "/";

    public static string expireCachePathWithoutSeparator => path + ExpireCacheDirectoryName;

    public static string expireCachePath => expireCachePathWithoutSeparator + "/";

    /// <summary>The folder of language packs.</summary>
    public static string pathWithoutSeparatorLocalize => Path.Combine(App.DataFolder, "Localize");

    /// <summary>Where old versions kept their files.</summary>
    public static string oldPathWithoutSeparator => App.CacheFolder;

    public static string oldPath => oldPathWithoutSeparator + "/";

    /// <summary>Bytes of resources and films.</summary>
    public static long totalSize => m_cacheNames.Total;

    private static DateTime Now => JavaSystem.Source.GetLocalNow().DateTime;

    /// <summary>Work with the disk whose failure changes nothing but the answer.</summary>
    private static bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Cache: {e.Message}");
            return false;
        }
    }
}
