namespace mainMode;

/// <summary>Aids for developers: the choice of a front server, and the user ids of an emulator.</summary>
public sealed partial class ModeGraphicTitle
{
    /// <summary>By their ids.</summary>
    private readonly List<FeInfo> m_feList = [];

    private string? m_chosenFeId;

    private void ListFrontServers(ServerStateGetter.FeServerInfo[] fronts)
    {
        m_feList.Clear();
        m_feList.AddRange(fronts.Select(static front => new FeInfo(front.m_feId ?? "", front.m_uri ?? ""))
            .OrderBy(static front => front.m_feId, StringComparer.Ordinal));
        if (!m_feList.Exists(front => front.m_feId == m_chosenFeId))
        {
            m_chosenFeId = null;
        }
    }

    private sealed record FeInfo(string m_feId, string m_uri);
}
