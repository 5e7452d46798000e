using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The assets of one package, or of the built-in folder, read when they are first asked for. Any thread.</summary>
/// <remarks>
/// Files that do not link are read side by side, each behind its own gate. Files that link (materials, templates) wait for each other,
/// so that two of them that ask for one another cannot stand still for ever.
/// </remarks>
internal sealed class AssetSet
{
    /// <summary>What a node takes with its usual components, roughly.</summary>
    private const int NodeBytes = 1000;

    private readonly IAssetFiles _files;
    private readonly Dictionary<string, List<AssetEntry>> _byPath = new(StringComparer.OrdinalIgnoreCase);
    private readonly Lock _linking = new();

    /// <summary>Throws <see cref="InvalidDataException"/> or a JSON failure when there is no proper index.</summary>
    public AssetSet(string name, IAssetFiles files)
    {
        Name = name;
        _files = files;
        Entries = AssetIndex.Read(files.Read(AssetIndex.Path), name);
        foreach (AssetEntry entry in Entries)
        {
            List(entry.Path, entry);
            List(entry.Stem, entry);
        }

        void List(string path, AssetEntry entry)
        {
            if (!_byPath.TryGetValue(path, out List<AssetEntry>? here))
            {
                _byPath[path] = here = [];
            }
            here.Add(entry);
        }
    }

    /// <summary>For the log.</summary>
    public string Name { get; }

    /// <summary>In the order of the index.</summary>
    public List<AssetEntry> Entries { get; }

    /// <param name="path">With or without extension; "file.glb#name" is one thing out of a file.</param>
    public object? Load(string path, Type wanted)
    {
        RuntimeHelpers.RunModuleConstructor(wanted.Module.ModuleHandle); // an assembly adds its own kinds of files when it first runs
        int hash = path.IndexOf('#');
        if (!_byPath.TryGetValue(hash < 0 ? path : path[..hash], out List<AssetEntry>? entries))
        {
            return null;
        }
        string? part = hash < 0 ? null : path[(hash + 1)..];
        foreach (AssetEntry entry in entries)
        {
            if (entry.Kind.CanMake(wanted) && Pick(Read(entry), wanted, part) is { } found)
            {
                return found;
            }
        }
        // The bare bytes can be had of every file.
        return wanted == typeof(TextAsset) && hash < 0 && !entries.Exists(static e => e.Kind.CanMake(typeof(TextAsset))) ? Bare(entries[0]) : null;
    }

    /// <summary>Looks beside a file first, then from the top.</summary>
    public object? LoadBeside(string file, string path, Type wanted)
    {
        int slash = file.LastIndexOf('/');
        return (slash < 0 ? null : Load($"{file.AsSpan(0, slash + 1)}{path}", wanted)) ?? Load(path, wanted);
    }

    public bool Has(string path) => _byPath.ContainsKey(path);

    /// <summary>Call before a template gets another node: a few that take in a large model could fill the memory.</summary>
    public void ClaimNode() => _files.Claim(NodeBytes);

    /// <summary>What the file holds, read at most once. Empty, with a line in the log, when it is damaged.</summary>
    public object[] Read(AssetEntry entry)
    {
        if (entry.Things is { } ready)
        {
            return ready;
        }
        lock (GateOf(entry))
        {
            entry.Recall();
            if (entry.Things is { } meanwhile)
            {
                return meanwhile;
            }
            if (entry.IsBeingRead)
            {
                Log.Warning($"{Name}, {entry.Path}: it asks for itself.");
                return [];
            }
            entry.IsBeingRead = true;
            object[] things = [];
            var file = new AssetFile(this, entry, _files);
            try
            {
                things = entry.Kind.Read(file);
                if (things.Length == 0)
                {
                    Log.Warning($"{Name}, {entry.Path}: nothing in it can be used.");
                }
            }
            catch (Exception e) when (e is not OutOfMemoryException)
            {
                Log.Warning($"{Name}, {entry.Path} cannot be read: {e.Message}");
            }
            file.Close();
            entry.IsBeingRead = false;
            return entry.Things = things;
        }
    }

    /// <summary>Lets go of everything. What is still in use is found again.</summary>
    public void Release()
    {
        foreach (AssetEntry entry in Entries)
        {
            lock (GateOf(entry))
            {
                entry.Release();
            }
        }
    }

    /// <summary>The next request for it reads the file anew.</summary>
    public void Forget(object thing)
    {
        foreach (AssetEntry entry in Entries)
        {
            lock (GateOf(entry))
            {
                if (entry.Things is { } things && Array.IndexOf(things, thing) >= 0)
                {
                    entry.Things = null;
                }
            }
        }
    }

    /// <summary>The first of the wanted type, and of the wanted name if there is one.</summary>
    public static object? Pick(object[] things, Type wanted, string? name)
    {
        foreach (object thing in things)
        {
            if (wanted.IsInstanceOfType(thing)
                && (name is null || thing is EngineObject named && name.Equals(named.Name, StringComparison.OrdinalIgnoreCase)) && thing.Live())
            {
                return thing;
            }
        }
        return null;
    }

    private Lock GateOf(AssetEntry entry) => entry.Kind.Links ? _linking : entry.Gate;

    private TextAsset? Bare(AssetEntry entry)
    {
        try
        {
            return new(entry.Name, _files.Read(entry.Path));
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{Name}, {entry.Path} cannot be read: {e.Message}");
            return null;
        }
    }
}
