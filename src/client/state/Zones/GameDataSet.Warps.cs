namespace yxMobile;

/// <summary>The wait for a warp that the player has taken. One request runs at a time.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Milliseconds.</summary>
    private const int AreaWarpTimeout = 50000;

    /// <summary>Milliseconds of the client's clock. It counts while the player waits.</summary>
    public long m_areaWarpStartTime;
    public int m_areaWarpRequestAreaWarpId { get; private set; }

    /// <summary>Takes the exit with this index.</summary>
    /// <returns>False when there is none, or the player waits for a warp already.</returns>
    public bool startAreaWarp(int idx, int x, int y, int z, int flag)
    {
        if (getAreaWarpData(idx) is not { } exit || m_controlMode == CTRLMODE_AREAWARP)
        {
            return false;
        }
        Requests.clientAreaWarpRequest(exit.m_areaWarpId, x, y, z, flag);
        // Without the name of a zone, the exit's own serves: its last character means "to".
        string zoneName = exit.m_toZoneName.Length > 0 || exit.m_name.Length == 0 ? exit.m_toZoneName : exit.m_name[..^1];
        setAreaWarpInfo(exit.m_areaWarpId, zoneName, exit.m_name, exit.m_isJump);
        return true;
    }

    /// <summary>Takes a destination that the player has picked from a list.</summary>
    public bool startAreaWarp(int areaWarpId, string zoneChangeName)
    {
        if (m_controlMode == CTRLMODE_AREAWARP)
        {
            return false;
        }
        Requests.clientAreaWarpRequest(areaWarpId, (int)m_myPos.getX(), (int)m_myPos.getY(), (int)m_myPos.getZ(), 0);
        setAreaWarpInfo(areaWarpId, zoneChangeName, "", isJump: false);
        return true;
    }

    /// <summary>The player waits for a warp.</summary>
    /// <param name="dispName">What the notice says for a jump inside the zone.</param>
    public void setAreaWarpInfo(int areaWarpId, string? zoneChangeName, string? dispName, bool isJump)
    {
        changeControlMode(CTRLMODE_AREAWARP);
        (m_areaWarpStartTime, m_areaWarpRequestAreaWarpId) = (JavaSystem.currentTimeMillisStatic(), areaWarpId);
        bool named = !string.IsNullOrEmpty(zoneChangeName);
        if (isJump && !string.IsNullOrEmpty(dispName))
        {
            m_AreaWarpInfo.openInfo(dispName, true, 0);
        }
        else if (named)
        {
            m_AreaWarpInfo.openInfo(Texts.WARP_RUNNING.Replace("<MAP_NAME>", zoneChangeName), true, 0);
        }
        m_zoneChangeName = named ? zoneChangeName! : m_zoneChangeName;
    }

    /// <summary>The server has agreed. The input stays locked until the zone changes, which may take as long again.</summary>
    public void endAreaWarp() => (m_areaWarpStartTime, m_areaWarpRequestAreaWarpId) = (JavaSystem.currentTimeMillisStatic(), 0);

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
        StayHere();
        if (text.Length > 0)
        {
            addSystemMessage(text);
        }
        Stage.TapCloseButtonInWorldMap();
        if (m_areaWarpRequestAreaWarpId != 0)
        {
            Requests.clientAreaWarpCancelRequest(m_areaWarpRequestAreaWarpId);
            m_areaWarpRequestAreaWarpId = 0;
        }
        StopWaitingForWarp();
    }

    /// <summary>Every frame in the world. A window that opens meanwhile changes the mode, and the notice would lie over it for ever.</summary>
    public void checkAreaWarpRequestTimeout()
    {
        bool waits = m_controlMode == CTRLMODE_AREAWARP || m_AreaWarpInfo.isOpen();
        if (waits && m_areaWarpStartTime != 0 && JavaSystem.currentTimeMillisStatic() - m_areaWarpStartTime >= AreaWarpTimeout)
        {
            cancelAreaWarp(Texts.WARP_NO_ANSWER);
        }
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
