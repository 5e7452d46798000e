namespace wrap;

/// <summary>Records whose owners choose their names, and lists of numbers.</summary>
public sealed partial class RecordStore
{
    public static bool saveCharacterListData(string dataName, string jsonData, string scrambleKey) => Save(dataName, jsonData, scrambleKey);

    public static string? loadCharacterListData(string dataName) => Load(dataName);

    /// <returns>True when there was one.</returns>
    public static bool deleteCharacterListData(string dataName) => Delete(dataName);

    public static bool saveCommonResIdList(string dataName, string jsonData, string scrambleKey) => Save(dataName, jsonData, scrambleKey);

    public static string? loadCommonResIdList(string dataName) => Load(dataName);

    /// <returns>True when there was one.</returns>
    public static bool deleteCommonResIdList(string dataName) => Delete(dataName);

    public static bool saveZoneResourceList(string dataName, string jsonData, string scrambleKey) => Save(dataName, jsonData, scrambleKey);

    public static string? loadZoneResourceList(string dataName) => Load(dataName);

    /// <returns>The numbers under the name, "_" and 0, 1 and so on; null when there is none.</returns>
    public static int[]? loadIntBuffer(string saveName)
    {
        List<int> values = [];
        for (int i = 0; StoredSettings.Has($"{saveName}_{i}"); i++)
        {
            values.Add(StoredSettings.GetInt($"{saveName}_{i}"));
        }
        return values.Count == 0 ? null : [.. values];
    }

    public static void deleteIntBuffer(string saveName)
    {
        for (int i = 0; StoredSettings.Has($"{saveName}_{i}"); i++)
        {
            StoredSettings.Delete($"{saveName}_{i}");
        }
        StoredSettings.Save();
    }
}
