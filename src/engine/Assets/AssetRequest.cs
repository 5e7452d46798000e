namespace Engine;

/// <summary>A built-in asset that is being loaded. Ask each frame.</summary>
public sealed class AssetRequest
{
    public bool IsDone => NotBuilt.Yet<bool>();

    /// <summary>Null until it is done, and when it is missing.</summary>
    public object? Asset => NotBuilt.Yet<object?>();
}
