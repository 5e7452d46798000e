namespace yxMobile;

/// <summary>The skill trees of all classes, as the server describes them. It is replaced as a whole, never edited.</summary>
public sealed partial class SkillTreeDataSet
{
    /// <summary>By class id.</summary>
    public readonly Dictionary<int, ClassSkillTreeDataSet> m_classSkillTreeMap = [];

    /// <summary>From every level of every skill to its class.</summary>
    public readonly Dictionary<int, int> m_skillIdToClassIdMap = [];

    public enum PassiveType
    {
        FALSE, TRUE, TRUE_CLASS_LIMIT, TRUE_SUCCESSION
    }

    public enum TargetType
    {
        FREE, PC, MONSTER, SELF, DEAD_PC, OTHER_PC
    }

    public enum SubTargetType
    {
        SELECT_ON, SELECT_OPTIONAL, SELECT_OFF
    }

    public enum EffectType
    {
        NONE, HEAL, DAMAGE, STATUS, ETC
    }

    public enum SkillType
    {
        ATTACK = 1, MAGIC = 2, ASSIST = 3
    }

    public void clear()
    {
        m_classSkillTreeMap.Clear();
        m_skillIdToClassIdMap.Clear();
    }

    public ClassSkillTreeDataSet? getClassSkillTreeData(int classId) => m_classSkillTreeMap.GetValueOrDefault(classId);

    /// <returns>The tree of the class that owns the skill.</returns>
    [Spare]
    public ClassSkillTreeDataSet? getClassSkillTreeDataFromSkillId(int skillId) =>
        m_skillIdToClassIdMap.TryGetValue(skillId, out int classId) ? getClassSkillTreeData(classId) : null;
}
