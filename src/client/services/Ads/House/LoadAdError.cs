namespace MirelAds;

/// <summary>Why there is no ad.</summary>
public sealed class LoadAdError(string message) : AdError(message);
