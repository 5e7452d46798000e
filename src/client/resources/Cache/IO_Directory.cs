/*
 * Passes folder work on to the platform and adds a file search in which brackets or question marks
 * are plain characters.
 */
namespace yxMobile;

/// <summary>Folders. Failures are the caller's.</summary>
public static class IO_Directory
{
    public static bool Exists(string path) => Directory.Exists(path);

    public static DirectoryInfo CreateDirectory(string path) => Directory.CreateDirectory(path);

    public static void Delete(string path, bool recursive, bool commit = true) => Directory.Delete(path, recursive);

    /// <param name="searchPattern">"*" stands for any characters, all others for themselves.</param>
    public static string[] GetFiles(string path, string searchPattern)
    {
        string[] parts = searchPattern.Split('*');
        // Looks in this folder only, not below it; the array is complete before a caller deletes
        // what it names.
        return [.. Directory.EnumerateFiles(path).Where(file => Fits(Path.GetFileName(file), parts))];
    }

    [Spare]
    public static string[] GetDirectories(string path) => Directory.GetDirectories(path);

    private static bool Fits(ReadOnlySpan<char> name, string[] parts)
    {
        if (parts.Length == 1)
        {
            return name.SequenceEqual(parts[0]);
        }
        if (!name.StartsWith(parts[0], StringComparison.Ordinal))
        {
            return false;
        }
        // What matched is cut off, so no character counts twice: with "ab*ba", the name "aba"
        // leaves "a", which does not end with "ba".
        name = name[parts[0].Length..];
        foreach (string part in parts.AsSpan(1, parts.Length - 2))
        {
            // The leftmost hit leaves the longest rest for later parts, so no other need be tried.
            int at = name.IndexOf(part, StringComparison.Ordinal);
            if (at < 0)
            {
                return false;
            }
            name = name[(at + part.Length)..];
        }
        return name.EndsWith(parts[^1], StringComparison.Ordinal);
    }
}
