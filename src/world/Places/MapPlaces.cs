using System.IO.Compression;
using System.Numerics;
using System.Text.Json;

namespace World;

/// <summary>Where a map's makers want players, people and beasts to begin: the nodes below "places" of its template.</summary>
public static class MapPlaces
{
    /// <returns>By their names. Empty when the map is not there.</returns>
    public static Dictionary<string, Place> Read(string package)
    {
        Dictionary<string, Place> places = [];
        using Stream? file = Packages.Open(package);
        if (file is null)
        {
            return places;
        }
        using var zip = new ZipArchive(file);
        foreach (ZipArchiveEntry entry in zip.Entries.Where(static e => e.Name.EndsWith(".prefab", StringComparison.Ordinal)))
        {
            using Stream template = entry.Open();
            using JsonDocument json = JsonDocument.Parse(template);
            Walk(json.RootElement, Vector3.Zero, isPlace: false, places);
        }
        return places;
    }

    private static void Walk(JsonElement node, Vector3 at, bool isPlace, Dictionary<string, Place> places)
    {
        string name = node.GetProperty("name").GetString() ?? "";
        at += Read(node, "position");
        if (isPlace)
        {
            // The engine's x runs the other way, and so do its angles
            places[name] = new(new(-at.X, at.Y, at.Z), (360 - Read(node, "euler").Y) % 360);
        }
        if (node.TryGetProperty("children", out JsonElement children))
        {
            foreach (JsonElement child in children.EnumerateArray())
            {
                Walk(child, at, name == "places", places);
            }
        }
    }

    private static Vector3 Read(JsonElement node, string name) =>
        node.TryGetProperty(name, out JsonElement v) ? new(v[0].GetSingle(), v[1].GetSingle(), v[2].GetSingle()) : default;
}
