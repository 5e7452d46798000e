/*
 * Makes one player record take over the values of another. SetStatus hands the source to one Copy
 * method for each group of fields, then takes over the potential skills, the elemental effects,
 * the dress-up info and the equipment set-up itself. Clear runs the same path with a new record as
 * the source, so a cleared record has that record's defaults, such as a maximum health of 1, and
 * not zeros throughout. The fields are listed by hand: one that is added to the record but not
 * here keeps its old value through both SetStatus and Clear.
 */
namespace yxMobile;

/// <summary>Copying one record into another.</summary>
public sealed partial class PlayerDataSet
{
    /// <summary>Back to the values of a new record, except for those that <see cref="SetStatus"/> leaves alone.</summary>
    public void Clear() => SetStatus(new PlayerDataSet());

    /// <summary>Takes over the values of another record; the arrays of equipment, job levels and potential skills are shared.</summary>
    /// <remarks>
    /// This record keeps its buffs, link sets, movement rates, attack delay and speed, stone resistance, gacha points,
    /// profile page address, ban flags and link state.
    /// </remarks>
    public void SetStatus(PlayerDataSet status)
    {
        // A record already has its own values, and going on would hand the effects and the
        // dress-up info to their own copyFrom. The source must not be null, since the first field
        // read would throw.
        if (status == this)
        {
            return;
        }
        // The Copy methods only read from the source and write to this record, so the order of
        // these calls makes no difference.
        CopyIdentity(status);
        CopyLooks(status);
        CopyGrowth(status);
        CopyCondition(status);
        CopyCombat(status);
        CopyPoints(status);
        CopyPlace(status);
        CopyMoney(status);
        CopyGuild(status);
        // Shares the array itself. A new chunk puts another array or null in the field and does
        // not write to the old array, so reading skills into one record leaves the other's alone.
        m_potentialSkillDataList = status.m_potentialSkillDataList;
        // The field is readonly, so the contents are copied into this record's own object instead
        // of taking over the reference.
        m_elementalPowerEffect.copyFrom(status.m_elementalPowerEffect);
        m_additionalDressUpInfo.copyFrom(status.m_additionalDressUpInfo);
        // The clone gives each record a set-up object of its own. A source without one sets the
        // field to null, which removes the set-up this record had.
        m_equipSetupDispInfo = status.m_equipSetupDispInfo?.Clone();
    }

    private void CopyIdentity(PlayerDataSet status)
    {
        m_nCharacterID = status.m_nCharacterID;
        // Both name fields are copied directly and not through SetName, so another field that
        // depends on the name would need its own line here.
        m_stName = status.m_stName;
        m_swName = status.m_swName;
        m_nameId = status.m_nameId;
        m_clType = status.m_clType;
        m_appPlatformType = status.m_appPlatformType;
        m_platformViewId = status.m_platformViewId;
        m_platformAccountId = status.m_platformAccountId;
        m_userBlockStatus = status.m_userBlockStatus;
        m_userRankId = status.m_userRankId;
        m_stMyPageNickname = status.m_stMyPageNickname;
        m_stMyPageComment = status.m_stMyPageComment;
        m_stMyPageSex = status.m_stMyPageSex;
        m_stMyPageAvatarImgUrl = status.m_stMyPageAvatarImgUrl;
        m_designationName = status.m_designationName;
        m_playerComment = status.m_playerComment;
    }

    private void CopyLooks(PlayerDataSet status)
    {
        m_nSex = status.m_nSex;
        m_nFace = status.m_nFace;
        m_nHairType = status.m_nHairType;
        m_nHairColor = status.m_nHairColor;
        m_skinBaseColor = status.m_skinBaseColor;
        m_skinShadowColor = status.m_skinShadowColor;
        // The value chunks do not carry the model or its scale; both come over just as the source
        // has them.
        m_modelId = status.m_modelId;
        m_modelScale = status.m_modelScale;
        // References are copied here and not entries. Writing into one of the equipment arrays
        // afterwards shows in both records, so a change meant for one record has to put a new
        // array in its place.
        itemEquip = status.itemEquip;
        itemBaseEquip = status.itemBaseEquip;
        itemDressupEquip = status.itemDressupEquip;
        m_appearanceItemEquip = status.m_appearanceItemEquip;
        m_appearanceOffAttachMap = status.m_appearanceOffAttachMap;
    }

    /// <summary>
    /// Takes the stored figures as they stand. The level does not pass through LevelOf again, and
    /// nothing is worked out anew from the experience.
    /// </summary>
    private void CopyGrowth(PlayerDataSet status)
    {
        m_nClass = status.m_nClass;
        m_nLevel = status.m_nLevel;
        m_nCapLevel = status.m_nCapLevel;
        m_nMaxLevel = status.m_nMaxLevel;
        m_nExp = status.m_nExp;
        m_nNowExp = status.m_nNowExp;
        m_nNextLevel = status.m_nNextLevel;
        m_nSkillLevel = status.m_nSkillLevel;
        m_nCapSkillLevel = status.m_nCapSkillLevel;
        m_nMaxSkillRank = status.m_nMaxSkillRank;
        m_nSkillExp = status.m_nSkillExp;
        m_nNowSkillExp = status.m_nNowSkillExp;
        m_nNextSkillLevel = status.m_nNextSkillLevel;
        m_hasJobBit = status.m_hasJobBit;
        // Shares the array with the source. ReadJobLevels allocates a new one for each chunk, so
        // reading levels into either record later leaves the other's alone, but an entry written
        // in place shows in both.
        m_jobLevel = status.m_jobLevel;
        m_saModeStatusClassBit = status.m_saModeStatusClassBit;
        m_saModeSkillTreeClassBit = status.m_saModeSkillTreeClassBit;
        m_nMenuLevel = status.m_nMenuLevel;
        m_nMenuSubLevel = status.m_nMenuSubLevel;
        m_gachaLevel = status.m_gachaLevel;
    }

    /// <summary>
    /// Health is set directly here and not through TakeHP, so this is a plain copy and is not
    /// treated as a newly received value.
    /// </summary>
    private void CopyCondition(PlayerDataSet status)
    {
        m_nHP = status.m_nHP;
        m_nMaxHP = status.m_nMaxHP;
        m_nMana = status.m_nMana;
        m_nMaxMana = status.m_nMaxMana;
        m_nMaxHPPs = status.m_nMaxHPPs;
        m_nMaxMPPs = status.m_nMaxMPPs;
        m_nCondition = status.m_nCondition;
        // Charge, timer and start time must come from the same source. The start time is a point
        // on the client's clock, so it still fits the timer when it is copied unchanged.
        m_elementalCharge = status.m_elementalCharge;
        m_elementalChargeTimer = status.m_elementalChargeTimer;
        m_elementalChargeMax = status.m_elementalChargeMax;
        m_elementalPower = status.m_elementalPower;
        m_elementalChargeStartTime = status.m_elementalChargeStartTime;
        // SetBossChallengeStatus sets these two as a pair, and no value chunk carries them, so
        // they are copied as a pair too.
        m_bossChallengeStatus = status.m_bossChallengeStatus;
        m_isBossCoop = status.m_isBossCoop;
        m_refTargetNum = status.m_refTargetNum;
        m_outOfRewardRange = status.m_outOfRewardRange;
        m_stuff = status.m_stuff;
        m_stuffMax = status.m_stuffMax;
        m_stuffDecrSpd = status.m_stuffDecrSpd;
        // Copies the raw count in hundredths and not the monsterKillCount property, which has
        // already divided it: a stored 250 must arrive as 250, not as 2.5.
        m_monsterKillCount = status.m_monsterKillCount;
        m_dropLimitKillMax = status.m_dropLimitKillMax;
    }

    /// <summary>
    /// Leaves out m_nAtkRDly, m_nAtkRDlyPs, m_atkRSpeed and m_rstStone, which keep this record's
    /// values. The remarks on SetStatus name these exceptions and have to change along with this
    /// list.
    /// </summary>
    private void CopyCombat(PlayerDataSet status)
    {
        m_nStrPoint = status.m_nStrPoint;
        m_nVitPoint = status.m_nVitPoint;
        m_nIntPoint = status.m_nIntPoint;
        m_nMndPoint = status.m_nMndPoint;
        m_nAgiPoint = status.m_nAgiPoint;
        m_nDexPoint = status.m_nDexPoint;
        // The shares are copied along with the totals, so that GetValue and GetPsValue speak of
        // the same character afterwards.
        m_nStrPointPs = status.m_nStrPointPs;
        m_nVitPointPs = status.m_nVitPointPs;
        m_nIntPointPs = status.m_nIntPointPs;
        m_nMndPointPs = status.m_nMndPointPs;
        m_nAgiPointPs = status.m_nAgiPointPs;
        m_nDexPointPs = status.m_nDexPointPs;
        m_nAttackPoint = status.m_nAttackPoint;
        m_nDefensePoint = status.m_nDefensePoint;
        m_nAttackPointPs = status.m_nAttackPointPs;
        m_nDefensePointPs = status.m_nDefensePointPs;
        m_nMATK = status.m_nMATK;
        m_nMDEF = status.m_nMDEF;
        m_nCastingSpeed = status.m_nCastingSpeed;
        m_avoid = status.m_avoid;
        m_hit = status.m_hit;
        m_heal = status.m_heal;
        m_pcrit = status.m_pcrit;
        m_pcritDmgRateMin = status.m_pcritDmgRateMin;
        m_pcritDmgRateMax = status.m_pcritDmgRateMax;
        m_mcrit = status.m_mcrit;
        m_mcritDmgRateMin = status.m_mcritDmgRateMin;
        m_mcritDmgRateMax = status.m_mcritDmgRateMax;
        // Private fields of the source can be read here because private access in C# goes by class
        // and not by object.
        m_guard = status.m_guard;
        m_guardEffectMin = status.m_guardEffectMin;
        m_guardEffectMax = status.m_guardEffectMax;
        m_defEffect = status.m_defEffect;
        m_rstPhysical = status.m_rstPhysical;
        m_rstMagic = status.m_rstMagic;
        m_rstEarth = status.m_rstEarth;
        m_rstWater = status.m_rstWater;
        m_rstFire = status.m_rstFire;
        m_rstWind = status.m_rstWind;
        m_rstHoly = status.m_rstHoly;
        m_rstDark = status.m_rstDark;
        m_rstCritical = status.m_rstCritical;
        m_rstSleep = status.m_rstSleep;
        m_rstStun = status.m_rstStun;
        m_rstRoot = status.m_rstRoot;
        m_rstPoison = status.m_rstPoison;
        m_rstSilence = status.m_rstSilence;
        m_rstSnare = status.m_rstSnare;
    }

    /// <summary>
    /// Takes the three sets of attribute points, the totals and what is left of them, the reset
    /// counts and the calculation parameters from one source, so that a calculation that uses
    /// several of them does not mix two characters.
    /// </summary>
    private void CopyPoints(PlayerDataSet status)
    {
        m_ptBaseSTR = status.m_ptBaseSTR;
        m_ptBaseVIT = status.m_ptBaseVIT;
        m_ptBaseINT = status.m_ptBaseINT;
        m_ptBaseMND = status.m_ptBaseMND;
        m_ptBaseAGI = status.m_ptBaseAGI;
        m_ptBaseDEX = status.m_ptBaseDEX;
        m_ptSTR = status.m_ptSTR;
        m_ptVIT = status.m_ptVIT;
        m_ptINT = status.m_ptINT;
        m_ptMND = status.m_ptMND;
        m_ptAGI = status.m_ptAGI;
        m_ptDEX = status.m_ptDEX;
        m_ptBetterSTR = status.m_ptBetterSTR;
        m_ptBetterVIT = status.m_ptBetterVIT;
        m_ptBetterINT = status.m_ptBetterINT;
        m_ptBetterMND = status.m_ptBetterMND;
        m_ptBetterAGI = status.m_ptBetterAGI;
        m_ptBetterDEX = status.m_ptBetterDEX;
        m_totalStPoint = status.m_totalStPoint;
        m_leftStPoint = status.m_leftStPoint;
        m_leftStResetCount = status.m_leftStResetCount;
        m_totalSkillStPoint = status.m_totalSkillStPoint;
        m_leftSkillStPoint = status.m_leftSkillStPoint;
        m_leftSkillStResetCount = status.m_leftSkillStResetCount;
        m_paramCalcLevelHp = status.m_paramCalcLevelHp;
        m_paramCalcJobHpRate = status.m_paramCalcJobHpRate;
        m_paramCalcLevelMp = status.m_paramCalcLevelMp;
        m_paramCalcJobMpRate = status.m_paramCalcJobMpRate;
        m_paramCalcRstCritical = status.m_paramCalcRstCritical;
        m_paramCalcAvoidRate = status.m_paramCalcAvoidRate;
        m_paramCalcCriticalHitRate = status.m_paramCalcCriticalHitRate;
        m_paramCalcCriticalMagicRate = status.m_paramCalcCriticalMagicRate;
        m_paramCalcLevelATK = status.m_paramCalcLevelATK;
        m_paramCalcAdjustStrRate = status.m_paramCalcAdjustStrRate;
        m_paramCalcEquipWeaponATK = status.m_paramCalcEquipWeaponATK;
        m_paramCalcEquipWeaponMATK = status.m_paramCalcEquipWeaponMATK;
        m_paramCalcLevelSTR = status.m_paramCalcLevelSTR;
        m_paramCalcLevelDefence = status.m_paramCalcLevelDefence;
        m_paramCalcJobDefenceRate = status.m_paramCalcJobDefenceRate;
    }

    private void CopyPlace(PlayerDataSet status)
    {
        // The three axes come over in one call, while their chunks arrive one by one, so the
        // result is the source's position as a whole.
        m_posX = status.m_posX;
        m_posY = status.m_posY;
        m_posZ = status.m_posZ;
        m_zoneId = status.m_zoneId;
        m_zoneName = status.m_zoneName;
        m_onmap = status.m_onmap;
        m_hidePos = status.m_hidePos;
        m_trackingQuestId = status.m_trackingQuestId;
        m_trackingTargetGroupId = status.m_trackingTargetGroupId;
        m_trackingTargetCharacterId = status.m_trackingTargetCharacterId;
        // The tracked position has X and Z only, as in its chunk.
        m_trackingTargetPosX = status.m_trackingTargetPosX;
        m_trackingTargetPosZ = status.m_trackingTargetPosZ;
        m_trackingMenuAreaWarpId = status.m_trackingMenuAreaWarpId;
    }

    private void CopyMoney(PlayerDataSet status)
    {
        // Takes over the free and the paid part at once, although each has a chunk of its own.
        m_miniKorb = status.m_miniKorb;
        m_miniKorbPoint = status.m_miniKorbPoint;
        m_miniKxPoint = status.m_miniKxPoint;
        m_numDeliDUCompKit = status.m_numDeliDUCompKit;
        m_numDeliDUSepKit = status.m_numDeliDUSepKit;
        m_numDeliDURepairKit = status.m_numDeliDURepairKit;
    }

    /// <summary>
    /// PvP type and team are copied with the guild, though they arrive in chunks of their own.
    /// These and the guild chunk are read only from Layout12 on, so a source filled through an
    /// older layout passes on what it held before.
    /// </summary>
    private void CopyGuild(PlayerDataSet status)
    {
        m_guildId = status.m_guildId;
        m_guildName = status.m_guildName;
        m_guildIconUrl = status.m_guildIconUrl;
        m_guildMemberType = status.m_guildMemberType;
        m_guildMemberNum = status.m_guildMemberNum;
        m_guildMemberMax = status.m_guildMemberMax;
        m_pvpPlayerType = status.m_pvpPlayerType;
        m_pvpTeamId = status.m_pvpTeamId;
    }
}
