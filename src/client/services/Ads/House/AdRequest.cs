namespace MirelAds;

/// <summary>What is wanted of an ad: nothing yet.</summary>
public sealed record AdRequest;
