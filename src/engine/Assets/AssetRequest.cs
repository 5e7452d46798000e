namespace Engine;

/// <summary>A built-in asset that is being loaded on a worker thread. Ask each frame.</summary>
public sealed class AssetRequest
{
    private readonly Task<object?> _loading;

    internal AssetRequest(Func<object?> load) => _loading = Task.Run(load);

    public bool IsDone => _loading.IsCompleted;

    /// <summary>Null until it is done, and when it is missing.</summary>
    public object? Asset => _loading.IsCompletedSuccessfully ? _loading.Result : null;
}
