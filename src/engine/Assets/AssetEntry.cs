using System.Text.Json;

namespace Engine;

/// <summary>One line of an index, with what was read from its file. <see cref="AssetSet"/> guards it.</summary>
internal sealed class AssetEntry(string path, string name, JsonElement options)
{
    private WeakReference[] _released = [];

    public string Path { get; } = path;

    /// <summary>The path without the extension.</summary>
    public string Stem { get; } = path[..^System.IO.Path.GetExtension(path).Length];

    public string Name { get; } = name;

    /// <summary>Asked anew each time: a kind may be added after the index was read.</summary>
    public AssetKind Kind => AssetKinds.Of(Path);

    /// <summary>Held by whoever reads a file that does not link.</summary>
    public Lock Gate { get; } = new();

    /// <summary>A second request while it is true comes from a file that asks for itself, by whatever way round.</summary>
    public bool IsBeingRead { get; set; }

    /// <summary>Null until the file was read; empty when it is damaged.</summary>
    public object[]? Things { get; set; }

    public JsonElement? Option(string option) =>
        options.ValueKind == JsonValueKind.Object && options.TryGetProperty(option, out JsonElement value) ? value : null;

    /// <summary>Lets go of what was read. Whoever still uses it keeps it alive.</summary>
    public void Release()
    {
        if (Things is { Length: > 0 } things)
        {
            _released = Array.ConvertAll(things, static t => new WeakReference(t));
        }
        Things = null;
    }

    /// <summary>Takes back what was released, if all of it is still alive: nobody gets a second copy of what others use.</summary>
    public void Recall()
    {
        if (Things is null && _released.Length > 0)
        {
            object?[] things = [.. _released.Select(static r => r.Target)];
            if (things.All(static t => t.Live()))
            {
                Things = things!;
            }
            _released = [];
        }
    }
}
