/*
 * Decides whether the character can use a skill at this moment. isSkillEnable looks the skill up
 * by id and runs the single checks in a fixed order, from cost through charge and cool-down to
 * target and broken item, so the first failure decides the answer. The checks can also be called
 * alone, and then an unknown skill fails. Cool-downs come from m_skillStatus, which a server
 * message replaces as a whole. checkSkillBuffLine and checkItemBuffLine stand outside that order.
 */
namespace yxMobile;

/// <summary>Whether a skill can be used now. The server checks the same.</summary>
public sealed partial class GameDataSet
{
    public enum SkillEnableResult
    {
        OK, NULL, MP, HP, CHARGE, DOWNTIME, CASTING, NOTARGET, RANGE, MONSLOCKED, ITEM_BROKEN
    }

    /// <returns>The first reason against it.</returns>
    public SkillEnableResult isSkillEnable(int skillId, bool checkParamMana, bool checkParamEtc, bool checkParamRange) =>
        getSkillDataSetFromAll(skillId) switch
        {
            null => SkillEnableResult.NULL,
            var skill when checkParamMana && !checkSkillNeedMana(skill) => SkillEnableResult.MP,
            var skill when checkParamEtc && !checkSkillNeedHp(skill) => SkillEnableResult.HP,
            _ when !checkElementalCharge(skillId) => SkillEnableResult.CHARGE,
            _ when !checkSkillDowntime(skillId) => SkillEnableResult.DOWNTIME,
            _ when checkParamRange && checkSkillTargetRange(skillId) is not SkillEnableResult.OK and var reason => reason,
            { m_isOffSkill: true } => SkillEnableResult.ITEM_BROKEN,
            _ => SkillEnableResult.OK,
        };

    /// <returns>The largest number when it cannot be paid at all.</returns>
    public int getSkillNeedMana(SkillDataSet? skill) => skill?.getTotalNeedMana(getMyMaxMana()) ?? int.MaxValue;

    /// <summary>
    /// With a fixed cost of 10, a rate of 5 and a maximum of 1000 HP the need is 10 + 50 = 60;
    /// checkSkillNeedHp then refuses at 60 HP and passes at 61.
    /// </summary>
    public int getSkillNeedHp(SkillDataSet? skill) => skill?.getTotalNeedHp(getMyMaxHp()) ?? int.MaxValue;

    public bool checkSkillNeedMana(int skillId) => checkSkillNeedMana(getSkillDataSetFromAll(skillId));

    /// <summary>
    /// The largest number means unpayable and is ruled out first, because &lt;= would let it pass
    /// if MP held that same number. The HP check compares with &lt; and needs no such step. Exactly
    /// enough MP is enough.
    /// </summary>
    public bool checkSkillNeedMana(SkillDataSet? skill) => getSkillNeedMana(skill) is not int.MaxValue and var need && need <= getMyMana();

    public bool checkSkillNeedHp(int skillId) => checkSkillNeedHp(getSkillDataSetFromAll(skillId));

    /// <summary>A skill may not take the last point.</summary>
    public bool checkSkillNeedHp(SkillDataSet? skill) => getSkillNeedHp(skill) < getMyHp();

    public bool checkElementalCharge(int skillId) =>
        getSkillDataSetFromAll(skillId) is { } skill && (!skill.m_isElementalCharge || isUseElementalCharge(skill.m_needEp));

    /// <summary>A line stays blocked until the server takes it off the list, also when its time has run out here.</summary>
    public bool checkSkillDowntime(int skillId)
    {
        if (getSkillDataSetFromAll(skillId) is not { } skill)
        {
            return false;
        }
        foreach (SkillStatusSet line in m_skillStatus ?? [])
        {
            // The base time keeps the line blocked after the local countdown: if 3000 of 5000 ms
            // were left on arrival, getUpdateTime gives -1000 after 4000 ms, yet 5000 still
            // blocks. Only an entry with both times at 1 or less lets the skill through.
            if (line.getLineId() == skill.m_buffLine && (line.getUpdateTime() > 1 || line.m_baseTime > 1))
            {
                return false;
            }
        }
        return true;
    }

    public SkillEnableResult checkSkillTargetRange(int skillId)
    {
        if (getSkillDataSetFromAll(skillId) is not { } skill)
        {
            return SkillEnableResult.NULL;
        }
        // These skills need no selected target, so this must stand before getSelect; otherwise
        // they would be refused with NOTARGET whenever nothing is selected.
        if (skill.m_targetRange < 0 || skill.m_targetType == SKILLTGT_TYPE_SELF || skill.m_subTargetType == SKILLSUBTGT_TYPE_SELECT_ON)
        {
            return SkillEnableResult.OK;
        }
        if (Objects.getSelect() is not { } target)
        {
            return SkillEnableResult.NOTARGET;
        }
        // A target of the wrong kind is reported as RANGE too. A distance equal to the range still
        // passes.
        if (!target.okTargetType(skill.m_targetType) || target.calcAttackDist(m_myPos, m_myModelAddBattleRadiusXZ) > skill.m_targetRange)
        {
            return SkillEnableResult.RANGE;
        }
        // Tested last, so a locked monster that is out of reach is reported as RANGE.
        bool locked = skill.m_targetType == SKILLTGT_TYPE_MONSTER && target.isMonster() && target.isMonsterLockedState();
        return locked ? SkillEnableResult.MONSLOCKED : SkillEnableResult.OK;
    }

    /// <summary>No buff of the skill's line works on the character.</summary>
    public bool checkSkillBuffLine(int skillId)
    {
        if (getSkillDataSetFromAll(skillId) is not { } skill)
        {
            return false;
        }
        foreach (PlayerDataSet.Buff_Detail buff in m_myStatus.m_buff_detail ?? [])
        {
            if (buff.m_buffLine == skill.m_buffLine)
            {
                return false;
            }
        }
        return true;
    }

    /// <summary>The item's line does not cool down.</summary>
    public bool checkItemBuffLine(ItemDataSet? item) => item is not null && getSkillStatusSet(item) is null;

    public void addMonsterOtherLockedMessage(string name) => ShowRefusal(Texts.MES_INDEX_YXMOBILE_03044);

    public void addNpcNotAvailableSkillMessage() => ShowRefusal(Texts.MES_INDEX_NPC_NOT_AVAILABLE_SKILL_MESSAGE);

    private static void ShowRefusal(string text) => Attacks.setDispText(text, 255, 0, 0, time: 1000, true);
}
