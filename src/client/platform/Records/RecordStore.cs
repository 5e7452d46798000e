using System.Diagnostics.CodeAnalysis;

namespace wrap;

/// <summary>The client's small records in the stored settings. A record that cannot be read counts as absent. Main thread.</summary>
[SuppressMessage("Reliability", "CA1001", Justification = "The stream is memory only, and lives from opening to closing.")]
public sealed partial class RecordStore
{
    // Names of keys, not secrets: they stand in the records.
    private const string SCRAMBLE_KEY_CAMERA_CONFIG = "cameracf";
    private const string SCRAMBLE_KEY_POPUP_CONFIG = "popupcfg";
    private const string SCRAMBLE_KEY_USER_POLICY_INFO_CONFIG = "policycf";

    /// <returns>What is to be stored; null when the text cannot be packed.</returns>
    public static string? makeSaveString(string dataName, string jsonString, string scrambleKey, string from) =>
        Try<string?>(() => Scramble.encode(CompressString.compress(jsonString), scrambleKey), null);

    /// <returns>The text that was stored; null when there is none or it is damaged.</returns>
    public static string? makeLoadString(string? encData, string from) => Try(() => getJsonData(encData), null);

    public static string? getJsonData(string? encData) => string.IsNullOrEmpty(encData) ? null : CompressString.decompress(Scramble.decode(encData));

    private static bool Save(string key, string jsonString, string scrambleKey)
    {
        if (makeSaveString(key, jsonString, scrambleKey, "") is not { } record)
        {
            return false;
        }
        StoredSettings.SetText(key, record);
        StoredSettings.Save();
        return true;
    }

    private static string? Load(string key) => StoredSettings.Has(key) ? makeLoadString(StoredSettings.GetText(key), "") : null;

    private static bool Delete(string key)
    {
        if (!StoredSettings.Has(key))
        {
            return false;
        }
        StoredSettings.Delete(key);
        StoredSettings.Save();
        return true;
    }

    private static bool SaveInt(string key, int value)
    {
        StoredSettings.SetInt(key, value);
        StoredSettings.Save();
        return true;
    }

    /// <summary>Only the kind of failure is logged: its text may hold a piece of the record.</summary>
    private static T Try<T>(Func<T> step, T failed)
    {
        try
        {
            return step();
        }
        catch (Exception e)
        {
            Log.Warning($"A stored record failed: {e.GetType().Name}");
            return failed;
        }
    }
}
