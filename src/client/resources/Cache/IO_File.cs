using System.Text;

namespace yxMobile;

/// <summary>
/// Files as the cache writes them: a new content takes the place of the old one at once, so that the program may end at any moment.
/// Failures are the caller's.
/// </summary>
public static class IO_File
{
    /// <summary>While a file is written, it has this at the end of its name.</summary>
    internal const string Unfinished = ".new";

    /// <summary>Bytes that stay free on the disk for what cannot be fetched again: the settings hold a guest's only key.</summary>
    private const long LeftFree = 16 << 20;

    private static readonly UTF8Encoding s_plain = new(encoderShouldEmitUTF8Identifier: false);

    /// <summary>Any line ends. One at the end of the file gives an empty last line.</summary>
    public static string[] ReadAllLines(string filePath) => Lines(ReadAllBytes(filePath));

    public static byte[] ReadAllBytes(string filePath) => File.ReadAllBytes(filePath);

    /// <summary>Each line ends with CR LF.</summary>
    public static void WriteAllLines(string path, IEnumerable<string> contents, bool commit = true) =>
        Write(path, string.Join("\r\n", contents) + "\r\n", commit);

    public static void Write(string path, string srcdata, bool commit = true) => WriteAllBytes(path, s_plain.GetBytes(srcdata), commit);

    public static void WriteAllBytes(string path, byte[] bytes, bool commit = true)
    {
        string fresh = $"{path}.{Environment.ProcessId}{Unfinished}";
        if (FreeBeside(path) is { } free && free - bytes.Length < LeftFree)
        {
            throw new IOException($"Only {free >> 20} MB are free, so {Path.GetFileName(path)} is not kept.");
        }
        try
        {
            File.WriteAllBytes(fresh, bytes);
            File.Move(fresh, path, overwrite: true);
        }
        catch
        {
            TryDelete(fresh); // a full disk has no room for it either
            throw;
        }
    }

    public static bool Exists(string path) => File.Exists(path);

    [Spare]
    public static void Delete(string path, bool commit = true) => File.Delete(path);

    /// <returns>0 when there is none.</returns>
    public static long getFileSize(string path) => new FileInfo(path) is { Exists: true } file ? file.Length : 0;

    /// <returns>Bytes; null where the system does not tell, as of another machine's disk.</returns>
    private static long? FreeBeside(string path)
    {
        try
        {
            return new DriveInfo(Path.GetDirectoryName(Path.GetFullPath(path))!).AvailableFreeSpace;
        }
        catch (Exception e) when (e is ArgumentException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Only CR and LF end a line: the other breaks of Unicode may stand in an id.</summary>
    internal static string[] Lines(byte[] text) => s_plain.GetString(text).Split(["\r\n", "\r", "\n"], StringSplitOptions.None);

    /// <returns>False when it is still there.</returns>
    internal static bool TryDelete(string path)
    {
        try
        {
            File.Delete(path);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
