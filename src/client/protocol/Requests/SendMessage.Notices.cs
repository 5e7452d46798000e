namespace yxMobile;

/// <summary>What the client tells without being asked: where the player is and what is chosen, and that it is still there. Times in milliseconds.</summary>
public sealed partial class SendMessage
{
    private const int CYCLE_POSITION_NOTIFY = 1000;
    private const int CYCLE_INFORMATION_NOTIFY = 1000;
    private const int CYCLE_BATTLE_INFORMATION_NOTIFY = 1000;
    private const int CYCLE_HEARTBEART_NOTIFY = 30000;

    private static readonly Vector3D s_nowhere = new();

    // The server may change them.
    private int m_cycleInfoTime = CYCLE_INFORMATION_NOTIFY;
    private int m_cycleInfoBattleTime = CYCLE_BATTLE_INFORMATION_NOTIFY;
    private int m_cyclePosTime = CYCLE_POSITION_NOTIFY;

    /// <summary>Number of the last information that was sent.</summary>
    private int m_sendInfoReqNo;

    /// <summary>How long the server's last answer to one took.</summary>
    private int m_lastNetTime;

    // When each was sent last.
    private long m_informationNotifyCycle;
    private long m_positionNotifyCycle;
    private long m_cycleHeartBeatNotify;

    /// <summary>How far the connection had counted at the last position.</summary>
    private long m_positionNotifyLastSendCount;

    // Due in the next frame.
    private bool m_changedAttackMode, m_forceRenewObjectRequest, m_forceInformationRequest;

    /// <summary>After a pause of the program: nothing is overdue.</summary>
    public void resetCycleTime() => m_informationNotifyCycle = m_positionNotifyCycle = m_cycleHeartBeatNotify = currentClientTime;

    /// <summary>Before another zone.</summary>
    public void resetCycle()
    {
        resetCycleTime();
        m_changedAttackMode = false;
        m_cycleInfoTime = CYCLE_INFORMATION_NOTIFY;
        m_cycleInfoBattleTime = CYCLE_BATTLE_INFORMATION_NOTIFY;
        m_cyclePosTime = CYCLE_POSITION_NOTIFY;
        m_sendInfoReqNo = m_lastNetTime = 0;
    }

    /// <summary>The information is due now, the position soon.</summary>
    public void resetInformationNotifyCycle()
    {
        long now = currentClientTime;
        m_informationNotifyCycle = now - 1000;
        if (now - m_positionNotifyCycle > 500 && now - m_positionNotifyCycle < m_cyclePosTime)
        {
            m_positionNotifyCycle = now - 500;
        }
    }

    /// <summary>As the server wants it.</summary>
    public void setCycleTime(int netTime, int cycleInfoTime, int cycleInfoBattleTime, int cyclePosTime) =>
        (m_lastNetTime, m_cycleInfoTime, m_cycleInfoBattleTime, m_cyclePosTime) = (netTime, cycleInfoTime, cycleInfoBattleTime, cyclePosTime);

    public void setChangedAttackMode() => m_changedAttackMode = true;

    public void clearChangedAttackMode() => m_changedAttackMode = false;

    public void forceRenewObjectRequest() => m_forceRenewObjectRequest = true;

    public void forceInformationRequest() => m_forceInformationRequest = true;

    /// <summary>Late in every frame: sends what is due.</summary>
    public void proceed()
    {
        setSecondCurrentClientTime();
        if (!CanNotify(out IRMQ? connection))
        {
            return;
        }
        if (Game is { m_nowGameMode: GameDataSet.GAMEMODE.MAIN })
        {
            long now = currentClientTime;
            bool fighting = Game.isBattleMode() || Game.m_myHateList.Count > 0 || Game.isCastingAnimMeter();
            bool positionDue = now - m_positionNotifyCycle >= m_cyclePosTime;
            bool information = positionDue || m_changedAttackMode || m_forceInformationRequest ||
                connection.getNetType() == IRMQState.NET_TYPE.TCP && now - m_informationNotifyCycle >= (fighting ? m_cycleInfoBattleTime : m_cycleInfoTime);
            bool position = positionDue || m_forceRenewObjectRequest;
            if (information || position)
            {
                sendInfomationNotify(information, position);
            }
        }
        connection.sendWaitClear();
    }

    /// <summary>Sends the information about the own character, the places of the others, or both.</summary>
    public void sendInfomationNotify(bool sendInfomation, bool sendPosition)
    {
        if (!CanNotify(out _))
        {
            return;
        }
        long now = currentClientTime;
        m_changedAttackMode = false;
        m_informationNotifyCycle = now;
        if (Game.m_controlMode == GameDataSet.CTRLMODE_PL_REVIVE)
        {
            return;
        }
        if (sendInfomation)
        {
            DrawObjectManagerObject? target = Objects.isUserSelect() ? Objects.getSelect() : null;
            (int group, int id) = target is null ? default : (Game.m_nowTargetGroup, Game.m_nowTargetId);
            infomationNotify(group, id, target?.m_nowPos ?? s_nowhere, (int)(target?.m_nowRotate ?? 0), Game.m_myPos, (int)Game.getRotate(),
                MotionFlags(Game), Game.getJumpCounter(),
                Game.getWalkSpeed(), Game.isEnableFirstAutoAttack() && Game.isFirstAutoAttacked() ? Game.getFirstAutoAttackTime() : 0, now);
            Game.clearOneLoopMotion();
            Game.clearFirstAutoAttacked();
        }
        if (sendPosition)
        {
            positionNotify(Objects.getRequestCharaCreateMax(), now);
        }
    }

    /// <summary>Sends the information about the own character and its target.</summary>
    public void infomationNotify(int targetGroup, int targetId, Vector3D target, int targetRotate, Vector3D pos, int rotate,
        int motionFlags, int jumpCounter, int walkSpeed, uint firstAutoAttackTime, long now)
    {
        GroundReport ground = ReportGround(pos);
        if (Begin(CL_INFORMATION_NOTIFY)
            .Int32(targetGroup).Int32(targetId).Length(target.getX()).Length(target.getZ()).Int32(targetRotate)
            .Int32(motionFlags).Length(pos.getX()).Length(pos.getZ()).Int32(rotate)
            .Byte(jumpCounter).Int32(walkSpeed)
            .Int32(m_sendInfoReqNo + 1).Time(now).Int32(m_lastNetTime)
            .Length(target.getY()).Length(pos.getY()).Int32(FrameDuration).Time(firstAutoAttackTime)
            .Fraction(target.getY()).Fraction(pos.getY()).Int32(FrameCount).Ground(ground)
            .Send())
        {
            m_sendInfoReqNo++;
            m_forceInformationRequest = false;
        }
    }

    /// <returns>False when nothing was sent.</returns>
    public bool positionNotify(int charaCreateMax, long nowTime)
    {
        if (!Connection.isWriteOk() ||
            Connection.getNetType() == IRMQState.NET_TYPE.HTTP && !m_forceRenewObjectRequest && Connection.sendRecvCount() == m_positionNotifyLastSendCount)
        {
            return false;
        }
        if (!drawObjectManager_RenewRequest(charaCreateMax, nowTime))
        {
            return false;
        }
        m_positionNotifyCycle = nowTime;
        m_positionNotifyLastSendCount = Connection.sendRecvCount();
        return true;
    }

    /// <summary>Asks who and what is around the player.</summary>
    /// <param name="charaCreateMax">The most that the client shows.</param>
    public bool drawObjectManager_RenewRequest(int charaCreateMax, long nowTime)
    {
        m_forceRenewObjectRequest = false;
        Vector3D pos = Game.m_myPos;
        GroundReport ground = ReportGround(pos);
        if (!Begin(CL_DRAWOBJECTMANAGER_RENEWREQUEST9)
            .Place(pos).Int32((int)Game.getRotate()).Int32(Game.getRenewResetFlag()).Int32(charaCreateMax)
            .Byte(Game.getJumpCounter()).Byte(Game.isMinimap()).Int32(Game.m_nowTargetGroup).Int32(Game.m_nowTargetId)
            .Byte(Main.getFps()).Time(nowTime).Int32(FrameDuration).Fraction(pos.getY()).Int32(FrameCount).Ground(ground)
            .Send())
        {
            return false;
        }
        Game.setRenewResetFlag(false);
        return true;
    }

    /// <summary>While the game loads: keeps the session alive. The connection has a heartbeat of its own.</summary>
    /// <returns>True when one was due.</returns>
    public bool sendSafeHeartBeatNotify()
    {
        if (currentClientTime - m_cycleHeartBeatNotify <= CYCLE_HEARTBEART_NOTIFY)
        {
            return false;
        }
        heartBeatNotify();
        m_cycleHeartBeatNotify = currentClientTime;
        return true;
    }

    public bool heartBeatNotify() => Begin(CL_HEARTBEAT_NOTIFY).Send();

    public void sendSvPingResponse(int t) => Begin(CL_SERVER_PING_RESPONSE).Int32(t).Send();

    /// <param name="lastTime">How long the last answer took.</param>
    public void sendClPingRequest(int lastTime) => Begin(CL_CLIENT_PING_REQUEST).Time(JavaSystem.currentTimeMillisStatic()).Int32(lastTime).Send();

    private static int MotionFlags(GameDataSet game)
    {
        bool fighting = game.isBattleMode();
        return game.m_oneLoopMotionFlag | Bit(fighting, 0) | Bit(game.isMyDead(), 1) | Bit(game.isSitting(), 2) | Bit(game.isByeBye(), 3) |
            Bit(fighting && game.isLongRangeAttack(), 5) | Bit(fighting && game.isUnexpectedTwistAttack(), 6);

        static int Bit(bool set, int bit) => set ? 1 << bit : 0;
    }

    private bool CanNotify([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out IRMQ? connection)
    {
        connection = Connection;
        return connection is not null && connection.getState() == IRMQState.IRMQ_STATE_UP && connection.sendWaitTest() && connection.isWriteOk();
    }
}
