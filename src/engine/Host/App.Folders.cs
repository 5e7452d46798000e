namespace Engine;

public static partial class App
{
    private const UnixFileMode OwnersOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    private static readonly Lock s_gate = new();
    private static string? s_data, s_cache, s_content;
    private static bool s_isTemporary;

    /// <summary>What the player would miss: settings, own pictures. It exists. Tests set their own. From any thread.</summary>
    public static string DataFolder
    {
        get
        {
            lock (s_gate)
            {
                return s_data ??= Make("data", out s_isTemporary);
            }
        }
        set => s_data = value;
    }

    /// <summary><see cref="DataFolder"/> could only be made among temporary files, which the system may delete at any time.</summary>
    public static bool IsDataTemporary => DataFolder.Length > 0 && s_isTemporary;

    /// <summary>What can be made or fetched again. It exists.</summary>
    public static string CacheFolder
    {
        get => s_cache ??= Make("cache", out _);
        set => s_cache = value;
    }

    /// <summary>What ships with the program; read only. Beside the program, or in a source tree where the build puts it.</summary>
    public static string ContentFolder
    {
        get => s_content ??= FindContent();
        set => s_content = value;
    }

    /// <summary>The name without what a file system might dislike.</summary>
    internal static string FolderName => string.Concat(Name.Where(char.IsAsciiLetterOrDigit)) is { Length: > 0 } name ? name : "Game";

    private static string Make(string part, out bool isTemporary)
    {
        string root = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        foreach ((string parent, bool isShared) in ((string, bool)[])[(root, false), (Path.GetTempPath(), true)])
        {
            isTemporary = isShared;
            try
            {
                if (parent.Length > 0)
                {
                    string own = Path.Combine(parent, isShared ? $"{FolderName}-{Environment.UserName}" : FolderName);
                    if (isShared)
                    {
                        Claim(own);
                    }
                    else
                    {
                        Close(own);
                    }
                    return Directory.CreateDirectory(Path.Combine(own, part)).FullName;
                }
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"The {part} folder cannot be made in {parent}: {e.Message}");
            }
        }
        isTemporary = true;
        return Directory.CreateTempSubdirectory(FolderName).FullName;
    }

    /// <summary>Makes a folder in the user's own, and keeps others out of it: it holds what signs the player in. It may lead elsewhere, to a larger disk.</summary>
    internal static void Close(string folder)
    {
        Directory.CreateDirectory(folder);
        try
        {
            if (!OperatingSystem.IsWindows())
            {
                File.SetUnixFileMode(folder, OwnersOnly);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Other users may be able to read {folder}: {e.Message}");
        }
    }

    /// <summary>
    /// Makes a folder that only this user can read, where all users may make some. Throws when somebody else has made it before: only its
    /// owner may change its mode.
    /// </summary>
    internal static void Claim(string folder)
    {
        if (OperatingSystem.IsWindows())
        {
            return; // each user has a folder of their own there
        }
        DirectoryInfo made = Directory.CreateDirectory(folder, OwnersOnly);
        if (made.LinkTarget is not null)
        {
            throw new IOException($"{folder} leads elsewhere.");
        }
        made.UnixFileMode = OwnersOnly;
    }

    private static string FindContent()
    {
        string beside = Path.Combine(AppContext.BaseDirectory, "content");
        if (Directory.Exists(beside))
        {
            return beside;
        }
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            string built = Path.Combine(folder.FullName, "artifacts", "content");
            if (Directory.Exists(built))
            {
                return built;
            }
        }
        return beside;
    }
}
