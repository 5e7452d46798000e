/*
 * Reads three separate words of bits, m_stateFlags, m_stateFlags2 and m_GMStatusFlags, together
 * with the character's group, friend state and lock state. Some answers ask for the group first,
 * since a flag may count only for monsters or NPCs. okTargetType builds on these questions to
 * decide whether a skill can be used on the character; it treats TargetPC and TargetOtherPC alike
 * and refuses a target type it does not know.
 */
namespace yxMobile;

/// <summary>The state flags of a character: what may be done with it, and how it shows.</summary>
public sealed partial class DrawObjectManagerObject
{
    public const int STATE_FLAG_NO_ROTATE = 0x1;
    public const int STATE_FLAG_NO_TARGET = 0x2;
    public const int STATE_FLAG_ALWAYS_VISIBLE = 0x4;
    public const int STATE_FLAG_TREASURE_BOX = 0x8;
    public const int STATE_FLAG_NO_SHADOW = 0x10;
    public const int STATE_FLAG_DEAD_TALK = 0x20;
    public const int STATE_FLAG_NO_TOUCH = 0x40;
    public const int STATE_FLAG_APPLY_SKILL_EFFECT = 0x80;
    public const int STATE_FLAG_ENABLE_TRADE_UI = 0x100;
    public const int STATE_FLAG_ENABLE_GROUND_Y = 0x200;
    public const int STATE_FLAG_NO_HIT_GROUND = 0x400;
    public const int STATE_FLAG_IS_BOSS = 0x1000000;

    /// <summary>
    /// The collect state is a number in bits 16 to 19, not a set of flags: 0x30000 is a state of
    /// its own, though it holds the bits of 0x10000 and 0x20000. Mask first, then compare for
    /// equality.
    /// </summary>
    public const int STATE_FLAG_COLLECT_MASK = 0xF0000;
    public const int STATE_FLAG_COLLECT_NONE = 0x0;
    public const int STATE_FLAG_COLLECT_REGIST = 0x10000;
    public const int STATE_FLAG_COLLECT_NORMAL = 0x20000;
    public const int STATE_FLAG_BOOK_FLAG = 0x30000;
    public const int STATE_FLAG_COLLECT_NORMAL_AND_BOOK_FLAG = 0x40000;
    /// <summary>
    /// Bits 20 to 23 hold a count from 0 to 15; the boss flag lies just above, at bit 24.
    /// </summary>
    public const int STATE_FLAG_BURST_COMBO_MASK = 0xF00000;
    public const int STATE_FLAG_BURST_COMBO_SHIFT = 20;

    /// <summary>
    /// These belong to m_stateFlags2 and reuse the low bits: 0x2 is no target in m_stateFlags, but
    /// always show the name here.
    /// </summary>
    public const int STATE_FLAG2_NO_CL_WOBBLE = 0x1;
    public const int STATE_FLAG2_ALWAYS_SHOW_NAME = 0x2;
    public const int STATE_FLAG2_ALWAYS_SHOW_HPBAR = 0x4;
    public const int STATE_FLAG2_ENABLE_ATTACK_TO = 0x8;
    public const int STATE_FLAG2_PVP_SKILL_AFFECT_TO = 0x10;
    public const int STATE_FLAG2_PVP_ALLY_SKILL_AFFECT_TO = 0x20;
    public const int STATE_FLAG2_NO_NAME_BB = 0x40;

    private const int GMStatusHidden = 0x2;
    private const int GMStatusFly = 0x100;

    // Lock states in which a monster is somebody else's
    private const int OtherLocked = 2, OverLocked = 4, OtherLockedForRaid = 7;

    // Whom a skill can be used on
    private const int TargetFree = 0, TargetPC = 1, TargetMonster = 2, TargetSelf = 3, TargetDeadPC = 4, TargetOtherPC = 5, TargetNPC = 6;

    public bool isPC() => m_characterGroupId == GameDataSet.OBJECT_GROUP_PC;

    public bool isMonster() => m_characterGroupId == GameDataSet.OBJECT_GROUP_MONSTER;

    public bool isNPC() => m_characterGroupId == GameDataSet.OBJECT_GROUP_NPC;

    public bool isStateFlag_NoRotate() => (m_stateFlags & STATE_FLAG_NO_ROTATE) != 0;

    public bool isStateFlag_NoTarget() => (m_stateFlags & STATE_FLAG_NO_TARGET) != 0;

    /// <summary>
    /// CharacterValues.IsScenery needs this flag and the no-target flag together, 0x6.
    /// </summary>
    public bool isStateFlag_AlwaysVisible() => (m_stateFlags & STATE_FLAG_ALWAYS_VISIBLE) != 0;

    /// <summary>
    /// On a monster or a player the bit is ignored.
    /// </summary>
    public bool isStateFlag_TreasureBox() => isNPC() && (m_stateFlags & STATE_FLAG_TREASURE_BOX) != 0;

    public bool isStateFlag_NoShadow() => (m_stateFlags & STATE_FLAG_NO_SHADOW) != 0;

    public bool isStateFlag_DeadTalk() => (m_stateFlags & STATE_FLAG_DEAD_TALK) != 0;

    public bool isStateFlag_NoTouch() => (m_stateFlags & STATE_FLAG_NO_TOUCH) != 0;

    public bool isStateFlag_ApplySkillEffect() => (m_stateFlags & STATE_FLAG_APPLY_SKILL_EFFECT) != 0;

    public bool isStateFlag_NoHitGround() => (m_stateFlags & STATE_FLAG_NO_HIT_GROUND) != 0;

    [Spare]
    public bool isStateFlag_Boss() => isMonster() && (m_stateFlags & STATE_FLAG_IS_BOSS) != 0;

    public bool isStateFlag_AlwaysShowName() => (m_stateFlags2 & STATE_FLAG2_ALWAYS_SHOW_NAME) != 0;

    public bool isStateFlag_AlwaysShowHpBar() => (m_stateFlags2 & STATE_FLAG2_ALWAYS_SHOW_HPBAR) != 0;

    public bool isStateFlag_EnableAttackTo() => (m_stateFlags2 & STATE_FLAG2_ENABLE_ATTACK_TO) != 0;

    public bool isStateFlag_PvpSkillAffectTo() => (m_stateFlags2 & STATE_FLAG2_PVP_SKILL_AFFECT_TO) != 0;

    public bool isStateFlag_PvpAllySkillAffectTo() => (m_stateFlags2 & STATE_FLAG2_PVP_ALLY_SKILL_AFFECT_TO) != 0;

    public bool isStateFlag_NoNameBB() => (m_stateFlags2 & STATE_FLAG2_NO_NAME_BB) != 0;

    /// <summary>
    /// The result is not shifted, so it compares directly with the constants under the mask:
    /// 0x320000 gives 0x20000.
    /// </summary>
    public int getStateFlag_CollectState() => isMonster() ? m_stateFlags & STATE_FLAG_COLLECT_MASK : STATE_FLAG_COLLECT_NONE;

    /// <summary>
    /// Shifted down to a plain number: 0x320000 masked is 0x300000, and moved 20 bits gives 3.
    /// </summary>
    [Spare]
    public int getBurstComboCount() => isMonster() ? (m_stateFlags & STATE_FLAG_BURST_COMBO_MASK) >> STATE_FLAG_BURST_COMBO_SHIFT : 0;

    /// <summary>
    /// Monsters can be attacked without the flag; players and NPCs need it.
    /// </summary>
    public bool isEnableAttackTo() => isMonster() || isStateFlag_EnableAttackTo();

    /// <summary>
    /// Monsters and NPCs pass without the flag. okTargetType uses this for TargetFree.
    /// </summary>
    public bool isPvpSkillAffectTo() => isMonster() || isNPC() || isStateFlag_PvpSkillAffectTo();

    /// <summary>
    /// No group passes by itself here, unlike the two above; okTargetType also demands a player.
    /// </summary>
    public bool isPvpAllySkillAffectTo() => isStateFlag_PvpAllySkillAffectTo();

    public bool isGMStatusFly() => (m_GMStatusFlags & GMStatusFly) != 0;

    /// <summary>A game master who does not want to be seen.</summary>
    public bool IsGMStatusHidden => (m_GMStatusFlags & GMStatusHidden) != 0;

    /// <summary>
    /// The group is not checked; any lock state but 2, 4 and 7 gives false.
    /// </summary>
    public bool isMonsterLockedState() => m_monsterLockState is OtherLocked or OverLocked or OtherLockedForRaid;

    /// <summary>
    /// Any friend state other than 0 rules out an invitation.
    /// </summary>
    public bool isFriendInvitePermission() => m_friendState == 0;

    /// <summary>Whether a skill with this target type can be used on the character.</summary>
    public bool okTargetType(int targetType) => targetType switch
    {
        TargetFree => isPvpSkillAffectTo(),
        TargetPC or TargetOtherPC => isPC() && isPvpAllySkillAffectTo(),
        TargetMonster => isEnableAttackTo(),
        TargetSelf => true,
        TargetDeadPC => isPC() && m_hp <= 0 && isPvpAllySkillAffectTo(),
        TargetNPC => isNPC(),
        _ => false,
    };
}
