/*
 * Finds a skill by its id in m_skillListAll and names the possible results of a check. The other
 * methods pass straight to NotBuilt.Yet and do not read their arguments.
 */
namespace yxMobile;

/// <summary>Whether a skill can be used now.</summary>
public sealed partial class GameDataSet
{
    public enum SkillEnableResult
    {
        /// <summary>
        /// OK is 0 and thus the default of the type, so an unset result reads as usable.
        /// </summary>
        OK, NULL, MP, HP, CHARGE, DOWNTIME, CASTING, NOTARGET, RANGE, MONSLOCKED, ITEM_BROKEN
    }

    public bool checkSkillDowntime(int skillId) => NotBuilt.Yet<bool>();

    public bool checkElementalCharge(int skillId) => NotBuilt.Yet<bool>();

    public bool checkSkillNeedMana(int skillId) => NotBuilt.Yet<bool>();

    public bool checkSkillNeedHp(int skillId) => NotBuilt.Yet<bool>();

    public SkillEnableResult checkSkillTargetRange(int skillId) => NotBuilt.Yet<SkillEnableResult>();

    /// <summary>
    /// Null for an id that is not in the dictionary, so callers must handle a missing skill.
    /// </summary>
    public SkillDataSet? getSkillDataSetFromAll(int skillId) => m_skillListAll.GetValueOrDefault(skillId);

    public void recvItemSkillInfoNotify(BinaryAdapter body) => NotBuilt.Yet();
}
