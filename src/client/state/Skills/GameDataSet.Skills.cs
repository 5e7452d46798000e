namespace yxMobile;

/// <summary>The skills of the player's character, as the server lists them.</summary>
public sealed partial class GameDataSet
{
    public enum DispSkillEffectMode
    {
        ALL, MINE, PARTY
    }

    // Places in the skill window; all others follow by their level.
    private const int ChargedSkillRank = 999, SpecialSkillRank = 998, UnchargedSkillRank = -2;

    /// <summary>All that the character can use, its own and those of its items, by id.</summary>
    public readonly Dictionary<int, SkillDataSet> m_skillListAll = [];

    /// <summary>The skills in the window; null without any.</summary>
    public SkillDataSet[]? m_skillListView;

    /// <summary>From reinforced items.</summary>
    public List<SkillDataSet> m_ItemSkillList { get; private set; } = [];

    /// <summary>Each with its class. Null until the server tells them.</summary>
    public Dictionary<SkillDataSet, int>? m_passiveSkillList { get; private set; }

    /// <summary>What a class has in the place of a base skill.</summary>
    private Dictionary<int, int> m_classDefaultSkillList = [];

    /// <summary>Skills of other classes: those that the character has taken over, and those on offer.</summary>
    private int[]? m_inheritedSkillList;
    public SkillDataSet[]? m_succesionSkillList { get; private set; }

    /// <summary>The lines of skills that cool down; null without any.</summary>
    public SkillStatusSet[]? m_skillStatus;
    public SkillGroupDataList m_skillGroupDataList { get; } = new();

    private bool m_dispSkillEffect = true;
    public DispSkillEffectMode m_dispSkillEffectMode { get; private set; }

    /// <summary>The highest rank of a skill.</summary>
    public static int SkillRankDefineMax { get; set; } = 30;

    public SkillDataSet? getSkillDataSetFromAll(int skillId) => m_skillListAll.GetValueOrDefault(skillId);

    public void clearPassiveSkillList() => m_passiveSkillList = null;

    public string getSkillNameFromAll(int skillId) => getSkillDataSetFromAll(skillId)?.m_name ?? "";

    public bool isSkillCanAttackOnCast(int skillId) => getSkillDataSetFromAll(skillId)?.m_isAttackAtCast == true;

    public SkillDataSet? getItemSkillDataSet(int skillId) => m_ItemSkillList.Find(skill => skill.m_id == skillId);

    public int getSkillListViewNum() => m_skillListView?.Length ?? 0;

    /// <summary>The skill is inherited.</summary>
    public bool isEquipSkill(int skillId) => m_inheritedSkillList?.Contains(skillId) == true;

    public void setInheritedSkillList(int index, int value)
    {
        if (index >= 0 && index < m_inheritedSkillList?.Length)
        {
            m_inheritedSkillList[index] = value;
        }
    }

    public bool getClassDefaultSkillId(out int defaultSkillId, int skillId)
    {
        defaultSkillId = 0;
        return m_skillTreeData?.getClassSkillTreeData(m_myClass)?.getSkillInfo(skillId) is { } info
            && m_classDefaultSkillList.TryGetValue(info.m_baseSkillId, out defaultSkillId);
    }

    public SkillStatusSet? getSkillStatusSet(ItemDataSet? item) => item is null ? null : getSkillStatusSet(item.nUseBuffLine);

    public SkillStatusSet? getSkillStatusSet(int lineId)
    {
        foreach (SkillStatusSet line in m_skillStatus ?? [])
        {
            if (line.getLineId() == lineId)
            {
                return line;
            }
        }
        return null;
    }

    /// <param name="id">1 for the item that heals HP, 2 for the one that heals MP.</param>
    public SkillStatusSet? getSpecialSkillStatusSet(int id) =>
        id is 1 or 2 ? getSkillStatusSet(findItemDataSet(id == 1 ? hpHealItemSrcId : mpHealItemSrcId)) : null;

    /// <summary>Call when the skill window opens.</summary>
    public void sortSkillViewList()
    {
        int Rank(SkillDataSet skill) => skill.m_isSpecialSkill ? SpecialSkillRank
            : !skill.m_isElementalCharge ? skill.m_requestLevel
            : isUseElementalCharge(skill.m_needEp) ? ChargedSkillRank : UnchargedSkillRank;

        SkillDataSet[] visible = VisibleSkills();
        if (visible.Length >= 2 && visible.Length == m_skillListView?.Length)
        {
            visible.OrderByDescending(Rank).ToArray().CopyTo(m_skillListView, 0);
        }
    }

    public bool isDispSkillEffect() => m_dispSkillEffect;

    /// <summary>The effects of this character's skills show.</summary>
    public bool isDispSkillEffect(int characterId) => m_dispSkillEffectMode switch
    {
        DispSkillEffectMode.PARTY => characterId == m_myCharacterId || isPartyMember(characterId),
        DispSkillEffectMode.MINE => characterId == m_myCharacterId,
        _ => true,
    };

    /// <param name="option">The value of the option, which counts in another order.</param>
    public void setSkillEffectTarget(int option) =>
        m_dispSkillEffectMode = option switch { 0 => DispSkillEffectMode.PARTY, 1 => DispSkillEffectMode.MINE, _ => DispSkillEffectMode.ALL };

    /// <summary>The option of the buff icons, as the name boards count it.</summary>
    public int getDispBuffIcon() => Options.getDispBuffIcon() switch { 0 => 1, 1 => 2, _ => 0 };

    private SkillDataSet[] VisibleSkills() => [.. m_skillListAll.Values.Where(static skill => skill.isVisibleList())];
}
