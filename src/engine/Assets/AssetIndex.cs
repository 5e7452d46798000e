using System.Text.Json;

namespace Engine;

/// <summary>Reads "index.json", the ordered list of what a package or the built-in folder holds.</summary>
internal static class AssetIndex
{
    public const string Path = "index.json";

    private const int MostBytes = 16 << 20;

    /// <summary>Paths that lead out of the folder, and lines that are no assets, are left out.</summary>
    public static List<AssetEntry> Read(byte[] json, string owner)
    {
        if (json.Length > MostBytes)
        {
            throw new InvalidDataException("Its index is too long.");
        }
        var entries = new List<AssetEntry>();
        int others = 0;
        foreach (JsonElement line in JsonElement.Parse(json).GetProperty("assets").EnumerateArray())
        {
            if (line.ValueKind != JsonValueKind.Object || Text("path") is not { } path || !IsInside(path))
            {
                others++;
                continue;
            }
            entries.Add(new(path, Text("name") ?? System.IO.Path.GetFileNameWithoutExtension(path), line));

            string? Text(string property) =>
                line.TryGetProperty(property, out JsonElement value) && value.ValueKind == JsonValueKind.String ? value.GetString() : null;
        }
        if (others > 0)
        {
            Log.Warning($"{owner}: {others} lines of the index are no assets and left out.");
        }
        return entries;
    }

    private static bool IsInside(string path) =>
        path.Length > 0 && path.IndexOfAny(['\\', ':', '\0']) < 0 && !path.Split('/').Any(static part => part is "" or "." or "..");
}
