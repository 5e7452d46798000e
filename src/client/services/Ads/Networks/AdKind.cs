namespace yxMobile;

public enum AdKind
{
    /// <summary>Shown between two things, and can be closed.</summary>
    Interstitial,

    /// <summary>Watched to its end for a reward.</summary>
    Rewarded
}
