namespace yxMobile;

/// <summary>Ways out of the zone, and the wait for one that the player has taken.</summary>
public sealed partial class GameDataSet
{
    public void recvAreaWarpData(byte[] bytes, int length) => NotBuilt.Yet();

    /// <summary>The newer form of the list.</summary>
    public void recvAreaWarpData2(BinaryAdapter body) => NotBuilt.Yet();

    /// <summary>All places, for the makers.</summary>
    public void recvGMAreaWarpList(byte[] bytes, int length) => NotBuilt.Yet();

    /// <returns>Which way out is there; -1 for none.</returns>
    public int checkAreaWarpPoint(int x, int z, int y)
    {
        NotBuilt.Yet();
        return -1;
    }

    /// <summary>The player goes.</summary>
    public void endAreaWarp() => (m_areaWarpStartTime, m_areaWarpRequestAreaWarpId) = (0, 0);

    /// <summary>The way led to another place in this zone.</summary>
    public void endAreaWarpForJump()
    {
        if (m_areaWarpRequestAreaWarpId != 0)
        {
            endAreaWarp();
            StopWaitingForWarp();
        }
    }

    /// <param name="text">Why, for the player; empty to say nothing.</param>
    public void cancelAreaWarp(string text)
    {
        m_areaWarpStartTime = 0;
        if (text.Length > 0)
        {
            addSystemMessage(text);
        }
        Services.Find<StageAdapter>(INSTANCEID.GAMEMODE_GAMEMAIN_STAGEADAPTER)?.TapCloseButtonInWorldMap();
        if (m_areaWarpRequestAreaWarpId != 0)
        {
            Sender?.clientAreaWarpCancelRequest(m_areaWarpRequestAreaWarpId);
            m_areaWarpRequestAreaWarpId = 0;
        }
        StopWaitingForWarp();
    }

    private void StopWaitingForWarp()
    {
        if (m_controlMode == CTRLMODE_AREAWARP)
        {
            changeControlMode(CTRLMODE_NORMAL);
        }
        m_AreaWarpInfo.closeInfo(0);
    }
}
