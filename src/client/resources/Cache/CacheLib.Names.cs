namespace yxMobile;

/// <summary>From resource ids to files. Ids come from the servers: none of them reaches a file outside of the cache, or one of the cache's own.</summary>
public static partial class CacheLib
{
    public const string CSV_FILE_DIRECTORY = "ad/";

    /// <summary>Resources of this kind are pictures, whatever their name else says.</summary>
    public const string IMG_FILE_NAME = "LE";

    public const string EMPTY_HASH_STRING = "00000000000000000000000000000000";

    /// <summary>With the end that parts of a download and unfinished files have, a name must still fit on any disk.</summary>
    private const int LongestName = 120;

    private static readonly char[] s_noNames = [.. "/\\:*?\"<>|,[]"];

    private static readonly string[] s_ownFiles = [VersionFileName, AllCacheResetFileName, CacheFileListName, ExpireCacheDirectoryName];

    /// <summary>The key of a resource, which is the name of its file too.</summary>
    public static string DirCut(string name) => name.Contains(CSV_FILE_DIRECTORY, StringComparison.Ordinal) ? evResName(name) : name;

    /// <summary>Without the first folder.</summary>
    public static string evResName(string name) => name[(name.IndexOf('/') + 1)..];

    /// <summary>The file name of what expires. Any id will do.</summary>
    public static string HashName(string str) => Util.makeMD5String(str);

    /// <summary>Nobody knows the hash, so any will do.</summary>
    public static bool isEmptyHash(string? hashString) => string.IsNullOrEmpty(hashString) || hashString == EMPTY_HASH_STRING;

    internal static bool IsSameHash(string? a, string? b) => isEmptyHash(a) || isEmptyHash(b) || string.Equals(a, b, StringComparison.OrdinalIgnoreCase);

    private static bool IsFilm(string id) => id.StartsWith(FilmKind, StringComparison.Ordinal);

    /// <summary>Whether a file may have this name, on every disk and in the lists, and is none of the cache's own.</summary>
    private static bool IsFileName(string key) => key.Length is > 0 and <= LongestName
        && key.IndexOfAny(s_noNames) < 0 && !key.Any(char.IsControl)
        && key[0] is not ('.' or ' ') && key[^1] is not ('.' or ' ')
        && !key.EndsWith(IO_File.Unfinished, StringComparison.OrdinalIgnoreCase)
        && !s_ownFiles.Contains(key, StringComparer.OrdinalIgnoreCase)
        && !IsDevice(key.Split('.')[0].ToUpperInvariant());

    /// <summary>On Windows these open a device, whatever the folder and the extension.</summary>
    private static bool IsDevice(string stem) => stem is "CON" or "PRN" or "AUX" or "NUL"
        || stem.Length == 4 && stem[..3] is "COM" or "LPT" && char.IsAsciiDigit(stem[^1]);

    private static bool IsHashName(string name) => name.Length == 32 && name.All(char.IsAsciiHexDigitLower);

    /// <returns>Null for an id that no file may have. Such a resource is fetched each time.</returns>
    private static string? FileOf(string key) => !IsFileName(key) ? null : IsFilm(key) ? pathMovie + key + FilmExtension : path + key;
}
