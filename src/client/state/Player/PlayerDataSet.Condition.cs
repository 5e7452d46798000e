/*
 * Keeps the state that changes while a character plays, from health and condition bits to the
 * elemental charge, the boss challenge, the food gauge and the kill count. The setters here store
 * raw numbers without a range check. The yes-or-no answers and percentages are worked out from
 * those numbers at each call, so nothing has to be refreshed after a change.
 */
namespace yxMobile;

/// <summary>Health, mana, ailments and the gauges that change during play.</summary>
public sealed partial class PlayerDataSet
{
    /// <summary>
    /// Each PARAM_CONDITION constant is a single bit, so several conditions can hold at once. A
    /// chunk stores the whole number, including bits that have no constant here.
    /// </summary>
    public const int PARAM_CONDITION_DEAD = 1;
    public const int PARAM_CONDITION_SLEEP = 2;
    public const int PARAM_CONDITION_MIGAWARI = 4;
    public const int PARAM_CONDITION_STUN = 8;
    public const int PARAM_CONDITION_ROOT = 0x10;
    public const int PARAM_CONDITION_POISON = 0x20;
    public const int PARAM_CONDITION_SILENCE = 0x40;
    public const int PARAM_CONDITION_FEIGN_DEATH = 0x4000;
    public const int PARAM_CONDITION_SNARE = 0x8000;
    public const int PARAM_CONDITION_HIDE = 0x10000;
    public const int PARAM_CONDITION_RUN = 0x20000;
    public const int PARAM_CONDITION_CONSTANT_MOVEMENT = 0x200000;
    public const int PARAM_CONDITION_STONE = 0x800000;

    /// <summary>
    /// Successive numbers and not bits, so compare them for equality instead of masking.
    /// </summary>
    public const int BOSS_CHALLENGE_STATUS_NONE = 0;
    public const int BOSS_CHALLENGE_STATUS_APPEARANCE = 1;
    public const int BOSS_CHALLENGE_STATUS_REQ_COOP = 2;
    public const int BOSS_CHALLENGE_STATUS_CHALLENGE = 3;
    public const int BOSS_CHALLENGE_STATUS_BATTLE = 4;

    /// <summary>The unit of <see cref="m_stuffDecrSpd"/>.</summary>
    public const int STUFF_RATE = 1000000;

    /// <summary>
    /// The maximums start at 1, so a share of the gauge can be worked out before the first chunk
    /// without dividing by zero.
    /// </summary>
    public int m_nHP, m_nMaxHP = 1, m_nMana, m_nMaxMana = 1;
    private int m_nMaxHPPs, m_nMaxMPPs;

    /// <summary>PARAM_CONDITION bits.</summary>
    public int m_nCondition;

    public int m_elementalCharge, m_elementalChargeMax;
    private int m_elementalChargeTimer, m_elementalPower;

    /// <summary>Milliseconds of the client's clock.</summary>
    private long m_elementalChargeStartTime;
    /// <summary>
    /// The object stays the same for the life of the record; a chunk or a copy refills its
    /// contents.
    /// </summary>
    public readonly ElementalPowerEffect m_elementalPowerEffect = new();

    private int m_bossChallengeStatus;
    private bool m_isBossCoop;

    /// <summary>How many have this party member as their target.</summary>
    public int m_refTargetNum;
    public int m_outOfRewardRange;

    /// <summary>The food gauge.</summary>
    public int m_stuff, m_stuffMax = 1, m_stuffDecrSpd;

    /// <summary>In hundredths.</summary>
    public int m_monsterKillCount;

    /// <summary>The kill count at which drops are limited.</summary>
    public int m_dropLimitKillMax;

    /// <summary>
    /// Goes by health and not by PARAM_CONDITION_DEAD; 0 and negative values count as dead.
    /// </summary>
    public bool isDead => m_nHP < 1;

    /// <param name="n">Gets the value and its maximum.</param>
    public void GetHP(Span<int> n) => FillPair(n, m_nHP, m_nMaxHP);

    public void GetMana(Span<int> n) => FillPair(n, m_nMana, m_nMaxMana);

    public void SetHP(int hp) => m_nHP = hp;

    public void SetMaxHP(int max) => m_nMaxHP = max;

    public int GetMaxHP() => m_nMaxHP;

    public void SetMana(int mana) => m_nMana = mana;

    public void SetMaxMana(int max) => m_nMaxMana = max;

    public int GetMaxMana() => m_nMaxMana;

    /// <summary>
    /// Replaces all bits at once. To change one condition, combine its bit with GetCondition first.
    /// </summary>
    public void SetCondition(int condition) => m_nCondition = condition;

    public int GetCondition() => m_nCondition;

    /// <summary>
    /// Root stops movement only: a condition of 0x10 is actable but not movable, while 0x12 adds
    /// sleep and rules out both.
    /// </summary>
    public bool isMovable() => isActable() && !HasCondition(PARAM_CONDITION_ROOT);

    public bool isActable() => !HasCondition(PARAM_CONDITION_SLEEP | PARAM_CONDITION_STUN | PARAM_CONDITION_STONE);

    public bool isSilence() => HasCondition(PARAM_CONDITION_SILENCE);

    public bool isStone() => HasCondition(PARAM_CONDITION_STONE);

    public bool isRun() => HasCondition(PARAM_CONDITION_RUN);

    public bool isConstantMovement() => HasCondition(PARAM_CONDITION_CONSTANT_MOVEMENT);

    /// <summary>
    /// Sets the three together so that timer and start time fit the charge. The maximum is not
    /// touched, as it comes in a chunk of its own.
    /// </summary>
    public void SetElementalCharge(int charge, int chargeTimer, long startTime) =>
        (m_elementalCharge, m_elementalChargeTimer, m_elementalChargeStartTime) = (charge, chargeTimer, startTime);

    public int GetElementalCharge() => m_elementalCharge;

    public int elementalChargeMax => m_elementalChargeMax;

    [Spare]
    public int GetElementalPowerEffectListSize() => m_elementalPowerEffect.getListSize();

    [Spare]
    public ElementalPowerEffect.Data? GetElementalPowerEffectDataFromIndex(int index) => m_elementalPowerEffect.getDataFromIndex(index);

    public void SetBossChallengeStatus(int status, bool isBossCoop) => (m_bossChallengeStatus, m_isBossCoop) = (status, isBossCoop);

    public int getRefTargetNum() => m_refTargetNum;

    public void setRefTargetNum(int count) => m_refTargetNum = count;

    public void SetOutOfRewardRange(int outOfRange) => m_outOfRewardRange = outOfRange;

    public int GetOutOfRewardRange() => m_outOfRewardRange;

    public int GetStuff() => m_stuff;

    public int GetStuffMax() => m_stuffMax;

    public int GetStuffDecrSpd() => m_stuffDecrSpd;

    public int dropLimitKillMax => m_dropLimitKillMax;

    /// <summary>
    /// The cast to double keeps the fraction that an integer division would cut off: 30 of 120
    /// gives 25. A maximum of 0 gives 0 instead of a division by zero.
    /// </summary>
    public float getStuffPercent() => m_stuffMax == 0 ? 0 : (float)((double)m_stuff / m_stuffMax * 100);

    /// <summary>
    /// A stored 5000 is 0.005 of STUFF_RATE and gives 0.5.
    /// </summary>
    public float getStuffDecrSpdPercent() => (float)((double)m_stuffDecrSpd / STUFF_RATE * 100);

    /// <summary>
    /// A stored 250 gives 2.5.
    /// </summary>
    public float monsterKillCount => m_monsterKillCount / 100f;

    /// <summary>
    /// True when at least one of the given bits is set, not only when all are; isActable relies on
    /// this for its three bits.
    /// </summary>
    private bool HasCondition(int bits) => (m_nCondition & bits) != 0;
}
