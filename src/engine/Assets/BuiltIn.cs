namespace Engine;

/// <summary>What ships with the client. Names are paths without extension, with slashes.</summary>
public static class BuiltIn
{
    /// <summary>The folder that holds `index.json`.</summary>
    public static string Folder { get; set; } = "";

    /// <summary>Every name that was asked for and is not there, once.</summary>
    public static IReadOnlyCollection<string> Missing => [];

    public static bool Has(string path) => NotBuilt.Yet<bool>();

    public static T? Load<T>(string path) where T : class => NotBuilt.Yet<T?>();

    public static AssetRequest LoadLater<T>(string path) where T : class => NotBuilt.Yet<AssetRequest>() ?? new();

    /// <summary>All of one type in a folder and below, in the order of the index.</summary>
    public static void LoadFolder<T>(string folder, List<T> into) where T : class => NotBuilt.Yet();

    public static void Unload(object? asset) => NotBuilt.Yet();

    /// <summary>Frees what nothing refers to any more.</summary>
    public static void ReleaseUnused() => NotBuilt.Yet();
}
