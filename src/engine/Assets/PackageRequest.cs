namespace Engine;

/// <summary>A package that is being opened on worker threads. Ask each frame.</summary>
public sealed class PackageRequest
{
    private readonly Task _opening;

    /// <summary>Known from its list of names on, while the assets are still read.</summary>
    private volatile AssetPackage? _package;

    internal PackageRequest(Func<AssetPackage?> find) =>
        _opening = Task.Factory.StartNew(() => (_package = find())?.ReadHere(), CancellationToken.None, TaskCreationOptions.DenyChildAttach,
            AssetPackage.Background);

    public bool IsDone => _opening.IsCompleted;

    /// <summary>0 to 1.</summary>
    public float Progress => IsDone ? 1 : _package?.Progress ?? 0;

    /// <summary>Null until it is done, and when the bytes were no package.</summary>
    public AssetPackage? Package => _opening.IsCompletedSuccessfully ? _package : null;
}
