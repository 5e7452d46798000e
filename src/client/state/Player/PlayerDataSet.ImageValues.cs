/*
 * Copies the fixed-position values of the status image into the fields of the record. ReadImage
 * calls ReadBasics, ReadProgress, ReadCombatValues, ReadPoints and ReadAccountAndRates for every
 * layout, and then at most one of the two ReadEndOf methods, as the layout demands. Since values
 * are fetched by position, most lines could change places, but the maximum of HP must be set
 * before HP is taken. The small helpers at the end mend or split what was sent: TakeHP, LevelOf
 * and RangeOf.
 */
using Wire;
using static Wire.PLS12;

namespace yxMobile;

/// <summary>The single values of the status image, in the order of their positions.</summary>
public sealed partial class PlayerDataSet
{
    /// <summary>
    /// Mostly plain copies that replace the last value without a check; HP and level go through
    /// helpers because not every number sent for them is accepted as it stands.
    /// </summary>
    private void ReadBasics(StatusImageReader image)
    {
        // Has to come before TakeHP, which measures the new HP against this field. The other way
        // round, a rise from 100 of 100 to 150 of 150 would be refused against the old maximum.
        m_nMaxHP = image.Int32(PLS_TBUF_POS_MAXHP);
        TakeHP(image.Int32(PLS_TBUF_POS_HP));
        m_nMana = image.Int32(PLS_TBUF_POS_MANA);
        m_nLevel = LevelOf(image.Int32(PLS_TBUF_POS_LEVEL));
        m_nExp = image.Int32(PLS_TBUF_POS_EXP);
        m_nCondition = image.Int32(PLS_TBUF_POS_CONDITION);
        // Only the free part of the balance; ReadAccountAndRates fills in the paid part. Between
        // the two calls the pair mixes a new value with an old one, so it should not be added up
        // in the meantime.
        m_miniKorb.m_free = image.Int64(PLS_TBUF_POS_MINI_KORB_FREE);
        m_nMaxMana = image.Int32(PLS_TBUF_POS_MAXMANA);
        // This is the experience still missing, not the threshold: GetExp adds m_nNowExp to it.
        // With 30 gained and 70 missing, it reports 30 of 100.
        m_nNextLevel = image.Int32(PLS_TBUF_POS_NEXTEXP);
        SetName(image.Text(PLS_TBUF_POS_NAME, PLS_NAME_LENGTH));
        // Replaces the -1 that marks the time before the first status. The number is stored
        // unchecked; GetClassBit and the lookups by class do their own range tests.
        m_nClass = image.Int32(PLS_TBUF_POS_CLASS);
        m_nAttackPoint = image.Int32(PLS_TBUF_POS_ATTACK);
        m_nDefensePoint = image.Int32(PLS_TBUF_POS_DEFENCE);
        m_nSex = image.Int32(PLS_TBUF_POS_SEX);
        m_nFace = image.Int32(PLS_TBUF_POS_FACE);
        m_nHairType = image.Int32(PLS_TBUF_POS_HAIRTYPE);
        m_nHairColor = image.Int32(PLS_TBUF_POS_HAIRCOLOR);
        m_nNowExp = image.Int32(PLS_TBUF_POS_NOWEXP);
        m_nStrPoint = image.Int32(PLS_TBUF_POS_STR);
        m_nVitPoint = image.Int32(PLS_TBUF_POS_VIT);
        m_nAgiPoint = image.Int32(PLS_TBUF_POS_AGI);
        m_nIntPoint = image.Int32(PLS_TBUF_POS_INT);
        m_nMndPoint = image.Int32(PLS_TBUF_POS_MND);
        m_nDexPoint = image.Int32(PLS_TBUF_POS_DEX);
        m_stMyPageNickname = image.Text(PLS_TBUF_POS_MYPAGE_NICKNAME, PLS_MYPAGE_NICKNAME_LENGTH);
        m_stMyPageSex = image.Text(PLS_TBUF_POS_MYPAGE_SEX, PLS_MYPAGE_SEX_LENGTH);
        m_stMyPageAvatarImgUrl = image.Text(PLS_TBUF_POS_MYPAGE_AVATAR_IMG_URL, PLS_MYPAGE_AVATAR_IMG_URL_LENGTH);
        m_stMyPageMypageUrl = image.Text(PLS_TBUF_POS_MYPAGE_MYPAGE_URL, PLS_MYPAGE_MYPAGE_URL_LENGTH);
        m_nMaxHPPs = image.Int32(PLS_TBUF_POS_MAXHP_PS);
        m_nMaxMPPs = image.Int32(PLS_TBUF_POS_MAXMP_PS);
        m_nAttackPointPs = image.Int32(PLS_TBUF_POS_ATK_PS);
        m_nDefensePointPs = image.Int32(PLS_TBUF_POS_DEF_PS);
        m_nStrPointPs = image.Int32(PLS_TBUF_POS_STR_PS);
        m_nVitPointPs = image.Int32(PLS_TBUF_POS_VIT_PS);
        m_nAgiPointPs = image.Int32(PLS_TBUF_POS_AGI_PS);
        m_nIntPointPs = image.Int32(PLS_TBUF_POS_INT_PS);
        m_nMndPointPs = image.Int32(PLS_TBUF_POS_MND_PS);
        m_nDexPointPs = image.Int32(PLS_TBUF_POS_DEX_PS);
        m_designationName = image.Text(PLS_TBUF_POS_DESIGNATION, PLS_DESIGNATION_LENGTH);
        m_nameId = image.Text(PLS_TBUF_POS_NAME_ID, PLS_NAME_ID_LENGTH);
        m_posX = image.Int32(PLS_TBUF_POS_POS_X);
        m_posY = image.Int32(PLS_TBUF_POS_POS_Y);
        m_posZ = image.Int32(PLS_TBUF_POS_POS_Z);
        m_nAtkRDlyPs = image.Int32(PLS_TBUF_POS_ATK_R_DLY_PS);
        m_elementalPower = image.Int32(PLS_TBUF_POS_ELEMENT_PW);
    }

    /// <summary>
    /// Values of quests, skill experience and menus, along with a few combat values that lie in
    /// this stretch of the image.
    /// </summary>
    private void ReadProgress(StatusImageReader image)
    {
        m_nMATK = image.Int32(PLS_TBUF_POS_MATK);
        m_nMDEF = image.Int32(PLS_TBUF_POS_MDEF);
        m_nCastingSpeed = image.Int32(PLS_TBUF_POS_CASTING_SPD);
        m_trackingQuestId = image.Int32(PLS_TBUF_TRACKING_QUEST_ID);
        m_trackingTargetGroupId = image.Int32(PLS_TBUF_TRACKING_TARGET_GROUP_ID);
        m_trackingTargetCharacterId = image.Int32(PLS_TBUF_TRACKING_TARGET_CHARACTER_ID);
        // One position holds two numbers of four bytes, X and then Z; no height is sent for the
        // target.
        m_trackingTargetPosX = image.Int32(PLS_TBUF_TRACKING_TARGET_POS);
        m_trackingTargetPosZ = image.Int32(PLS_TBUF_TRACKING_TARGET_POS + sizeof(int));
        m_nSkillLevel = image.Int32(PLS_TBUF_POS_SKILL_RANK);
        m_nSkillExp = image.Int32(PLS_TBUF_POS_SKILL_EXP);
        m_nNowSkillExp = image.Int32(PLS_TBUF_POS_NOW_SKILL_EXP);
        // Like m_nNextLevel, this is the remainder to the next rank, to which GetSkillExp adds
        // what has been gained.
        m_nNextSkillLevel = image.Int32(PLS_TBUF_POS_NEXT_SKILL_EXP);
        // From here on the menu level is no longer the -1 that stands for no status yet; the sub
        // level follows in ReadPoints.
        m_nMenuLevel = image.Int32(PLS_TBUF_POS_MENU_LEVEL);
        m_nMaxLevel = image.Int32(PLS_TBUF_POS_MAX_LEVEL);
        m_trackingMenuAreaWarpId = image.Int32(PLS_TBUF_TRACKING_MENU_AREA_WARP_ID);
        m_numDeliDUCompKit = image.Int32(PLS_TBUF_POS_NUM_DELI_DRCOMPKIT);
        m_numDeliDUSepKit = image.Int32(PLS_TBUF_POS_NUM_DELI_DRSEPKIT);
        m_numDeliDURepairKit = image.Int32(PLS_TBUF_POS_NUM_DELI_DRREPAIRKIT);
        m_gachaLevel = image.Int32(PLS_TBUF_POS_GACHA_LEVEL);
    }

    /// <summary>
    /// Each value takes one number of the image, but the guard effect and the two critical damage
    /// rates pack a minimum and a maximum into theirs, which RangeOf takes apart.
    /// </summary>
    private void ReadCombatValues(StatusImageReader image)
    {
        m_avoid = image.Int32(PLS_TBUF_POS_AVOID);
        m_hit = image.Int32(PLS_TBUF_POS_HIT);
        m_heal = image.Int32(PLS_TBUF_POS_HEAL);
        m_pcrit = image.Int32(PLS_TBUF_POS_PCRIT_RATE);
        m_mcrit = image.Int32(PLS_TBUF_POS_MCRIT_RATE);
        // The resistance to stone is absent from this run because its position depends on the
        // layout; the ReadEndOf methods read it.
        m_rstPhysical = image.Int32(PLS_TBUF_POS_RST_PHYSICAL);
        m_rstMagic = image.Int32(PLS_TBUF_POS_RST_MAGIC);
        m_rstFire = image.Int32(PLS_TBUF_POS_RST_FIRE);
        m_rstWind = image.Int32(PLS_TBUF_POS_RST_WIND);
        m_rstWater = image.Int32(PLS_TBUF_POS_RST_WATER);
        m_rstEarth = image.Int32(PLS_TBUF_POS_RST_EARTH);
        m_rstHoly = image.Int32(PLS_TBUF_POS_RST_HOLY);
        m_rstDark = image.Int32(PLS_TBUF_POS_RST_DARK);
        m_rstCritical = image.Int32(PLS_TBUF_POS_RST_CRITICAL);
        m_rstSleep = image.Int32(PLS_TBUF_POS_RST_SLEEP);
        m_rstStun = image.Int32(PLS_TBUF_POS_RST_STUN);
        m_rstPoison = image.Int32(PLS_TBUF_POS_RST_POISON);
        m_rstSilence = image.Int32(PLS_TBUF_POS_RST_SILENCE);
        m_rstRoot = image.Int32(PLS_TBUF_POS_RST_ROOT);
        m_rstSnare = image.Int32(PLS_TBUF_POS_RST_SNARE);
        m_guard = image.Int32(PLS_TBUF_POS_GUARD);
        (m_guardEffectMin, m_guardEffectMax) = RangeOf(image.Int32(PLS_TBUF_POS_GUARD_EFFECT));
        m_defEffect = image.Int32(PLS_TBUF_POS_DEF_EFFECT);
        (m_pcritDmgRateMin, m_pcritDmgRateMax) = RangeOf(image.Int32(PLS_TBUF_POS_PCRIT_DMG_RATE));
        (m_mcritDmgRateMin, m_mcritDmgRateMax) = RangeOf(image.Int32(PLS_TBUF_POS_MCRIT_DMG_RATE));
    }

    /// <summary>
    /// Points by attribute come in three groups, base, allocated and better, each in the order STR,
    /// VIT, AGI, INT, MND, DEX. A new attribute would need a line in each group.
    /// </summary>
    private void ReadPoints(StatusImageReader image)
    {
        m_ptBaseSTR = image.Int32(PLS_TBUF_POS_STR_STPT_BASE);
        m_ptBaseVIT = image.Int32(PLS_TBUF_POS_VIT_STPT_BASE);
        m_ptBaseAGI = image.Int32(PLS_TBUF_POS_AGI_STPT_BASE);
        m_ptBaseINT = image.Int32(PLS_TBUF_POS_INT_STPT_BASE);
        m_ptBaseMND = image.Int32(PLS_TBUF_POS_MND_STPT_BASE);
        m_ptBaseDEX = image.Int32(PLS_TBUF_POS_DEX_STPT_BASE);
        m_ptSTR = image.Int32(PLS_TBUF_POS_STR_ST_POINT);
        m_ptVIT = image.Int32(PLS_TBUF_POS_VIT_ST_POINT);
        m_ptAGI = image.Int32(PLS_TBUF_POS_AGI_ST_POINT);
        m_ptINT = image.Int32(PLS_TBUF_POS_INT_ST_POINT);
        m_ptMND = image.Int32(PLS_TBUF_POS_MND_ST_POINT);
        m_ptDEX = image.Int32(PLS_TBUF_POS_DEX_ST_POINT);
        m_totalStPoint = image.Int32(PLS_TBUF_POS_TOTAL_ST_POINT);
        m_leftStPoint = image.Int32(PLS_TBUF_POS_LEFT_ST_POINT);
        m_leftStResetCount = image.Int32(PLS_TBUF_POS_LEFT_ST_RESET);
        m_totalSkillStPoint = image.Int32(PLS_TBUF_POS_TOTAL_SKILL_ST_POINT);
        m_leftSkillStPoint = image.Int32(PLS_TBUF_POS_LEFT_SKILL_ST_POINT);
        m_leftSkillStResetCount = image.Int32(PLS_TBUF_POS_LEFT_SKILL_ST_RESET);
        // The image yields signed numbers, but this one is a set of bits. The unchecked cast keeps
        // all 32 as they are, so a number that is negative because its top bit is set does not
        // fail even in a checked build.
        m_hasJobBit = unchecked((uint)image.Int32(PLS_TBUF_POS_HAS_JOB_BIT));
        m_paramCalcLevelHp = image.Int32(PLS_TBUF_POS_CAL_LEVEL_HP);
        m_paramCalcJobHpRate = image.Int32(PLS_TBUF_POS_CAL_JOB_HP_RATE);
        m_paramCalcLevelMp = image.Int32(PLS_TBUF_POS_CAL_LEVEL_MP);
        m_paramCalcJobMpRate = image.Int32(PLS_TBUF_POS_CAL_JOB_MP_RATE);
        m_paramCalcRstCritical = image.Int32(PLS_TBUF_POS_CAL_RST_CRITICAL);
        m_paramCalcAvoidRate = image.Int32(PLS_TBUF_POS_CAL_AVOID_RATE);
        m_paramCalcCriticalHitRate = image.Int32(PLS_TBUF_POS_CAL_CRITICAL_HIT_RATE);
        m_paramCalcCriticalMagicRate = image.Int32(PLS_TBUF_POS_CAL_CRITICAL_MAGIC_RATE);
        m_paramCalcLevelATK = image.Int32(PLS_TBUF_POS_CAL_LEVEL_ATK);
        m_paramCalcAdjustStrRate = image.Int32(PLS_TBUF_POS_CAL_ADJUST_STR_RATE);
        m_paramCalcEquipWeaponATK = image.Int32(PLS_TBUF_POS_CAL_EQUIP_WEAPON_ATK);
        m_ptBetterSTR = image.Int32(PLS_TBUF_POS_STR_ST_BETTER_POINT);
        m_ptBetterVIT = image.Int32(PLS_TBUF_POS_VIT_ST_BETTER_POINT);
        m_ptBetterAGI = image.Int32(PLS_TBUF_POS_AGI_ST_BETTER_POINT);
        m_ptBetterINT = image.Int32(PLS_TBUF_POS_INT_ST_BETTER_POINT);
        m_ptBetterMND = image.Int32(PLS_TBUF_POS_MND_ST_BETTER_POINT);
        m_ptBetterDEX = image.Int32(PLS_TBUF_POS_DEX_ST_BETTER_POINT);
        // Bit n belongs to class n, as isSaModeStatus and isSaModeSkillTree test it: 9, which is 8
        // + 1, names the classes 3 and 0.
        m_saModeStatusClassBit = image.Int32(PLS_TBUF_POS_CLASS_SAMODE_STATUS);
        m_saModeSkillTreeClassBit = image.Int32(PLS_TBUF_POS_CLASS_SAMODE_SKILL_TREE);
        m_paramCalcLevelSTR = image.Int32(PLS_TBUF_POS_CAL_LEVEL_STR);
        m_nMenuSubLevel = image.Int32(PLS_TBUF_POS_MENU_SUB_LEVEL);
        m_paramCalcLevelDefence = image.Int32(PLS_TBUF_POS_CAL_LEVEL_DEFENCE);
        m_paramCalcJobDefenceRate = image.Int32(PLS_TBUF_POS_CAL_JOB_DEFENCE_RATE);
        m_elementalChargeMax = image.Int32(PLS_TBUF_POS_ELEMENTAL_CHARGE_MAX);
    }

    /// <summary>
    /// Texts here have a fixed room in the image, so each read passes the length that belongs to
    /// its position; the two must be changed together.
    /// </summary>
    private void ReadAccountAndRates(StatusImageReader image)
    {
        m_playerComment = image.Text(PLS_TBUF_POS_PLAYER_COMMENT, PLS_PLAYER_COMMENT_LENGTH);
        m_platformViewId = image.Text(PLS_TBUF_POS_PLATFORM_VIEW_ID, PLS_PLATFORM_VIEW_ID_LENGTH);
        // This and the block status take a single byte, unlike the four-byte numbers around them;
        // a wider read would draw in neighbouring bytes.
        m_clType = image.Byte(PLS_TBUF_POS_CLTYPE);
        m_userBlockStatus = image.Byte(PLS_TBUF_POS_USER_BLOCK_STATUS);
        m_platformAccountId = image.Text(PLS_TBUF_POS_PLATFORM_ACCOUNT_ID, PLS_PLATFORM_ACCOUNT_ID_LENGTH);
        m_stuff = image.Int32(PLS_TBUF_POS_STUFF);
        m_stuffDecrSpd = image.Int32(PLS_TBUF_POS_STUFF_DECR_SPD);
        m_stuffMax = image.Int32(PLS_TBUF_POS_STUFF_MAX);
        m_nMaxSkillRank = image.Int32(PLS_TBUF_POS_MAX_SKILL_RANK);
        m_nCapLevel = image.Int32(PLS_TBUF_POS_CAP_LEVEL);
        m_nCapSkillLevel = image.Int32(PLS_TBUF_POS_CAP_SKILL_RANK);
        // Completes the balance whose free part ReadBasics took. Both parts are 64 bits wide.
        m_miniKorb.m_paid = image.Int64(PLS_TBUF_POS_MINI_KORB_PAID);
        // Colours travel as one packed number in ABGR order and are kept as floating-point
        // colours, so the conversion happens once per frame and not at each use.
        m_skinBaseColor = Graphics.getFloatColorOfColorABGR(image.Int32(PLS_TBUF_POS_SKIN_BASE_COLOR));
        m_skinShadowColor = Graphics.getFloatColorOfColorABGR(image.Int32(PLS_TBUF_POS_SKIN_SHADOW_COLOR));
        m_paramCalcEquipWeaponMATK = image.Int32(PLS_TBUF_POS_CAL_EQUIP_WEAPON_MATK);
        m_userRankId = image.Int32(PLS_TBUF_POS_USER_RANK_ID);
        m_monsterKillCount = image.Int32(PLS_TBUF_POS_MONSTER_KILL_COUNT);
        m_dropLimitKillMax = image.Int32(PLS_TBUF_POS_DROP_LIMIT_KILL_MAX);
    }

    /// <summary>
    /// The first two positions are shared with layout 12, but the last two come from PLS11, because
    /// the plain names would mean the positions of layout 12. This layout brings no guild and no
    /// fight side, so those fields are left alone.
    /// </summary>
    private void ReadEndOfLayout11(StatusImageReader image)
    {
        m_atkRSpeed = image.Int32(PLS_TBUF_POS_ATK_R_SPD);
        m_nftUserBanInfoBanTypeFlags = image.Int32(PLS_TBUF_POS_NFT_USER_BAN_FLAG);
        m_rstStone = image.Int32(PLS11.PLS_TBUF_POS_RST_STONE);
        m_constantMovementId = image.Int32(PLS11.PLS_TBUF_POS_CONSTANT_MOVEMENT_ID);
    }

    private void ReadEndOfLayout12(StatusImageReader image)
    {
        m_atkRSpeed = image.Int32(PLS_TBUF_POS_ATK_R_SPD);
        m_nftUserBanInfoBanTypeFlags = image.Int32(PLS_TBUF_POS_NFT_USER_BAN_FLAG);
        // Goes through setGuildInfo and not straight to the fields, since only that method
        // compares the old guild with the new one and marks the chat filter.
        setGuildInfo(
            image.Text(PLS_TBUF_POS_GUILD_ID, PLS_GUILD_ID_LENGTH),
            image.Text(PLS_TBUF_POS_GUILD_NAME, PLS_GUILD_NAME_LENGTH),
            image.Text(PLS_TBUF_POS_GUILD_ICON_URL, PLS_GUILD_ICON_URL_LENGTH),
            image.Int32(PLS_TBUF_POS_GUILD_MEMBER_TYPE),
            image.Int32(PLS_TBUF_POS_GUILD_MEMBER_NUM),
            image.Int32(PLS_TBUF_POS_GUILD_MEMBER_MAX));
        m_rstStone = image.Int32(PLS_TBUF_POS_RST_STONE);
        m_constantMovementId = image.Int32(PLS_TBUF_POS_CONSTANT_MOVEMENT_ID);
        // The cast checks nothing: a number without a name in the enum is kept as it is, so a
        // switch over this field needs a default case.
        m_pvpPlayerType = (GameDataSet.PvpPlayerType)image.Int32(PLS_TBUF_POS_PVP_PLAYER_TYPE);
        m_pvpTeamId = image.Int32(PLS_TBUF_POS_PVP_TEAM_ID);
    }

    /// <summary>A value above the maximum is not believed.</summary>
    private void TakeHP(int hp)
    {
        // A negative value becomes 0 before the comparison. With a maximum of 100 and a present HP
        // of 80, a sent -5 gives 0, 60 gives 60, and 120 leaves the 80 untouched.
        hp = Math.Max(hp, 0);
        if (hp <= m_nMaxHP)
        {
            m_nHP = hp;
        }
    }

    /// <summary>
    /// Makes a level of 0 count as 1; other values pass unchanged, negative ones included.
    /// </summary>
    private static int LevelOf(int sent) => sent == 0 ? 1 : sent;

    /// <summary>
    /// The upper 16 bits are the minimum and the lower 16 the maximum: 0x00640096 gives 100 and
    /// 150. The unsigned shift matters when the top bit is set, since 0xFFFF0001 then gives 65535
    /// as its minimum, where &gt;&gt; would give -1. The order of the two is not checked.
    /// </summary>
    private static (int Min, int Max) RangeOf(int packed) => (packed >>> 16, packed & 0xFFFF);
}
