namespace Engine;

/// <summary>
/// Small values that outlive the program, by key. Any thread. Setters and <see cref="Save"/> are cheap: the file is written once a frame at
/// most. What another running copy of the game stores is seen after <see cref="ReadAgain"/>.
/// </summary>
public static class StoredSettings
{
    private static readonly Lock s_lock = new();
    private static Dictionary<string, object> s_values = [];
    private static SettingsFile? s_file;
    private static bool s_save;

    /// <summary>Not handed to the file yet. Null removes a value.</summary>
    private static Dictionary<string, object?> s_changes = [];

    static StoredSettings() => FrameLoop.On(FrameStage.End, WriteMarked);

    public static int GetInt(string key, int missing = 0) => Get(key) is int value ? value : missing;

    public static string GetText(string key, string missing = "") => Get(key) as string ?? missing;

    public static void SetInt(string key, int value)
    {
        lock (s_lock)
        {
            if (!(Values().TryGetValue(key, out object? old) && old is int number && number == value))
            {
                s_changes[key] = s_values[key] = value;
            }
        }
    }

    /// <summary>For numbers that count only together: when one has changed all are written, so that those of two copies of the game never mix.</summary>
    public static void SetInts(IReadOnlyDictionary<string, int> values)
    {
        lock (s_lock)
        {
            if (values.Any(static entry => !(Values().TryGetValue(entry.Key, out object? old) && old is int number && number == entry.Value)))
            {
                foreach ((string key, int value) in values)
                {
                    s_changes[key] = s_values[key] = value;
                }
            }
        }
    }

    public static void SetText(string key, string value)
    {
        lock (s_lock)
        {
            if (!(Values().TryGetValue(key, out object? old) && old is string text && text == value))
            {
                s_changes[key] = s_values[key] = value;
            }
        }
    }

    /// <summary>A text that is made once and then counts for every copy of the game that runs on these settings.</summary>
    public static string GetOrMake(string key, Func<string> make)
    {
        lock (s_lock)
        {
            if (GetText(key).Length == 0)
            {
                ReadAgain();
            }
            if (GetText(key).Length == 0)
            {
                SetText(key, make());
                Flush(); // another copy may just be starting
            }
            return GetText(key);
        }
    }

    public static bool Has(string key) => Get(key) is not null;

    public static void Delete(string key)
    {
        lock (s_lock)
        {
            if (Values().Remove(key))
            {
                s_changes[key] = null;
            }
        }
    }

    public static void DeleteAll()
    {
        lock (s_lock)
        {
            ReadAgain(); // else the values of another copy would stay
            foreach (string key in s_values.Keys)
            {
                s_changes[key] = null;
            }
            s_values.Clear();
        }
    }

    /// <summary>Takes in what other running copies of the game have stored. Changes of this one stay.</summary>
    public static void ReadAgain()
    {
        lock (s_lock)
        {
            _ = Values();
            if (s_file!.ReadAgain() is { } stored)
            {
                SettingsFile.Apply(s_changes, stored);
                s_values = stored;
            }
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
            if (s_changes.Count > 0 && s_file is not null)
            {
                s_file.Write(s_changes);
                s_changes = [];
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
            WriteChanged();
            s_file?.Finish();
            s_file = new SettingsFile(folder);
            s_values = s_file.Read();
            s_changes = [];
        }
        return s_values;
    }
}
