namespace yxMobile;

/// <summary>What the character has learned on the trees of its classes. It is replaced as a whole, never edited.</summary>
public sealed class SkillTreeStatus
{
    /// <summary>By class id.</summary>
    public readonly Dictionary<int, ClassSkillTreeStatus> m_classTreeStatusMap = [];

    /// <summary>How a wish to learn went.</summary>
    public enum SkillTreeCommandResult
    {
        OK = 0, OK_OPENED = 1, ERROR = -1, ERROR_NOT_ENOUGH_POINT = -2, ERROR_INVALID_SKILL_ID = -3, ERROR_INVALID_LEVEL = -4,
        ERROR_LOW_SKILL_RANK = -5, ERROR_NEED_SKILL = -6, ERROR_NEED_QUEST = -7, ERROR_INVALID_CLASS_ID = -8, ERROR_UNUSED_SKILL_TREE = -9,
        ERROR_NOT_ENABLED = -10,
    }

    /// <returns>Null when it cannot be read: it is cut, or an id comes twice.</returns>
    public static SkillTreeStatus? recvSkillTreeInfoNotify(BinaryAdapter binAdp)
    {
        binAdp.skipInt64();
        var status = new SkillTreeStatus();
        if (binAdp.ReadList(binAdp.readInt8(), ReadClass) is { } classes
            && Array.TrueForAll(classes, one => one is not null && status.m_classTreeStatusMap.TryAdd(one.m_classId, one)))
        {
            return status;
        }
        binAdp.ReportDamage("What was learned on the skill tree has an id twice.");
        return null;
    }

    public ClassSkillTreeStatus? getClassTreeStatus(int classId) => m_classTreeStatusMap.GetValueOrDefault(classId);

    public void clear() => m_classTreeStatusMap.Clear();

    private static ClassSkillTreeStatus? ReadClass(BinaryAdapter body)
    {
        var status = new ClassSkillTreeStatus
        {
            m_classId = body.readInt8(),
            m_totalPoint = body.readInt32(),
            m_leftPoint = body.readInt32(),
        };
        body.skipInt16();
        status.m_skillRank = body.readInt8();
        status.m_isSkillTreeMode = body.readInt8() == 1;
        body.skipInt16();
        body.skipInt32();
        body.skipString16();
        SkillStatus[]? skills = body.ReadList(body.readInt16(), static b => new SkillStatus(
            m_baseSkillId: b.readInt32(), m_level: b.readInt8(), m_skillId: b.readInt32(), m_successionClassBit: b.readInt32()));
        int[]? quests = body.ReadList(body.readInt16(), static b => b.readInt32());
        status.m_maxSuccessionSkillNum = body.readInt8();
        int[]? successions = body.ReadList(body.readInt8(), static b => b.readInt32());
        bool isSound = skills is not null && quests is not null && successions is not null
            && Array.TrueForAll(skills, skill => status.m_skillStatusMap.TryAdd(skill.m_baseSkillId, skill))
            && Array.TrueForAll(quests, quest => status.m_questIdMap.TryAdd(quest, 1))
            && Array.TrueForAll(successions, skill => skill == 0 || status.m_successionSkillIdMap.TryAdd(skill, 1));
        return isSound ? status : null;
    }

    /// <summary>The progress in one class.</summary>
    public sealed class ClassSkillTreeStatus
    {
        public int m_classId, m_totalPoint, m_maxSuccessionSkillNum, m_skillRank;

        /// <summary>Not spent yet.</summary>
        public int m_leftPoint;

        /// <summary>The class learns on the tree.</summary>
        public bool m_isSkillTreeMode;

        /// <summary>By base skill id; what is missing is not learned.</summary>
        public readonly Dictionary<int, SkillStatus> m_skillStatusMap = [];

        // Sets whose values are 1: the quests that count as done, and the skills that are listed for succession.
        public readonly Dictionary<int, int> m_questIdMap = [], m_successionSkillIdMap = [];

        public SkillStatus? getSkillStatus(int baseSkillId) => m_skillStatusMap.GetValueOrDefault(baseSkillId);

        /// <returns>0 when it is not learned.</returns>
        internal int LevelOf(int baseSkillId) => getSkillStatus(baseSkillId)?.m_level ?? 0;
    }

    /// <param name="m_skillId">Of the learned level.</param>
    public sealed record SkillStatus(int m_baseSkillId, int m_level, int m_skillId, int m_successionClassBit);
}
