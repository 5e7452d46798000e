using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The JSON file of the stored settings, and a spare copy that takes over when it is damaged or missing: the settings hold a guest's only
/// key to the account. A new version is written beside the old one and then takes its place, so that the program may be killed at any
/// moment. Several copies of the game may run: each writes only what it has changed.
/// </summary>
internal sealed class SettingsFile(string folder)
{
    /// <summary>The last entry of a file: a checksum over the others. It finds damage that leaves the JSON valid.</summary>
    private const string SumKey = "(checksum)";

    /// <summary>How often, and after how many milliseconds, another copy of the game is asked for its turn.</summary>
    private const int MostTries = 10, Pause = 20;

    private static readonly JsonWriterOptions s_plain = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly string _path = Path.Combine(folder, "settings.json"), _spare = Path.Combine(folder, "settings-spare.json");
    private readonly ConcurrentQueue<Dictionary<string, object?>> _handed = new();
    private bool _unread;

    // All below belongs to whoever holds this.
    private readonly Lock _writing = new();

    /// <summary>Not written yet. Null removes a value.</summary>
    private readonly Dictionary<string, object?> _changes = [];

    /// <summary>What was read or written last, should both files be lost while the program runs.</summary>
    private Dictionary<string, object> _known = [];
    private bool _isDue;

    public string Folder => folder;

    public Dictionary<string, object> Read()
    {
        var values = new Dictionary<string, object>();
        try
        {
            foreach (string left in Directory.Exists(folder) ? Directory.GetFiles(folder, "settings*.json.*.new") : [])
            {
                if (File.GetLastWriteTimeUtc(left) < DateTime.UtcNow.AddMinutes(-1)) // a killed program's, not one that runs beside us
                {
                    File.Delete(left);
                }
            }
            bool isWhole = File.Exists(_path) ? Parse(File.ReadAllBytes(_path), values) : !File.Exists(_spare);
            values = isWhole ? values : Recover(values);
            lock (_writing)
            {
                _known = new(values);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _unread = true;
            Log.Error($"The stored settings cannot be read, so they will not be written either: {e.Message}");
        }
        return values;
    }

    /// <summary>What is stored now, with the changes that still wait: another copy of the game may have written since.</summary>
    /// <returns>Null when it cannot be read.</returns>
    public Dictionary<string, object>? ReadAgain()
    {
        lock (_writing)
        {
            TakeHanded();
            try
            {
                return _unread ? null : Merge();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return null;
            }
        }
    }

    /// <summary>A worker writes them. The file keeps the dictionary.</summary>
    /// <param name="changes">Null removes a value.</param>
    public void Write(Dictionary<string, object?> changes)
    {
        if (!_unread)
        {
            _handed.Enqueue(changes);
            ThreadPool.UnsafeQueueUserWorkItem(static file => file.Finish(), this, preferLocal: false);
        }
    }

    /// <summary>Writes what waits, and returns when that is over.</summary>
    public void Finish()
    {
        lock (_writing)
        {
            TakeHanded();
            if (!_isDue)
            {
                return;
            }
            try
            {
                Directory.CreateDirectory(folder);
                using FileStream? turn = TakeTurn();
                Dictionary<string, object> values = Merge();
                byte[] bytes = Format(values);
                Replace(_path, bytes);
                Replace(_spare, bytes);
                (_known, _isDue) = (values, false);
                _changes.Clear();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Error($"The stored settings cannot be written: {e.Message}"); // the next flush tries again
            }
        }
    }

    public static void Apply(Dictionary<string, object?> changes, Dictionary<string, object> values)
    {
        foreach ((string key, object? value) in changes)
        {
            if (value is null)
            {
                values.Remove(key);
            }
            else
            {
                values[key] = value;
            }
        }
    }

    private void TakeHanded()
    {
        while (_handed.TryDequeue(out Dictionary<string, object?>? changes))
        {
            _isDue = true;
            foreach ((string key, object? value) in changes)
            {
                _changes[key] = value;
            }
        }
    }

    private Dictionary<string, object> Merge()
    {
        Dictionary<string, object> values = new(_known);
        foreach (string path in (string[])[_path, _spare])
        {
            var stored = new Dictionary<string, object>();
            if (File.Exists(path) && Parse(File.ReadAllBytes(path), stored))
            {
                values = stored;
                break;
            }
        }
        Apply(_changes, values);
        return values;
    }

    /// <summary>One copy of the game writes at a time.</summary>
    /// <returns>Null when another one takes too long, or nobody can tell: late values are better than none.</returns>
    private FileStream? TakeTurn()
    {
        for (int tries = 0; tries < MostTries; tries++)
        {
            try
            {
                return new(Path.Combine(folder, "settings.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(Pause);
            }
            catch (UnauthorizedAccessException)
            {
                break; // it belongs to somebody else, as after a start by the administrator
            }
        }
        return null;
    }

    private static byte[] Format(Dictionary<string, object> values)
    {
        using var text = new MemoryStream();
        using (var json = new Utf8JsonWriter(text, s_plain))
        {
            json.WriteStartObject();
            foreach ((string key, object value) in values)
            {
                if (value is int number)
                {
                    json.WriteNumber(key, number);
                }
                else
                {
                    json.WriteString(key, (string)value);
                }
            }
            json.WriteNumber(SumKey, Sum(values));
            json.WriteEndObject();
        }
        return text.ToArray();
    }

    private static void Replace(string path, byte[] bytes)
    {
        string fresh = $"{path}.{Environment.ProcessId}.new";
        using (var file = new FileStream(fresh, OwnersOnly()))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        File.Move(fresh, path, overwrite: true);
    }

    /// <summary>The damaged file stays in its place until a good one is written, so that a full disk loses nothing.</summary>
    /// <param name="rescued">What could be read of the damaged file.</param>
    private Dictionary<string, object> Recover(Dictionary<string, object> rescued)
    {
        var spare = new Dictionary<string, object>();
        bool spareIsGood = File.Exists(_spare) && Parse(File.ReadAllBytes(_spare), spare);
        Dictionary<string, object> values = spareIsGood ? spare : rescued.UnionBy(spare, static entry => entry.Key).ToDictionary();
        bool isMissing = !File.Exists(_path);
        string state = isMissing ? "missing" : "damaged", source = spareIsGood ? "come from the spare copy" : "could be read";
        Log.Warning($"The stored settings are {state}. {values.Count} values {source}.");
        KeepAside(_path, "damaged");
        if (!spareIsGood)
        {
            KeepAside(_spare, "damaged-spare"); // it may still show the key that signs the player in
        }
        Write(values.ToDictionary(static entry => entry.Key, static object? (entry) => entry.Value)); // else what was rescued lives only until the program ends
        Finish();
        return values;
    }

    private void KeepAside(string path, string state)
    {
        try
        {
            if (File.Exists(path))
            {
                File.Copy(path, Path.Combine(folder, $"settings-{state}-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}.json"), overwrite: true);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The damaged settings cannot be kept aside: {e.Message}");
        }
    }

    private static int Sum(Dictionary<string, object> values)
    {
        string all = string.Join('\n', values.Select(static entry => $"{entry.Key}={entry.Value}").Order(StringComparer.Ordinal));
        return BinaryPrimitives.ReadInt32BigEndian(SHA256.HashData(Encoding.UTF8.GetBytes(all)));
    }

    /// <summary>The settings also hold what signs the player in again.</summary>
    private static FileStreamOptions OwnersOnly()
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }
        return options;
    }

    /// <returns>False when the file is damaged; what stands before the damage is read all the same.</returns>
    private static bool Parse(byte[] bytes, Dictionary<string, object> values)
    {
        try
        {
            var json = new Utf8JsonReader(bytes.AsSpan(bytes.StartsWith(Encoding.UTF8.Preamble) ? Encoding.UTF8.Preamble.Length : 0));
            if (!json.Read() || json.TokenType != JsonTokenType.StartObject)
            {
                return false;
            }
            while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
            {
                string key = json.GetString()!;
                json.Read();
                switch (json.TokenType)
                {
                    case JsonTokenType.Number when json.TryGetInt32(out int number):
                        values[key] = number;
                        break;
                    case JsonTokenType.String:
                        values[key] = json.GetString()!;
                        break;
                    default:
                        return false;
                }
            }
            bool sumHolds = !values.Remove(SumKey, out object? sum) || sum.Equals(Sum(values)); // a file written by hand has none
            return json.TokenType == JsonTokenType.EndObject && sumHolds;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or DecoderFallbackException)
        {
            return false;
        }
    }
}
