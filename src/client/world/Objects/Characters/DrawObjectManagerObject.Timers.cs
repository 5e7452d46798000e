namespace yxMobile;

/// <summary>What the client decides for a character by itself, for a while.</summary>
public sealed partial class DrawObjectManagerObject
{
    /// <summary>Milliseconds that the selected character stays after it has left the images.</summary>
    public const int SELECTED_DELETE_TIME = 10000;

    /// <summary>Seconds after which the client's own control of it ends.</summary>
    public const int LOCAL_CONTROLE_EXPIRE_SEC = 5;

    private const float AttackStopSeconds = 5;
    private const int LongestAttackStopDelayMs = 1800;
    private const int MostAttackStops = 3;

    /// <summary>Units between its body and the player when it comes over.</summary>
    private const float AttackStopGap = 50;
    private const int BurstComboMarginSec = 10;

    /// <summary>Seconds that it still heeds the attacker, and until it may do so again.</summary>
    public float m_asdTimer, m_disableAsdTimer;

    /// <summary>Seconds until it first notices an attacker; -1 until they are drawn.</summary>
    public float m_delayAsdTimer = -1;
    public int m_asdCount;

    /// <summary>When the selected character was first missed in an image; 0 while it is not missed.</summary>
    public long m_selectedDeleteTimer;
    public bool m_localControl, m_talkingControl;
    public long m_localControlExpireTime;

    /// <summary>Where the player stood when the talk began.</summary>
    public readonly Vector3D m_talkingPlayerPos = new();

    /// <summary>The player attacks: a peaceful monster turns and comes over before the server has answered.</summary>
    /// <returns>True when it has turned and knows where to go.</returns>
    public bool setAttackStopDir(float frameTime, Vector3D targetPos)
    {
        if (m_delayAsdTimer < 0)
        {
            m_delayAsdTimer = Math.Abs(Utility.getRandomFromTimeLCGs() % LongestAttackStopDelayMs) / 1000f;
        }
        if (m_asdTimer > 0 || m_disableAsdTimer > 0 || m_delayAsdTimer > 0)
        {
            return false;
        }
        if (!isEnableAttackTo() || m_hateId != 0 || m_aiMode == PARAM_AI_MODE_ESCAPE)
        {
            m_asdCount = 0;
            return false;
        }
        if (m_asdCount >= MostAttackStops)
        {
            return false;
        }
        m_asdTimer = AttackStopSeconds;
        m_asdCount++;

        Vector3 way = (targetPos.m_value - m_nowPos.m_value) with { Y = 0 };
        Face(way);
        if (!isMovableAIType())
        {
            m_asdCount = 0;
            return false;
        }
        float reach = getModelScale() / 100f * (m_modelRadiusXZ + m_modelAddBattleRadiusXZ) + AttackStopGap;
        if (way.Length() > reach)
        {
            ComeTo(targetPos, reach * Vector3.Normalize(way));
        }
        else
        {
            StayOnGround();
        }
        return true;
    }

    public void asdProceed(float frameTime)
    {
        if (m_delayAsdTimer > 0)
        {
            m_delayAsdTimer = Math.Max(0, m_delayAsdTimer - frameTime);
        }
        m_disableAsdTimer = Math.Max(0, m_disableAsdTimer - frameTime);
        if (m_asdTimer > 0 && (m_asdTimer -= frameTime) <= 0)
        {
            m_asdTimer = 0;
            m_disableAsdTimer = AttackStopSeconds;
        }
    }

    public void cancelAsdTimer() => m_asdTimer = 0;

    public bool isAsdTimer() => m_asdTimer > 0;

    /// <summary>The first call starts the timer.</summary>
    /// <returns>True when it has run out.</returns>
    public bool checkSelectedDeleteTimer()
    {
        long now = JavaSystem.currentTimeMillisStatic();
        if (m_selectedDeleteTimer == 0)
        {
            m_selectedDeleteTimer = now;
        }
        return now - m_selectedDeleteTimer >= SELECTED_DELETE_TIME;
    }

    public void clearSelectedDeleteTimer() => m_selectedDeleteTimer = 0;

    public void setSelectedDeleteTimeout() => m_selectedDeleteTimer = JavaSystem.currentTimeMillisStatic() - SELECTED_DELETE_TIME;

    /// <summary>The client turns it, and images do not move it. For a follower that ends by itself.</summary>
    public bool isLocalControl()
    {
        if (m_localControl && isFollowAIType() && JavaSystem.currentTimeMillisStatic() >= m_localControlExpireTime)
        {
            m_localControl = false;
        }
        return m_localControl;
    }

    public void updateLocalControl()
    {
        if (m_localControl)
        {
            m_localControlExpireTime = JavaSystem.currentTimeMillisStatic() + LOCAL_CONTROLE_EXPIRE_SEC * 1000;
        }
    }

    public bool startLocalDirControl(Vector3D targetPos)
    {
        Face(targetPos.m_value - m_nowPos.m_value);
        updateLocalControl();
        return true;
    }

    /// <summary>The player talks to it: it stands still until the player moves.</summary>
    public void SetTalingControl(Vector3D playerPos)
    {
        m_talkingControl = true;
        m_talkingPlayerPos.copyFrom(playerPos);
        if (!m_moveGoalPos.equalsXZ(m_nowPos) || !m_GoalPos.equalsXZ(m_nowPos))
        {
            syncGoalAndMoveGoalPos(m_nowPos);
        }
    }

    /// <summary>Ends the talk when the player has moved.</summary>
    public bool isTalkingControl(Vector3D playerPos)
    {
        Vector3 moved = Vector3.Abs(playerPos.m_value - m_talkingPlayerPos.m_value);
        if (m_talkingControl && (moved.X > 1 || moved.Z > 1))
        {
            m_talkingControl = false;
            m_talkingPlayerPos.set(0, 0, 0);
        }
        return m_talkingControl;
    }

    [Spare]
    public int getBurstComboRealLeftSec()
    {
        long passed = (JavaSystem.currentTimeMillisStatic() - m_burstComboLeftStartTime) / 1000;
        return (int)Math.Max(0, m_burstComboLeftSec - BurstComboMarginSec - passed);
    }

    private void ComeTo(Vector3D targetPos, Vector3 shortOf)
    {
        m_GoalPos.m_value = (targetPos.m_value - shortOf) with { Y = m_nowPos.getY() };
        if (!m_GoalPos.equalsXZ(m_cachedGoalPos))
        {
            m_cachedGoalPos.m_value = m_GoalPos.m_value with { Y = DrawObjectManager.GroundAt(m_GoalPos.m_value) ?? targetPos.getY() };
        }
        m_GoalPos.setY(m_cachedGoalPos.getY());
        m_moveGoalPos.copyFrom(m_GoalPos);
    }

    private void StayOnGround()
    {
        if (m_cachedNowPos.equalsXZ(m_nowPos))
        {
            m_nowPos.setY(m_cachedNowPos.getY());
            m_GoalPos.setY(m_cachedGoalPos.getY());
            return;
        }
        m_nowPos.setY(DrawObjectManager.GroundAt(m_nowPos.m_value) ?? m_nowPos.getY());
        m_GoalPos.m_value = m_cachedGoalPos.m_value = m_cachedNowPos.m_value = m_nowPos.m_value;
    }

    private void ResetTimers()
    {
        m_asdTimer = m_disableAsdTimer = 0;
        m_asdCount = 0;
        m_selectedDeleteTimer = 0;
        m_localControl = m_talkingControl = false;
    }
}
