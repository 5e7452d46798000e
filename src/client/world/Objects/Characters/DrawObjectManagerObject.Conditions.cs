/*
 * Answers what state a character is in, from the bits of m_condition and the single values
 * m_aiMode and m_aiType. The plain condition questions each test one bit through HasCondition;
 * isConscious, isMovable and LooksLikeStone combine bits with the AI mode. setCasting and
 * setStopAtCast change bits through SetCondition. CharacterValues.CopyIdentityFrom replaces
 * m_condition whole, so such a change lasts until the next copy.
 */
namespace yxMobile;

/// <summary>The condition bits of a character, and its AI.</summary>
public sealed partial class DrawObjectManagerObject
{
    /// <summary>
    /// Bits that can be set together: 0x600 is casting and sitting at once.
    /// </summary>
    public const int PARAM_CONDITION_DEAD = 0x1;
    public const int PARAM_CONDITION_SLEEP = 0x2;
    public const int PARAM_CONDITION_MIGAWARI = 0x4;
    public const int PARAM_CONDITION_STUN = 0x8;
    public const int PARAM_CONDITION_ROOT = 0x10;
    public const int PARAM_CONDITION_POISON = 0x20;
    public const int PARAM_CONDITION_SILENCE = 0x40;
    public const int PARAM_CONDITION_CHARGE_MAX = 0x80;
    public const int PARAM_CONDITION_COMBO_WAIT = 0x100;
    public const int PARAM_CONDITION_CASTING = 0x200;
    public const int PARAM_CONDITION_SITTING = 0x400;
    public const int PARAM_CONDITION_BYEBYE = 0x800;
    public const int PARAM_CONDITION_BOW = 0x1000;
    public const int PARAM_CONDITION_LRANGE_ATK = 0x2000;
    public const int PARAM_CONDITION_FEIGN_DEATH = 0x4000;
    public const int PARAM_CONDITION_SNARE = 0x8000;
    public const int PARAM_CONDITION_HIDE = 0x10000;
    public const int PARAM_CONDITION_RUN = 0x20000;
    public const int PARAM_CONDITION_UNTW_ATK = 0x40000;
    public const int PARAM_CONDITION_CONSTANT_MOVEMENT = 0x200000;
    public const int PARAM_CONDITION_STOP_AT_CAST = 0x400000;
    public const int PARAM_CONDITION_STONE = 0x800000;

    /// <summary>
    /// One value at a time, to be compared for equality and not masked like the conditions above.
    /// </summary>
    public const int PARAM_AI_MODE_INVALID = -1;
    public const int PARAM_AI_MODE_INITIALIZE = 0;
    public const int PARAM_AI_MODE_GOHOME = 1;
    public const int PARAM_AI_MODE_REPOP = 2;
    public const int PARAM_AI_MODE_PATROL = 3;
    public const int PARAM_AI_MODE_WATCH = 4;
    public const int PARAM_AI_MODE_ESCAPE = 5;
    public const int PARAM_AI_MODE_PURSUITATTACK = 6;
    public const int PARAM_AI_MODE_RANDOM = 7;
    public const int PARAM_AI_MODE_DONTMOVEATTACK = 8;
    public const int PARAM_AI_MODE_RANDOMATTACK = 9;
    public const int PARAM_AI_MODE_FOLLOW = 10;
    public const int PARAM_AI_MODE_FOLLOWATTACK = 11;
    public const int PARAM_AI_MODE_STATUE = 12;

    /// <summary>
    /// A separate scale from the modes: statue is 5 here but 12 there, and watch is 0 against 4.
    /// </summary>
    public const int PARAM_AI_TYPE_INVALID = -1;
    public const int PARAM_AI_TYPE_WATCH = 0;
    public const int PARAM_AI_TYPE_PATROL = 1;
    public const int PARAM_AI_TYPE_RAND = 2;
    public const int PARAM_AI_TYPE_DONTMOVEATTACK = 3;
    public const int PARAM_AI_TYPE_FOLLOW = 4;
    public const int PARAM_AI_TYPE_STATUE = 5;

    public bool isDead() => HasCondition(PARAM_CONDITION_DEAD);

    [Spare]
    public bool isSleep() => HasCondition(PARAM_CONDITION_SLEEP);

    [Spare]
    public bool isMigawari() => HasCondition(PARAM_CONDITION_MIGAWARI);

    [Spare]
    public bool isStun() => HasCondition(PARAM_CONDITION_STUN);

    public bool isRoot() => HasCondition(PARAM_CONDITION_ROOT);

    [Spare]
    public bool isPoison() => HasCondition(PARAM_CONDITION_POISON);

    public bool isChargeMax() => HasCondition(PARAM_CONDITION_CHARGE_MAX);

    public bool isComboWait() => HasCondition(PARAM_CONDITION_COMBO_WAIT);

    public bool isCasting() => HasCondition(PARAM_CONDITION_CASTING);

    public bool isSitting() => HasCondition(PARAM_CONDITION_SITTING);

    public bool isByeBye() => HasCondition(PARAM_CONDITION_BYEBYE);

    public bool isBow() => HasCondition(PARAM_CONDITION_BOW);

    public bool isLongRangeAttack() => HasCondition(PARAM_CONDITION_LRANGE_ATK);

    public bool isFeignDeath() => HasCondition(PARAM_CONDITION_FEIGN_DEATH);

    public bool isSnare() => HasCondition(PARAM_CONDITION_SNARE);

    public bool isRun() => HasCondition(PARAM_CONDITION_RUN);

    public bool isUnexpectedTwistAttack() => HasCondition(PARAM_CONDITION_UNTW_ATK);

    public bool isConstantMovement() => HasCondition(PARAM_CONDITION_CONSTANT_MOVEMENT);

    public bool isStopAtCast() => HasCondition(PARAM_CONDITION_STOP_AT_CAST);

    public bool isStone() => HasCondition(PARAM_CONDITION_STONE);

    /// <summary>
    /// Any one of the three bits is enough to fail, and so is the statue mode. Death is not part of
    /// the test; isDead answers that.
    /// </summary>
    public bool isConscious() => !HasCondition(PARAM_CONDITION_STONE | PARAM_CONDITION_STUN | PARAM_CONDITION_SLEEP) && m_aiMode != PARAM_AI_MODE_STATUE;

    /// <summary>
    /// Casting alone does not hold a character: 0x200 still lets it move, 0x400200 does not. The
    /// stop bit without casting, 0x400000, has no effect either. A snare is not looked at.
    /// </summary>
    public bool isMovable() => isConscious() && !isRoot() && !(isCasting() && isStopAtCast());

    /// <summary>It is petrified or a statue: grey, and its motion stands still.</summary>
    public bool LooksLikeStone => isStone() || m_aiMode == PARAM_AI_MODE_STATUE;

    /// <summary>
    /// Every other type passes, statue and invalid included.
    /// </summary>
    public bool isMovableAIType() => m_aiType != PARAM_AI_TYPE_DONTMOVEATTACK;

    public bool isFollowAIType() => m_aiType == PARAM_AI_TYPE_FOLLOW;

    public bool isAttack_AiMode() => m_aiMode is PARAM_AI_MODE_PURSUITATTACK or PARAM_AI_MODE_RANDOMATTACK;

    /// <summary>
    /// Widens isAttack_AiMode, which takes modes 6 and 9, by 8, 11 and 12.
    /// </summary>
    [Spare]
    public bool isNoClWobble_AiMode() => isAttack_AiMode() || m_aiMode is PARAM_AI_MODE_DONTMOVEATTACK or PARAM_AI_MODE_FOLLOWATTACK or PARAM_AI_MODE_STATUE;

    /// <summary>
    /// A petrified character stays on the map; only the statue mode takes it off.
    /// </summary>
    public bool isDispMinimap() => m_aiMode != PARAM_AI_MODE_STATUE;

    /// <param name="from">Who asks; for the reader of the call.</param>
    public void setCasting(bool casting, bool isStopAtCast, string from)
    {
        SetCondition(PARAM_CONDITION_CASTING, casting);
        // The stop bit is written on every call, so passing false also clears what an earlier cast
        // left.
        setStopAtCast(isStopAtCast, from);
    }

    /// <param name="from">Who asks; for the reader of the call.</param>
    public void setStopAtCast(bool isStopAtCast, string from) => SetCondition(PARAM_CONDITION_STOP_AT_CAST, isStopAtCast);

    /// <summary>
    /// With several bits the answer is true when at least one is set, which isConscious relies on.
    /// </summary>
    private bool HasCondition(int bits) => (m_condition & bits) != 0;

    /// <summary>
    /// Other bits keep their values: switching 0x200 off in 0x600 leaves 0x400.
    /// </summary>
    private void SetCondition(int bit, bool on) => m_condition = on ? m_condition | bit : m_condition & ~bit;
}
