namespace yxMobile;

/// <summary>Classes, levels and experience.</summary>
public sealed partial class PlayerDataSet
{
    private const int ClassCount = 16;

    /// <summary>0 to 15; -1 before the first status.</summary>
    public int m_nClass = -1;
    public int m_nLevel, m_nMaxLevel;
    private int m_nCapLevel;

    /// <summary>Experience: in total, gained within this level, and still needed for the next.</summary>
    public int m_nExp, m_nNowExp, m_nNextLevel;
    public int m_nSkillLevel, m_nMaxSkillRank;
    private int m_nCapSkillLevel;

    /// <summary>Skill experience: in total, gained within this rank, and still needed for the next.</summary>
    public int m_nSkillExp, m_nNowSkillExp, m_nNextSkillLevel;

    /// <summary>One bit for each class that the character has.</summary>
    public uint m_hasJobBit;

    /// <summary>By class; 0 for one never played.</summary>
    public int[]? m_jobLevel;

    /// <summary>The set of clothes chosen for each class.</summary>
    public int[]? m_jobLinkSetId = new int[ClassCount];

    /// <summary>One bit for each class whose points are allocated by hand.</summary>
    public int m_saModeStatusClassBit, m_saModeSkillTreeClassBit;

    /// <summary>How far the menus are unlocked; -1 before the first status.</summary>
    public int m_nMenuLevel = -1;
    public int m_nMenuSubLevel;
    private int m_gachaLevel;

    public void SetClassID(int classId) => m_nClass = classId;

    public int GetClassID() => m_nClass;

    /// <returns>0 without a real class.</returns>
    public int GetClassBit() => m_nClass is >= 0 and < ClassCount ? 1 << m_nClass : 0;

    public string GetClassName(bool fullName) => GetClassName(m_nClass, fullName);

    public string GetClassName(int classId, bool fullName) => GameDataSet.getClassName(classId, fullName);

    public void SetLevel(int level) => m_nLevel = level;

    public int GetLevel() => m_nLevel;

    public int GetMaxLevel() => m_nMaxLevel;

    public int GetNowExp() => m_nNowExp;

    public int GetNextLevel() => m_nNextLevel;

    public void SetSkillLevel(int level) => m_nSkillLevel = level;

    public int GetSkillLevel() => m_nSkillLevel;

    public int GetNowSkillExp() => m_nNowSkillExp;

    public int GetNextSkillLevel() => m_nNextSkillLevel;

    public void SetMenuLevel(int level) => m_nMenuLevel = level;

    public int GetMenuLevel() => m_nMenuLevel;

    public void SetMenuSubLevel(int level) => m_nMenuSubLevel = level;

    public int GetMenuSubLevel() => m_nMenuSubLevel;

    /// <param name="n">Gets the experience within this level, and that at which the level rises.</param>
    public void GetExp(Span<int> n) => FillPair(n, m_nNowExp, m_nNowExp + m_nNextLevel);

    public void GetSkillExp(Span<int> n) => FillPair(n, m_nNowSkillExp, m_nNowSkillExp + m_nNextSkillLevel);

    public uint JobBit => m_hasJobBit;

    public bool hasJobBit(int classId) => (m_hasJobBit & (1u << classId)) != 0;

    public bool isSaModeStatus(int classId) => (m_saModeStatusClassBit & (1 << classId)) != 0;

    public bool isSaModeSkillTree(int classId) => (m_saModeSkillTreeClassBit & (1 << classId)) != 0;

    public int GetJobLevel(int classId) => OfClass(m_jobLevel, classId);

    public int GetMaxJobLevel() => m_jobLevel is { Length: > 0 } ? m_jobLevel.Max() : 0;

    public bool isJobChange(int classId) => GetJobLevel(classId) > 0;

    public bool IsNullOrEmptyJobLinkSetId => m_jobLinkSetId is not { Length: > 0 };

    public int GetLinkSetId() => GetJobLinkSetId(m_nClass);

    public int GetLinkSetId(int classId) => GetJobLinkSetId(classId);

    public int GetJobLinkSetId(int classId) => OfClass(m_jobLinkSetId, classId);

    public void SetJobLinkSetId(int classId, int id)
    {
        if (m_jobLinkSetId is not null && (uint)classId < (uint)m_jobLinkSetId.Length)
        {
            m_jobLinkSetId[classId] = id;
        }
    }

    private static int OfClass(int[]? values, int classId) => values is not null && (uint)classId < (uint)values.Length ? values[classId] : 0;

    private static void FillPair(Span<int> pair, int value, int max)
    {
        if (pair.Length >= 2)
        {
            pair[0] = value;
            pair[1] = max;
        }
    }
}
