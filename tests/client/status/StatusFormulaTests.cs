/*
 * Checks the status formulas and the preview of an item's effect against numbers worked out
 * beforehand. One player, set up in _status, feeds the calc functions directly and also
 * GetStatusPreview, which is given a ring. xUnit builds a new instance for each case, so a case
 * cannot disturb the player of another.
 */
using Xunit;
using yxMobile;
using static yxMobile.CalcStatusUtil;
using static yxMobile.PlayerDataSet;

namespace ClientTests;

/// <summary>The expected values are worked by hand.</summary>
public sealed class StatusFormulaTests
{
    /// <summary>
    /// The totals, such as 500 for m_nMaxHP, are set independently of the formulas, which give 286
    /// for the same player. The preview starts from the total and adds differences, so changing
    /// either side shifts the expected values.
    /// </summary>
    private readonly PlayerDataSet _status = new()
    {
        m_nStrPoint = 255,
        m_nVitPoint = 195,
        m_nIntPoint = 120,
        m_nMndPoint = 148,
        m_nAgiPoint = 100,
        m_nDexPoint = 150,
        m_nMaxHP = 500,
        m_nMaxMana = 90,
        m_nAttackPoint = 900,
        m_nDefensePoint = 300,
        m_nMATK = 200,
        m_avoid = 15,
        m_rstCritical = 12,
        m_rstSleep = 4,
        m_paramCalcLevelHp = 13,
        m_paramCalcJobHpRate = 11,
        m_paramCalcJobMpRate = 7,
        m_paramCalcRstCritical = 4,
        m_paramCalcAvoidRate = 150,
        m_paramCalcCriticalHitRate = 120,
        m_paramCalcCriticalMagicRate = 80,
        m_paramCalcEquipWeaponATK = 259,
        m_paramCalcAdjustStrRate = 2,
        m_paramCalcLevelATK = 71,
        m_paramCalcLevelDefence = 7,
        m_paramCalcJobDefenceRate = 12,
        m_ptBaseSTR = 20,
        m_ptSTR = 3,
    };

    [Fact]
    public void DerivedValuesRoundTowardZero()
    {
        Assert.Equal(300, calcMAXHP(_status, 20)); // 273 * 1.1
        Assert.Equal(58, calcMAXMP(_status, 12, 14)); // 83 * 0.7
        Assert.Equal(8, calcHEAL(_status, 14));
        Assert.Equal(12, calcRST_CRITICAL(_status, 26));
        Assert.Equal(16, calcAVOID(_status, 11));
        // Integer division cuts toward zero; rounding down would make it -3 and change the result.
        Assert.Equal(9, calcHIT_CRITICAL(_status, 15, 0)); // -5 / 2 is -2
        Assert.Equal(15, calcMAGIC_CRITICAL(_status, 31, 20));
        Assert.Equal(410, calcDEFENCE(_status, 20, 10)); // 20 / 6 * 10 + 8.4
        Assert.Equal(80, calcDEFENCE(_status, 0, 0));
    }

    /// <summary>
    /// The sum 31.25 + 40 is cut to 71 and returned tenfold as 710; the extra point makes it 720.
    /// Base 20, allocated 3 and edit 2 use up a strength of 25, while edit 0 leaves 2 over. In the
    /// last row 33 are left over, but there is no weapon.
    /// </summary>
    [Theory]
    [InlineData(25.9, 25, 2, 710)] // 25 * 12.5 / 10 + 40, and all of the strength is allocated
    [InlineData(25.9, 25, 0, 720)]
    [InlineData(0, 56, 0, 710)]
    public void AttackGainsAPointOnlyWithAWeaponAndExtraStrength(double weapon, int strength, int edit, int attack) =>
        Assert.Equal(attack, calcATK(_status, weapon, strength, edit));

    /// <summary>
    /// Expected is the shown total, plus the item's own bonus, plus the change in the derived
    /// value: for MAXHP 500 + 30 + 14 = 544.
    /// </summary>
    [Theory]
    [InlineData(StatusId.STR, 275)]
    [InlineData(StatusId.RST_CRITICAL, 13)] // 275 / 30 - 255 / 30
    [InlineData(StatusId.RST_SLEEP, 5)] // 158 / 50 - 148 / 50
    [InlineData(StatusId.MAXHP, 544)] // 30 of the item, and 300 - 286
    [InlineData(StatusId.MAXMP, 92)] // 60 - 58
    [InlineData(StatusId.ATK, 950)] // 750 - 720 + 20
    [InlineData(StatusId.DEF, 310)] // 42.8 against 41.2
    [InlineData(StatusId.MATK, 200)] // 9 more is not shown
    [InlineData(StatusId.AVOID_RATE, 16)]
    [InlineData(StatusId.EXP_GET_RATE, 0)]
    public void ARingChangesThePreview(StatusId id, int preview)
    {
        ItemDataSet ring = new()
        {
            nEquipSTR = 20,
            nEquipVIT = 10,
            nEquipMND = 10,
            nEquipAGI = 10,
            nEquipINT = -50,
            nEquipMaxHp = 30,
            nEquipWeaponDmg = 20,
            nEquipMagicAtk = 9,
        };

        Assert.Equal(preview, GetStatusPreview(id, _status, null, ring));
    }
}
