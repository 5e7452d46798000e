namespace Server;

/// <summary>What players have reported about others. Nobody reads it here but tests.</summary>
public sealed class Reports : IFeature
{
    private const int Most = 200;

    private readonly List<Report> _all = [];

    public IReadOnlyList<Report> All => _all;

    /// <summary>In place of the oldest one when there are many.</summary>
    public void Add(Report report)
    {
        if (_all.Count == Most)
        {
            _all.RemoveAt(0);
        }
        _all.Add(report);
    }
}
