/*
 * Keeps the message names and notification ids of NotificationManager in a JSON file between
 * starts. Created loads the file, and Frame writes it whole after a change. Savedata is a small
 * map made of two lists that have to stay in step, so entries should be changed through its
 * methods.
 */
using System.Text.Json;

namespace yxMobile;

/// <summary>The file that tells which notification of the machine belongs to which message.</summary>
public sealed partial class NotificationManager
{
    /// <summary>
    /// The lists are fields, which the serializer skips by default; without this option they would
    /// be neither written nor read.
    /// </summary>
    private static readonly JsonSerializerOptions s_fields = new() { IncludeFields = true };

    public void LoadDataFile()
    {
        // Empty to begin with, so a missing, unreadable or refused file still leaves a map to work
        // with.
        m_saveData = new();
        try
        {
            Savedata? saved = File.Exists(SavePath) ? JsonSerializer.Deserialize<Savedata>(File.ReadAllText(SavePath), s_fields) : null;
            // Lists of unequal length are refused, because Get and Remove use the index of a key
            // for values too.
            if (saved is { keys: not null, values: not null } && saved.keys.Count == saved.values.Count)
            {
                m_saveData = saved;
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"The stored notifications cannot be read: {e.Message}");
        }
    }

    public void SaveDataFile()
    {
        try
        {
            File.WriteAllText(SavePath, JsonSerializer.Serialize(m_saveData, s_fields));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The entries stay in memory, and the next change writes them all again.
            Log.Warning($"The notifications cannot be stored: {e.Message}");
        }
    }

    /// <summary>Entry i maps keys[i] to values[i].</summary>
    public sealed class Savedata
    {
        public List<string> keys = [], values = [];

        public bool HasKey(string key) => keys.Contains(key);

        /// <returns>Empty when there is none.</returns>
        public string Get(string key) => keys.IndexOf(key) is >= 0 and var index ? values[index] : "";

        public void Remove(string key)
        {
            if (keys.IndexOf(key) is >= 0 and var index)
            {
                keys.RemoveAt(index);
                values.RemoveAt(index);
            }
        }

        /// <summary>In place of an earlier one.</summary>
        public void Add(string key, string value)
        {
            // Keeps each key single and puts it last: with a=1 and b=2, adding a=3 leaves b=2,
            // a=3.
            Remove(key);
            keys.Add(key);
            values.Add(value);
        }

        public void RemoveContains(string text)
        {
            // Each pass removes the first match and searches anew, so no index goes stale as the
            // lists shrink.
            while (keys.Find(key => key.Contains(text, StringComparison.Ordinal)) is { } key)
            {
                Remove(key);
            }
        }

        [Spare]
        public void Initialize()
        {
            keys.Clear();
            values.Clear();
        }
    }
}
