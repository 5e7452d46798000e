namespace yxMobile;

/// <summary>A character in the world other than the player's own: what the server last told of it, its model, and how it moves meanwhile.</summary>
/// <remarks>The manager uses these objects again for other characters: keep group and id, not the object. Main thread.</remarks>
public sealed partial class DrawObjectManagerObject : CharacterValues
{
    private static readonly Vector3 s_noJump = new(-100, 0, -100);

    /// <summary>The id is 0 while the object is unused.</summary>
    public int m_characterGroupId, m_characterId;

    /// <summary>Where it is drawn, where it walks to, and where the server last saw it.</summary>
    public readonly Vector3D m_nowPos = new(), m_GoalPos = new(), m_svrNowPos = new();

    /// <summary>The last places whose ground height was looked up.</summary>
    public readonly Vector3D m_cachedGoalPos = new(), m_cachedNowPos = new();

    /// <summary>Where it was last found to stand firm; nothing has to be looked up while it stays there.</summary>
    internal Vector3? SettledAt;

    /// <summary>Degrees.</summary>
    public float m_nowRotate, m_goalRotate, m_svrRotate;

    /// <summary>Seconds: until it follows the player again, since its last pause, and until its pause ends.</summary>
    public float m_moveSkipTime, m_moveTime, m_moveWaitTime;

    /// <summary>It has come near enough to strike the player.</summary>
    public bool m_hateAttackInRange;

    /// <summary>Upward speed of a jump or fall, in units a second.</summary>
    public float m_accelY;

    /// <summary>It stands on the ground now, and did at the last check.</summary>
    public bool m_isGround, m_tmpGround;
    public readonly Vector3D m_jumpOrgPos = new();
    public int m_doubleJumpCounter;

    /// <summary>Seconds that it has hung in the air without moving.</summary>
    public float m_stopInterval;

    /// <summary>1 is usual.</summary>
    public float m_jumpRate, m_gravityRate;

    /// <summary>1 when it may be drawn, 0 when the manager has cut it.</summary>
    public int m_draw;

    /// <summary>0 none, 1 near, 2 high.</summary>
    private int m_drawPriority;
    public bool m_inDrawList;

    /// <summary>One value for each sprite of the group's palette.</summary>
    public readonly int[] m_viewEnables;

    /// <summary>The client has shown a hit before the server told of it: the next image may only lower the hit points.</summary>
    public bool m_localDamaged;
    public int m_smallEmotionIcon, m_monsterLockState, m_GMStatusFlags;

    public int m_motionNumImpl;
    public GameDataSet.MotionFromType m_motionFromType;

    // What it casts. Times in milliseconds of the client's clock; 0 for no cast.
    public int m_castTime, m_castEffectRange, m_castSkillId, m_castSkillCastingId, m_castingEffect3dClType;
    public string m_castSkillName = "";
    public long m_castAnimTimer;
    public Vector3D? m_castEffectPos;
    public PlaySE_ID m_castingSoundId;

    /// <summary>0 while the sound of the cast does not play.</summary>
    public int m_castingSoundPlayId;

    public DrawObjectManagerObject(int oneSpriteInPalette)
    {
        m_viewEnables = new int[Math.Max(1, oneSpriteInPalette)];
        cleanUp(detachSprite: false, forceDetach: false);
    }

    /// <summary>Group and id in one number.</summary>
    public long Key => SearchCharaList.makeKey(m_characterGroupId, m_characterId);

    public bool Is(int groupId, int characterId) => m_characterId == characterId && m_characterGroupId == groupId;

    /// <summary>Makes the object ready for another character. Names, hit points and measures stay until that one brings its own.</summary>
    /// <param name="detachSprite">Hands a finished model out instead of destroying it.</param>
    /// <param name="forceDetach">Also a person, or a model that carries something.</param>
    /// <returns>The model that was handed out.</returns>
    public ORVPlayerCharacter? cleanUp(bool detachSprite, bool forceDetach)
    {
        ORVPlayerCharacter? detached = ReleaseModel(detachSprite, forceDetach);
        m_sprite = new();
        m_fastCreateMode = m_rebuildModel = false;

        m_characterGroupId = m_characterId = 0;
        m_viewEnables[0] = m_draw = 1;
        m_drawPriority = 0;
        m_inDrawList = false;

        CopyStateFrom(RenewObject.Blank);
        CopyChatLogFrom(RenewObject.Blank);
        m_buffList = [];
        m_smallEmotionIcon = m_monsterLockState = m_GMStatusFlags = m_condition = m_constantMovementId = 0;

        ResetMovement();
        ResetTimers();

        m_castTime = m_castEffectRange = m_castingEffect3dClType = 0;
        m_castEffectPos = null;
        stopCastingSE();
        setMotionNum(0, GameDataSet.MotionFromType.FROM_NORMAL);
        return detached;
    }

    public void destroy()
    {
        ReleaseModel(detachSprite: false, forceDetach: false);
        stopCastingSE();
        m_characterId = 0;
    }

    public void stopCastingSE()
    {
        if (m_castingSoundPlayId != 0)
        {
            Sounds.StopSEByPlayId(m_castingSoundPlayId);
            m_castingSoundId = default;
            m_castingSoundPlayId = 0;
        }
    }

    private void ResetMovement()
    {
        m_nowPos.set(0, 0, 0);
        SettledAt = null;
        m_moveSkipTime = m_moveTime = m_moveWaitTime = 0;
        m_hateAttackInRange = false;
        m_accelY = m_stopInterval = 0;
        m_isGround = m_tmpGround = true;
        m_jumpOrgPos.m_value = s_noJump;
        m_doubleJumpCounter = 0;
    }
}
