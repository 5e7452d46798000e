/*
 * Saves the two cache lists as text and loads them again, one comma-separated line for each file
 * under three header lines. Save and Load do the common work, and the callers pass a lambda that
 * writes or reads one line, so the field order in both lambdas of a list must agree. The loaders
 * without a parameter also compare a list that was read with the files on the disk. A damaged list
 * ends up empty, not half filled.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>The lists on the disk. They are written as a whole, and read as a whole or not at all.</summary>
public static partial class CacheLib
{
    public const string CacheFileListVersion = "1";
    public const string ExpireCacheFileListVersion = "1";

    private const string DateFormat = "yyyyMMddHHmmss";
    private const string Comma = "%2C";

    public static bool saveCacheFileList() => saveCacheFileList(path + CacheFileListName);

    /// <summary>
    /// Fields: key, size, hash, time of the last update. Load needs only the first two.
    /// </summary>
    public static bool saveCacheFileList(string filename) => Save(m_cacheNames, filename, CacheFileListVersion,
        static (key, f) => $"{key},{Text(f.m_fileSize)},{f.m_hashString},{DataTimeToString(f.m_lastUpdateTime)}");

    public static bool saveExpireCacheFileList() => saveExpireCacheFileList(expireCachePath + ExpireCacheFileListName);

    /// <summary>
    /// Fields: hashed name, size, expiry, id, hash, time of the last update. The id alone is
    /// escaped, as it may hold commas: "a,b" is written as "a%2Cb" and turned back on loading.
    /// </summary>
    public static bool saveExpireCacheFileList(string filename) => Save(m_expireCacheNames, filename, ExpireCacheFileListVersion,
        static (name, f) => $"{name},{Text(f.m_fileSize)},{DataTimeToString(f.m_expireDate)},{Escape(f.m_name)},{f.m_hashString},{DataTimeToString(f.m_lastUpdateTime)}");

    public static bool loadCacheFileList()
    {
        bool loaded = loadCacheFileList(path + CacheFileListName);
        if (loaded)
        {
            // Only after a good load. On false the list stays empty and the caller decides what to
            // do.
            MatchFiles();
        }
        return loaded;
    }

    /// <returns>False when it is missing or damaged; then the list is empty.</returns>
    public static bool loadCacheFileList(string filename) => Load(m_cacheNames, filename, CacheFileListVersion, 2, static (key, fields) =>
        IsFileName(key) ? new(key, key, Number(fields[1]), Field(fields, 2), Now, Date(fields, 3)) : throw new FormatException("No file may have this name."));

    public static bool loadExpireCacheFileList()
    {
        bool loaded = loadExpireCacheFileList(expireCachePath + ExpireCacheFileListName);
        if (loaded)
        {
            MatchExpiringFiles(); // those that have expired too
        }
        return loaded;
    }

    /// <summary>Leaves out what has expired.</summary>
    /// <returns>False when it is missing or damaged; then the list is empty.</returns>
    public static bool loadExpireCacheFileList(string filename) => Load(m_expireCacheNames, filename, ExpireCacheFileListVersion, 4, static (name, fields) =>
    {
        // Read before anything else, so an unreadable expiry throws and costs the whole list,
        // whereas one that has passed costs only its own line.
        DateTime expires = StringToDateTime(fields[2]);
        string id = fields[3].Replace(Comma, ",", StringComparison.Ordinal);
        return !IsHashName(name) ? throw new FormatException("This is no hashed name.")
            : expires < Now ? null
            : new(id, id, Number(fields[1]), Field(fields, 4), expires, Date(fields, 5));
    });

    /// <summary>
    /// Always 14 digits, year first, with no comma that could split a line: five past nine in the
    /// morning ends in "090500".
    /// </summary>
    public static string DataTimeToString(DateTime dateTime) => dateTime.ToString(DateFormat, CultureInfo.InvariantCulture);

    /// <summary>Throws when it is none.</summary>
    public static DateTime StringToDateTime(string dateTimeString) => dateTimeString.Contains('/')
        ? DateTime.Parse(dateTimeString, CultureInfo.CurrentCulture)
        : DateTime.ParseExact(dateTimeString, DateFormat, CultureInfo.InvariantCulture);

    private static bool Save(CacheList list, string filename, string version, Func<string, CacheFileInfo, string> line)
    {
        // With two files this makes five lines, and the third is "2". Load skips exactly these
        // three headers.
        string[] lines = [version, Text(list.Total), Text(list.Files.Count), .. list.Files.Select(f => line(f.Key, f.Value))];
        list.IsChanged = false; // a full disk is not tried in every frame: the next change saves all, and the next start looks at the files
        return Try(() => IO_File.WriteAllLines(filename, lines));
    }

    /// <param name="least">Lines with fewer fields do not count.</param>
    /// <param name="read">Null leaves a file out.</param>
    private static bool Load(CacheList list, string filename, string version, int least, Func<string, string[], CacheFileInfo?> read)
    {
        // Cleared before the file is looked at, so the early return below also leaves an empty
        // list.
        list.Clear();
        list.IsChanged = false;
        try
        {
            // A missing file becomes zero lines and returns false without a warning.
            string[] lines = IO_File.Exists(filename) ? IO_File.ReadAllLines(filename) : [];
            if (lines.Length < 3 || lines[0] != version)
            {
                return false;
            }
            // The values are not used, but text that is no number throws here, and the list counts
            // as damaged.
            _ = Number(lines[1]);
            _ = Number(lines[2]);
            foreach (string line in lines.AsSpan(3))
            {
                string[] fields = line.Split(',');
                // A blank line splits into one field and is skipped. A line with enough fields but
                // a bad number throws and discards everything read so far.
                if (fields.Length < least || read(fields[0], fields) is not { } file)
                {
                    continue;
                }
                if (list.Has(fields[0]) || file.m_fileSize < 0)
                {
                    throw new FormatException("A file is listed twice, or is less than empty.");
                }
                list[fields[0]] = file;
            }
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            Log.Warning($"Cache: the list {Path.GetFileName(filename)} is damaged: {e.Message}");
            list.Clear();
            return false;
        }
    }

    /// <summary>
    /// Control characters go first, because a line break within an id would cut its line in two.
    /// </summary>
    private static string Escape(string id) => string.Concat(id.Where(static c => !char.IsControl(c))).Replace(",", Comma, StringComparison.Ordinal);

    private static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// A minus sign is let through, so "-5" parses and Load refuses it as a size. Other text throws
    /// FormatException, and too large a number OverflowException; Load catches both.
    /// </summary>
    private static long Number(string text) => long.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    private static string Field(string[] fields, int at) => at < fields.Length ? fields[at] : "";

    /// <summary>
    /// A missing or empty field becomes Now; one that is filled but malformed throws.
    /// </summary>
    private static DateTime Date(string[] fields, int at) => Field(fields, at) is { Length: > 0 } text ? StringToDateTime(text) : Now;
}
