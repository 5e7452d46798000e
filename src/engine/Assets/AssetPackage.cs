namespace Engine;

/// <summary>A file with assets: an ordered list of names behind which lie pictures, sounds, models, templates and texts.</summary>
public sealed class AssetPackage
{
    private AssetPackage()
    {
    }

    /// <summary>Paths with extension, in the order of the package's own list.</summary>
    public IReadOnlyList<string> AssetNames { get; } = [];

    /// <summary>Reads and decodes on a worker thread.</summary>
    public static PackageRequest Open(byte[] bytes) => NotBuilt.Yet<PackageRequest>() ?? new();

    public static PackageRequest OpenFile(string path) => NotBuilt.Yet<PackageRequest>() ?? new();

    /// <returns>Null when the bytes are no package.</returns>
    public static AssetPackage? OpenNow(byte[] bytes) => NotBuilt.Yet<AssetPackage?>();

    /// <summary>By path, or by the short name without folder and extension.</summary>
    public T? Load<T>(string name) where T : class => NotBuilt.Yet<T?>();

    /// <summary>Everything, in the order of <see cref="AssetNames"/>.</summary>
    public void LoadAll(List<object> into) => NotBuilt.Yet();

    /// <param name="withObjects">Also destroys what was loaded; else it lives on.</param>
    public void Unload(bool withObjects) => NotBuilt.Yet();
}
