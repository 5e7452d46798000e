using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// When the program breaks down, a file answers the first questions: version, scene, graphics card, the last log lines. Secrets are taken
/// out.
/// </summary>
public static partial class CrashFile
{
    private const int Lines = 100, FilesKept = 10;
    private static readonly string[] s_last = new string[Lines];
    private static long s_count;

    /// <summary>Once, at the start of the program.</summary>
    public static void Watch()
    {
        Log.Written += static (level, line) => s_last[(Interlocked.Increment(ref s_count) - 1) % Lines] = $"{level}: {line}";
        AppDomain.CurrentDomain.UnhandledException += static (_, e) =>
        {
            Write(e.ExceptionObject);
            StoredSettings.Flush(); // what was saved in this frame, such as a new account, is not in the file yet
        };
    }

    /// <returns>The file, or null when none could be written.</returns>
    public static string? Write(object fault)
    {
        var text = new StringBuilder();
        text.AppendLine($"{App.Name} {App.Version}, {DateTime.UtcNow:u}")
            .AppendLine($"Scene: {Scene.ActiveName}, frame {FrameTime.Count}, after {FrameTime.RealNow:0} s");
        text.AppendLine($"Graphics: {Host.GraphicsCard}, {Screen.Width} x {Screen.Height}")
            .AppendLine($"System: {Device.SystemText}, {Device.SystemMemory} MB");
        text.AppendLine().AppendLine(fault.ToString()).AppendLine().AppendLine("Last log lines:");
        long end = Interlocked.Read(ref s_count);
        for (long i = Math.Max(0, end - Lines); i < end; i++)
        {
            text.AppendLine(s_last[i % Lines]);
        }
        try
        {
            DirectoryInfo folder = Directory.CreateDirectory(Path.Combine(App.DataFolder, "crashes"));
            foreach (FileInfo old in folder.GetFiles("*.txt").OrderByDescending(static f => f.Name, StringComparer.Ordinal).Skip(FilesKept - 1))
            {
                old.Delete();
            }
            string path = Path.Combine(folder.FullName, $"{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}.txt");
            File.WriteAllText(path, WithoutSecrets(text.ToString()));
            return path;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null; // the program is ending anyway
        }
    }

    /// <summary>Callers keep secrets out of the log; this catches what a strange error text may still carry.</summary>
    private static string WithoutSecrets(string text) => LongCode().Replace(Named().Replace(text, "$1…"), "…");

    [GeneratedRegex("""((?:pass\w*|token|secret|session\w*|salt|auth\w*|cookie|uuid|guest_?id)["']?\s*[=:]\s*|bearer )(?:"[^"]*"|'[^']*'|[^\s"'&,;]+)""", RegexOptions.IgnoreCase)]
    private static partial Regex Named();

    [GeneratedRegex(@"\b(?=[\w+-]*\d)[A-Za-z0-9+_-]{24,}={0,2}")]
    private static partial Regex LongCode();
}
