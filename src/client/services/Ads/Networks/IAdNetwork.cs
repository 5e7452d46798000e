namespace yxMobile;

/// <summary>A service that has ads to show. All that the game wants of one; its answers come on any thread.</summary>
public interface IAdNetwork
{
    /// <summary>The player lets it choose ads by what it knows of them.</summary>
    bool HasUserConsent { set; }

    /// <summary>One of its ads is on the screen. Where that does not pause the game, the game leaves the keys to it.</summary>
    bool IsShowing { get; }

    /// <summary>May be called again.</summary>
    void Initialize(Action initialized);

    /// <param name="loaded">Gets an ad, or why there is none.</param>
    void Load(AdKind kind, string adUnitId, Action<INetworkAd?, LoadAdError?> loaded);
}
