namespace MirelAds;

/// <summary>When the player may skip the film of an ad.</summary>
public enum MirelAdVideoSkipTypes
{
    /// <summary>At once.</summary>
    Free,

    /// <summary>After the time that the ad says.</summary>
    Specified,

    /// <summary>Never.</summary>
    Full
}
