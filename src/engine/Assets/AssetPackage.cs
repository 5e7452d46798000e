namespace Engine;

/// <summary>A file with assets: an ordered list of names behind which lie pictures, sounds, models, templates and texts.</summary>
/// <remarks>Everything is read and decoded on worker threads. An operation that comes earlier waits for them.</remarks>
public sealed class AssetPackage
{
    /// <summary>For packages that are opened in the background. However many they are, the frame keeps its cores.</summary>
    internal static readonly TaskScheduler Background =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler;

    /// <summary>Null where it was read before anybody got it.</summary>
    private Task? _reading;

    /// <summary>Null once it is unloaded.</summary>
    private PackageFiles? _files;

    /// <summary>Null once it is unloaded, which may be while workers still read.</summary>
    private volatile AssetSet? _set;

    private Dictionary<string, List<object>>? _byName;
    private int _read;

    private AssetPackage(byte[] bytes)
    {
        _files = new(bytes);
        _set = new("Package", _files);
        AssetNames = [.. _set.Entries.Select(static e => e.Path)];
    }

    /// <summary>Paths with extension, in the order of the package's own list.</summary>
    public IReadOnlyList<string> AssetNames { get; }

    internal float Progress => AssetNames.Count == 0 ? 1 : (float)Volatile.Read(ref _read) / AssetNames.Count;

    /// <summary>Whether bytes begin as a package does.</summary>
    public static bool IsPackage(ReadOnlySpan<byte> bytes) => PackageFiles.IsPackage(bytes);

    public static PackageRequest Open(byte[] bytes) => new(() => Find(bytes));

    public static PackageRequest OpenFile(string path) => new(() =>
    {
        try
        {
            return Find(File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            Log.Warning($"The package {path} cannot be read: {e.Message}");
            return null;
        }
    });

    /// <summary>Reads the list of names now; the assets follow on worker threads.</summary>
    /// <returns>Null, and a line in the log, when the bytes are no package.</returns>
    public static AssetPackage? OpenNow(byte[] bytes)
    {
        AssetPackage? package = Find(bytes);
        if (package is { _set: { } set, _files: { } files })
        {
            package._reading = Task.Run(() => package.ReadAll(set, files));
        }
        return package;
    }

    /// <summary>By path, by "file.glb#name", or by the short name without folder and extension.</summary>
    public T? Load<T>(string name) where T : class
    {
        if (_set is not { } set)
        {
            return null;
        }
        _reading?.Wait();
        return (T?)(set.Load(name, typeof(T)) ?? (_byName!.TryGetValue(name, out List<object>? things) ? things.Find(static t => t is T && t.Live()) : null));
    }

    /// <summary>Everything, in the order of <see cref="AssetNames"/>. A model file gives its meshes and clips.</summary>
    /// <remarks>When whoever took the things before has destroyed some, all are read anew: they refer to each other.</remarks>
    public void LoadAll(List<object> into)
    {
        if (Things().Any(static t => !t.Live()))
        {
            ReadAll(_set = new("Package", _files!), _files!);
        }
        into.AddRange(Things());
    }

    /// <summary>Afterwards nothing can be loaded from it.</summary>
    /// <param name="withObjects">Also destroys what was in it, even what copies of its templates still use. Else all that is in use lives on.</param>
    public void Unload(bool withObjects)
    {
        if (withObjects)
        {
            foreach (EngineObject thing in Things().ToArray())
            {
                Scene.DestroyNow(thing);
            }
        }
        (_set, _files, _byName) = (null, null, null);
    }

    /// <summary>On a worker that has just found it. So one package is finished before the next is begun, and what only its reading needs dies young.</summary>
    internal void ReadHere() => ReadAll(_set!, _files!);

    /// <summary>Reads only the list of names.</summary>
    private static AssetPackage? Find(byte[] bytes)
    {
        try
        {
            return new(bytes);
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            Log.Warning($"{bytes.Length} bytes cannot be opened as a package: {e.Message}");
            return null;
        }
    }

    /// <summary>Destroyed ones too; none once it is unloaded.</summary>
    private IEnumerable<EngineObject> Things()
    {
        if (_set is null)
        {
            return [];
        }
        _reading?.Wait();
        return _set.Entries.SelectMany(static e => e.Things!).OfType<EngineObject>();
    }

    private void ReadAll(AssetSet set, PackageFiles files)
    {
        _read = 0;
        var names = new Dictionary<string, List<object>>(StringComparer.OrdinalIgnoreCase);
        // Leaves the other cores to the frame.
        var options = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2), TaskScheduler = TaskScheduler.Current };
        Parallel.ForEach(set.Entries.Where(static e => !e.Kind.Links).ToArray(), options, Read);
        foreach (AssetEntry entry in set.Entries.Where(static e => e.Kind.Links))
        {
            Read(entry);
        }
        files.Close();
        foreach (AssetEntry entry in set.Entries)
        {
            foreach (EngineObject thing in entry.Things!.OfType<EngineObject>())
            {
                List(thing.Name, thing);
                if (thing.Name != entry.Name)
                {
                    List(entry.Name, thing);
                }
            }
        }

        _byName = _set is null ? null : names;

        void Read(AssetEntry entry)
        {
            set.Read(entry);
            Interlocked.Increment(ref _read);
        }

        void List(string name, object thing)
        {
            if (!names.TryGetValue(name, out List<object>? things))
            {
                names[name] = things = [];
            }
            things.Add(thing);
        }
    }
}
