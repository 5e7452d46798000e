namespace yxMobile;

/// <summary>The postures of the player's character and the motion that it plays.</summary>
public sealed partial class GameDataSet
{
    public enum MotionFromType
    {
        FROM_NORMAL, FROM_AUTO_ATTACK, FROM_SKILL, FROM_EMOTE
    }

    /// <summary>How the server wants a motion shown.</summary>
    [Flags]
    public enum MotionNotifyFlag
    {
        NONE = 0, CASTING = 1, STOP_AT_CAST = 2, ATTACK_AT_CAST = 4,

        /// <summary>The height counts as it is sent.</summary>
        ENABLE_GROUND_Y = 8, NO_HIT_GROUND = 16
    }

    private const int IdleMotion = 0;

    private bool m_isSitting, m_isBow, m_isByebye;
    private int m_myMotionNumImpl;
    public MotionFromType m_myMotionFromType { get; private set; }

    /// <summary>The frame in which the motion was set.</summary>
    public long m_myMotionSetFrameCount { get; private set; }

    /// <summary>An attack has to be shown in the next frame.</summary>
    public bool m_myAttackMotionGo { get; private set; }

    /// <summary>Grows with each motion that a fight or the server starts.</summary>
    public int m_myMotionChangedFromAkaeCount { get; private set; }

    public int m_myMotionNum => m_myMotionNumImpl;

    private bool MayTakePosture => !isMyDead() && !m_battleMode && !m_nowCasting;

    /// <summary>The next frame begins the blow.</summary>
    public void StartAttackMotion()
    {
        m_myAttackMotionGo = true;
        m_myMotionChangedFromAkaeCount++;
    }

    public void EndAttackMotion() => m_myAttackMotionGo = false;

    public bool isSitting() => m_isSitting;

    public void setSitting(bool sitting) => m_isSitting = sitting && MayTakePosture;

    public bool isBow() => m_isBow;

    public void setBow(bool bow) => m_isBow = bow && MayTakePosture;

    public bool isByeBye() => m_isByebye;

    public void setByeBye(bool byeBye) => m_isByebye = byeBye && MayTakePosture;

    public void setMyMotionNum(int num, MotionFromType motionFromType)
    {
        m_myMotionNumImpl = num;
        m_myMotionFromType = motionFromType;
        m_myMotionSetFrameCount = FrameTime.Count;
    }

    /// <summary>Ends the motion of an emote; any other stays.</summary>
    public void setMyMotionFromTypeNormal()
    {
        if (m_myMotionFromType == MotionFromType.FROM_EMOTE)
        {
            setMyMotionNum(IdleMotion, MotionFromType.FROM_NORMAL);
        }
    }

    public void changeMyAction(int motionNo, bool repeat, float speed, bool force)
    {
        if (m_myCharacter is { } model)
        {
            model.changeAction(motionNo, repeat, force);
            model.m_motionSpeed = speed;
        }
    }

    /// <summary>Which motions hit, and in which the character cannot walk.</summary>
    public void recvMotionIdNotify(BinaryAdapter body)
    {
        foreach ((int motion, bool attacks, bool standsStill) in body.ReadList(body.readInt32(), ReadMotionRule) ?? [])
        {
            ORVPlayerCharacter.setAttackMotionId(motion, attacks);
            MyCharacterController.setDontMoveMotionId(motion, standsStill);
        }
    }

    private static (int Motion, bool Attacks, bool StandsStill) ReadMotionRule(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        int motion = body.readInt32();
        bool attacks = body.readInt8() == 1;
        bool standsStill = body.readInt8() == 1;
        chunk.end();
        return (motion, attacks, standsStill);
    }

    /// <summary>Stores a motion and plays it until another comes.</summary>
    private void RepeatMyMotion(int motion)
    {
        setMyMotionNum(motion, MotionFromType.FROM_NORMAL);
        changeMyAction(motion, repeat: true, speed: 1, force: false);
    }

    /// <summary>At most one posture: the one whose motion is given.</summary>
    internal void TakePosture(int motion)
    {
        setSitting(motion == ORVPlayerCharacter.MOTION_SITDOWN);
        setByeBye(motion == ORVPlayerCharacter.MOTION_BYE);
        setBow(motion == ORVPlayerCharacter.MOTION_BOW);
    }
}
