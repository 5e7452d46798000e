namespace Engine;

/// <summary>A package that is being opened. Ask each frame.</summary>
public sealed class PackageRequest
{
    public bool IsDone => NotBuilt.Yet<bool>();

    /// <summary>0 to 1.</summary>
    public float Progress => NotBuilt.Yet<float>();

    /// <summary>Null until it is done, and when the bytes were no package.</summary>
    public AssetPackage? Package => NotBuilt.Yet<AssetPackage?>();
}
