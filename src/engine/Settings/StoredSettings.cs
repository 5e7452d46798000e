namespace Engine;

/// <summary>Small values that outlive the program, by key. Setters and <see cref="Save"/> are cheap: the file is written once a frame at most.</summary>
public static class StoredSettings
{
    public static int GetInt(string key, int missing = 0)
    {
        NotBuilt.Yet();
        return missing;
    }

    public static string GetText(string key, string missing = "")
    {
        NotBuilt.Yet();
        return missing;
    }

    public static void SetInt(string key, int value) => NotBuilt.Yet();

    public static void SetText(string key, string value) => NotBuilt.Yet();

    public static bool Has(string key) => NotBuilt.Yet<bool>();

    public static void Delete(string key) => NotBuilt.Yet();

    public static void DeleteAll() => NotBuilt.Yet();

    /// <summary>Marks the values to be written at the end of the frame, or at once on quit and when the window loses the focus.</summary>
    public static void Save() => NotBuilt.Yet();
}
