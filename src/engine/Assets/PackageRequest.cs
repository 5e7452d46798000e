namespace Engine;

/// <summary>A package that is being opened on worker threads. Ask each frame.</summary>
public sealed class PackageRequest
{
    private readonly Task<AssetPackage?> _opening;

    internal PackageRequest(Func<AssetPackage?> open) => _opening = Task.Factory.StartNew(open, CancellationToken.None, TaskCreationOptions.DenyChildAttach, AssetPackage.Background);

    public bool IsDone => _opening.IsCompletedSuccessfully ? _opening.Result is not { IsReady: false } : _opening.IsCompleted;

    /// <summary>0 to 1.</summary>
    public float Progress => IsDone ? 1 : _opening.IsCompletedSuccessfully ? _opening.Result!.Progress : 0;

    /// <summary>Null until it is done, and when the bytes were no package.</summary>
    public AssetPackage? Package => IsDone && _opening.IsCompletedSuccessfully ? _opening.Result : null;
}
