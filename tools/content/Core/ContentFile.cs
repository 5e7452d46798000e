/*
 * Joins a made file's path and bytes with its index entry. One constructor checks the path and
 * builds the entry; the other adopts an entry that exists already.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace ContentBuilder.Core;

/// <summary>One made file with its line in the index of its package.</summary>
public sealed class ContentFile
{
    private static readonly JsonSerializerOptions s_camelCase = new() { PropertyNamingPolicy = JsonNamingPolicy.CamelCase };

    internal ContentFile(string path, byte[] bytes, string? name, object? options)
    {
        // Splitting "/a", "a//b" or "a/" yields an empty part, so these fail just as "../a" does.
        if (path.Length == 0 || path.Contains('\\') || path.Split('/').Any(static p => p is "" or "." or ".."))
        {
            throw new ContentException($"\"{path}\" is no path inside a package: folders are parted by single slashes.");
        }
        Path = path;
        Bytes = bytes;
        // "ui/Button.png" gets the name "Button" and the kind "texture".
        Index = new JsonObject { ["path"] = path, ["name"] = name ?? System.IO.Path.GetFileNameWithoutExtension(path), ["kind"] = KindOf(path) };
        if (options is not null)
        {
            // Options come last, so one called "kind" replaces the value from above. They must
            // serialise to an object.
            foreach ((string key, JsonNode? value) in JsonSerializer.SerializeToNode(options, s_camelCase)!.AsObject())
            {
                // A node can have only one parent, hence the clone.
                Index[key] = value?.DeepClone();
            }
        }
    }

    internal ContentFile(JsonObject index, byte[] bytes) => (Path, Bytes, Index) = ((string)index["path"]!, bytes, index);

    public string Path { get; }
    public byte[] Bytes { get; }

    /// <summary>The line in "index.json".</summary>
    public JsonObject Index { get; }

    /// <summary>
    /// Case counts, and unlisted extensions become "text".
    /// </summary>
    private static string KindOf(string path) => System.IO.Path.GetExtension(path) switch
    {
        ".png" => "texture",
        ".wav" or ".ogg" => "sound",
        ".glb" => "model",
        ".mat" => "material",
        ".prefab" => "template",
        ".atlas" => "atlas",
        ".ttf" => "font",
        _ => "text",
    };
}
