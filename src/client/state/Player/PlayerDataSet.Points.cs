/*
 * Holds the attribute points, the remaining points and resets, and the separate terms for
 * previews. The attribute points lie in three parallel sets, one field per attribute in each, and
 * the getters return single fields without adding anything up. A caller that wants a sum or a
 * previewed value must combine the terms itself. A new attribute needs a field and a getter in
 * each of the three sets.
 */
namespace yxMobile;

/// <summary>Status and skill points, and the terms that previews of changed points or equipment calculate with.</summary>
public sealed partial class PlayerDataSet
{
    /// <summary>How a wish to spend points went.</summary>
    public enum StatAllocationResult
    {
        /// <summary>
        /// The sign tells the outcome: 0 and 1 are success, everything below 0 is a refusal. Test
        /// the sign rather than equality with OK, or OK_ADDED would count as a failure.
        /// </summary>
        OK = 0, OK_ADDED = 1, ERROR = -1, ERROR_NOT_ENOUGH_POINT = -2, ERROR_INVALIED_STATUS_ID = -3, ERROR_UNUSED_SAMODE = -4, ERROR_NOT_ENABLED = -5
    }

    // For each attribute: its base, the points spent on it, and the points that the server recommends
    public int m_ptBaseSTR, m_ptBaseVIT, m_ptBaseINT, m_ptBaseMND, m_ptBaseAGI, m_ptBaseDEX;
    public int m_ptSTR, m_ptVIT, m_ptINT, m_ptMND, m_ptAGI, m_ptDEX;
    public int m_ptBetterSTR, m_ptBetterVIT, m_ptBetterINT, m_ptBetterMND, m_ptBetterAGI, m_ptBetterDEX;

    /// <summary>
    /// Total and left are stored independently. Nothing here derives one from the other or from the
    /// points spent, so code that writes one must keep the rest in step.
    /// </summary>
    public int m_totalStPoint, m_leftStPoint, m_leftStResetCount;
    public int m_totalSkillStPoint, m_leftSkillStPoint, m_leftSkillStResetCount;

    /// <summary>
    /// Terms are kept apart instead of as one finished value, so that a preview can exchange a
    /// single one, such as the weapon's attack, and leave the others.
    /// </summary>
    public int m_paramCalcLevelHp, m_paramCalcJobHpRate, m_paramCalcJobMpRate;
    private int m_paramCalcLevelMp;
    public int m_paramCalcRstCritical, m_paramCalcAvoidRate, m_paramCalcCriticalHitRate, m_paramCalcCriticalMagicRate;
    public int m_paramCalcLevelATK, m_paramCalcAdjustStrRate, m_paramCalcEquipWeaponATK, m_paramCalcEquipWeaponMATK;
    public int m_paramCalcLevelSTR, m_paramCalcLevelDefence, m_paramCalcJobDefenceRate;

    public int GetPtBaseSTR() => m_ptBaseSTR;

    public int GetPtBaseVIT() => m_ptBaseVIT;

    public int GetPtBaseINT() => m_ptBaseINT;

    public int GetPtBaseMND() => m_ptBaseMND;

    public int GetPtBaseAGI() => m_ptBaseAGI;

    public int GetPtBaseDEX() => m_ptBaseDEX;

    /// <summary>
    /// Only the points spent, without the base: with a base of 10 and 5 points spent this gives 5,
    /// not 15.
    /// </summary>
    public int GetPtSTR() => m_ptSTR;

    public int GetPtVIT() => m_ptVIT;

    public int GetPtINT() => m_ptINT;

    public int GetPtMND() => m_ptMND;

    public int GetPtAGI() => m_ptAGI;

    public int GetPtDEX() => m_ptDEX;

    /// <summary>
    /// A recommendation only; reading it changes neither the spent nor the left points.
    /// </summary>
    public int GetPtBetterSTR() => m_ptBetterSTR;

    public int GetPtBetterVIT() => m_ptBetterVIT;

    public int GetPtBetterINT() => m_ptBetterINT;

    public int GetPtBetterMND() => m_ptBetterMND;

    public int GetPtBetterAGI() => m_ptBetterAGI;

    public int GetPtBetterDEX() => m_ptBetterDEX;

    public int GetTotalStPoint() => m_totalStPoint;

    public int GetLeftStPoint() => m_leftStPoint;

    public int GetTotalSkillStPoint() => m_totalSkillStPoint;

    public int GetLeftSkillStPoint() => m_leftSkillStPoint;

    public int GetParamCalcLevelHp() => m_paramCalcLevelHp;

    public int GetParamCalcJobHpRate() => m_paramCalcJobHpRate;

    public int GetParamCalcJobMpRate() => m_paramCalcJobMpRate;

    public int GetParamCalcRstCritical() => m_paramCalcRstCritical;

    public int GetParamCalcAvoidRate() => m_paramCalcAvoidRate;

    public int GetParamCalcCriticalHitRate() => m_paramCalcCriticalHitRate;

    public int GetParamCalcCriticalMagicRate() => m_paramCalcCriticalMagicRate;

    public int GetParamCalcLevelATK() => m_paramCalcLevelATK;

    public int GetParamCalcAdjustStrRate() => m_paramCalcAdjustStrRate;

    public int GetParamCalcEquipWeaponATK() => m_paramCalcEquipWeaponATK;

    public int GetParamCalcEquipWeaponMATK() => m_paramCalcEquipWeaponMATK;

    public int GetParamCalcLevelDefence() => m_paramCalcLevelDefence;

    public int GetParamCalcJobDefenceRate() => m_paramCalcJobDefenceRate;
}
