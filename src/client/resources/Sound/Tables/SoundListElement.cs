using System.Globalization;

namespace yxMobile;

/// <summary>One line of the sound list: how a sound is played.</summary>
/// <param name="volume">0 to 1.</param>
public sealed record SoundListElement(string name, bool loop, float volume)
{
    private const string File = "Sounds/soundlist";
    private const float FullVolume = 255;

    /// <summary>Music is found by its number, an effect by its name. Lines that cannot be read are left out.</summary>
    public static (Dictionary<int, SoundListElement> ById, Dictionary<string, SoundListElement> ByName) ReadAll()
    {
        Dictionary<int, SoundListElement> byId = [];
        Dictionary<string, SoundListElement> byName = [];
        foreach (ReadOnlySpan<char> line in (ZQResources.Load<TextAsset>(File, true)?.Text ?? "").EnumerateLines())
        {
            if (line.IsEmpty || line.StartsWith("//"))
            {
                continue;
            }
            string[] fields = line.ToString().Split(',');
            if (fields.Length < 4 || !int.TryParse(fields[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out int id)
                || !float.TryParse(fields[3], NumberStyles.Float, CultureInfo.InvariantCulture, out float volume)
                || !byId.TryAdd(id, new(fields[1], fields[2] == "loop", volume / FullVolume)))
            {
                Log.Warning($"{File}: the line \"{line}\" is left out.");
                continue;
            }
            byName[fields[1]] = byId[id];
        }
        return (byId, byName);
    }
}
