namespace Engine;

/// <summary>
/// Small values that outlive the program, by key. Any thread. Setters and <see cref="Save"/> are cheap: the file is written once a frame at
/// most.
/// </summary>
public static class StoredSettings
{
    private static readonly Lock s_lock = new();
    private static Dictionary<string, object> s_values = [];
    private static SettingsFile? s_file;
    private static bool s_changed, s_save;

    static StoredSettings() => FrameLoop.On(FrameStage.End, WriteMarked);

    public static int GetInt(string key, int missing = 0) => Get(key) is int value ? value : missing;

    public static string GetText(string key, string missing = "") => Get(key) as string ?? missing;

    public static void SetInt(string key, int value)
    {
        lock (s_lock)
        {
            if (!(Values().TryGetValue(key, out object? old) && old is int number && number == value))
            {
                s_values[key] = value;
                s_changed = true;
            }
        }
    }

    public static void SetText(string key, string value)
    {
        lock (s_lock)
        {
            if (!(Values().TryGetValue(key, out object? old) && old is string text && text == value))
            {
                s_values[key] = value;
                s_changed = true;
            }
        }
    }

    public static bool Has(string key) => Get(key) is not null;

    public static void Delete(string key)
    {
        lock (s_lock)
        {
            s_changed |= Values().Remove(key);
        }
    }

    public static void DeleteAll()
    {
        lock (s_lock)
        {
            s_changed |= Values().Count > 0;
            s_values.Clear();
        }
    }

    /// <summary>Marks the values to be written at the end of the frame.</summary>
    public static void Save() => s_save = true;

    /// <summary>Writes what has changed and waits for it. The host does it on quit and when the window loses the focus.</summary>
    public static void Flush()
    {
        WriteChanged();
        s_file?.Finish();
    }

    private static void WriteMarked()
    {
        if (s_save)
        {
            s_save = false;
            WriteChanged();
        }
    }

    private static void WriteChanged()
    {
        lock (s_lock)
        {
            if (s_changed && s_file is not null)
            {
                s_changed = false;
                s_file.Write(s_values);
            }
        }
    }

    private static object? Get(string key)
    {
        lock (s_lock)
        {
            return Values().GetValueOrDefault(key);
        }
    }

    /// <summary>Read when first asked for, and again when the data folder is another.</summary>
    private static Dictionary<string, object> Values()
    {
        string folder = App.DataFolder;
        if (s_file is null || !ReferenceEquals(s_file.Folder, folder))
        {
            if (s_changed)
            {
                s_file?.Write(s_values);
            }
            s_file?.Finish();
            s_file = new SettingsFile(folder);
            s_values = s_file.Read();
            s_changed = false;
        }
        return s_values;
    }
}
