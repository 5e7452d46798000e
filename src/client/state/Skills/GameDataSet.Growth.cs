namespace yxMobile;

/// <summary>The skill tree and the allocation of status points.</summary>
public sealed partial class GameDataSet
{
    public SkillTreeDataSet? m_skillTreeData { get; private set; }
    public SkillTreeStatus? m_skillTreeStatus { get; private set; }

    /// <summary>Of the last command; 0 until it comes.</summary>
    public int m_skillTreeResult { get; private set; }
    private int m_skillTreeLastUnlockSkillId;

    public void setSkillTreeData(SkillTreeDataSet? tree) => m_skillTreeData = tree;

    /// <param name="status">Null until the server tells it anew.</param>
    public void setSkillTreeStatus(SkillTreeStatus? status) => m_skillTreeStatus = status;

    /// <param name="result">0 while the answer is awaited.</param>
    public void setSkillTreeResult(int result) => m_skillTreeResult = result;

    public void setSkillTreeLastUnlock(int skillId) => m_skillTreeLastUnlockSkillId = skillId;

    /// <returns>The skill that was learnt last, once; else 0.</returns>
    public int TakeSkillTreeLastUnlock()
    {
        int skillId = m_skillTreeLastUnlockSkillId;
        m_skillTreeLastUnlockSkillId = 0;
        return skillId;
    }

    // The number of the next request, and of the one that waits for its answer.
    private int m_skillTreeCommandReqNo = 1;
    private int m_statAllocationCommandReqNo = 1;

    public void setEnableSkillTree(bool enable) => m_enableSkillTree = enable;

    public int generateSkillTreeCommandReqNo() => m_skillTreeCommandReqNo++;

    public bool isEnableStatAllocation() => m_enableStatAllocation;

    public void setEnableStatAllocation(bool enable) => m_enableStatAllocation = enable;

    public int generateStatAllocationCommandReqNo() => m_statAllocationCommandReqNo++;

    /// <summary>There are points to spend.</summary>
    public bool isPowerupPoint() => isPowerupPointSt() || isPowerupPointSkill();

    public bool isPowerupPointSt() => m_myStatus.isSaModeStatus(m_myClass) && m_myStatus.GetLeftStPoint() > 0 && !isMenuLimit(MenuIds.StatAllocation);

    public bool isPowerupPointSkill() =>
        m_myStatus.isSaModeSkillTree(m_myClass) && m_myStatus.GetLeftSkillStPoint() > 0 && !isMenuLimit(MenuIds.SkillTree);

    private void ResetSkills()
    {
        m_skillTreeData?.clear();
        m_skillTreeStatus?.clear();
        (m_skillTreeData, m_skillTreeStatus) = (null, null);
    }
}
