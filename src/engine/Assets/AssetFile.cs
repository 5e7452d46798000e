using System.Text.Json;

namespace Engine;

/// <summary>What a reader gets to make an asset of: the bytes of one file, its options, and the way to other assets of the same package.</summary>
public sealed class AssetFile
{
    /// <summary>Bytes of memory for each of a JSON text, at most.</summary>
    private const int JsonRoom = 12;

    private readonly AssetSet _set;
    private readonly AssetEntry _entry;
    private readonly IAssetFiles _files;
    private ArraySegment<byte> _borrowed;

    internal AssetFile(AssetSet set, AssetEntry entry, IAssetFiles files)
    {
        _set = set;
        _entry = entry;
        _files = files;
    }

    internal AssetSet Set => _set;

    public string Path => _entry.Path;

    /// <summary>The short name, which the asset should bear.</summary>
    public string Name => _entry.Name;

    /// <summary>Throws <see cref="InvalidDataException"/> when they are damaged.</summary>
    public byte[] Bytes => field ??= _files.Read(Path);

    /// <summary>The same in a borrowed array, for a reader that only makes something else of them: they change when it has ended.</summary>
    internal ArraySegment<byte> Glance => _borrowed.Count > 0 ? _borrowed : _borrowed = _files.Read(Path, Workroom.Lend);

    /// <summary>The bytes, for a reader that looks into them for good. Throws for a file that did not ship with the game.</summary>
    public LastingBytes Keep() => _files.Keep(Path);

    /// <inheritdoc cref="IAssetFiles.Claim"/>
    public void Claim(long bytes) => _files.Claim(bytes);

    /// <summary>The bytes as JSON. Throws when they are none.</summary>
    public JsonDocument ReadJson()
    {
        Claim((long)Bytes.Length * JsonRoom);
        return JsonDocument.Parse(Bytes);
    }

    /// <summary>The reader has ended.</summary>
    internal void Close()
    {
        if (_borrowed.Array is { } array)
        {
            _borrowed = default;
            Workroom.TakeBack(array);
        }
    }

    public bool Flag(string option) => _entry.Option(option) is { ValueKind: JsonValueKind.True };

    public float Number(string option, float otherwise) =>
        _entry.Option(option) is { ValueKind: JsonValueKind.Number } value && value.TryGetSingle(out float number) ? number : otherwise;

    public IReadOnlyCollection<string> Names(string option) => _entry.Option(option) is { ValueKind: JsonValueKind.Array } list
        ? [.. list.EnumerateArray().Where(static n => n.ValueKind == JsonValueKind.String).Select(static n => n.GetString()!)]
        : [];

    /// <summary>A list of records; each becomes a new object with its fields set by name.</summary>
    internal IEnumerable<T> Records<T>(string option) where T : class, new() => _entry.Option(option) is { ValueKind: JsonValueKind.Array } list
        ? list.EnumerateArray().Select(fields =>
        {
            var made = new T();
            FieldFiller.Fill(this, null, made, fields);
            return made;
        })
        : [];

    /// <summary>One of an enum's names, without regard to case.</summary>
    public T Choice<T>(string option, T otherwise) where T : struct, Enum =>
        _entry.Option(option) is { ValueKind: JsonValueKind.String } value
            && Enum.TryParse(value.GetString(), ignoreCase: true, out T chosen) ? chosen : otherwise;

    /// <summary>Another asset, by a path that is looked for beside this file first, then from the top. Only for kinds that link.</summary>
    /// <returns>Null, and a line in the log, when it is missing.</returns>
    public T? Load<T>(string path) where T : class => (T?)Load(path, typeof(T));

    internal object? Load(string path, Type wanted)
    {
        object? found = _set.LoadBeside(Path, path, wanted);
        if (found is null)
        {
            Log.Warning($"{_set.Name}, {Path}: there is no {wanted.Name} \"{path}\".");
        }
        return found;
    }
}
