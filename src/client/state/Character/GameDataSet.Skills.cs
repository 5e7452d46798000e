namespace yxMobile;

/// <summary>Skills, casting and fighting.</summary>
public sealed partial class GameDataSet
{
    /// <summary>All that the character can use, its own and those of its items, by id.</summary>
    public readonly Dictionary<int, SkillDataSet> m_skillListAll = [];

    /// <summary>From reinforced items.</summary>
    public List<SkillDataSet> m_ItemSkillList = [];

    /// <summary>The skills in the menu.</summary>
    public SkillDataSet[]? m_skillListView;
    public SkillGroupDataList m_skillGroupDataList = new();
    public SkillTreeDataSet? m_skillTreeData;
    public SkillTreeStatus? m_skillTreeStatus;

    /// <summary>Of the last command; 0 until it comes.</summary>
    public int m_skillTreeResult, m_skillTreeLastUnlockSkillId;
    public int m_skillTreeCommandReqNo = 1, m_statAllocationCommandReqNo = 1;

    public bool m_nowCasting;
    public int m_nowCastSkillType;

    /// <summary>Milliseconds of the client's clock.</summary>
    public long m_castEffectTime, m_skillCastAnimTimer;

    /// <summary>The bar of the cast shows.</summary>
    public bool m_skillCastFlag;
    public bool m_battleMode;
    public bool m_battleTargetLockMode = true;
    public int m_assaultPrevMoveMode = -1, m_assaultTargetGroupId = -1, m_assaultTargetId = -1;
    public bool m_dispSkillEffect = true;

    /// <summary>The highest rank of a skill.</summary>
    public static int SkillRankDefineMax { get; set; } = 30;

    // Burst energy; times in milliseconds.
    public int m_elementalCharge, m_elementalChargeDecreaseTimer, m_elementalChargeTimerMax;
    public bool m_elementalChargeBarAnim;
    public float m_elementalChargeBarAnimStart, m_elementalChargeBarAnimEnd, m_elementalChargeBarAnimTimer;

    public void setBattleMode(bool battle) => m_battleMode = battle;

    public void castingProceed() => NotBuilt.Yet();

    public void stopCasting(bool reverberations) => NotBuilt.Yet();

    public void clearCastingStatus() => NotBuilt.Yet();

    public bool isCastingEffect() => NotBuilt.Yet<bool>();

    public void stopAutoAttack() => NotBuilt.Yet();

    public void stopAssultMode(int autoRunMode, bool stopBattle) => NotBuilt.Yet();

    public void proceedChargeTimer() => NotBuilt.Yet();

    private void ResetSkills()
    {
        m_skillTreeData?.clear();
        m_skillTreeStatus?.clear();
        (m_skillTreeData, m_skillTreeStatus) = (null, null);
    }

    public bool isBattleMode() => m_battleMode;

    public bool isCasting() => m_nowCasting;
}
