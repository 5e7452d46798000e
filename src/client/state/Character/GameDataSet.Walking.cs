namespace yxMobile;

/// <summary>How the player's character walks and jumps.</summary>
public sealed partial class GameDataSet
{
    public const int MOVEMODE_NORMAL = 0, MOVEMODE_TARGETLOCK = 1, MOVEMODE_ASSAULT = 2, MOVEMODE_APPROACH = 3;
    public const int MOVEBACK_MODE_CAMERA_ROTATE = 0, MOVEBACK_MODE_CHARACTER_ROTATE = 1;
    public const int AUTORUNMODE_NONE = 0, AUTORUNMODE_RUN = 1, AUTORUNMODE_ASSAULT = 2, AUTORUNMODE_BACKRUN = 3;
    public const int AUTORUNMODE_TAPMOVE = 4, AUTORUNMODE_APPROACH = 5, AUTORUNMODE_ASSAULT2 = 6;

    /// <summary>The speed while the server allows only one, and the speed at a rate of 100 percent otherwise.</summary>
    public const int walkSpeedDef = 100, walkSpeedNew = 170;

    private const int MostMoveSpeedRate = 500, MostWalkSpeed = 1000;

    private int m_moveMode, m_moveBackMode, m_autoRunMode;

    /// <summary>What it did once since the server last heard of it; bits for the server.</summary>
    public int m_oneLoopMotionFlag { get; private set; }

    /// <summary>The server lets players walk at different speeds.</summary>
    private bool isChangeSpeed;

    /// <summary>Percent.</summary>
    private int m_myMoveSpeedRate;
    private float m_myJumpRate = 1, m_myGravityRate = 1;

    /// <summary>Counts the jumps, so that the server can order what it hears.</summary>
    private int m_myJumpCounter;

    public bool isEnableDoubleJump => true;

    /// <summary>The longest step: the way of seven sixtieths of a second.</summary>
    public float MOVE_DISTANCE_LIMIT => Math.Min(getWalkSpeed(), MostWalkSpeed) / 60f * 7;

    public void addOneLoopMotion(int flag) => m_oneLoopMotionFlag |= flag;

    public void clearOneLoopMotion() => m_oneLoopMotionFlag = 0;

    public void setChangeSpeed(bool newer) => isChangeSpeed = newer;

    public int getWalkSpeed() => !isChangeSpeed ? walkSpeedDef : m_myMoveSpeedRate < 0 ? walkSpeedNew : m_myMoveSpeedRate * walkSpeedNew / 100;

    /// <summary>The smallest step of the ground checks.</summary>
    public float getWalksSpeedMin() => (isChangeSpeed ? walkSpeedNew : walkSpeedDef) / 10f;

    public float ClampWalkSpeed(float speed) => Math.Clamp(speed, -MOVE_DISTANCE_LIMIT, MOVE_DISTANCE_LIMIT);

    public bool isWalking() => Walker.isWalk();

    public int getMoveMode() => m_moveMode;

    public void setMoveMode(int mode) => m_moveMode = mode;

    public int getMoveBackMode() => m_moveBackMode;

    public void setMoveBackMode(int mode)
    {
        m_moveBackMode = mode;
        m_myCameraCfgBack.m_syncCharaRotate = PlayerControlData.IsFixedPadMode && mode != MOVEBACK_MODE_CAMERA_ROTATE;
    }

    public int getAutoRunMode() => m_autoRunMode;

    public void setAutoRunMode(int mode) => m_autoRunMode = mode;

    public int getJumpCounter() => m_myJumpCounter;

    public void setJumpCounter(int counter) => m_myJumpCounter = counter;

    public int getMyMoveSpeedRate() => m_myMoveSpeedRate;

    public void setMyMoveSpeedRate(int rate) => m_myMoveSpeedRate = Math.Clamp(rate, 0, MostMoveSpeedRate);

    public float getMyJumpRate() => m_myJumpRate;

    public void setMyJumpRate(float rate) => m_myJumpRate = rate;

    public float getMyGravityRate() => m_myGravityRate;

    public void setMyGravityRate(float rate) => m_myGravityRate = rate;
}
