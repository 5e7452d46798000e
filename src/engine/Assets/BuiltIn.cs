using System.Collections.Concurrent;

namespace Engine;

/// <summary>What ships with the client. Names are paths with slashes, with or without extension, and without regard to case.</summary>
public static class BuiltIn
{
    private static readonly ConcurrentDictionary<string, bool> s_missing = new(StringComparer.OrdinalIgnoreCase);
    private static readonly Lock s_opening = new();
    private static AssetSet? s_set;

    /// <summary>The folder that holds "index.json".</summary>
    public static string Folder
    {
        get => field ??= Path.Combine(App.ContentFolder, "builtin");
        set
        {
            if (field != value)
            {
                field = value;
                s_set = null;
            }
        }
    }

    /// <summary>Every name that was asked for and is not there, once.</summary>
    public static IReadOnlyCollection<string> Missing => [.. s_missing.Keys.Order(StringComparer.Ordinal)];

    private static AssetSet? Set
    {
        get
        {
            lock (s_opening)
            {
                return s_set ??= Open();
            }
        }
    }

    /// <summary>To ask without noting the name as missing: for names that may be there, as those of another language.</summary>
    public static bool Has(string path) => Set?.Has(path) == true;

    /// <returns>Null when it is missing. Where something must show, take <see cref="StandIn"/> instead.</returns>
    public static T? Load<T>(string path) where T : class => (T?)Load(path, typeof(T));

    public static AssetRequest LoadLater<T>(string path) where T : class => new(() => Load(path, typeof(T)));

    /// <summary>All of one type in a folder and below, in the order of the index.</summary>
    public static void LoadFolder<T>(string folder, List<T> into) where T : class
    {
        string start = folder.Length == 0 ? "" : folder.TrimEnd('/') + "/";
        foreach (AssetEntry entry in Set?.Entries ?? [])
        {
            if (entry.Path.StartsWith(start, StringComparison.OrdinalIgnoreCase) && entry.Kind.CanMake(typeof(T)))
            {
                into.AddRange(Set!.Read(entry).OfType<T>());
            }
        }
    }

    /// <summary>Forgets one asset: whoever has it keeps it, and the next load reads it anew.</summary>
    public static void Unload(object? asset)
    {
        if (asset is not null)
        {
            s_set?.Forget(asset);
        }
    }

    /// <summary>Frees what nothing refers to any more, in the background.</summary>
    public static void ReleaseUnused()
    {
        s_set?.Release();
        Task.Run(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false));
    }

    private static object? Load(string path, Type wanted)
    {
        object? found = Set?.Load(path, wanted);
        if (found is null && s_missing.TryAdd(path, true))
        {
            Log.Warning($"There is no built-in {wanted.Name} \"{path}\".");
        }
        return found;
    }

    /// <summary>Without an index there is one line in the log, and everything is missing.</summary>
    private static AssetSet? Open()
    {
        try
        {
            return new("Built-in", new FolderFiles(Folder));
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            Log.Error($"There is no built-in content in {Folder}: {e.Message}");
            return null;
        }
    }
}
