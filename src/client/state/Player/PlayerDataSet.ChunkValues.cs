/*
 * Stores the value of a one-value status chunk in the matching field of the player record.
 * ReadChunk tries the four tables in the order basic, combat, point, later and stops at the first
 * that answers true. A matching case reads its value from the body, while an unmatched type reads
 * nothing, so the next table finds the reader still at the start of the value. The last table also
 * takes the layout, because some of its types count only from a certain layout on.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The status chunks that hold a single value. Each table answers false for a type that is not its own.</summary>
public sealed partial class PlayerDataSet
{
    /// <summary>
    /// Goes first in ReadChunk, so a type listed here does not reach the other tables. The compiler
    /// rejects a repeated constant only within one switch; a type entered in a second table as well
    /// would be taken here without a warning.
    /// </summary>
    private bool ReadBasicChunk(int type, BinaryAdapter body)
    {
        // Each read must have the width that the type has in the message. A wrong width gives a
        // wrong value here but does not upset the next chunk, because ReadChunk moves to the end
        // of the block afterwards.
        switch (type)
        {
            // Hands the value to TakeHP instead of setting m_nHP here, unlike mana in the next
            // case, so a change to how received health is handled belongs in TakeHP.
            case SV_PLSTATUS_HP: TakeHP(body.readInt32()); break;
            case SV_PLSTATUS_MANA: m_nMana = body.readInt32(); break;
            // The number passes through LevelOf before it is kept, whereas the skill, menu,
            // maximum and cap levels in the later tables are stored just as they arrive.
            case SV_PLSTATUS_LEVEL: m_nLevel = LevelOf(body.readInt32()); break;
            case SV_PLSTATUS_EXP: m_nExp = body.readInt32(); break;
            case SV_PLSTATUS_CONDITION: m_nCondition = body.readInt32(); break;
            // Fills only the free part of m_miniKorb, as a 64-bit number. The paid part has a
            // chunk of its own in ReadLaterChunk, so the two can arrive apart and neither read
            // touches the other.
            case SV_PLSTATUS_MINI_KORB_FREE: m_miniKorb.m_free = body.readInt64(); break;
            case SV_PLSTATUS_MAXHP: m_nMaxHP = body.readInt32(); break;
            case SV_PLSTATUS_MAXMANA: m_nMaxMana = body.readInt32(); break;
            // The type speaks of experience and the field of a level, but the number is stored
            // unconverted. NEXTSKILLEXP and m_nNextSkillLevel pair up the same way in
            // ReadCombatChunk.
            case SV_PLSTATUS_NEXTEXP: m_nNextLevel = body.readInt32(); break;
            case SV_PLSTATUS_NAME: SetName(body.readSz2()); break;
            case SV_PLSTATUS_CLASS: m_nClass = body.readInt32(); break;
            case SV_PLSTATUS_ATTACK: m_nAttackPoint = body.readInt32(); break;
            case SV_PLSTATUS_DEFENSE: m_nDefensePoint = body.readInt32(); break;
            case SV_PLSTATUS_SEX: m_nSex = body.readInt32(); break;
            case SV_PLSTATUS_FACE: m_nFace = body.readInt32(); break;
            case SV_PLSTATUS_HAIRTYPE: m_nHairType = body.readInt32(); break;
            case SV_PLSTATUS_HAIRCOLOR: m_nHairColor = body.readInt32(); break;
            case SV_PLSTATUS_NOWEXP: m_nNowExp = body.readInt32(); break;
            case SV_PLSTATUS_STR: m_nStrPoint = body.readInt32(); break;
            case SV_PLSTATUS_VIT: m_nVitPoint = body.readInt32(); break;
            case SV_PLSTATUS_AGI: m_nAgiPoint = body.readInt32(); break;
            case SV_PLSTATUS_INT: m_nIntPoint = body.readInt32(); break;
            case SV_PLSTATUS_MND: m_nMndPoint = body.readInt32(); break;
            case SV_PLSTATUS_DEX: m_nDexPoint = body.readInt32(); break;
            case SV_PLSTATUS_MYPAGE_NICKNAME: m_stMyPageNickname = body.readSz2(); break;
            case SV_PLSTATUS_MYPAGE_COMMENT: m_stMyPageComment = body.readSz2(); break;
            case SV_PLSTATUS_MYPAGE_SEX: m_stMyPageSex = body.readSz2(); break;
            case SV_PLSTATUS_MYPAGE_AVATAR_IMG_URL: m_stMyPageAvatarImgUrl = body.readSz2(); break;
            // SetStatus does not carry this address over, so a record filled by copying still has
            // the one it had before.
            case SV_PLSTATUS_MYPAGE_MYPAGE_URL: m_stMyPageMypageUrl = body.readSz2(); break;
            // From here to DEX_PS come the effect shares of stats whose totals are read above.
            // Total and share are separate chunks, so one can change while the other keeps its
            // earlier value until its own chunk comes.
            case SV_PLSTATUS_MAXHP_PS: m_nMaxHPPs = body.readInt32(); break;
            case SV_PLSTATUS_MAXMP_PS: m_nMaxMPPs = body.readInt32(); break;
            case SV_PLSTATUS_ATK_PS: m_nAttackPointPs = body.readInt32(); break;
            case SV_PLSTATUS_DEF_PS: m_nDefensePointPs = body.readInt32(); break;
            case SV_PLSTATUS_STR_PS: m_nStrPointPs = body.readInt32(); break;
            case SV_PLSTATUS_VIT_PS: m_nVitPointPs = body.readInt32(); break;
            case SV_PLSTATUS_AGI_PS: m_nAgiPointPs = body.readInt32(); break;
            case SV_PLSTATUS_INT_PS: m_nIntPointPs = body.readInt32(); break;
            case SV_PLSTATUS_MND_PS: m_nMndPointPs = body.readInt32(); break;
            case SV_PLSTATUS_DEX_PS: m_nDexPointPs = body.readInt32(); break;
            case SV_PLSTATUS_DESIGNATION: m_designationName = body.readSz2(); break;
            case SV_PLSTATUS_NAME_ID: m_nameId = body.readSz2(); break;
            // The three axes come in separate chunks, so between them the position can be a mix of
            // old and new values.
            case SV_PLSTATUS_POS_X: m_posX = body.readInt32(); break;
            case SV_PLSTATUS_POS_Y: m_posY = body.readInt32(); break;
            case SV_PLSTATUS_POS_Z: m_posZ = body.readInt32(); break;
            case SV_PLSTATUS_ATK_R_DLY: m_nAtkRDly = body.readInt32(); break;
            case SV_PLSTATUS_ATK_R_DLY_PS: m_nAtkRDlyPs = body.readInt32(); break;
            // Read through Int8, which throws InvalidDataException when no byte is left and widens
            // the byte to an int.
            case SV_PLSTATUS_APP_PLATFORM_TYPE: m_appPlatformType = Int8(body); break;
            case SV_PLSTATUS_ELEMENTAL_POWER: m_elementalPower = body.readInt32(); break;
            case SV_PLSTATUS_MATK: m_nMATK = body.readInt32(); break;
            case SV_PLSTATUS_MDEF: m_nMDEF = body.readInt32(); break;
            case SV_PLSTATUS_CASTING_SPD: m_nCastingSpeed = body.readInt32(); break;
            case SV_PLSTATUS_TRACKING_QUEST_ID: m_trackingQuestId = body.readInt32(); break;
            case SV_PLSTATUS_TRACKING_TARGET_GROUP_ID: m_trackingTargetGroupId = body.readInt32(); break;
            case SV_PLSTATUS_TRACKING_TARGET_CHARACTER_ID: m_trackingTargetCharacterId = body.readInt32(); break;
            // Two numbers in one chunk. The elements of a tuple are evaluated from left to right,
            // so the first number is X and the second Z: 120 followed by 45 gives X 120 and Z 45.
            // Swapping the order on one side alone would swap the axes.
            case SV_PLSTATUS_TRACKING_TARGET_POS: (m_trackingTargetPosX, m_trackingTargetPosZ) = (body.readInt32(), body.readInt32()); break;
            // Nothing has been read on this path. A read placed before the switch would shift the
            // value for the tables that follow.
            default: return false;
        }
        return true;
    }

    /// <summary>
    /// Reached only for types that ReadBasicChunk has turned down. Which table a type stands in
    /// does not change the result, as long as it has a case in one of them only.
    /// </summary>
    private bool ReadCombatChunk(int type, BinaryAdapter body)
    {
        switch (type)
        {
            case SV_PLSTATUS_SKILLLEVEL: m_nSkillLevel = body.readInt32(); break;
            case SV_PLSTATUS_SKILLEXP: m_nSkillExp = body.readInt32(); break;
            case SV_PLSTATUS_NOWSKILLEXP: m_nNowSkillExp = body.readInt32(); break;
            case SV_PLSTATUS_NEXTSKILLEXP: m_nNextSkillLevel = body.readInt32(); break;
            case SV_PLSTATUS_MENU_LEVEL: m_nMenuLevel = body.readInt32(); break;
            case SV_PLSTATUS_MAX_LEVEL: m_nMaxLevel = body.readInt32(); break;
            case SV_PLSTATUS_TRACKING_MENU_AREA_WARP_ID: m_trackingMenuAreaWarpId = body.readInt32(); break;
            // The kit types are spelled with DR and their fields with DU; the three pairs match by
            // the rest of the name, Comp, Sep and Repair.
            case SV_PLSTATUS_NUM_DELI_DRCOMPKIT: m_numDeliDUCompKit = body.readInt32(); break;
            case SV_PLSTATUS_NUM_DELI_DRSEPKIT: m_numDeliDUSepKit = body.readInt32(); break;
            case SV_PLSTATUS_NUM_DELI_DRREPAIRKIT: m_numDeliDURepairKit = body.readInt32(); break;
            case SV_PLSTATUS_GACHA_LEVEL: m_gachaLevel = body.readInt32(); break;
            case SV_PLSTATUS_AVOID: m_avoid = body.readInt32(); break;
            case SV_PLSTATUS_HIT: m_hit = body.readInt32(); break;
            case SV_PLSTATUS_HEAL: m_heal = body.readInt32(); break;
            case SV_PLSTATUS_PCRIT_RATE: m_pcrit = body.readInt32(); break;
            case SV_PLSTATUS_MCRIT_RATE: m_mcrit = body.readInt32(); break;
            case SV_PLSTATUS_RST_PHYSICAL: m_rstPhysical = body.readInt32(); break;
            case SV_PLSTATUS_RST_FIRE: m_rstFire = body.readInt32(); break;
            case SV_PLSTATUS_RST_WIND: m_rstWind = body.readInt32(); break;
            case SV_PLSTATUS_RST_WATER: m_rstWater = body.readInt32(); break;
            case SV_PLSTATUS_RST_EARTH: m_rstEarth = body.readInt32(); break;
            case SV_PLSTATUS_RST_HOLY: m_rstHoly = body.readInt32(); break;
            case SV_PLSTATUS_RST_DARK: m_rstDark = body.readInt32(); break;
            case SV_PLSTATUS_RST_CRITICAL: m_rstCritical = body.readInt32(); break;
            case SV_PLSTATUS_RST_SLEEP: m_rstSleep = body.readInt32(); break;
            case SV_PLSTATUS_RST_STUN: m_rstStun = body.readInt32(); break;
            case SV_PLSTATUS_RST_MAGIC: m_rstMagic = body.readInt32(); break;
            case SV_PLSTATUS_RST_SILENCE: m_rstSilence = body.readInt32(); break;
            case SV_PLSTATUS_RST_ROOT: m_rstRoot = body.readInt32(); break;
            case SV_PLSTATUS_RST_SNARE: m_rstSnare = body.readInt32(); break;
            case SV_PLSTATUS_GUARD: m_guard = body.readInt32(); break;
            // One int carries both ends of the range, and RangeOf splits it into minimum and
            // maximum, in that order. The two critical damage rates below are packed likewise, so
            // both ends change together.
            case SV_PLSTATUS_GUARD_EFFECT: (m_guardEffectMin, m_guardEffectMax) = RangeOf(body.readInt32()); break;
            // A single number, although it stands among the ranges; GetValue returns it for
            // DEF_DMG_RATE.
            case SV_PLSTATUS_DEF_EFFECT: m_defEffect = body.readInt32(); break;
            case SV_PLSTATUS_PCRIT_DMG_RATE: (m_pcritDmgRateMin, m_pcritDmgRateMax) = RangeOf(body.readInt32()); break;
            case SV_PLSTATUS_MCRIT_DMG_RATE: (m_mcritDmgRateMin, m_mcritDmgRateMax) = RangeOf(body.readInt32()); break;
            case SV_PLSTATUS_RST_POISON: m_rstPoison = body.readInt32(); break;
            default: return false;
        }
        return true;
    }

    /// <summary>
    /// Base, plain and better points each take six types, one for each attribute. The better set
    /// stands further down, after the first CAL values, so a change that concerns one attribute has
    /// three places to visit.
    /// </summary>
    private bool ReadPointChunk(int type, BinaryAdapter body)
    {
        switch (type)
        {
            case SV_PLSTATUS_STR_STPT_BASE: m_ptBaseSTR = body.readInt32(); break;
            case SV_PLSTATUS_VIT_STPT_BASE: m_ptBaseVIT = body.readInt32(); break;
            case SV_PLSTATUS_AGI_STPT_BASE: m_ptBaseAGI = body.readInt32(); break;
            case SV_PLSTATUS_INT_STPT_BASE: m_ptBaseINT = body.readInt32(); break;
            case SV_PLSTATUS_MND_STPT_BASE: m_ptBaseMND = body.readInt32(); break;
            case SV_PLSTATUS_DEX_STPT_BASE: m_ptBaseDEX = body.readInt32(); break;
            case SV_PLSTATUS_STR_ST_POINT: m_ptSTR = body.readInt32(); break;
            case SV_PLSTATUS_VIT_ST_POINT: m_ptVIT = body.readInt32(); break;
            case SV_PLSTATUS_AGI_ST_POINT: m_ptAGI = body.readInt32(); break;
            case SV_PLSTATUS_INT_ST_POINT: m_ptINT = body.readInt32(); break;
            case SV_PLSTATUS_MND_ST_POINT: m_ptMND = body.readInt32(); break;
            case SV_PLSTATUS_DEX_ST_POINT: m_ptDEX = body.readInt32(); break;
            case SV_PLSTATUS_TOTAL_ST_POINT: m_totalStPoint = body.readInt32(); break;
            case SV_PLSTATUS_LEFT_ST_POINT: m_leftStPoint = body.readInt32(); break;
            case SV_PLSTATUS_LEFT_ST_RESET: m_leftStResetCount = body.readInt32(); break;
            case SV_PLSTATUS_TOTAL_SKILL_ST_POINT: m_totalSkillStPoint = body.readInt32(); break;
            case SV_PLSTATUS_LEFT_SKILL_ST_POINT: m_leftSkillStPoint = body.readInt32(); break;
            case SV_PLSTATUS_LEFT_SKILL_ST_RESET: m_leftSkillStResetCount = body.readInt32(); break;
            // Only the bit pattern matters, so the signed number is reinterpreted as unsigned. The
            // unchecked keeps a set top bit from throwing in a build with overflow checks:
            // -2147483648 becomes 0x80000000.
            case SV_PLSTATUS_HAS_JOB_BIT: m_hasJobBit = unchecked((uint)body.readInt32()); break;
            // The CAL parameters are stored as received and no formula is applied here. The one
            // for the weapon's MATK is read in ReadLaterChunk.
            case SV_PLSTATUS_CAL_LEVEL_HP: m_paramCalcLevelHp = body.readInt32(); break;
            case SV_PLSTATUS_CAL_JOB_HP_RATE: m_paramCalcJobHpRate = body.readInt32(); break;
            case SV_PLSTATUS_CAL_LEVEL_MP: m_paramCalcLevelMp = body.readInt32(); break;
            case SV_PLSTATUS_CAL_JOB_MP_RATE: m_paramCalcJobMpRate = body.readInt32(); break;
            case SV_PLSTATUS_CAL_RST_CRITICAL: m_paramCalcRstCritical = body.readInt32(); break;
            case SV_PLSTATUS_CAL_AVOID_RATE: m_paramCalcAvoidRate = body.readInt32(); break;
            case SV_PLSTATUS_CAL_CRITICAL_HIT_RATE: m_paramCalcCriticalHitRate = body.readInt32(); break;
            case SV_PLSTATUS_CAL_CRITICAL_MAGIC_RATE: m_paramCalcCriticalMagicRate = body.readInt32(); break;
            case SV_PLSTATUS_CAL_LEVEL_ATK: m_paramCalcLevelATK = body.readInt32(); break;
            case SV_PLSTATUS_CAL_ADJUST_STR_RATE: m_paramCalcAdjustStrRate = body.readInt32(); break;
            case SV_PLSTATUS_CAL_EQUIP_WEAPON_ATK: m_paramCalcEquipWeaponATK = body.readInt32(); break;
            case SV_PLSTATUS_STR_ST_BETTER_POINT: m_ptBetterSTR = body.readInt32(); break;
            case SV_PLSTATUS_VIT_ST_BETTER_POINT: m_ptBetterVIT = body.readInt32(); break;
            case SV_PLSTATUS_AGI_ST_BETTER_POINT: m_ptBetterAGI = body.readInt32(); break;
            case SV_PLSTATUS_INT_ST_BETTER_POINT: m_ptBetterINT = body.readInt32(); break;
            case SV_PLSTATUS_MND_ST_BETTER_POINT: m_ptBetterMND = body.readInt32(); break;
            case SV_PLSTATUS_DEX_ST_BETTER_POINT: m_ptBetterDEX = body.readInt32(); break;
            // These class bits stay signed, unlike m_hasJobBit, so they are negative when the top
            // bit is set. Test them with a mask and not with a comparison such as greater than 0.
            case SV_PLSTATUS_CLASS_SAMODE_STATUS: m_saModeStatusClassBit = body.readInt32(); break;
            case SV_PLSTATUS_CLASS_SAMODE_SKILL_TREE: m_saModeSkillTreeClassBit = body.readInt32(); break;
            case SV_PLSTATUS_CAL_LEVEL_STR: m_paramCalcLevelSTR = body.readInt32(); break;
            case SV_PLSTATUS_MENU_SUB_LEVEL: m_nMenuSubLevel = body.readInt32(); break;
            case SV_PLSTATUS_CAL_LEVEL_DEFENCE: m_paramCalcLevelDefence = body.readInt32(); break;
            case SV_PLSTATUS_CAL_JOB_DEFENCE_RATE: m_paramCalcJobDefenceRate = body.readInt32(); break;
            case SV_PLSTATUS_ELEMENTAL_CHARGE_MAX: m_elementalChargeMax = body.readInt32(); break;
            default: return false;
        }
        return true;
    }

    /// <summary>
    /// The guards compare layouts with &gt;=, so the values of StatusLayout must rise from older to
    /// newer; a new layout then keeps the types of the earlier ones without a change here.
    /// </summary>
    private bool ReadLaterChunk(int type, BinaryAdapter body, StatusLayout layout)
    {
        switch (type)
        {
            case SV_PLSTATUS_PLAYER_COMMENT: m_playerComment = body.readSz2(); break;
            case SV_PLSTATUS_PLATFORM_VIEW_ID: m_platformViewId = body.readSz2(); break;
            case SV_PLSTATUS_CLTYPE: m_clType = Int8(body); break;
            case SV_PLSTATUS_USER_BLOCK_STATUS: m_userBlockStatus = Int8(body); break;
            case SV_PLSTATUS_PLATFORM_ACCOUNT_ID: m_platformAccountId = body.readSz2(); break;
            case SV_PLSTATUS_STUFF: m_stuff = body.readInt32(); break;
            case SV_PLSTATUS_STUFF_DECR_SPD: m_stuffDecrSpd = body.readInt32(); break;
            case SV_PLSTATUS_STUFF_MAX: m_stuffMax = body.readInt32(); break;
            case SV_PLSTATUS_MAX_SKILL_RANK: m_nMaxSkillRank = body.readInt32(); break;
            case SV_PLSTATUS_CAP_LEVEL: m_nCapLevel = body.readInt32(); break;
            case SV_PLSTATUS_CAP_SKILL_RANK: m_nCapSkillLevel = body.readInt32(); break;
            case SV_PLSTATUS_MINI_KORB_PAID: m_miniKorb.m_paid = body.readInt64(); break;
            // The packed int is converted before it is stored, so both skin fields hold a float
            // colour and not the number from the message.
            case SV_PLSTATUS_SKIN_BASE_COLOR: m_skinBaseColor = Graphics.getFloatColorOfColorABGR(body.readInt32()); break;
            case SV_PLSTATUS_SKIN_SHADOW_COLOR: m_skinShadowColor = Graphics.getFloatColorOfColorABGR(body.readInt32()); break;
            case SV_PLSTATUS_CAL_EQUIP_WEAPON_MATK: m_paramCalcEquipWeaponMATK = body.readInt32(); break;
            // A guard that fails sends the type on to the default, as if it were unknown. With
            // Layout10, ATK_R_SPD gets false from this table and from the checks after it, so
            // ReadChunk skips the bytes and m_atkRSpeed keeps its value.
            case SV_PLSTATUS_ATK_R_SPD when layout >= StatusLayout.Layout11: m_atkRSpeed = body.readInt32(); break;
            case SV_PLSTATUS_NFT_USER_BAN_INFO_FLAG when layout >= StatusLayout.Layout11: m_nftUserBanInfoBanTypeFlags = body.readInt32(); break;
            case SV_PLSTATUS_RST_STONE when layout >= StatusLayout.Layout11: m_rstStone = body.readInt32(); break;
            // The cast does not check the number, so the field can hold a value that PvpPlayerType
            // does not name; a switch on it needs a default.
            case SV_PLSTATUS_PVP_PLAYER_TYPE when layout >= StatusLayout.Layout12: m_pvpPlayerType = (PvpPlayerType)body.readInt32(); break;
            case SV_PLSTATUS_PVP_TEAM_ID when layout >= StatusLayout.Layout12: m_pvpTeamId = body.readInt32(); break;
            // False does not yet mean unknown here: ReadChunk goes on to the chunks with several
            // values and then to the types it passes over on purpose.
            default: return false;
        }
        return true;
    }
}
