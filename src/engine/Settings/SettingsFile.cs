using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The JSON file of the stored settings, and a spare copy that takes over when it is damaged: the settings hold a guest's only key
/// to the account. A new version is written beside the old one and then takes its place, so that the program may be killed at any moment.
/// </summary>
internal sealed class SettingsFile(string folder)
{
    /// <summary>The last entry of a file: a checksum over the others. It finds damage that leaves the JSON valid.</summary>
    private const string SumKey = "(checksum)";

    private static readonly JsonWriterOptions s_plain = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly string _path = Path.Combine(folder, "settings.json"), _spare = Path.Combine(folder, "settings-spare.json");
    private readonly Lock _writing = new();
    private byte[]? _waiting;
    private bool _unread;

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
            if (File.Exists(_path) && !Parse(File.ReadAllBytes(_path), values))
            {
                values = Recover(values);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _unread = true;
            Log.Error($"The stored settings cannot be read, so they will not be written either: {e.Message}");
        }
        return values;
    }

    /// <summary>Takes a copy now; a worker writes it. Of several copies only the newest is written.</summary>
    public void Write(Dictionary<string, object> values)
    {
        if (_unread)
        {
            return;
        }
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
        Volatile.Write(ref _waiting, text.ToArray());
        ThreadPool.UnsafeQueueUserWorkItem(static file => file.Finish(), this, preferLocal: false);
    }

    /// <summary>Writes what waits, and returns when that is over.</summary>
    public void Finish()
    {
        lock (_writing)
        {
            if (Interlocked.Exchange(ref _waiting, null) is not { } bytes)
            {
                return;
            }
            try
            {
                Directory.CreateDirectory(folder);
                Replace(_path, bytes);
                Replace(_spare, bytes);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Interlocked.CompareExchange(ref _waiting, bytes, null); // the next flush tries again, unless newer values wait
                Log.Error($"The stored settings cannot be written: {e.Message}");
            }
        }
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
        Log.Warning($"The stored settings are damaged. {values.Count} values {(spareIsGood ? "come from the spare copy" : "could be read")}.");
        try
        {
            File.Copy(_path, Path.Combine(folder, $"settings-damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}.json"), overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The damaged settings cannot be kept aside: {e.Message}");
        }
        Write(values); // else what was rescued lives only until the program ends
        Finish();
        return values;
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
