namespace MirelAds;

/// <summary>What an ad earned. Nobody asks how much.</summary>
public sealed record AdValue;
