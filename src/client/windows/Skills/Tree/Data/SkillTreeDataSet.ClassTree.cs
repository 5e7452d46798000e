namespace yxMobile;

public sealed partial class SkillTreeDataSet
{
    /// <summary>The tree of one class.</summary>
    public sealed class ClassSkillTreeDataSet
    {
        public int m_classId;

        /// <summary>In the server's order.</summary>
        public readonly List<GroupInfo> m_groupInfoList = [];

        /// <summary>By base skill id.</summary>
        public readonly Dictionary<int, GroupInfo> m_groupInfoMap = [];

        /// <summary>By skill id, of any level.</summary>
        public readonly Dictionary<int, SkillInfo> m_skillInfoMap = [];

        /// <summary>Levels of skills in the order in which they should be learned.</summary>
        public readonly List<int> m_getPriorityList = [];

        public SkillInfo? getSkillInfo(int skillId) => m_skillInfoMap.GetValueOrDefault(skillId);

        public GroupInfo? getGroupInfo(int baseSkillId) => m_groupInfoMap.GetValueOrDefault(baseSkillId);
    }

    /// <summary>One node of a tree: a skill with its levels.</summary>
    public sealed class GroupInfo
    {
        /// <summary>Also the id of the first level.</summary>
        public int m_baseSkillId;

        /// <summary>0 for a node that hangs on the middle.</summary>
        public int m_parentBaseSkillId;

        /// <summary>The ring, and the place on it. Ring 0 is the middle.</summary>
        public int m_layoutLayer, m_layoutIndex;

        public bool m_isSuccession;
        public PassiveType m_passiveType;
        public int m_maxLevel;

        /// <summary>By level, from 1 at index 0.</summary>
        public SkillInfo[] m_skillList = [];
    }

    /// <summary>A quest that must be done first.</summary>
    public readonly record struct QuestInfo(int m_questId, string m_questTitle);
}
