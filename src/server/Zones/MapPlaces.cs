using System.Globalization;

namespace Server;

/// <summary>Where a map's makers want players, people and beasts to begin.</summary>
public static class MapPlaces
{
    /// <param name="zone">Folder of the zone in the built-in content.</param>
    /// <returns>By their names. Empty when there is no list.</returns>
    public static Dictionary<string, Place> Read(string zone)
    {
        string path = Path.Combine(Packages.Content, "builtin", zone, "places.csv");
        return !File.Exists(path) ? [] : File.ReadLines(path).Skip(1).Select(static l => l.Split(','))
            .ToDictionary(static f => f[0], static f => new Place(new(Number(f[1]), 0, Number(f[2])), Number(f[3]), Number(f[4])));
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
