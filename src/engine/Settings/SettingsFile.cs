using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The one JSON file of the stored settings. A new version is written beside it and then takes its place,
/// so that the program may be killed at any moment.
/// </summary>
internal sealed class SettingsFile(string folder)
{
    private static readonly JsonWriterOptions s_plain = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly string _path = Path.Combine(folder, "settings.json");
    private readonly Lock _writing = new();
    private byte[]? _waiting;
    private bool _unread;

    public string Folder => folder;

    public Dictionary<string, object> Read()
    {
        var values = new Dictionary<string, object>();
        try
        {
            foreach (string left in Directory.Exists(folder) ? Directory.GetFiles(folder, "settings.json.*.new") : [])
            {
                if (File.GetLastWriteTimeUtc(left) < DateTime.UtcNow.AddMinutes(-1)) // a killed program's, not one that runs beside us
                {
                    File.Delete(left);
                }
            }
            if (File.Exists(_path) && !Parse(File.ReadAllBytes(_path), values))
            {
                string aside = Path.Combine(folder, $"settings-damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}.json");
                File.Move(_path, aside, overwrite: true);
                Log.Warning($"The stored settings are damaged. {values.Count} values could be read; the file is kept as {aside}.");
                Write(values); // else what was rescued lives only until the program ends
                Finish();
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
            string fresh = $"{_path}.{Environment.ProcessId}.new";
            try
            {
                Directory.CreateDirectory(folder);
                using (var file = new FileStream(fresh, OwnersOnly()))
                {
                    file.Write(bytes);
                    file.Flush(flushToDisk: true);
                }
                File.Move(fresh, _path, overwrite: true);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Interlocked.CompareExchange(ref _waiting, bytes, null); // the next flush tries again, unless newer values wait
                Log.Error($"The stored settings cannot be written: {e.Message}");
            }
        }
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
            var json = new Utf8JsonReader(bytes);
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
            return json.TokenType == JsonTokenType.EndObject;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or DecoderFallbackException)
        {
            return false;
        }
    }
}
