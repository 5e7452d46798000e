namespace mainMode;

/// <summary>Aids for developers: the choice of a front server, and the user ids of an emulator.</summary>
public sealed partial class ModeGraphicTitle
{
    private const int SmallTestServer = 123400000, FirstCarrierId = 120;

    /// <summary>By their ids.</summary>
    private readonly List<FeInfo> m_feList = [];

    private string? m_chosenFeId;
    private int m_uimCount;

    /// <summary>Beyond both ends of the list none is chosen.</summary>
    public void StepFrontServer(int direction)
    {
        if (!Game.isTokken())
        {
            return;
        }
        int now = m_feList.FindIndex(front => front.m_feId == m_chosenFeId);
        FeInfo? next = m_feList.ElementAtOrDefault(now < 0 && direction < 0 ? m_feList.Count - 1 : now + Math.Sign(direction));
        m_chosenFeId = next?.m_feId;
        GameDataSet.m_GameServerURI = next?.m_uri ?? GameDataSet.m_GameServerURI;
    }

    public void StepEmulatorId()
    {
        if (!Game.m_emuratorFlag)
        {
            return;
        }
        m_uimCount = (m_uimCount + 1) % (Util.DEBUG_TEST_SERVER_UID == SmallTestServer ? 10 : 20);
        if (AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_KILN_DEV)
        {
            GameDataSet.m_nullGWDocomoId = $"0{m_uimCount + Util.DEBUG_TEST_SERVER_UID}";
            Game.setGameUid($"YXM?uid={GameDataSet.m_nullGWDocomoId}", false);
        }
        GameDataSet.m_emuDCMGUID = $"DCM0{m_uimCount + FirstCarrierId}";
        m_serverCheckTime = 0;
    }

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
