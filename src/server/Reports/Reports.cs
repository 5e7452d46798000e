namespace Server;

/// <summary>What players have reported about others. Nobody reads it here but tests.</summary>
public sealed class Reports : IFeature
{
    public List<Report> All { get; } = [];
}
