/*
 * Holds the combat figures of a character and hands them out by getter or by StatusId. The status
 * chunks fill the fields, a few setters overwrite single figures, and SetStatus copies from
 * another record. GetValue looks up the figure for an id and GetPsValue the effect share for the
 * same id, so a caller can show a stat and decide on its highlight from one id. Nothing is
 * computed here; the figures are returned as stored.
 */
namespace yxMobile;

/// <summary>Attributes and combat values. A "Ps" value is the share of its stat that comes from effects; above 0 the stat is highlighted.</summary>
public sealed partial class PlayerDataSet
{
    public int m_nStrPoint, m_nVitPoint, m_nIntPoint, m_nMndPoint, m_nAgiPoint, m_nDexPoint;
    /// <summary>
    /// Private, so code outside the record gets these shares through GetPsValue.
    /// </summary>
    private int m_nStrPointPs, m_nVitPointPs, m_nIntPointPs, m_nMndPointPs, m_nAgiPointPs, m_nDexPointPs;
    public int m_nAttackPoint, m_nDefensePoint, m_nAttackPointPs;
    private int m_nDefensePointPs;
    public int m_nMATK;
    private int m_nMDEF, m_nCastingSpeed;

    /// <summary>The delay between attacks.</summary>
    public int m_nAtkRDly, m_nAtkRDlyPs;
    public int m_avoid, m_hit, m_heal;

    // Critical hits, physical and magic
    public int m_pcrit, m_pcritDmgRateMin, m_pcritDmgRateMax;
    /// <summary>
    /// GetValue returns m_mcrit for CRITICAL_MAGIC_RATE, but it has no case for the damage range,
    /// which is read through its own getters.
    /// </summary>
    public int m_mcrit, m_mcritDmgRateMin, m_mcritDmgRateMax;

    public int m_guardEffectMin, m_guardEffectMax, m_defEffect;
    /// <summary>
    /// Has a setter but no getter of its own; GetValue returns it for StatusId.GUARD.
    /// </summary>
    private int m_guard;

    // Resistances
    public int m_rstPhysical, m_rstMagic, m_rstEarth, m_rstWater, m_rstFire, m_rstWind, m_rstHoly, m_rstDark;
    /// <summary>
    /// The chunk for m_rstStone counts only from Layout11 on; with Layout10 the field keeps its
    /// earlier value.
    /// </summary>
    public int m_rstCritical, m_rstSleep, m_rstStun, m_rstRoot, m_rstPoison, m_rstSilence, m_rstSnare, m_rstStone;

    public int GetStrPoint() => m_nStrPoint;

    public int GetVitPoint() => m_nVitPoint;

    public int GetIntPoint() => m_nIntPoint;

    public int GetMndPoint() => m_nMndPoint;

    public int GetAgiPoint() => m_nAgiPoint;

    public int GetDexPoint() => m_nDexPoint;

    public int GetAttackPoint() => m_nAttackPoint;

    public int GetDefensePoint() => m_nDefensePoint;

    public int GetAttackPointPs() => m_nAttackPointPs;

    public int GetMATK() => m_nMATK;

    /// <summary>
    /// Avoid, hit and heal have no case in GetValue, so they are read through these getters or the
    /// fields.
    /// </summary>
    public int GetAvoid() => m_avoid;

    public int GetHit() => m_hit;

    public int GetHeal() => m_heal;

    public int GetPCrit() => m_pcrit;

    public int GetPCritDmgRateMin() => m_pcritDmgRateMin;

    public int GetPCritDmgRateMax() => m_pcritDmgRateMax;

    public int GetMCrit() => m_mcrit;

    public int GetMCritDmgRateMin() => m_mcritDmgRateMin;

    public int GetMCritDmgRateMax() => m_mcritDmgRateMax;

    public int GetGuardEffectMin() => m_guardEffectMin;

    public int GetGuardEffectMax() => m_guardEffectMax;

    public int GetRstCritical() => m_rstCritical;

    public int GetRstSleep() => m_rstSleep;

    /// <summary>
    /// Changes the total alone: m_nAttackPointPs keeps its value, and the next ATTACK chunk or
    /// SetStatus overwrites what was set.
    /// </summary>
    public void SetAttackPoint(int value) => m_nAttackPoint = value;

    public void SetDefensePoint(int value) => m_nDefensePoint = value;

    public void SetMATK(int value) => m_nMATK = value;

    public void SetGuard(int value) => m_guard = value;

    /// <returns>0 for a status that has no figure of its own here.</returns>
    public int GetValue(StatusId id) => id switch
    {
        StatusId.STR => m_nStrPoint,
        StatusId.VIT => m_nVitPoint,
        StatusId.INT => m_nIntPoint,
        StatusId.MND => m_nMndPoint,
        StatusId.AGI => m_nAgiPoint,
        StatusId.DEX => m_nDexPoint,
        StatusId.GUARD => m_guard,
        StatusId.RST_PHYSICAL => m_rstPhysical,
        StatusId.RST_MAGIC => m_rstMagic,
        StatusId.RST_EARTH => m_rstEarth,
        StatusId.RST_WATER => m_rstWater,
        StatusId.RST_FIRE => m_rstFire,
        StatusId.RST_WIND => m_rstWind,
        StatusId.RST_HOLY => m_rstHoly,
        StatusId.RST_DARK => m_rstDark,
        StatusId.RST_CRITICAL => m_rstCritical,
        StatusId.RST_SLEEP => m_rstSleep,
        StatusId.RST_STUN => m_rstStun,
        StatusId.RST_ROOT => m_rstRoot,
        StatusId.RST_POISON => m_rstPoison,
        StatusId.RST_SILENCE => m_rstSilence,
        StatusId.RST_SNARE => m_rstSnare,
        StatusId.RST_STONE => m_rstStone,
        StatusId.CRITICAL_HIT_RATE => m_pcrit,
        StatusId.CRITICAL_MAGIC_RATE => m_mcrit,
        StatusId.CASTING_SPD => m_nCastingSpeed,
        StatusId.DEF_DMG_RATE => m_defEffect,
        StatusId.MAXHP => m_nMaxHP,
        StatusId.MAXMP => m_nMaxMana,
        StatusId.ATK => m_nAttackPoint,
        StatusId.DEF => m_nDefensePoint,
        StatusId.MATK => m_nMATK,
        _ => 0,
    };

    /// <summary>
    /// Covers the six attributes, attack and defence; any other id gives 0 and so no highlight.
    /// With m_nStrPoint at 120 and m_nStrPointPs at 15, GetValue gives 120 for STR and this method
    /// 15.
    /// </summary>
    public int GetPsValue(StatusId id) => id switch
    {
        StatusId.STR => m_nStrPointPs,
        StatusId.VIT => m_nVitPointPs,
        StatusId.INT => m_nIntPointPs,
        StatusId.MND => m_nMndPointPs,
        StatusId.AGI => m_nAgiPointPs,
        StatusId.DEX => m_nDexPointPs,
        StatusId.ATK => m_nAttackPointPs,
        StatusId.DEF => m_nDefensePointPs,
        _ => 0,
    };
}
